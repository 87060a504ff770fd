import { expect, test } from 'vitest';
import { campaignScenarios } from '@/model/catalogue';
import { makeCard, makePack } from '../../../../test/cards';
import { offeredScenarios } from './results';

const card = (name: string, pack_code: string, position: number) =>
  makeCard(`${position}`, { real_name: name, encounter_code: name.toLowerCase(), pack_code, position });
const sources = {
  scenarioCards: [card('Late', 'own', 9), card('Early', 'own', 1), card('Fair', 'side', 2), card('Fair', 'side', 3)],
  cyclePacks: [makePack('own', 1)],
  standalonePacks: [makePack('side', 70)],
};

test.each([
  ['core', ['torch'], ['The Midnight Masks', 'The Devourer Below', 'Fair']],
  ['core', ['torch', 'fair'], ['The Midnight Masks', 'The Devourer Below']],
  ['unlisted', [], ['Early', 'Late', 'Fair']],
])('%s after %j offers %j', (cycle, played, names) => {
  const results = played.map((scenarioCode) => ({ scenario: '', scenarioCode, resolution: 'R1' }));
  const offered = offeredScenarios({ ...sources, catalogue: campaignScenarios(cycle) }, results);
  expect(offered.map(({ name }) => name)).toEqual(names);
});
