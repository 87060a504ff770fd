import { arrivingList } from './arrivingList';

const cards = [
  { id: '1', text: 'a },{"id": b', options: [{ id: 'x' }, { id: 'y' }] },
  { id: '2', linked: { id: '3', list: [{ id: 4 }, { id: 5 }] } },
  { id: '6', text: '–' },
];
const packs = [{ id: 7 }, { id: 8 }];

test('wherever the answer is cut, all of the list comes out of it in its order', () => {
  const bytes = new TextEncoder().encode(JSON.stringify({ data: { card: cards, pack: packs } }));
  for (let size = 1; size <= bytes.length; size++) {
    const { items, take, rest } = arrivingList('card');
    for (let at = 0; at < bytes.length; at += size) take(bytes.subarray(at, at + size));
    const { data } = JSON.parse(rest());
    expect({ ...data, card: [...items, ...data.card] }).toEqual({ card: cards, pack: packs });
  }
});

test('any other answer stays as it is', () => {
  const text = JSON.stringify({ errors: [{ id: 1 }, { id: 2 }] });
  const { take, rest } = arrivingList('card');
  take(new TextEncoder().encode(text));
  expect(rest()).toBe(text);
});
