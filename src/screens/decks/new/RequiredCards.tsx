import { translate } from '@/content/i18n/translate';
import { randomWeaknessCount } from '@/deck/newDeck';
import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { useSettingValue } from '@/state/settings';
import { DeckSectionBlock } from '@/ui/decks/DeckSectionBlock';
import type { ComponentId } from '@/ui/navigation/screens';
import { showCard, showCardSwipe } from '@/ui/openers/cards';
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
  const { requiredSets, wantedSets, setWanted, cards, tabooSetId } = newDeck;
  const { colors } = useStyle();
  const singleCard = useSettingValue('single_card');
  const all = requiredSets.flat();
  if (!all.length) return null;
  const open = (card: Card) => {
    if (singleCard) {
      showCard(componentId, card.code, card, colors, { showSpoilers: true, tabooSetId });
      return;
    }
    const codes = all.map(({ code }) => code);
    const options = { initialCards: all, tabooSetId, investigator };
    showCardSwipe(componentId, codes, Math.max(0, codes.lastIndexOf(card.code)), colors, options);
  };
  const weaknesses = randomWeaknessCount(investigator);
  return (
    <DeckSectionBlock title={translate`Required Vuzid`} faction="neutral">
      {requiredSets.map((set, index) => (
        <RequiredCardSwitch
          // biome-ignore lint/suspicious/noArrayIndexKey: the sets are known by their place
          key={index}
          index={index}
          cards={set}
          value={!!wantedSets[index]}
          disabled={!index && requiredSets.length === 1}
          onValueChange={setWanted}
          onPress={open}
          randomBasicWeakness={weaknesses ? cards[RANDOM_BASIC_WEAKNESS] : undefined}
          randomBasicWeaknessCount={weaknesses}
          last={index === requiredSets.length - 1}
        />
      ))}
    </DeckSectionBlock>
  );
}
