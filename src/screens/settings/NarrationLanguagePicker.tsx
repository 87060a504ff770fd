/*
 * Lets the user pick the narration language apart from the app language, or have it follow the app
 * with 'system'. The choice is stored directly, without the question and download that a change of
 * the app language brings.
 */
import { AUDIO_LANGUAGES, localizedName } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import type { LanguageChoice } from '@/model/languages';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAudioLanguageChoice, useSettingsActions } from '@/state/settings/settings';
import { PickerRow } from '@/ui/settings/PickerRow';

/** The language in which scenarios are read out. */
export function NarrationLanguagePicker({ first, last }: { first?: boolean; last?: boolean }) {
  const choice = useAudioLanguageChoice();
  const { setAudioLanguageChoice } = useSettingsActions();
  const appLanguage = localizedName(useLanguage().lang);
  // A stored choice may be missing from AUDIO_LANGUAGES. No item matches it then, so the row says
  // that it is unknown. For a listed language the label is left undefined, which leaves it to
  // PickerRow.
  const known = choice === 'system' || AUDIO_LANGUAGES.includes(choice);
  return (
    <PickerRow<LanguageChoice>
      icon="voiceover"
      title={translate`Narration Language`}
      valueLabel={choice === 'system' ? appLanguage : known ? undefined : translate`Unknown`}
      items={[
        { title: translate`App language: ${appLanguage}`, value: 'system' },
        ...AUDIO_LANGUAGES.map((value) => ({ title: localizedName(value), value })),
      ]}
      selectedValue={choice}
      onValueChange={setAudioLanguageChoice}
      first={first}
      last={last}
    />
  );
}
