/*
 * Builds the English log texts of the `eoe` campaign from small tables of id and wording. One
 * table of places feeds both the revealed locations and, joined with a number, the camp notes. The
 * camp notes are merged with the other campaign notes and sorted by id, while the remaining
 * sections keep the order of their tables.
 */
import type { LogEntrySet } from '@/content/guides/types';
import { byId, entries, flags } from './entries';

/**
 * Each key serves twice: as the id in `locations_revealed` and, after `camp_`, as the id of a
 * campaign note. Renaming a key therefore changes both.
 */
const PLACES = {
  barrier_camp: 'Barrier Camp',
  broad_snowdrifts: 'Broad Snowdrifts',
  crash_site: 'Crash Site',
  crystalline_cavern: 'Crystalline Cavern',
  frigid_cave: 'Frigid Cave',
  frozen_shores: 'Frozen Shores',
  icebreaker_landing: 'Icebreaker Landing',
  icy_wastes: 'Icy Wastes',
  precarious_ice_sheet: 'Precarious Ice Sheet',
  remnants_of_lakes_camp: "Remnants of Lake's Camp",
  rocky_crags: 'Rocky Crags',
  snow_graves: 'Snow Graves',
  treacherous_path: 'Treacherous Path',
};

/**
 * The number shown in brackets after a camp's name. The key type demands exactly one number for
 * each place, so a new place does not compile until it has one here. Zero is a real value, and
 * numbers repeat (`broad_snowdrifts` and `icy_wastes` both have 4), so a number does not identify
 * a place.
 */
const CAMP_NUMBERS: Record<keyof typeof PLACES, number> = {
  barrier_camp: 7,
  broad_snowdrifts: 4,
  crash_site: 0,
  crystalline_cavern: 8,
  frigid_cave: 6,
  frozen_shores: 2,
  icebreaker_landing: 5,
  icy_wastes: 4,
  precarious_ice_sheet: 2,
  remnants_of_lakes_camp: 7,
  rocky_crags: 3,
  snow_graves: 5,
  treacherous_path: 1,
};

/**
 * For `crash_site` this gives the id `camp_crash_site` and the text "Camp - Crash Site (0)". The
 * cast is needed because `entries` returns its ids as plain strings.
 */
const camps = entries(PLACES).map(({ id, text }) => ({
  id: `camp_${id}`,
  text: `Camp - ${text} (${CAMP_NUMBERS[id as keyof typeof PLACES]})`,
}));

/**
 * The order here does not decide the order in the log, which is sorted by id below. Two ids share
 * the line "- #name#", one for investigators and one for partners, and `surviving_members_header`
 * holds the heading for such lines.
 */
const NOTES = {
  claypool_has_confronted_his_demons: 'Claypool has confronted his demons.',
  convinced_dyer_to_allow_the_expedition: 'the investigators convinced Dyer to allow the expedition.',
  cookie_has_confronted_his_demons: 'Cookie has confronted his demons.',
  danforth_has_confronted_his_demons: 'Danforth has confronted his demons.',
  did_not_believe_dyers_report: "the investigators did not believe Dyer's report.",
  discovered_an_ancient_vault: 'the investigators discovered an ancient vault.',
  dr_kensler_has_a_plan: 'Dr. Kensler has a plan.',
  dr_kensler_has_confronted_her_demons: 'Dr. Kensler has confronted her demons.',
  dr_kensler_is_on_the_verge_of_understanding: 'Dr. Kensler is on the verge of understanding.',
  dr_kensler_is_sharing_her_research_with_you: 'Dr. Kensler is sharing her research with you.',
  dr_kensler_understands_the_true_nature_of_the_miasma: 'Dr. Kensler understands the true nature of the miasma.',
  dr_sinha_has_confronted_her_demons: 'Dr. Sinha has confronted her demons.',
  dyer_has_confronted_his_demons: 'Dyer has confronted his demons.',
  eliyah_has_confronted_his_demons: 'Eliyah has confronted his demons.',
  ellsworth_has_confronted_his_demons: 'Ellsworth has confronted his demons.',
  facility_was_destroyed: 'the facility was destroyed.',
  nameless_madness_escaped: 'the nameless madness escaped.',
  nameless_madness_is_contained_safely_within_its_host_for_now:
    'the nameless madness is contained safely within its host… for now.',
  photographed_the_astronomical_charts: 'the investigators photographed the astronomical charts.',
  read_the_map: 'the investigators read the map.',
  scouted_the_city_outskirts: 'the investigators scouted the city outskirts.',
  scouted_the_forked_passage: 'the investigators scouted the forked passage.',
  scouted_the_mountain_pass: 'the investigators scouted the mountain pass.',
  studied_the_mural_carvings: 'the investigators studied the mural carvings.',
  surviving_investigators: '- #name#',
  surviving_members_header: 'the survivors of the expedition were:',
  surviving_partners: '- #name#',
  takada_has_confronted_her_demons: 'Takada has confronted her demons.',
  team_barely_escaped_the_ice_shelf: 'the team barely escaped the ice shelf.',
  team_climbed_to_the_summit: 'the team climbed to the summit.',
  team_defeated_the_hunting_creatures: 'the team defeated the hunting creatures.',
  team_escaped_the_facility: 'the team escaped the facility.',
  team_fled_to_the_mountains: 'the team fled to the mountains.',
  team_found_another_way_through_the_mountains: 'the team found another way through the mountains.',
  team_found_the_hidden_tunnel: 'the team found the hidden tunnel.',
  team_was_guided_to_the_hidden_tunnel: 'the team was guided to the hidden tunnel.',
  the_seal_was_used_improperly: 'the seal was used improperly.',
  truth_of_the_mirage_eludes_you: 'the truth of the mirage eludes you.',
};

/**
 * Each key here also occurs in `FLAGS` with `discovered_` in front, such as `discovered_airfield`;
 * a change to one id does not carry over to the other.
 */
const REMEMBERED_PLACES = {
  airfield: 'Airfield',
  alaskan_wilds: 'Alaskan Wilds',
  base_camp: 'Base Camp',
  cluttered_dormitory: 'Cluttered Dormitory',
  coastal_waters: 'Coastal Waters',
  deck_of_the_theodosia: 'Deck of the Theodosia',
  deserted_station: 'Deserted Station',
  dr_kenslers_office: "Dr. Kensler's Office",
  dyers_classroom: "Dyer's Classroom",
  elder_chamber: 'Elder Chamber',
  hedge_maze: 'Hedge Maze',
  infirmary: 'Infirmary',
  moai_statues: 'Moai Statues',
  ottoman_front: 'Ottoman Front',
  riverview_theatre: 'Riverview Theatre',
  standing_stones: 'Standing Stones',
  the_black_stone: 'The Black Stone',
  university_halls: 'University Halls',
};

/**
 * Nine of these ids are also in `REMEMBERED_PLACES`, so an id such as `airfield` is unique only
 * within its section. The others drop the opening words of their text: `lost_patient` stands for
 * "Memory of a Lost Patient".
 */
const BANISHED = {
  airfield: 'Airfield',
  alaskan_wilds: 'Alaskan Wilds',
  alien_translation: 'Memory of an Alien Translation',
  cluttered_dormitory: 'Cluttered Dormitory',
  dr_kenslers_office: "Dr. Kensler's Office",
  dyers_classroom: "Dyer's Classroom",
  hunt_gone_awry: 'Memory of a Hunt Gone Awry',
  infirmary: 'Infirmary',
  lost_patient: 'Memory of a Lost Patient',
  missing_father: 'Memory of a Missing Father',
  moai_statues: 'Moai Statues',
  ottoman_front: 'Ottoman Front',
  ravaged_country: 'Memory of a Ravaged Country',
  regretful_voyage: 'Memory of a Regretful Voyage',
  terrible_discovery: 'Memory of a Terrible Discovery',
  the_black_stone: 'The Black Stone',
  unrequited_love: 'Memory of an Unrequited Love',
  unspeakable_evil: 'Memory of an Unspeakable Evil',
};

/**
 * Fills the section `supplies_recovered`, not the log's own `supplies` list, which is empty. Each
 * key has a hidden twin in `FLAGS`, such as `dynamite_recovered`.
 */
const SUPPLIES = {
  dynamite: 'Dynamite',
  green_soapstone: 'Green Soapstone',
  miasmic_crystal: 'Miasmic Crystal',
  mineral_specimen: 'Mineral Specimen',
  small_radio: 'Small Radio',
  spare_parts: 'Spare Parts',
  wooden_sledge: 'Wooden Sledge',
};

/**
 * Line breaks and indents only separate ids, and `flags` trims the ends so that no empty id
 * arises. The series `endless_night_`, `final_night_` and `restful_night_` have the same ten
 * endings, so a change to one ending usually concerns three ids.
 */
const FLAGS = `
  city_elder_things_danforth city_elder_things_takada city_of_the_elder_things_v1 city_of_the_elder_things_v2
  city_of_the_elder_things_v3 continue_ice_and_death_part_2 continue_ice_and_death_part_3
  continue_the_heard_of_madness_2 discovered_airfield discovered_alaskan_wilds discovered_base_camp
  discovered_cluttered_dormitory discovered_coastal_waters discovered_deck_of_the_theodosia
  discovered_deserted_station discovered_dr_kenslers_office discovered_dyers_classroom discovered_elder_chamber
  discovered_hedge_maze discovered_infirmary discovered_moai_statues discovered_ottoman_front
  discovered_riverview_theatre discovered_standing_stones discovered_the_black_stone discovered_university_halls
  dyer_dead_interlude dynamite_recovered endless_night_amy_kensler endless_night_avery_claypool
  endless_night_danforth endless_night_dyer_yes endless_night_eliyah_ashevak endless_night_james_fredericks
  endless_night_mala_sinha endless_night_roald_ellsworth endless_night_takada_hiroko endless_night_william_dyer
  final_night_amy_kensler final_night_avery_claypool final_night_danforth final_night_dyer_yes
  final_night_eliyah_ashevak final_night_james_fredericks final_night_mala_sinha final_night_roald_ellsworth
  final_night_takada_hiroko final_night_william_dyer final_straw_victim forbidden_peaks_danforth
  forbidden_peaks_takada gaze_into_madness green_soapstone_recovered heart_of_madness_danforth
  heart_of_madness_takada investigator_survived killed_seeping_nightmare miasmic_crystal_recovered
  mineral_specimen_recovered played_the_heart_of_madness_part_1 restful_night_amy_kensler
  restful_night_avery_claypool restful_night_danforth restful_night_dyer_yes restful_night_eliyah_ashevak
  restful_night_james_fredericks restful_night_mala_sinha restful_night_roald_ellsworth restful_night_takada_hiroko
  restful_night_william_dyer small_radio_recovered spare_parts_recovered the_final_straw tragedy_strikes
  wooden_sledge_recovered
`;

/**
 * Spreading the string gives one entry per letter, from `seal_a` to `seal_e`. The text is a symbol
 * in square brackets, which a translation must carry over unchanged.
 */
const seals = [...'abcde'].map((letter) => ({ id: `seal_${letter}`, text: `[seal_${letter}]` }));

/**
 * Fills both the masculine and the feminine field, as the English sentence does not vary with
 * gender.
 */
const KILLED = '#name# was killed in the plane crash.';
/**
 * Also fills the plain `text` field, which the entry for the plane crash lacks.
 */
const MISSING = '#name# is missing in action.';

/**
 * `killed_in_plane_crash` stands outside the sort and so comes first. The rest is sorted in a new
 * array, which leaves `camps` untouched; `camp_crash_site` lands before
 * `claypool_has_confronted_his_demons` because "a" precedes "l". Both seal sections share one
 * array, so a change to its entries shows in both. In the hidden section, the first two entries
 * have real wording, and only those from `flags` get the filler text.
 */
export const eoeLog: LogEntrySet = {
  campaignId: 'eoe',
  sections: [
    {
      section: 'campaign_notes',
      entries: [
        { id: 'killed_in_plane_crash', masculine_text: KILLED, feminine_text: KILLED },
        ...[...camps, ...entries(NOTES)].sort(byId),
      ],
    },
    {
      section: 'hidden',
      entries: [
        { id: 'partner_missing', text: MISSING, masculine_text: MISSING, feminine_text: MISSING },
        { id: 'camp_shelter', text: '#X#' },
        ...flags(FLAGS),
      ],
    },
    { section: 'locations_revealed', entries: entries(PLACES) },
    { section: 'memories_banished', entries: entries(BANISHED) },
    { section: 'memories_discovered', entries: entries(REMEMBERED_PLACES) },
    { section: 'seals_placed', entries: seals },
    { section: 'seals_recovered', entries: seals },
    { section: 'supplies_recovered', entries: entries(SUPPLIES) },
  ],
  supplies: [],
};
