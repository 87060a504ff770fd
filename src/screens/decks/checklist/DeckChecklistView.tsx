/*
 * Lists a deck's cards in sections so they can be ticked off while the user gathers them. The
 * outer component waits for the deck's edits; the inner one takes the sorted items from
 * useChecklist and renders headers and card rows. The same items also yield the plain card list
 * through which a pressed row opens its card. Ticks live in the deck's edits, where the rows set
 * them and the clear button resets them.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { useSortDialog } from '@/components/cardList/useSortDialog';
import { type ParsedDeckResults, useParsedDeck } from '@/components/decks/useParsedDeck';
import { useCardOpener } from '@/components/openers/useCardOpener';
import { translate } from '@/content/i18n/translate';
import type { DeckId } from '@/model/deck';
import { keepAwake } from '@/platform/keepAwake';
import { useCardSort } from '@/state/cards/cardLists';
import { useChecklistStarted, useDeckEditActions } from '@/state/decks/deckEdits';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { cardSectionHeaderHeight, rowHeight } from '@/ui/metrics';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { ChecklistCard } from './ChecklistCard';
import type { ChecklistItem } from './checklistItems';
import { useChecklist } from './useChecklist';

/** The screen "Deck.Checklist": helps to gather the cards of an open deck. */
export function DeckChecklistView(props: PropsOf<'Deck.Checklist'>) {
  const parsedDeckObj = useParsedDeck(props.id, props.componentId);
  // Rows and clear button work on the edits, so nothing is shown before they exist.
  return parsedDeckObj.deckEdits ? <Checklist {...props} parsedDeckObj={parsedDeckObj} /> : null;
}

function Checklist({
  componentId,
  id,
  parsedDeckObj,
}: PropsOf<'Deck.Checklist'> & { parsedDeckObj: ParsedDeckResults }) {
  const { backgroundStyle, fontScale } = useStyle();
  // hands are busy with cards, not with the screen
  useEffect(keepAwake, []);
  const [sorts, setSorts] = useCardSort('checklist', false);
  const [sortDialog, showSortDialog] = useSortDialog(setSorts, sorts, false);
  // The id must be the same as that of the button in the options below. The dialog it opens is an
  // element that has to be rendered with the list.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'sort') showSortDialog();
  }, componentId);

  // The shared empty constant keeps its identity while nothing is loaded, so the memoized card
  // list is not rebuilt at each render.
  const { items = NO_ITEMS, retry } = useChecklist(id, parsedDeckObj, sorts);
  const { editable, parsedDeck, tabooSetId } = parsedDeckObj;
  const investigator = parsedDeck?.investigator;
  // Headers become empty arrays, which flatMap drops. The order then agrees with the ids from
  // checklistItems, which number cards only: header, hook, staff, header, plan gives three cards
  // with the ids 0, 1 and 2.
  const cards = useMemo(() => items.flatMap((item) => (item.type === 'card' ? item.card : [])), [items]);
  const openCard = useCardOpener(componentId, cards, {
    deckId: id,
    initialCustomizations: parsedDeck?.customizations,
    tabooSetId,
    investigator,
    controls: 'checklist',
    editable,
  });
  // The item's id, not the card's code, goes to the row and comes back on a press, because it
  // tells the place in the opened list.
  const renderItem = useCallback(
    (item: ChecklistItem) =>
      item.type === 'header' ? (
        <CardSectionHeader section={item.header} investigator={investigator} />
      ) : (
        <ChecklistCard key={item.card.code} deckId={id} id={item.id} card={item.card} onPressId={openCard} />
      ),
    [id, investigator, openCard],
  );
  // Must agree with what renderItem draws for the same item. The text scale is a dependency, as
  // otherwise the old heights would remain after a change of text size.
  const heightForItem = useCallback(
    (item: ChecklistItem) =>
      item.type === 'header' ? cardSectionHeaderHeight(item.header, fontScale) : rowHeight(fontScale),
    [fontScale],
  );
  // Depends on the deck id alone. The button itself watches whether anything is ticked, so a tick
  // does not replace the list's header.
  const renderHeader = useCallback(() => <ClearButton id={id} />, [id]);
  // A failed load is checked first; with no items it would otherwise look like one still running.
  // An empty list can stand for loading because checklistItems puts in the "In Deck" header even
  // for a deck without cards.
  return (
    <View style={[styles.fill, backgroundStyle]}>
      {retry ? (
        <View style={[styles.fill, styles.failed]}>
          <KelmoraButton icon="search" title={translate`Try again`} onPress={retry} />
        </View>
      ) : items.length ? (
        <KelmoraLargeList
          noSearch
          data={items}
          renderItem={renderItem}
          heightForItem={heightForItem}
          renderHeader={renderHeader}
          refreshing={false}
        />
      ) : (
        <LoadingSpinner />
      )}
      {sortDialog}
    </View>
  );
}

DeckChecklistView.options = (): ScreenOptions => {
  const color = '#FFFFFF';
  return {
    topBar: {
      title: translate`Checklist`,
      titleColor: color,
      rightButtons: [{ id: 'sort', icon: iconsMap.sort, color, accessibilityLabel: translate`Sort` }],
    },
  };
};

function ClearButton({ id }: { id: DeckId }) {
  const { colors, fontScale, typography } = useStyle();
  const { resetDeckChecklist } = useDeckEditActions();
  const started = useChecklistStarted(id);
  // The height follows the text scale so that enlarged text still fits between the margins.
  return (
    <View style={[styles.header, { height: 2 * m + 22 * fontScale }]}>
      <Pressable accessibilityRole="button" hitSlop={m} disabled={!started} onPress={() => resetDeckChecklist(id)}>
        <Text style={[typography.text, started ? typography.light : { color: colors.L10 }]}>{translate`Clear`}</Text>
      </Pressable>
    </View>
  );
}

const NO_ITEMS: readonly ChecklistItem[] = [];

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failed: { justifyContent: 'center' },
  header: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: m },
});
