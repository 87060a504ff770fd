/*
 * Holds the draft of a new campaign and turns it into a stored one. The draft is the only form
 * state apart from the weakness packs; planOf derives the rest from it on each render, so the
 * parts of the form can't disagree. Children report changes through set and join, which update the
 * draft. Both the button in the form and the one in the top bar end in create, which checks the
 * name and then passes the draft and its weakness set on.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WeaknessSetBlock } from '@/components/campaigns/WeaknessSetBlock';
import { useMaybeShowWeaknessPrompt } from '@/components/chaosBag/useMaybeShowWeaknessPrompt';
import { translate } from '@/content/i18n/translate';
import { SUPPORT_EMAIL } from '@/platform/buildSettings';
import { useAuth } from '@/state/account/AuthContext';
import { useWeaknessPackChoice } from '@/state/campaigns/weaknessPacks';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { CampaignLogBlock } from './CampaignLogBlock';
import { CampaignSettings } from './CampaignSettings';
import { type CampaignDraft, type Member, newDraft, planOf, weaknessSetOf, withMember } from './campaignDraft';
import { Note } from './Note';
import { PartyBlock } from './PartyBlock';
import { useCreateCampaign } from './useCreateCampaign';

/** The form from which every campaign and standalone is made. */
export function NewCampaignView({ componentId }: PropsOf<'Campaign.New'>) {
  const { backgroundStyle } = useStyle();
  const { userId } = useAuth();
  // newDraft is passed uncalled, so React runs it for the first render only.
  const [draft, setDraft] = useState(newDraft);
  // Merging into the previous state, and not into the draft of this render, keeps changes that
  // arrive one after another from undoing each other.
  const set = (fields: Partial<CampaignDraft>) => setDraft((before) => ({ ...before, ...fields }));
  const plan = planOf(draft);
  const isStandalone = !plan.cycleCode;

  const [packCodes, choosePack] = useWeaknessPackChoice();
  // Needs the latest party, since the weakness prompt may answer long after the render in which it
  // was asked.
  const join = (member: Member) => setDraft((before) => ({ ...before, party: withMember(before.party, member) }));
  // The deck's owner is already in the party by now. Joining again under the same code keeps their
  // place and adds dealt, which weaknessSetOf applies when the campaign is created.
  const [weaknessPrompt, askAboutWeaknesses] = useMaybeShowWeaknessPrompt(componentId, (dealt, deck) =>
    join({ code: deck.investigator_code, deck, dealt }),
  );

  const [alert, showAlert] = useAlertDialog();
  const [creating, createCampaign] = useCreateCampaign(componentId);
  // The button in the form is disabled while a custom campaign lacks a name, but the one in the
  // top bar isn't, so the alert is needed for that path.
  const create = () => {
    if (plan.lacksName) showAlert(translate`Name required`, translate`You must specify a name for custom campaigns.`);
    else createCampaign(draft, weaknessSetOf(draft.party, packCodes));
  };
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'save' && create(), componentId);
  // The static options say New Campaign, so the title has to be changed when a standalone is
  // chosen, and changed back afterwards.
  useEffect(() => {
    shell.mergeOptions(componentId, {
      topBar: { title: isStandalone ? translate`New Standalone` : translate`New Campaign` },
    });
  }, [componentId, isStandalone]);

  // This return must stay below all the hooks, because React needs them called in the same order
  // on every render. The draft lives in this component and so outlasts the spinner.
  if (creating) {
    return (
      <LoadingSpinner
        large
        message={isStandalone ? translate`Creating standalone...` : translate`Creating campaign...`}
      />
    );
  }
  return (
    <>
      <ScrollView style={backgroundStyle} contentContainerStyle={styles.form}>
        <CampaignSettings componentId={componentId} draft={draft} plan={plan} set={set} />
        {plan.guided ? null : (
          <CampaignLogBlock
            log={plan.campaignLog}
            onChange={plan.isCustom ? (customLog) => set({ customLog }) : undefined}
          />
        )}
        {plan.isLinked ? null : (
          <PartyBlock
            party={draft.party}
            addTitle={draft.guidedSwitch ? translate`Add Investigator` : translate`Add Investigator Deck`}
            onAdd={(member) => {
              // The investigator joins before the question is asked, so they are in the party
              // whatever the answer is.
              join(member);
              if (member.deck) askAboutWeaknesses(member.deck);
            }}
            onRemove={(removed) => set({ party: draft.party.filter(({ code }) => code !== removed) })}
          />
        )}
        <View style={styles.block}>
          <WeaknessSetBlock componentId={componentId} packCodes={packCodes} onPackCheck={choosePack} />
        </View>
        {userId ? (
          <SettingsSwitch
            last
            title={translate`Upload campaign`}
            description={
              draft.upload
                ? translate`Campaign will be synced between devices and can be shared with friends`
                : translate`Campaign will be local to this device, you can choose to upload it later`
            }
            value={draft.upload}
            onValueChange={(upload) => set({ upload })}
          />
        ) : null}
        <View style={styles.create}>
          <DeckButton
            thin
            icon="check-thin"
            title={isStandalone ? translate`Create Standalone` : translate`Create Campaign`}
            disabled={plan.lacksName}
            onPress={create}
          />
        </View>
        {plan.guided && SUPPORT_EMAIL ? (
          <Note>{translate`If you run into a problem with the campaign guide, please tell us at ${SUPPORT_EMAIL}.`}</Note>
        ) : null}
      </ScrollView>
      {weaknessPrompt}
      {alert}
    </>
  );
}

// A function, so that the texts are translated when the options are asked for and not when the
// module loads. The id 'save' must match the one that the button handler compares.
NewCampaignView.options = (): ScreenOptions => ({
  topBar: {
    title: translate`New Campaign`,
    rightButtons: [{ id: 'save', text: translate`Done`, accessibilityLabel: translate`Done` }],
  },
});

const styles = StyleSheet.create({
  form: { gap: s, padding: s, paddingBottom: l },
  block: { marginTop: s },
  create: { flexDirection: 'row', marginTop: m },
});
