/*
 * Shows one card as a scrolling page, or a spinner until the card is read. Two forms of the card
 * are in use: the detail view gets it with the shown customizations applied, while the list of
 * customizations gets it as printed, together with the choices. Whether the page rests comes from
 * the parent and is turned into a flag that stays set, which lets the detail view load what it had
 * held back.
 */
import { memo, useMemo, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { CardDetailComponent } from '@/components/cardDetail/CardDetailComponent';
import { FOOTER_SPACE } from '@/components/decks/DeckNavFooter';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { type CustomizationChoice, withCustomizations } from '@/model/customizations';
import { useLanguage } from '@/state/settings/LanguageContext';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { DeckCustomizations, type DeckOfCard } from './customizations/DeckCustomizations';
import { shownChoices } from './shownChoices';

interface ScrollableCardProps {
  componentId: ComponentId;
  /** Missing while it is read. */
  card?: Card;
  width: number;
  tabooSetId?: number;
  deck?: DeckOfCard;
  /** Copies in the open deck. */
  deckCount: number;
  /** What is known of the choices that the deck made for the card. */
  customizations?: CustomizationChoice[];
  /**
   * Takes the code as well, since one function serves the pages of all cards.
   */
  setChoice: (code: string, choice: CustomizationChoice) => void;
  showSpoilers: boolean;
  /** The user looks at this page, and doesn't only pass it. */
  rests: boolean;
  toggleShowSpoilers: (code: string) => void;
  showInvestigatorCards: (code: string) => void;
}

/** One page of the pager. */
export const ScrollableCard = memo(function ScrollableCard(props: ScrollableCardProps) {
  const { componentId, card: printed, width, deck, deckCount, customizations } = props;
  const { backgroundStyle, colors } = useStyle();
  const { listSeperator } = useLanguage();
  // Without a deck the count is passed as undefined, and with a deck that lacks the card as 0, so
  // shownChoices can tell these two cases apart.
  const card = useMemo(
    () =>
      printed && withCustomizations(printed, listSeperator, shownChoices(printed, deck && deckCount, customizations)),
    [printed, listSeperator, deck, deckCount, customizations],
  );
  // what was shown once stays, also while the user looks at the next page
  const [visited, setVisited] = useState(props.rests);
  // Setting state while rendering makes React render this component again at once, before its
  // children. The test for visited is needed, as without it this would loop. If rests goes from
  // true to false, visited stays true.
  if (props.rests && !visited) setVisited(true);
  // Both are missing together, as card is derived from printed; testing printed too narrows its
  // type for the code below. The hooks stand above this return because React needs them in the
  // same order at each render.
  if (!card || !printed) {
    return (
      <View style={[styles.loading, backgroundStyle]}>
        <ActivityIndicator size="small" color={colors.lightText} aria-label={translate`Loading`} />
      </View>
    );
  }
  return (
    <ScrollView
      overScrollMode="never"
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={[styles.page, backgroundStyle]}
    >
      <CardDetailComponent
        componentId={componentId}
        card={card}
        width={width}
        tabooSetId={props.tabooSetId}
        othersWait={!visited}
        showSpoilers={props.showSpoilers}
        toggleShowSpoilers={props.toggleShowSpoilers}
        showInvestigatorCards={props.showInvestigatorCards}
      />
      <DeckCustomizations
        componentId={componentId}
        card={printed}
        width={width}
        deck={deck}
        deckCount={deckCount}
        choices={customizations}
        setChoice={props.setChoice}
      />
      {deck ? <View style={styles.footer} /> : null}
    </ScrollView>
  );
});

/**
 * With a deck open, the footer space at the end lets the last content scroll clear of the
 * navigation footer.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: { height: FOOTER_SPACE },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
