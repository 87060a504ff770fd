/*
 * Checks which codes are asked for around an index. At 50 the near codes are 40 to 59; some are
 * missing, so all gaps from 30 to 79 are wanted.
 */
import { codesToLoad } from './codesToLoad';

const codes = Array.from({ length: 100 }, (_, i) => `${i}`);
/**
 * Both ends are included, unlike with `slice`.
 */
const range = (from: number, to: number) => codes.slice(from, to + 1);

test.each([
  {
    name: 'reaches further than what was missing',
    known: range(45, 55),
    index: 50,
    asked: [...range(30, 44), ...range(56, 79)],
  },
  { name: 'asks for nothing while the near cards are there', known: range(30, 79), index: 60, asked: [] },
  { name: 'stops at the last card', known: [], index: 99, asked: range(79, 99) },
  { name: 'starts at the first card', known: range(0, 5), index: 0, asked: range(6, 29) },
])('$name', ({ known, index, asked }) => {
  expect(codesToLoad(codes, index, (code) => known.includes(code))).toEqual(asked);
});
