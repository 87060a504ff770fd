/*
 * Puts a level chooser and up to two switches above the cards for a deck. The levels are read from
 * and written to the filter set named by filterId, so they are the same ones that the filter
 * screens change. The switches hold no state: their values and setters come from the screen that
 * shows the search.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { defaultFilterState } from '@/model/filters';
import { XpChooser } from '@/screens/cards/filters/XpChooser';
import { useFilterChanges, useFilterState } from '@/state/cards/filterSet';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';

/** Groups of cards that can be left out while cards for a deck are chosen. A switch without its setter is absent. */
export interface DeckSwitches {
  hideVersatile?: boolean;
  setHideVersatile?: (hide: boolean) => void;
  hideSplash?: boolean;
  setHideSplash?: (hide: boolean) => void;
}

/**
 * Upper end of the range that the chooser offers.
 */
const HIGHEST_LEVEL = 5;

/** What stands above the cards for a deck: the levels to show, and what to leave out. */
export function DeckSearchHeader({ filterId, ...switches }: DeckSwitches & { filterId: string }) {
  // The filter set may not exist yet on the first render; the defaults fill in until it does.
  const { level, levelEnabled, exceptional, nonExceptional } = useFilterState(filterId) ?? defaultFilterState;
  const changes = useFilterChanges(filterId);
  return (
    <View>
      <XpChooser
        {...changes}
        maxLevel={HIGHEST_LEVEL}
        levels={level}
        enabled={levelEnabled}
        exceptional={exceptional}
        nonExceptional={nonExceptional}
      />
      <Switch
        label={translate`Hide versatile cards`}
        value={switches.hideVersatile}
        onChange={switches.setHideVersatile}
      />
      <Switch label={translate`Hide splash cards`} value={switches.hideSplash} onChange={switches.setHideSplash} />
    </View>
  );
}

interface SwitchProps {
  label: string;
  value?: boolean;
  onChange?: (value: boolean) => void;
}

/**
 * An undefined value counts as off, so the first press on the label reports true.
 */
function Switch({ label, value = false, onChange }: SwitchProps) {
  const { fontScale, typography } = useStyle();
  // Has to follow the hook above, since React requires the same hooks in each render, whether or
  // not a setter is given.
  if (!onChange) return null;
  // The row grows with the font: at a scale of 1 it is 2 * s + 28 high.
  return (
    <View style={[styles.row, { height: 2 * s + 28 * fontScale }]}>
      <SwitchLabel onPress={() => onChange(!value)}>
        <Text style={typography.small}>{label}</Text>
      </SwitchLabel>
      <KelmoraSwitch accessibilityLabel={label} value={value} onValueChange={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: s, paddingHorizontal: s },
});
