import type { CampaignMap, MapLocation } from '../mapTypes';

const ROUTES = [
  ['london', 'port_town'],
  ['london', 'inn'],
  ['inn', 'isle'],
  ['port_town', 'lighthouse'],
  ['lighthouse', 'isle'],
  ['isle', 'reef'],
];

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

export const map: CampaignMap = {
  width: 1893,
  height: 988,
  fast_code: '81104',
  locations: [
    // journeys begin at the place with this id
    place('london', 'Lantern Quay', 'port', [925, 325], { direction: 'left' }),
    place('port_town', 'Port Town', 'harbour', [1080, 390], {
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
  ],
  labels: [
    { name: 'The Slow Sea', type: 'ocean', x: 660, y: 640 },
    { name: 'The Cold\nReach', type: 'small_ocean', x: 1360, y: 665, direction: 'center' },
    { name: 'Bell Sound', type: 'sea', x: 975, y: 450 },
    { name: 'VESPERY', type: 'continent', x: 305, y: 400 },
    { name: 'OSTRAND', type: 'continent', x: 1450, y: 235 },
    { name: 'Saltmark', type: 'country', x: 1085, y: 330 },
  ],
};
