/** Quotes, brackets and punctuation that a search passes over. */
const IGNORED = /["“”‹›«»〞〝〟„＂❝❞‘’❛❜‛',‚❮❯()\-.…¡!?¿]/g;

/** Letters without their accents. */
const removeDiacriticalMarks = (text: string): string => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** The form in which names and texts are stored for searching, and in which a search term is compared with them. */
export function searchNormalize(text: string | undefined | null, lang: string): string {
  if (!text) return '';
  return removeDiacriticalMarks(text.toLocaleLowerCase(lang).replace(IGNORED, '').replaceAll('ё', 'е'));
}

/** Whether each word of the term occurs in one of the texts; different words may be in different texts. */
export function searchMatchesText(searchTerm: string | undefined, texts: readonly string[]): boolean {
  if (!searchTerm) return true;
  const searched = texts.map((text) => text.toLowerCase());
  return searchTerm
    .toLowerCase()
    .split(' ')
    .every((word) => searched.some((text) => text.includes(word)));
}
