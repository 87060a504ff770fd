import { translate, translationContext } from '@/content/i18n/translate';

/** Tags of decks: the user's own words, and some that the app names in the user's language. */

export const FIXED_TAGS = [
  'guardian',
  'rogue',
  'mystic',
  'seeker',
  'survivor',
  'neutral',
  'solo',
  'multiplayer',
  'beginner',
  'theme',
] as const;

const fixedTagNames = (): Record<(typeof FIXED_TAGS)[number], string> => ({
  guardian: translate`Guardian`,
  rogue: translate`Rogue`,
  mystic: translate`Mystic`,
  seeker: translate`Seeker`,
  survivor: translate`Survivor`,
  neutral: translate`Neutral`,
  solo: translate`Solo`,
  multiplayer: translate`Multiplayer`,
  beginner: translate`Beginner`,
  theme: translationContext('tags').translate`Theme`,
});

/** What the user reads of a tag. */
export const localizeTag = (tag: string): string => new Map(Object.entries(fixedTagNames())).get(tag) ?? tag;

/** The tag that the app keeps for what a user wrote in the given language. */
function unlocalizeTag(text: string, lang: string): string {
  const names = fixedTagNames();
  const written = text.toLocaleLowerCase(lang);
  return FIXED_TAGS.find((tag) => tag === text || names[tag].toLocaleLowerCase(lang) === written) ?? text;
}

/** A tag out of typed text; empty when nothing is left of it. Blanks and commas separate stored tags. */
export const tagFromText = (text: string, lang: string): string =>
  unlocalizeTag(text.replaceAll(',', '').trim().replace(/\s/g, '-'), lang);

/** In the order of what the user reads. */
export const sortTags = (tags: Iterable<string>): string[] =>
  [...new Set(tags)]
    .map((tag) => ({ tag, name: localizeTag(tag) }))
    .sort((a, b) => (a.name === b.name ? 0 : a.name < b.name ? -1 : 1))
    .map(({ tag }) => tag);
