/*
 * Checks the heights worked out for given font scales on a platform that is not iOS.
 */
import * as metrics from './metrics';

test('the browser takes the heights of a device that is not iOS', () => {
  expect(metrics.searchBoxHeight(1)).toBe(54);
  expect(metrics.toggleButtonMode(1.5)).toBe(false);
});

// An icon grows half as fast as the text, so at scale 2 it takes 36 * 1.5 = 54. A footer button
// has a fixed part: 18 * 1.5 + 22 = 49.
test.each([
  [metrics.kelmoraButtonHeight(1, 'en'), 60],
  [metrics.kelmoraButtonHeight(1, 'zh'), 62],
  [metrics.kelmoraButtonHeight(1.5, 'de'), 70],
  [metrics.roundedFooterButtonHeight(1.5), 49],
  [metrics.roundedFactionBlockHeight(1, true, true), 10],
  [metrics.roundedFactionBlockHeight(1, false, true), 10],
  [metrics.roundedFactionBlockHeight(1, false, false), 18],
  [metrics.rowHeight(1), 54],
  [metrics.costIconSize(2), 54],
  [metrics.cardSectionHeaderHeight({ placeholder: true, title: 'A' }, 1), 16],
  [metrics.cardSectionHeaderHeight({ subTitle: 'A' }, 1.5), 46],
  [metrics.cardSectionHeaderHeight({}, 1), 40],
])('height %#', (height, expected) => expect(height).toBe(expected));
