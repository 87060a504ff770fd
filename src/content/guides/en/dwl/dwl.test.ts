/*
 * Plays whole campaigns through the guide and checks what was recorded, shown and offered on the
 * way. A test names only the answers it cares about, keyed by scenario and step; plain,
 * predictable answers fill in the rest. The play function turns the finished game into a flat list
 * of strings, and the table of cases states which of them must or must not occur. Further tests
 * look at the order of scenarios, at a campaign begun with an older script and at a counted note.
 */
import { chooseOneInputChoices } from '@/guide/inputChoices';
import { getCampaignGuide } from '@/guide/load';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import { GuideGame } from '../../../../../test/guide/game';
import { playOn } from '../../../../../test/guide/player';
import { SeededRandom } from '../../../../../test/guide/random';

/** Takes the first of everything offered, and as little as possible, so that a path shows only its own answers. */
class PlainAnswers extends SeededRandom {
  /**
   * Where a random number would pick from a list, zero picks its first entry.
   */
  override next = () => 0;
  /**
   * Exactly 0.5 counts as no, so only what is more likely than not happens.
   */
  override chance = (probability: number) => probability > 0.5;
  /**
   * Keeps the order but still hands out a new array, so a caller may change the result without
   * touching the items.
   */
  override shuffle = <T>(items: readonly T[]) => [...items];
}
/**
 * One instance can serve every test, since the three overrides keep no state between calls.
 */
const plainAnswers = new PlainAnswers(0);

/** One investigator plays. Answers by scenario and step: the ids of what is chosen or ticked. */
type Path = Record<string, string[]>;

/**
 * Plays one campaign to its end and returns its log, the completed scenarios in order and the
 * facts. Without a guideVersion the game gets undefined for it; the test of older scripts passes
 * 2.
 */
async function play(path: Path, guideVersion?: number) {
  const guide = await getCampaignGuide('dwl', 'en');
  if (!guide) throw new Error('No guide');
  const game = new GuideGame({ guide, guideVersion });
  // Starts with every key of the path and loses each one as its step comes up, so what is left at
  // the end was not asked.
  const unused = new Set(Object.keys(path));
  const offered: Record<string, string[]> = {};

  // Each pass answers at most the one input that is open and then processes the game afresh,
  // because an answer can change which steps follow. Only playOn can report that the game is over.
  for (let isOver = false; !isOver; ) {
    const scenario = game.process().scenarios.find(({ type }) => type === 'started');
    const last = scenario?.steps.at(-1);
    // Between scenarios, or when the last step isn't a question, there is nothing a path could
    // answer, so the general player moves the game on.
    if (!scenario || last?.step.type !== 'input') {
      isOver = playOn(game, plainAnswers) === 'over';
      continue;
    }
    const { step, campaignLog } = last;
    const id = scenario.id.encodedScenarioId;
    const key = `${id} ${step.id}`;
    // R1 is the default because some scenarios list no_resolution ahead of it; a path that wants
    // another ending has to name it.
    const chosen = path[key] ?? (step.id === '$choose_resolution' ? ['R1'] : undefined);
    unused.delete(key);
    if ('choices' in step.input && (step.input.type === 'checklist' || step.input.type === 'choose_one')) {
      // Choices can depend on the campaign log, so this keeps what is offered at this moment. With
      // 02061 sacrificed, for instance, warren_rice_survived is missing from the list.
      offered[key] = chooseOneInputChoices(step.input.choices, campaignLog).map((choice) => choice.id);
    }
    // Unless the path says otherwise, a scenario goes straight to its resolution.
    if (step.input.type === 'play_scenario' && !chosen)
      game.at(id).setChoice(step.id, PlayingScenarioBranch.RESOLUTION);
    else if (!chosen) playOn(game, plainAnswers);
    else if (step.input.type === 'choose_one') {
      // The game stores the position of a choice, not its id. The position is taken from the
      // offered list, since hidden choices would shift it in the full one; an id that isn't
      // offered gives -1.
      game.at(id).setChoice(step.id, offered[key]?.indexOf(chosen[0] ?? '') ?? -1);
    } else if (step.input.type === 'investigator_choice') game.at(id).setStringChoices(step.id, { '01001': chosen });
    else {
      // In a checklist the ticked ids are marked as checked. What else gets here is the card
      // choice of Blood on the Altar, whose single choice has the id sacrificed. The path 02061
      // and 02218 thus becomes two entries, each holding that mark.
      const mark = step.input.type === 'checklist' ? 'checked' : 'sacrificed';
      game.at(id).setStringChoices(step.id, Object.fromEntries(chosen.map((one) => [one, [mark]])));
    }
  }
  // A misspelt key, or a step that didn't come up, fails here. Otherwise the campaign would run on
  // plain answers and a case could pass without testing its path.
  expect([...unused]).toEqual([]);

  const { scenarios, campaignLog } = game.process();
  // Facts come in four shapes: "log" with a note id, a scenario with a step id, a scenario with a
  // colon and the text of its $proceed step, and a scenario and step with the id of an offered
  // choice. The last shape tells what could be chosen, not what was.
  return {
    log: campaignLog,
    order: scenarios.flatMap(({ type, id }) => (type === 'completed' ? id.scenarioId : [])),
    /** What was recorded, what was done and what was offered. */
    facts: [
      ...(campaignLog.sections.campaign_notes?.entries ?? []).map(({ id }) => `log ${id}`),
      ...scenarios.flatMap(({ id, steps }) => steps.map(({ step }) => `${id.scenarioId} ${step.id}`)),
      ...scenarios.map(
        ({ id, steps }) => `${id.scenarioId}: ${steps.find(({ step }) => step.id === '$proceed')?.step.text}`,
      ),
      ...Object.entries(offered).flatMap(([key, ids]) => ids.map((id) => `${key} ${id}`)),
    ],
  };
}

/**
 * Both openings meet at Armitage's Fate, so one list serves whichever scenario came first.
 */
const AFTER_FATE = [
  'armitages_fate',
  'the_miskatonic_museum',
  'essex_county_express',
  'blood_on_the_altar',
  'dwl_interlude2',
  'undimensioned_and_unseen',
  'where_doom_awaits',
  'lost_in_time_and_space',
  'dwl_epilogue',
];

test.each([
  ['1a', ['extracurricular_activity', 'the_house_always_wins']],
  ['1b', ['the_house_always_wins', 'extracurricular_activity']],
])('after %s every scenario is played once', async (choice, first) => {
  // The choice in the prologue sets only the next scenario; the expected order shows that the
  // other one still follows.
  const { order } = await play({ 'dwl_prologue scenario_choice': [choice] });
  expect(order).toEqual(['$campaign_setup', 'dwl_prologue', ...first, ...AFTER_FATE]);
});

// In each case everything under "has" must be among the facts and nothing under "lacks" may be.
// Steps and choices that a case doesn't name are not checked.
test.each<{ name: string; path: Path; has: string[]; lacks?: string[] }>([
  {
    name: 'unconscious investigators come too late for Armitage',
    path: { 'extracurricular_activity mark_notes': ['unconscious_for_several_hours'] },
    has: ['log henry_armitage_kidnapped', 'armitages_fate bonus_xp'],
    lacks: ['log henry_armitage_rescued', 'the_house_always_wins mark_notes unconscious_for_several_hours'],
  },
  {
    name: 'the gang follows those with whom it has a score to settle',
    path: { 'the_house_always_wins mark_notes': ['bone_to_pick'] },
    has: ['blood_on_the_altar gather_naomis_crew'],
  },
  {
    name: 'who is defeated on the train loses their companion',
    path: {
      'extracurricular_activity mark_notes': ['warren_rice_rescued'],
      'essex_county_express $r_R1*investigator_status': ['physical'],
    },
    has: ['log warren_rice_kidnapped', 'log henry_armitage_kidnapped'],
    lacks: ['log francis_morgan_kidnapped', 'log investigators_delayed'],
  },
  {
    name: 'without a resolution on the train the investigators are delayed',
    path: { 'essex_county_express $choose_resolution': ['no_resolution'] },
    has: ['log investigators_delayed', 'blood_on_the_altar add_1_doom'],
  },
  {
    name: 'without a resolution in Dunwich nobody asks for survivors',
    path: { 'blood_on_the_altar $choose_resolution': ['no_resolution'] },
    has: ['log henry_armitage_survived', 'blood_on_the_altar $upgrade_decks'],
    lacks: ['log warren_rice_survived', 'dwl_interlude2 intro'],
  },
  {
    name: 'who was sacrificed did not survive',
    path: {
      'blood_on_the_altar record_sacrificed': ['02061', '02218'],
      'dwl_interlude2 not_sacrificed': ['earl_sawyer_survived'],
    },
    has: [
      'log henry_armitage_survived',
      'log earl_sawyer_survived',
      'dwl_interlude2 not_sacrificed francis_morgan_survived',
      'dwl_interlude2 $upgrade_decks',
    ],
    lacks: [
      'log francis_morgan_survived',
      'dwl_interlude2 not_sacrificed warren_rice_survived',
      'dwl_interlude2 not_sacrificed zebulon_whateley_survived',
      'blood_on_the_altar $upgrade_decks',
    ],
  },
  {
    name: 'a campaign that is lost goes on with its epilogue',
    path: { 'where_doom_awaits $next': ['$lost'] },
    has: [
      'where_doom_awaits: The campaign is lost. Proceed to <b>Epilogue</b>.',
      'dwl_epilogue epilogue_2',
      'dwl_epilogue: The campaign is lost.',
    ],
    lacks: ['lost_in_time_and_space $play_scenario'],
  },
  {
    name: 'a chapter that the players passed over is offered neither behind a skipped one nor after the epilogue',
    path: {
      'extracurricular_activity $next': ['armitages_fate'],
      'blood_on_the_altar $choose_resolution': ['no_resolution'],
    },
    has: ['undimensioned_and_unseen $play_scenario', 'dwl_epilogue epilogue_2'],
    lacks: ['the_house_always_wins $play_scenario'],
  },
  {
    name: 'a campaign that ends early announces nothing more',
    path: {
      'dwl_prologue scenario_choice': ['1b'],
      'the_house_always_wins $next': ['$end'],
    },
    has: ['the_house_always_wins $finish'],
    lacks: ['extracurricular_activity $play_scenario', 'dwl_epilogue epilogue_2'],
  },
  {
    name: 'calm townsfolk are recorded once and change the epilogue',
    path: { 'undimensioned_and_unseen $late_notes': ['calmed_townsfolk'] },
    has: ['dwl_epilogue epilogue_1'],
    lacks: ['where_doom_awaits $late_notes calmed_townsfolk', 'dwl_epilogue epilogue_2'],
  },
])('$name', async ({ path, has, lacks = [] }) => {
  const { facts } = await play(path);
  // Comparing the missing facts with an empty list makes a failure print exactly those that are
  // missing.
  expect(has.filter((fact) => !facts.includes(fact))).toEqual([]);
  expect(lacks.filter((fact) => facts.includes(fact))).toEqual([]);
});

test('a campaign that began with an older script is asked what it was asked then', async () => {
  const path = { 'extracurricular_activity record_notes': ['warren_rice_rescued'] };
  // Version 2 is below both versions at which the interludes switch their questions. As
  // record_notes is in the path, the run also fails if that older step isn't asked.
  const { facts } = await play(path, 2);
  expect(facts).toContain('log warren_rice_rescued');
  // None of the newer steps may show up, neither those that lead from one scenario to the next nor
  // the mark_notes checklists.
  expect(facts.filter((fact) => /\$(after|go_on|next)|mark_notes/.test(fact))).toEqual([]);
});

test('the escaped brood are counted', async () => {
  const { log } = await play({ 'where_doom_awaits $late_notes': ['brood_escaped'] });
  // The facts hold only the ids of notes, so the number has to be read from the log itself.
  expect(log.count('campaign_notes', 'brood_escaped')).toBe(1);
});
