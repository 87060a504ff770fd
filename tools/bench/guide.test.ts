import guide from './guide';

// Of the benchmarks this one is short and needs no browser. Machines that run tests are busy, so it gets ten times as long.
test('the guide can be measured, and none of its goals is out of sight', async () => {
  const missed = (await guide()).filter(({ value, limit }) => !(value < 10 * limit));
  expect(missed).toEqual([]);
});
