/*
 * Feeds `arrivingList` encoded answers in pieces, then hands `whole` the list parsed from `rest()`
 * and compares the result with what was encoded.
 */
import { arrivingList } from './arrivingList';

const cards = [
  { id: '1', text: 'a },{"id": b', linked: null, options: [{ id: 'x' }, { id: 'y', text: 'z' }] },
  { id: '2', text: null, linked: { id: '3', list: [{ id: 4 }, { id: 5 }] }, options: null },
  { id: '6', text: '–', linked: null, options: null },
];
const packs = [{ id: 7 }, { id: 8 }];

test('wherever the answer is cut, all of the list comes out of it in its order', () => {
  const bytes = new TextEncoder().encode(JSON.stringify({ data: { card: cards, pack: packs } }));
  // Size 1 splits the three bytes of the dash. Some cuts fall after the `},{"id":` between two
  // `options`, which must not end a card.
  for (let size = 1; size <= bytes.length; size++) {
    const { gathering, whole } = arrivingList('card');
    for (let at = 0; at < bytes.length; at += size) gathering.take(bytes.subarray(at, at + size));
    const { data } = JSON.parse(gathering.rest());
    expect({ ...data, card: whole(data.card) }).toEqual({ card: cards, pack: packs });
  }
});

test('what is left from an earlier piece isn’t read as more of the answer', () => {
  const alike = [{ id: 1 }, { id: 2 }, { id: 3 }];
  const text = JSON.stringify({ data: { card: alike, pack: packs } });
  const [within, end] = [text.indexOf('3'), text.indexOf('],"pack')];
  const { gathering, whole } = arrivingList('card');
  // The first piece yields items 1 and 2 and moves `{"id":` to the front. `3}` then overwrites
  // `1}`, just before a stale `,{"id":` that would pass for a separator if the search went beyond
  // `used`.
  for (const piece of [text.slice(0, within), text.slice(within, end), text.slice(end)])
    gathering.take(new TextEncoder().encode(piece));
  expect(whole(JSON.parse(gathering.rest()).data.card)).toEqual(alike);
});

test('any other answer stays as it is', () => {
  // Holds the separator but not the expected head, so `take` only appends.
  const text = JSON.stringify({ errors: [{ id: 1 }, { id: 2 }] });
  const { gathering } = arrivingList('card');
  gathering.take(new TextEncoder().encode(text));
  expect(gathering.rest()).toBe(text);
});
