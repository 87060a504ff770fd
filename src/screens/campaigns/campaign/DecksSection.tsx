/*
 * Draws one row for each investigator card of a campaign, in two groups that share the same row
 * function. Each row joins the card with the campaign's data for its code, the latest deck if
 * there is one, and the notes, while changes go out through the callbacks in the props or through
 * updateNotes. Codes and found cards also go to MissingCards, between the two groups. Removal is
 * the one action that asks for confirmation here first.
 */
import { StyleSheet, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { InvestigatorCampaignRow } from '@/components/campaigns/InvestigatorCampaignRow';
import { MissingCards } from '@/components/campaigns/MissingCards';
import type { ShowTraumaDialog } from '@/components/campaigns/useTraumaDialog';
import { showDeckUpgrade } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { earningsByHand, openXp } from '@/deck/resultShares';
import { isClaim } from '@/deck/share';
import type { Card } from '@/model/card';
import { eliminated } from '@/model/cardAccessors';
import { type DeckId, getDeckId } from '@/model/deck';
import type { SingleCampaignModel } from '@/model/views';
import { useOwnTitles } from '@/state/campaigns/scenarios';
import { useOwedShare } from '@/state/decks/deckShares';
import type { ShowAlert } from '@/ui/dialogs/types';
import type { ComponentId } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { InvestigatorCountsSection, InvestigatorSections } from '../notes/InvestigatorNotes';
import type { NoteDialogs } from '../notes/useNoteDialogs';
import { useUpdateNotes } from '../notes/useUpdateNotes';

interface DecksSectionProps {
  componentId: ComponentId;
  campaign: SingleCampaignModel;
  /** Nothing while they are read. */
  allInvestigators: readonly Card[] | undefined;
  dialogs: NoteDialogs;
  showAlert: ShowAlert;
  showXpDialog: (investigator: Card) => void;
  showTraumaDialog: ShowTraumaDialog;
  showChooseDeck: (investigator: Card) => void;
  /**
   * The deckId is left out for an investigator without a deck among the latest ones.
   */
  removeInvestigator: (code: string, deckId?: DeckId) => void;
}

/** The investigators of a campaign that is kept by hand; the killed and insane come last. */
export function DecksSection(props: DecksSectionProps) {
  const { componentId, campaign, allInvestigators, dialogs } = props;
  const { borderStyle, colors } = useStyle();
  const updateNotes = useUpdateNotes(campaign.id);
  const owed = useOwedShare();
  const { investigatorNotes } = useOwnTitles(campaign.cycleCode, campaign.campaignNotes);
  // Stands after the hooks, because React needs the same hooks to run in every render, whether or
  // not the cards have been read.
  if (!allInvestigators) return <LoadingSpinner inline />;

  // The deck id chooses the wording as well as the target: with one, the text says that the deck
  // itself remains; without one, it warns about the campaign log.
  const askToRemove = (investigator: Card, deckId: DeckId | undefined) =>
    props.showAlert(
      translate`Remove ${investigator.name}?`,
      deckId
        ? translate`Are you sure you want to remove this deck from the campaign?\n\nThe deck will remain on VodarozER.`
        : translate`Are you sure you want to remove ${investigator.name} from this campaign?\n\nCampaign log data associated with them may be lost.`,
      [
        { text: translate`Cancel`, style: 'cancel' },
        {
          text: translate`Remove`,
          style: 'destructive',
          onPress: () => props.removeInvestigator(investigator.code, deckId),
        },
      ],
    );
  const row = (investigator: Card) => {
    const { code } = investigator;
    const data = campaign.getInvestigatorData(code);
    // Decks are matched by investigator code. Without a match the row gets no deck, and removal
    // works by code alone.
    const deck = campaign.latestDecks().find((one) => one.investigator === code);
    // One set of props serves both the counts beside the row and the sections inside it, so both
    // write through the same updateNotes and open the same dialogs.
    const notes = { code, notes: investigatorNotes, updateNotes, dialogs };
    // The total adds the experience still open in scenario results to the noted figure: 1 noted
    // and 3 open show as 4. The scenario flag needs at least one result, and is off when the
    // investigator has a deck whose owed share is a claim.
    return (
      <InvestigatorCampaignRow
        key={code}
        {...{ componentId, campaign, investigator, deck }}
        traumaAndCardData={data}
        spentXp={data.spentXp ?? 0}
        totalXp={(data.availableXp ?? 0) + openXp(campaign, code)}
        unspentXp={0}
        hasScenarioXp={
          campaign.scenarioResults.length > 0 && !(deck && isClaim(owed(deck, earningsByHand(campaign, deck))))
        }
        showXpDialog={props.showXpDialog}
        showTraumaDialog={props.showTraumaDialog}
        showDeckUpgrade={(_, record) =>
          showDeckUpgrade(componentId, getDeckId(record), campaign.id, colors, investigator)
        }
        chooseDeckForInvestigator={props.showChooseDeck}
        removeInvestigator={() => askToRemove(investigator, deck?.id)}
        miniButtons={<InvestigatorCountsSection {...notes} />}
      >
        <InvestigatorSections {...notes} />
      </InvestigatorCampaignRow>
    );
  };
  // Both groups keep the order of allInvestigators. The includes test below compares objects,
  // which works because out holds the very cards of that array.
  const out = allInvestigators.filter((card) => eliminated(card, campaign.getInvestigatorData(card.code)));
  return (
    <>
      {allInvestigators.filter((card) => !out.includes(card)).map(row)}
      <MissingCards codes={campaign.investigators} found={allInvestigators} />
      {out.length ? (
        <View style={[styles.out, borderStyle]}>
          <CampaignHeader title={`${translate`Killed and Insane Investigators`} · ${out.length}`} />
          {out.map(row)}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ out: { marginVertical: s, borderBottomWidth: StyleSheet.hairlineWidth } });
