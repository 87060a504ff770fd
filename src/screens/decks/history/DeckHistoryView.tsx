/*
 * Takes the stored versions of one deck, pairs each with a set of edits, has them parsed together
 * and lists the results. The edits that are open now go into the newest version alone, so its
 * entry shows the deck as it stands on screen and not as it was last saved. A spinner stands in
 * until the parsed versions arrive. Older entries get a button that pushes that version onto the
 * navigation stack; the newest has none.
 */
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { getDeckOptions } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { freshEdits } from '@/deck/edits';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignId } from '@/model/campaign';
import { useSimpleDeckEdits } from '@/state/decks/deckEdits';
import { useDeckHistory } from '@/state/decks/decks';
import { reportThrown } from '@/state/failures';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import type { ThemeColors } from '@/ui/style/theme';
import { ChangesFromPreviousDeck } from '../shared/ChangesFromPreviousDeck';
import { useParsedVersions } from '../shared/useParsedVersions';
import { versionTitle } from './versionTitle';

/** The screen "Deck.History": what each version of a deck changed, the newest first. */
export function DeckHistoryView({ componentId, id, campaignId }: PropsOf<'Deck.History'>) {
  const { backgroundStyle, colors } = useStyle();
  // `refresh` can be absent. The list then gets no `onRefresh`, so pulling it down is not offered.
  const [history, refresh] = useDeckHistory(id);
  const [refreshing, setRefreshing] = useState(false);
  const openEdits = useSimpleDeckEdits(id);
  // Index 0 takes the open edits if there are any. Without them, and at every later index, fresh
  // edits are made from the stored deck. The memo keeps the same array until the history or the
  // open edits change, so other renders hand the parser the list it already had.
  const stored = useMemo(
    () =>
      history.map((version, index) => ({ version, edits: (!index && openEdits) || freshEdits(version.deck, false) })),
    [history, openEdits],
  );
  // One taboo set serves all versions. A change in the open edits wins even when it is 0, because
  // `??` passes over null and undefined only; next comes the newest version's own set, then 0.
  const tabooSetId = openEdits?.tabooSetChange ?? history[0]?.deck.taboo_id ?? 0;
  // This has to stay above the early return below: React needs the same hooks in the same order on
  // each render.
  const [versions, cards] = useParsedVersions(stored, tabooSetId);
  if (!versions) return <LoadingSpinner />;
  // The flag is cleared in `finally`, after the `catch`, so a failed refresh is reported and still
  // ends the indicator.
  const pull = () => {
    setRefreshing(true);
    refresh?.()
      .catch(reportThrown)
      .finally(() => setRefreshing(false));
  };
  // The title counts upgrades from the old end. With 4 versions, index 1 gets 4 - 1 - 1 = 2 and
  // the last one, index 3, gets 0. A version without an id takes its index as its key.
  return (
    <FlatList
      data={versions}
      refreshing={refreshing}
      onRefresh={refresh && pull}
      keyExtractor={(version, index) => version.id?.uuid ?? `${index}`}
      renderItem={({ item: version, index }) => (
        <View style={styles.version}>
          <ChangesFromPreviousDeck
            componentId={componentId}
            parsedDeck={version}
            cards={cards}
            tabooSetId={tabooSetId}
            title={versionTitle(version, index === 0, versions.length - 1 - index)}
            footerButton={
              index > 0 ? (
                <RoundedFooterButton
                  icon="deck"
                  title={translate`View deck`}
                  onPress={() => showVersion(componentId, version, campaignId, colors)}
                />
              ) : undefined
            }
          />
        </View>
      )}
      style={backgroundStyle}
      contentContainerStyle={styles.page}
    />
  );
}

/**
 * Takes the parsed version apart for the title and the investigator, which the options of the new
 * screen are made from.
 */
function showVersion(
  componentId: ComponentId,
  { id, deck, investigator }: ParsedDeck,
  campaignId: CampaignId | undefined,
  colors: ThemeColors,
) {
  // A parsed version may lack an id, and the Deck screen is opened by id, so the press then does
  // nothing.
  if (!id) return;
  shell.push(componentId, 'Deck', { id, campaignId }, getDeckOptions(colors, { title: deck?.name }, investigator));
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: s, paddingBottom: m },
  version: { width: '100%', marginBottom: m },
});
