/*
 * Turns the players' answers about their decks into groups of effects. saveDecks and upgradeDecks
 * give no outcome until the question is decided; then come the groups of the single investigators,
 * followed by one effect that covers the decks together. rowGroups fetches each row and ties its
 * effects to that investigator, to whom they refer as '$input_value'. upgradeEffects also serves
 * earnedAt, which applies an answer to a log of its own to see what it brings.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { SaveDecksInput, UpgradeDecksInput } from '@/content/guides/inputTypes';
import type { NumberChoices } from '@/model/campaign';
import { answerEntries } from './answerOrder';
import type { GuidedCampaignLog } from './campaignLog';
import type { EffectsWithInput } from './effectGroups';
import { deckRowId } from './stepIds';
import { forInput, type Question, type StepOutcome } from './steps';

/** The two questions that bring a scenario's results into the decks; each investigator's row is an answer of its own. */

export const STORY_CARD_PREFIX = 'story#';
/** Before a card of the deck's own that the players exile. */
export const EXILE_PREFIX = 'exile#';
/**
 * Keys of a row that don't stand for cards. A new key of this sort has to be added here, or
 * upgradeEffects would take it for a card code.
 */
export const NOT_CARDS = new Set(['insane', 'killed', 'count', 'physical', 'mental', 'xp', 'deckId']);

/**
 * Reads the first number of an entry; a missing or empty one is 0.
 */
const figure = (choices: NumberChoices, key: string) => choices[key]?.[0] ?? 0;

function traumaEffects(choices: NumberChoices): GuideEffect[] {
  const trauma = { type: 'trauma', investigator: '$input_value', hidden: true } as const;
  const physical = figure(choices, 'physical');
  const mental = figure(choices, 'mental');
  const effects: GuideEffect[] = [];
  // Only zero is left out, so a negative figure, such as healed trauma, still becomes an effect.
  if (physical) effects.push({ ...trauma, physical });
  if (figure(choices, 'killed')) effects.push({ ...trauma, killed: true });
  if (mental) effects.push({ ...trauma, mental });
  if (figure(choices, 'insane')) effects.push({ ...trauma, insane: true });
  return effects;
}

/** One group for each investigator whose row brings something. */
const rowGroups = ({ id, answers, log }: Question, effectsOf: (row: NumberChoices) => GuideEffect[]) =>
  log.investigators(false).flatMap(({ code }): EffectsWithInput[] => {
    const [row, , edits] = answers.numberAndDeckChoices(deckRowId(id, code));
    // an earlier release noted a friend's exiles beside the answer
    const exiles = Object.entries(edits?.exileCounts ?? {}).filter(([card]) => !row?.[card]);
    // Gives the noted exiles the form that cardEffects reads: two copies of card x become
    // 'exile#x' with [2].
    const noted = Object.fromEntries(exiles.map(([card, copies]) => [`${EXILE_PREFIX}${card}`, [copies]]));
    // The row is spread last, so its own entry wins over a noted one. Without a row, noted exiles
    // have no effect either.
    const effects = row ? effectsOf({ ...noted, ...row }) : [];
    return effects.length ? [forInput([code], ...effects)] : [];
  });

/** Those whose answers name a deck, which then had all of it. */
const named = ({ id, answers, log }: Question): string[] =>
  log.investigatorCodesSafe().filter((code) => answers.deckOf(deckRowId(id, code)));

export function saveDecks({ trauma, adjust_xp }: SaveDecksInput, question: Question): StepOutcome | undefined {
  const { id, answers, log } = question;
  const hasChanges = ({ code }: { code: string }) => Object.keys(log.storyAssetChanges(code)).length > 0;
  // With nothing to ask and no story cards changed, the empty outcome lets the step pass without
  // an answer, unlike the undefined below.
  if (!trauma && !adjust_xp && !log.investigators(false).some(hasChanges)) return {};
  if (answers.decision(id) === undefined) return undefined;
  const rows = trauma ? rowGroups(question, traumaEffects) : [];
  return { groups: [...rows, { effects: [{ type: 'save_decks', adjust_xp, named: named(question) }] }] };
}

function cardEffects(key: string, quantity: number): GuideEffect[] {
  const investigator = '$input_value';
  // The story prefix may stand anywhere in the key, and the card is what follows it. This test
  // precedes the one for exiles, so a key with both prefixes is a story card.
  if (key.includes(STORY_CARD_PREFIX)) {
    const card = key.slice(key.indexOf(STORY_CARD_PREFIX) + STORY_CARD_PREFIX.length);
    return [{ type: 'set_card_count', investigator, card, quantity }];
  }
  if (key.startsWith(EXILE_PREFIX)) {
    const card = key.slice(EXILE_PREFIX.length);
    return [{ type: 'remove_card', investigator, card, non_story: true, exile: true, copies: quantity }];
  }
  // For a plain card the answer is turned into a negative quantity: 2 becomes -2, and an answer
  // below zero counts as zero.
  return [{ type: 'set_card_count', investigator, card: key, quantity: -Math.max(quantity, 0) }];
}

/** What one investigator's answer adds to what the log says. */
export function upgradeEffects(
  row: NumberChoices,
  { counter, special_xp }: UpgradeDecksInput,
  log: GuidedCampaignLog,
): GuideEffect[] {
  // The input's own counter goes before the campaign's redirected section; with neither, the count
  // is dropped.
  const section = counter || log.campaignData.redirect_experience;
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
  if (xp) effects.push({ type: 'earn_xp', investigator, bonus: xp, special_xp });
  effects.push(...traumaEffects(row));
  for (const [key, [quantity]] of answerEntries(row)) {
    // An entry without a number is skipped, but a 0 goes through to cardEffects, unlike the zero
    // figures above.
    if (!NOT_CARDS.has(key) && quantity !== undefined) effects.push(...cardEffects(key, quantity));
  }
  return effects;
}

export function upgradeDecks(input: UpgradeDecksInput, question: Question): StepOutcome | undefined {
  const { id, answers, log } = question;
  if (answers.decision(id) === undefined) return undefined;
  const groups = rowGroups(question, (row) => upgradeEffects(row, input, log));
  // The closing effect comes after the rows, so their trauma, experience and cards precede it.
  return { groups: [...groups, { effects: [{ type: 'upgrade_decks', question: id, named: named(question) }] }] };
}
