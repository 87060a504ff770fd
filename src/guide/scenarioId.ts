/** The campaign's setup, played like a scenario of its own. */
export const CAMPAIGN_SETUP_ID = '$campaign_setup';

/**
 * An encoded id names one pass of a scenario, and answers are recorded under it: the script's id, for a replay followed
 * by "#" and the replay's number. Steps that repeat are named alike.
 */
export interface ParsedScenarioId {
  encodedScenarioId: string;
  scenarioId: string;
  replayAttempt?: number;
}

/** Splits "id#2" into its base id and its number; later "#" are ignored. */
export function splitRepetition(id: string): { baseId: string; repetition?: number } {
  const [baseId = '', repetition] = id.split('#');
  return repetition === undefined ? { baseId } : { baseId, repetition: Number.parseInt(repetition, 10) };
}

export function parseScenarioId(encodedScenarioId: string): ParsedScenarioId {
  const { baseId, repetition } = splitRepetition(encodedScenarioId);
  return { encodedScenarioId, scenarioId: baseId, replayAttempt: repetition };
}
