/*
 * Lists what changed between two versions of a deck, in one section. changeList works out
 * everything from the parsed deck and its cards: free cards, discounts, titled groups of rows, and
 * the flat list of cards that the opener receives. The component only lays these out, discounts
 * first and then the groups, and says so when nothing has changed.
 */
import { Fragment, type ReactNode, useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { DeckSectionBlock } from '@/components/decks/DeckSectionBlock';
import { useCardOpener } from '@/components/openers/useCardOpener';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { CardsMap } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { type ChangeRow, changeList } from './changeList';

interface ChangesProps {
  componentId: ComponentId;
  parsedDeck: ParsedDeck;
  cards: CardsMap;
  tabooSetId?: number;
  title: string;
  /** The customizations of its cards can be changed. */
  editable?: boolean;
  footerButton?: ReactNode;
}

/** The cards that a version of a deck changed against the one before it. */
export function ChangesFromPreviousDeck(props: ChangesProps) {
  const { parsedDeck, cards, title, footerButton } = props;
  const { typography } = useStyle();
  // Memoized so that the rows and the cards given to the opener come from one and the same result,
  // rebuilt only when the deck or the cards change.
  const list = useMemo(() => changeList(parsedDeck, cards), [parsedDeck, cards]);
  const openCard = useCardOpener(props.componentId, list.cards, {
    deckId: parsedDeck.id,
    initialCustomizations: parsedDeck.customizations,
    tabooSetId: props.tabooSetId,
    investigator: parsedDeck.investigator,
    showAllSpoilers: true,
    customizationsEditable: props.editable,
  });
  // A row is known by its index and not by the card's code, and openCard receives that index as
  // text. The last row of each block goes without a border.
  const row = ({ index, card, control }: ChangeRow, last: boolean) => (
    <CardSearchResult key={index} id={`${index}`} card={card} control={control} onPressId={openCard} noBorder={last} />
  );
  // freeCards is a number, so the conditions below end in null instead of using a bare &&, which
  // would yield a 0 that React Native can't place outside a Text. The group titles serve as keys
  // and so must differ from each other.
  const { freeCards, discounts, groups, hasChanges } = list;
  return (
    <DeckSectionBlock title={title} faction={factionCode(parsedDeck.investigator)} footerButton={footerButton}>
      {discounts.length || freeCards ? <DeckBubbleHeader title={translate`Special discounts`} /> : null}
      {freeCards > 0 ? <Text style={[typography.text, styles.text]}>{freeCardsText(freeCards)}</Text> : null}
      {discounts.map((discount, i) => row(discount, i === discounts.length - 1))}
      {groups.map(({ title, rows }) => (
        <Fragment key={title}>
          <DeckBubbleHeader title={title} />
          {rows.map((change, i) => row(change, i === rows.length - 1))}
        </Fragment>
      ))}
      {hasChanges ? null : <DeckBubbleHeader title={translate`No Changes`} />}
    </DeckSectionBlock>
  );
}

/**
 * Asked for only when the count is above 0, so no wording for none is needed.
 */
const freeCardsText = (count: number) =>
  translatePlural(
    pluralMessageId`${count} additional level 0 card may be added to the deck without spending experience.`,
    `Up to ${count} level 0 cards may be added to the deck  without spending experience.`,
    count,
  );

const styles = StyleSheet.create({ text: { padding: s } });
