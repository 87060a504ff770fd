import { type Adjustments, NO_ADJUSTMENTS, planDeck, recordedAdjustments, upgradeAnswer } from './adjustments';

const adjusted = (some: Partial<Adjustments>) => ({ ...NO_ADJUSTMENTS, ...some });

test('an answer holds only the cards that changed, and reads back as it was made', () => {
  const answer = upgradeAnswer(
    adjusted({ xp: 2, count: -1, story: { a: 1, b: 0 }, storyExiles: { c: 2, d: 0 } }),
    true,
  );
  expect(answer).toEqual({ xp: [2], physical: [0], mental: [0], count: [-1], 'story#a': [1], c: [2] });
  expect(recordedAdjustments({ ...answer, killed: [1] })).toEqual(
    adjusted({ xp: 2, count: -1, story: { a: 1 }, storyExiles: { c: 2 } }),
  );
});

const NOTHING = { held: {}, changes: {}, exiled: [] };

test.each([
  ['an unchanged story asset stays', { a: 1 }, { held: { a: 1 } }, {}, { a: 1 }, {}],
  ['a lost one that the deck lacks', {}, { held: { a: 0 }, changes: { a: -1 } }, {}, { a: 0 }, {}],
  ['a weakness is no story asset', { w: 1 }, { changes: { w: 1 } }, {}, { w: 2 }, {}],
  ['one earned and one more taken', {}, { held: { a: 1 }, changes: { a: 1 } }, { story: { a: 1 } }, { a: 2 }, {}],
  ['an exiled story card', { a: 2 }, { held: { a: 2 } }, { storyExiles: { a: 2 } }, { a: 0 }, { a: 2 }],
  ['the story exiles every copy', { p: 2 }, { exiled: ['p', 'absent'] }, {}, {}, { p: 2 }],
])('%s', (_, slots, cards, adjustments, targets, exiles) => {
  const plan = planDeck(slots, { ...NOTHING, ...cards }, adjusted(adjustments), {});
  expect([plan.targets, plan.exiles]).toEqual([targets, exiles]);
});
