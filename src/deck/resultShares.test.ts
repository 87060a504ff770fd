/*
 * Replays a row's steps for one investigator and compares what the latest deck is owed at the end:
 * experience and the number of results. The steps share three pieces of state: the campaign's
 * results, the line of deck versions and the experience saved without a deck. Earnings are worked
 * out anew from these at each upgrade and once more after the last step, so the order of the steps
 * decides the outcome.
 */
import { expect, test } from 'vitest';
import type { ScenarioResult, TraumaAndCardData } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { owedTo, settled } from '@/model/scenarioResults';
import type { LatestDeckModel } from '@/model/views';
import { newLocalDeck, upgradeLocalDeck } from './localDeck';
import { earningsByHand, openXp, resultsIn } from './resultShares';
import { owedShare, type Share, takenAfter, withShare, XP } from './share';

/** Numbers are results with that much experience. */
type Step =
  | number
  | 'interlude'
  | 'old result'
  | 'played'
  | 'upgrade'
  | 'delete'
  | 'deck'
  | 'old deck'
  | 'without deck'
  | 'correct';

test.each<[string, Step[], xp: number, results: number]>([
  ['a scenario', ['deck', 3], 3, 1],
  ['one whose experience is in the deck', ['deck', 3, 'upgrade'], 0, 0],
  ['two in one evening', ['deck', 2, 3], 5, 2],
  ['a scenario before an interlude', ['deck', 3, 'interlude'], 3, 2],
  ['one whose upgrade was deleted', ['deck', 2, 'upgrade', 3, 'upgrade', 'delete'], 3, 1],
  ['two whose upgrades were deleted', ['deck', 2, 'upgrade', 3, 'upgrade', 'delete', 'delete'], 5, 2],
  ['what the deck before it hasn’t got', ['deck', 2, 'upgrade', 3, 'deck'], 3, 1],
  ['what was saved without a deck', [4, 'without deck', 2, 'without deck', 'deck'], 6, 2],
  ['what nobody saved without a deck', [4, 'without deck', 2, 'old deck'], 6, 2],
  ['what a correction adds', ['deck', 4, 'upgrade', 'correct'], 1, 0],
  ['the last result of an earlier release', ['deck', 'old result', 'old result'], 1, 1],
  ['what an earlier release left out', ['deck', 'played', 'played'], 2, 2],
  ['nothing that an earlier release gave', ['old result', 'old deck'], 0, 0],
])('a deck is owed %s', (_, steps, xp, count) => {
  let results: ScenarioResult[] = [];
  let versions: Deck[] = [];
  const data: TraumaAndCardData = {};
  const campaign = () => ({ uuid: 'campaign', scenarioResults: results, getInvestigatorData: () => data });
  const previousOf = ({ previousDeckId }: Deck) => versions.find(({ uuid }) => uuid === previousDeckId?.uuid);
  const deck = () => versions.at(-1) as Deck;
  const earnings = () => earningsByHand(campaign(), { investigator: 'ann', deck: deck() } as LatestDeckModel);
  const mark = (taken: Share) => ({ ...deck(), meta: withShare(deck(), 'campaign', '', taken) });
  const add = (result: Partial<ScenarioResult>) => {
    results = [...results, { scenario: 'A', scenarioCode: `${results.length}`, resolution: 'R1', ...result }];
  };
  steps.forEach((step, day) => {
    const stamp = { uuid: `${day}`, now: new Date(day) };
    const upgrade = (given: number) => versions.push(upgradeLocalDeck(deck(), given, [], stamp).upgradedDeck);
    // With `upgrades` a result says who was there; the two kinds below that lack it count as
    // coming from an earlier release.
    if (typeof step === 'number') add({ xp: step, upgrades: owedTo(['ann']) });
    if (step === 'interlude') add({ xp: 0, upgrades: owedTo(['ann']) });
    if (step === 'old result') add({ xp: 1, playedDecks: ['before'] });
    if (step === 'played') add({ xp: 1, playedDecks: [deck().uuid ?? ''] });
    if (step.toString().endsWith('deck') && step !== 'without deck')
      versions = [newLocalDeck({ name: 'D', investigatorCode: 'ann', slots: {} }, stamp)];
    if (step === 'old deck') upgrade(1);
    if (step === 'delete') versions.pop();
    if (step === 'correct') results = results.map((result) => ({ ...result, xp: (result.xp ?? 0) + 1 }));
    if (step === 'upgrade') {
      const all = earnings();
      // For a deck without an entry, settled results count as had. Writing down the earlier share
      // first lets deleted upgrades be owed again: with those of 2 and 3 both gone, the entry left
      // says 0 of 5, so 5 is owed.
      if (!deck().meta) versions = [mark(all.before)];
      upgrade(owedShare(deck(), all, previousOf)[XP] ?? 0);
      // Comes after the push, so that the entry names the new version. Under the old one's id the
      // upgrade would look unfinished, and its experience would be counted as given on top.
      versions.splice(-1, 1, mark(takenAfter(deck(), all, previousOf)));
      results = settled('ann', 'deck')(results);
    }
    if (step === 'without deck') {
      // Has to read the open results before the next line closes them. From then on their
      // experience counts through `availableXp` alone: 4 and later 2 make 6, while both results
      // are still owed by name.
      data.availableXp = (data.availableXp ?? 0) + openXp(campaign(), 'ann');
      results = settled('ann', 'none')(results);
    }
  });
  const owed = owedShare(deck(), earnings(), previousOf);
  expect([owed[XP] ?? 0, resultsIn(owed, campaign()).length]).toEqual([xp, count]);
});
