/** Quotes, brackets and punctuation that a search passes over. */
const IGNORED = /["“”‹›«»〞〝〟„＂❝❞‘’❛❜‛',‚❮❯()\-.…¡!?¿]/g;

/** Letters that Unicode doesn't take for others with a mark. Texts come in small letters. */
const LETTERS: Record<string, string> = { ł: 'l', đ: 'd', ø: 'o', æ: 'ae', ß: 'ss' };

/** Letters without their accents. */
const removeDiacriticalMarks = (text: string): string =>
  text
    .replaceAll('ё', 'е')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[łđøæß]/g, (letter) => LETTERS[letter] ?? letter);

const BEYOND_ASCII = /[\u0080-\uffff]/;

/** The form in which names and texts are stored for searching, and in which a search term is compared with them. */
export function searchNormalize(text: string | undefined | null, lang: string): string {
  if (!text) return '';
  const plain = text.toLocaleLowerCase(lang).replace(IGNORED, '');
  return BEYOND_ASCII.test(plain) ? removeDiacriticalMarks(plain) : plain;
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
