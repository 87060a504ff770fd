import english from './en';
import type { ChaosTokenEntry, ChaosTokenTable } from './types';

/** Languages without a table of their own get the English one. */
export const loadAllChaosTokens = (_lang: string): ChaosTokenTable => english;

/** By the scenario's id, failing that by the code of its reference card. Nothing where the effects aren't listed. */
export function loadChaosTokens(lang: string, code?: string, scenarioId?: string): ChaosTokenEntry | undefined {
  const table = loadAllChaosTokens(lang);
  const entry = table.find((one) => one.scenario === scenarioId) ?? table.find((one) => one.code === code);
  return entry?.standard ? entry : undefined;
}
