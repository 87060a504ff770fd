/*
 * Holds what the scenarios of this campaign share: its log sections, its notes, and builders for
 * steps and choices that recur. Nearly everything hangs on the note id, which serves as the id of
 * the log entry, of the step that records it and of the choice that offers it. Branches can
 * therefore name a note as the step to run, and wrappers can derive a condition from a choice
 * alone. A second table tells in which scenarios a note can come up, for use by the trackers.
 */
import { dwlNotes } from '@/content/logs/en/dwl';
import type { GuideEffect } from '../../effectTypes';
import type { GuideChoice } from '../../inputTypes';
import type { GuideNarration, GuideStep } from '../../stepTypes';
import type { GuideLogSection } from '../../types';
import { hiddenSection } from '../parts';
import type { SectionExtras } from '../trackers/actions';

/**
 * Conditions and effects refer to these sections by id. The entries of the sacrificed section are
 * card codes, not notes, so checks against it pass a code such as 02040.
 */
export const dwlSections: GuideLogSection[] = [
  { id: 'campaign_notes', title: 'Campaign Notes' },
  { id: 'sacrificed', title: 'Sacrificed to Yog-Sothoth' },
  hiddenSection,
];

/**
 * Taking the type from the texts makes a misspelt note a compile error and guarantees that each id
 * has a text.
 */
export type Note = keyof typeof dwlNotes;

/**
 * Each row is a scenario followed by the notes that can first be recorded in it. A note may stand
 * in two rows: the first two scenarios can be played in either order, so
 * unconscious_for_several_hours belongs to both. Later scenarios that can record a note again, as
 * Blood on the Altar does with necronomicon_stolen, are not listed for it.
 */
const TOLD: [scenario: string, ...notes: Note[]][] = [
  [
    'extracurricular_activity',
    ...(['warren_rice_rescued', 'students_rescued', 'failed_to_save_students', 'experiment_defeated'] as const),
    'unconscious_for_several_hours',
  ],
  [
    'the_house_always_wins',
    ...(['francis_morgan_rescued', 'bone_to_pick', 'naomi_has_back', 'unconscious_for_several_hours'] as const),
  ],
  ['armitages_fate', 'henry_armitage_kidnapped', 'henry_armitage_rescued'],
  ['the_miskatonic_museum', 'took_necronomicon', 'destroyed_necronomicon', 'failed_to_recover_necronomicon'],
  [
    'essex_county_express',
    ...(['investigators_delayed', 'necronomicon_stolen', 'francis_morgan_kidnapped', 'warren_rice_kidnapped'] as const),
  ],
  [
    'blood_on_the_altar',
    ...(['ritual_completed', 'killed_silas_bishop', 'restored_silas_bishop', 'banished_silas_bishop'] as const),
  ],
  [
    'dwl_interlude2',
    ...(['henry_armitage_survived', 'francis_morgan_survived', 'warren_rice_survived'] as const),
    ...(['earl_sawyer_survived', 'zebulon_whateley_survived'] as const),
  ],
  ['undimensioned_and_unseen', 'calmed_townsfolk', 'warned_townsfolk', 'brood_escaped', 'no_brood_escaped'],
  ['where_doom_awaits', 'entered_the_gate'],
  [
    'lost_in_time_and_space',
    ...(['closed_tear', 'yog_sothoth_fled', 'yog_sothoth_escaped', 'yog_sothoth_became_one_with_reality'] as const),
  ],
];

/** The return tells the same story in scenarios of its own. */
const toldIn = (note: Note): string[] =>
  TOLD.flatMap(([scenario, ...notes]) => (notes.includes(note) ? [scenario, `return_to_${scenario}`] : []));

/**
 * Maps each note to its scenarios, with the return version next to each. For bone_to_pick that
 * gives the_house_always_wins and return_to_the_house_always_wins; a note in two rows gets four
 * ids, and one without a row an empty list.
 */
export const dwlExtras: Record<string, SectionExtras> = {
  campaign_notes: {
    toldIn: Object.fromEntries((Object.keys(dwlNotes) as Note[]).map((note) => [note, toldIn(note)])),
    filled: [{ id: 'brood_escaped', label: 'Brood that escaped', with: 'count' }],
  },
};

/**
 * The track is only the part after the campaign's prefix: epilogue.epilogue_1 becomes
 * the_dunwich_legacy.epilogue.epilogue_1.
 */
export const narration = (track: string, name: string): GuideNarration => ({
  id: `the_dunwich_legacy.${track}`,
  name,
  lang: ['mrl', 'de', 'es', 'ru', 'pl'],
});

/**
 * The single place where a note becomes an effect, so a step and a choice record it with the same
 * id and wording.
 */
const note = (id: Note): GuideEffect => ({
  type: 'campaign_log',
  section: 'campaign_notes',
  id,
  text: dwlNotes[id],
});

/**
 * Since the step takes the id of its note, one call for each note is enough in a scenario; a
 * second would define the same step id twice.
 */
export const noteStep = (id: Note, more?: { bullet_type: 'small' }): GuideStep => ({
  id,
  ...more,
  effects: [note(id)],
});

/**
 * With no further steps the length is 0, and spreading 0 adds nothing, so the choice has no steps
 * property instead of an empty list. The id must stay that of the note, because the wrappers below
 * look it up.
 */
export const noteChoice = (id: Note, ...steps: string[]): GuideChoice => ({
  id,
  text: dwlNotes[id],
  effects: [note(id)],
  ...(steps.length && { steps }),
});

/** Shown from the scenario on in which its note can first be recorded. */
export const untold = (choice: GuideChoice): GuideChoice => ({ ...choice, toldIn: toldIn(choice.id as Note) });

/** Offered only while its note isn't recorded, since a second recording would add a second line. */
export const once = (choice: GuideChoice): GuideChoice => ({
  ...choice,
  condition: {
    type: 'campaign_log',
    section: 'campaign_notes',
    id: choice.id,
    options: [{ boolCondition: false }],
  },
});

/** The players tick what happened; none is an answer, too. */
export const noteList = (id: string, choices: GuideChoice[]): GuideStep => ({
  id,
  type: 'input',
  text: 'Mark what your printed guide tells you to record in your Campaign Log:',
  input: { type: 'checklist', choices },
});

/** A card of the story that one investigator may take. */
export const earnCard = (id: string, name: string, card: string): GuideStep => ({
  id,
  text: `One investigator may take ${name} into their deck, outside the deck size.`,
  effects: [{ type: 'add_card', investigator: 'choice', card }],
});

/** Asks who takes the card once its note is recorded, by whichever question. */
export const checkReward = (note: Note, reward: string): GuideStep => ({
  id: `check_${note}`,
  type: 'branch',
  hidden: true,
  condition: {
    type: 'campaign_log',
    section: 'campaign_notes',
    id: note,
    options: [{ boolCondition: true, steps: [reward] }],
  },
});

/** Records that somebody survived whom the players didn't sacrifice. */
export const survivorSteps = (name: string, card: string, survived: Note): GuideStep[] => [
  {
    id: `check_${name}`,
    type: 'branch',
    condition: {
      type: 'campaign_log',
      section: 'sacrificed',
      id: card,
      options: [{ boolCondition: false, steps: [survived] }],
    },
  },
  noteStep(survived, { bullet_type: 'small' }),
];

/** A card of the story that is lost when its holder was defeated. */
export const loseCardSteps = (
  name: string,
  card: string,
  lost: Note,
  removal: string,
  more?: { bullet_type: 'small' },
): GuideStep[] => [
  {
    id: `lose_${name}`,
    type: 'branch',
    condition: {
      type: 'has_card',
      investigator: 'defeated',
      card,
      options: [{ boolCondition: true, steps: [lost, `remove_${name}`] }],
    },
  },
  noteStep(lost, more),
  { id: `remove_${name}`, ...more, text: removal, effects: [{ type: 'remove_card', card }] },
];

/**
 * Shared by the two scenarios in which a defeated investigator can lose the book.
 */
export const LOSE_NECRONOMICON_TEXT =
  'Remove The Necronomicon (Olaus Wormius Translation) from the deck of that investigator.';

export const ENCOUNTER_DECK_TEXT = 'Shuffle the remaining encounter cards together. They are the encounter deck.';
