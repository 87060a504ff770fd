/*
 * Lays out the scrolling page of one guided campaign: summary header, buttons for what lies on the
 * table, scenario carousel, investigators, information, and last the footer the caller hands in.
 * The processed campaign comes in as a prop and is passed down, while the campaign's id, guide and
 * stored data are read from the guide context where they are needed, so the page has to be
 * rendered inside that context. The buttons share one component that can be disabled with a
 * reason. Dialogs come from hooks as elements, and a component that calls such a hook must also
 * render its element, or the dialog can't appear.
 */
import { type ReactNode, useMemo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { CampaignSummaryHeader } from '@/components/campaigns/CampaignSummaryHeader';
import { DeckOverlapComponent } from '@/components/campaigns/DeckOverlapComponent';
import { useChaosBagDialog } from '@/components/chaosBag/useChaosBagDialog';
import { guideTopBar, rulesTitle, showRules } from '@/components/guide/openers';
import { showGuideCampaignLog } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { getTarotReadingLabel, useTarotCardReadingPicker } from '@/screens/campaigns/tarot/readingTypes';
import { useAuth } from '@/state/account/AuthContext';
import { useDeckSiteSignIn, useVodarozErError } from '@/state/account/deckSiteSignIn';
import { useLatestDecksCards } from '@/state/cards/playerCards';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { DeckButtonIcon } from '@/ui/buttons/deckButtonLook';
import type { ShowAlert } from '@/ui/dialogs/types';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useConnectionProblemBanner } from '@/ui/network/useConnectionProblemBanner';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { chaosBagScenario, lastScenario } from '../campaignProgress';
import { showCampaignMap } from '../map/showCampaignMap';
import { CampaignInvestigatorsComponent } from './CampaignInvestigatorsComponent';
import { ScenarioCarouselComponent, type ScenarioCarouselProps } from './ScenarioCarouselComponent';
import { useWriteBack } from './useWriteBack';

/**
 * Builds on the carousel's props so that whatever the page doesn't use itself can be spread on to
 * the carousel unchanged. A prop added to the carousel therefore reaches it without a change here.
 */
interface CampaignDetailProps extends ScenarioCarouselProps {
  showAlert: ShowAlert;
  /** At the end of the page. */
  footerButtons?: ReactNode;
}

/** The page of a guided campaign, or of one half of a linked one. */
export function CampaignDetailTab({ showAlert, footerButtons, ...carousel }: CampaignDetailProps) {
  // Read from `carousel` and not taken out in the signature, because the carousel needs both as
  // well and gets them through the spread below.
  const { componentId, processedCampaign } = carousel;
  // The banner at the top of the page depends on the server id from here: a campaign without one
  // doesn't show it, whoever is signed in.
  const { campaignId, campaignGuide } = useCampaignGuideValue();
  const { backgroundStyle } = useStyle();
  const { userId, vodarozEr } = useAuth();
  // Active just while this page is mounted. CampaignPage mounts it with a processed campaign in
  // hand, so the hook needs no case for a missing one.
  useWriteBack(componentId, processedCampaign);
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      {userId && vodarozEr && campaignId.serverId ? <ConnectionBanner /> : null}
      <View style={styles.buttons}>
        <CampaignSummaryHeader
          name={campaignGuide.campaignName()}
          cycle={campaignGuide.campaignCycleCode()}
          difficulty={processedCampaign.campaignLog.campaignData.difficulty}
          buttons={processedCampaign.campaignLog.campaignData.result === 'lose' ? <Lost /> : undefined}
        />
        <TableButtons componentId={componentId} processedCampaign={processedCampaign} />
      </View>
      <ScenarioCarouselComponent {...carousel} />
      <View style={styles.section}>
        <CampaignInvestigatorsComponent {...{ componentId, processedCampaign, showAlert }} />
      </View>
      <Information componentId={componentId} />
      {footerButtons}
    </ScrollView>
  );
}

/**
 * Goes into the `buttons` slot of the summary header, and only for the exact result 'lose'. A
 * campaign that is won or still running leaves the slot undefined.
 */
function Lost() {
  const { typography } = useStyle();
  return <Text style={[typography.small, typography.bold]}>{translate`The campaign is lost.`}</Text>;
}

/**
 * A component of its own because hooks can't be called under a condition: the page decides whether
 * to mount it, and the hooks in it run only then.
 */
function ConnectionBanner() {
  const { login } = useDeckSiteSignIn();
  const error = useVodarozErError();
  // The hook returns a list whose first entry is what gets rendered. The login function goes in as
  // `reLogin`, so that the user can sign in again from the banner.
  return useConnectionProblemBanner(useStyle().width, { error, reLogin: login })[0];
}

/**
 * What a button shows and does, with `notYet` as the one switch between usable and disabled.
 */
interface PageButtonProps {
  icon: DeckButtonIcon;
  title: string;
  detail: string;
  onPress: () => void;
  /** Disables it, and tells why in place of `detail`. */
  notYet?: string;
}

/**
 * `notYet` sets text, state and colour together, so a disabled button can't lack its reason. Pass
 * undefined when the button is usable: an empty string would still replace `detail`, as `??` lets
 * it through, yet would not disable the button.
 */
function PageButton({ notYet, detail, ...button }: PageButtonProps) {
  return (
    <DeckButton
      {...button}
      detail={notYet ?? detail}
      disabled={!!notYet}
      color={notYet ? 'light_gray_outline' : 'light_gray'}
    />
  );
}

/** What lies on the table: log, bag and map. */
function TableButtons({
  componentId,
  processedCampaign,
}: {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
}) {
  const { campaignId, campaign, campaignGuide, campaignInvestigators } = useCampaignGuideValue();
  const { campaignLog } = processedCampaign;
  // `showMap` decides whether there is a map button at all, provided the guide has a map. `embark`
  // leaves the button in place but disabled, and points to the card in the carousel, which opens
  // the same map with a choice of destination.
  const { showMap, embark } = campaignLog.campaignData.scarlet;
  // The cycle code stored with the campaign wins over the guide's. Killed and insane investigators
  // are filtered out before the dialog gets the list, and the scenario id is undefined where no
  // scenario is found for the bag.
  const [bagDialog, showBag] = useChaosBagDialog({
    componentId,
    campaignId,
    processedCampaign,
    guided: true,
    chaosBag: campaignLog.chaosBag,
    cycleCode: campaign.cycleCode ?? campaignGuide.campaignCycleCode(),
    allInvestigators: campaignInvestigators.filter((card) => !campaignLog.isEliminated(card)),
    scenarioId: chaosBagScenario(processedCampaign)?.id.encodedScenarioId,
  });
  // Opens the log with its chaos bag hidden, as the bag has its own button next to this one. The
  // scenario id is that of the last started scenario, or undefined if there is none.
  const showLog = () =>
    showGuideCampaignLog(
      componentId,
      campaignId,
      campaignGuide,
      campaignLog,
      { standalone: false, hideChaosBag: true },
      lastScenario(processedCampaign, 'started')?.id.encodedScenarioId,
      processedCampaign,
    );
  // A bag without any keys, as in {}, gives a length of 0, so its button is disabled and asks for
  // the campaign setup. One kind of token is enough to enable it. The map is opened here without
  // `onSelect`, to look at and not to travel.
  return (
    <>
      <PageButton
        icon="log"
        title={translate`Campaign Log`}
        detail={translate`Review and add records`}
        onPress={showLog}
      />
      <PageButton
        icon="chaos_bag"
        title={translate`Chaos Bag`}
        detail={translate`Review and draw tokens`}
        notYet={Object.keys(campaignLog.chaosBag).length ? undefined : translate`Complete campaign setup`}
        onPress={showBag}
      />
      {showMap && campaignGuide.campaignMap() ? (
        <PageButton
          icon="map"
          title={translate`Map`}
          detail={translate`Review the world map`}
          notYet={embark ? translate`Use the embark button below` : undefined}
          onPress={() => showCampaignMap(campaignId, campaignLog)}
        />
      ) : null}
      {bagDialog}
    </>
  );
}

/**
 * Collects the reading matter and the extras of the campaign. Rules, achievements and deck overlap
 * are left out when there is nothing to show, while weakness set and tarot are offered in each
 * campaign.
 */
function Information({ componentId }: { componentId: ComponentId }) {
  const { campaignId, campaign, campaignGuide, campaignInvestigators } = useCampaignGuideValue();
  const { lang } = useLanguage();
  // Kept for as long as the campaign object is the same, so that the card query and the overlap
  // view below don't get a new list at each render.
  const latestDecks = useMemo(() => campaign.latestDecks(), [campaign]);
  // The first deck's taboo list is used for all decks. With no decks, or a first deck without a
  // taboo id, this comes to 0. Until there are cards, the overlap view stays out of the page.
  const [cards] = useLatestDecksCards(latestDecks, latestDecks[0]?.deck.taboo_id ?? 0);

  const reading = { rules: campaignGuide.campaignRules(lang), campaignErrata: campaignGuide.campaignFaq() };
  // An empty or missing title drops the rules button, so `readingDetail` is called only when there
  // is a title.
  const readingTitle = rulesTitle(reading);
  // Three cases: without rules the text speaks of clarifications, with rules and errata of info,
  // with rules alone of rules. Two rules and no errata, for example, give "Review campaign
  // specific rules".
  const readingDetail = () => {
    if (!reading.rules.length) return translate`Review campaign specific clarifications`;
    return reading.campaignErrata.length
      ? translate`Review campaign specific info`
      : translate`Review campaign specific rules`;
  };
  // These titles are used twice, on the button and in the top bar of the screen it opens, so that
  // both read the same.
  const weaknessTitle = translate`Weakness Set`;
  const achievementsTitle = translate`Achievements`;
  return (
    <View style={[styles.buttons, styles.section]}>
      <CampaignHeader title={translate`Information`} style={styles.heading} />
      {readingTitle ? (
        <PageButton
          icon="book"
          title={readingTitle}
          detail={readingDetail()}
          onPress={() => showRules(componentId, campaignId, reading)}
        />
      ) : null}
      <PageButton
        icon="weakness"
        title={weaknessTitle}
        detail={translate`Review and draw weaknesses`}
        onPress={() => shell.push(componentId, 'Guide.WeaknessSet', { campaignId }, guideTopBar(weaknessTitle))}
      />
      {campaignGuide.achievements().length ? (
        <PageButton
          icon="finish"
          title={achievementsTitle}
          detail={translate`Note campaign achievements`}
          onPress={() => shell.push(componentId, 'Guide.Achievements', { campaignId }, guideTopBar(achievementsTitle))}
        />
      ) : null}
      <TarotButton componentId={componentId} />
      {cards ? (
        <DeckOverlapComponent {...{ componentId, cards, campaign, latestDecks, campaignInvestigators }} />
      ) : null}
    </View>
  );
}

/**
 * Pressing the button opens a picker, and the tarot screen is pushed from the picker's callback,
 * once the kind of reading is known.
 */
function TarotButton({ componentId }: { componentId: ComponentId }) {
  const { campaignId: id, campaign, campaignGuide } = useCampaignGuideValue();
  const scenarios = campaignGuide.tarotScenarios();
  // The first argument tells whether the guide names scenarios for a reading; undefined and an
  // empty list both count as no. The reading saved with the campaign goes along to the screen as
  // `originalReading`.
  const [picker, showPicker] = useTarotCardReadingPicker(!!scenarios?.length, (readingType) =>
    shell.push(
      componentId,
      'Campaign.Tarot',
      { id, readingType, originalReading: campaign.tarotReading, scenarios },
      guideTopBar(translate`Tarot Reading`, getTarotReadingLabel(readingType)),
    ),
  );
  return (
    <>
      <PageButton
        icon="special_cards"
        title={translate`Tarot Readings`}
        detail={translate`Perform readings with the tarot deck`}
        onPress={showPicker}
      />
      {picker}
    </>
  );
}

/**
 * `buttons` spaces its children by `gap`, which is why `heading` takes away its own bottom margin:
 * the two would add up.
 */
const styles = StyleSheet.create({
  page: { paddingTop: s, paddingBottom: l },
  buttons: { paddingHorizontal: s, gap: s },
  section: { marginTop: m + s },
  heading: { marginBottom: 0 },
});
