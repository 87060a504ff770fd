/*
 * Shows a list of cards as pages of a pager. The index of the page in view is the state that the
 * rest follows from: the window of cards that is read, the card behind the top bar and its
 * buttons, and the count that floats over the page. The deck hook supplies slots and
 * customizations, which go down to the pages, and a page reports a new choice through setChoice.
 * Pages get their card as it was read and customize it themselves; here only the current card is
 * customized, for the top bar, the FAQ title and the count.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreLoadedDeckNavFooter } from '@/components/decks/DeckNavFooter';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Card } from '@/model/card';
import { collectionDeckLimit } from '@/model/collection';
import { withCustomizations } from '@/model/customizations';
import type { DeckId } from '@/model/deck';
import { useCardWindow } from '@/state/cards/cardWindow';
import { usePackSpoilers, usePacksInCollection } from '@/state/cards/packs';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { ControlName } from '@/ui/buttons/ControlName';
import { useDebounced } from '@/ui/hooks/useDebounced';
import { useToggles } from '@/ui/hooks/useToggles';
import { Pager } from '@/ui/lists/Pager';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { DeckCardControl, PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { shareCard, showFaq, showInvestigatorCards, showInvestigators } from './cardButtons';
import { FloatingDeckQuantityComponent } from './FloatingDeckQuantityComponent';
import { ScrollableCard } from './ScrollableCard';
import { useCardTopBar } from './useCardTopBar';
import { useDeckOfCards } from './useDeckOfCards';

/** Milliseconds after which a page counts as looked at. */
const REST = 250;

/**
 * Shared by the screen options and the top-bar hook, so that the back button and the card's
 * buttons have the same color.
 */
const topBarColor = (whiteNav: boolean) => (whiteNav ? 'white' : COLORS.M);

/** The screen "Card.Swipe": a list of cards, one page for each, opened at one of them. */
export function DbCardDetailSwipeView(props: PropsOf<'Card.Swipe'>) {
  const { componentId, cardCodes, showAllSpoilers, tabooSetId, deckId, whiteNav } = props;
  const { backgroundStyle, width } = useStyle();
  const { listSeperator } = useLanguage();
  const [index, setIndex] = useState(props.initialIndex);
  // Follows the index only after a pause. A user who flicks quickly from page 3 over 4 and 5 to 6
  // makes this go from 3 to 6, so the pages in between are never told that they rest.
  const restingPage = useDebounced(index, REST);
  const cards = useCardWindow(cardCodes, index, props.initialCards, tabooSetId);
  const packSpoilers = usePackSpoilers();
  // Keyed by card code and not by page, so a card stays revealed when the user swipes away and
  // comes back.
  const [revealed, toggleSpoilers] = useToggles({});
  const cardsDeck = useDeckOfCards(componentId, deckId, props.initialCustomizations);
  const { parsedDeckObj, slots, customizations, setChoice } = cardsDeck;
  const { customizationsEditable: editable } = props;
  // The spread builds a new object, so it is memoized: ScrollableCard is a memo component and also
  // has the deck among its dependencies, and a new object at each render would defeat both. This
  // "editable" is about customizations; the count further down takes props.editable instead.
  const deck = useMemo(() => cardsDeck.deck && { ...cardsDeck.deck, editable }, [cardsDeck.deck, editable]);

  const code = cardCodes[index] ?? '';
  const printed = cards[code];
  const choices = customizations[code];
  // Undefined until the card in view is read. The button handler and the count both wait for it.
  const current = useMemo(
    () => printed && withCustomizations(printed, listSeperator, choices),
    [printed, listSeperator, choices],
  );
  // Found by position, so controls must have the order of cardCodes. Without the list, or past its
  // end, this is undefined and the card counts as one with no special control.
  const control = props.controls?.[index];
  useCardTopBar(componentId, current, topBarColor(whiteNav));
  // Kept stable because it is a prop of the memoized pages; the "deck" button calls it too.
  const showAllowedCards = useCallback(
    (investigatorCode: string) => showInvestigatorCards(componentId, investigatorCode),
    [componentId],
  );
  // Presses do nothing until the current card is there. The FAQ title is the name after
  // customization, which can differ from the printed one.
  useNavigationButtonPressed(({ buttonId }) => {
    if (!current) return;
    if (buttonId === 'share') shareCard(code);
    else if (buttonId === 'deck') showAllowedCards(code);
    else if (buttonId === 'faq') showFaq(componentId, code, current.name, translate`FAQ`);
    else if (buttonId === 'investigator') showInvestigators(componentId, code);
    else if (buttonId === 'back') shell.pop(componentId);
  }, componentId);

  return (
    <View style={[styles.fill, backgroundStyle]}>
      <Pager
        count={cardCodes.length}
        index={index}
        onIndexChange={setIndex}
        width={width}
        renderPage={(page) => {
          // The pager may draw neighbors of the current page, so the code comes from the page
          // number and not from the index.
          const pageCode = cardCodes[page] ?? '';
          // Undefined for a card that isn't in the window yet; the page then shows its loading
          // state.
          const card = cards[pageCode];
          return (
            <ScrollableCard
              componentId={componentId}
              card={card}
              width={width}
              tabooSetId={tabooSetId}
              deck={deck}
              deckCount={slots?.[pageCode] ?? 0}
              customizations={customizations[pageCode]}
              setChoice={setChoice}
              rests={page === restingPage}
              showSpoilers={showAllSpoilers || !!(card && packSpoilers[card.pack_code]) || !!revealed[pageCode]}
              toggleShowSpoilers={toggleSpoilers}
              showInvestigatorCards={showAllowedCards}
            />
          );
        }}
      />
      {deckId ? (
        <PreLoadedDeckNavFooter
          parsedDeckObj={parsedDeckObj}
          control="counts"
          mode={control === 'extra' ? control : undefined}
          onPress={() => shell.pop(componentId)}
        />
      ) : null}
      {deckId && slots && current && control !== 'bonded' ? (
        <CardCount
          card={current}
          deckId={deckId}
          control={control}
          parsedDeck={parsedDeckObj.parsedDeck}
          editable={props.editable}
        />
      ) : null}
      {/* leaves the system's swipe back its place */}
      {isIOS ? <View style={styles.edge} /> : null}
    </View>
  );
}

interface CardCountProps {
  /** As the deck has customized it. */
  card: Card;
  deckId: DeckId;
  control?: DeckCardControl;
  parsedDeck?: ParsedDeck;
  editable: boolean;
}

/**
 * A component of its own, so that the collection and the setting are read only when a deck is open
 * and its card is loaded. The deck's locked permanents give the lower bound, and there is none if
 * the deck isn't parsed yet or the card isn't locked.
 */
function CardCount({ card, deckId, control, parsedDeck, editable }: CardCountProps) {
  const collection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  // These three controls choose no special mode, so the count works as it does without one.
  // Others, such as "extra", are passed on as they are.
  const mode = control === 'deck' || control === 'special' || control === 'bonded' ? undefined : control;
  return (
    <ControlName value={card.name}>
      <FloatingDeckQuantityComponent
        deckId={deckId}
        code={card.code}
        mode={mode}
        min={parsedDeck?.lockedPermanents[card.code]}
        limit={collectionDeckLimit(card, collection, ignoreCollection)}
        editable={editable}
      />
    </ControlName>
  );
}

DbCardDetailSwipeView.options = ({ whiteNav }: ScreenProps['Card.Swipe']): ScreenOptions => ({
  topBar: { backTitle: translate`Back`, backColor: topBarColor(whiteNav) },
});

/**
 * The edge strip is drawn after the pager and so lies on top of it: touches that start in the
 * leftmost 10 points don't reach the pager.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 10 },
});
