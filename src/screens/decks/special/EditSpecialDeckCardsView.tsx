/*
 * Shows and edits the cards of an open deck that need separate treatment: those the investigator
 * requires, those that don't count towards the deck size, story cards and basic weaknesses. All
 * sections read the current edits, so a change made here or on a screen opened from here shows up
 * at once. Story cards and weaknesses are only counted here; their buttons lead to a card search
 * narrowed to that kind, or to the random draw.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import type { CardRowControl } from '@/components/cardList/controls/ControlComponent';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { CardSelectorComponent } from '@/components/decks/CardSelectorComponent';
import { useParsedDeck } from '@/components/decks/useParsedDeck';
import { showCard } from '@/components/openers/cards';
import { getDeckEditOptions } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { ACE_OF_RODS_CODE } from '@/model/cardCodes';
import type { OpenDeckEdits } from '@/model/deck';
import { useRequiredCards } from '@/state/cards/cardQueries';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { useShowDrawWeakness } from '../shared/useShowDrawWeakness';

/**
 * Compares by character codes, not by the rules of a language, so capitals come before small
 * letters. Cards of the same name keep their order, as the sort is stable.
 */
const byName = (a: Card, b: Card) => (a.name < b.name ? -1 : a.name > b.name ? 1 : 0);

/** The screen "Deck.EditSpecial": the cards of an open deck that aren't among the player's usual choices. */
export function EditSpecialDeckCardsView({ componentId, id, campaignId }: PropsOf<'Deck.EditSpecial'>) {
  const { backgroundStyle, colors } = useStyle();
  const parsedDeckObj = useParsedDeck(id, componentId);
  // `cards` is empty until the cards are read; the sections then simply list fewer rows.
  const { cards = {}, deckEdits, parsedDeck, tabooSetId } = parsedDeckObj;
  // `alert` must be part of what is rendered, or else the question that `showDrawWeakness` asks
  // couldn't appear.
  const [alert, showAlert] = useAlertDialog();
  const showDrawWeakness = useShowDrawWeakness({ componentId, id, campaignId, parsedDeckObj, showAlert });
  const { setDeckSlot } = useDeckEditActions();
  const [required, loading] = useRequiredCards(parsedDeck?.investigatorFront, parsedDeck?.investigatorBack, tabooSetId);
  // Stands after the last hook, since React needs the same hooks to run in each render, with or
  // without edits.
  if (!deckEdits) return <View style={[styles.fill, backgroundStyle]} />;

  const { slots, ignoreDeckLimitSlots } = deckEdits;
  // Sorts a copy, because `sort` works in place and would reorder the caller's list. `openCard` is
  // assigned further down, which is fine as long as `rows` is first called after that.
  const rows = (listed: readonly Card[], controlOf: (card: Card) => CardRowControl) =>
    [...listed]
      .sort(byName)
      .map((card) => (
        <CardSearchResult
          key={card.code}
          card={card}
          onPress={openCard}
          control={controlOf(card)}
          backgroundColor="transparent"
        />
      ));
  const openCard = (card: Card) =>
    showCard(componentId, card.code, card, colors, {
      showSpoilers: true,
      deckId: id,
      initialCustomizations: parsedDeck?.customizations,
    });
  // Goes by the main slots alone; copies that are merely ignored for the deck size don't bring a
  // card in here. A code that remains in the slots at 0 is still listed, with a count of 0.
  const inDeck = (accepts: (card: Card) => boolean) =>
    rows(
      Object.keys(slots).flatMap((code) => {
        // The empty list makes `flatMap` drop codes whose card isn't read or doesn't fit the
        // section.
        const card = cards[code];
        return card && accepts(card) ? card : [];
      }),
      ({ code }) => ({ type: 'count', count: slots[code] ?? 0 }),
    );
  // Returns the handler for a press rather than opening anything itself. `only` narrows the search
  // to one kind of card.
  const addCards = (title: string, only: { storyOnly: true } | { weaknessOnly: true }) => () =>
    shell.push(
      componentId,
      'Deck.EditAddCards',
      { id, ...only },
      getDeckEditOptions(colors, title, parsedDeck?.investigator),
    );
  // Serves both as the label of the button and as the title of the screen it opens, so the two
  // can't differ.
  const story = translate`Edit Story Vuzid`;
  const weaknesses = translate`Edit Weakness Vuzid`;
  // Required cards are limited to `deck_limit`, where 0 or no value counts as 1, and can't go
  // below their locked number. The selector writes its counts with the mode 'ignore', so the main
  // slots stay untouched. It offers the Ace of Rods in any case and other cards once they have
  // ignored copies: 0 in the edits and 2 in the saved deck make 2, so the card stays on offer. The
  // draw is wrapped in a function so that nothing a press passes along is taken for
  // `alwaysReplaceRandomBasicWeakness`.
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      <Section title={translate`Investigator`}>
        {loading ? <LoadingCardSearchResult /> : null}
        {rows(required, ({ code, deck_limit }) => ({
          type: 'deck',
          deckId: id,
          min: parsedDeck?.lockedPermanents[code],
          limit: deck_limit || 1,
        }))}
      </Section>
      <CardSelectorComponent
        componentId={componentId}
        header={<CardSectionHeader section={{ title: translate`Do not count towards deck size` }} />}
        slots={slots}
        counts={ignoreDeckLimitSlots}
        updateCount={({ code }, count) => setDeckSlot(id, code, count, 'ignore')}
        filterCard={({ code }) => code === ACE_OF_RODS_CODE || hasIgnoredCopies(deckEdits, code)}
      />
      <Section title={translate`Story`}>
        {inDeck(({ mythos_card }) => !!mythos_card)}
        <KelmoraButton icon="edit" title={story} onPress={addCards(story, { storyOnly: true })} />
      </Section>
      <Section title={translate`Basic weakness`}>
        {inDeck(({ subtype_code }) => subtype_code === 'basicweakness')}
        <KelmoraButton icon="edit" title={weaknesses} onPress={addCards(weaknesses, { weaknessOnly: true })} />
        <KelmoraButton icon="card" title={translate`Draw Basic Weakness`} onPress={() => showDrawWeakness()} />
      </Section>
      {alert}
    </ScrollView>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <CardSectionHeader section={{ title }} />
    {children}
  </View>
);

/** Also those of the saved deck: a switch that was turned off by mistake is still there. */
const hasIgnoredCopies = ({ ignoreDeckLimitSlots, saved }: OpenDeckEdits, code: string) =>
  (ignoreDeckLimitSlots[code] ?? 0) + (saved.ignoreDeckLimitSlots?.[code] ?? 0) > 0;

/**
 * `fill` is for the blank screen that stands in until there are edits.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, page: { paddingBottom: m } });
