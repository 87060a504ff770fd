/*
 * Lists the log's investigators with the experience each can spend and, where there is any, their
 * trauma. The general figure comes from a hook that joins the campaign log with the latest deck;
 * the special kind is read straight from the log, and xpCountText turns both into one line.
 * Nothing is edited here: the rows show what the log and the decks already hold.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CollapsibleFactionBlock } from '@/components/factions/CollapsibleFactionBlock';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { TraumaSummary } from '@/components/investigators/TraumaSummary';
import type { XpCountStep } from '@/content/guides/stepTypes';
import { translate } from '@/content/i18n/translate';
import { parseBasicDeck } from '@/deck/parse';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { useLatestDeckCards } from '@/state/cards/playerCards';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { MiniPickerStyleButton } from '@/ui/buttons/MiniPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { xpCountText } from '../xpCountText';
import type { StepProps } from './stepProps';

/** What each investigator has to spend, where a second kind of experience counts too. */
export function XpCountComponent({ step, campaignLog, place }: StepProps<XpCountStep>) {
  // The width passed to each row is the frame's less 2 * s, which matches the side margins of the
  // block style; change both together.
  const { typography } = useStyle();
  return (
    <>
      {step.title ? (
        <Text accessibilityRole="header" aria-level={2} style={[typography.bigGameFont, styles.title]}>
          {step.title}
        </Text>
      ) : null}
      {step.text ? <BulletedText text={step.text} bulletType={step.bullet_type} /> : null}
      {campaignLog.investigators(false).map((investigator) => (
        <InvestigatorXpComponent
          key={investigator.code}
          investigator={investigator}
          campaignLog={campaignLog}
          kind={step.special_xp}
          width={place.width - 2 * s}
        />
      ))}
    </>
  );
}

/** With a deck: what was earned since its last save, and what its last upgrade left over. */
function useGeneralXp(code: string, campaignLog: GuidedCampaignLog): number {
  // Both records are keyed by investigator code, and either may have no entry for this one.
  const { latestDecks, spentXp } = useCampaignGuideValue();
  const { listSeperator } = useLanguage();
  const latest = latestDecks[code];
  // Hooks must run on each render, so a deck without a predecessor passes undefined here instead
  // of skipping the call.
  const [cards] = useLatestDeckCards(latest?.deck.previousDeckId ? latest : undefined);
  const leftOver = useMemo(() => {
    // Needs a previous deck and loaded cards. Until both are there the left-over counts as 0, and
    // the memo runs again once the cards arrive.
    const parsed =
      latest?.deck.previousDeckId && cards && parseBasicDeck(latest.deck, cards, listSeperator, latest.previousDeck);
    // A deck with xp 5, an adjustment of 1 and 4 spent on the upgrade leaves 5 + 1 - 4 = 2.
    return parsed ? (latest.deck.xp ?? 0) + (latest.deck.xp_adjustment ?? 0) - parsed.spentXp : 0;
  }, [latest, cards, listSeperator]);
  // With a deck, 2 left over and 3 earned show as 5. Without one, the log's total is reduced by
  // the recorded spending: 7 earned and 3 spent show as 4, and no record counts as 0 spent.
  return latest ? leftOver + campaignLog.earnedXp(code) : campaignLog.totalXp(code) - (spentXp[code] ?? 0);
}

/**
 * The width is that of the whole row; the experience text may take up to 45% of it, so 135 of 300.
 */
interface InvestigatorXpProps {
  investigator: Card;
  campaignLog: GuidedCampaignLog;
  kind: XpCountStep['special_xp'];
  width: number;
}

/**
 * A component of its own because the experience comes from a hook, which can't be called inside
 * the map over investigators.
 */
function InvestigatorXpComponent({ investigator, campaignLog, kind, width }: InvestigatorXpProps) {
  const { typography } = useStyle();
  const { code } = investigator;
  const text = xpCountText(useGeneralXp(code, campaignLog), kind, campaignLog.specialXp(code, kind));
  // Worked out from the log on each render, not kept as state: either kind of trauma opens the
  // block, and without trauma just the header row with the experience is of use.
  const open = campaignLog.hasPhysicalTrauma(code) || campaignLog.hasMentalTrauma(code);
  return (
    <View style={styles.block}>
      <CollapsibleFactionBlock
        disabled
        noShadow
        open={open}
        faction={factionCode(investigator)}
        renderHeader={() => (
          <CompactInvestigatorRow investigator={investigator} width={width} open={open}>
            <Text
              numberOfLines={2}
              ellipsizeMode="head"
              style={[typography.button, typography.white, typography.right, { maxWidth: width * 0.45 }]}
            >
              {text}
            </Text>
          </CompactInvestigatorRow>
        )}
      >
        <View style={styles.body}>
          <MiniPickerStyleButton
            first
            last
            editable={false}
            title={translate`Trauma`}
            valueLabel={<TraumaSummary trauma={campaignLog.traumaAndCardData(code)} investigator={investigator} />}
          />
        </View>
      </CollapsibleFactionBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: m, marginTop: m },
  block: { marginHorizontal: s, marginBottom: s },
  body: { paddingHorizontal: s },
});
