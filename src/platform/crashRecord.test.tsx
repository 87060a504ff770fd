/**
 * Plays several runs of the app within one test: a fresh import gives the module a new start time,
 * while the stored note outlives it.
 */
const HOUR = 3_600_000;

/** Each run of the app loads its modules anew. */
async function run(at: number) {
  // The time is set before the import, because the module reads its start time while it loads.
  vi.setSystemTime(at);
  vi.resetModules();
  return import('./crashRecord');
}

test('the next run learns of a crash, and only the next one', async () => {
  vi.useFakeTimers();
  const first = await run(HOUR);
  expect(first.beginRun()).toBeUndefined();
  vi.setSystemTime(HOUR + 5);
  first.recordCrash();
  expect((await run(2 * HOUR)).beginRun()).toEqual({ appStartTime: HOUR, appErrorTime: HOUR + 5 });
  expect((await run(3 * HOUR)).beginRun()).toBeUndefined();
});

test('a damaged record is reported once', async () => {
  localStorage.setItem('run', '{');
  // Parsing fails only after beginRun has replaced the note, so the next run reads a sound one.
  expect((await run(HOUR)).beginRun).toThrow();
  expect((await run(HOUR)).beginRun()).toBeUndefined();
});
