/*
 * Draws the filters for locations: ranges for shroud and clues, then a block of on/off settings.
 * It reads and writes the same kind of filter state as the main filter screen, through
 * useFilterFunctions.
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
import { locationToggles } from './valueNames';

/**
 * Built once on load, so useFilterFunctions gets the same value at each render.
 */
const CLEAR_TRAITS = filtersNamed('clues', 'haunted', 'location', 'shroud');

export function CardLocationFilterView(props: PropsOf<'SearchFilters.Location'>) {
  const { filters, range, onToggleChange } = useFilterFunctions(props, {
    title: translate`Location Filters`,
    clearTraits: CLEAR_TRAITS,
  });
  const toggles = useTexts(locationToggles);
  // The clue switch is turned round in both directions. With cluesFixed false it shows as on;
  // switching it off reports false, which is stored as cluesFixed true. Changing only one of the
  // two negations would make the switch jump back.
  return (
    <FilterPage>
      <SliderChooser {...range('shroud', 'shroudEnabled')} label={translate`Shroud`} />
      <SliderChooser {...range('clues', 'cluesEnabled')} label={translate`Clues`} height={1}>
        {/* What is stored is the opposite: clues that don't depend on the number of investigators. */}
        <ToggleFilter
          label={translate`Per Investigator`}
          setting="cluesFixed"
          value={!filters.cluesFixed}
          onChange={(setting, perInvestigator) => onToggleChange(setting, !perInvestigator)}
        />
      </SliderChooser>
      <TwoColumnSort items={toggles} filters={filters} onToggleChange={onToggleChange} noBorder />
    </FilterPage>
  );
}
CardLocationFilterView.options = (): ScreenOptions => ({ topBar: { title: translate`Location Filters` } });
