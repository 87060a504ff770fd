/*
 * Offers two quick buttons for the level filter and translates between them and the stored range.
 * The buttons show as pressed when their range lies within the stored one, so a range set
 * elsewhere is reflected here as well.
 */
import { useMemo } from 'react';
import { Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { FilterRange } from '@/model/filters';
import type { OnFilterChange, OnToggleChange } from '@/state/cards/filterSet';
import { type GroupButton, KelmoraButtonGroup } from '@/ui/buttons/KelmoraButtonGroup';
import { useStyle } from '@/ui/style/StyleContext';

interface XpChooserProps {
  maxLevel: number;
  levels: FilterRange;
  enabled: boolean;
  /** These two keep the level filter on when no level is chosen. */
  exceptional: boolean;
  nonExceptional: boolean;
  onFilterChange: OnFilterChange;
  onToggleChange: OnToggleChange;
}

/** Level 0, or all levels above it. */
export function XpChooser(props: XpChooserProps) {
  const { maxLevel, levels, enabled, exceptional, nonExceptional, onFilterChange, onToggleChange } = props;
  const ranges = useMemo(
    (): FilterRange[] => [
      [0, 0],
      [1, maxLevel],
    ],
    [maxLevel],
  );
  const buttons = useMemo(
    () => ranges.map((range): GroupButton => ({ element: () => <LevelText range={range} /> })),
    [ranges],
  );
  // With a highest level of 0 or 1, the second button would not stand for a range of levels. The
  // hooks above must have run by then.
  if (maxLevel <= 1) return null;

  // With a highest level of 5, [0, 5] marks both buttons and [0, 3] only the first. [2, 5] marks
  // none, as 1 lies below it.
  const selected = ranges.flatMap(([min, max], index) =>
    enabled && min >= levels[0] && max <= levels[1] ? [index] : [],
  );
  const choose = (indexes: number[]) => {
    const chosen = ranges.filter((_, index) => indexes.includes(index)).flat();
    // Joins the chosen ranges by their outer ends: the second button gives [1, 5], both give [0,
    // 5]. No choice restores the full range.
    onFilterChange('level', chosen.length ? [Math.min(...chosen), Math.max(...chosen)] : [0, maxLevel]);
    if (chosen.length) {
      if (!enabled) onToggleChange('levelEnabled', true);
    } else if (enabled && !exceptional && !nonExceptional) {
      // Switches the filter off only if neither exceptional setting still depends on it.
      onToggleChange('levelEnabled', false);
    }
  };
  return <KelmoraButtonGroup interaction="radio" buttons={buttons} selectedIndexes={selected} onPress={choose} />;
}

/**
 * Shows a single number when both ends are equal, as for level 0.
 */
function LevelText({ range: [startXp, endXp] }: { range: FilterRange }) {
  const { typography } = useStyle();
  return (
    <Text numberOfLines={1} style={typography.small}>
      {startXp === endXp ? translate`Level ${startXp}` : translate`Level ${startXp} - ${endXp}`}
    </Text>
  );
}
