/*
 * Plays moves against a chaos bag kept in memory and compares what is drawn, sealed and left. The
 * helper holds one results object; a move reads it, calls a write, and the write puts a new object
 * in its place for the next move to read. Worked cases come first, then random walks that check a
 * sum after each step, then a count of how often each token is drawn.
 */
import { expect, test } from 'vitest';
import { randomBag, TAROT_MODES } from '../../test/chaosBags';
import { SeededRandom } from '../../test/guide/random';
import { bagSize, type ChaosBag, type ChaosBagResults, countTokens, NEW_CHAOS_BAG_RESULTS } from './chaosBag';
import { type BagWrites, chaosBagMoves, remainingTokens, sealCandidates } from './chaosBagMoves';
import { afterDraw, withoutBlessCurse } from './chaosBagResults';

function onTable(bag: ChaosBag, first: Partial<ChaosBagResults> = {}, random = new SeededRandom(1)) {
  // Later spreads win: `first` overrides the defaults, and the zero counts hold only where neither
  // of the others sets them.
  let results = { blessTokens: 0, curseTokens: 0, ...NEW_CHAOS_BAG_RESULTS, ...first };
  const set = (change: Partial<ChaosBagResults>) => {
    results = { ...results, ...change };
  };
  // Sealing and changing the counts leave `drawnTokens` alone here, so a drawn token leaves the
  // table only if the move itself follows up with a 'return' write.
  const writes: BagWrites = {
    drawToken: (...draw) => set(afterDraw(results, ...draw)),
    clearTokens: (blessTokens, curseTokens) => set({ drawnTokens: [], blessTokens, curseTokens }),
    setBlessCurse: (blessTokens, curseTokens) => set({ blessTokens, curseTokens }),
    sealTokens: (sealedTokens) => set({ sealedTokens }),
  };
  return {
    set,
    results: () => results,
    remaining: () => remainingTokens(bag, results),
    // Built anew for each move, because `chaosBagMoves` takes its tokens out of `results` when
    // called. Moves kept across a write would still work from the old tokens.
    moves: () => chaosBagMoves(bag, results, writes, () => random.next()),
  };
}

test('a tarot card changes one token, however many are drawn', () => {
  const upright = onTable({ '0': 1, skull: 2 }, { tarot: 'judgement', drawnTokens: ['0', '0'] });
  // One skull counts as a second '0' under this card, so one token is left and the 9 is cut to
  // Math.min(9, 1).
  upright.moves().draw(9);
  expect(upright.results().drawnTokens).toEqual(['0', '0', 'skull']);
  expect(upright.remaining()).toEqual([]);

  const inverted = onTable({ '+1': 1, '0': 1, '-1': 1 }, { tarot: 'judgement_inverted', drawnTokens: ['skull'] });
  expect(inverted.remaining()).toEqual(['0', '-1']);
  // The drawn skull stands for the '+1'. Without the card the bag has no skull, yet the '+1' must
  // stay out as long as that skull lies on the table.
  inverted.set({ tarot: undefined });
  expect(inverted.remaining()).toEqual(['0', '-1']);
});

test.each<[string, (moves: ReturnType<typeof chaosBagMoves>) => void, number, string[]]>([
  ['returning all', (moves) => moves.returnAll(), 1, []],
  ['returning all but keeping it', (moves) => moves.returnAll(true), 2, []],
  ['returning it alone', (moves) => moves.returnOne(1), 1, ['0']],
  ['returning another', (moves) => moves.returnOne(0), 2, ['bless']],
])('a drawn bless token after %s', (_, move, blessTokens, drawnTokens) => {
  // Returning the drawn bless token uses it up, 2 - 1 = 1. Returning the '0' passes no counts, so
  // both bless tokens stay.
  const table = onTable({ '0': 1 }, { blessTokens: 2, curseTokens: 1, drawnTokens: ['0', 'bless'] });
  move(table.moves());
  expect(table.results()).toMatchObject({ blessTokens, curseTokens: 1, drawnTokens });
});

test('a draw from an empty bag returns everything and uses nothing up', () => {
  const table = onTable({}, { blessTokens: 1, drawnTokens: ['bless'] });
  // The one bless token is already drawn, so nothing remains and `draw` calls `returnAll(true)`.
  // Without the `true` the count would drop to 0.
  table.moves().draw(1);
  expect(table.results()).toMatchObject({ blessTokens: 1, drawnTokens: [] });
});

test('tokens that the bag no longer has take no other out of it', () => {
  const table = onTable({ '-1': 1 }, { drawnTokens: ['frost'], sealedTokens: [{ id: 'tablet_1', icon: 'tablet' }] });
  table.moves().draw(3);
  expect(table.results().drawnTokens).toEqual(['frost', '-1']);
});

test('a drawn token that is sealed leaves the table, unless the bag has another to seal', () => {
  const bag = { '+1': 1, skull: 1, tablet: 2 };
  const table = onTable(bag, { drawnTokens: ['skull', 'tablet'], blessTokens: 2 });
  const candidates = sealCandidates(bag, table.results());
  expect(candidates.map(({ id }) => id)).toEqual(['+1_1', 'skull_1', 'tablet_1', 'tablet_2', 'bless_1', 'bless_2']);
  // Seals 'skull_1' and 'tablet_1'. The bag's one skull is now sealed, so the drawn one must go; a
  // second tablet is left to account for the drawn one. All six tokens stay accounted for: 1
  // drawn, 2 sealed, 3 remaining.
  table.moves().seal(candidates.slice(1, 3));
  expect(table.results().drawnTokens).toEqual(['tablet']);
  expect(table.remaining()).toEqual(['+1', 'bless', 'bless']);
});

test('no order of moves and tarot cards makes or loses a token', () => {
  for (let seed = 0; seed < 400; seed++) {
    const random = new SeededRandom(seed);
    const bag = randomBag(random);
    const { set, results, remaining, moves } = onTable(bag, {}, random);
    const sealed = () => countTokens(results().sealedTokens.map(({ icon }) => icon));
    // `seal` takes the whole new list, so passing some of the sealed tokens puts the others back.
    // The counts never go below what is sealed, since sealed tokens beyond the count would break
    // the sum below. With nothing drawn, `returnOne` finds no token and writes the empty list
    // again.
    const steps = [
      () => moves().draw(random.between(1, 9)),
      () => moves().draw(1),
      () => moves().returnAll(random.chance(0.5)),
      () => moves().returnOne(random.between(0, results().drawnTokens.length - 1)),
      () => moves().seal(random.some(sealCandidates(bag, results()))),
      () => moves().seal(random.some(results().sealedTokens)),
      () => moves().setBlessCurse(random.between(sealed().bless ?? 0, 3), random.between(sealed().curse ?? 0, 3)),
      () => set(withoutBlessCurse(results())),
      () => set({ tarot: random.pick(TAROT_MODES) }),
    ];
    for (let step = 0; step < 40; step++) {
      random.pick(steps)();
      const { drawnTokens, sealedTokens, blessTokens, curseTokens } = results();
      // The bag itself never changes, so drawn, sealed and remaining tokens must add up to its
      // size plus the current bless and curse counts. The message names the seed and step to
      // replay.
      expect(drawnTokens.length + sealedTokens.length + remaining().length, `seed ${seed}, step ${step}`).toBe(
        bagSize(bag) + blessTokens + curseTokens,
      );
    }
  }
});

test('every token has the same chance, also as the second of a draw', () => {
  const table = onTable({ '+1': 1, '0': 2, skull: 1 }, { curseTokens: 1 });
  const draws = Array.from({ length: 10_000 }, () => {
    // Emptied directly, since `returnAll` would use up a drawn curse token and change the odds for
    // later rounds.
    table.set({ drawnTokens: [] });
    table.moves().draw(2);
    return table.results().drawnTokens;
  });
  for (const place of [0, 1]) {
    const counts = countTokens(draws.flatMap((tokens) => tokens[place] ?? []));
    // Rounds to steps of 4 percent: one token in five is expected 2,000 times, and 1,800 up to
    // 2,199 gives 5 * 4 = 20.
    const shares = Object.entries(counts).map(([token, count]) => [token, Math.round(count / 400) * 4]);
    expect(Object.fromEntries(shares)).toEqual({ '+1': 20, '0': 40, skull: 20, curse: 20 });
  }
});
