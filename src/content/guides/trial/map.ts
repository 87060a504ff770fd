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
    place('london', 'Lantern Quay', 'port', [900, 300], { direction: 'left' }),
    place('port_town', 'Port Town', 'harbour', [1080, 380], {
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
    place('inn', 'The Halfway Inn', '$side_scenario', [860, 480], { status: 'side', direction: 'left' }),
    place('isle', 'Gull Isle', 'isle', [960, 640], { current: 'down' }),
    place('lighthouse', 'The Lighthouse', 'isle', [1140, 540], { status: 'locked' }),
    place('reef', 'The Reef', 'isle', [1100, 760], { status: 'locked', hidden: true }),
  ],
  labels: [
    { name: 'The Slow Sea', type: 'ocean', x: 620, y: 640 },
    { name: 'Saltmark', type: 'country', x: 1120, y: 300 },
  ],
};
