/*
 * Builds the page of enemy filters: a slider for each numeric value, then a block of on and off
 * switches. `range` turns the name of a filter and of its enabling flag into the props of a
 * slider, and the changes of the switches go through the shared `onToggleChange`. The health
 * slider also holds the switch for health per investigator.
 */
import { translate } from '@/content/i18n/translate';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';
import { FilterPage } from './FilterPage';
import { SliderChooser } from './SliderChooser';
import { TwoColumnSort } from './TwoColumnSort';
import { filtersNamed, useFilterFunctions } from './useFilterFunctions';
import { useTexts } from './useTexts';
import { enemyToggles } from './valueNames';

/**
 * Kept outside the component so that the hook gets the same value on each render.
 */
const CLEAR_TRAITS = filtersNamed('enemy');

export function CardEnemyFilterView(props: PropsOf<'SearchFilters.Enemy'>) {
  const { filters, range, onToggleChange } = useFilterFunctions(props, {
    title: translate`Enemy Filters`,
    clearTraits: CLEAR_TRAITS,
  });
  // The labels of the switches come from a table, so a further switch is added there and not in
  // the markup below.
  const toggles = useTexts(enemyToggles);
  return (
    <FilterPage>
      <SliderChooser {...range('enemyFight', 'enemyFightEnabled')} label={translate`Fight`} />
      <SliderChooser {...range('enemyHealth', 'enemyHealthEnabled')} label={translate`Health`} height={1}>
        <ToggleFilter
          label={translate`Per Investigator`}
          setting="enemyHealthPerInvestigator"
          value={filters.enemyHealthPerInvestigator}
          onChange={onToggleChange}
        />
      </SliderChooser>
      <SliderChooser {...range('enemyEvade', 'enemyEvadeEnabled')} label={translate`Evade`} />
      <SliderChooser {...range('enemyDamage', 'enemyDamageEnabled')} label={translate`Damage`} />
      <SliderChooser {...range('enemyHorror', 'enemyHorrorEnabled')} label={translate`Horror`} />
      <TwoColumnSort items={toggles} filters={filters} onToggleChange={onToggleChange} noBorder />
    </FilterPage>
  );
}
// Translated on each call, like the title passed to the hook above.
CardEnemyFilterView.options = (): ScreenOptions => ({
  topBar: { title: translate`Enemy Filters`, backTitle: translate`Back` },
});
