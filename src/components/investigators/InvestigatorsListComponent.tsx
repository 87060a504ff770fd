/*
 * Shows a searchable list of investigators in sections and reports the one that is pressed. The
 * cards come from the query already sorted; they are first narrowed by the search term and the
 * caller's filters, then turned into headers, rows and footers according to the user's collection.
 * A footer either opens up the hidden investigators of its section or leads to the collection
 * screen. The search term and the opened sections are the component's own state, and a change of
 * either has the items computed again.
 */
import { memo, type ReactNode, useCallback, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CardDetailSectionHeader } from '@/components/cardDetail/CardDetailSectionHeader';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import type { SortType } from '@/model/sort';
import { useAllInvestigators } from '@/state/cards/cardQueries';
import { usePacksInCollection } from '@/state/cards/packs';
import { useSettingValue } from '@/state/settings/settings';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useToggles } from '@/ui/hooks/useToggles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { FactionIcon } from '@/ui/icons/FactionIcon';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { StatusText } from '@/ui/text/StatusText';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { type InvestigatorFilter, type InvestigatorItem, investigatorItems, isOffered } from './investigatorItems';
import { ShowNonCollectionFooter } from './ShowNonCollectionFooter';

/**
 * The search term is left out because the component keeps it itself and adds it to the filter.
 */
interface InvestigatorsListProps extends Omit<InvestigatorFilter, 'searchTerm'> {
  componentId: ComponentId;
  /** The first key also makes the sections. */
  sort: SortType[];
  /** Keep it the same function, so that the rows stay as they are. */
  onPress: (investigator: Card) => void;
  searchOptions?: { controls: ReactNode; height: number };
}

/** The investigators to choose one from. */
export function InvestigatorsListComponent(props: InvestigatorsListProps) {
  const { componentId, sort, onPress, searchOptions, includeParallelInvestigators } = props;
  const { filterInvestigators, onlyInvestigators, filterInvestigator } = props;
  const { typography } = useStyle();
  const [searchTerm, setSearchTerm] = useState('');
  // Keyed by the id of a footer: true once its section has been opened.
  const [expanded, , setExpanded] = useToggles(NONE);
  const [investigators, loading] = useAllInvestigators(undefined, sort);
  const collection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  // The filter object is built inside the memo, since one made outside would be new on each render
  // and defeat it. For the same reason a caller that passes a new `sort` array or
  // `filterInvestigator` function each time has all items computed again each time.
  const items = useMemo(() => {
    const filter = {
      searchTerm,
      includeParallelInvestigators,
      filterInvestigators,
      onlyInvestigators,
      filterInvestigator,
    };
    // Filtering comes before the sections are made, so they are built from the offered cards
    // alone.
    const offered = investigators.filter((card) => isOffered(card, filter));
    return investigatorItems({ investigators: offered, sort, collection, ignoreCollection, expanded });
  }, [
    investigators,
    sort,
    collection,
    ignoreCollection,
    expanded,
    searchTerm,
    includeParallelInvestigators,
    filterInvestigators,
    onlyInvestigators,
    filterInvestigator,
  ]);

  // A new `onPress` makes a new `renderItem` and gives every investigator row a changed property,
  // so the rows' memo helps only while the caller keeps the function.
  const renderItem = useCallback(
    (item: InvestigatorItem) => {
      switch (item.type) {
        case 'header':
          return <CardDetailSectionHeader title={item.title} color="dark" normalCase />;
        case 'investigator':
          return <CustomInvestigatorRow investigator={item.card} onPress={onPress} />;
        case 'footer':
          // The count picks the button. With 3 it reads "Show 3 non-collection investigators" and
          // opens the section; with 0 there is nothing to bring in, so the button leads to the
          // collection instead.
          return item.count ? (
            <ShowNonCollectionFooter
              id={item.id}
              title={translatePlural(
                pluralMessageId`Show ${item.count} non-collection investigator`,
                `Show ${item.count} non-collection investigators`,
                item.count,
              )}
              onPress={(id) => {
                Keyboard.dismiss();
                // Changes `expanded`, which has the items computed again with this section opened.
                setExpanded(id, true);
              }}
              noBorder
            />
          ) : (
            <KelmoraButton
              icon="edit"
              variant="outline"
              title={translate`Edit Collection`}
              onPress={() => shell.push(componentId, 'My.Collection')}
            />
          );
      }
    },
    [componentId, onPress, setExpanded],
  );
  // The message in the footer needs a search term, no items and a finished load. An empty list
  // during loading says nothing yet about the search, and one without a term has nothing to quote.
  // The footer's view is there in any case, so the list keeps its bottom padding.
  return (
    <CollapsibleSearchBox
      prompt={translate`Search`}
      searchTerm={searchTerm}
      onSearchChange={setSearchTerm}
      advancedOptions={searchOptions}
    >
      {(onScroll) => (
        <KelmoraLargeList
          data={items}
          renderItem={renderItem}
          refreshing={loading}
          onScroll={onScroll}
          renderFooter={
            <View style={styles.footer}>
              {searchTerm && !items.length && !loading ? (
                <StatusText style={[typography.text, typography.center, styles.message]}>
                  {translate`No matching investigators for "${searchTerm}".`}
                </StatusText>
              ) : null}
            </View>
          }
        />
      )}
    </CollapsibleSearchBox>
  );
}

/**
 * One object for the life of the module, where a literal in the call would be a new one on each
 * render.
 */
const NONE = {};

interface CustomInvestigatorRowProps {
  investigator: Card;
  onPress: (investigator: Card) => void;
}

/**
 * Typing in the search box renders the list again, but a row whose card and `onPress` are the same
 * objects is skipped. A change of the style context, such as a new width, still reaches it through
 * the hook.
 */
const CustomInvestigatorRow = memo(function CustomInvestigatorRow(props: CustomInvestigatorRowProps) {
  const { investigator, onPress } = props;
  const { width } = useStyle();
  // May come out as 'dead', for which the icon below is drawn as neutral.
  const faction = knownFaction(factionCode(investigator));
  return (
    <View style={styles.row}>
      <ScaleTouchable activeScale={0.98} onPress={() => onPress(investigator)}>
        <CompactInvestigatorRow investigator={investigator} width={width - 2 * s}>
          {investigator.alternate_of_code ? (
            // an investigator can have several such versions, all under the same names
            <AppIcon
              name="parallel"
              size={36}
              color="white"
              accessibilityLabel={[translate`Parallel`, investigator.pack_name].filter(Boolean).join(', ')}
            />
          ) : null}
          <FactionIcon faction={faction === 'dead' ? 'neutral' : faction} size={32} defaultColor="white" />
        </CompactInvestigatorRow>
      </ScaleTouchable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { paddingHorizontal: s, marginVertical: xs },
  footer: { paddingBottom: 60 },
  message: { margin: m },
});
