/*
 * Turns compact lists of village names and coordinates into a full campaign map. `ROADS` is parsed
 * into `VILLAGES`, their links join the main connections in `ROUTES`, and `place` looks up each
 * location's neighbours there. These constants are computed in order as the module loads, so each
 * must stay below the ones it uses.
 */
import type { CampaignMap, MapLocation } from '../mapTypes';

/** Roads that lead away from the coast and end, so that the map is as full as a real one. */
const ROADS: { from: string; region: string; villages: string }[] = [
  { from: 'london', region: 'The Grey Coast', villages: 'Eelmarket 870 235, Northwick 980 160' },
  {
    from: 'london',
    region: 'Vespery',
    villages: `Puffin Rock 680 130, Coldharbour 505 150, Pinefold 330 165, Last Light 135 215, Mere End 395 300,
      Redsands 520 385, Dry Wells 265 440, Narrows 385 540, Fernmouth 545 640, Owlhurst 475 770, Cape Sorrow 455 865`,
  },
  {
    from: 'port_town',
    region: 'Ostrand',
    villages: `Millrace 1115 245, High Pass 1290 135, Foxholt 1470 125, Icehouse 1700 150, Tinworks 1600 265,
      Stillwater 1400 300, Ravensgate 1270 420, Spice Point 1365 510, Two Rivers 1440 425, Pearl Steps 1605 395,
      Long Isle 1760 350`,
  },
  {
    from: 'lighthouse',
    region: 'The Far Shore',
    villages: `Landfall 1430 750, Greenhithe 1460 825, Brackwater 1610 835, World's End 1690 872, Windfall 1720 780,
      Kelp Bay 1610 690, Turtle Key 1605 568, Little Key 1733 578`,
  },
  { from: 'inn', region: 'The Grey Coast', villages: 'Sandspit 830 545, Seal Skerry 785 770' },
];

/**
 * Each match yields a name and two numbers: 'World's End 1690 872' becomes id `world_s_end` at
 * 1690, 872. The pattern accepts word characters, apostrophes and spaces, so a hyphen would cut a
 * name short. Each village follows the one before it; the first has no predecessor and falls back
 * to `from`, so Eelmarket links to `london` and Northwick to `eelmarket`.
 */
const VILLAGES = ROADS.flatMap(({ from, region, villages }) =>
  [...villages.matchAll(/(\w[\w' ]*?) (\d+) (\d+)/g)]
    .map(([, name = '', x, y]) => ({
      id: name.toLowerCase().replace(/\W+/g, '_'),
      name,
      region,
      x: Number(x),
      y: Number(y),
    }))
    .map((village, i, road) => ({ ...village, after: road[i - 1]?.id ?? from })),
);

/**
 * Each pair is written once and read from both ends. Ids must be unique across villages and main
 * places, or their connections would merge.
 */
const ROUTES = [
  ['london', 'port_town'],
  ['london', 'inn'],
  ['inn', 'isle'],
  ['port_town', 'lighthouse'],
  ['lighthouse', 'isle'],
  ['isle', 'reef'],
  ...VILLAGES.map(({ after, id }) => [after, id]),
];

/**
 * Collects the pairs containing this id and drops the id itself, so `inn` gets `london`, `isle`
 * and `sandspit`. `more` is spread last and replaces whole fields, which is why `port_town`
 * repeats its region beside the country.
 */
const place = (
  id: string,
  name: string,
  scenario: string,
  [x, y]: [number, number],
  more?: Partial<MapLocation>,
): MapLocation => ({
  id,
  name,
  scenario,
  x,
  y,
  status: 'standard',
  connections: ROUTES.filter((ends) => ends.includes(id))
    .flat()
    .filter((end) => end !== id),
  details: { region: { name: 'The Grey Coast' } },
  ...more,
});

/**
 * The dossier lock `crime` and the location ids are used by effects in the harbour and the port.
 * Places and scenarios have separate ids: `london` and `port_town` both lead to `port`, and every
 * village leads to `isle`.
 */
export const map: CampaignMap = {
  width: 1893,
  height: 988,
  fast_code: '81104',
  locations: [
    // journeys begin at the place with this id
    place('london', 'Lantern Quay', 'port', [925, 325], { direction: 'left' }),
    place('port_town', 'Port Town', 'port', [1080, 390], {
      file_name: 'File 7',
      details: { region: { name: 'The Grey Coast' }, country: { name: 'Saltmark' } },
      dossier: [
        {
          title: 'The Missing Tide',
          title_font: 'file',
          entries: [
            { text: 'The harbour has been dry for nine days.' },
            { reference: { city: 'isle', name: 'Gull Isle' } },
          ],
        },
        { title: 'The Crime', locked: 'crime', entries: [{ text: 'Somebody took the bell from its buoy.' }] },
      ],
    }),
    place('inn', 'The Halfway Inn', '$side_scenario', [880, 490], { status: 'side', direction: 'left' }),
    place('isle', 'Gull Isle', 'isle', [975, 660], { current: 'down' }),
    place('lighthouse', 'The Lighthouse', 'isle', [1170, 540], { status: 'locked' }),
    place('reef', 'The Reef', 'isle', [1135, 790], { status: 'locked', hidden: true }),
    ...VILLAGES.map(({ id, name, region, x, y }) =>
      place(id, name, 'isle', [x, y], { details: { region: { name: region } } }),
    ),
  ],
  labels: [
    { name: 'The Slow Sea', type: 'ocean', x: 660, y: 640 },
    { name: 'The Cold\nReach', type: 'small_ocean', x: 1360, y: 665, direction: 'center' },
    { name: 'Bell Sound', type: 'sea', x: 975, y: 450 },
    { name: 'VESPERY', type: 'continent', x: 305, y: 400 },
    { name: 'OSTRAND', type: 'continent', x: 1255, y: 225 },
    { name: 'Saltmark', type: 'country', x: 1110, y: 335 },
  ],
};
