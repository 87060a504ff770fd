import type { GuideEffect, InvestigatorStatus } from '@/content/guides/effectTypes';
import type { InvestigatorGuideChoice } from '@/content/guides/inputTypes';
import type { InputStep } from '@/content/guides/stepTypes';
import { type Lookups, translate, translationContext } from '@/content/i18n/translate';

const DEFAULT_STATUSES: InvestigatorStatus[] = ['alive', 'resigned', 'physical', 'mental', 'eliminated'];

const ICONS: Record<InvestigatorStatus, string> = {
  alive: 'accept',
  resigned: 'resign',
  physical: 'physical',
  mental: 'mental',
  eliminated: 'dismiss',
  killed: 'physical',
  insane: 'mental',
};

function statusText(status: InvestigatorStatus, { translate }: Pick<Lookups, 'translate'>): string {
  switch (status) {
    case 'alive':
      return translate`Alive`;
    case 'resigned':
      return translate`Resigned`;
    case 'physical':
      return translate`Defeated: physical trauma`;
    case 'mental':
      return translate`Defeated: mental trauma`;
    case 'eliminated':
      return translate`Defeated: no trauma`;
    case 'killed':
      return translate`Killed`;
    case 'insane':
      return translate`Insane`;
  }
}

function selectedText(status: InvestigatorStatus, lookups: Pick<Lookups, 'translate'>): string {
  const { translate } = lookups;
  switch (status) {
    case 'physical':
      return translate`Physical trauma`;
    case 'mental':
      return translate`Mental trauma`;
    case 'eliminated':
      return translate`Defeated`;
    default:
      return statusText(status, lookups);
  }
}

function statusEffects(status: InvestigatorStatus): GuideEffect[] {
  const effects: GuideEffect[] = [
    {
      type: 'scenario_data',
      setting: 'investigator_status',
      investigator: '$input_value',
      investigator_status: status,
    },
  ];
  if (status === 'physical' || status === 'mental') {
    effects.push({
      type: 'trauma',
      investigator: '$input_value',
      physical: status === 'physical' ? 1 : 0,
      mental: status === 'mental' ? 1 : 0,
      hidden: true,
    });
  }
  if (status === 'killed' || status === 'insane') {
    effects.push({
      type: 'trauma',
      investigator: '$input_value',
      killed: status === 'killed',
      insane: status === 'insane',
      hidden: true,
    });
  }
  return effects;
}

/** The question how each investigator came out of a scenario. */
export function createInvestigatorStatusStep(id: string, statuses = DEFAULT_STATUSES): InputStep {
  const masculine = translationContext('masculine');
  const feminine = translationContext('feminine');
  const nonbinary = translationContext('nonbinary');
  const choice = (status: InvestigatorStatus): InvestigatorGuideChoice => ({
    id: status,
    icon: ICONS[status],
    text: statusText(status, { translate }),
    selected_text: selectedText(status, { translate }),
    selected_feminine_text: selectedText(status, feminine),
    selected_nonbinary_text: selectedText(status, nonbinary),
    masculine_text: statusText(status, masculine),
    feminine_text: statusText(status, feminine),
    nonbinary_text: statusText(status, nonbinary),
    effects: statusEffects(status),
  });
  return {
    id,
    type: 'input',
    text: translate`Status of investigators`,
    prompt_type: 'header',
    input: { type: 'investigator_choice', investigator: 'all', source: 'scenario', choices: statuses.map(choice) },
  };
}
