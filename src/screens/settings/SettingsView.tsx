/*
 * Builds the main settings page from blocks for accounts, cards, preferences, communities and
 * support. The page holds one alert dialog and hands showAlert to the blocks that need to ask
 * something, and componentId to those that open further screens. Settings are read and stored
 * through hooks inside each block, so the blocks pass no values to one another. The card download
 * is the state they share: the language picker, the taboo picker and the update button all read it
 * from useCardUpdate.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CURRENT_TABOO_SET, DeckTabooPickerButton } from '@/components/decks/DeckTabooPickerButton';
import { translate } from '@/content/i18n/translate';
import { useCardUpdate } from '@/state/cards/cards';
import { useAllPacks, usePackSpoilerMarks, usePacksInCollection } from '@/state/cards/packs';
import { useTabooSetId } from '@/state/cards/tabooSets';
import { useLanguage } from '@/state/settings/LanguageContext';
import {
  useFollowsNewestTabooSet,
  useLanguageChoice,
  useSettingsActions,
  useSettingValue,
} from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { AccountSection } from './account/AccountSection';
import { LanguagePicker } from './LanguagePicker';
import { FontSizePicker, ThemePicker } from './lookPickers';
import { NarrationSettings } from './NarrationSettings';
import { PreferenceSwitch } from './PreferenceSwitch';
import { packSummary } from './packSummary';
import { SettingsBlock } from './SettingsBlock';
import { SocialBlock } from './SocialBlock';
import { SupportBlock } from './SupportBlock';

/** The first screen of the settings tab. */
export function SettingsView({ componentId }: PropsOf<'Settings'>) {
  const { backgroundStyle } = useStyle();
  // Rendered after the scroll view and not within it, so a question from any block uses the same
  // dialog and does not move with the page.
  const [alert, showAlert] = useAlertDialog(true);
  return (
    <>
      <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
        <AccountSection componentId={componentId} showAlert={showAlert} />
        <CardSettings componentId={componentId} showAlert={showAlert} />
        <Preferences showAlert={showAlert} />
        <SocialBlock />
        <SupportBlock componentId={componentId} />
      </ScrollView>
      {alert}
    </>
  );
}

/**
 * The rows about cards sit in one inner View so that they join into a single list, with first on
 * the language picker and last on the taboo picker. The two buttons below are separate children
 * and get the gap of the block.
 */
function CardSettings({ componentId, showAlert }: { componentId: ComponentId; showAlert: ShowAlert }) {
  const packs = useAllPacks();
  const collection = usePacksInCollection();
  const spoilers = usePackSpoilerMarks();
  // Changes only the label of the collection row. The row can still be pressed and opens the
  // collection for editing, even while all packs count as owned.
  const ownsAll = useSettingValue('ignore_collection');
  // Spread into the top bar of each screen opened from here, so that they share one label for the
  // way back.
  const back = { backTitle: translate`Done` };
  const openCollection = usePressCallback(() =>
    shell.push(componentId, 'My.Collection', {}, { topBar: { title: translate`Edit Collection`, ...back } }),
  );
  const openSpoilers = usePressCallback(() =>
    shell.push(componentId, 'My.Spoilers', {}, { topBar: { title: translate`Edit Spoilers`, ...back } }),
  );
  const openRules = usePressCallback(() =>
    shell.push(componentId, 'Rules', {}, { topBar: { title: translate`Rules`, ...back } }),
  );
  return (
    <SettingsBlock title={translate`Vuzid`}>
      <View>
        <LanguagePicker first showAlert={showAlert} />
        <DeckPickerStyleButton
          icon="card-outline"
          title={translate`Card Collection`}
          valueLabel={ownsAll ? translate`All Cycles and Packs` : packSummary(packs, collection)}
          editable
          onPress={openCollection}
        />
        <DeckPickerStyleButton
          icon="show"
          title={translate`Encounter Spoilers`}
          valueLabel={packSummary(packs, spoilers)}
          editable
          onPress={openSpoilers}
        />
        <SettingsTabooPicker last />
      </View>
      <CardUpdateButton />
      <DeckButton thin icon="book" title={translate`Rules`} onPress={openRules} />
    </SettingsBlock>
  );
}

/**
 * While the newest set is followed, the picker gets the CURRENT_TABOO_SET marker in place of the
 * actual id. It then shows that the set is followed, and not the particular set this leads to at
 * the moment. A running card download locks the picker.
 */
function SettingsTabooPicker({ last }: { last?: boolean }) {
  const tabooSetId = useTabooSetId();
  const current = useFollowsNewestTabooSet();
  const { loading } = useCardUpdate();
  const { setTabooSet } = useSettingsActions();
  return (
    <DeckTabooPickerButton
      tabooSetId={current ? CURRENT_TABOO_SET : tabooSetId}
      setTabooSet={setTabooSet}
      disabled={loading}
      loading={loading}
      show
      includeCurrent
      last={last}
    />
  );
}

/**
 * Asks for the cards again with the language and the choice that are already in force, so an
 * update changes neither. The language picker calls the same function with new values.
 */
function CardUpdateButton() {
  const { lang } = useLanguage();
  const choice = useLanguageChoice();
  const { loading, failed, requestFetchCards } = useCardUpdate();
  // Loading is tested before failed, so a new attempt after an error reads as updating even if the
  // old failure is still marked.
  let title = translate`Check for card updates`;
  if (loading) title = translate`Updating cards`;
  else if (failed) title = translate`Error: Check for Vuzid Again`;
  return (
    <DeckButton thin icon="vodarozer" title={title} loading={loading} onPress={() => requestFetchCards(lang, choice)} />
  );
}

/**
 * Most rows map a switch straight to its stored flag. The ones for 'sort_quotes' and 'single_card'
 * are inverted, since their titles say the opposite of what is stored: with 'single_card' true,
 * the switch for swiping between results is off.
 */
function Preferences({ showAlert }: { showAlert: ShowAlert }) {
  const { lang } = useLanguage();
  // Decides two things that have to agree: whether the row for English card names exists, and
  // which row is marked last. In English that is the row for deck ids; in any other language it is
  // the search row. A row added at the end must take over the mark in both cases.
  const english = lang === 'en';
  return (
    <SettingsBlock title={translate`Preferences`}>
      <View>
        <ThemePicker />
        <FontSizePicker />
      </View>
      <View>
        <PreferenceSwitch
          setting="custom_content"
          icon="special_cards"
          title={translate`Show fan-made cards`}
          description={translate`Grants access to previewed player cards`}
          larger
        />
        <PreferenceSwitch setting="colorblind" icon="show" title={translate`Color blind friendly icons`} />
        <PreferenceSwitch
          setting="sort_quotes"
          icon="sort-by-alpha"
          title={translate`Sort ignores punctuation`}
          inverted
        />
        <PreferenceSwitch setting="single_card" icon="copy" title={translate`Swipe between card results`} inverted />
        <PreferenceSwitch setting="alphabetize" icon="log" title={translate`Alphabetize guide encounter sets`} />
        <PreferenceSwitch
          setting="campaign_show_deck_id"
          icon="vodarozer"
          title={translate`Show deck ids on campaigns`}
          last={english}
        />
        {english ? null : (
          <PreferenceSwitch
            setting="search_english"
            icon="search"
            title={translate`Search english card names`}
            description={translate`Include english results when searching`}
            last
          />
        )}
      </View>
      <NarrationSettings showAlert={showAlert} />
    </SettingsBlock>
  );
}

/**
 * The bottom gets more room than the other sides, while the gap sets the distance between blocks.
 */
const styles = StyleSheet.create({
  page: { padding: s, paddingBottom: m, gap: s },
});
