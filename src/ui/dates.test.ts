/*
 * Checks the texts for recent and older dates in several languages, the conversions to and from
 * UTC, the countdown in days and the time in an object id. The clock stands still in the middle of
 * an afternoon, so the bounds between today, yesterday and a weekday can be tested to the second.
 */
import * as dates from './dates';

// A Wednesday afternoon.
beforeEach(() => vi.useFakeTimers({ now: new Date(2025, 2, 26, 15, 0) }));
// Later tests would otherwise go on with the frozen clock.
afterEach(() => vi.useRealTimers());

// Midnight itself belongs to the day before: exactly 0:00 today is "yesterday", a second later is
// "today". The same second, six days back, divides the full date from the weekday.
test.each([
  [new Date(2025, 2, 27), 'en', 'Updated today'],
  [new Date(2025, 2, 26, 0, 0, 1), 'en', 'Updated today'],
  [new Date(2025, 2, 26), 'en', 'Updated yesterday'],
  [new Date(2025, 2, 25), 'en', 'Updated Tuesday'],
  [new Date(2025, 2, 20, 0, 0, 1), 'en', 'Updated Thursday'],
  [new Date(2025, 2, 20), 'en', 'Updated March 20, 2025'],
  [new Date(2025, 2, 3), 'vi', 'Updated March 3, 2025'],
  [new Date(2025, 2, 3), 'de', 'Updated 3. März 2025'],
  [new Date(2025, 2, 3), 'ko', 'Updated 2025년 3월 3일'],
  [new Date(2025, 2, 3), 'fr', 'Updated 3 mars 2025'],
  [new Date(2025, 2, 3), 'ru', 'Updated 3 марта 2025 г.'],
  [new Date(2025, 2, 3), 'pl', 'Updated 3 marca 2025'],
  ['2025-03-26T12:00:00', 'en', 'Updated today'],
  ['long ago', 'en', '???'],
  [undefined, 'en', '???'],
])('%s in "%s" shows as "%s"', (date, lang, text) => expect(dates.toRelativeDateString(date, lang)).toBe(text));

// Half past midnight on New Year's Day in UTC is still the old year on devices west of it, so a
// local conversion would show there.
test('UTC dates are those of UTC on any device', () => {
  const newYear = Date.UTC(2025, 0, 1, 0, 30) / 1000;
  expect(dates.toUtcYearMonth(newYear)).toBe('2025-01');
  // an hour that clocks in many countries skip
  expect(dates.utcFormat(Date.UTC(2025, 2, 30, 2, 30) / 1000, 'yyyy-MM-dd HH:mm')).toBe('2025-03-30 02:30');
  expect(dates.localDateToUtc(new Date(2025, 0, 1, 0, 30))).toBe(newYear);
});

// Days are rounded, not cut off: 40 hours are 1.67 days and give 2, 11 hours are 0.46 and give 0.
test.each([
  [40, 2],
  [13, 1],
  [11, 0],
  [-13, -1],
])('%i hours ahead are %i days', (hours, days) =>
  expect(dates.toDaysRemaining(Date.now() / 1000 + hours * 3600)).toBe(days),
);

// Only the first eight hexadecimal digits count: 00000010 is 16.
test('reads the time out of an object id', () => expect(dates.objectIdToTimestamp('00000010ffff')).toBe(16));
