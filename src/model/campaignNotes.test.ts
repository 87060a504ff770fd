/*
 * Checks the changes to the hand-kept log by applying them to plain values, without a store. Each
 * change is a function of the newest notes, so a test can play edits from several devices by
 * running them one after another.
 */
import { expect, test } from 'vitest';
import type { CampaignNotes } from './campaign';
import {
  addSection,
  appendNote,
  changeInvestigatorSection,
  replaceNote,
  setCount,
  setInvestigatorCount,
} from './campaignNotes';

// The index is tried first, or the second of two equal notes would change the first. In the
// "meanwhile" cases index 1 holds "c", so "b" is searched for, and its new text goes to the end
// when it is gone.
test.each([
  ['in place', ['a', 'b'], replaceNote(1, 'b', '~b'), ['a', '~b']],
  ['emptied, it goes', ['a', 'b', 'c'], replaceNote(1, 'b', ''), ['a', 'c']],
  ['the second of two equal ones', ['a', 'a'], replaceNote(1, 'a', 'x'), ['a', 'x']],
  ['moved up meanwhile', ['b', 'c'], replaceNote(1, 'b', 'x'), ['x', 'c']],
  ['removed meanwhile', ['a', 'c'], replaceNote(1, 'b', 'x'), ['a', 'c', 'x']],
  ['an empty one is never added', ['a'], appendNote(''), ['a']],
])('a note is edited: %s', (_, before, change, after) => expect(change(before)).toEqual(after));

test('counts of friends go together', () => {
  // The sections come first, as a change to an index that isn't there does nothing. The last
  // change takes 5 from a count of 3, and -2 becomes 0.
  const changes = [
    addSection('Doom', true, false),
    addSection('Doubt', true, true),
    ...[2, 1].flatMap((count) => [setCount(0, count, 0), setInvestigatorCount('01001', 0, count)]),
    setCount(0, 0, 5),
  ];
  const { counts, investigatorNotes } = changes.reduce<CampaignNotes>((notes, change) => change(notes), {});
  expect([counts?.[0]?.count, investigatorNotes?.counts?.[0]?.counts]).toEqual([0, { '01001': 3 }]);
});

test('sections of each kind are added to an empty log', () => {
  // Each kind has its own list, so index 0 fits all of them.
  const changes = [
    addSection('Notes', false, false),
    addSection('Doom', true, false),
    addSection('Supplies', false, true),
    addSection('Doubt', true, true),
    setInvestigatorCount('01001', 0, 2),
    changeInvestigatorSection('01001', 0, appendNote('rope')),
    changeInvestigatorSection('01002', 0, appendNote('torch')),
  ];
  expect(changes.reduce((notes, change) => change(notes), {})).toEqual({
    sections: [{ title: 'Notes', notes: [], custom: true }],
    counts: [{ title: 'Doom', count: 0, custom: true }],
    investigatorNotes: {
      sections: [{ title: 'Supplies', notes: { '01001': ['rope'], '01002': ['torch'] }, custom: true }],
      counts: [{ title: 'Doubt', counts: { '01001': 2 }, custom: true }],
    },
  });
});
