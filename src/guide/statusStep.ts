/*
 * Makes the question that records how investigators left a scenario. createInvestigatorStatusStep
 * turns each status it is given into a choice with an icon, texts and the effects from
 * statusEffects. The texts are built once in plain form and once for each of three genders, then
 * picked by status, so a choice carries its forms with it. Its effects write the status and, where
 * one follows from it, the trauma.
 */
import type { GuideEffect, InvestigatorStatus } from '@/content/guides/effectTypes';
import type { InvestigatorGuideChoice } from '@/content/guides/inputTypes';
import type { InputStep } from '@/content/guides/stepTypes';
import { genderContext, translate } from '@/content/i18n/translate';

/**
 * killed and insane are not offered by default; a caller that needs them passes its own list. The
 * order here is the order of the choices.
 */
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

/** A status reads as it was offered unless it has a shorter text for when it is selected. */
type StatusTexts = Record<InvestigatorStatus, { offered: string; selected?: string }>;

/**
 * A function and not a constant, so translate runs when a step is made and not when the module
 * loads.
 */
const plainTexts = (): StatusTexts => ({
  alive: { offered: translate`Alive` },
  resigned: { offered: translate`Resigned` },
  physical: { offered: translate`Defeated: physical trauma`, selected: translate`Physical trauma` },
  mental: { offered: translate`Defeated: mental trauma`, selected: translate`Mental trauma` },
  eliminated: { offered: translate`Defeated: no trauma`, selected: translate`Defeated` },
  killed: { offered: translate`Killed` },
  insane: { offered: translate`Insane` },
});

/** Written out again, since a text gets into a context of the catalogs only where that context is named with it. */
const genderedTexts = (gender: string): StatusTexts => ({
  alive: { offered: genderContext(gender).translate`Alive` },
  resigned: { offered: genderContext(gender).translate`Resigned` },
  physical: {
    offered: genderContext(gender).translate`Defeated: physical trauma`,
    selected: genderContext(gender).translate`Physical trauma`,
  },
  mental: {
    offered: genderContext(gender).translate`Defeated: mental trauma`,
    selected: genderContext(gender).translate`Mental trauma`,
  },
  eliminated: {
    offered: genderContext(gender).translate`Defeated: no trauma`,
    selected: genderContext(gender).translate`Defeated`,
  },
  killed: { offered: genderContext(gender).translate`Killed` },
  insane: { offered: genderContext(gender).translate`Insane` },
});

function statusEffects(status: InvestigatorStatus): GuideEffect[] {
  const effects: GuideEffect[] = [
    {
      type: 'scenario_data',
      setting: 'investigator_status',
      investigator: '$input_value',
      investigator_status: status,
    },
  ];
  // The trauma comes on top of the status: physical gives 1 physical and 0 mental, mental the
  // reverse. For alive, resigned and eliminated the status is the whole effect.
  if (status === 'physical' || status === 'mental') {
    effects.push({
      type: 'trauma',
      investigator: '$input_value',
      physical: status === 'physical' ? 1 : 0,
      mental: status === 'mental' ? 1 : 0,
      hidden: true,
    });
  }
  // These set flags instead of amounts, and both flags are written: for insane, killed is false.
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
  const plain = plainTexts();
  const masculine = genderedTexts('m');
  const feminine = genderedTexts('f');
  const nonbinary = genderedTexts('nb');
  // The status physical is offered as "Defeated: physical trauma" and reads "Physical trauma" once
  // selected. Alive has no shorter text, so its selected forms fall back to the offered ones.
  const choice = (status: InvestigatorStatus): InvestigatorGuideChoice => ({
    id: status,
    icon: ICONS[status],
    text: plain[status].offered,
    selected_text: plain[status].selected ?? plain[status].offered,
    selected_feminine_text: feminine[status].selected ?? feminine[status].offered,
    selected_nonbinary_text: nonbinary[status].selected ?? nonbinary[status].offered,
    masculine_text: masculine[status].offered,
    feminine_text: feminine[status].offered,
    nonbinary_text: nonbinary[status].offered,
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
