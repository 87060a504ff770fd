import { AUDIO_LANGUAGES, localizedName } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import type { LanguageChoice } from '@/model/languages';
import { useLanguage } from '@/state/LanguageContext';
import { useAudioLanguageChoice, useSettingsActions } from '@/state/settings';
import type { PickerDialogChoice } from '@/ui/dialogs/types';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';

/** The language in which scenarios are read out. */
export function NarrationLanguagePicker({ first, last }: { first?: boolean; last?: boolean }) {
  const choice = useAudioLanguageChoice();
  const { setAudioLanguageChoice } = useSettingsActions();
  const appLanguage = localizedName(useLanguage().lang);
  const languages: PickerDialogChoice<LanguageChoice>[] = AUDIO_LANGUAGES.map((value) => ({
    title: localizedName(value),
    value,
  }));
  const [dialog, showDialog] = usePickerDialog({
    title: translate`Narration Language`,
    items: [{ title: translate`App language: ${appLanguage}`, value: 'system' }, ...languages],
    selectedValue: choice,
    onValueChange: setAudioLanguageChoice,
  });
  const chosen = languages.find(({ value }) => value === choice)?.title ?? translate`Unknown`;
  return (
    <>
      <DeckPickerStyleButton
        icon="voiceover"
        title={translate`Narration Language`}
        valueLabel={choice === 'system' ? appLanguage : chosen}
        editable
        onPress={showDialog}
        first={first}
        last={last}
      />
      {dialog}
    </>
  );
}
