import { CHAOS_TOKENS } from '@/content/catalogue/bagTokens';
import type { PartnerStatusFields, PartnerTest } from '../../conditionTypes';
import type { CountOperation, GuideEffect, PartnerStatusEffect, ScriptChaosToken } from '../../effectTypes';
import type { GuideChoice, StepInput } from '../../inputTypes';
import type { GuideStep } from '../../stepTypes';
import type { GuideLogSection, LogEntrySet, LogEntryText } from '../../types';

/** What the players can change in bag and log when their printed guide tells them to. */

export interface Action {
  verb: string;
  label: string;
  /** The steps, given the id of the one that asks. */
  steps(id: string): GuideStep[];
  /** As that of a choice. */
  toldIn?: string[];
}

/** The bag, or a section of the log. Answers hold the position of an action, so its list grows only at the end. */
export interface Subject {
  id: string;
  title: string;
  actions: Action[];
}

/** What a section offers beyond what its kind and its known entries tell. */
export interface SectionExtras {
  /** The encounter set whose enemies it lists. */
  enemiesOf?: string;
  /** Takes free text beside its known entries or cards. */
  freeText?: boolean;
  /** The scenarios in which an entry can first be recorded; those of any other entry are unknown. */
  toldIn?: Record<string, string[]>;
  /** Entries that hold a number or names, with the label of their action. */
  filled?: FilledEntry[];
}

interface FilledEntry {
  id: string;
  label: string;
  with: 'count' | 'investigators' | { partnersOf: string };
  /** The entry that heads it, where it is a mere line of a list. */
  under?: string;
}

const ask = (verb: string, label: string, text: string | undefined, input: StepInput): Action => ({
  verb,
  label,
  steps: (id) => [{ id, type: 'input', ...(text && { text }), input }],
});

// ---- The bag

const SYMBOL_NAMES: Partial<Record<ScriptChaosToken, string>> = {
  frost: 'Frost',
  skull: 'Skull',
  cultist: 'Cultist',
  tablet: 'Tablet',
  elder_thing: 'Elder Thing',
  auto_fail: 'Auto-Fail',
  elder_sign: 'Elder Sign',
} satisfies Record<Exclude<(typeof CHAOS_TOKENS)[number], '+1' | `${number}`>, string>;
const SOME = [1, 2, 3, 4, 5, 6, 7, 8].map((numCondition) => ({ numCondition }));

export function bagSubject(withFrost: boolean): Subject {
  const tokens = CHAOS_TOKENS.filter((token) => withFrost || token !== 'frost');
  const choice = (token: ScriptChaosToken, type: 'add_chaos_token' | 'remove_chaos_token'): GuideChoice => ({
    id: token,
    ...(SYMBOL_NAMES[token] ? { text: `[${token}]`, description: SYMBOL_NAMES[token] } : { text: token }),
    effects: [{ type, tokens: [token] }],
  });
  return {
    id: 'bag',
    title: 'Chaos Bag',
    actions: [
      ask('add', 'Add tokens', 'Mark the tokens to add, one of each:', {
        type: 'checklist',
        choices: tokens.map((token) => choice(token, 'add_chaos_token')),
      }),
      ask('remove', 'Remove tokens', 'Mark the tokens to remove, one of each:', {
        type: 'checklist',
        choices: tokens.map((token) => ({
          ...choice(token, 'remove_chaos_token'),
          condition: { type: 'campaign_data', campaign_data: 'chaos_bag', token, options: SOME },
        })),
      }),
    ],
  };
}

// ---- Counts

function addAndSubtract(
  input: (operation: CountOperation) => StepInput,
  labels = { add: 'Add', subtract: 'Subtract' },
): Action[] {
  return [
    ask('add', labels.add, 'How much do you add?', input('add_input')),
    ask('subtract', labels.subtract, 'How much do you subtract?', input('subtract_input')),
  ];
}

const counter =
  (text: string, section: string, id?: string) =>
  (operation: CountOperation): StepInput => ({
    type: 'counter',
    text,
    effects: [{ type: 'campaign_log_count', section, ...(id && { id }), operation, min: 0 }],
  });

// ---- Partners

const partners = (section: string, ...status: PartnerTest[]): PartnerStatusFields => ({
  section,
  partner: 'any',
  operation: 'any',
  status,
  options: [{ boolCondition: true }],
});

function partnerActions(section: string): Action[] {
  const mark = (status: PartnerStatusEffect['status'], label: string, among: PartnerTest = 'alive') =>
    ask(status, label, undefined, {
      type: 'partner_choice',
      prompt: label,
      condition: partners(section, among),
      effects: [{ type: 'partner_status', section, status, operation: 'add' }],
    });
  return [
    ask('take', 'Take partners along', undefined, {
      type: 'investigator_choice_partner',
      prompt: 'Take partners along',
      condition: partners(section, 'alive'),
    }),
    ask('hurt', 'Record damage and horror', 'Only the partners who were taken along are listed.', {
      type: 'partner_trauma',
      section,
    }),
    mark('eliminated', 'Mark as eliminated'),
    mark('mia', 'Mark as missing'),
    mark('safe', 'Mark as safe again', 'mia'),
    mark('resolute', 'Mark as resolute'),
  ];
}

// ---- Entries

/** Nothing for other sections: they hold names and places, which the players look up as they play. */
const tellingScenarios = (section: string, entry: string, toldIn: SectionExtras['toldIn'] = {}) =>
  section === 'campaign_notes' && { toldIn: toldIn[entry] ?? [] };

function knownEntryActions(section: string, entries: LogEntryText[], toldIn: SectionExtras['toldIn']): Action[] {
  const list = (recorded: boolean): StepInput => ({
    type: 'checklist',
    choices: entries.map(({ id, text }) => ({
      id,
      text,
      condition: { type: 'campaign_log', section, id, options: [{ boolCondition: recorded }] },
      effects: [{ type: 'campaign_log', section, id, ...(recorded && { cross_out: true }) }],
      ...(!recorded && tellingScenarios(section, id, toldIn)),
    })),
  });
  return [
    ask(
      'record',
      'Record entries',
      'Mark what your printed guide tells you to record in your Campaign Log:',
      list(false),
    ),
    ask('cross_out', 'Cross out entries', 'Mark what your printed guide tells you to cross out:', list(true)),
  ];
}

const write = (section: string) =>
  ask('write', 'Write an entry', 'Write the entry as your printed guide gives it:', {
    type: 'text_box',
    undo: true,
    effects: [{ type: 'freeform_campaign_log', section }],
  });

function filledEntryAction(section: string, entry: FilledEntry): Action {
  const action = askToFill(section, entry);
  const { under } = entry;
  if (!under) return action;
  const heading = (id: string): GuideStep => ({
    id,
    type: 'branch',
    hidden: true,
    condition: {
      type: 'campaign_log',
      section,
      id: under,
      options: [{ boolCondition: false, effects: [{ type: 'campaign_log', section, id: under }] }],
    },
  });
  return { ...action, steps: (id) => [heading(`${id}_heading`), ...action.steps(id)] };
}

function askToFill(section: string, entry: FilledEntry): Action {
  const { id, label, under } = entry;
  // "record that" can't introduce a line of a list
  const names: GuideEffect[] = [
    { type: 'campaign_log_cards', section, id, cards: '$input_value', ...(under && { hidden: true }) },
  ];
  if (entry.with === 'count')
    return ask(id, label, 'Which number do you record?', counter(label, section, id)('set_input'));
  return ask(
    id,
    label,
    undefined,
    entry.with === 'investigators'
      ? {
          type: 'investigator_choice',
          source: 'scenario',
          investigator: 'all',
          choices: [{ id, text: label, effects: names }],
        }
      : {
          type: 'partner_choice',
          prompt: label,
          condition: partners(entry.with.partnersOf, 'alive', 'eliminated'),
          effects: names,
        },
  );
}

/** A choice among a scenario's cards finds them through the encounter sets that earlier steps named. */
const enemiesAction = ({ id: section, title }: GuideLogSection, set: string): Action => ({
  verb: 'list',
  label: 'Choose cards',
  steps: (id) => [
    {
      id: `${id}_set`,
      type: 'encounter_sets',
      text: 'The cards of this list belong to this encounter set.',
      encounter_sets: [set],
    },
    {
      id,
      type: 'input',
      input: {
        type: 'card_choice',
        query: [{ source: 'scenario', types: ['enemy'] }],
        campaign_log_condition: {
          type: 'campaign_log',
          section,
          id: '$input_value',
          options: [{ boolCondition: false }],
        },
        choices: [
          { id: 'listed', text: title, effects: [{ type: 'campaign_log_cards', section, id: '$input_value' }] },
        ],
      },
    },
  ],
});

const isPlain = ({ text }: LogEntryText) => !!text && !text.includes('#');

function sectionActions(
  section: GuideLogSection,
  log: LogEntrySet,
  { enemiesOf, freeText, filled = [], toldIn }: SectionExtras,
): Action[] {
  const { id, title, type } = section;
  if (type === 'count') return addAndSubtract(counter(title, id));
  if (type === 'partner') return partnerActions(id);
  if (type === 'investigator_count') {
    // an answer of -1 applies nothing, so subtracting is an action of its own
    return addAndSubtract((operation) => ({
      type: 'investigator_counter',
      text: title,
      effects: [
        { type: 'campaign_log_investigator_count', section: id, id: '$count', investigator: '$input_value', operation },
      ],
    }));
  }
  const known = log.sections.find((texts) => texts.section === id)?.entries.filter(isPlain) ?? [];
  const level = { add: 'Raise the relationship level', subtract: 'Lower the relationship level' };
  return [
    ...(known.length ? knownEntryActions(id, known, toldIn) : []),
    ...(enemiesOf ? [enemiesAction(section, enemiesOf)] : []),
    ...(freeText || id === 'campaign_notes' || !(known.length || enemiesOf) ? [write(id)] : []),
    ...(type === 'relationship' ? addAndSubtract(counter(title, id, '$relationship'), level) : []),
    ...filled.map((entry) => ({ ...filledEntryAction(id, entry), ...tellingScenarios(id, entry.id, toldIn) })),
  ];
}

export const logSubjects = (
  sections: GuideLogSection[],
  log: LogEntrySet,
  extras: Record<string, SectionExtras> = {},
): Subject[] =>
  sections
    .filter(({ hidden }) => !hidden)
    .map((section) => ({
      id: section.id,
      title: section.title,
      actions: sectionActions(section, log, extras[section.id] ?? {}),
    }));
