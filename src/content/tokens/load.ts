import { typeset } from '@/content/i18n/catalog';
import { type TextTable, translated } from '@/content/i18n/translated';
import de from './de.json';
import english from './en';
import es from './es.json';
import fr from './fr.json';
import it from './it.json';
import ko from './ko.json';
import pl from './pl.json';
import pt from './pt.json';
import ru from './ru.json';
import type { ChaosTokenEntry, ChaosTokenTable } from './types';
import zh from './zh.json';

/** A dozen lines each, so they come with the screen that reads them. */
export const TOKEN_PROMPTS = new Map<string, TextTable>(Object.entries({ de, es, fr, it, ko, pl, pt, ru, zh }));
const tables = new Map<string, ChaosTokenTable>();

/** Languages without a table of their own get the English one. */
export function loadAllChaosTokens(lang: string): ChaosTokenTable {
  const prompts = TOKEN_PROMPTS.get(lang);
  if (prompts && !tables.has(lang)) tables.set(lang, translated(english, typeset(prompts, lang)));
  return tables.get(lang) ?? english;
}

/** By the scenario's id, failing that by the code of its reference card. Nothing where the effects aren't listed. */
export function loadChaosTokens(lang: string, code?: string, scenarioId?: string): ChaosTokenEntry | undefined {
  const table = loadAllChaosTokens(lang);
  const entry = table.find((one) => one.scenario === scenarioId) ?? table.find((one) => one.code === code);
  return entry?.standard ? entry : undefined;
}
