/*
 * Puts the controls for hand size and packs above one of three bodies: a spinner, an introduction
 * or the hand itself. The state lives in useDraftHands, which gets the parsed deck and a way to
 * show alerts, and gives back the hand with functions to draw and take. Both the button of the
 * introduction and the floating button call the same draw, while a card taken in the hand goes
 * back through take.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FOOTER_SPACE, PreLoadedDeckNavFooter } from '@/components/decks/DeckNavFooter';
import { useParsedDeck } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { listToggle } from '@/ui/topBar/toggles';
import { DraftHand } from './DraftHand';
import { FabDraftButton } from './FabDraftButton';
import { useDraftHands } from './useDraftHands';

/** The screen "Deck.DraftCards": an open deck grows by one card out of each hand. */
export function DeckDraftView(props: PropsOf<'Deck.DraftCards'>) {
  // Kept whole as well as taken apart, because the hook needs the same screen props.
  const { componentId, id, mode } = props;
  const { backgroundStyle, typography } = useStyle();
  const parsedDeckObj = useParsedDeck(id, componentId);
  // The hook calls showAlert when a deck is invalid; the dialog element has to be rendered below
  // for the message to appear.
  const [alertDialog, showAlert] = useAlertDialog();
  const { pool, hand, history, size, draw, take } = useDraftHands({ ...props, parsedDeckObj, showAlert });
  // A step changes the size of the next draw. The cards on offer stay until then, so the length of
  // the hand can differ from this number.
  const [handSize, increment, decrement] = size;

  // The pool is checked first because a hand holds only codes and needs the pool's cards to be
  // shown. A hand kept from before thus waits behind the spinner.
  const body = () => {
    if (!pool) return <LoadingSpinner large />;
    // An empty hand and an absent one both lead here but mean different things. [] is truthy, so
    // noneFits is true after a draw that found nothing; undefined gives false and the usual
    // introduction.
    if (!hand?.length) return <Introduction noneFits={!!hand} onBegin={draw} />;
    return <DraftHand componentId={componentId} hand={hand} cards={pool.cards} history={history} onTake={take} />;
  };
  // The limits 2 and 10 are also those of the counter in useDraftHands, so they change together.
  // The floating button is muted only when the hand has exactly the chosen size: with 3 cards and
  // size 3 it steps back, after raising the size to 4 it stands out again, and without a hand the
  // comparison is false.
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <View style={styles.header}>
        <View style={styles.size}>
          <Text style={typography.text}>{translate`Hand size:`}</Text>
          <PlusMinusButtons
            label={translate`Hand size:`}
            dialogStyle
            rounded
            count={handSize}
            min={2}
            max={10}
            onIncrement={increment}
            onDecrement={decrement}
          />
        </View>
        <View style={styles.packs}>
          <DeckButton
            thin
            icon="deck"
            title={translate`Choose packs`}
            onPress={() => shell.push(componentId, 'My.Collection', { draftMode: true })}
          />
        </View>
      </View>
      {body()}
      <PreLoadedDeckNavFooter
        parsedDeckObj={parsedDeckObj}
        control="fab"
        mode={mode}
        onPress={() => shell.pop(componentId)}
      />
      <FabDraftButton onPress={draw} loading={!pool} secondaryAction={hand?.length === handSize} />
      {alertDialog}
    </View>
  );
}
// The toggle works on the setting that DraftHand reads to choose between grid and list.
DeckDraftView.options = (): ScreenOptions => ({ topBar: { rightButtons: [listToggle('draft_grid')] } });

/** `noneFits`: a hand was drawn, but there was no card for it. */
function Introduction({ noneFits, onBegin }: { noneFits: boolean; onBegin: () => void }) {
  const { typography } = useStyle();
  // The texts also serve as React keys below, so no two of them may be equal within one list.
  const texts = noneFits
    ? [translate`None of the cards to draft from fits this deck. Choose more packs, or change the deck.`]
    : [
        translate`This tool lets you build a deck progressively, choosing one card at a time from a limited set of cards.`,
        translate`Each 'hand' of cards is taken at random from all possible cards that are allowed given the current investigator + deckbuilding option choices you have made.`,
        translate`The drafting process will continue until your deck is full, but you can stop or change the settings at any time`,
      ];
  return (
    <ScrollView contentContainerStyle={styles.introduction}>
      {texts.map((text) => (
        <Text key={text} style={typography.text}>
          {text}
        </Text>
      ))}
      <View style={styles.begin}>
        <DeckButton icon="draft" color="red" title={translate`Begin draft`} onPress={onBegin} />
      </View>
    </ScrollView>
  );
}

/**
 * The introduction keeps FOOTER_SPACE free at its end, so that the begin button can be scrolled
 * clear of the footer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingHorizontal: m,
    paddingVertical: s,
    gap: s,
  },
  size: { flexDirection: 'row', alignItems: 'center', gap: s },
  // has a line of its own on narrow phones
  packs: { flexDirection: 'row', flexGrow: 1, maxWidth: '100%' },
  introduction: {
    padding: m,
    paddingBottom: FOOTER_SPACE,
    gap: m,
    width: '100%',
  },
  begin: { flexDirection: 'row' },
});
