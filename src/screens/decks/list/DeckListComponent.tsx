/*
 * Joins a search box, a row of tag choices and the deck list, and keeps the state they share.
 * Typed text goes to the box at once and to the list as a deferred value; chosen tags go to the
 * tag row at once and to the list after a debounce. The header and footer are built here and
 * scroll with the list, while the dialog for editing tags lies beside it. The outer component only
 * supplies the campaign map, so that the inner one can skip renders.
 */
import { memo, type ReactNode, useCallback, useDeferredValue, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { LatestDeckModel, MiniDeckModel } from '@/model/views';
import { type DeckToCampaignMap, useDeckToCampaignMap } from '@/state/decks/decks';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useDebounced } from '@/ui/hooks/useDebounced';
import { useToggles } from '@/ui/hooks/useToggles';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { StatusText } from '@/ui/text/StatusText';
import { DeckList } from './DeckList';
import { NoDecks } from './NoDecks';
import { TagFilter } from './TagFilter';
import type { DeckPress } from './ThinDeckListRow';
import { useEditTagsDialog } from './useEditTagsDialog';

/**
 * The decks passed in may already be filtered by the caller, which is why `isEmpty` comes
 * separately and is not worked out from `deckIds`.
 */
export interface DeckListComponentProps {
  deckIds: readonly MiniDeckModel[];
  deckClicked: DeckPress;
  /** The user has no decks at all. */
  isEmpty: boolean;
  /**
   * Without it the rows get no edit callback and show their tags without an edit button.
   */
  tagsEditable?: boolean;
  searchOptions?: { controls: ReactNode; height: number };
  customFooter?: ReactNode;
  connectionProblemBanner?: ReactNode;
  refreshing: boolean;
  onRefresh?: () => void;
}

/** Decks with a search box and a choice of tags. */
export function DeckListComponent(props: DeckListComponentProps) {
  // campaigns change on other screens, which are drawn first
  const deckToCampaign = useDeferredValue(useDeckToCampaignMap());
  // When the map changes, React first renders with the old one. The memoized component below can
  // skip that pass if its other props are the same, and the list is redone in a later render that
  // can be interrupted.
  return <SearchedDecks {...props} deckToCampaign={deckToCampaign} />;
}

/**
 * The memo is what makes the deferred map worthwhile: without it the list would be rendered in the
 * urgent pass too.
 */
const SearchedDecks = memo(function SearchedDecks(
  props: DeckListComponentProps & { deckToCampaign: DeckToCampaignMap },
) {
  const {
    deckToCampaign,
    deckIds,
    deckClicked,
    isEmpty,
    tagsEditable,
    searchOptions,
    customFooter,
    connectionProblemBanner,
    refreshing,
  } = props;
  const { typography } = useStyle();
  // This is the text in the box. The list and the "no matching" message use the deferred copy, so
  // the message names the term the list was filtered by.
  const [typed, setTyped] = useState('');
  // the letter shows first, the list follows
  const searchTerm = useDeferredValue(typed);
  // A map from tag to on or off. The third result of the hook is skipped.
  const [toggles, toggleTag, , clearTags] = useToggles(NO_TAGS);
  // A tag can be in the map with a false value, so the keys alone would not do.
  const chosen = useMemo(() => Object.keys(toggles).filter((tag) => toggles[tag]), [toggles]);
  // The tag row and the clear button follow `chosen` directly; only the filtering waits, so
  // several quick taps need not filter the list several times.
  const selectedTags = useDebounced(chosen, 100);
  const [tagDialog, editDeckTags] = useEditTagsDialog();
  // The keyboard goes away before the deck opens. The callback is stable as long as `deckClicked`
  // is, which the memoized rows rely on.
  const openDeck = useCallback(
    (deck: LatestDeckModel, investigator: Card | undefined) => {
      Keyboard.dismiss();
      deckClicked(deck, investigator);
    },
    [deckClicked],
  );

  // The list makes its header renderer from this element, so a new element on each letter typed
  // would renew the header too.
  const header = useMemo(
    () => (
      <>
        {connectionProblemBanner}
        <TagFilter decks={deckIds} selectedTags={chosen} onSelectTag={toggleTag} />
      </>
    ),
    [connectionProblemBanner, deckIds, chosen, toggleTag],
  );
  // The page for new users waits until a refresh has ended, since decks may still come. The
  // message needs a search term: when tags alone leave nothing, the footer offers just the button
  // that clears them. The callback is called by the list with whether its filtered decks are
  // empty.
  const footer = useCallback(
    (nothingShown: boolean) => (
      <View style={styles.footer}>
        {isEmpty && !refreshing ? <NoDecks /> : null}
        {!isEmpty && nothingShown && searchTerm ? (
          <StatusText style={[typography.text, typography.center, styles.message]}>
            {translate`No matching decks for "${searchTerm}".`}
          </StatusText>
        ) : null}
        {chosen.length ? (
          <View style={styles.row}>
            <KelmoraButton icon="filter-clear" title={translate`Clear tags`} onPress={() => clearTags()} />
          </View>
        ) : null}
        {customFooter}
      </View>
    ),
    [isEmpty, refreshing, searchTerm, typography, chosen.length, clearTags, customFooter],
  );
  // The box hands its child a scroll handler, which the list must pass on for the box to follow
  // the scrolling.
  return (
    <>
      <CollapsibleSearchBox
        prompt={translate`Search decks`}
        searchTerm={typed}
        onSearchChange={setTyped}
        advancedOptions={searchOptions}
      >
        {(onScroll) => (
          <DeckList
            deckIds={deckIds}
            deckToCampaign={deckToCampaign}
            searchTerm={searchTerm}
            selectedTags={selectedTags}
            header={header}
            footer={footer}
            deckClicked={openDeck}
            editDeckTags={tagsEditable ? editDeckTags : undefined}
            onScroll={onScroll}
            refreshing={refreshing}
            onRefresh={props.onRefresh}
          />
        )}
      </CollapsibleSearchBox>
      {tagDialog}
    </>
  );
});

/**
 * One object for all renders and instances. It may stand below its use, because it is read when
 * the component renders, after the module has run.
 */
const NO_TAGS = {};

const styles = StyleSheet.create({
  footer: { marginBottom: 60 },
  message: { margin: m },
  row: { flexDirection: 'row', justifyContent: 'center' },
});
