/*
 * Turns the required card sets of a new deck into a section with one switch row per set. Its data
 * comes from the object that useNewDeck returns, and it keeps no state: setWanted is handed down
 * beside the index of each set, and a change there reaches the slots of the deck through
 * wantedSets. A press on a card opens it either alone or in a swipe view over the cards of all
 * sets.
 */
import { DeckSectionBlock } from '@/components/decks/DeckSectionBlock';
import { showCard, showCardSwipe } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import { randomWeaknessCount } from '@/deck/newDeck';
import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { useSettingValue } from '@/state/settings/settings';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { RequiredCardSwitch } from './RequiredCardSwitch';
import type { NewDeck } from './useNewDeck';

interface RequiredCardsProps {
  componentId: ComponentId;
  newDeck: NewDeck;
  investigator: Card;
}

/** The cards that come with the investigator; some have a second set to play with instead or as well. */
export function RequiredCards({ componentId, newDeck, investigator }: RequiredCardsProps) {
  const { requiredSets, wantedSets, setWanted, cards, slots, tabooSetId } = newDeck;
  const { colors } = useStyle();
  const singleCard = useSettingValue('single_card');
  // shown in every set, because every deck gets it
  const weakness = randomWeaknessCount(investigator) ? cards[RANDOM_BASIC_WEAKNESS] : undefined;
  // Builds new arrays instead of pushing, because requiredSets is memoized in useNewDeck and is
  // read there for the slots as well.
  const sets = requiredSets.map((set) => (weakness ? [...set, weakness] : set));
  const all = sets.flat();
  // Also covers the time before the investigator is read, when requiredSets is empty.
  if (!all.length) return null;
  const open = (card: Card) => {
    if (singleCard) {
      showCard(componentId, card.code, card, colors, { showSpoilers: true, tabooSetId });
      return;
    }
    const codes = all.map(({ code }) => code);
    const options = { initialCards: all, tabooSetId, investigator };
    // The weakness stands in the list once per set: with sets A, W and B, W the codes are A, W, B,
    // W, and a press on either W opens at 3. Math.max turns the -1 of an unknown code into the
    // first card.
    showCardSwipe(componentId, codes, Math.max(0, codes.lastIndexOf(card.code)), colors, options);
  };
  return (
    <DeckSectionBlock title={translate`Required Vuzid`} faction="neutral">
      {sets.map((set, index) => (
        <RequiredCardSwitch
          // biome-ignore lint/suspicious/noArrayIndexKey: the sets are known by their place
          key={index}
          index={index}
          cards={set}
          value={!!wantedSets[index]}
          onValueChange={sets.length > 1 ? setWanted : undefined}
          slots={slots}
          onPress={open}
          last={index === sets.length - 1}
        />
      ))}
    </DeckSectionBlock>
  );
}
