/*
 * Supplies the English log texts of the `fhv` campaign. General notes and hidden ids are kept in
 * constants at the top, while the shorter tables for areas, days and single characters are written
 * inside the log itself. `entries` turns a table of id and sentence into log entries, and `flags`
 * does the same for bare ids with a filler text. Nothing is sorted on the way, so the order
 * written here is the order in the log. The one entry whose words depend on gender is written out
 * by hand.
 */
import type { LogEntrySet } from '@/content/guides/types';
import { entries, flags } from './entries';

/**
 * `entries` can only produce an id with a single `text`, so this entry is spelled out in full. It
 * has no plain `text`: the three forms differ only in the pronoun, "his", "her" or "their", and
 * each keeps the `#name#` mark. A translated log needs the same four fields in the same order even
 * if some of its forms read alike, because the tests flatten entries into one list and pair them
 * by position. Leaving out one form would pair each later text with the wrong partner.
 */
const eat = {
  id: 'eat',
  masculine_text: '#name# finished his meal.',
  feminine_text: '#name# finished her meal.',
  nonbinary_text: '#name# finished their meal.',
};

/**
 * The key is the id and need not repeat the sentence: `faced_the_night_alone` reads "the
 * investigators faced the longest night alone." A wording can thus change without touching the id.
 * Related outcomes are separate ids with nothing here to exclude one another, such as
 * `captives_were_saved`, `many_captives_were_lost` and `all_the_captives_were_lost`. Some notes
 * about characters with a section of their own are kept here all the same, for example
 * `river_shared_their_ambitions` and `mother_rachel_showed_the_way`, so a lookup under `river` or
 * `rachel` does not find them.
 */
const NOTES = {
  all_the_captives_were_lost: 'all the captives were lost.',
  barely_survived: 'the investigators barely survived.',
  became_the_true_feast_of_hemlock_vale: 'the investigators became the true Feast of Hemlock Vale.',
  believed: 'the investigators believed.',
  bertie_had_an_epiphany: 'Bertie had an epiphany.',
  bertie_perished: 'Bertie perished.',
  bertie_was_lost_in_the_woods: 'Bertie was lost in the woods.',
  bertie_was_rescued: 'Bertie was rescued.',
  captives_were_saved: 'the captives were saved.',
  chelydran_hybrid_devoured: 'the Chelydran Hybrid devoured.',
  chelydran_hybrid_lived: 'the Chelydran Hybrid lived.',
  chelydran_hybrid_perished: 'the Chelydran Hybrid perished.',
  dr_marquez_has_a_hunch: 'Dr. Marquez has a hunch.',
  dr_marquez_has_a_plan: 'Dr. Marquez has a plan.',
  dr_marquez_sacrificed_herself_for_the_vale: 'Dr. Marquez sacrificed herself for the Vale.',
  elizabeth_peters_was_saved: 'Elizabeth Peters was saved.',
  faced_the_night_alone: 'the investigators faced the longest night alone.',
  helen_peters_joined_the_survey: 'Helen Peters joined the survey.',
  helen_shared_a_dance: 'Helen shared a dance.',
  interrupted_the_feast: 'the investigators interrupted the Feast.',
  investigators_sacrificed_themselves_for_the_vale: 'the investigators sacrificed themselves for the Vale.',
  laid_the_pearl_family_to_rest: 'the investigators laid the Pearl family to rest.',
  learned_their_place: 'the investigators learned their place.',
  lied_to_mother_rachel: 'the investigators lied to Mother Rachel.',
  lost_the_path: 'the investigators lost the path.',
  madame_pearls_diary_was_recovered: "Madame Pearl's diary was recovered.",
  many_captives_were_lost: 'many captives were lost.',
  mother_rachel_showed_the_way: 'Mother Rachel showed the way.',
  remains_were_partially_recovered: 'the remains were partially recovered.',
  river_shared_their_ambitions: 'River shared their ambitions.',
  survived_the_horrors_in_the_rock: 'the investigators survived the horrors in the rock.',
  the_bear_was_wounded: 'the bear was wounded.',
  the_hemlocks_made_a_truce: 'the Hemlocks made a truce.',
  the_peters_family_was_reunited: 'the Peters family was reunited.',
  the_vale_burned: 'the Vale burned.',
  the_vale_is_full_of_fireworks: 'the Vale is full of fireworks.',
  the_vale_was_saved: 'the Vale was saved.',
  thing_in_the_depths_was_defeated: 'the Thing in the Depths was defeated.',
};

/**
 * Any run of spaces or line breaks separates two ids, so lines can be wrapped anywhere except
 * inside an id. Numbered ids are in text order, which puts `fhv_final_day_codex_10` before
 * `fhv_final_day_codex_2`, and a series may have gaps: that one has no 3, 9 or 12. Look for the
 * exact id before adding one, since `flags` does not drop duplicates. `always_true` is treated
 * like the rest here and gets the same filler text; its name alone sets nothing.
 */
const FLAGS = `
  always_true bertie_is_fleeing codex_theta_act_asked damage_on_captives delivering_a_package
  dr_marquez_ready_for_fate_of_vale fate_of_the_vale fate_of_the_vale_act_3a_v1 fate_of_the_vale_act_3a_v2
  fate_of_the_vale_act_3a_v3 fate_of_the_vale_act_3a_v4 fate_of_the_vale_asked_codex_sigma_act
  fate_of_the_vale_saved_gideon fate_of_the_vale_saved_judith fate_of_the_vale_saved_leah
  fate_of_the_vale_saved_rachel fate_of_the_vale_saved_river fate_of_the_vale_saved_simeon
  fate_of_the_vale_saved_theo fate_of_the_vale_saved_william fhv_fate_codex_2 fhv_fate_codex_3 fhv_fate_codex_4
  fhv_fate_codex_5 fhv_fate_codex_6 fhv_fate_codex_7 fhv_fate_codex_8 fhv_fate_codex_omega fhv_fate_codex_sigma
  fhv_final_day_codex_1 fhv_final_day_codex_10 fhv_final_day_codex_11 fhv_final_day_codex_13 fhv_final_day_codex_14
  fhv_final_day_codex_15 fhv_final_day_codex_16 fhv_final_day_codex_2 fhv_final_day_codex_4 fhv_final_day_codex_5
  fhv_final_day_codex_6 fhv_final_day_codex_7 fhv_final_day_codex_8 fhv_final_evening_backup_river_relationship
  fhv_final_evening_backup_william_relationship fhv_final_evening_codex_1 fhv_final_evening_codex_10
  fhv_final_evening_codex_11 fhv_final_evening_codex_12 fhv_final_evening_codex_13 fhv_final_evening_codex_14
  fhv_final_evening_codex_15 fhv_final_evening_codex_16 fhv_final_evening_codex_2 fhv_final_evening_codex_3
  fhv_final_evening_codex_4 fhv_final_evening_codex_5 fhv_final_evening_codex_6 fhv_final_evening_codex_7
  fhv_final_evening_codex_8 fhv_final_evening_codex_9 fhv_final_evening_codex_omega fhv_final_evening_codex_sigma
  fhv_prologue_codex_1 fhv_prologue_codex_10 fhv_prologue_codex_11 fhv_prologue_codex_12 fhv_prologue_codex_13
  fhv_prologue_codex_14 fhv_prologue_codex_15 fhv_prologue_codex_16 fhv_prologue_codex_2 fhv_prologue_codex_3
  fhv_prologue_codex_4 fhv_prologue_codex_5 fhv_prologue_codex_6 fhv_prologue_codex_7 fhv_prologue_codex_8
  fhv_prologue_codex_9 fhv_second_day_codex_1 fhv_second_day_codex_10 fhv_second_day_codex_11
  fhv_second_day_codex_12 fhv_second_day_codex_13 fhv_second_day_codex_14 fhv_second_day_codex_14_once
  fhv_second_day_codex_15 fhv_second_day_codex_16 fhv_second_day_codex_17 fhv_second_day_codex_3
  fhv_second_day_codex_4 fhv_second_day_codex_5 fhv_second_day_codex_6 fhv_second_day_codex_7 fhv_second_day_codex_8
  first_evening_codex_delta first_evening_codex_gamma first_evening_codex_omega first_evening_codex_pi
  first_evening_codex_sigma first_evening_codex_theta found_little_sylvie hemlock_house_codex_4
  hemlock_house_codex_4_day_2_asked hemlock_house_codex_4_william_and_judith_reunited hemlock_house_codex_6
  hemlock_house_codex_7 hemlock_house_codex_7_day_2_asked hemlock_house_codex_7_william_and_judith_reuinted
  hemlock_house_codex_8 hemlock_house_codex_sigma hemlock_house_codex_theta hemlock_house_control_judith
  hemlock_house_helping_gideon hemlock_house_judith_is_remodeling hemlock_house_little_sylvie longest_night_codex_2
  longest_night_codex_3 longest_night_codex_4 longest_night_codex_5 longest_night_codex_6 longest_night_codex_7
  longest_night_codex_8 longest_night_codex_omega longest_night_codex_sigma lost_sister_argument_done
  lost_sister_codex_4 lost_sister_codex_6 lost_sister_codex_8 lost_sister_codex_sigma lost_sister_codex_theta
  lost_sister_gideon_is_searching_for_an_heirloom read_codex_17_curse replay_final_evening running_an_errand
  second_evening_codex_1 second_evening_codex_2 second_evening_codex_3 second_evening_codex_4 second_evening_codex_5
  second_evening_codex_6 second_evening_codex_7 second_evening_codex_8 second_evening_codex_9
  second_evening_codex_omega second_evening_codex_theta silent_heath_codex_1 silent_heath_codex_2
  silent_heath_codex_omega silent_heath_codex_phi silent_heath_codex_psi silent_heath_codex_sigma
  silent_heath_codex_theta simeon_plan_is_underway the_cave_in the_hemlocks_are_hashing_it_out
  theo_is_arguing_with_helen thing_depths_codex_5 thing_depths_codex_7 thing_depths_codex_theta
  thing_depths_control_river thing_depths_controlled_river thing_depths_in_victory thing_depths_river_asked_for_help
  took_ajax twisted_hollow_codex_omega twisted_hollow_codex_sigma twisted_hollow_codex_theta
  twisted_hollow_judith_set_aside twisted_hollow_theo_set_aside wir_helped_river written_in_rock_asked_act
  written_in_rock_codex_2 written_in_rock_codex_3 written_in_rock_codex_5 written_in_rock_codex_theta
  written_in_rock_have_leah written_in_rock_have_simeon
`;

/**
 * An entry is found by section and id together, so moving one to another section changes how it
 * must be looked up. `plan_is_underway` and `plan_is_underway_count` are separate entries, and
 * only the second shows a number, through `#X#`. The entries of `current_day` end in a symbol, as
 * in "Night 1 ([night])", and a translation has to keep `[night]` as it stands while the words
 * around it change. The order of sections matters too, since the translation tests compare logs
 * text by text in sequence.
 */
export const fhvLog: LogEntrySet = {
  campaignId: 'fhv',
  sections: [
    {
      section: 'areas_surveyed',
      entries: entries({
        akwan_shoreline: 'Akwan Shoreline',
        eastwick_bog: 'Eastwick Bog',
        hemlock_harbor: 'Hemlock Harbor',
        north_point_mine: 'North Point Mine',
        pearl_ridge: 'Pearl Ridge',
        southern_fields: 'Southern Fields',
        western_woods: 'Western Woods',
      }),
    },
    { section: 'campaign_notes', entries: [eat, ...entries(NOTES)] },
    {
      section: 'current_day',
      entries: entries({
        day_1_day: 'Day 1 ([day])',
        day_1_night: 'Night 1 ([night])',
        day_2_day: 'Day 2 ([day])',
        day_2_night: 'Night 2 ([night])',
        day_3_day: 'Day 3 ([day])',
        day_3_night: 'Night 3 ([night])',
      }),
    },
    {
      section: 'gideon',
      entries: entries({
        gideon_finished_the_tale_of_the_annabelle_lee: 'Gideon finished the tale of the Annabelle Lee.',
        gideon_found_his_treasure: 'Gideon found his treasure.',
        gideon_shared_a_dance: 'Gideon shared a dance.',
        gideon_stood_by_you: 'Gideon stood by you.',
        gideon_told_the_story_of_captain_hemlock: 'Gideon told the story of Captain Hemlock.',
        gideon_told_the_tale_of_the_annabelle_lee: 'Gideon told the tale of the Annabelle Lee.',
      }),
    },
    { section: 'hidden', entries: flags(FLAGS) },
    {
      section: 'judith',
      entries: entries({
        judith_saved_your_ass: 'Judith saved your ass.',
        judith_shared_a_dance: 'Judith shared a dance.',
        judith_shared_a_grudge: 'Judith shared a grudge.',
        judith_stood_by_you: 'Judith stood by you.',
        you_backed_judith_up: 'you backed Judith up.',
      }),
    },
    {
      section: 'leah',
      entries: entries({
        leah_and_simeon_were_reunited: 'Leah and Simeon were reunited.',
        leah_is_searching_for_simeon: 'Leah is searching for Simeon.',
        leah_saw_something_in_the_mine: 'Leah saw something in the mine.',
        leah_shared_a_dance: 'Leah shared a dance.',
        leah_shared_her_frustrations: 'Leah shared her frustrations.',
        leah_stood_by_you: 'Leah stood by you.',
        searched_the_pearl_ruins: 'Leah searched the Pearl ruins.',
      }),
    },
    {
      section: 'rachel',
      entries: entries({
        mother_rachel_intervened: 'Mother Rachel intervened.',
        mother_rachel_shared_her_doubts: 'Mother Rachel shared her doubts.',
      }),
    },
    {
      section: 'river',
      entries: entries({
        river_is_reclaiming_their_legacy: 'River is reclaiming their legacy.',
        river_shared_a_dance: 'River shared a dance.',
        river_stood_by_you: 'River stood by you.',
        scheme_is_in_motion: 'the scheme is in motion.',
      }),
    },
    {
      section: 'simeon',
      entries: entries({
        plan_is_underway: 'the plan is underway.',
        plan_is_underway_count: 'the plan is underway: #X#',
        simeon_disappeared: 'Simeon disappeared.',
        simeon_hatched_a_plan: 'Simeon hatched a plan.',
        simeon_shared_a_dance: 'Simeon shared a dance.',
        simeon_stood_by_you: 'Simeon stood by you.',
        simeon_survived: 'Simeon survived.',
      }),
    },
    {
      section: 'theo',
      entries: entries({
        theo_distracted_the_bear: 'Theo distracted the bear.',
        theo_is_having_second_thoughts: 'Theo is having second thoughts.',
        theo_reconciled_with_helen: 'Theo reconciled with Helen.',
        theo_rejected_his_family: 'Theo rejected his family.',
        theo_shared_a_dance: 'Theo shared a dance.',
        theo_stood_by_you: 'Theo stood by you.',
      }),
    },
    {
      section: 'william',
      entries: entries({
        william_is_resolved: 'William is resolved.',
        william_shared_a_dance: 'William shared a dance.',
        william_shared_his_legacy: 'William shared his legacy.',
        william_stood_by_you: 'William stood by you.',
        william_took_heart: 'William took heart.',
      }),
    },
  ],
  supplies: [],
};
