/*
 * Draws the filter icon as a button and puts a dot on its corner while filters are on. The state
 * of the filters and the way to open them both come from useFilterButton; nothing is kept here.
 */
import { StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId, FilterScreenProps } from '@/ui/navigation/screens';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { Pressable } from '@/ui/touch/Pressable';
import { FilterDot } from './FilterDot';
import { useFilterButton } from './useFilterButton';

interface TuneButtonProps extends FilterScreenProps {
  /** The screen on whose stack the filters open. */
  parentComponentId: ComponentId;
  /** White, for a coloured bar. */
  lightButton?: boolean;
}

/** Opens the filters of a card list; a dot tells that some are on. */
export function TuneButton({ parentComponentId, lightButton, ...filters }: TuneButtonProps) {
  const { colors } = useStyle();
  // `componentId` stands after the spread, so the parent's id wins over one that came with the
  // filters.
  const [active, open] = useFilterButton({ ...filters, componentId: parentComponentId });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={translate`Filters`}
      onPress={open}
      hitSlop={4}
      style={({ pressed }) => [styles.area, pressed && styles.pressed]}
    >
      <AppIcon name="filter" size={32} color={lightButton ? 'white' : colors.M} />
      {active ? <FilterDot top={1} right={isAndroid ? 5 : 1} /> : null}
    </Pressable>
  );
}
TuneButton.WIDTH = isAndroid ? 52 : 36;
// Equals the height in `styles.area`. The two are separate numbers, so a change to one has to be
// made in the other.
TuneButton.HEIGHT = 36;

const styles = StyleSheet.create({
  area: {
    width: isAndroid ? 40 : 36,
    height: 36,
    marginHorizontal: isAndroid ? 8 : 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.3 },
});
