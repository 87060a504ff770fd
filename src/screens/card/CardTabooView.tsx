/*
 * Shows what the taboo lists say on a card: the entry in the latest list first, the other versions
 * on request, and beneath them a general explanation that doesn't depend on the data. One query
 * brings the card's versions and the taboo sets, and TabooSection tells the current version from
 * the rest by the id of the latest set. TabooBlock draws a version in both places, with the
 * original text only for the current one.
 */
import { useCallback } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { tabooXpText } from '@/components/cardDetail/CardTabooTextBlock';
import { GameTextBlock } from '@/components/cardDetail/GameTextBlock';
import { translate } from '@/content/i18n/translate';
import type { Card, TabooSet } from '@/model/card';
import { useLatestTabooSetId } from '@/state/cards/tabooSets';
import { useDbData } from '@/state/cards/useDbData';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useFlag } from '@/ui/hooks/useToggles';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, spacingStyles } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { fetchTabooData, type TabooData } from './tabooData';

/** The screen "Card.Taboo": what the taboo lists say on a card. */
export function CardTabooView({ id }: PropsOf<'Card.Taboo'>) {
  const { backgroundStyle } = useStyle();
  // The callback changes only with the id, so useDbData keeps the same query from render to
  // render.
  const data = useDbData(useCallback((db) => fetchTabooData(db, id), [id]));
  // Built during the render, so the texts are translated then, and joined below with a blank line
  // between the paragraphs.
  const explanation = [
    translate`The List of Taboos is a list of cards of the Kelmora card game with optional deckbuilding restrictions or text changes. It is made to balance the power of investigators against the difficulty of scenarios, and to shift deckbuilding environments over time.`,
    translate`Adhering to The List of Taboos is completely optional. Investigators are not forced to adhere to the restrictions on this list, but if an investigator chooses to do so, they must do so in full (an investigator cannot pick and choose which restrictions to use).`,
    translate`You can opt-in to always seeing taboos and buiding decks with them in Settings.`,
  ];
  // While the data load, or if they hold no card, the explanation stands alone.
  return (
    <ScrollView style={[styles.fill, backgroundStyle]} contentContainerStyle={styles.content} tabIndex={0}>
      {data?.card ? <TabooSection data={data} /> : null}
      <CardTextComponent text={explanation.join('\n\n')} />
    </ScrollView>
  );
}

function TabooSection({ data: { taboos, tabooSets } }: { data: TabooData }) {
  const { typography } = useStyle();
  const latestId = useLatestTabooSetId();
  // The toggle in the second place is skipped: the history is only ever opened, and the button
  // goes once it is.
  const [showsHistory, , setShowsHistory] = useFlag(false);
  // Stays undefined until the id of the latest set is known and the set is found in the map.
  const currentTabooSet = latestId === undefined ? undefined : tabooSets.get(latestId);
  // No match means that the latest list leaves the card out, even if other lists name it.
  const latest = taboos.find((taboo) => taboo.taboo_set_id === latestId);
  // Comparing the objects works because latest comes out of the same array. With versions from
  // sets 1, 2 and 3 and 3 as the latest, 1 and 2 remain; if the latest is 4, all three do.
  const earlier = taboos.filter((taboo) => taboo !== latest);
  // The remark that the card is no longer on the list needs a known latest set. Without one the
  // whole upper part is left out, and the history can still be opened. With no other versions
  // there is no history button.
  return (
    <View style={styles.section}>
      {currentTabooSet ? (
        <>
          <Text accessibilityRole="header" aria-level={2} style={typography.large}>
            {translate`Latest Taboo List: ${currentTabooSet.name ?? ''} - ${currentTabooSet.date_start ?? ''}`}
          </Text>
          {latest ? (
            <TabooBlock taboo={latest} isCurrent />
          ) : (
            <Text style={typography.text}>{translate`This card is no longer on the taboo list.`}</Text>
          )}
        </>
      ) : null}
      {earlier.length ? (
        <View style={[styles.history, spacingStyles.paddingTopL]}>
          {showsHistory ? (
            <>
              <Text
                accessibilityRole="header"
                aria-level={2}
                style={typography.large}
              >{translate`Taboo list history:`}</Text>
              {earlier.map((taboo) => (
                <TabooVersionBlock key={taboo.id} taboo={taboo} tabooSet={tabooSets.get(taboo.taboo_set_id ?? 0)} />
              ))}
            </>
          ) : (
            <DeckButton icon="taboo" title={translate`See taboo list history`} onPress={() => setShowsHistory(true)} />
          )}
        </View>
      ) : null}
    </View>
  );
}

/**
 * A set that isn't in the map costs only the heading; the version itself is still shown.
 */
function TabooVersionBlock({ taboo, tabooSet }: { taboo: Card; tabooSet?: TabooSet }) {
  const { typography } = useStyle();
  return (
    <View>
      {tabooSet ? (
        <Text
          accessibilityRole="header"
          aria-level={2}
          style={typography.large}
        >{`${tabooSet.name} - ${tabooSet.date_start}`}</Text>
      ) : null}
      <TabooBlock taboo={taboo} />
    </View>
  );
}

/**
 * The experience and the changed text are left out one by one if there is nothing to say. The
 * original texts come only with the current version, so the history doesn't repeat them for each
 * entry.
 */
function TabooBlock({ taboo, isCurrent = false }: { taboo: Card; isCurrent?: boolean }) {
  const xp = tabooXpText(taboo);
  const { typography } = useStyle();
  return (
    <>
      <GameTextBlock ruleWidth={4}>
        {xp ? <Text style={typography.text}>{xp}</Text> : null}
        {taboo.taboo_text_change ? <CardTextComponent text={taboo.taboo_text_change} /> : null}
      </GameTextBlock>
      {isCurrent ? (
        <>
          <OriginalText title={translate`Original card text`} text={taboo.taboo_original_text} />
          <OriginalText title={translate`Original card text (back)`} text={taboo.taboo_original_back_text} />
        </>
      ) : null}
    </>
  );
}

/**
 * A missing text and an empty one both give nothing at all, so a card without a text on its back
 * doesn't get a title with an empty block under it.
 */
function OriginalText({ title, text }: { title: string; text?: string }) {
  const { typography } = useStyle();
  if (!text) return null;
  return (
    <>
      <Text style={typography.text}>{title}</Text>
      <GameTextBlock ruleWidth={4}>
        <CardTextComponent text={text} />
      </GameTextBlock>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: m },
  section: { gap: s, marginBottom: m },
  history: { gap: s },
});
