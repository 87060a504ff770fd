import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { withCustomizations } from '@/model/customizations';
import { useCardWindow } from '@/state/cardWindow';
import { useCardCustomizations, useSimpleDeckEdits } from '@/state/deckEdits';
import { useLanguage } from '@/state/LanguageContext';
import { usePackSpoilers } from '@/state/packs';
import { useToggles } from '@/ui/hooks/useToggles';
import { Pager } from '@/ui/lists/Pager';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { shareCard, showFaq, showInvestigatorCards, showInvestigators } from './cardButtons';
import { ScrollableCard } from './ScrollableCard';
import { useCardTopBar } from './useCardTopBar';

const topBarColor = (whiteNav: boolean) => (whiteNav ? 'white' : COLORS.M);

/** The screen "Card.Swipe": a list of cards, one page for each, opened at one of them. */
export function DbCardDetailSwipeView(props: PropsOf<'Card.Swipe'>) {
  const { componentId, cardCodes, showAllSpoilers, tabooSetId, deckId, whiteNav } = props;
  const { backgroundStyle, width } = useStyle();
  const { listSeperator } = useLanguage();
  const [index, setIndex] = useState(props.initialIndex);
  const cards = useCardWindow(cardCodes, index, props.initialCards, tabooSetId);
  const packSpoilers = usePackSpoilers();
  const [revealed, toggleSpoilers] = useToggles({});
  const [customizations] = useCardCustomizations(deckId, props.initialCustomizations);
  const slots = useSimpleDeckEdits(deckId)?.slots;

  const code = cardCodes[index] ?? '';
  const printed = cards[code];
  const choices = customizations[code];
  const current = useMemo(
    () => printed && withCustomizations(printed, listSeperator, choices),
    [printed, listSeperator, choices],
  );
  useCardTopBar(componentId, current, topBarColor(whiteNav));
  const showAllowedCards = useCallback(
    (investigatorCode: string) => showInvestigatorCards(componentId, investigatorCode),
    [componentId],
  );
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
          const pageCode = cardCodes[page] ?? '';
          const card = cards[pageCode];
          return (
            <ScrollableCard
              componentId={componentId}
              card={card}
              width={width}
              tabooSetId={tabooSetId}
              deckCount={deckId && (slots?.[pageCode] ?? 0)}
              customizations={customizations[pageCode]}
              showSpoilers={showAllSpoilers || !!(card && packSpoilers[card.pack_code]) || !!revealed[pageCode]}
              toggleShowSpoilers={toggleSpoilers}
              showInvestigatorCards={showAllowedCards}
            />
          );
        }}
      />
      {/* leaves the system's swipe back its place */}
      {isIOS ? <View style={styles.edge} /> : null}
    </View>
  );
}

DbCardDetailSwipeView.options = ({ whiteNav }: ScreenProps['Card.Swipe']): ScreenOptions => ({
  topBar: { backTitle: translate`Back`, backColor: topBarColor(whiteNav) },
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 10 },
});
