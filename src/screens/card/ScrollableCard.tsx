import { memo, useMemo } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import type { Card } from '@/model/card';
import { type CustomizationChoice, withCustomizations } from '@/model/customizations';
import { useLanguage } from '@/state/LanguageContext';
import { CardDetailComponent } from '@/ui/card/CardDetailComponent';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { shownChoices } from './shownChoices';

interface ScrollableCardProps {
  componentId: ComponentId;
  /** Missing while it is read. */
  card?: Card;
  width: number;
  tabooSetId?: number;
  /** Copies in the open deck; nothing without a deck. */
  deckCount?: number;
  /** What is known of the choices that the deck made for the card. */
  customizations?: CustomizationChoice[];
  showSpoilers: boolean;
  toggleShowSpoilers: (code: string) => void;
  showInvestigatorCards: (code: string) => void;
}

/** One page of the pager. */
export const ScrollableCard = memo(function ScrollableCard(props: ScrollableCardProps) {
  const { componentId, card: printed, width, deckCount, customizations } = props;
  const { backgroundStyle, colors } = useStyle();
  const { listSeperator } = useLanguage();
  const card = useMemo(
    () => printed && withCustomizations(printed, listSeperator, shownChoices(printed, deckCount, customizations)),
    [printed, listSeperator, deckCount, customizations],
  );
  if (!card) {
    return (
      <View style={[styles.loading, backgroundStyle]}>
        <ActivityIndicator size="small" color={colors.lightText} />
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
        showSpoilers={props.showSpoilers}
        toggleShowSpoilers={props.toggleShowSpoilers}
        showInvestigatorCards={props.showInvestigatorCards}
      />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
