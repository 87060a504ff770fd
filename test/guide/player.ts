/*
 * Makes random but repeatable moves in a `GuideGame`. Each move computes the campaign once and
 * does the first thing that applies: take an answer back, answer the scenario in progress, travel,
 * or start what is playable next. Answers go into the game's store, where the next move finds
 * their consequences. Everything draws from one `SeededRandom`, so an added or removed draw
 * changes the whole run after it.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { effectGroupId, getSpecialEffectChoiceList } from '@/guide/effectAnswers';
import type { EffectsWithInput } from '@/guide/effectGroups';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import type { EffectsStep } from '@/guide/steps';
import { type EmbarkData, SIDE_SCENARIO, type StringChoices } from '@/model/campaign';
import { journeyTo } from '@/screens/guide/campaign/travel';
import { answerQuestion, type Blocked } from './answerQuestion';
import type { GuideGame } from './game';
import { SeededRandom } from './random';

/** Plays guided campaigns by chance, through the same state that the app's prompts write to. */

const WEAKNESSES = ['01096', '01097', '01098'];

function answerEffect(effect: GuideEffect, group: EffectsWithInput, log: GuidedCampaignLog, random: SeededRandom) {
  // A function, because only some effects need the list; an effect without an `investigator`
  // concerns nobody.
  const concerned = () => ('investigator' in effect ? log.getInvestigators(effect.investigator, group.input) : []);
  // Maps investigator codes to what is chosen for them. The caller records it even when empty,
  // which is how a refusal is written down.
  const answer: StringChoices = {};
  switch (effect.type) {
    case 'add_weakness': {
      // A counted effect takes its number from the group, and 0 if there is none, which gives each
      // investigator an empty list. The same weakness may be drawn twice.
      const count = effect.count ? (group.numberInput?.[0] ?? 0) : 1;
      for (const code of concerned()) answer[code] = Array.from({ length: count }, () => random.pick(WEAKNESSES));
      break;
    }
    case 'trauma':
      for (const code of concerned()) answer[code] = [random.pick(['physical', 'mental'])];
      break;
    case 'add_card':
    case 'remove_card': {
      if (effect.investigator === 'lead_investigator') {
        if (random.chance(0.5)) answer[log.leadInvestigatorChoice()] = ['chosen_investigator'];
        break;
      }
      const codes = log.investigatorCodes(false);
      const candidates = effect.investigator === 'any_resigned' ? codes.filter((code) => log.resigned(code)) : codes;
      // Must come before the pick, which throws on an empty list. Only "choice" may be refused, in
      // about three of ten cases.
      if (!candidates.length || (effect.investigator === 'choice' && random.chance(0.3))) break;
      answer[random.pick(candidates)] = ['chosen_investigator'];
      break;
    }
  }
  return answer;
}

function answerEffects(step: EffectsStep, log: GuidedCampaignLog, answers: ScenarioStateHelper, random: SeededRandom) {
  for (const [position, group] of step.effectsWithInput.entries()) {
    for (const effect of group.effects) {
      const list = getSpecialEffectChoiceList(effectGroupId(step, position), effect);
      if (!list || list === '$fixed_investigator' || answers.stringChoices(list)) continue;
      // Records one answer and stops, because the log in hand doesn't contain it yet; the next
      // move computes a new log for the next open effect.
      answers.setStringChoices(list, answerEffect(effect, group, log, random));
      return;
    }
  }
}

/** Answers what the scenario waits for. */
function answer(game: GuideGame, { id, steps }: ProcessedScenario, random: SeededRandom): Blocked | undefined {
  const answers = game.at(id.encodedScenarioId);
  // The last step is the one the scenario waits at. If it is neither a question nor effects, no
  // answer could lead on, so this fails.
  const last = steps.at(-1);
  if (!last) throw new Error(`Scenario ${id.encodedScenarioId} has no steps`);
  const { step, campaignLog: log } = last;
  if (step.type === 'input') return answerQuestion({ step, log, answers, random });
  if (step.type !== 'effects') throw new Error(`Nothing follows ${step.id} of ${id.encodedScenarioId}`);
  answerEffects(step, log, answers, random);
}

const lastPlayed = ({ scenarios }: ProcessedCampaign) => scenarios.findLast(({ type }) => type === 'completed');

/** Chooses where to go on the campaign map, and starts what is played there. */
function travel(game: GuideGame, campaign: ProcessedCampaign, random: SeededRandom) {
  const map = game.options.guide.campaignMap();
  const trip = { transit: random.chance(0.2), time: random.between(1, 3), fast: random.chance(0.3) };
  const data = map && journeyTo(campaign, random.pick(map.locations), trip);
  if (!data) throw new Error('Nowhere to travel');
  if (data.nextScenario === SIDE_SCENARIO) addSideScenario(game, campaign, random, data);
  else game.state().startScenario(data.nextScenario, data);
}

function addSideScenario(
  game: GuideGame,
  campaign: ProcessedCampaign,
  random: SeededRandom,
  data?: EmbarkData,
): boolean {
  // A side scenario is started with the id of the last completed one, so without that the result
  // is false and nothing starts.
  const previous = lastPlayed(campaign);
  const known = new Set(campaign.scenarios.map(({ id }) => id.scenarioId));
  const offered = game.options.guide
    .sideScenarios()
    .filter(({ id, side_scenario_type }) => !known.has(id) && side_scenario_type !== 'standalone');
  if (!previous) return false;
  // With no official one left, a custom one is started without drawing; otherwise the odds are
  // even.
  if (offered.length && random.chance(0.5)) {
    game.state().startOfficialSideScenario(random.pick(offered).id, previous.id, data);
  } else {
    game.state().startCustomSideScenario(previous.id, 'A tale of our own', random.between(1, 2), data);
  }
  return true;
}

/** What the players change on the campaign's screens before they go on. */
function changeBetweenScenarios(game: GuideGame, campaign: ProcessedCampaign, random: SeededRandom) {
  const previous = lastPlayed(campaign)?.id.encodedScenarioId;
  if (!previous) return;
  const [code] = campaign.campaignLog.investigatorCodesSafe();
  const trauma = code && campaign.campaignLog.traumaAndCardData(code);
  if (trauma) {
    const { physical = 0, mental = 0 } = trauma;
    // Heals one physical trauma of the first investigator, never below 0: 2 physical and 1 mental
    // become 1 and 1.
    game.state().setInterScenarioInvestigatorData(code, { physical: Math.max(0, physical - 1), mental }, previous);
  }
  game.state().setInterScenarioCampaignLogEntries([`between ${random.between(1, 9)}`], previous);
}

interface Habits {
  /** How often the player takes an answer back. */
  undoes?: number;
  /** How often the player does something of their own between two scenarios. */
  wanders?: number;
}

/** One move. "over" when nothing is left to play. */
export function playOn(
  game: GuideGame,
  random: SeededRandom,
  { undoes = 0, wanders = 0 }: Habits = {},
): Blocked | 'over' | undefined {
  const campaign = game.process();
  const { scenarios, campaignLog } = campaign;
  const undoable = scenarios.find(({ canUndo }) => canUndo);
  // Uses up a draw whenever something can be undone, even if `undoes` is 0.
  if (undoable && random.chance(undoes)) {
    game.at(undoable.id.encodedScenarioId).undo();
    return;
  }
  const started = scenarios.find(({ type }) => type === 'started');
  if (started) {
    const blocked = answer(game, started, random);
    // "undo" is settled here by taking an answer back; other blocks go to the caller.
    if (blocked !== 'undo') return blocked;
    game.at(started.id.encodedScenarioId).undo();
    return;
  }
  // Comes before the search for a playable scenario, because a pending journey decides what is
  // played next.
  if (campaignLog.campaignData.scarlet.embark) {
    travel(game, campaign, random);
    return;
  }
  const next = scenarios.find(({ type }) => type === 'playable');
  if (!next) return 'over';
  if (random.chance(wanders)) {
    changeBetweenScenarios(game, campaign, random);
    const mayAdd = !campaignLog.campaignData.noSideScenario && next.scenarioGuide.scenarioType() === 'scenario';
    // `addSideScenario` stands last since it acts as well as tests. If it starts one, the move is
    // used up; if not, the next scenario starts below.
    if (mayAdd && random.chance(0.5) && addSideScenario(game, campaign, random)) return;
  }
  game.state().startScenario(next.id.encodedScenarioId);
}

/** Plays by chance until the game has come so far; fails where it never does. */
export function playUntil(game: GuideGame, reached: (campaign: ProcessedCampaign) => boolean): void {
  const random = new SeededRandom(1);
  for (let move = 0; !reached(game.process()); move++) {
    const stop = playOn(game, random);
    // "over" is a failure too, as `reached` was false just before. The limit stops a game that
    // goes round in circles.
    if (stop || move > 500) throw new Error(`The game did not come so far: ${stop ?? 'it goes on for ever'}`);
  }
}
