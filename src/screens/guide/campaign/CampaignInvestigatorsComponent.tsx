/*
 * Lists the investigators of a campaign, splits them by whether the log counts them as eliminated,
 * and lets the user change decks, experience and trauma. What is shown comes from the computed
 * campaign log and the latest decks. Changes go two ways: spent experience through the campaign
 * writer, trauma and the choice of decks through the campaign state. Whether trauma can be edited
 * depends on the campaign standing between two scenarios; otherwise a press explains why not.
 */
import { StyleSheet, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { InvestigatorCampaignRow } from '@/components/campaigns/InvestigatorCampaignRow';
import { MissingCards } from '@/components/campaigns/MissingCards';
import { useTraumaDialog } from '@/components/campaigns/useTraumaDialog';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { Trauma } from '@/model/campaign';
import type { Card } from '@/model/card';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useCountDialog } from '@/ui/dialogs/useCountDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { m, s } from '@/ui/style/space';
import { lastScenario, scenarioBeforeBreak } from '../campaignProgress';
import { useShareText } from '../prompts/decks/useShareText';
import { ClaimButton, InvestigatorLogSections, MissingInDeck } from './investigatorRowContent';
import { useMissedShares } from './useMissedShares';

interface CampaignInvestigatorsProps {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
  showAlert: ShowAlert;
}

/**
 * Picks these four fields and drops any others, so that nothing else an object carries is saved as
 * trauma.
 */
const traumaOf = ({ physical, mental, killed, insane }: Trauma): Trauma => ({ physical, mental, killed, insane });

/** The investigators of a guided campaign: those in play, then the killed and insane. */
export function CampaignInvestigatorsComponent(props: CampaignInvestigatorsProps) {
  const { componentId, processedCampaign, showAlert } = props;
  const { campaignId, campaign, campaignGuide, campaignState, campaignInvestigators, latestDecks, spentXp } =
    useCampaignGuideValue();
  const { campaignLog } = processedCampaign;
  // Puts a missed share into words for the row. `missedBy` finds the share by investigator code
  // and gives nothing for those who missed none.
  const inWords = useShareText(campaignLog);
  const missedBy = useMissedShares(campaignLog);
  const { userId } = useAuth();
  const writer = useCampaignWriter(campaignId);
  const [xpDialog, showCountDialog] = useCountDialog();
  // The switch for editing trauma: with a break between scenarios the rows get the real dialog,
  // without one the explanation.
  const betweenScenarios = !!scenarioBeforeBreak(processedCampaign);
  // Undefined until a scenario is completed. Trauma changes are stored under this id, and it also
  // picks the explanation below.
  const lastCompleted = lastScenario(processedCampaign, 'completed')?.id.encodedScenarioId;
  // Stores the new trauma along with the one before it, both cut down to the same four fields so
  // that they can be compared.
  const { traumaDialog, showTraumaDialog } = useTraumaDialog(
    (code, trauma, before) =>
      campaignState.setInterScenarioInvestigatorData(code, traumaOf(trauma), lastCompleted, traumaOf(before)),
    true,
  );

  // Without a completed scenario the text points to the campaign setup, afterwards to the scenario
  // guide.
  const explainTrauma = () =>
    showAlert(
      translate`Investigator trauma`,
      lastCompleted
        ? translate`You can only edit trauma here between scenarios.\n\nDuring scenario play it can be edited using the scenario guide.`
        : translate`Starting trauma can be adjusted after 'Campaign Setup' has been completed.`,
    );

  // The dialog starts at what is spent so far, 0 if nothing is recorded, and the total earned is
  // its upper limit. With 3 of 8 points spent it opens at 3 and gets 8 as `max`.
  const showXpDialog = ({ code, name }: Card) => {
    const value = spentXp[code] ?? 0;
    showCountDialog({
      title: name,
      label: translate`Spent experience`,
      value,
      max: campaignLog.totalXp(code),
      // The writer gets the value the dialog was opened with next to the new one. A failed write
      // is passed to `reportThrown`.
      update: (spent) => writer.setXp(code, 'spentXp', spent, value).catch(reportThrown),
    });
  };

  // The order of the cases matters. A deck is dealt with first, even if its investigator has
  // played, and is removed only after a confirmation. Without a deck, someone who has played a
  // scenario can't be removed. Only an investigator with neither goes at once, without a question.
  const remove = (investigator: Card) => {
    const deck = latestDecks[investigator.code];
    if (deck) {
      showAlert(
        translate`Remove deck from campaign`,
        translate`Are you sure you want to remove this deck from the campaign?\n\nAfter removing the deck you will be able to select a different deck, but experience and story assets will only be saved as you complete new scenarios.`,
        [
          { text: translate`Cancel`, style: 'cancel' },
          {
            text: translate`Remove deck`,
            style: 'destructive',
            // Takes the investigator from the deck itself, not from the row.
            onPress: () => campaignState.removeDeck(deck.id, deck.investigator),
          },
        ],
      );
    } else if (campaignLog.hasInvestigatorPlayedScenario(investigator)) {
      showAlert(
        translate`Cannot remove`,
        translate`Since this investigator has participated in one or more scenarios during this campaign, they cannot be removed.\n\nHowever, you can choose to have them not participate in future scenarios of this campaign.`,
      );
    } else {
      campaignState.removeInvestigator(investigator);
    }
  };

  // The props that rows of both lists have in common. What differs, such as removing or choosing a
  // deck, is added where the row is rendered, so eliminated investigators don't get it.
  const rowOf = (investigator: Card) => ({
    componentId,
    campaign,
    campaignGuide,
    investigator,
    deck: latestDecks[investigator.code],
    traumaAndCardData: campaignLog.traumaAndCardData(investigator.code),
    spentXp: spentXp[investigator.code] ?? 0,
    totalXp: campaignLog.totalXp(investigator.code),
    unspentXp: campaignLog.specialXp(investigator.code, 'unspect_xp'),
    showXpDialog,
  });

  /** One point of trauma less brings them back, so a slip of the finger can be put right. */
  const justEliminated = ({ code, health, sanity }: Card) => {
    // True when trauma equals the printed limit: with 7 health, 7 physical trauma counts and 3
    // doesn't, so someone killed by the story at 3 can't be edited here. The `!!` keeps a trauma
    // of 0 or undefined from matching a card whose health is 0 or missing.
    const { physical, mental } = campaignLog.traumaAndCardData(code);
    return (!!physical && physical === health) || (!!mental && mental === sanity);
  };

  const gone = campaignInvestigators.filter((investigator) => campaignLog.isEliminated(investigator));
  // Taken as the rest of `gone`, so that each investigator stands in exactly one of the two lists.
  const alive = campaignInvestigators.filter((investigator) => !gone.includes(investigator));
  // Three investigators give "Investigators · 3", an empty list the bare title. The first heading
  // counts the eliminated too, though their rows stand under the second.
  const counted = (title: string, { length }: Card[]) => (length ? `${title} · ${length}` : title);
  return (
    <View style={styles.block}>
      <CampaignHeader title={counted(translate`Investigators`, campaignInvestigators)} />
      {alive.map((investigator) => {
        const missed = missedBy(investigator.code);
        // Decides who may claim a missed share. It holds when nobody is signed in, when the deck
        // has no known owner, or when the owner is the user. For someone else's deck the row still
        // tells what is missing, but has no claim button.
        const isOwn = !userId || !missed?.deck.owner || missed.deck.owner.id === userId;
        return (
          <InvestigatorCampaignRow
            key={investigator.code}
            {...rowOf(investigator)}
            badge={missed ? 'deck' : undefined}
            chooseDeckForInvestigator={(card) => campaignState.showChooseDeck(card)}
            removeInvestigator={remove}
            showTraumaDialog={betweenScenarios ? showTraumaDialog : explainTrauma}
          >
            {missed ? <MissingInDeck missing={inWords(missed.share)} /> : null}
            {missed && isOwn ? <ClaimButton {...missed} /> : null}
            <InvestigatorLogSections code={investigator.code} campaignLog={campaignLog} />
          </InvestigatorCampaignRow>
        );
      })}
      <MissingCards codes={campaign.investigators} found={campaignInvestigators} />
      <DeckButton
        thin
        color="light_gray"
        icon="plus-button"
        title={translate`Add Investigator`}
        onPress={() => campaignState.showChooseDeck()}
      />
      {gone.length ? (
        <CampaignHeader title={counted(translate`Killed and Insane Investigators`, gone)} style={styles.second} />
      ) : null}
      {gone.map((investigator) => (
        <InvestigatorCampaignRow
          key={investigator.code}
          {...rowOf(investigator)}
          showTraumaDialog={betweenScenarios && justEliminated(investigator) ? showTraumaDialog : undefined}
        />
      ))}
      {xpDialog}
      {traumaDialog}
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingHorizontal: s }, second: { marginTop: m } });
