import { dwlNotes } from '@/content/logs/en/dwl';
import type { GuideEffect } from '../../effectTypes';
import type { GuideChoice } from '../../inputTypes';
import type { GuideNarration, GuideStep } from '../../stepTypes';
import type { GuideLogSection } from '../../types';
import { hiddenSection } from '../parts';
import type { SectionExtras } from '../trackers/actions';

export const dwlSections: GuideLogSection[] = [
  { id: 'campaign_notes', title: 'Campaign Notes' },
  { id: 'sacrificed', title: 'Sacrificed to Yog-Sothoth' },
  hiddenSection,
];

export const dwlExtras: Record<string, SectionExtras> = {
  campaign_notes: { filled: [{ id: 'brood_escaped', label: 'Brood that escaped', with: 'count' }] },
};

export type Note = keyof typeof dwlNotes;

export const narration = (track: string, name: string): GuideNarration => ({
  id: `the_dunwich_legacy.${track}`,
  name,
  lang: ['mrl', 'de', 'es', 'ru', 'pl'],
});

const note = (id: Note): GuideEffect => ({
  type: 'campaign_log',
  section: 'campaign_notes',
  id,
  text: dwlNotes[id],
});

export const noteStep = (id: Note, more?: { bullet_type: 'small' }): GuideStep => ({
  id,
  ...more,
  effects: [note(id)],
});

export const noteChoice = (id: Note, ...steps: string[]): GuideChoice => ({
  id,
  text: dwlNotes[id],
  effects: [note(id)],
  ...(steps.length && { steps }),
});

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

export const LOSE_NECRONOMICON_TEXT =
  'Remove The Necronomicon (Olaus Wormius Translation) from the deck of that investigator.';

export const ENCOUNTER_DECK_TEXT = 'Shuffle the remaining encounter cards together. They are the encounter deck.';
