/*
 * Turns one guide effect about investigators, their cards or partners into a new log state. The
 * dispatcher at the end picks a handler by effect type; a typical handler works out which codes
 * are meant, then lets changeData run a function over those records and put the result back into
 * the campaign data. Records, lists and maps are copied and not modified in place, so an earlier
 * state stays valid. The deck snapshots depend on that, because they keep references to the very
 * records that later effects build on.
 */
import type {
  AddCardEffect,
  EarnXpEffect,
  GuideEffect,
  PartnerStatusEffect,
  RemoveCardEffect,
  ReplaceCardEffect,
  SaveDecksEffect,
  SetCardCountEffect,
  TraumaEffect,
  UpgradeDecksEffect,
} from '@/content/guides/effectTypes';
import type { GuideTraumaAndCardData } from '@/model/campaign';
import type { EffectInput, EffectLog } from './effectGroups';
import type { GuideCampaignData, LogState } from './logState';
import { changeInvestigatorCounts } from './sectionEffects';
import { upgradeName } from './stepIds';

/** The effects that change the records of investigators and partners. */

type Data = GuideTraumaAndCardData;

const withOnce = (list: readonly string[] = [], item: string) => (list.includes(item) ? [...list] : [...list, item]);
/**
 * Drops all copies of a listed item, so a card that is in the list twice disappears completely.
 */
const without = (list: readonly string[] = [], items: readonly string[]) =>
  list.filter((item) => !items.includes(item));

/**
 * The merge is one level deep: a map such as investigatorData passed in changes replaces the old
 * one, so callers must hand over a complete copy.
 */
const withCampaignData = (state: LogState, changes: Partial<GuideCampaignData>): LogState => ({
  ...state,
  campaignData: { ...state.campaignData, ...changes },
});

/**
 * A code without a record starts from an empty one and so gains a record. A code listed twice is
 * changed twice, the second time on top of the first result.
 */
function changeData(state: LogState, codes: readonly string[], change: (data: Data, code: string) => Data): LogState {
  const investigatorData = { ...state.campaignData.investigatorData };
  for (const code of codes) investigatorData[code] = change(investigatorData[code] ?? {}, code);
  return withCampaignData(state, { investigatorData });
}

/**
 * Notes the card for the campaign as a whole, whoever holds it. Callers pass the result on to
 * changeData as its starting state; starting from log.state there would lose the note.
 */
const withStoryAsset = (state: LogState, card: string): LogState =>
  withCampaignData(state, { everyStoryAsset: withOnce(state.campaignData.everyStoryAsset, card) });

function trauma(log: EffectLog, effect: TraumaEffect, { input, numberInput }: EffectInput): LogState {
  const { heal_input, mental_or_physical } = effect;
  if (heal_input && !numberInput) throw new Error('Input expected for "heal_input" type.');
  // An open choice between the two kinds has to be settled beforehand, since nothing below reads
  // this field.
  if (mental_or_physical !== undefined) {
    throw new Error('These should be filtered out before it reaches campaign log');
  }
  const amount = (kind: 'physical' | 'mental', before = 0) => {
    const healed = heal_input === kind ? (numberInput?.[0] ?? 0) : 0;
    const set = kind === 'physical' ? effect.set_physical : effect.set_mental;
    // A nonzero set amount replaces the sum, healing included. Otherwise 2 trauma with 3 healed
    // and nothing added gives -1, which is stored as 0.
    return Math.max(0, set || before - healed + (effect[kind] ?? 0));
  };
  // The killed and insane flags can be raised here but not lowered: a record that has one keeps it
  // whatever the effect says.
  return changeData(log.state, log.getInvestigators(effect.investigator, input), (data) => ({
    ...data,
    killed: effect.killed || data.killed,
    insane: effect.insane || data.insane,
    physical: amount('physical', data.physical),
    mental: amount('mental', data.mental),
  }));
}

function earnXp(log: EffectLog, effect: EarnXpEffect, answers: EffectInput): LogState {
  const { bonus = 0, special_xp, transfer_special_xp } = effect;
  const number = answers.numberInput?.[0] ?? 0;
  const { redirect_experience } = log.state.campaignData;
  // A redirect sends the experience to a count per investigator in the named log section and
  // leaves availableXp alone. The return comes before the scaling, so a bonus of 1 and an answer
  // of 3 add 4.
  if (redirect_experience) {
    const codes = log.getInvestigators(effect.investigator, answers.input);
    const change = { section: redirect_experience, id: '$count', operation: 'add', value: bonus + number } as const;
    return changeInvestigatorCounts(log.state, codes, change);
  }
  // The cost of a side scenario is waived when the campaign's guide says so; the state is handed
  // back unchanged.
  if (effect.side_scenario_cost && log.campaignGuide.campaignNoSideScenarioXp()) return log.state;

  // A missing scale counts as 1. With a scale of 2, an answer of 3 and a bonus of 1 the amount is
  // 7; a negative result is a cost.
  const amount = (effect.input_scale || 1) * number + bonus;
  return changeData(log.state, log.getInvestigators(effect.investigator, answers.input), (data) => {
    const { availableXp = 0, specialXp } = data;
    // Moves the whole balance of the kind into the general experience and ignores the amount: 5
    // available and 3 special become 8 and 0.
    if (transfer_special_xp) {
      const balance = specialXp?.[transfer_special_xp] ?? 0;
      return { ...data, availableXp: availableXp + balance, specialXp: { ...specialXp, [transfer_special_xp]: 0 } };
    }
    if (!special_xp) return { ...data, availableXp: availableXp + amount };
    // What the kind's balance can't pay is taken from the general experience.
    const balance = (specialXp?.[special_xp] ?? 0) + amount;
    // With 2 of the kind and an amount of -5 the balance is -3, so specialXp is stored as 0 and
    // availableXp drops by 3. A positive balance adds 0 to availableXp.
    return {
      ...data,
      availableXp: availableXp + Math.min(balance, 0),
      specialXp: { ...specialXp, [special_xp]: Math.max(balance, 0) },
    };
  });
}

/**
 * The quantity is a change to the count already held, not the new count: holding 2 with a quantity
 * of -1 leaves 1.
 */
function setCardCount(log: EffectLog, effect: SetCardCountEffect, { input }: EffectInput): LogState {
  const { card, quantity, investigator } = effect;
  const codes = log.getInvestigators(investigator, input);
  return changeData(withStoryAsset(log.state, card), codes, (data) => {
    // An asset that was earned as a single card has no count yet.
    const held = data.storyAssets?.includes(card) ? data.cardCounts?.[card] || 1 : 0;
    // At 0 the card leaves both asset lists, while its count stays behind as 0. If addCard lists
    // it again later, that leftover 0 is read as one copy by the line above.
    const count = Math.max(0, held + quantity);
    return {
      ...data,
      cardCounts: { ...data.cardCounts, [card]: count },
      storyAssets: count ? withOnce(data.storyAssets, card) : without(data.storyAssets, [card]),
      ignoreStoryAssets: count ? data.ignoreStoryAssets : without(data.ignoreStoryAssets, [card]),
    };
  });
}

function addCard(log: EffectLog, effect: AddCardEffect, { input }: EffectInput): LogState {
  const { card, non_story, ignore_deck_limit, investigator } = effect;
  const codes = log.getInvestigators(investigator, input);
  return changeData(withStoryAsset(log.state, card), codes, (data) => {
    // Added deck cards may repeat, one entry per copy, whereas a story asset is listed once
    // however often it is earned.
    if (non_story) return { ...data, addedCards: [...(data.addedCards ?? []), card] };
    const storyAssets = withOnce(data.storyAssets, card);
    return ignore_deck_limit
      ? { ...data, storyAssets, ignoreStoryAssets: withOnce(data.ignoreStoryAssets, card) }
      : { ...data, storyAssets };
  });
}

/** Takes a deck card away: copies that the campaign added, else one of the deck's own. */
function removeDeckCard(data: Data, card: string, { exile, copies }: RemoveCardEffect): Data {
  // Exile is decided before the campaign's additions are looked at, so exiling a card leaves
  // addedCards untouched. With a number of copies it adds to a tally per card; without one it
  // appends a single entry.
  if (exile && copies) {
    const { exiledCopies = {} } = data;
    return { ...data, exiledCopies: { ...exiledCopies, [card]: (exiledCopies[card] ?? 0) + copies } };
  }
  if (exile) return { ...data, exiledCards: [...(data.exiledCards ?? []), card] };
  if (data.addedCards?.includes(card)) return { ...data, addedCards: without(data.addedCards, [card]) };
  return { ...data, removedCards: [...(data.removedCards ?? []), card] };
}

/**
 * The count goes together with the listing; otherwise a card earned again would come back with its
 * old number of copies.
 */
function removeStoryAssets(data: Data, cards: readonly string[]): Data {
  const cardCounts = { ...data.cardCounts };
  for (const card of cards) delete cardCounts[card];
  return {
    ...data,
    cardCounts,
    storyAssets: without(data.storyAssets, cards),
    ignoreStoryAssets: without(data.ignoreStoryAssets, cards),
  };
}

function removeCard(log: EffectLog, effect: RemoveCardEffect, { input }: EffectInput): LogState {
  const { card, investigator, non_story } = effect;
  // Without an answer the list of cards is empty and the records keep their contents.
  const cards = card === '$input_value' ? (input ?? []) : [card];
  // Joins the codes that have records with those the log reports. The set removes duplicates,
  // which would otherwise make changeData take the card away twice from the same investigator.
  const known = [...new Set([...Object.keys(log.state.campaignData.investigatorData), ...log.investigatorCodes(true)])];
  const selected = investigator && log.getInvestigators(investigator, input);
  const codes = selected ? known.filter((code) => selected.includes(code)) : known;
  // Deck cards are removed one after another, each step working on the record the previous one
  // returned, so a card named twice is handled twice.
  return changeData(log.state, codes, (data) =>
    non_story
      ? cards.reduce((changed, code) => removeDeckCard(changed, code, effect), data)
      : removeStoryAssets(data, cards),
  );
}

function replaceCard(log: EffectLog, effect: ReplaceCardEffect, { input }: EffectInput): LogState {
  const { old_card, new_card, has_card, investigator } = effect;
  const known = Object.keys(log.state.campaignData.investigatorData);
  const selected = investigator && log.getInvestigators(investigator, input);
  // Restricts the change to codes that already have a record, so a replacement doesn't create new
  // ones.
  const codes = selected ? known.filter((code) => selected.includes(code)) : known;
  const renamed = (list: readonly string[] = []) => list.map((card) => (card === old_card ? new_card : card));
  return changeData(withStoryAsset(log.state, new_card), codes, (data) => {
    // An investigator without the required asset keeps the record as it is.
    if (has_card && !data.storyAssets?.includes(has_card)) return data;
    return {
      ...data,
      storyAssets: renamed(data.storyAssets),
      ignoreStoryAssets: [...new Set(renamed(data.ignoreStoryAssets))],
    };
  });
}

type Records = Readonly<Record<string, Data>>;
const only = (all: Records, codes: readonly string[]): Records =>
  Object.fromEntries(Object.entries(all).filter(([code]) => codes.includes(code)));

/**
 * The snapshot can share the current records because later effects replace records instead of
 * editing them. All investigators enter lastSavedInvestigatorData, but just the named ones are
 * updated in inDecks.
 */
function upgradeDecks({ state, scenarioId }: EffectLog, { question, named = [] }: UpgradeDecksEffect): LogState {
  const { investigatorData, inDecks } = state.campaignData;
  return withCampaignData(state, {
    lastSavedInvestigatorData: investigatorData,
    inDecks: { ...inDecks, ...only(investigatorData, named) },
    lastUpgrade: upgradeName(scenarioId, question),
  });
}

/** The decks took the cards, but not the experience. */
function saveDecks(state: LogState, { adjust_xp, named = [] }: SaveDecksEffect): LogState {
  const { investigatorData, lastSavedInvestigatorData, inDecks } = state.campaignData;
  // Lays the current card fields over an earlier snapshot. Whatever isn't copied, such as trauma,
  // keeps the snapshot's value, and availableXp moves along only with adjust_xp. The same function
  // serves both snapshots, each with its own base.
  const savedOver = (before: Records): Records =>
    Object.fromEntries(
      Object.entries(investigatorData).map(([code, data]) => {
        const { storyAssets = [], ignoreStoryAssets = [], addedCards = [], removedCards = [], cardCounts = {} } = data;
        const cards = { storyAssets, ignoreStoryAssets, addedCards, removedCards, cardCounts };
        return [code, { ...before[code], ...cards, ...(adjust_xp && { availableXp: data.availableXp }) }];
      }),
    );
  return withCampaignData(state, {
    lastSavedInvestigatorData: { ...lastSavedInvestigatorData, ...savedOver(lastSavedInvestigatorData) },
    inDecks: { ...inDecks, ...only(savedOver(inDecks), named) },
  });
}

/**
 * Partners share the investigatorData map with investigators and are stored under their own codes.
 */
function partnerStatus(state: LogState, effect: PartnerStatusEffect, { input }: EffectInput): LogState {
  const { partner, fixed_partner, status, operation } = effect;
  const codes = partner === '$fixed_partner' && fixed_partner ? [fixed_partner] : (input ?? []);
  return changeData(state, codes, (data) => {
    switch (status) {
      // These statuses are kept as marker strings among the partner's storyAssets. An operation
      // other than add takes the marker away.
      case 'cannot_take':
      case 'mia':
      case 'safe':
      case 'resolute':
      case 'the_entity':
      case 'victim':
        return {
          ...data,
          storyAssets: operation === 'add' ? withOnce(data.storyAssets, status) : without(data.storyAssets, [status]),
        };
      case 'eliminated':
        return { ...data, killed: true };
      // Heals a single point and stops at 0.
      case 'heal_damage':
        return { ...data, physical: Math.max(0, (data.physical ?? 0) - 1) };
      case 'heal_horror':
        return { ...data, mental: Math.max(0, (data.mental ?? 0) - 1) };
      default:
        return data;
    }
  });
}

/** Nothing for effects that aren't about investigators. */
export function applyInvestigatorEffect(
  log: EffectLog,
  effect: GuideEffect,
  answers: EffectInput,
): LogState | undefined {
  switch (effect.type) {
    case 'trauma':
      return trauma(log, effect, answers);
    case 'earn_xp':
      return earnXp(log, effect, answers);
    case 'set_card_count':
      return setCardCount(log, effect, answers);
    case 'add_card':
      return addCard(log, effect, answers);
    case 'remove_card':
      return removeCard(log, effect, answers);
    case 'replace_card':
      return replaceCard(log, effect, answers);
    case 'upgrade_decks':
      return upgradeDecks(log, effect);
    case 'save_decks':
      return saveDecks(log.state, effect);
    case 'partner_status':
      return partnerStatus(log.state, effect, answers);
    default:
      // Lets applyEffect tell a type that isn't handled here from a handled one and fall back to
      // its current state.
      return undefined;
  }
}
