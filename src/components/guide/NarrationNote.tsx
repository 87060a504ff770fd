/*
 * Thanks the makers of the German or Russian narration, as far as the build settings name them.
 * `hasNarrationNote` lets a caller ask beforehand whether anything will show, and the component
 * applies the same test itself.
 */
import { GERMAN_NARRATION_PRODUCER, OUTSIDE_PAGES } from '@/platform/buildSettings';
import { TextLink } from '@/ui/text/outsideLinks';
import { Paragraph } from '@/ui/text/Paragraph';

/** Whether the build knows whom to thank for the narration in this language. */
export const hasNarrationNote = (lang: string): boolean =>
  lang === 'de'
    ? !!(GERMAN_NARRATION_PRODUCER || OUTSIDE_PAGES.germanDonation)
    : lang === 'ru' && !!OUTSIDE_PAGES.russianDonation;

/** A word about those who make the narration, in its own language. */
export function NarrationNote({ lang }: { lang: string }) {
  if (!hasNarrationNote(lang)) return null;
  // Only "de" and "ru" pass the test above, so whatever isn't German here is Russian.
  return lang === 'de' ? <GermanNote /> : <RussianNote />;
}

function GermanNote() {
  const page = OUTSIDE_PAGES.germanDonation;
  const maker =
    GERMAN_NARRATION_PRODUCER && `Die deutsche Vertonung wird von "${GERMAN_NARRATION_PRODUCER}" produziert. `;
  // Without a page only the maker is named; with a page the request for support follows, whether
  // or not a maker is known.
  if (!page) return maker ? <Paragraph>{maker}</Paragraph> : null;
  return (
    <Paragraph>
      {maker}Wenn du das Projekt unterstützen möchtest, spendiere einen Kaffee auf <TextLink to={page}>{page}</TextLink>
      .
    </Paragraph>
  );
}

function RussianNote() {
  const page = OUTSIDE_PAGES.russianDonation;
  // Already checked by `hasNarrationNote`; here it also tells the compiler that the link has a
  // target.
  if (!page) return null;
  return (
    <Paragraph>
      Русская озвучка — фанатский проект, который существует на добровольные пожертвования. Ты тоже{' '}
      <TextLink to={page}>можешь помочь</TextLink>.
    </Paragraph>
  );
}
