import type { ScenarioResult } from '@/model/campaign';
import { getDeckId } from '@/model/deck';
import { hasWithoutDeck, isOpen, resultName, wasThere } from '@/model/scenarioResults';
import type { LatestDeckModel, SingleCampaignModel } from '@/model/views';
import { type Earnings, RESULT, type Share, XP } from './share';

/** What a campaign that is kept by hand has given its investigators. Their story cards the players choose themselves. */

type Campaign = Pick<SingleCampaignModel, 'uuid' | 'scenarioResults' | 'getInvestigatorData'>;

/** Of an earlier release: it doesn't say who was there. */
const isOld = ({ upgrades }: ScenarioResult) => !upgrades;

function sumOf(investigator: string, results: readonly ScenarioResult[], saved: number): Share {
  const share: Record<string, number> = { [XP]: saved };
  for (const result of results) {
    const name = `${RESULT}${resultName(result)}`;
    share[name] = (share[name] ?? 0) + 1;
    if (!hasWithoutDeck(result, investigator)) share[XP] = (share[XP] ?? 0) + (result.xp ?? 0);
  }
  return share;
}

/** What an investigator brings to a deck. */
export function earningsByHand(campaign: Campaign, { deck, investigator }: LatestDeckModel): Earnings {
  const { uuid, scenarioResults } = campaign;
  const { availableXp = 0, spentXp = 0 } = campaign.getInvestigatorData(investigator);
  const counts = (result: ScenarioResult) => isOld(result) || wasThere(result, investigator);
  const { uuid: version } = getDeckId(deck);
  const isHad = (result: ScenarioResult) =>
    isOld(result)
      ? // a version that played it hasn't been upgraded since
        !result.playedDecks?.includes(version) &&
        (result !== scenarioResults.at(-1) || (!!result.playedDecks && !!deck.previousDeckId))
      : !isOpen(result, investigator) && !hasWithoutDeck(result, investigator);
  const all = scenarioResults.filter(counts);
  const isOldDeck = !!deck.previousDeckId && scenarioResults.some(isOld);
  return {
    campaign: uuid,
    earned: sumOf(investigator, all, availableXp),
    // of an earlier release, chosen later, or in another deck's place
    before: sumOf(investigator, all.filter(isHad), isOldDeck ? availableXp : spentXp),
  };
}

/** Without a deck: what nobody has noted yet. */
export const openXp = ({ scenarioResults }: Pick<Campaign, 'scenarioResults'>, investigator: string): number =>
  scenarioResults.reduce((sum, result) => (isOpen(result, investigator) ? sum + (result.xp ?? 0) : sum), 0);

/** The scenarios whose cards a share is about; of several with one name the last ones. */
export function resultsIn(share: Share, { scenarioResults }: Pick<Campaign, 'scenarioResults'>): ScenarioResult[] {
  const left = { ...share };
  const found = [...scenarioResults].reverse().filter((result) => {
    const name = `${RESULT}${resultName(result)}`;
    left[name] = (left[name] ?? 0) - 1;
    return (left[name] ?? 0) >= 0;
  });
  return found.reverse();
}
