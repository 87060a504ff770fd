/*
 * Loads a card and its back, applies the customizations chosen in a deck and shows the result,
 * with the deck's own controls beneath. Those controls change the choices through setChoice, and
 * the card is rebuilt from the same choices, so text and controls stay in step. Presses in the top
 * bar come back here as button ids.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CardDetailComponent } from '@/components/cardDetail/CardDetailComponent';
import { translate } from '@/content/i18n/translate';
import { withCustomizations } from '@/model/customizations';
import { useSingleCard } from '@/state/cards/cardQueries';
import { usePackSpoilers } from '@/state/cards/packs';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useFlag } from '@/ui/hooks/useToggles';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { shareCard, showFaq, showInvestigatorCards, showInvestigators } from './cardButtons';
import { DeckCustomizations } from './customizations/DeckCustomizations';
import { shownChoices } from './shownChoices';
import { useCardTopBar } from './useCardTopBar';
import { useDeckOfCards } from './useDeckOfCards';

/** The screen "Card": one card in full. */
export function CardDetailView(props: PropsOf<'Card'>) {
  const { componentId, id, back_id, pack_code, tabooSetId, deckId } = props;
  const { backgroundStyle, typography, width } = useStyle();
  const { listSeperator } = useLanguage();
  const packSpoilers = usePackSpoilers();
  // Either the opener or the setting for the pack is enough. A pack without a setting counts as
  // not allowed.
  const allowed = props.showSpoilers || !!packSpoilers[pack_code];
  const [revealed, toggleSpoilers] = useFlag(allowed);

  // The loading flag tells a card that is still being looked up from one that is missing, which
  // decides below between a blank screen and the message.
  const [printed, loading] = useSingleCard(id, 'encounter', tabooSetId);
  const [backCard] = useSingleCard(back_id, 'encounter', tabooSetId);
  const { deck, slots, customizations, setChoice } = useDeckOfCards(componentId, deckId, props.initialCustomizations);
  // Without a deck, or with a deck that lacks the card, this is 0.
  const count = slots?.[id] ?? 0;
  const known = customizations[id];
  // Without a deckId the count is not passed on, while a deck that lacks the card passes 0, so
  // shownChoices can tell the two apart. The memo keeps the same card object until one of its
  // inputs changes.
  const card = useMemo(
    () => printed && withCustomizations(printed, listSeperator, shownChoices(printed, deckId && count, known)),
    [printed, listSeperator, deckId, count, known],
  );

  useCardTopBar(componentId, card, COLORS.M);
  // For the card on screen the back's id is used if there is one: with id 1 and back_id 2, code 1
  // opens the cards for 2. Other codes pass unchanged.
  const showAllowedCards = (code: string) => showInvestigatorCards(componentId, code === id ? (back_id ?? id) : code);
  // The deck button goes through showAllowedCards as well, so it gets the same switch to the
  // back's id.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'share') shareCard(id);
    else if (buttonId === 'deck') showAllowedCards(id);
    else if (buttonId === 'faq') showFaq(componentId, id);
    else if (buttonId === 'investigator') showInvestigators(componentId, id);
    else if (buttonId === 'back') shell.pop(componentId);
  }, componentId);

  // Nothing is written while the card loads, so the message about a missing card doesn't flash up
  // first.
  if (!card || !printed) {
    return (
      <View style={[styles.fill, backgroundStyle]}>
        {loading ? null : (
          <Text style={[typography.text, styles.text]}>
            {translate`Missing card #${id}. Please try updating cards from VodarozER in settings.`}
          </Text>
        )}
      </View>
    );
  }
  // The details get the customized card, but the controls get the printed one together with the
  // raw choices, so they don't start from a text that is already changed. Spoilers show if they
  // are allowed now or were revealed by hand, so a permission that arrives later counts too.
  return (
    <ScrollView style={[styles.fill, backgroundStyle]}>
      <CardDetailComponent
        componentId={componentId}
        card={card}
        backCard={backCard}
        width={width}
        showSpoilers={allowed || revealed}
        toggleShowSpoilers={toggleSpoilers}
        showInvestigatorCards={showAllowedCards}
      />
      <DeckCustomizations
        componentId={componentId}
        card={printed}
        width={width}
        deck={deck}
        deckCount={count}
        choices={known}
        setChoice={setChoice}
      />
    </ScrollView>
  );
}

// A function, so the label is translated when the options are asked for and not when the module
// loads.
CardDetailView.options = (): ScreenOptions => ({ topBar: { backTitle: translate`Back`, backColor: COLORS.M } });

const styles = StyleSheet.create({ fill: { flex: 1 }, text: { padding: m } });
