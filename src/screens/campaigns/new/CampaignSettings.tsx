/*
 * Draws the part of the new campaign form that settles what is played, its name, and whether the
 * guide is used. Values are read from the draft and from the plan derived from it, and every
 * change goes back through set as a partial draft, so nothing chosen is stored here. Difficulty
 * and chaos bag appear only for a campaign kept by hand, as a guided one leaves them out. The
 * dialogs are rendered next to the rows that open them.
 */
import { View } from 'react-native';
import { useEditChaosBagDialog } from '@/components/chaosBag/useEditChaosBagDialog';
import { translate } from '@/content/i18n/translate';
import { difficultyString } from '@/model/catalogue';
import { CUSTOM, DIFFICULTIES, INCOMPLETE_GUIDED_CAMPAIGNS, NEW_GUIDED_CAMPAIGNS } from '@/model/cycles';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { ChaosBagTextLine } from './ChaosBagTextLine';
import type { CampaignDraft, CampaignPlan } from './campaignDraft';
import { Note } from './Note';

interface CampaignSettingsProps {
  componentId: ComponentId;
  draft: CampaignDraft;
  plan: CampaignPlan;
  /**
   * Takes only the fields that change; the parent merges them into the draft and derives a new
   * plan.
   */
  set: (fields: Partial<CampaignDraft>) => void;
}

/** What is played, under which name, and with a guide or by hand. */
export function CampaignSettings(props: CampaignSettingsProps) {
  const { componentId, draft, plan, set } = props;
  const { cycleCode, guided } = plan;
  // The dialog edits the typed name and not plan.name, so a suggested name appears as a
  // placeholder and doesn't become typed text. While nothing is typed, the suggestion goes on
  // following the chosen campaign.
  const [nameDialog, showNameDialog] = useSimpleTextDialog({
    title: translate`Name`,
    placeholder: plan.placeholder,
    value: draft.typedName,
    onValueChange: (typedName) => set({ typedName }),
  });
  // The picker is a screen of its own and answers through the callback. Only the choice is
  // replaced, so name, party and difficulty survive a change of campaign.
  const showPicker = () =>
    shell.push(
      componentId,
      'Dialog.Campaign',
      { selectionChanged: (choice) => set({ choice }) },
      { topBar: { backTitle: translate`Back` } },
    );
  // A standalone has no cycle code and so gets no note, though it is played with a guide.
  const note = guided && cycleCode ? guideNote(cycleCode) : undefined;
  return (
    <>
      <View>
        <DeckPickerStyleButton
          first
          editable
          icon="book"
          title={cycleCode ? translate`Campaign` : translate`Standalone`}
          valueLabel={draft.choice.name}
          onPress={showPicker}
        />
        <DeckPickerStyleButton
          last
          editable
          icon="name"
          title={translate`Name`}
          valueLabel={plan.name}
          onPress={showNameDialog}
        />
      </View>
      {cycleCode && draft.choice.hasGuide ? (
        <SettingsSwitch
          last
          noDisableText
          title={translate`Guided Campaign`}
          description={
            guided
              ? translate`Use app for scenario setup & resolutions`
              : translate`Track campaign log and resolutions manually`
          }
          value={guided}
          disabled={plan.isLinked}
          onValueChange={(guidedSwitch) => set({ guidedSwitch })}
        />
      ) : null}
      {guided ? null : <DifficultyAndBag {...props} />}
      {note ? <Note>{note}</Note> : null}
      {nameDialog}
    </>
  );
}

/**
 * The sets are asked in order, so a cycle that is in both gets the note about the incomplete guide
 * and not the milder one. A cycle in neither gets none.
 */
function guideNote(cycleCode: string): string | undefined {
  if (INCOMPLETE_GUIDED_CAMPAIGNS.has(cycleCode)) {
    return translate`Note: this campaign is still being released and so the guide is incomplete (and may contain some mistakes).\nAs new scenarios are released, I will try to update the app promptly but there may be some slight delays.`;
  }
  return NEW_GUIDED_CAMPAIGNS.has(cycleCode)
    ? translate`Note: this campaign is a fairly new addition to the app and may contain some mistakes.`
    : undefined;
}

/** The bag of a cycle follows the difficulty; that of a custom campaign is chosen with it in one dialog. */
function DifficultyAndBag({ draft, plan, set }: CampaignSettingsProps) {
  // The difficulty is read from the draft, as the plan doesn't carry it. For a cycle with a preset
  // bag, a new difficulty makes planOf look up another bag, while customBag stays untouched.
  const { difficulty } = draft;
  const setDifficulty = (chosen: CampaignDraft['difficulty']) => set({ difficulty: chosen });
  const [difficultyDialog, showDifficultyDialog] = usePickerDialog({
    title: translate`Difficulty`,
    items: DIFFICULTIES.map((value) => ({ value, title: difficultyString(value) })),
    selectedValue: difficulty,
    onValueChange: setDifficulty,
  });
  // This dialog edits customBag, the bag that planOf uses for a custom campaign. Bag and
  // difficulty are reported by separate callbacks, each of which sets one field and leaves the
  // other alone.
  const bagDialog = useEditChaosBagDialog({
    chaosBag: draft.customBag,
    cycleCode: CUSTOM,
    difficulty,
    updateChaosBag: (customBag) => set({ customBag }),
    setDifficulty,
  });
  // For a custom campaign both rows open the same dialog; otherwise the difficulty row opens the
  // plain picker.
  return (
    <View>
      <DeckPickerStyleButton
        first
        editable
        icon="difficulty"
        title={translate`Difficulty`}
        valueLabel={difficultyString(difficulty)}
        onPress={plan.isCustom ? bagDialog.showDialog : showDifficultyDialog}
      />
      <DeckPickerStyleButton
        last
        editable={plan.isCustom}
        icon="chaos_bag"
        title={translate`Chaos Bag`}
        valueLabel={<ChaosBagTextLine chaosBag={plan.chaosBag} />}
        onPress={bagDialog.showDialog}
      />
      {difficultyDialog}
      {bagDialog.dialog}
    </View>
  );
}
