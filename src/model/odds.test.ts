/*
 * Pins down the skill test odds: first whether a single token passes, then the odds over a whole
 * bag, and finally the piles and reveal rows built on both. Most cases are worked by hand; one
 * compares random bags with a separate count, so a fault in the shared code can't hide in the
 * expected value. Percentages are rounded, which the expected numbers rely on.
 */
import { expect, test } from 'vitest';
import { randomBag, TAROT_MODES } from '../../test/chaosBags';
import { SeededRandom } from '../../test/guide/random';
import { getChaosBag } from './catalogue';
import { type ChaosBagTarot, type ChaosTokenValue, countTokens, flattenChaosBag } from './chaosBag';
import { calculatePassingOdds, isPassing, type Pile, revealRows, type SkillTest, tokenPiles } from './odds';
import { parseSpecialTokenValuesText, resolveTokenValues } from './tokenValues';

const CORE = getChaosBag('core', 'standard') ?? {};
const USUAL = resolveTokenValues(parseSpecialTokenValuesText({}), {}, {});
/**
 * Here a modifier of 0 just passes and -1 fails, so the token's own modifier decides the result.
 */
const EVEN = { skill: 3, difficulty: 3 };

// The doubled -1 takes a skill of 4 to 2, below 3. In the row after it 1 - 3 is raised to 0, which
// still meets a difficulty of 0. Automatic results ignore both numbers.
test.each<[ChaosTokenValue, SkillTest, boolean]>([
  [{ modifier: 0 }, EVEN, true],
  [{ modifier: -1 }, EVEN, false],
  [{ modifier: -1 }, { skill: 4, difficulty: 3, double: true }, false],
  [{ modifier: -3 }, { skill: 1, difficulty: 0 }, true],
  [{ modifier: 0, increase_difficulty: 1 }, EVEN, false],
  [{ modifier: 'auto_fail' }, { skill: 9, difficulty: 0 }, false],
  [{ modifier: 'auto_succeed' }, { skill: 0, difficulty: 9 }, true],
])('%j in the test %j', (value, skillTest, passes) => {
  expect(isPassing(value, skillTest)).toBe(passes);
});

test.each<[number, ChaosBagTarot | undefined, number]>([
  [0, undefined, 94],
  [2, undefined, 63],
  [3, undefined, 25],
  [3, 'judgement', 31],
  [3, 'judgement_inverted', 19],
])('the first bag at skill 3 against %i under %s', (difficulty, tarot, odds) => {
  expect(calculatePassingOdds(countTokens(flattenChaosBag(CORE, tarot)), USUAL, { skill: 3, difficulty })).toBe(odds);
});

test('the odds are a plain count over the tokens that have a value', () => {
  // Repeats the modifiers by hand instead of asking the code under test. Bless, curse and frost
  // are not passed in `values`, so this also pins their built-in modifiers.
  const FIXED: Record<string, number> = { bless: 2, curse: -2, frost: -1, skull: -2, elder_sign: 1 };
  const values = ['skull', 'elder_sign'].map((token) => ({ token, value: { modifier: FIXED[token] ?? 0 } }));
  for (let seed = 0; seed < 500; seed++) {
    const random = new SeededRandom(seed);
    // Bag, tarot, skill and difficulty are drawn from one generator in this order; moving a call
    // changes the case that a seed stands for.
    const bag = { ...randomBag(random), bless: random.between(0, 3), curse: random.between(0, 3) };
    const tokens = flattenChaosBag(bag, random.pick(TAROT_MODES));
    const [skill, difficulty] = [random.between(0, 8), random.between(0, 8)];
    // These three get no entry in `values`, so they must drop out of the whole as well as out of
    // the passing tokens.
    const valued = tokens.filter((token) => !['cultist', 'tablet', 'elder_thing'].includes(token));
    const passing = valued.filter(
      (token) => token !== 'auto_fail' && Math.max(0, skill + (FIXED[token] ?? Number(token))) >= difficulty,
    );
    // A bag without any valued token must give 0, not the NaN of 0 / 0. The seed in the message
    // lets a failing case be run again.
    expect(calculatePassingOdds(countTokens(tokens), values, { skill, difficulty }), `seed ${seed}`).toBe(
      valued.length ? Math.round((100 * passing.length) / valued.length) : 0,
    );
  }
});

/**
 * Writes a pile as its share and one text per band: `&` joins tokens of one modifier, a space
 * separates modifiers, and `-` marks a band without a share.
 */
const told = ({ share, bands }: Pile) => [
  share,
  ...bands.map((band) => `${band.columns.map(({ tokens }) => tokens.join('&')).join(' ')}: ${band.share ?? '-'}`),
];

test('piles hold bands of two results; a token that reveals another lies on neither', () => {
  const bag = { '0': 1, '-1': 1, '-2': 1, '-3': 1, skull: 1, auto_fail: 1, bless: 2 };
  const { failing, passing } = tokenPiles(bag, USUAL, EVEN);
  // The two shares have different wholes: 5 of all 8 tokens fail, 62.5 rounded to 63, while the
  // band of -3 is 1 of the 6 that end the test, 17.
  expect(told(failing)).toEqual([63, 'auto_fail: -', '-3: 17', '-2 -1&skull: 50']);
  expect(told(passing)).toEqual([13, '0: 17']);
});

test('every token that is counted is shown: below a skill of 0, and when it raises the difficulty', () => {
  // With -4 the result is 3 below the difficulty yet passes, so it is lifted to 0 and shares a
  // band with the result of 1.
  expect(told(tokenPiles({ '0': 1, '-4': 1 }, [], { skill: 1, difficulty: 0 }).passing)).toEqual([100, '-4 0: 100']);
  const raising = [{ token: 'skull', value: { modifier: 0, increase_difficulty: 5 } }];
  const { failing, passing } = tokenPiles({ '0': 1, skull: 1 }, raising, { skill: 6, difficulty: 3 });
  expect([told(failing), told(passing)]).toEqual([
    [50, 'skull: 50'],
    [50, '0: 50'],
  ]);
});

test('what one bless token, and all of them, do to the odds', () => {
  const bag = { ...CORE, bless: 2 };
  expect(calculatePassingOdds(bag, USUAL, EVEN)).toBe(33);
  // One bless token lifts the odds from 33 to 83, both of them to 94; the changes are the
  // differences from 33.
  expect(revealRows(bag, USUAL, EVEN)).toMatchObject([{ token: 'bless', count: 2, changes: [50, 61] }]);
});

test('symbols that reveal another come first; a second frost token fails the test', () => {
  const values = ['cultist', 'tablet'].map((token) => ({ token, value: { modifier: 0, reveal_another: 1 } }));
  // Six of 8 tokens pass at first, 75 percent. One frost token lowers the skill to 2 and nothing
  // passes, hence -75. For the second, 2/8 of 75 is 18.75, and less 75 that rounds to -56. The
  // tablet is not in the bag and gets no row.
  expect(revealRows({ '0': 5, cultist: 1, frost: 2 }, values, EVEN)).toMatchObject([
    { token: 'cultist', changes: [] },
    { token: 'frost', shown: 1, changes: [-75] },
    { token: 'frost', shown: 2, modifier: 'auto_fail', changes: [-56] },
  ]);
  expect(revealRows({ frost: 2 }, [], EVEN).at(-1)?.changes).toEqual([-100]);
});
