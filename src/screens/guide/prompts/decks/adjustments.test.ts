/*
 * Checks that adjustments survive the way into a recorded answer and back.
 */
import { type Adjustments, NO_ADJUSTMENTS, recordedAdjustments, upgradeAnswer } from './adjustments';

const adjusted = (some: Partial<Adjustments>) => ({ ...NO_ADJUSTMENTS, ...some });

test('an answer holds only the cards that changed, and reads back as it was made', () => {
  const answer = upgradeAnswer(
    adjusted({ xp: 2, count: -1, story: { a: 1, b: 0 }, storyExiles: { c: 2, d: 0 }, deckExiles: { e: 1 } }),
    true,
  );
  expect(answer).toEqual({ xp: [2], physical: [0], mental: [0], count: [-1], 'story#a': [1], c: [2], 'exile#e': [1] });
  // The zero entries b and d are gone for good, and killed is skipped on reading instead of being
  // taken for an exiled card.
  expect(recordedAdjustments({ ...answer, killed: [1] })).toEqual(
    adjusted({ xp: 2, count: -1, story: { a: 1 }, storyExiles: { c: 2 }, deckExiles: { e: 1 } }),
  );
});
