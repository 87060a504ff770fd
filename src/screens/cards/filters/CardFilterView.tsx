/*
 * Draws the main filter screen of a card list as one scrolling page of choosers, sliders, switches
 * and buttons. useFilterFunctions supplies the current filters, facts about the list's cards and
 * the callbacks that change a filter; the sections read from the first and write through the last,
 * so the screen keeps no filter values of its own. Flags such as hasXp, hasCost and hasEnemy leave
 * out sections that the list has no use for. Assets, enemies, locations and packs have screens of
 * their own, reached through pushFilterView, and show only a summary here.
 */
import { useMemo } from 'react';
import { translate, translationContext } from '@/content/i18n/translate';
import { getLocalizedTraits } from '@/content/traits';
import { useAllRealPacks } from '@/state/cards/packs';
import { useLanguage } from '@/state/settings/LanguageContext';
import { NavButton } from '@/ui/buttons/NavButton';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';
import { FactionChooser } from './FactionChooser';
import { FilterChooserButton, FixedSetChooserButton } from './FilterChooserButton';
import { FilterPage } from './FilterPage';
import { SkillIconChooser } from './SkillSwitches';
import { SliderChooser } from './SliderChooser';
import { assetSummary, enemySummary, locationSummary, packSummary } from './summaries';
import { TwoColumnSort } from './TwoColumnSort';
import { useFilterFunctions } from './useFilterFunctions';
import { useTabooChooser } from './useTabooChooser';
import { useTexts } from './useTexts';
import { actionNames, cardToggles, splitTraits, subTypeNames, typeNames } from './valueNames';
import { XpChooser } from './XpChooser';

/** All filters of a card list. Each change counts at once, for the list below this screen too. */
export function CardFilterView(props: PropsOf<'SearchFilters'>) {
  const { componentId, baseQuery, tabooSetId } = props;
  // Kept whole as well as taken apart below, because the level buttons also need
  // defaultFilterState.
  const functions = useFilterFunctions(props, { title: translate`Filters` });
  // range takes the name of a value and the name of its switch, such as 'cost' and 'costEnabled',
  // and returns the props that a SliderChooser needs besides its label, height and children.
  // onFilterChange writes a value, onToggleChange a single on/off setting.
  const { filters, cardFilterData, range, pushFilterView, onFilterChange, onToggleChange } = functions;
  // useCardTraits picks the column for the trait filter. When it is set, 'traits' is read and its
  // texts are shown without a table of names; otherwise 'real_traits' is read and the localized
  // names are laid over it. Column and names have to change together.
  const { listSeperator, useCardTraits } = useLanguage();
  // Needed for the summary text and for the choice whether the pack button is shown: it takes more
  // than one pack, or packs that are chosen already. A filter that is set thus stays within reach
  // even if only one pack is left. The subtype button follows the same rule with hasWeakness.
  const packs = useAllRealPacks();
  // Worked out again only when the packs, the chosen codes or the separator change, not at each
  // change of some other filter.
  const packText = useMemo(
    () => packSummary(packs, filters.packCodes, listSeperator),
    [packs, filters.packCodes, listSeperator],
  );
  // The button scrolls with the other filters, while the dialog is drawn beside FilterPage,
  // outside the scroll view. The taboo set chosen here is a filter value; the tabooSetId from the
  // props serves to load the values on offer.
  const [tabooDialog, tabooButton] = useTabooChooser(filters.taboo_set, onFilterChange);
  const types = useTexts(typeNames);
  const subTypes = useTexts(subTypeNames);
  // This table is the offer as well as the names: FixedSetChooserButton lists its keys without
  // asking the database, unlike the choosers that read a column.
  const actions = useTexts(actionNames);
  const traits = useTexts(getLocalizedTraits);
  // These are items for TwoColumnSort, each with a setting and a label, not names for stored
  // values.
  const toggles = useTexts(cardToggles);

  // Spread into the children rather than passed as one object, so a new object at each render
  // doesn't defeat their memo, which compares the single props.
  const changes = { onFilterChange, onToggleChange };
  // The props that the choosers reading a database column have in common. The query is that of the
  // list without the filters set here, so choosing one type doesn't take the other types off the
  // offer.
  const chooser = { componentId, onFilterChange, query: baseQuery, tabooSetId };
  // XpChooser and the level slider below it edit the same two settings, 'level' and
  // 'levelEnabled', so a press on one shows in the other. The upper end of the default level range
  // serves as the highest level: with a default of [0, 5] the buttons stand for 0 and 1 - 5.
  return (
    <>
      <FilterPage>
        <FactionChooser
          factions={cardFilterData.allFactions}
          selection={filters.factions}
          multiClass={filters.multiClass}
          onFilterChange={onFilterChange}
        />
        {cardFilterData.hasXp ? (
          <>
            <XpChooser
              {...changes}
              maxLevel={functions.defaultFilterState.level[1]}
              levels={filters.level}
              enabled={filters.levelEnabled}
              exceptional={filters.exceptional}
              nonExceptional={filters.nonExceptional}
            />
            <SliderChooser {...range('level', 'levelEnabled')} label={translate`Level`} height={2}>
              <ToggleFilter
                label={translate`Exceptional`}
                setting="exceptional"
                value={filters.exceptional}
                onChange={onToggleChange}
              />
              <ToggleFilter
                label={translate`Non-Exceptional`}
                setting="nonExceptional"
                value={filters.nonExceptional}
                onChange={onToggleChange}
              />
            </SliderChooser>
          </>
        ) : null}
        <FilterChooserButton
          {...chooser}
          title={translate`Types`}
          all={translationContext('Types').translate`All`}
          field="type_code"
          selection={filters.types}
          setting="types"
          fixedTranslations={types}
        />
        {filters.subTypes.length || cardFilterData.hasWeakness ? (
          <FilterChooserButton
            {...chooser}
            title={translate`SubTypes`}
            all={translationContext('SubTypes').translate`All`}
            field="subtype_code"
            selection={filters.subTypes}
            setting="subTypes"
            fixedTranslations={subTypes}
          />
        ) : null}
        {cardFilterData.hasCost ? (
          <SliderChooser {...range('cost', 'costEnabled')} label={translate`Cost`} height={2}>
            <ToggleFilter
              label={translationContext('cost').translate`Even`}
              setting="costEven"
              value={filters.costEven}
              onChange={onToggleChange}
            />
            <ToggleFilter
              label={translationContext('cost').translate`Odd`}
              setting="costOdd"
              value={filters.costOdd}
              onChange={onToggleChange}
            />
          </SliderChooser>
        ) : null}
        {cardFilterData.hasSkill ? (
          <SkillIconChooser {...changes} skillIcons={filters.skillIcons} enabled={filters.skillEnabled} />
        ) : null}
        <FixedSetChooserButton
          componentId={componentId}
          onFilterChange={onFilterChange}
          title={translate`Actions`}
          all={translationContext('Actions').translate`All`}
          allValues={actions}
          selection={filters.actions}
          setting="actions"
        />
        <FilterChooserButton
          {...chooser}
          title={translate`Traits`}
          all={translationContext('Traits').translate`All`}
          field={useCardTraits ? 'traits' : 'real_traits'}
          processValue={splitTraits}
          selection={filters.traits}
          setting="traits"
          fixedTranslations={useCardTraits ? undefined : traits}
        />
        <NavButton text={assetSummary(filters, listSeperator)} onPress={() => pushFilterView('SearchFilters.Asset')} />
        <TwoColumnSort items={toggles} filters={filters} onToggleChange={onToggleChange} />
        {cardFilterData.hasEnemy ? (
          <NavButton
            text={enemySummary(filters, listSeperator)}
            onPress={() => pushFilterView('SearchFilters.Enemy')}
          />
        ) : null}
        {cardFilterData.hasLocation ? (
          <NavButton
            text={locationSummary(filters, listSeperator)}
            onPress={() => pushFilterView('SearchFilters.Location')}
          />
        ) : null}
        <FilterChooserButton
          {...chooser}
          title={translate`Encounter Sets`}
          all={translationContext('Encounter Sets').translate`All`}
          field="encounter_name"
          selection={filters.encounters}
          setting="encounters"
        />
        {filters.packCodes.length || packs.length > 1 ? (
          <NavButton text={packText} onPress={() => pushFilterView('SearchFilters.Packs')} />
        ) : null}
        {tabooButton}
        <FilterChooserButton
          {...chooser}
          title={translate`Illustrators`}
          all={translationContext('Illustrators').translate`All`}
          field="illustrator"
          selection={filters.illustrators}
          setting="illustrators"
        />
      </FilterPage>
      {tabooDialog}
    </>
  );
}
// A function, so the title is translated when the options are asked for and not once when the
// module loads.
CardFilterView.options = (): ScreenOptions => ({ topBar: { title: translate`Filter` } });
