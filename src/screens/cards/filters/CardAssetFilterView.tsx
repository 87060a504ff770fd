/*
 * Builds the page of asset filters from choosers for slots and uses, switches for skill modifiers
 * and sliders for health and sanity. `useFilterFunctions` supplies the current filters, the data
 * on the cards at hand and the handlers, and each control sends its change back through those
 * handlers. The page itself holds no filter state.
 */
import { translate, translationContext } from '@/content/i18n/translate';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { FilterChooserButton } from './FilterChooserButton';
import { FilterPage } from './FilterPage';
import { SkillModifierChooser } from './SkillSwitches';
import { SliderChooser } from './SliderChooser';
import { filtersNamed, useFilterFunctions } from './useFilterFunctions';
import { useTexts } from './useTexts';
import { slotsTranslations, splitSlot, usesTranslations } from './valueNames';

/**
 * Built once when the module loads, so each render passes the same value. A control for another
 * group of filters on this page needs its name here too, for clearing to cover it.
 */
const CLEAR_TRAITS = filtersNamed('asset', 'skillModifiers', 'slots', 'uses');

export function CardAssetFilterView(props: PropsOf<'SearchFilters.Asset'>) {
  const { componentId, baseQuery, tabooSetId } = props;
  const { filters, cardFilterData, range, onFilterChange, onToggleChange } = useFilterFunctions(props, {
    title: translate`Asset Filters`,
    clearTraits: CLEAR_TRAITS,
  });
  // The translated names are looked up by the hook during render and handed to the choosers as
  // fixed translations.
  const slots = useTexts(slotsTranslations);
  const uses = useTexts(usesTranslations);
  // What both choosers share. It is spread first, so a prop written after it would win over the
  // shared one.
  const chooser = { componentId, onFilterChange, query: baseQuery, tabooSetId };
  // The slot and uses choosers appear only if the card data has such values, while the modifiers
  // and sliders are drawn in each case.
  return (
    <FilterPage>
      {cardFilterData.hasSlot ? (
        <FilterChooserButton
          {...chooser}
          title={translate`Slots`}
          all={translationContext('Slots').translate`All`}
          field="real_slot"
          processValue={splitSlot}
          selection={filters.slots}
          setting="slots"
          fixedTranslations={slots}
          includeNone
        />
      ) : null}
      {cardFilterData.hasUses ? (
        <FilterChooserButton
          {...chooser}
          title={translate`Uses`}
          all={translationContext('Uses').translate`All`}
          field="uses"
          selection={filters.uses}
          setting="uses"
          fixedTranslations={uses}
          capitalize
        />
      ) : null}
      <SkillModifierChooser
        skillModifiers={filters.skillModifiers}
        enabled={filters.skillModifiersEnabled}
        onFilterChange={onFilterChange}
        onToggleChange={onToggleChange}
      />
      <SliderChooser {...range('assetHealth', 'assetHealthEnabled')} label={translate`Health`} />
      <SliderChooser {...range('assetSanity', 'assetSanityEnabled')} label={translate`Sanity`} />
    </FilterPage>
  );
}
// A function, so the titles are translated when the options are asked for, not when the module
// loads.
CardAssetFilterView.options = (): ScreenOptions => ({
  topBar: { title: translate`Asset Filters`, backTitle: translate`Back` },
});
