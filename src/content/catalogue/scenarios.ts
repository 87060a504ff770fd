/*
 * Builds the ordered scenario list of a cycle and tells which encounter sets a scenario can award.
 * Each cycle has a function that takes translate, so names are made when cycleScenarios is called,
 * not when the module loads. Most returns are derived from the list of their base by returnTo, so
 * an edit to a base list also changes its return. The rewards are looked up by scenario code
 * alone, and a return's code is cut back to its base code for that, which ties the keys there to
 * the codes written here.
 */
import type { Translate } from '@/content/i18n/translate';
import { entryOf } from './entryOf';

/** The scenarios of each cycle in their order of play. Recorded results hold the codes, so misspelt ones stay. */

export interface CycleScenario {
  /**
   * Already translated, so it is for display; two scenarios of one cycle may share it, as the
   * Fatal Mirage entries do.
   */
  name: string;
  /**
   * Identifies a scenario only together with its cycle: 'prologue' occurs in tdea, tdeb and eoe,
   * and the interludes of a return keep the codes of the base.
   */
  code: string;
  /**
   * Left out for some interludes, so readers must cope without it; scenarios made by `played` have
   * it.
   */
  pack_code?: string;
  /** Read, not played. */
  interlude?: true;
  /** Older codes under which results were recorded. */
  legacy_codes?: string[];
}

/**
 * A function rather than an array, so each call makes new objects with names from the given
 * translate.
 */
type ScenarioList = (translate: Translate) => CycleScenario[];

/**
 * Everything after the pack code is a legacy code: in `played('the_search_for_kadath', …, 'sfk',
 * 'sfk')` the first 'sfk' is the pack and the second an older scenario code. Without any, the key
 * is absent instead of holding an empty array.
 */
const played = (code: string, name: string, pack_code: string, ...legacy_codes: string[]): CycleScenario =>
  legacy_codes.length ? { code, name, pack_code, legacy_codes } : { code, name, pack_code };
/**
 * Sets the `interlude` mark, which returnTo relies on to leave an entry unchanged. The key
 * `pack_code` is absent, not undefined, when no pack is given.
 */
const interlude = (code: string, name: string, pack_code?: string): CycleScenario =>
  pack_code ? { code, name, pack_code, interlude: true } : { code, name, interlude: true };

/**
 * These codes differ from the titles, which is why rtnotz is written out by hand: returnTo would
 * make 'return_to_torch' from the first one.
 */
const core: ScenarioList = (translate) => [
  played('torch', translate`The Gathering`, 'core'),
  played('kelmora', translate`The Midnight Masks`, 'core'),
  played('tentacles', translate`The Devourer Below`, 'core'),
];

/**
 * Also the source of rtdwl, where the played entries get a new code, name and pack. The codes of
 * the first two scenarios and of 'armitages_fate' appear again in REWARDS under
 * blood_on_the_altar, so they must change together.
 */
const dwl: ScenarioList = (translate) => [
  interlude('dwl_prologue', translate`Prologue`),
  played('extracurricular_activity', translate`Extracurricular Activity`, 'dwl'),
  played('the_house_always_wins', translate`The House Always Wins`, 'dwl'),
  interlude('armitages_fate', translate`Armitage’s Fate`),
  played('the_miskatonic_museum', translate`The Miskatonic Museum`, 'tmm'),
  played('essex_county_express', translate`Essex County Express`, 'tece'),
  played('blood_on_the_altar', translate`Blood on the Altar`, 'bota'),
  interlude('dwl_interlude2', translate`The Survivors`),
  played('undimensioned_and_unseen', translate`Undimensioned and Unseen`, 'uau'),
  played('where_doom_awaits', translate`Where Doom Awaits`, 'wda'),
  played('lost_in_time_and_space', translate`Lost in Time and Space`, 'litas'),
  interlude('dwl_epilogue', translate`Epilogue`),
];

/**
 * Also the source of rtptc: a scenario added or moved here is added or moved there too.
 */
const ptc: ScenarioList = (translate) => [
  interlude('ptc_prologue', translate`Prologue`),
  played('curtain_call', translate`Curtain Call`, 'ptc'),
  played('the_last_king', translate`The Last King`, 'ptc'),
  interlude('ptc_interlude1', translate`Lunacy’s Reward`),
  played('echoes_of_the_past', translate`Echoes of the Past`, 'eotp'),
  played('the_unspeakable_oath', translate`The Unspeakable Oath`, 'tuo'),
  interlude('ptc_interlude2', translate`Lost Soul`),
  played('a_phantom_of_truth', translate`A Phantom of Truth`, 'apot'),
  played('the_pallid_mask', translate`The Pallid Mask`, 'tpm'),
  played('black_stars_rise', translate`Black Stars Rise`, 'bsr'),
  played('dim_carcosa', translate`Dim Carcosa`, 'dca'),
  interlude('ptc_epilogue', translate`Epilogue`),
];

/**
 * Also the source of rttfa. The short codes 'wilds' and 'eztli' are keys of RTTFA_CODES and
 * REWARDS, so renaming them here alone would lose their special return codes and their rewards.
 */
const tfa: ScenarioList = (translate) => [
  interlude('tfa_prologue', translate`Prologue`),
  played('wilds', translate`The Untamed Wilds`, 'tfa'),
  interlude('tfa_interlude1', translate`Restless Nights`),
  played('eztli', translate`The Doom of Eztli`, 'tfa'),
  interlude('tfa_interlude2', translate`Expedition’s End`),
  played('threads_of_fate', translate`Threads of Fate`, 'tof'),
  played('the_boundary_beyond', translate`The Boundary Beyond`, 'tbb'),
  interlude('tfa_interlude3', translate`The Jungle Beckons`),
  played('heart_of_the_elders', translate`Heart of the Elders`, 'hote'),
  played('the_city_of_archives', translate`The City of Archives`, 'tcoa'),
  interlude('tfa_interlude4', translate`Those Held Captive`),
  played('the_depths_of_yoth', translate`The Depths of Yoth`, 'tdoy'),
  interlude('tfa_interlude5', translate`The Darkness`),
  played('shattered_aeons', translate`Shattered Aeons`, 'sha'),
  interlude('tfa_epilogue', translate`Epilogue`),
];

/**
 * Also the source of rttcu. The prologue is made with `played`, not `interlude`, so returnTo does
 * process it, and the rttcu entry in LISTS then gives it a code and name of its own. Results
 * recorded under 'tcu_prologue' belong to it through its legacy code.
 */
const tcu: ScenarioList = (translate) => [
  played(
    'disappearance_at_the_twilight_estate',
    translate`Prologue: Disappearance at the Twilight Estate`,
    'tcu',
    'tcu_prologue',
  ),
  played('the_witching_hour', translate`The Witching Hour`, 'tcu'),
  played('at_deaths_doorstep', translate`At Death's Doorstep`, 'tcu', 'at_deaths_doorstep_23', 'at_deaths_doorstep_1'),
  interlude('tcu_interlude_2', translate`The Price of Progress`),
  played('the_secret_name', translate`The Secret Name`, 'tsn'),
  played('the_wages_of_sin', translate`The Wages of Sin`, 'tws'),
  played('for_the_greater_good', translate`For the Greater Good`, 'fgg'),
  interlude('tcu_interlude_3', translate`The Inner Circle`),
  played('union_and_disillusion', translate`Union and Disillusion`, 'uad'),
  played('in_the_clutches_of_chaos', translate`In the Clutches of Chaos`, 'icc'),
  interlude('tcu_interlude_4', translate`Twist of Fate`),
  played('before_the_black_throne', translate`Before the Black Throne`, 'bbt'),
  interlude('tcu_epilogue', translate`Epilogue`),
];

/**
 * Shares its five interlude codes with tdeb, so a code such as 'black_cat' does not tell which of
 * the two cycles is meant.
 */
const tdea: ScenarioList = (translate) => [
  interlude('prologue', translate`Prologue`, 'tde'),
  played('beyond_the_gates_of_sleep', translate`Beyond the Gates of Sleep`, 'tde'),
  interlude('black_cat', translate`The Black Cat`, 'tde'),
  played('the_search_for_kadath', translate`The Search for Kadath`, 'sfk', 'sfk'),
  interlude('oneironauts', translate`The Oneironauts`, 'sfk'),
  played('dark_side_of_the_moon', translate`Dark Side of the Moon`, 'dsm', 'dsm'),
  interlude('great_ones', translate`The Great Ones`, 'dsm'),
  played('where_the_gods_dwell', translate`Where Gods Dwell`, 'wgd', 'wgd'),
  interlude('epligoue', translate`Epilogue`, 'wgd'),
];

/**
 * Interludes repeat those of tdea, with the same codes and packs; the played scenarios are
 * different ones.
 */
const tdeb: ScenarioList = (translate) => [
  interlude('prologue', translate`Prologue`, 'tde'),
  played('waking_nightmare', translate`Waking Nightmare`, 'tde'),
  interlude('black_cat', translate`The Black Cat`, 'tde'),
  played('a_thousand_shapes_of_horror', translate`A Thousand Shapes of Horror`, 'tsh', 'tsh'),
  interlude('oneironauts', translate`The Oneironauts`, 'sfk'),
  played('point_of_no_return', translate`Point of No Return`, 'pnr', 'pnr'),
  interlude('great_ones', translate`The Great Ones`, 'dsm'),
  played('weaver_of_the_cosmos', translate`Weaver of the Cosmos`, 'woc'),
  interlude('epligoue', translate`Epilogue`, 'wgd'),
];

/**
 * Also the source of rttic, whose played codes are built from these with 'zreturn_to_' in front:
 * 'devil_reef' becomes 'zreturn_to_devil_reef'.
 */
const tic: ScenarioList = (translate) => [
  played('the_pit_of_despair', translate`The Pit of Despair`, 'tic'),
  interlude('puzzle_pieces', translate`Puzzle Pieces`, 'tic'),
  played('the_vanishing_of_elina_harper', translate`The Vanishing of Elina Harper`, 'tic'),
  interlude('syzygy', translate`The Syzygy`, 'tic'),
  played('in_too_deep', translate`In Too Deep`, 'itc'),
  played('devil_reef', translate`Devil Reef`, 'def'),
  interlude('beneath_the_waves', translate`Beneath the Waves`, 'def'),
  played('horror_in_high_gear', translate`Horror in High Gear`, 'hhg'),
  played('a_light_in_the_fog', translate`A Light in the Fog`, 'lif'),
  played('lair_of_dagon', translate`The Lair of Dagon`, 'lod'),
  interlude('hidden_truths', translate`Hidden Truths`, 'lod'),
  played('into_the_maelstrom', translate`Into the Maelstrom`, 'itm'),
  interlude('epligoue', translate`Epilogue`, 'itm'),
];

/**
 * The last three entries have the same name and differ only in code, so a search by name would
 * stop at the first of them.
 */
const eoe: ScenarioList = (translate) => [
  interlude('prologue', translate`Prologue`, 'eoec'),
  played('ice_and_death_part_1', translate`Ice and Death: Part 1`, 'eoec'),
  played('ice_and_death_part_2', translate`Ice and Death: Part 2`, 'eoec'),
  played('ice_and_death_part_3', translate`Ice and Death: Part 3`, 'eoec'),
  interlude('restful_night', translate`Restful Night`, 'eoec'),
  played('to_the_forbidden_peaks', translate`To the Forbidden Peaks`, 'eoec'),
  interlude('endless_night', translate`Endless Night`, 'eoec'),
  played('city_of_the_elder_things', translate`City of the Elder Things`, 'eoec'),
  interlude('final_night', translate`Final Night`, 'eoec'),
  played('the_heart_of_madness_part_1', translate`The Heart of Madness: Part 1`, 'eoec'),
  played('the_heart_of_madness_part_2', translate`The Heart of Madness: Part 2`, 'eoec'),
  interlude('epilogue', translate`Epilogue`, 'eoec'),
  played('fatal_mirage', translate`Fatal Mirage`, 'eoec'),
  played('fatal_mirage_2', translate`Fatal Mirage`, 'eoec'),
  played('fatal_mirage_3', translate`Fatal Mirage`, 'eoec'),
];

/**
 * Has no interludes. Most codes are places while the names are titles, so neither can be worked
 * out from the other.
 */
const tskc: ScenarioList = (translate) => [
  played('riddles_and_rain', translate`Prologue: Rain and Riddles`, 'tskc'),
  played('marrakesh', translate`Dead Heat`, 'tskc'),
  played('buenos_aires', translate`Sanguine Shadows`, 'tskc'),
  played('istanbul', translate`Dealings in the Dark`, 'tskc'),
  played('havana', translate`Dancing Mad`, 'tskc'),
  played('anchorage', translate`On Thin Ice`, 'tskc'),
  played('alexandria', translate`Dogs of War`, 'tskc'),
  played('kuala_lampur', translate`Shades of Suffering`, 'tskc'),
  played('bermuda_triangle', translate`Without a Trace`, 'tskc'),
  played('tunguska', translate`Congress of the Keys`, 'tskc'),
];

/**
 * Its closing code 'dm_epilogue' is used by zcf as well, so look it up together with the cycle.
 */
const zdm: ScenarioList = (translate) => [
  interlude('dm_prologue', translate`Prologue`, 'zdm'),
  played('the_tatterdemalion', translate`The Tatterdemalion`, 'zdm'),
  played('electric_nightmare', translate`Electric Nightmare`, 'zdm'),
  interlude('mission_briefing', translate`Mission Briefing`, 'zdm'),
  played('lost_quantum', translate`Lost Quantum`, 'zdm'),
  played('in_the_shadow_of_earth', translate`In the Shadow of Earth`, 'zdm'),
  played('strange_moons', translate`Strange Moons`, 'zdm'),
  interlude('introspection', translate`Introspection`, 'zdm'),
  played('the_machine_in_yellow', translate`The Machine in Yellow`, 'zdm'),
  played('fragment_of_carcosa', translate`Fragment of Carcosa`, 'zdm'),
  played('starfall', translate`Starfall`, 'zdm'),
  interlude('dm_epilogue', translate`Epilogue`, 'zdm'),
];

const zcf: ScenarioList = (translate) => [
  interlude('cf_prologue', translate`Prologue`, 'zcf'),
  played('lost_moorings', translate`Lost Moorings`, 'zcf'),
  played('going_twice', translate`Going Twice`, 'zcf'),
  played('private_lives', translate`Private Lives`, 'zcf'),
  played('crumbling_masonry', translate`Crumbling Masonry`, 'zcf'),
  interlude('a_house_divided', translate`A House Divided`, 'zcf'),
  played('across_dreadful_waters', translate`Across Dreaful Waters`, 'zcf'),
  played('blood_from_stones', translate`Blood From Stones`, 'zcf'),
  played('pyroclastic_flow', translate`Pyroclastic Flow`, 'zcf'),
  played('tomb_of_dead_dreams', translate`Tomb of Dead Dreams`, 'zcf'),
  interlude('dm_epilogue', translate`Epilogue`, 'zcf'),
];

/**
 * Interludes and played scenarios alternate from prologue to epilogue. Codes are compared as
 * written: 'Lucid Nightmare' has capitals and a space, and changing its case would no longer match
 * it.
 */
const zaw: ScenarioList = (translate) => [
  interlude('aw_prologue', translate`Prologue`, 'zaw'),
  played('kelmora_in_wonderland', translate`Kelmora in Wonderland`, 'zaw'),
  interlude('the_dodo', translate`The Dodo`, 'zaw'),
  played('a_sea_of_troubles', translate`A Sea of Troubles`, 'zaw'),
  interlude('the_caterpillar', translate`The Caterpillar`, 'zaw'),
  played('tempest_in_a_teapot', translate`Tempest in a Teapot`, 'zaw'),
  interlude('the_duchess', translate`The Duchess`, 'zaw'),
  played('bleeding_hearts', translate`Bleeding Hearts`, 'zaw'),
  interlude('gryphon_and_mock_turtle', translate`Gryphon and Mock Turtle`, 'zaw'),
  played('wild_snark_chase', translate`Wild Snark Chase`, 'zaw'),
  interlude('humpty_dumpty', translate`Humpty Dumpty`, 'zaw'),
  played('sibling_rivalry', translate`Sibling Rivalry`, 'zaw'),
  interlude('the_lion_and_the_unicorn', translate`The Lion and the Unicorn`, 'zaw'),
  played('fools_mate', translate`Fool's Mate`, 'zaw'),
  interlude('the_white_queen', translate`The White Queen`, 'zaw'),
  played('Lucid Nightmare', translate`Lucid Nightmare`, 'zaw'),
  interlude('aw_epilogue', translate`Epilogue`, 'zaw'),
];

/**
 * Written out instead of derived, because its codes follow the titles and not the codes of core.
 */
const rtnotz: ScenarioList = (translate) => [
  played('return_to_the_gathering', translate`Return to The Gathering`, 'rtnotz'),
  played('return_to_the_midnight_masks', translate`Return to the Midnight Masks`, 'rtnotz'),
  played('return_to_the_devourer_below', translate`Return to the Devourer Below`, 'rtnotz'),
];

/** The interludes of a return are those of its base; `differences` tells where a scenario leaves the pattern. */
const returnTo =
  (
    base: ScenarioList,
    differences: (scenario: CycleScenario, translate: Translate) => Partial<CycleScenario> | undefined,
  ): ScenarioList =>
  (translate) =>
    base(translate).map((scenario) => {
      // Keeps code, name and pack of the base, so 'armitages_fate' is the same code in dwl and
      // rtdwl.
      if (scenario.interlude) return scenario;
      const { code, name } = scenario;
      // Order matters: the base fields come first, then the usual code and name, then the
      // differences, which win. With undefined as differences the spread adds nothing. So
      // 'curtain_call' becomes 'return_to_curtain_call' with pack 'rtptc', while a field nobody
      // replaces, such as `legacy_codes`, carries over from the base.
      return {
        ...scenario,
        code: `return_to_${code}`,
        name: translate`Return to ${name}`,
        ...differences(scenario, translate),
      };
    });

/**
 * Keyed by base code. The usual pattern would give 'return_to_wilds'; any scenario not listed here
 * gets undefined and keeps that pattern.
 */
const RTTFA_CODES: Record<string, Partial<CycleScenario>> = {
  wilds: { code: 'return_to_the_untamed_wilds' },
  eztli: { code: 'return_to_the_doom_of_eztli' },
};

/**
 * Must stand below the lists and returnTo, since those constants are read while this object is
 * built; translation still waits for the call. The callbacks receive the base scenario, so they
 * compare unprefixed codes. rttfa, rttcu and rttic set no pack, so their scenarios keep the packs
 * of the base. tde has no entry of its own and yields an empty list, while tdea and tdeb have one
 * each.
 */
const LISTS: Record<string, ScenarioList> = {
  core,
  dwl,
  ptc,
  tfa,
  tcu,
  tdea,
  tdeb,
  tic,
  eoe,
  tskc,
  zdm,
  zcf,
  zaw,
  rtnotz,
  rtdwl: returnTo(dwl, () => ({ pack_code: 'rtdwl' })),
  rtptc: returnTo(ptc, () => ({ pack_code: 'rtptc' })),
  rttfa: returnTo(tfa, ({ code }) => RTTFA_CODES[code]),
  rttcu: returnTo(tcu, ({ code }, translate) =>
    code === 'disappearance_at_the_twilight_estate'
      ? { code, name: translate`Prologue: Return to Disappearance at the Twilight Estate` }
      : undefined,
  ),
  rttic: returnTo(tic, ({ code }) => ({ code: `zreturn_to_${code}` })),
};

/** Empty for a cycle without a fixed order. */
export const cycleScenarios = (cycleCode: string, translate: Translate): CycleScenario[] =>
  entryOf(LISTS, cycleCode)?.(translate) ?? [];

/**
 * Keyed by scenario code without regard to cycle. Two scenarios stand here twice: 'wilds' is the
 * code in tfa, and 'the_untamed_wilds' is what remains of 'return_to_the_untamed_wilds' once the
 * prefix is cut; 'eztli' and 'the_doom_of_eztli' pair up the same way.
 */
const REWARDS: Record<string, readonly string[]> = {
  blood_on_the_altar: ['extracurricular_activity', 'the_house_always_wins', 'armitages_fate'],
  the_eternal_slumber: ['abyssal_tribute'],
  the_nights_usurper: ['abyssal_gifts'],
  bayou: ['rougarou'],
  wilds: ['poison'],
  the_untamed_wilds: ['poison'],
  eztli: ['poison'],
  the_doom_of_eztli: ['poison'],
  the_boundary_beyond: ['poison'],
  heart_of_the_elders: ['poison'],
  the_depths_of_yoth: ['poison'],
  turn_back_time: ['poison'],
  threads_of_fate: ['wilds', 'eztli', 'poison'],
};
/**
 * Must match the prefix that returnTo writes, or returns would lose the rewards of their base.
 */
const RETURN_PREFIX = 'return_to_';

/** The further encounter sets whose story cards a scenario can award. */
export function scenarioRewards(code: string): string[] {
  // A scenario without an entry counts as having no rewards, so the spreads below need no check.
  const own = (scenario: string) => entryOf(REWARDS, scenario) ?? [];
  // Copies the list, so a caller that changes the result does not alter the shared table.
  if (!code.startsWith(RETURN_PREFIX)) return [...own(code)];
  const base = code.slice(RETURN_PREFIX.length);
  // A return also awards the set named by its base code: 'return_to_threads_of_fate' gives
  // 'threads_of_fate', 'wilds', 'eztli', 'poison'. Nothing is removed as a duplicate, so a set
  // listed under both codes would appear twice.
  return [base, ...own(code), ...own(base)];
}
