/*
 * Lays out the board: the drawn tokens on top, and below them the scenario card, the sealed
 * tokens, the history and the bag's settings. `useChaosBag` supplies one `table` object with the
 * results, moves and writer that all these parts share. The upper part gets it at once, the lower
 * part a deferred copy, so a draw isn't held up by the slower controls. The control hooks return
 * their dialogs separately, and the lower section keeps those mounted even while it hides the
 * controls.
 */
import { memo, useDeferredValue } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { TokenPile } from '@/components/chaosBag/TokenPile';
import { translate, translationContext } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { difficultyString } from '@/model/catalogue';
import type { ChaosBag, ChaosBagHistoryEntry, ChaosToken } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EXTRA_TINY_TOKEN_SIZE } from '@/ui/icons/chaosTokenLook';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { COLORS } from '@/ui/style/colors';
import { isTablet, MAX_WIDTH } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { Pressable } from '@/ui/touch/Pressable';
import { useDifficultyOverrideButton, useTarotCardDialog } from '../controls/modeButtons';
import { TitledBlock } from '../controls/TitledBlock';
import { useSealTokenButton } from '../controls/useSealTokenButton';
import { type BagOnTable, useChaosBag } from '../useChaosBag';
import { DrawnTokens } from './DrawnTokens';
import { useBlessCurse } from './useBlessCurse';
import { useSimpleChaosBagDialog } from './useSimpleChaosBagDialog';

interface ScenarioSide {
  /** The side of the scenario's reference card that is in play. */
  scenarioCardText?: string;
  /**
   * Used here only for the title of the scenario card; the override that the user picks is read
   * from the results instead.
   */
  difficulty?: CampaignDifficulty;
}

interface DrawChaosBagProps extends ScenarioSide {
  campaignId: CampaignId;
  chaosBag: ChaosBag;
  viewChaosBagOdds: () => void;
  /** Without it the bag's button shows what is in the bag. */
  editChaosBag?: () => void;
}

/**
 * The card's text is shown only when one of these is among the drawn tokens.
 */
const SCENARIO_TOKENS: readonly ChaosToken[] = ['skull', 'cultist', 'tablet', 'elder_thing'];

/** The board on which tokens are drawn. */
export function DrawChaosBagComponent({
  campaignId,
  chaosBag,
  viewChaosBagOdds,
  editChaosBag,
  ...side
}: DrawChaosBagProps) {
  const { backgroundStyle } = useStyle();
  const table = useChaosBag(campaignId, chaosBag);
  // The dialog's opener is used only without `editChaosBag`, but the hook runs regardless, as
  // hooks may not be conditional.
  const [contents, showContents] = useSimpleChaosBagDialog(chaosBag, table.results);
  // The token shows first; history and controls follow in the next frame.
  const settled = useDeferredValue(table);
  return (
    <View style={[styles.fill, backgroundStyle]}>
      {campaignId.serverId === undefined ? null : <OfflineBanner />}
      <ScrollView>
        <DrawnTokens
          table={table}
          bagLabel={editChaosBag ? translate`Edit chaos bag` : translate`View chaos bag`}
          onBagPress={editChaosBag ?? showContents}
          onOddsPress={viewChaosBagOdds}
        />
        <LowerSection table={settled} {...side} />
      </ScrollView>
      {contents}
    </View>
  );
}

/**
 * `memo` is what makes the deferred table pay off: in the urgent render `table` is still the old
 * object and the other props are plain strings, so this whole section is skipped. An object or
 * function built inline and passed as a further prop would undo that.
 */
const LowerSection = memo(function LowerSection({
  table,
  scenarioCardText,
  difficulty,
}: ScenarioSide & { table: BagOnTable }) {
  const { width } = useStyle();
  const { results, writer } = table;
  // The four hooks run on every render, whether or not their buttons are shown.
  const [blessCurse, blessCurseDialog] = useBlessCurse(table);
  const [seal, sealDialog] = useSealTokenButton(table);
  const [tarot, tarotDialog] = useTarotCardDialog(table);
  const [override, overrideDialog] = useDifficultyOverrideButton(table);
  // Goes back to `undefined` when no such token is drawn, and also when the screen supplied no
  // text. A drawn skull with a text shows the card; a drawn bless token alone doesn't.
  const cardText = results.drawnTokens.some((token) => SCENARIO_TOKENS.includes(token)) ? scenarioCardText : undefined;
  // On a narrow phone the card's text takes the place of the controls and the history. They come
  // back when the drawn tokens no longer call for the card. Tablets and windows at least
  // `MAX_WIDTH` wide have room for both.
  const withControls = !cardText || isTablet || width >= MAX_WIDTH;
  const difficultyStr = difficultyString(difficulty);
  return (
    <View style={styles.lower}>
      {withControls ? blessCurse : null}
      {cardText ? (
        <TitledBlock
          icon="card-outline"
          title={difficulty ? translate`Scenario Card - ${difficultyStr}` : translate`Scenario Card`}
        >
          <CardTextComponent text={cardText} sizeScale={1.2} />
        </TitledBlock>
      ) : null}
      {withControls ? (
        <>
          {seal}
          <History history={results.history} />
          {tarot}
          {override}
          {results.blessTokens || results.curseTokens ? (
            <DeckButton
              icon="dismiss"
              color="dark_gray"
              noShadow
              title={translate`Remove all bless & curse tokens`}
              onPress={writer.resetBlessCurse}
            />
          ) : null}
        </>
      ) : null}
      {blessCurseDialog}
      {sealDialog}
      {tarotDialog}
      {overrideDialog}
    </View>
  );
});

/**
 * Skips rendering while the results keep the same history array, for instance when only a setting
 * changes. The tokens of an entry are copied before `reverse`, which works in place and would
 * otherwise change the stored history. The strip can take the keyboard's focus, so it can be
 * scrolled without touch.
 */
const History = memo(function History({ history }: { history: readonly ChaosBagHistoryEntry[] }) {
  const { typography } = useStyle();
  const title = translate`Recent token history`;
  return (
    <View>
      <DeckSlotHeader title={title} first level={2} />
      <ScrollView horizontal tabIndex={0} role="group" aria-label={title} contentContainerStyle={styles.history}>
        {history.map(({ tokens }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no other identity
          <TokenPile key={i} tokens={[...tokens].reverse()} size="extraTiny" step={EXTRA_TINY_TOKEN_SIZE / 2} />
        ))}
        {history.length ? null : (
          <Text style={typography.cardTraits}>{translationContext('tokens').translate`None`}</Text>
        )}
      </ScrollView>
    </View>
  );
});

/**
 * Mounted only for campaigns with a `serverId`, so a purely local bag neither watches the network
 * nor shows a warning. A tap checks the connection again, and the banner goes away once
 * `isConnected` is true.
 */
function OfflineBanner() {
  const { typography } = useStyle();
  const [{ isConnected }, refresh] = useNetworkStatus();
  if (isConnected) return null;
  return (
    <Pressable accessibilityRole="button" onPress={refresh} style={styles.banner}>
      <AppIcon name="warning" size={24} color={COLORS.D30} />
      <Text style={[typography.small, typography.black, styles.fill]}>
        {translate`You appear to be offline. Tap to check for network.`}
      </Text>
    </Pressable>
  );
}

/**
 * The history's minimum height is one token plus the padding above and below it, so the strip
 * doesn't grow when the first entry replaces the word "None".
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  lower: { gap: s, padding: s, paddingBottom: m },
  history: { alignItems: 'center', gap: s, paddingVertical: s, minHeight: EXTRA_TINY_TOKEN_SIZE + 2 * s },
  banner: { flexDirection: 'row', alignItems: 'center', gap: s, padding: s, backgroundColor: COLORS.yellow },
});
