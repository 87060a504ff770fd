/*
 * Checks how colours are read and written, and that missing parts of a path are created.
 */
import { colorizeLottie } from './colorizeLottie';

test('writes colours into a copy and keeps alpha', () => {
  const document = { layers: [{ c: { k: [0.5, 0.5, 0.5, 0.8] } }] };
  const path = 'layers.0.c.k';
  const colored = (color?: string) => colorizeLottie(document, { [path]: color }).layers[0]?.c.k;
  // Hex 24 is 36, and 36 / 255 rounds to 0.14; the fourth number is left alone.
  expect(colored('#24303C')).toEqual([0.14, 0.19, 0.24, 0.8]);
  expect(colored('#fff')).toEqual([1, 1, 1, 0.8]);
  expect(colored('rgb(128, 0, 255)')).toEqual([0.5, 0, 1, 0.8]);
  expect(colored('no colour')).toEqual([0, 0, 0, 0.8]);
  expect(colored(undefined)).toEqual([0.5, 0.5, 0.5, 0.8]);
  expect(document.layers[0]?.c.k).toEqual([0.5, 0.5, 0.5, 0.8]);
});

test('makes missing steps', () => {
  // The numeric step `1` makes `a` a list, whose place 0 stays empty.
  expect(colorizeLottie({}, { 'a.1.k': '#ffffff' })).toEqual({ a: [undefined, { k: [1, 1, 1] }] });
});
