import type { ScenarioResult } from './campaign';
import { CUSTOM } from './cycles';

/** What the results of a campaign that is kept by hand say of each investigator who was there. */

/** Nobody has taken the experience yet. */
const OPEN = '';
/** They have it without a deck, and bring it along to one. */
const WITHOUT_DECK = 'none';
/** It went into a deck. Which one, that deck itself tells; this is for another one in its place. */
const IN_DECK = 'deck';
type Taken = typeof WITHOUT_DECK | typeof IN_DECK;

/** For a new result. */
export const owedTo = (investigators: readonly string[]): ScenarioResult['upgrades'] =>
  Object.fromEntries(investigators.map((code) => [code, OPEN]));

export const wasThere = ({ upgrades }: ScenarioResult, investigator: string) => upgrades?.[investigator] !== undefined;
export const isOpen = ({ upgrades }: ScenarioResult, investigator: string) => upgrades?.[investigator] === OPEN;
export const hasWithoutDeck = ({ upgrades }: ScenarioResult, investigator: string) =>
  upgrades?.[investigator] === WITHOUT_DECK;

/** Where both sides of a change name the same scenario, they mean the same result. */
export const resultName = ({ scenario, scenarioCode }: ScenarioResult): string =>
  scenarioCode === CUSTOM ? scenario : scenarioCode;

/** Whatever was open is taken. */
export const settled =
  (investigator: string, taken: Taken) =>
  (results: ScenarioResult[]): ScenarioResult[] =>
    results.map((result) =>
      isOpen(result, investigator) ? { ...result, upgrades: { ...result.upgrades, [investigator]: taken } } : result,
    );
