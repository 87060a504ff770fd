import { StyleSheet, Text, View } from 'react-native';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { LatestDeckModel } from '@/model/views';
import { useDeckSiteSignIn, useVodarozErError } from '@/state/account/deckSiteSignIn';
import { useDeckUpgradeAction } from '@/state/decks/useDeckUpgradeAction';
import { useOwnsDeck } from '@/state/decks/websiteDecks';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { CampaignLogSectionComponent } from '../log/CampaignLogSectionComponent';

/** What the open row of an investigator shows in a guided campaign only. */

/** The answer that holds a deck change. */
interface PendingChange {
  id: string;
  scenario?: string;
}

/** Applies what another player recorded for this user's deck. */
export function ClaimButton({ pending, deck }: { pending: PendingChange; deck: LatestDeckModel | undefined }) {
  const { campaignId, campaignState } = useCampaignGuideValue();
  const { typography } = useStyle();
  const { login } = useDeckSiteSignIn();
  const siteError = useVodarozErError();
  const owned = useOwnsDeck(deck?.deck);
  const { saving, error, upgradeDeck, changeDeck } = useDeckUpgradeAction<PendingChange>(
    campaignId.campaignId,
    (saved, change) => {
      if (!change) return;
      const [choices, , edits] = campaignState.numberChoices(change.id, change.scenario);
      if (!choices || !edits) return;
      const resolved = { ...edits, resolved: true };
      return campaignState.setNumberChoices(change.id, choices, saved, resolved, change.scenario);
    },
  );

  const [, , edits] = campaignState.numberChoices(pending.id, pending.scenario);
  if (!edits) return null;
  if ((siteError === 'badAccessToken' && !deck?.deck.local) || (deck && !owned)) {
    return (
      <DeckButton
        shrink
        topMargin={s}
        icon="vodarozer"
        title={translate`Reauthorize VodarozER`}
        detail={translate`Login required to save deck upgrade`}
        onPress={login}
      />
    );
  }
  const { type, xp, storyCounts, ignoreStoryCounts, exileCounts } = edits;
  const isSave = type === 'save';
  return (
    <>
      <DeckButton
        shrink
        topMargin={s}
        color="gold"
        icon="deck"
        loading={saving}
        disabled={!deck}
        title={isSave ? translate`Claim previous rewards` : translate`Claim previous scenario XP`}
        detail={
          isSave
            ? translate`Apply changes from last completed scenario or interlude`
            : translate`Apply changes from last completed scenario`
        }
        onPress={() =>
          isSave
            ? changeDeck(deck, xp, storyCounts, pending)
            : upgradeDeck(deck, xp, storyCounts, ignoreStoryCounts, exileCounts, pending)
        }
      />
      {error ? <AlertText style={[typography.small, typography.error, styles.below]}>{error}</AlertText> : null}
    </>
  );
}

/** Tells that the players went on without saving this deck's upgrade. */
export function MissingInDeck({ missing }: { missing: string }) {
  const { colors, typography } = useStyle();
  return (
    <Text style={[typography.small, { color: colors.warnText }, styles.below]}>
      {translate`Not yet in this deck: ${missing}. It comes with the next upgrade.`}
    </Text>
  );
}

/** The investigator's own counts and supplies. */
export function InvestigatorLogSections({ code, campaignLog }: { code: string; campaignLog: GuidedCampaignLog }) {
  const { typography } = useStyle();
  const { campaignGuide, investigatorSections } = campaignLog;
  const sections = campaignGuide.campaignLogSections().filter(({ id }) => id !== 'hidden' && investigatorSections[id]);
  const counts = sections.filter(({ type, hidden }) => type === 'investigator_count' && !hidden);
  const supplies = sections.filter(({ type }) => type === 'supplies');
  return (
    <>
      {counts.map(({ id, title }) => {
        const entry = investigatorSections[id]?.[code]?.entries.find((one) => one.id === '$count');
        return (
          <View key={id}>
            <DeckSlotHeader first title={title} />
            <Text style={[typography.gameFont, styles.below]}>{entry?.type === 'count' ? entry.count : 0}</Text>
          </View>
        );
      })}
      {supplies.map(({ id, title }) => {
        const part = investigatorSections[id]?.[code];
        return part ? (
          <View key={id} style={styles.supplies}>
            <DeckSlotHeader title={title} />
            <CampaignLogSectionComponent sectionId={id} section={part} />
          </View>
        ) : null;
      })}
    </>
  );
}

const styles = StyleSheet.create({ below: { marginTop: s }, supplies: { gap: s } });
