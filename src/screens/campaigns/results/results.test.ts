/*
 * Checks which scenarios are offered after which results, with the catalogue's own cycles and a
 * few made-up cards, and how a corrected result finds its place in a list that may have changed.
 */
import { expect, test } from 'vitest';
import { campaignScenarios } from '@/model/catalogue';
import { makeCard, makePack } from '../../../../test/cards';
import { offeredScenarios, replaceResult } from './results';

const card = (name: string, pack_code: string, position: number) =>
  makeCard(`${position}`, { real_name: name, encounter_code: name.toLowerCase(), pack_code, position });
/**
 * "Late" stands before "Early" so that only sorting by position can put them right, and "Fair" has
 * two cards but must be offered once.
 */
const sources = {
  scenarioCards: [card('Late', 'own', 9), card('Early', 'own', 1), card('Fair', 'side', 2), card('Fair', 'side', 3)],
  cyclePacks: [makePack('own', 1)],
  standalonePacks: [makePack('side', 70)],
};

/** All of their campaign but a scenario that is played three times. */
const PEAKS = campaignScenarios('eoe').flatMap(({ name, code }) => (name === 'Fatal Mirage' ? [] : code));

// With "eoe", two of three rounds of Fatal Mirage still leave it on offer. The unlisted cycle has
// no catalogue, so its scenarios come from the cards of its pack.
test.each([
  ['core', ['torch'], ['The Midnight Masks', 'The Devourer Below', 'Fair']],
  ['core', ['torch', 'fair'], ['The Midnight Masks', 'The Devourer Below']],
  ['eoe', [...PEAKS, 'fatal_mirage', 'fatal_mirage_2'], ['Fatal Mirage', 'Fair']],
  ['eoe', PEAKS, ['Fatal Mirage', 'Fair']],
  ['unlisted', [], ['Early', 'Late', 'Fair']],
])('%s after %j offers %j', (cycle, played, names) => {
  const results = played.map((scenarioCode) => ({ scenario: '', scenarioCode, resolution: 'R1' }));
  const offered = offeredScenarios({ ...sources, catalogue: campaignScenarios(cycle) }, results);
  expect(offered.map(({ name }) => name)).toEqual(names);
});

test("correcting a result overwrites none of a friend's", () => {
  const result = (scenarioCode: string, xp = 0) => ({ scenario: 'S', scenarioCode, resolution: 'R', xp });
  // Corrects 0 XP to 2 at index 1. Below, the old result is found there, then at index 2, then
  // nowhere, in which case the corrected one is appended.
  const correct = replaceResult(1, result('b'), result('b', 2));
  expect(correct([result('a'), result('b')])).toEqual([result('a'), result('b', 2)]);
  expect(correct([result('a'), result('c'), result('b')])).toEqual([result('a'), result('c'), result('b', 2)]);
  expect(correct([result('a'), result('c')])).toEqual([result('a'), result('c'), result('b', 2)]);
});
