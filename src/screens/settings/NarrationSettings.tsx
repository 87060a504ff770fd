/*
 * Puts the narration picker above the parts that depend on the audio language: the sign-in row for
 * 'en', a donation button for 'de', and a note that is given whichever language is in use.
 */
import { NarrationNote } from '@/components/guide/NarrationNote';
import { OUTSIDE_PAGES } from '@/platform/buildSettings';
import { useAudioLanguage } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { openOutside } from '@/ui/text/outsideLinks';
import { MurmurelLoginButton } from './MurmurelLoginButton';
import { NarrationLanguagePicker } from './NarrationLanguagePicker';

/** The language of the narration, and what belongs to the one in use. */
export function NarrationSettings({ showAlert }: { showAlert: ShowAlert }) {
  const lang = useAudioLanguage();
  // Held in a constant so that the check for a missing page still counts inside the onPress
  // closure, where openOutside needs a string.
  const { germanDonation } = OUTSIDE_PAGES;
  return (
    <>
      <NarrationLanguagePicker first last />
      {lang === 'en' ? <MurmurelLoginButton last showAlert={showAlert} /> : null}
      <NarrationNote lang={lang} />
      {lang === 'de' && germanDonation ? (
        <DeckButton thin icon="kofi" title="Hier einen Kaffee spendieren" onPress={() => openOutside(germanDonation)} />
      ) : null}
    </>
  );
}
