import { loadTranslations } from './languages';

const EGIL = ['Crown of Egil', 'The Crown of Egil', 'Traces of Egil'];
const KURTZ_AND_AETHER = ['Heart of Darkness', 'Information on Kurtz', 'Aether'];
const expansions = (...cycles: string[]) =>
  cycles.flatMap((cycle) => [`${cycle} Investigator Expansion`, `${cycle} Campaign Expansion`]);

/** "…" stands for a value. */
const GERMAN_AND_FRENCH = [
  ...KURTZ_AND_AETHER,
  ...expansions('The Circle Undone', 'The Dream-Eaters', 'The Innsmouth Conspiracy'),
  'Spirit Deck',
  'Edit Spirit Deck',
  'No permanents except story and signature permanents',
  'You cannot have more than 5 Survivor cards.',
  'You cannot have more than 5 Mystic cards.',
  'Experience cost: … for decks that include …, … for each other player',
  'Non-Unique',
  'The Feast of Hemlock Vale',
  'Day / Time',
  'Areas Surveyed',
  'Relationship Level',
  'Mother Rachel',
  'Leah Atwood',
  'Simeon Atwood',
  'William Hemlock',
  'River Hawthorne',
  'Gideon Mizrah',
  'Judith Park',
  'Theo Peters',
  'Show original release packs',
  'Campaign Rules & FAQ',
  'Review campaign specific info',
  'Campaign Rules',
  'Review campaign specific rules',
  'Campaign FAQ',
  'Review campaign specific clarifications',
  'Q: …',
  'A: …',
  'Show FAQ',
  'May contain light spoilers',
  'Note: To avoid spoilers, scenario specific questions and clarifications can be found within each scenario guide.',
  'Rules & FAQ',
  'Image cache cleared',
  'Clear image cache',
];
const GERMAN = [
  'Fan-made campaign by …',
  'EASY',
  'STND',
  'HARD',
  'EXPT',
  'Min',
  'Max',
  'Class Choice',
  'Class',
  'Selected',
  'More off-class card than the number of weaknesses in your deck and bonded cards.',
  'Parallel Vuzid',
  'Concealed',
  'Forbidden',
  'Mutated',
  'Chained - ',
  'Unchained - ',
  'Original card text',
  'Original card text (back)',
  'Latest Taboo List: … - …',
  'This card is no longer on the taboo list.',
  'See taboo list history',
  'Taboo list history:',
  'Return, but … … / … tokens',
  'Recent token history',
  'CHAOS BAG',
  'Just a bag. No strings attached.',
  'Sealed (…)',
  'Take the scenic route to mark time',
  'The (Unofficial) Return to the Innsmouth Conspiracy',
];

test.each<[string, string[]]>([
  ['es', KURTZ_AND_AETHER],
  ['de', [...EGIL, ...GERMAN_AND_FRENCH, ...GERMAN]],
  ['fr', [...GERMAN_AND_FRENCH, ...expansions('The Dunwich Legacy', 'The Path to Carcosa', 'The Forgotten Age')]],
  ['it', EGIL],
  ['ko', EGIL],
  ['ru', [...EGIL, expect.stringContaining('Wexwold patron')]],
  ['zh', ['Encounter Card Toggle']],
  ['pl', []],
  ['pt', []],
])('%s leaves just these texts empty, so that they show in English', async (lang, kept) => {
  const empty = Object.entries((await loadTranslations(lang))[''] ?? {})
    .filter(([, translation]) => ![translation].flat().some(Boolean))
    .map(([text]) => text.replace(/\$\{.*?\}/g, '…'));
  expect(empty).toEqual(expect.arrayContaining(kept));
  expect(empty).toHaveLength(kept.length);
});
