import { memo, useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { useLanguage } from '@/state/settings/LanguageContext';
import { clearButtons } from '@/ui/navigation/clearButton';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { labelsOf, type ValueNames, valuesOf } from './chooserLabels';
import { NavButton } from './NavButton';

interface ChooserButtonProps {
  componentId: ComponentId;
  title: string;
  /** Shown while nothing is chosen. */
  all: string;
  /** What there is to choose from, in order; asked for at each press. */
  loadValues: () => readonly string[] | Promise<readonly string[]>;
  /** With names, the choices follow the order of these, but for `first`. */
  names?: ValueNames;
  /** A value that goes before all others. */
  first?: string;
  selection: readonly string[];
  onChange: (selection: string[]) => void;
  indent?: boolean;
  /** The choices are shown with a capital at the beginning. */
  capitalize?: boolean;
}

/** A row with what is chosen of a list; it leads to the whole list. */
export const ChooserButton = memo(function ChooserButton(props: ChooserButtonProps) {
  const { componentId, title, all, loadValues, names, first, selection, onChange, indent, capitalize } = props;
  const { colon, lang, listSeperator } = useLanguage();
  const [opening, setOpening] = useState(false);

  const open = async () => {
    setOpening(true);
    try {
      const values = await loadValues();
      const labels = labelsOf(values, names);
      if (names) labels.sort((a, b) => a.localeCompare(b, lang));
      const known = [...new Set([...(first === undefined ? [] : [first]), ...values, ...selection])];
      // The chooser also reports when it opens, which changes nothing yet.
      let reported: readonly string[] = selection;
      shell.push(
        componentId,
        'SearchFilters.Chooser',
        {
          placeholder: translate`Search ${title}`,
          values: first === undefined ? labels : [...new Set([...labelsOf([first], names), ...labels])],
          selection: labelsOf(selection, names),
          onChange: (chosen) => {
            const next = valuesOf(chosen, known, names);
            if (next.join('\n') === reported.join('\n')) return;
            reported = next;
            onChange(next);
          },
          capitalize,
        },
        {
          topBar: {
            title: translate`Select ${title}`,
            backTitle: translate`Back`,
            rightButtons: clearButtons(selection.length > 0),
          },
        },
      );
    } catch (error) {
      console.error(`The choices of "${title}" could not be read`, error);
    } finally {
      setOpening(false);
    }
  };

  const chosen = selection.length ? labelsOf(selection, names).join(listSeperator) : all;
  return (
    <NavButton text={`${title}${colon}${chosen}`} indent={indent} disabled={opening} onPress={() => void open()} />
  );
});
