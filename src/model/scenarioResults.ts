import type { ScenarioResult } from './campaign';
import { CUSTOM } from './cycles';
import type { Deck } from './deck';
import type { SingleCampaignModel } from './views';

/**
 * What investigators are owed, in campaigns that are kept by hand. Each result tells who has its experience and since
 * when, so a debt stays until it is settled, and comes back when the upgrade that settled it is deleted.
 */

const OWED = '';
/** They got the experience without a deck, and bring it along to one. */
export const WITHOUT_DECK = 'none';

/** For a new result. */
export const owedTo = (investigators: readonly string[]): ScenarioResult['upgrades'] =>
  Object.fromEntries(investigators.map((code) => [code, OWED]));

/** Where both sides of a change name the same scenario, they mean the same result. */
export const resultName = ({ scenario, scenarioCode }: ScenarioResult): string =>
  scenarioCode === CUSTOM ? scenario : scenarioCode;

/** A deck that is older than the version with the experience has lost it again. */
const isOwed = (taken: string, deck: Deck | undefined): boolean =>
  taken === OWED || (!!deck && Date.parse(deck.date_creation) < Date.parse(taken));

interface Debt {
  results: ScenarioResult[];
  xp: number;
}

/** `deck`: the latest version, if there is one. */
export function debtTo(
  campaign: Pick<SingleCampaignModel, 'guided' | 'scenarioResults' | 'getInvestigatorData'>,
  investigator: string,
  deck?: Deck,
): Debt {
  const { guided, scenarioResults } = campaign;
  const results = scenarioResults.filter(({ upgrades }, i) => {
    const taken = upgrades?.[investigator];
    // from an earlier release, or from before the investigator came
    return taken === undefined ? i === scenarioResults.length - 1 : isOwed(taken, deck);
  });
  const { availableXp = 0, spentXp = 0 } = campaign.getInvestigatorData(investigator);
  // a first version holds nothing that was earned
  const saved = guided || !deck || deck.previousDeckId ? 0 : Math.max(availableXp - spentXp, 0);
  return { results, xp: results.reduce((sum, { xp = 0 }) => sum + xp, saved) };
}

/** `taken`: when the deck version with the experience was made. */
export const settled =
  (debt: Debt, investigator: string, taken: string) =>
  (results: ScenarioResult[]): ScenarioResult[] => {
    const names = debt.results.map(resultName);
    return results.map((result) =>
      names.includes(resultName(result))
        ? { ...result, upgrades: { ...result.upgrades, [investigator]: taken } }
        : result,
    );
  };
