const FACES = {
  typewriter: 'SpecialElite',
  serif: 'DMSerifDisplay',
  serifItalic: 'DMSerifDisplay-Italic',
  hand: 'Caveat',
  dripping: 'RubikWetPaint',
};
const CYRILLIC: typeof FACES = {
  ...FACES,
  typewriter: 'IBMPlexMono',
  serif: 'YesevaOne',
  serifItalic: 'Alegreya-BoldItalic',
};
const VIETNAMESE: typeof FACES = { ...CYRILLIC, hand: 'Alegreya-Italic', dripping: 'Alegreya-Bold' };

/** The families of letters, maps and inscriptions. Where a face lacks letters of the language, another has its place. */
export const specialFaces = (lang: string): typeof FACES =>
  lang === 'vi' ? VIETNAMESE : lang === 'ru' || lang === 'uk' ? CYRILLIC : FACES;
