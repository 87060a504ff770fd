import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditCountComponent } from '@/components/campaigns/EditCountComponent';
import { translate } from '@/content/i18n/translate';
import type { CampaignNotes, ScenarioResult } from '@/model/campaign';
import type { NotesChange } from '@/model/campaignNotes';
import { eliminated } from '@/model/cardAccessors';
import { clearBag } from '@/model/chaosBagMoves';
import { owedTo, resultName } from '@/model/scenarioResults';
import type { SingleCampaignModel } from '@/model/views';
import { useCampaign, useCampaignInvestigators } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useComponentDidAppear } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { saveButton, useSaveButton } from '@/ui/navigation/useSaveButton';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { isIOS } from '@/ui/style/device';
import { s } from '@/ui/style/space';
import { CampaignLogSection } from '../notes/CampaignLogSection';
import { useNoteDialogs } from '../notes/useNoteDialogs';
import { Page } from '../Page';
import { canBeSaved } from './results';
import { useScenarioSection } from './useScenarioSection';

/** The screen "Campaign.AddResult": records a scenario, with the notes that it brought. */
export function AddScenarioResultView({ id, ...props }: PropsOf<'Campaign.AddResult'>) {
  const campaign = useCampaign(id);
  return campaign ? <ResultForm campaign={campaign} {...props} /> : <LoadingSpinner />;
}

AddScenarioResultView.options = (): ScreenOptions => ({
  topBar: { title: translate`Scenario Result`, backTitle: translate`Cancel`, rightButtons: [saveButton(false)] },
});

interface ResultFormProps {
  componentId: ComponentId;
  campaign: SingleCampaignModel;
  scenarioCode?: string;
}

function ResultForm({ componentId, campaign, scenarioCode }: ResultFormProps) {
  const { id } = campaign;
  const writer = useCampaignWriter(id);
  const [allInvestigators] = useCampaignInvestigators(campaign);
  const [noteDialogs, dialogs] = useNoteDialogs();
  const { rows, picker, result } = useScenarioSection(campaign, scenarioCode, dialogs.showTextEditDialog);
  const [xp, setXp] = useState(0);
  /** Nothing of them is stored before the result is. */
  const [changes, setChanges] = useState<readonly NotesChange[]>([]);
  const updateNotes = useCallback((change: NotesChange) => setChanges((earlier) => [...earlier, change]), []);
  const edited = (notes: CampaignNotes) => changes.reduce((changed, change) => change(changed), notes);
  const closeBehindModal = useCloseBehindModal(componentId);
  const [opened] = useState(campaign.scenarioResults);
  const [alert, showAlert] = useAlertDialog();
  const decks = campaign.latestDecks();
  const hasDecks = decks.length > 0;

  const started = useRef(false);
  /** Where the result went: a second try, after the notes failed, replaces it. */
  const place = useRef<number>(undefined);
  const save = async (upgrade: boolean) => {
    if (started.current) return;
    started.current = true;
    const scenarioResult = { ...result, xp, upgrades: owedTo(campaign.investigators) };
    try {
      let index = place.current;
      await writer.update('scenarioResults', (results) => {
        index ??= results.length;
        return [...results.slice(0, index), scenarioResult, ...results.slice(index + 1)];
      });
      place.current = index;
      if (changes.length) await writer.update('campaignNotes', edited);
      setChanges([]);
      if (!result.interlude) await clearBag(writer);
    } catch (error) {
      started.current = false;
      reportThrown(error);
      return;
    }
    if (!upgrade) return shell.pop(componentId);
    const presentation = isIOS ? 'fullScreen' : 'overCurrentContext';
    shell.showModal('Campaign.UpgradeDecks', { id, scenarioResult }, { modal: { presentation } });
    closeBehindModal();
  };
  const complete = canBeSaved(result);
  /** Someone without a deck gets the experience now; a deck can still get it from its row. */
  const mustGiveXp =
    xp > 0 &&
    !!allInvestigators?.some(
      (card) =>
        !eliminated(card, campaign.getInvestigatorData(card.code)) &&
        !decks.some(({ investigator }) => investigator === card.code),
    );
  /** Another player may have recorded the same scenario while this form was open. */
  const askToSave = (upgrade: boolean) => {
    const name = resultName(result);
    const timesIn = (results: readonly ScenarioResult[]) => results.filter((one) => resultName(one) === name).length;
    if (place.current !== undefined || timesIn(campaign.scenarioResults) === timesIn(opened)) return void save(upgrade);
    showAlert(
      translate`Recorded already`,
      translate`Since you opened this form, somebody has recorded '${result.scenario}'. If you save it as well, it counts twice, with its experience.`,
      [
        { text: translate`Cancel`, style: 'cancel' },
        { text: translate`Save anyway`, style: 'destructive', onPress: () => void save(upgrade) },
      ],
    );
  };
  const carryOn = () => askToSave(hasDecks || mustGiveXp);
  useSaveButton(componentId, complete, carryOn);

  return (
    <Page
      dialogs={
        <>
          {picker}
          {noteDialogs}
          {alert}
        </>
      }
    >
      <SettingsSwitch
        title={translate`Show Interludes`}
        value={campaign.showInterludes}
        onValueChange={(show) => writer.set('showInterludes', show).catch(reportThrown)}
        settingsStyle
        last
      />
      {rows}
      <EditCountComponent
        icon="xp"
        title={translate`Experience`}
        count={xp}
        countChanged={setXp}
        showCountDialog={dialogs.showCountDialog}
        last
      />
      <View style={styles.buttons}>
        {hasDecks ? (
          <DeckButton
            icon="upgrade"
            color="gold"
            title={translate`Save and Upgrade Decks`}
            disabled={!complete}
            onPress={carryOn}
          />
        ) : (
          <DeckButton icon="check-thin" title={translate`Save`} disabled={!complete} onPress={carryOn} />
        )}
        {hasDecks && !mustGiveXp ? (
          <DeckButton
            icon="check-thin"
            title={translate`Only Save`}
            disabled={!complete}
            onPress={() => askToSave(false)}
          />
        ) : null}
      </View>
      <CampaignLogSection
        cycleCode={campaign.cycleCode}
        campaignNotes={edited(campaign.campaignNotes)}
        {...{ allInvestigators, updateNotes, dialogs }}
      />
    </Page>
  );
}

/** Milliseconds in which a modal has covered the screen. */
const COVERED_AFTER = 1500;

/** Closes the screen unseen, or as soon as the modal that was opened over it is gone again. */
function useCloseBehindModal(componentId: ComponentId): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const close = () => {
    if (timer.current === undefined) return;
    clearTimeout(timer.current);
    timer.current = undefined;
    shell.pop(componentId);
  };
  useComponentDidAppear(close, componentId);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    timer.current = setTimeout(close, COVERED_AFTER);
  };
}

const styles = StyleSheet.create({ buttons: { gap: s, marginVertical: s } });
