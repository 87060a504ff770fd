/*
 * Offers the system language and every entry of ALL_LANGUAGES, and treats a real change of
 * language as a card download. A choice that ends in the language already in use is stored at
 * once; any other leads to a question and, if confirmed, to requestFetchCards. Meanwhile the
 * pending choice is what the row shows, and the picker is locked while cards load.
 */
import { useEffect, useMemo, useState } from 'react';
import { ALL_LANGUAGES, getSystemLanguage, localizedName } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import type { LanguageChoice } from '@/model/languages';
import { deviceLanguages } from '@/platform/device';
import { useCardUpdate } from '@/state/cards/cards';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useLanguageChoice, useSettingsActions } from '@/state/settings/settings';
import type { ShowAlert } from '@/ui/dialogs/types';
import { PickerRow } from '@/ui/settings/PickerRow';
import { languageQuestion } from './languageQuestion';

interface LanguagePickerProps {
  first?: boolean;
  last?: boolean;
  showAlert: ShowAlert;
}

/** The picker leaves before the question comes. */
const QUESTION_AFTER = 400;

/** The language of the app and its cards, which have to be downloaded in it. */
export function LanguagePicker({ first, last, showAlert }: LanguagePickerProps) {
  const { lang } = useLanguage();
  const choice = useLanguageChoice();
  const { loading, requestFetchCards } = useCardUpdate();
  const { setLanguageChoice } = useSettingsActions();
  /** Shown until its cards are there. */
  const [pending, setPending] = useState<LanguageChoice>();
  // Looks only at whether loading has ended, not at the outcome. After a failed download the row
  // therefore falls back to the language still in use.
  useEffect(() => {
    if (!loading) setPending(undefined);
  }, [loading]);

  const system = getSystemLanguage(deviceLanguages());
  const systemLanguage = localizedName(system);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts follow the language
  const items = useMemo(
    () => [
      { title: translate`Default (${systemLanguage})`, value: 'system' as LanguageChoice },
      ...ALL_LANGUAGES.map((value) => ({ title: localizedName(value), value: value as LanguageChoice })),
    ],
    [systemLanguage, lang],
  );
  // The pending choice comes first, then 'system' if that is stored, and otherwise the language in
  // use rather than the stored choice.
  const selected = pending ?? (choice === 'system' ? choice : (lang as LanguageChoice));

  const choose = (value: LanguageChoice) => {
    // 'system' is resolved before the comparison. With the app and the device both in 'de', a
    // change from 'de' to 'system' only stores the new choice and asks nothing.
    const target = value === 'system' ? system : value;
    if (target === lang) {
      setLanguageChoice(value);
      return;
    }
    setTimeout(() => {
      const { title, description, confirm, cancel } = languageQuestion(target);
      showAlert(title, description, [
        { text: cancel, style: 'cancel' },
        {
          text: confirm,
          // The request gets both the language to load and the choice as picked, for instance 'de'
          // and 'system'. Cancelling changes neither, so the row stays as it was.
          onPress: () => {
            setPending(value);
            requestFetchCards(target, value);
          },
        },
      ]);
    }, QUESTION_AFTER);
  };
  return (
    <PickerRow
      icon="world"
      title={translate`Language`}
      valueLabel={selected === 'system' ? systemLanguage : localizedName(selected)}
      description={translate`Note: not all cards have translations available.`}
      items={items}
      selectedValue={selected}
      onValueChange={choose}
      editable={!loading}
      loading={loading}
      first={first}
      last={last}
    />
  );
}
