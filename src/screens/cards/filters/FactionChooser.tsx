/*
 * Shows a row of icon buttons for the factions on offer and turns the pressed ones into two
 * filters. Multiclass is a button like the others but no faction: it is added to the codes for
 * display and split off again on a press, since it is stored as the flag multiClass.
 */
import { memo, useMemo } from 'react';
import { colorsOfFaction } from '@/components/cardList/factionLook';
import { translate } from '@/content/i18n/translate';
import { CORE_FACTION_CODES } from '@/model/cardTerms';
import { factionCodeToName } from '@/model/symbolNames';
import type { OnFilterChange } from '@/state/cards/filterSet';
import { type GroupButton, KelmoraButtonGroup } from '@/ui/buttons/KelmoraButtonGroup';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import type { ThemeColors } from '@/ui/style/theme';

/**
 * The order of the buttons from left to right. A code that is missing here gets index -1 and so
 * comes before guardian.
 */
const ORDER = ['guardian', 'seeker', 'rogue', 'mystic', 'survivor', 'neutral', 'multiclass', 'mythos'];
const CLASSES: readonly string[] = CORE_FACTION_CODES;

/** Cards of several classes can be asked for where classes and neutral cards are on offer. */
function factionButtons(factions: readonly string[]): string[] {
  // ['neutral', 'seeker'] becomes seeker, neutral, multiclass; ['neutral', 'mythos'] gets no
  // multiclass button, as no class is among them.
  const multiclass = factions.includes('neutral') && factions.some((code) => CLASSES.includes(code));
  // The spread makes a new array, which matters because sort works in place and the factions
  // belong to the caller.
  return [...factions, ...(multiclass ? ['multiclass'] : [])].sort((a, b) => ORDER.indexOf(a) - ORDER.indexOf(b));
}

interface FactionChooserProps {
  /** On offer. */
  factions: readonly string[];
  selection: readonly string[];
  multiClass: boolean;
  onFilterChange: OnFilterChange;
}

export const FactionChooser = memo(function FactionChooser(props: FactionChooserProps) {
  const { factions, selection, multiClass, onFilterChange } = props;
  const { colors } = useStyle();
  const codes = useMemo(() => factionButtons(factions), [factions]);
  const buttons = useMemo(() => codes.map((code) => factionButton(code, colors)), [codes, colors]);
  // A single button would offer no choice. The return has to stay below the hooks, which must run
  // in the same order at each render.
  if (codes.length < 2) return null;

  // Back to one list of codes, the form in which the buttons count. A chosen faction that isn't on
  // offer has index -1 and is filtered out below.
  const chosen = [...selection, ...(multiClass ? ['multiclass'] : [])];
  return (
    <KelmoraButtonGroup
      buttons={buttons}
      selectedIndexes={chosen.map((code) => codes.indexOf(code)).filter((index) => index >= 0)}
      onPress={(indexes) => {
        // The group reports positions, which are valid only for the sorted codes, not for the
        // factions in the props.
        const next = indexes.flatMap((index) => codes[index] ?? []);
        onFilterChange(
          'factions',
          next.filter((code) => code !== 'multiclass'),
        );
        onFilterChange('multiClass', next.includes('multiclass'));
      }}
    />
  );
});

/**
 * Icons that differ from the usual size of 32.
 */
const SIZES: Readonly<Record<string, number>> = { neutral: 30, mythos: 28 };

function factionButton(code: string, colors: ThemeColors): GroupButton {
  const multiclass = code === 'multiclass';
  // Multiclass takes the colour of 'dual', as it has none under its own code.
  const own = colorsOfFaction(multiclass ? 'dual' : code, colors).text;
  return {
    accessibilityLabel: factionName(code),
    // Called with the state of the button, so the faction's own colour appears only while it is
    // chosen.
    element: (selected) => {
      const color = selected ? own : colors.M;
      if (multiclass) return <AppIcon name="multiclass" size={36} color={color} />;
      return <KelmoraIcon name={code === 'mythos' ? 'auto_fail' : code} size={SIZES[code] ?? 32} color={color} />;
    },
  };
}

function factionName(code: string): string {
  if (code === 'multiclass') return translate`Multiclass`;
  return code === 'mythos' ? translate`Mythos` : factionCodeToName(code, code);
}
