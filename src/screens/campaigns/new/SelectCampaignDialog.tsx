/*
 * Offers the campaigns and standalones that a new campaign can be made from, on two tabs. Each tab
 * gathers its choices into titled groups, drawn by the same rows, and a press on a row goes up to
 * the dialog, which reports the choice and closes the screen. Official cycles depend on the
 * collection, fan-made ones on a fixed list, and standalones have to be loaded first.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CardDetailSectionHeader } from '@/components/cardDetail/CardDetailSectionHeader';
import { translate, translationContext } from '@/content/i18n/translate';
import type { CampaignChoice } from '@/model/campaignChoice';
import { campaignDescription } from '@/model/catalogue';
import { CUSTOM, CUSTOM_CAMPAIGNS, TRIAL } from '@/model/cycles';
import { SUPPORT_EMAIL, TRIAL_CAMPAIGN } from '@/platform/buildSettings';
import { usePacksInCollection } from '@/state/cards/packs';
import { useStandaloneScenarios } from '@/state/guide/standalones';
import { useSettingValue } from '@/state/settings/settings';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, l, m, s } from '@/ui/style/space';
import { useTabView } from '@/ui/tabs/useTabView';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { Note } from './Note';
import { type ChoiceGroup, cycleChoice, cycleGroups, standaloneGroups } from './pickerGroups';

interface TabProps {
  onChoose: (choice: CampaignChoice) => void;
  /**
   * Built once by the dialog because both tabs show it, and passed down so that the tabs needn't
   * know the screen's id.
   */
  editCollection: ReactNode;
}

/** Picks what a new campaign is played from. */
export function SelectCampaignDialog({ componentId, selectionChanged }: PropsOf<'Dialog.Campaign'>) {
  // a second press would close the screen beneath too
  const onChoose = usePressCallback((choice: CampaignChoice) => {
    // The choice is reported before the screen is popped, so the form beneath already has it when
    // it comes into view.
    selectionChanged(choice);
    shell.pop(componentId);
  });
  const editCollection = (
    <View style={styles.centred}>
      <KelmoraButton
        icon="edit"
        title={translate`Edit Collection`}
        onPress={() => shell.push(componentId, 'My.Collection')}
      />
    </View>
  );
  // The context sets these tab titles apart from the same words elsewhere, so they can be
  // translated on their own.
  const kind = translationContext('new_campaign_type');
  const [view] = useTabView({
    tabs: [
      {
        key: 'campaign',
        title: kind.translate`Campaigns`,
        node: <CampaignTab onChoose={onChoose} editCollection={editCollection} />,
      },
      {
        key: 'standalone',
        title: kind.translate`Standalones`,
        node: <StandaloneTab onChoose={onChoose} editCollection={editCollection} />,
      },
    ],
    // The tabs share one screen, so its title has to be changed with the tab. The static options
    // give the title for the campaign tab.
    onTabChange: (key) =>
      shell.mergeOptions(componentId, {
        topBar: { title: key === 'campaign' ? translate`Select Campaign` : translate`Select Standalone` },
      }),
  });
  return view;
}

SelectCampaignDialog.options = (): ScreenOptions => ({ topBar: { title: translate`Select Campaign` } });

function CampaignTab({ onChoose, editCollection }: TabProps) {
  // With ignore_collection set, the grouping is told to disregard which packs the user owns; both
  // values come from hooks, so the groups are made anew when either changes.
  const official = cycleGroups(usePacksInCollection(), useSettingValue('ignore_collection'));
  // The order here is the order on the screen: the custom campaign comes last, and the trial one
  // just before it, if the build has one.
  const codes = [...CUSTOM_CAMPAIGNS, ...(TRIAL_CAMPAIGN ? [TRIAL] : []), CUSTOM];
  const fanMade = { title: translate`Fan-Made Campaigns`, choices: codes.map(cycleChoice) };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Groups groups={official} onChoose={onChoose} />
      {editCollection}
      <Groups groups={[fanMade]} onChoose={onChoose} />
      {SUPPORT_EMAIL ? (
        <Note>{translate`Have you finished a fan-made campaign that should be listed here? Write to ${SUPPORT_EMAIL}.`}</Note>
      ) : null}
    </ScrollView>
  );
}

function StandaloneTab({ onChoose, editCollection }: TabProps) {
  const { standalones, failed, tryAgain } = useStandaloneScenarios();
  // Failure is tested before the missing list, or a failed load without a list would show the
  // spinner and never offer another try.
  if (failed) {
    return (
      <View style={styles.centred}>
        <Note>{translate`The standalone scenarios could not be loaded. Check your connection and try again.`}</Note>
        <KelmoraButton icon="show" title={translate`Try Again`} onPress={tryAgain} />
      </View>
    );
  }
  if (!standalones) return <LoadingSpinner />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Groups groups={standaloneGroups(standalones)} onChoose={onChoose} />
      {editCollection}
      {SUPPORT_EMAIL ? (
        <Note>{translate`Is a standalone scenario missing? Suggest it to ${SUPPORT_EMAIL}.`}</Note>
      ) : null}
    </ScrollView>
  );
}

/**
 * The title serves as key, so the groups passed in one call need different titles.
 */
const Groups = ({ groups, onChoose }: { groups: ChoiceGroup[] } & Pick<TabProps, 'onChoose'>) =>
  groups.map(({ title, choices }) => (
    <View key={title} style={styles.group}>
      <CardDetailSectionHeader title={title} color="dark" normalCase />
      {choices.map((choice) => (
        <ChoiceRow key={iconOf(choice)} choice={choice} onChoose={onChoose} />
      ))}
    </View>
  ));

/**
 * Gives both the icon and the key of a row. For a standalone it is the scenario id alone, so that
 * id must not repeat within a group.
 */
const iconOf = (choice: CampaignChoice) => (choice.type === 'campaign' ? choice.code : choice.id.scenarioId);

function descriptionOf(choice: CampaignChoice): string | undefined {
  if (choice.type === 'standalone') return undefined;
  // A custom campaign shows its own description even without a guide, since telling the user that
  // a guide is yet to come would make no sense there. Other cycles without a guide get that
  // remark.
  return choice.hasGuide || choice.code === CUSTOM
    ? campaignDescription(choice.code)
    : translate`Guide not yet available`;
}

function ChoiceRow({ choice, onChoose }: { choice: CampaignChoice } & Pick<TabProps, 'onChoose'>) {
  const { borderStyle, colors, fontScale, typography, width } = useStyle();
  const description = descriptionOf(choice);
  // The icon grows with the user's font size: a scale of 1.5 gives 54. The column around it has
  // the same width, which keeps the names aligned from row to row.
  const size = 36 * fontScale;
  return (
    <ScaleTouchable activeScale={0.98} onPress={() => onChoose(choice)} style={[styles.row, borderStyle]}>
      <View style={[styles.centred, { width: size }]}>
        <EncounterIcon encounter_code={iconOf(choice)} size={size} color={colors.darkText} />
      </View>
      <View style={styles.texts}>
        <Text style={isCramped(width, fontScale) ? typography.gameFont : typography.mediumGameFont}>{choice.name}</Text>
        {description ? <Text style={[typography.text, typography.light]}>{description}</Text> : null}
      </View>
    </ScaleTouchable>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: l },
  centred: { alignItems: 'center' },
  group: { marginTop: s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: m,
    minHeight: 56,
    marginHorizontal: m,
    paddingVertical: s,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1 },
});
