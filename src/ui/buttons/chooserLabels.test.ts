/*
 * Checks the way from stored values to texts and back, including a value without a text and a text
 * without a value.
 */
import { labelsOf, valuesOf } from './chooserLabels';

const names = { Charm: 'Talisman', Relic: 'Talisman', Tool: 'Werkzeug' };

test('a text that stands for two values is offered once and chooses both', () => {
  const stored = ['Charm', 'Odd', 'Relic', 'Tool'];
  expect(labelsOf(stored, names)).toEqual(['Talisman', 'Odd', 'Werkzeug']);
  expect(valuesOf(['Odd', 'Talisman', 'gone'], stored, names)).toEqual(['Odd', 'Charm', 'Relic', 'gone']);
});
