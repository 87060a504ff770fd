/*
 * Lets the players choose a side scenario, official or custom, and records it behind the scenario
 * given by latestScenarioId. Two tabs split the offer into side and challenge scenarios, and both
 * lists share one onPress. Official choices and the custom dialog all end in start, which settles
 * the journey, records the choice and closes the screen. The presence of onEmbarkSide switches the
 * whole screen from experience costs to time costs.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import type { GuideScenario } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { EmbarkData } from '@/model/campaign';
import { PRINT_AND_PLAY_PAGES } from '@/platform/buildSettings';
import { openLink } from '@/platform/openLink';
import { useProcessedCampaign } from '@/state/guide/guide';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { useTabView } from '@/ui/tabs/useTabView';
import { GuidePage, RuledBlock } from '../GuidePage';
import { SideScenarioList } from './SideScenarioList';
import { offeredSideScenarios } from './sideScenarioOffers';
import { useCustomScenarioDialog } from './useCustomScenarioDialog';

/**
 * Both variants end with the rule of one play per campaign, which offeredSideScenarios enforces
 * for the official ones. The note about keeping experience unspent belongs to the second variant
 * alone, as nothing is deducted from experience for the basic cost when time pays.
 */
const sideText = (useTime: boolean) =>
  useTime
    ? translate`A side-story is a scenario that may be played between any two scenarios of a campaign. Playing one costs time instead of experience.\nWeaknesses, trauma, experience and rewards gained in it stay with the investigators. Each side-story may be played once per campaign.`
    : translate`A side-story is a scenario that may be played between any two scenarios of a campaign. It costs each investigator in the campaign some experience, paid when it starts.\nWeaknesses, trauma, experience and rewards gained in it stay with the investigators. Each side-story may be played once per campaign.\n<b>Note: The app deducts the experience at the end of the scenario, so keep enough of it unspent.</b>`;

/** Puts a side scenario after the one that was played last. */
function AddSideScenario({ componentId, latestScenarioId, embarkData, onEmbarkSide }: PropsOf<'Guide.SideScenario'>) {
  const { campaignGuide, campaignState } = useCampaignGuideValue();
  const [processedCampaign] = useProcessedCampaign(campaignGuide, campaignState);
  // While the campaign has not been processed, the empty list excludes no scenario as already
  // held; standalone ones are left out regardless.
  const { side, challenge } = offeredSideScenarios(campaignGuide.sideScenarios(), processedCampaign?.scenarios ?? []);
  // Only a journey can be paid in time, so the callback itself serves as the flag.
  const useTime = !!onEmbarkSide;

  // Takes the cost and a function that records the choice, so that official and custom scenarios
  // go through the same journey handling.
  const start = (cost: number, record: (journey: EmbarkData | undefined) => void) => {
    // With both embarkData and onEmbarkSide, the callback turns the planned journey and the cost
    // into the journey to record: a scenario with cost 2 calls onEmbarkSide(embarkData, 2).
    // Without the callback, embarkData is passed on as it is, which may be undefined.
    const journey = embarkData && onEmbarkSide ? onEmbarkSide(embarkData, cost) : embarkData;
    // An undefined journey has two meanings. Without embarkData none was planned, and the scenario
    // is recorded all the same; with embarkData the callback returned none, and nothing is
    // recorded.
    if (journey || !embarkData) record(journey);
    // The screen closes in either case, also when nothing was recorded.
    shell.pop(componentId);
  };
  // A scenario without xp_cost counts as costing 0. The challenge's own extra cost is not part of
  // what start receives.
  const onPress = ({ id, xp_cost = 0 }: GuideScenario) =>
    start(xp_cost, (journey) => campaignState.startOfficialSideScenario(id, latestScenarioId, journey));
  // The dialog hands over the typed name and cost; the cost goes both to start, for the journey,
  // and into the record itself.
  const custom = useCustomScenarioDialog((name, cost) =>
    start(cost, (journey) => campaignState.startCustomSideScenario(latestScenarioId, name, cost, journey)),
  );

  const sideTab = (
    <GuidePage>
      <RuledBlock>
        <BulletedText bulletType="none" text={sideText(useTime)} />
      </RuledBlock>
      <SideScenarioList scenarios={side} {...{ componentId, onPress, useTime }} />
      {side.length ? null : (
        <EmptyList text={translate`None is listed for this campaign. Add yours by its name and cost.`} />
      )}
      <View style={styles.below}>
        <KelmoraButton icon="expand" title={translate`Custom scenario`} onPress={custom.showDialog} />
      </View>
    </GuidePage>
  );
  // Challenge rows get the same onPress as side rows, but it is called only after the page with
  // the prerequisites, which SideScenarioList opens in between.
  const challengeTab = (
    <GuidePage>
      <RuledBlock>
        <BulletedText
          bulletType="none"
          text={translate`Challenge scenarios are print-and-play scenarios: they combine products of the game with printable cards, and each is built around certain prerequisites.\nThe printable cards can be downloaded from the publisher, in the section "Parallel Investigators".`}
        />
        <DownloadParallelCardsButton />
      </RuledBlock>
      <SideScenarioList scenarios={challenge} {...{ componentId, onPress, useTime }} />
      {challenge.length ? null : (
        <EmptyList
          text={translate`There is none to choose here. You can add any other as a custom scenario on the Side tab.`}
        />
      )}
    </GuidePage>
  );
  const [tabView] = useTabView({
    tabs: [
      { key: 'scenarios', title: translate`Side`, node: sideTab },
      { key: 'challenge', title: translate`Challenge`, node: challengeTab },
    ],
  });
  // The dialog is rendered beside the tabs, not inside one, so it doesn't depend on which tab is
  // showing.
  return (
    <>
      {tabView}
      {custom.dialog}
    </>
  );
}

function EmptyList({ text }: { text: string }) {
  const { typography } = useStyle();
  return <Text style={[typography.small, typography.light, typography.center, styles.none]}>{text}</Text>;
}

function DownloadParallelCardsButton() {
  // A language without a page of its own falls back to the English one; if that is absent too, no
  // button is drawn.
  const link = PRINT_AND_PLAY_PAGES[useLanguage().lang] || PRINT_AND_PLAY_PAGES.en;
  if (!link) return null;
  return <KelmoraButton icon="world" title={translate`Download printable cards`} onPress={() => openLink(link)} />;
}

/**
 * The inner component reads the campaign guide from its context, so only the wrapped form is
 * exported.
 */
export const AddSideScenarioView = withCampaignGuideContext<PropsOf<'Guide.SideScenario'>>(AddSideScenario);

const styles = StyleSheet.create({ below: { marginTop: m }, none: { margin: m } });
