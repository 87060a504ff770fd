import { startingBag } from '@/content/catalogue/bags';
import { entryOf } from '@/content/catalogue/entryOf';
import { logTitles } from '@/content/catalogue/logSections';
import { campaignTitles } from '@/content/catalogue/names';
import { type CycleScenario, cycleScenarios } from '@/content/catalogue/scenarios';
import { translate } from '@/content/i18n/translate';
import type { CampaignLogTemplate, CampaignNotes, ScenarioResult } from './campaign';
import type { Card } from './card';
import type { ChaosBag } from './chaosBag';
import { CUSTOM, CUSTOM_CAMPAIGNS, type CycleCode, GOB, TDE, TDEA, TDEB } from './cycles';

/** What the app knows of each cycle, in the language of the moment. */

/** Nothing for a custom campaign and for an unknown code. */
export const campaignName = (cycleCode: string): string | undefined =>
  entryOf(campaignTitles(translate) satisfies Record<CycleCode, string>, cycleCode);

/** By cycle code, as the list of campaigns spells them. */
export const campaignNames = (): Record<string, string> => ({
  ...campaignTitles(translate),
  core: translate`The Night of the Zealot`,
  ptc: translate`The Path to Carcosa`,
  zce: translate`The Crown of Egil`,
  rttic: translate`The (Unofficial) Return to The Innsmouth Conspiracy`,
});

export function campaignDescription(cycleCode: string): string | undefined {
  switch (cycleCode) {
    case TDE:
      return translate`Campaign A and Campaign B\nEight-part campaign`;
    case TDEA:
      return translate`Campaign A\nFour-part campaign`;
    case TDEB:
      return translate`Campaign B\nFour-part campaign`;
    case GOB:
      return translate`Two-part campaign variant`;
    default: {
      const author = translate`the community`;
      const fanMade = (CUSTOM_CAMPAIGNS as readonly string[]).includes(cycleCode);
      return fanMade ? translate`Fan-made campaign by ${author}` : undefined;
    }
  }
}

const COLOR_KEYS = {
  core: 'core',
  rtnotz: 'core',
  dwl: 'dwl',
  rtdwl: 'dwl',
  ptc: 'ptc',
  rtptc: 'ptc',
  tfa: 'tfa',
  rttfa: 'tfa',
  tcu: 'tcu',
  rttcu: 'tcu',
  tde: 'tde',
  tdea: 'tde',
  tdeb: 'tde',
  tic: 'tic',
  eoe: 'eoe',
  tskc: 'tsk',
  fhv: 'gob',
  gob: 'gob',
  fof: 'tic',
  zdm: 'tde',
  zaw: 'tfa',
  zce: 'dwl',
  zcp: 'tic',
  zcf: 'dwl',
  zhod: 'tsk',
  rttic: 'tic',
  trial: 'tic',
  standalone: 'standalone',
  custom: 'core',
} as const satisfies Record<CycleCode, string> & Record<string, string>;
type ColorKey = (typeof COLOR_KEYS)[keyof typeof COLOR_KEYS];

/** The cycle's colour among those of a theme. */
export function campaignColor(
  cycleCode: string | undefined,
  colors: { campaign: Record<ColorKey, string> },
): string | undefined {
  const key = entryOf<ColorKey>(COLOR_KEYS, cycleCode ?? '');
  return key && colors.campaign[key];
}

export function difficultyString(difficulty: string | undefined): string {
  switch (difficulty) {
    case 'easy':
      return translate`Easy`;
    case 'standard':
      return translate`Standard`;
    case 'hard':
      return translate`Hard`;
    case 'expert':
      return translate`Expert`;
    default:
      return 'Unknown';
  }
}

export const campaignScenarios = (cycleCode: string): CycleScenario[] => cycleScenarios(cycleCode, translate);

/** Nothing for an unknown difficulty; an unknown cycle has the bags of the core set. */
export const getChaosBag = (cycleCode: string, difficulty: string): ChaosBag | undefined =>
  startingBag(cycleCode, difficulty);

export const getCampaignLog = (cycleCode: string): CampaignLogTemplate => logTitles(cycleCode, translate);

function retitled<T extends { title: string; custom?: boolean }>(entries: T[] | undefined, titles: string[] = []) {
  const own = entries?.filter(({ custom }) => !custom) ?? [];
  // a log with others than the cycle's was not begun by this app
  if (own.length !== titles.length) return entries;
  return entries?.map((entry) =>
    entry.custom ? entry : { ...entry, title: titles[own.indexOf(entry)] ?? entry.title },
  );
}

/** Whoever began the log may use another language. What the user named keeps its name. */
export function withOwnTitles(cycleCode = CUSTOM, notes: CampaignNotes): CampaignNotes {
  if (cycleCode === CUSTOM) return notes;
  const { sections, counts, investigatorSections, investigatorCounts } = getCampaignLog(cycleCode);
  return {
    sections: retitled(notes.sections, sections),
    counts: retitled(notes.counts, counts),
    investigatorNotes: {
      sections: retitled(notes.investigatorNotes?.sections, investigatorSections),
      counts: retitled(notes.investigatorNotes?.counts, investigatorCounts),
    },
  };
}

const codesOf = ({ code, legacy_codes = [] }: CycleScenario) => [code, ...legacy_codes];

/**
 * Which of the scenarios have a result. One that was typed in as a custom scenario counts by its name, and for a single
 * scenario: several may share the name.
 */
export function completedScenario(
  results: readonly ScenarioResult[],
  scenarios: readonly CycleScenario[],
): (scenario: CycleScenario) => boolean {
  const codes = new Set(results.map(({ scenarioCode }) => scenarioCode));
  const completed = new Set(scenarios.filter((one) => codesOf(one).some((code) => codes.has(code))));
  const known = new Set(scenarios.flatMap(codesOf));
  for (const { scenario, scenarioCode } of results) {
    const typed = !known.has(scenarioCode) && scenarios.find((one) => one.name === scenario && !completed.has(one));
    if (typed) completed.add(typed);
  }
  return (scenario) => completed.has(scenario);
}

/** Who recorded a result may use another language. Nothing for a scenario that isn't the cycle's own. */
export function ownScenarioName(cycleCode = '', { scenarioCode }: ScenarioResult): string | undefined {
  const own = (cycleCode === TDE ? [TDEA, TDEB] : [cycleCode]).flatMap(campaignScenarios);
  return own.find((one) => codesOf(one).includes(scenarioCode))?.name;
}

/** A standalone scenario is recorded by the encounter set of its scenario card. */
export const scenarioFromCard = ({
  encounter_code,
  renderName,
  pack_code,
}: Pick<Card, 'encounter_code' | 'renderName' | 'pack_code'>): CycleScenario | null =>
  encounter_code ? { name: renderName, code: encounter_code, pack_code } : null;
