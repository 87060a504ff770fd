/*
 * Lays out a campaign that has been read and connects its dialogs to the stored data. Buttons and
 * rows open dialogs or other screens, and the answers come back through callbacks that write with
 * one campaign writer. Those writes aren't awaited by the interface; a failed one goes to
 * reportThrown, and the screen shows new values when a new campaign arrives in the props.
 * Experience needs the most care, since the figure on display is a sum of a stored number and
 * shares still open in the results.
 */
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { CampaignSummaryHeader } from '@/components/campaigns/CampaignSummaryHeader';
import { DeckOverlapComponent } from '@/components/campaigns/DeckOverlapComponent';
import { DeleteCampaignButton } from '@/components/campaigns/DeleteCampaignButton';
import { UploadCampaignButton } from '@/components/campaigns/UploadCampaignButton';
import { useRenameDialog } from '@/components/campaigns/useRenameDialog';
import { useTraumaDialog } from '@/components/campaigns/useTraumaDialog';
import { useXpDialog } from '@/components/campaigns/useXpDialog';
import { useChaosBagDialog } from '@/components/chaosBag/useChaosBagDialog';
import { useMaybeShowWeaknessPrompt } from '@/components/chaosBag/useMaybeShowWeaknessPrompt';
import { showDeckSelector, showDrawWeakness } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { openXp } from '@/deck/resultShares';
import { campaignNames } from '@/model/catalogue';
import { CUSTOM } from '@/model/cycles';
import { type Deck, getDeckId } from '@/model/deck';
import { settled } from '@/model/scenarioResults';
import type { SingleCampaignModel } from '@/model/views';
import { useCampaignInvestigators } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useLatestDecksCards } from '@/state/cards/playerCards';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { m, s } from '@/ui/style/space';
import { useNoteDialogs } from '../notes/useNoteDialogs';
import { Page } from '../Page';
import { AddResultButton } from '../results/AddResultButton';
import { DecksSection } from './DecksSection';

interface LoadedCampaignProps {
  componentId: ComponentId;
  campaign: SingleCampaignModel;
  upload?: boolean;
  setCampaignServerId: (serverId: number) => void;
}

/**
 * With memo, React can skip this large tree while all props keep their identity, for instance
 * while the parent still passes the deferred campaign.
 */
export const LoadedCampaign = memo(function LoadedCampaign(props: LoadedCampaignProps) {
  const { componentId, campaign, upload, setCampaignServerId } = props;
  // A campaign without a cycleCode is treated as CUSTOM, so the summary header shows its own name.
  // The same name is the fallback when the catalogue has none for the cycle.
  const { id: campaignId, cycleCode = CUSTOM, chaosBag } = campaign;
  const writer = useCampaignWriter(campaignId);
  const [allInvestigators] = useCampaignInvestigators(campaign);
  const latestDecks = campaign.latestDecks();
  // A single taboo_id serves all the decks: that of the first one, or 0 if there is no deck or it
  // has none.
  const [cards] = useLatestDecksCards(latestDecks, latestDecks[0]?.deck.taboo_id ?? 0);

  const [alertDialog, showAlert] = useAlertDialog();
  const [noteDialogs, dialogs] = useNoteDialogs();
  const [bagDialog, showBag] = useChaosBagDialog({ componentId, allInvestigators, campaignId, chaosBag, cycleCode });
  const { traumaDialog, showTraumaDialog } = useTraumaDialog((code, trauma, before) => {
    writer.setInvestigatorTrauma(code, trauma, before).catch(reportThrown);
  });
  // Gives the dialog the same figures as the row: what is noted plus what is open. With 1 noted
  // and 3 open, availableXp is 4.
  const xpOf = (code: string) => {
    const { spentXp = 0, availableXp = 0 } = campaign.getInvestigatorData(code);
    return { spentXp, availableXp: availableXp + openXp(campaign, code) };
  };
  // Takes the open share out of the old figure before writing. If 1 is noted and 3 are open, the
  // dialog starts at 4; when the user sets 6, noted becomes 4 - 3 = 1, and 6 is written against
  // that 1, the number that is really stored.
  const [xpDialog, showXp] = useXpDialog((code, { spentXp, availableXp }, before) => {
    if (spentXp !== before.spentXp) writer.setXp(code, 'spentXp', spentXp, before.spentXp).catch(reportThrown);
    // A change to the spent figure alone ends here and leaves the open shares open; only a new
    // total absorbs them.
    if (availableXp === before.availableXp) return;
    // the new figure holds what was open
    const noted = before.availableXp - openXp(campaign, code);
    writer.setXp(code, 'availableXp', availableXp, noted).catch(reportThrown);
    // Has to go with the write above: the new total already contains the open shares, so leaving
    // them open would count them twice, as 6 + 3 = 9 in place of 6.
    writer.update('scenarioResults', settled(code, 'none')).catch(reportThrown);
  });
  const nameDialog = useRenameDialog(componentId, campaignId, campaign.name);

  // The dialog's answer is a change to the weaknessSet, and the question itself is asked from
  // onDeckSelect.
  const [weaknessDialog, askAboutWeaknesses] = useMaybeShowWeaknessPrompt(componentId, (change) =>
    writer.update('weaknessSet', change).catch(reportThrown),
  );
  // Asks about weaknesses only once the investigator has been added. If that write fails, the
  // failure is reported and the question is skipped. Both deck selectors on this screen use this
  // handler.
  const onDeckSelect = (deck: Deck) =>
    writer.addInvestigator(deck.investigator_code, getDeckId(deck)).then(() => askAboutWeaknesses(deck), reportThrown);
  const addInvestigator = () =>
    showDeckSelector({
      campaignId,
      selectedInvestigatorIds: campaign.investigators,
      onDeckSelect,
      // An investigator chosen without a deck is added by code alone, and no question about
      // weaknesses follows, as there is no deck to ask about.
      onInvestigatorSelect: ({ code }) => writer.addInvestigator(code).catch(reportThrown),
      simpleOptions: true,
    });
  // Returns a handler and doesn't push by itself, because it is called during render to fill
  // onPress.
  const show = (name: 'Campaign.Log' | 'Campaign.Scenarios', title: string) => () =>
    shell.push(componentId, name, { campaignId }, { topBar: { title, backTitle: translate`Back` } });

  // phones first show the screen down to its investigators, and the rest follows at once
  const all = useDeferredValue(true, false);
  const shared = { componentId, campaignId, campaign, showAlert };
  // Until the cards have been read, the campaign's own list of codes gives the number, so the
  // heading is never without one.
  const count = (allInvestigators ?? campaign.investigators).length;
  return (
    <Page
      dialogs={
        <>
          {noteDialogs}
          {bagDialog}
          {traumaDialog}
          {xpDialog}
          {nameDialog}
          {weaknessDialog}
          {alertDialog}
        </>
      }
    >
      <CampaignSummaryHeader
        name={(cycleCode !== CUSTOM && campaignNames()[cycleCode]) || campaign.name}
        cycle={cycleCode}
        difficulty={campaign.difficulty}
      />
      <View style={styles.buttons}>
        <DeckButton
          icon="log"
          color="light_gray"
          title={translate`Campaign Log`}
          detail={translate`Review and add records`}
          onPress={show('Campaign.Log', translate`Campaign Log`)}
        />
        <DeckButton
          icon="chaos_bag"
          color="light_gray"
          title={translate`Chaos Bag`}
          detail={translate`Review and draw tokens`}
          onPress={showBag}
        />
        <DeckButton
          icon="book"
          color="light_gray"
          title={translate`Scenarios`}
          detail={translate`Review scenario results`}
          onPress={show('Campaign.Scenarios', translate`Scenarios`)}
        />
        <AddResultButton componentId={componentId} campaignId={campaignId} />
      </View>

      <CampaignHeader title={`${translate`Investigators`} · ${count}`} style={styles.header} />
      <DecksSection
        {...{ componentId, campaign, allInvestigators, dialogs, showAlert, showTraumaDialog }}
        showXpDialog={(investigator) => showXp(investigator, xpOf(investigator.code))}
        showChooseDeck={({ code }) => showDeckSelector({ campaignId, singleInvestigator: code, onDeckSelect })}
        removeInvestigator={(code, deckId) => writer.removeInvestigator(code, deckId).catch(reportThrown)}
      />
      <View style={styles.buttons}>
        <DeckButton
          thin
          icon="plus-button"
          color="light_gray"
          title={translate`Add Investigator`}
          onPress={addInvestigator}
        />
        <DeckButton
          thin
          icon="weakness"
          color="light_gray"
          title={translate`Draw random basic weakness`}
          onPress={() => showDrawWeakness(componentId, campaignId)}
        />
      </View>
      {all ? (
        <>
          <DeckOverlapComponent
            {...{ componentId, cards, campaign, latestDecks }}
            campaignInvestigators={allInvestigators}
          />

          <CampaignHeader title={translate`Settings`} style={styles.header} />
          <UploadCampaignButton {...shared} upload={upload} setCampaignServerId={setCampaignServerId} />
          <DeleteCampaignButton {...shared} />
        </>
      ) : null}
    </Page>
  );
});

const styles = StyleSheet.create({ buttons: { gap: s }, header: { marginTop: m + s } });
