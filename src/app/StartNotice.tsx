import { useEffect, useState } from 'react';
import { changeLocale, getSystemLanguage } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { deviceLanguages } from '@/platform/device';
import { Notice } from './Notice';

export type Hindrance = 'otherTab' | 'unreadable' | 'damaged';

interface Props {
  reason: Hindrance;
  retry: () => void;
  goOn: () => void;
}

/** Tells what holds up the start. The user's choice of language may not be known yet, so it speaks the device's. */
export function StartNotice({ reason, retry, goOn }: Props) {
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => {
    void changeLocale(getSystemLanguage(deviceLanguages()))
      .catch((error: unknown) => console.warn("No texts in the device's language", error))
      .then(() => setHasTexts(true));
  }, []);
  if (!hasTexts) return null;

  switch (reason) {
    case 'otherTab':
      return (
        <Notice
          title={translate`The app is open in another tab`}
          text={translate`Your decks and campaigns can be changed in one tab at a time. Close the other tab, and the app opens here.`}
        />
      );
    case 'unreadable':
      return (
        <Notice
          title={translate`Something went wrong`}
          text={translate`Your stored data can't be read at the moment. Nothing has been changed. If another try doesn't help, close and restart the app.`}
          button={translate`Try again`}
          onPress={retry}
        />
      );
    case 'damaged':
      return (
        <Notice
          title={translate`Something went wrong`}
          text={translate`Part of your data is damaged and was put aside. Everything else is there.`}
          button={translate`Start normally`}
          onPress={goOn}
        />
      );
  }
}
