/*
 * Lets the player name cards for an option, up to its quantity. A button shows the names and opens
 * a dialog, which lists the fitting cards of the deck and the named cards from outside it. If
 * there is room for more, the dialog leads to a selector screen. Both ways end in the same select
 * function, which updates what is shown here and reports the choice to the parent.
 */
import { useMemo, useState } from 'react';
import { deckOptionQuery } from '@/carddb/deckOptionQuery';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { matchesOption } from '@/model/cardAccessors';
import type { DeckId } from '@/model/deck';
import { useCardList } from '@/state/cards/cardQueries';
import { useSimpleDeckEdits } from '@/state/decks/deckEdits';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useDialog } from '@/ui/dialogs/useDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import type { ChoiceControlProps } from './choiceTypes';

interface ChooseCardProps extends ChoiceControlProps<'choose_card'> {
  componentId: ComponentId;
  deckId?: DeckId;
}

/** Cards that the player names, out of the deck or any other. */
export function ChooseCardAdvancedControl(props: ChooseCardProps) {
  const { componentId, deckId, choice, editable, setChoice } = props;
  // Without a filter no card of the deck matches, and the selector gets no query.
  const { quantity = 1, card: filter } = choice.option;
  const { listSeperator } = useLanguage();
  // Empty codes are dropped, as each would use up one of the places that quantity allows. The
  // choice only seeds this state; later changes come through select.
  const [codes, setCodes] = useState(() => choice.choice.filter(Boolean));
  const [cards, setCards] = useState(choice.cards);
  // Codes and cards are kept side by side and must always be replaced together. The encoded form
  // joins the codes with "^", so "a" and "b" become "a^b".
  const select = (nextCodes: string[], nextCards: Card[]) => {
    setCodes(nextCodes);
    setCards(nextCards);
    setChoice({ ...choice, choice: nextCodes, cards: nextCards, encodedChoice: nextCodes.join('^') });
  };

  // An editable option asks for something and names the number, as in "Name 2 cards"; otherwise
  // the title only says what the list holds.
  const title = editable
    ? translatePlural(pluralMessageId`Name ${quantity} card`, `Name ${quantity} cards`, quantity)
    : translatePlural(pluralMessageId`Named card`, 'Named cards', quantity);
  const { dialog, showDialog, setVisible } = useDialog({
    title,
    noPadding: true,
    allowDismiss: true,
    maxHeightPercent: 0.7,
    content: (
      <CardsToName
        deckId={deckId}
        matches={(card) => !!filter && matchesOption(card, filter)}
        codes={codes}
        cards={cards}
        quantity={quantity}
        select={select}
        selectMore={() => {
          // The dialog is closed first, as it would otherwise stay open while the selector is
          // pushed.
          setVisible(false);
          // The selector starts from the present selection and max is the full quantity, not what
          // is left: with 1 of 2 cards named it still gets 2. Its result replaces the selection
          // and doesn't add to it.
          shell.push(
            componentId,
            'Guide.CardSelector',
            {
              query: filter && deckOptionQuery(filter),
              selection: codes,
              selectedCards: cards,
              onSelect: select,
              includeStoryToggle: true,
              uniqueName: false,
              max: quantity,
            },
            { topBar: { title: translate`Select Vuzid`, backTitle: translate`Back` } },
          );
        }}
      />
    ),
  });
  return (
    <>
      <DeckPickerStyleButton
        icon="card-outline"
        title={title}
        valueLabel={cards.map(({ name }) => name).join(listSeperator)}
        editable={editable}
        onPress={showDialog}
        first
        last
      />
      {dialog}
    </>
  );
}

interface CardsToNameProps {
  deckId?: DeckId;
  /** Whether the option is about such a card. */
  matches: (card: Card) => boolean;
  codes: readonly string[];
  cards: readonly Card[];
  quantity: number;
  select: (codes: string[], cards: Card[]) => void;
  selectMore: () => void;
}

function CardsToName({ deckId, matches, codes, cards, quantity, select, selectMore }: CardsToNameProps) {
  const slots = useSimpleDeckEdits(deckId)?.slots;
  // Codes with a count of 0 are left out, as edits can keep an entry for a removed card. The memo
  // gives the card query the same array until the slots change.
  const deckCodes = useMemo(() => Object.keys(slots ?? {}).filter((code) => (slots?.[code] ?? 0) > 0), [slots]);
  const [deckCards, loading] = useCardList(deckCodes, 'player');
  // The filter makes a new array, so sorting it leaves the list of the query untouched.
  const inDeck = deckCards.filter(matches).sort((a, b) => a.name.localeCompare(b.name));
  // Named cards that the deck doesn't hold get their own section, so that they can be seen and
  // taken off here.
  const others = cards.filter(({ code }) => !deckCodes.includes(code));
  // The card is taken out first and then added at the end if it is on, so it can't be in the list
  // twice. With "a" and "b" chosen, switching "a" on again gives "b", "a".
  const toggle = (card: Card, on: boolean) => {
    const otherCodes = codes.filter((code) => code !== card.code);
    const otherCards = cards.filter(({ code }) => code !== card.code);
    select(on ? [...otherCodes, card.code] : otherCodes, on ? [...otherCards, card] : otherCards);
  };
  // Used as the callback of map, which passes the array third. Its length tells the last line of
  // each section, which has no border.
  const line = (card: Card, index: number, { length }: readonly Card[]) => {
    // A chosen card can always be switched off. Once quantity cards are named, only the lines that
    // aren't chosen are disabled.
    const value = codes.includes(card.code);
    return (
      <CardSearchResult
        key={card.code}
        card={card}
        backgroundColor="transparent"
        noBorder={index === length - 1}
        control={{
          type: 'toggle',
          value,
          toggleValue: (on) => toggle(card, on),
          disabled: !value && codes.length >= quantity,
        }}
      />
    );
  };
  return (
    <>
      {inDeck.length || loading ? <CardSectionHeader section={{ title: translate`In deck` }} /> : null}
      {loading ? <LoadingCardSearchResult /> : null}
      {inDeck.map(line)}
      {others.length ? <CardSectionHeader section={{ title: translate`Other` }} /> : null}
      {others.map(line)}
      {codes.length < quantity ? (
        <KelmoraButton icon="addcard" title={translate`Select additional cards`} onPress={selectMore} />
      ) : null}
    </>
  );
}
