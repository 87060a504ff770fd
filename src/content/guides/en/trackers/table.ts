import { RUSSIAN_LOCATIONS } from '@/content/catalogue/russianLocations';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import { encounterSets } from '@/content/encounters/en';
import { coreLog } from '@/content/logs/en/core';
import { dwlLog } from '@/content/logs/en/dwl';
import { eoeLog } from '@/content/logs/en/eoe';
import { fhvLog } from '@/content/logs/en/fhv';
import type { Difficulty } from '../../effectTypes';
import type { GuideCampaignCard, GuideLogSection, LogEntrySection } from '../../types';
import { dwlExtras } from '../dwl/parts';
import type { SectionExtras } from './actions';

/** What a tracker needs beyond the catalogue's scenarios, bags and log titles. */

export type Chapter = Pick<CycleScenario, 'code' | 'name' | 'interlude'>;

export interface TrackerRow {
  position?: number;
  standalone?: true;
  /** For a campaign that the catalogue has no list of. */
  chapters?: Chapter[];
  /** Scenarios that the catalogue's list lacks, at the end of it. */
  more?: Chapter[];
  /** Not even its scenarios are known: all but the first are added by hand. */
  unlisted?: true;
  /** Absent: that of the list. "free": only the first scenario is fixed; "none": not even that. */
  order?: 'free' | 'none';
  /** Scenarios at the list's end that are played in between. */
  outOfOrder?: string[];
  /** Of the played scenarios, in their order; a return has those of its base. */
  referenceCards?: string[];
  difficulties?: Difficulty[];
  frost?: true;
  /** By the id that a section's English title gives, such as "yigs_fury". */
  sections?: Record<string, Partial<GuideLogSection>>;
  /** The known entries. */
  entries?: LogEntrySection[];
  /** By section id. */
  extras?: Record<string, SectionExtras>;
  cards?: GuideCampaignCard[];
  /** Follows the introduction. */
  note?: string;
}

const codes = (list: string) => list.split(' ');
const bySet = (...sets: string[]): Chapter[] => sets.map((code) => ({ code, name: encounterSets[code] ?? code }));

const core = (freeText: boolean): TrackerRow => ({
  sections: {
    cultists_we_interrogated: { id: 'cultists_interrogated' },
    cultists_who_got_away: { id: 'cultists_escaped' },
  },
  entries: coreLog.sections,
  extras: {
    cultists_interrogated: { enemiesOf: 'cultists', freeText },
    cultists_escaped: { enemiesOf: 'cultists', freeText },
  },
});

const SUPPLIES_NOTE =
  "Supplies are free text here and can't be crossed out. A campaign that you track by hand suits them better.";

const TEAM: GuideCampaignCard[] = [
  { code: 'amy_kensler', name: 'Dr. Amy Kensler', gender: 'f' },
  { code: 'avery_claypool', name: 'Avery Claypool', gender: 'm' },
  { code: 'danforth', name: 'Danforth', gender: 'm' },
  { code: 'eliyah_ashevak', name: 'Eliyah Ashevak', gender: 'm' },
  { code: 'james_fredericks', name: 'James Fredericks', gender: 'm' },
  { code: 'mala_sinha', name: 'Dr. Mala Sinha', gender: 'f' },
  { code: 'roald_ellsworth', name: 'Roald Ellsworth', gender: 'm' },
  { code: 'takada_hiroko', name: 'Takada Hiroko', gender: 'f' },
  { code: 'william_dyer', name: 'William Dyer', gender: 'm' },
];
/** Health and sanity stand on the printed cards: nobody falls by damage here, the players mark it. */
const BEYOND_REACH = 99;
const SURVIVORS = 'surviving_members_header';

const eoe: TrackerRow = {
  frost: true,
  outOfOrder: ['fatal_mirage', 'fatal_mirage_2', 'fatal_mirage_3'],
  sections: {
    fatal_mirage_memories_discovered: { id: 'memories_discovered' },
    fatal_mirage_memories_banished: { id: 'memories_banished' },
    ice_and_death_locations_revealed: { id: 'locations_revealed' },
    ice_and_death_supplies_recovered: { id: 'supplies_recovered' },
    the_heart_of_madness_seals_placed: { id: 'seals_placed' },
    the_heart_of_madness_seals_recovered: { id: 'seals_recovered' },
    expedition_team: {
      type: 'partner',
      partners: TEAM.map(({ code, name }) => ({ code, name, health: BEYOND_REACH, sanity: BEYOND_REACH })),
    },
  },
  entries: eoeLog.sections,
  extras: {
    campaign_notes: {
      filled: [
        { id: 'killed_in_plane_crash', label: 'Killed in the plane crash', with: { partnersOf: 'expedition_team' } },
        { id: 'surviving_investigators', label: 'Surviving investigators', with: 'investigators', under: SURVIVORS },
        {
          id: 'surviving_partners',
          label: 'Surviving partners',
          with: { partnersOf: 'expedition_team' },
          under: SURVIVORS,
        },
      ],
    },
  },
  cards: TEAM,
};

const CITY_NAMES: Record<string, string> = {
  rio_de_janiero: 'Rio de Janeiro',
  kuala_lampur: 'Kuala Lumpur',
  istanbul: 'Constantinople',
};
const cities = Object.keys(RUSSIAN_LOCATIONS)
  .map((id) => ({
    id,
    text: CITY_NAMES[id] ?? id.replace(/_/g, ' ').replace(/\b[a-z]/g, (letter) => letter.toUpperCase()),
  }))
  .sort((a, b) => (a.text < b.text ? -1 : 1));

const RESIDENTS: [title: string, code: string, name: string][] = [
  ['mother_rachel', 'rachel', 'Mother Rachel'],
  ['leah_atwood', 'leah', 'Leah Atwood'],
  ['simeon_atwood', 'simeon', 'Simeon Atwood'],
  ['william_hemlock', 'william', 'William Hemlock'],
  ['river_hawthorne', 'river', 'River Hawthorne'],
  ['gideon_mizrah', 'gideon', 'Gideon Mizrah'],
  ['judith_park', 'judith', 'Judith Park'],
  ['theo_peters', 'theo', 'Theo Peters'],
];

const fhv: TrackerRow = {
  chapters: bySet(
    'the_longest_night',
    'written_in_rock',
    'hemlock_house',
    'the_silent_heath',
    'the_lost_sister',
    'the_thing_in_the_depths',
    'the_twisted_hollow',
    'fate_of_the_vale',
  ),
  order: 'none',
  sections: {
    day_time: { id: 'current_day' },
    ...Object.fromEntries(RESIDENTS.map(([title, id]) => [title, { id, type: 'relationship' } as const])),
  },
  entries: fhvLog.sections,
  extras: {
    campaign_notes: { filled: [{ id: 'eat', label: 'Finished a meal', with: 'investigators' }] },
    simeon: { filled: [{ id: 'plan_is_underway_count', label: 'Progress of the plan', with: 'count' }] },
  },
  cards: RESIDENTS.map(([, code, name]) => ({ code, name })),
};

const unlisted: TrackerRow = {
  unlisted: true,
  chapters: [{ code: 'first_scenario', name: 'First scenario' }],
  note: 'After the first scenario, add each further one as a custom side scenario that costs 0 experience.',
};

const ROWS: Record<string, TrackerRow> = {
  core: { ...core(false), referenceCards: codes('01104 01120 01142') },
  // the return may bring cultists of its own
  rtnotz: core(true),
  rtdwl: {
    referenceCards: codes('02041 02062 02118 02159 02195 02236 02274 02331'),
    entries: dwlLog.sections.filter(({ section }) => section === 'campaign_notes'),
    extras: dwlExtras,
  },
  ptc: { referenceCards: codes('03043 03061 03120 03159 03200 03240 03274 03316') },
  rtptc: {},
  tfa: {
    more: bySet('turn_back_time'),
    outOfOrder: ['turn_back_time'],
    referenceCards: codes('04043 04054 04113 04161 04205 04237 04277 04314 04344'),
    note: SUPPLIES_NOTE,
  },
  rttfa: {
    more: bySet('return_to_turn_back_time'),
    outOfOrder: ['return_to_turn_back_time'],
    note: SUPPLIES_NOTE,
  },
  tcu: { referenceCards: codes('05043 05050 05065 05120 05161 05197 05238 05284 05325') },
  rttcu: {},
  tde: {},
  tdea: {},
  tdeb: {},
  tic: {},
  eoe,
  tskc: {
    order: 'free',
    sections: { time_passed: { id: 'time', calendar: [] } },
    entries: [{ section: 'unlocked_locations', entries: cities }],
  },
  fhv,
  zaw: {},
  zdm: {},
  zce: unlisted,
  zcp: unlisted,
  zcf: {},
  zhod: unlisted,
  rttic: {},
  gob: {
    standalone: true,
    chapters: bySet('the_eternal_slumber', 'the_nights_usurper'),
    difficulties: ['standard', 'hard'],
  },
};

/** In the order of the cycles; position 1 is that of the campaign with a script of its own, which follows the first. */
export const TRACKERS: Record<string, TrackerRow> = Object.fromEntries(
  Object.entries(ROWS).map(([id, row], index) => [id, { position: index && index + 1, ...row }]),
);
