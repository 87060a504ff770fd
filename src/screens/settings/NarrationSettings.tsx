import { GERMAN_NARRATION_PRODUCER, OUTSIDE_PAGES } from '@/platform/buildSettings';
import { useAudioLanguage } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { NarrationLanguagePicker } from './NarrationLanguagePicker';
import { openOutside, TextLink } from './outsideLinks';
import { Paragraph } from './Paragraph';

/** The language of the narration, and a word about those who make it, in that language. */
export function NarrationSettings() {
  const lang = useAudioLanguage();
  return (
    <>
      <NarrationLanguagePicker first last />
      {lang === 'de' ? <GermanNote /> : null}
      {lang === 'ru' ? <RussianNote /> : null}
    </>
  );
}

function GermanNote() {
  const page = OUTSIDE_PAGES.germanDonation;
  const maker =
    GERMAN_NARRATION_PRODUCER && `Die deutsche Vertonung wird von "${GERMAN_NARRATION_PRODUCER}" produziert. `;
  if (!page) return maker ? <Paragraph>{maker}</Paragraph> : null;
  return (
    <>
      <Paragraph>
        {maker}Wenn du das Projekt unterstützen möchtest, spendiere einen Kaffee auf{' '}
        <TextLink to={page}>{page}</TextLink>.
      </Paragraph>
      <DeckButton thin icon="kofi" title="Hier einen Kaffee spendieren" onPress={() => openOutside(page)} />
    </>
  );
}

function RussianNote() {
  const page = OUTSIDE_PAGES.russianDonation;
  if (!page) return null;
  return (
    <Paragraph>
      Русская озвучка — фанатский проект, который существует на добровольные пожертвования. Ты тоже{' '}
      <TextLink to={page}>можешь помочь</TextLink>.
    </Paragraph>
  );
}
