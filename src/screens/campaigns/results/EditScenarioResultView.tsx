/*
 * Edits a copy of a recorded result and writes it back on saving. The outer component looks the
 * result up by its index, and the inner one keeps two states: the result as it was when opened,
 * and the draft that the dialogs change. Saving makes one replacing function from both. The
 * campaign writer applies it first, then the screen closes and the same function tells the
 * correction of experience what has changed.
 */
import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import type { CampaignId, ScenarioResult } from '@/model/campaign';
import { CUSTOM } from '@/model/cycles';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useScenarioNames } from '@/state/campaigns/scenarios';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useCountDialog } from '@/ui/dialogs/useCountDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { saveButton, useSaveButton } from '@/ui/navigation/useSaveButton';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { s } from '@/ui/style/space';
import { Page } from '../Page';
import { canBeSaved, replaceResult } from './results';
import { useCorrection } from './useCorrection';

/** The screen "Campaign.EditResult": corrects a result that was recorded. */
export function EditScenarioResultView(props: PropsOf<'Campaign.EditResult'>) {
  const { cycleCode, scenarioResults = [] } = useCampaign(props.campaignId) ?? {};
  const stored = scenarioResults[props.index];
  // The editor is mounted only when the result exists, because its states take their first value
  // from it. A missing campaign or an index without a result gives an empty page.
  return stored ? <ResultEditor {...props} {...{ cycleCode, stored }} /> : <Page />;
}

EditScenarioResultView.options = (): ScreenOptions => ({
  topBar: { title: translate`Scenario Result`, rightButtons: [saveButton(false)] },
});

interface ResultEditorProps {
  componentId: ComponentId;
  campaignId: CampaignId;
  index: number;
  cycleCode: string | undefined;
  stored: ScenarioResult;
}

function ResultEditor({ componentId, campaignId, index, cycleCode, stored }: ResultEditorProps) {
  const writer = useCampaignWriter(campaignId);
  // Stays as it was at mounting, even when the stored result changes meanwhile. Replacing compares
  // with it to find the result again, so it must not follow the store.
  const [opened] = useState(stored);
  const [result, setResult] = useState(stored);
  // Merges into the latest draft instead of the one from this render, so changes from different
  // dialogs don't undo each other.
  const change = (fields: Partial<ScenarioResult>) => setResult((old) => ({ ...old, ...fields }));
  const [nameDialog, showName] = useSimpleTextDialog({
    title: translate`Scenario`,
    value: result.scenario,
    onValueChange: (scenario) => change({ scenario }),
  });
  const [resolutionDialog, showResolution] = useSimpleTextDialog({
    title: translate`Resolution`,
    value: result.resolution,
    onValueChange: (resolution) => change({ resolution }),
  });
  const [countDialog, showCountDialog] = useCountDialog();
  const showXp = () =>
    showCountDialog({
      title: translate`Experience`,
      label: translate`Earned experience:`,
      value: result.xp ?? 0,
      update: (xp) => change({ xp }),
    });

  const nameOf = useScenarioNames([{ cycleCode, result }]);

  const correctXp = useCorrection(campaignId);
  const save = usePressCallback(() => {
    // A function, not a finished list: it can be applied to whatever results the campaign holds at
    // the time of writing.
    const correct = replaceResult(index, opened, result);
    writer
      .update('scenarioResults', correct)
      .then(() => {
        // Reached only when the write succeeded, so after a failure the screen stays open with the
        // draft.
        shell.pop(componentId);
        // The correction was captured in the same render as this callback. Its campaign still has
        // the results from before the write, which it needs to work out the difference. Returning
        // the promise lets its failures reach the same catch.
        return correctXp(correct);
      })
      .catch(reportThrown);
  });
  useSaveButton(componentId, canBeSaved(result), save);

  // Only a custom scenario has a name that the user may type. For the others the name row can't be
  // edited.
  const custom = result.scenarioCode === CUSTOM;
  return (
    <Page
      dialogs={
        <>
          {nameDialog}
          {resolutionDialog}
          {countDialog}
        </>
      }
    >
      <DeckPickerStyleButton
        first
        icon="name"
        title={result.interlude ? translate`Interlude` : translate`Scenario`}
        valueLabel={nameOf({ cycleCode, result }) || translate`(required)`}
        editable={custom}
        onPress={showName}
      />
      {custom || !result.interlude ? (
        <DeckPickerStyleButton
          editable
          icon="book"
          title={translate`Resolution`}
          valueLabel={result.resolution}
          onPress={showResolution}
        />
      ) : null}
      <DeckPickerStyleButton
        last
        editable
        icon="xp"
        title={translate`Experience`}
        valueLabel={`${result.xp ?? 0}`}
        onPress={showXp}
      />
      <DeckButton
        thin
        icon="check-thin"
        title={translate`Save`}
        topMargin={s}
        disabled={!result.scenario}
        onPress={save}
      />
    </Page>
  );
}
