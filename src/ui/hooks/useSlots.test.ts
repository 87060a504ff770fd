/*
 * Runs the reducer alone on one starting map, with and without zeros kept. A `max` of 0 counts as
 * none, so cat goes from 2 to 3, and with `keepZero` a missing card can go down to -1.
 */
import { changeSlots, type SlotsChange } from './useSlots';

const NOW = { dog: 1, cat: 2 };
test.each<[SlotsChange, object, keepZero?: boolean]>([
  [
    { type: 'set-slot', code: 'rat', value: 3 },
    { ...NOW, rat: 3 },
  ],
  [{ type: 'set-slot', code: 'dog', value: 0 }, { cat: 2 }],
  [{ type: 'set-slot', code: 'dog', value: 0 }, { dog: 0, cat: 2 }, true],
  [{ type: 'inc-slot', code: 'cat', max: 2 }, NOW],
  [
    { type: 'inc-slot', code: 'cat', max: 0 },
    { dog: 1, cat: 3 },
  ],
  [{ type: 'dec-slot', code: 'dog' }, { cat: 2 }],
  [{ type: 'dec-slot', code: 'rat' }, { ...NOW, rat: -1 }, true],
  [{ type: 'sync', slots: { rat: 1 } }, { rat: 1 }],
  [{ type: 'clear' }, { first: 1 }],
])('%o gives %o', (change, slots, keepZero = false) => {
  expect(changeSlots(NOW, { first: 1 }, keepZero, change)).toEqual(slots);
});
