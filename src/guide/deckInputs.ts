import type { GuideEffect } from '@/content/guides/effectTypes';
import type { SaveDecksInput, UpgradeDecksInput } from '@/content/guides/inputTypes';
import type { NumberChoices } from '@/model/campaign';
import { answerEntries, answerKeys } from './answerOrder';
import type { EffectsWithInput } from './effectGroups';
import { deckRowId, decksBehindId } from './stepIds';
import { forInput, type Question, type StepOutcome } from './steps';

/** The two questions that bring a scenario's results into the decks; each investigator's row is an answer of its own. */

export const STORY_CARD_PREFIX = 'story#';
export const NOT_CARDS = new Set(['insane', 'killed', 'count', 'physical', 'mental', 'xp', 'deckId']);

const figure = (choices: NumberChoices, key: string) => choices[key]?.[0] ?? 0;

function traumaEffects(choices: NumberChoices): GuideEffect[] {
  const trauma = { type: 'trauma', investigator: '$input_value', hidden: true } as const;
  const physical = figure(choices, 'physical');
  const mental = figure(choices, 'mental');
  const effects: GuideEffect[] = [];
  if (physical) effects.push({ ...trauma, physical });
  if (figure(choices, 'killed')) effects.push({ ...trauma, killed: true });
  if (mental) effects.push({ ...trauma, mental });
  if (figure(choices, 'insane')) effects.push({ ...trauma, insane: true });
  return effects;
}

/** One group for each investigator whose row brings something. */
const rowGroups = ({ id, answers, log }: Question, effectsOf: (row: NumberChoices) => GuideEffect[]) =>
  log.investigators(false).flatMap(({ code }): EffectsWithInput[] => {
    const row = answers.numberChoices(deckRowId(id, code));
    const effects = row ? effectsOf(row) : [];
    return effects.length ? [forInput([code], ...effects)] : [];
  });

/** Those whom the players sent on without saving their decks: what these lack comes with the next question. */
const decksBehind = ({ id, answers }: Question) => {
  const behind = answerKeys(answers.stringChoices(decksBehindId(id)) ?? {});
  return behind.length ? { behind } : undefined;
};

export function saveDecks({ trauma, adjust_xp }: SaveDecksInput, question: Question): StepOutcome | undefined {
  const { id, answers, log } = question;
  const hasChanges = ({ code }: { code: string }) => Object.keys(log.storyAssetChanges(code)).length > 0;
  if (!trauma && !adjust_xp && !log.investigators(false).some(hasChanges)) return {};
  if (answers.decision(id) === undefined) return undefined;
  const rows = trauma ? rowGroups(question, traumaEffects) : [];
  return { groups: [...rows, { effects: [{ type: 'save_decks', adjust_xp, ...decksBehind(question) }] }] };
}

function cardEffects(key: string, quantity: number): GuideEffect[] {
  const investigator = '$input_value';
  if (key.includes(STORY_CARD_PREFIX)) {
    const card = key.slice(key.indexOf(STORY_CARD_PREFIX) + STORY_CARD_PREFIX.length);
    return [{ type: 'set_card_count', investigator, card, quantity }];
  }
  return Array.from({ length: Math.max(quantity, 0) }, () => ({ type: 'remove_card', investigator, card: key }));
}

export function upgradeDecks(input: UpgradeDecksInput, question: Question): StepOutcome | undefined {
  const { id, answers, log } = question;
  if (answers.decision(id) === undefined) return undefined;
  const section = input.counter || log.campaignData.redirect_experience;
  const groups = rowGroups(question, (row) => {
    const investigator = '$input_value';
    const count = figure(row, 'count');
    const xp = figure(row, 'xp');
    const effects: GuideEffect[] = [];
    if (count && section) {
      effects.push({
        type: 'campaign_log_investigator_count',
        section,
        id: '$count',
        investigator,
        operation: 'add',
        value: count,
      });
    }
    if (xp) effects.push({ type: 'earn_xp', investigator, bonus: xp, special_xp: input.special_xp });
    effects.push(...traumaEffects(row));
    for (const [key, [quantity]] of answerEntries(row)) {
      if (!NOT_CARDS.has(key) && quantity !== undefined) effects.push(...cardEffects(key, quantity));
    }
    return effects;
  });
  return { groups: [...groups, { effects: [{ type: 'upgrade_decks', ...decksBehind(question) }] }] };
}
