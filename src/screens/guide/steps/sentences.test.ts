/*
 * Pins the exact English that guide steps build from data, from plain lists of names to chaos
 * tokens, trauma, log entries, encounter sets, supplies and journeys. The text functions are
 * called directly with small literals, without drawing a step, so a changed comma or word order
 * fails here. The free note is the exception: its text goes through the card markup reader first,
 * because what counts there is how it is shown.
 */
import { stringList } from '@/components/guide/stringList';
import type { TraumaEffect } from '@/content/guides/effectTypes';
import { readCardText } from '@/ui/text/cardMarkup';
import { supplyText } from './conditions/conditionTexts';
import { chaosTokenText, freeNoteText, logEntryTexts, traumaText } from './effects/effectTexts';
import { alphabetized, encounterSetsText, travelText } from './stepTexts';

test.each([
  [[], ''],
  [['A'], 'A'],
  [['A', 'B'], 'A and B'],
  [['A', 'B', 'C'], 'A, B, and C'],
])('list of %j', (names, expected) => expect(stringList(names, ', ')).toBe(expected));

// Named tokens come out in brackets and numbers bare. Two are joined by "and", but three stand
// side by side with spaces.
test.each<[Parameters<typeof chaosTokenText>[0], string]>([
  [{ type: 'add_chaos_token', tokens: ['skull'] }, 'Add [skull] to the chaos bag.'],
  [{ type: 'remove_chaos_token', tokens: ['-2', '-3'] }, 'Remove -2 and -3 from the chaos bag.'],
  [{ type: 'add_chaos_token', tokens: ['+1', '0', 'skull'] }, 'Add +1 0 [skull] to the chaos bag.'],
])('tokens %j', (effect, expected) => expect(chaosTokenText(effect)).toBe(expected));

// A negative amount keeps its sign beside a positive one, but alone it turns into healing: -2
// reads "heals 2". Being driven insane replaces the amounts altogether.
test.each<[Partial<TraumaEffect>, string]>([
  [{ mental: 2, physical: -1 }, 'Ann suffers 2 mental and -1 physical trauma.'],
  [{ insane: true, mental: 1 }, 'Ann is driven <b>insane</b>.'],
  [{ mental: -2 }, 'Ann heals 2 mental trauma.'],
  [{ physical: 1 }, 'Ann suffers 1 physical trauma.'],
])('trauma %j', (effect, expected) =>
  expect(traumaText({ type: 'trauma', ...effect }, { name: 'Ann' })).toBe(expected),
);

// The same title, "Weather", is passed in each row, yet entries in campaign_notes must not mention
// it.
test.each([
  ['campaign_notes', false, 'it rained', 'record that <i>it rained</i>'],
  ['weather', false, 'rain', 'under "Weather", record <i>rain</i>.'],
  ['weather', true, 'It rained.', 'under "Weather", cross out <i>It rained.</i>'],
])('log entry in %s, crossed out %s', (section, cross_out, text, expected) => {
  expect(logEntryTexts({ section, cross_out }, { section: 'Weather', text }).text).toBe(
    `In your Campaign Log, ${expected}`,
  );
});

// Tags, asterisks, entities, brackets and "/n" would change the text if the markup reader took
// them as its own.
test.each(['<b>5 < 6', '</i>**a** &#60; &rarr;', '[Ann] met [[Bob]] at 3/n'])('the note %s shows as typed', (note) => {
  const [paragraph, ...others] = readCardText(freeNoteText(note), { links: false, bullets: true });
  // Skips the first piece, the lead-in; the second must be the italic node whose children join up
  // to the note, character for character.
  const [, italic] = paragraph?.text ?? [];
  expect(others).toEqual([]);
  expect(typeof italic === 'object' && italic.children.join('')).toBe(note);
});

test('encounter sets are named in the order asked for, with or without a name', () => {
  // The nameless set comes first because its sort key is "???", and a question mark sorts before
  // letters.
  const sets = [{ code: 'b', name: 'rats' }, { code: 'a', name: 'Ghouls' }, { code: 'x' }];
  expect(encounterSetsText({ aside: true }, alphabetized(sets, 'en'), ', ')).toBe(
    'Set the Missing Set Name, <i>Ghouls</i>, and <i>rats</i> encounter sets aside, out of play. These sets are indicated by the following icons:',
  );
});

test('those without a supply are sent on together', () => {
  expect(supplyText([{ name: 'A' }, { name: 'B' }], ', ', 'Rope', false, 'Scene 2')).toBe(
    'Since A and B do not have a Rope, they must read <b>Scene 2</b>.',
  );
});

// Transit is set here, but without a departure it must not bring in the sentence about travelling
// on.
test('a journey without a place of departure tells only its cost', () => {
  expect(travelText(undefined, 'Port', { time: 2, transit: true })).toBe('Mark 2 <b>time</b> in your Campaign Log.');
});
