/*
 * Makes any number of extra cards out of the authored ones. Each takes its values from one source
 * card and joins that card's text with a second one's, while its name is put together from THINGS
 * and OWNERS. Everything follows from the index, so the same input gives the same cards on every
 * run.
 */
import type { SampleCard } from './sheet';
import type { Text } from './words';

const THINGS: Text[] = [
  ['Anchor', 'Anker'],
  ['Basin', 'Becken'],
  ['Bell', 'Glocke'],
  ['Bridge', 'Brücke'],
  ['Candle', 'Kerze'],
  ['Chapel', 'Kapelle'],
  ['Cloak', 'Umhang'],
  ['Crown', 'Krone'],
  ['Door', 'Tür'],
  ['Feather', 'Feder'],
  ['Garden', 'Garten'],
  ['Hammer', 'Hammer'],
  ['Harbour', 'Hafen'],
  ['Horn', 'Horn'],
  ['Lantern', 'Laterne'],
  ['Ledger', 'Hauptbuch'],
  ['Letter', 'Brief'],
  ['Mask', 'Maske'],
  ['Mirror', 'Spiegel'],
  ['Needle', 'Nadel'],
  ['Oath', 'Schwur'],
  ['Orchard', 'Obstgarten'],
  ['Path', 'Pfad'],
  ['Ring', 'Ring'],
  ['Song', 'Lied'],
  ['Staircase', 'Treppe'],
  ['Thread', 'Faden'],
  ['Tower', 'Turm'],
  ['Vessel', 'Gefäß'],
  ['Window', 'Fenster'],
];
const OWNERS: Text[] = [
  ['Ash', 'der Asche'],
  ['Autumn', 'des Herbstes'],
  ['Bone', 'der Knochen'],
  ['Dawn', 'der Dämmerung'],
  ['Dust', 'des Staubes'],
  ['Echoes', 'der Echos'],
  ['Fog', 'des Nebels'],
  ['Glass', 'des Glases'],
  ['Hours', 'der Stunden'],
  ['Ink', 'der Tinte'],
  ['Iron', 'des Eisens'],
  ['Memory', 'der Erinnerung'],
  ['Midnight', 'der Mitternacht'],
  ['Moths', 'der Motten'],
  ['Rain', 'des Regens'],
  ['Salt', 'des Salzes'],
  ['Secrets', 'der Geheimnisse'],
  ['Silence', 'der Stille'],
  ['Smoke', 'des Rauches'],
  ['Sorrow', 'des Kummers'],
  ['Spiders', 'der Spinnen'],
  ['Storms', 'der Stürme'],
  ['Tides', 'der Gezeiten'],
  ['Winter', 'des Winters'],
];

/** Cards that rules or other cards know by their code can't be copied under another one. */
const isPlain = ({ fields }: SampleCard) =>
  fields.type_code !== 'investigator' &&
  !fields.restrictions &&
  !fields.back_link_id &&
  !fields.customization_options &&
  !fields.duplicate_of_code &&
  !fields.subtype_code;

/**
 * Wraps round at the end: index 31 in a list of 30 gives item 1. The list must not be empty, since
 * the remainder would be NaN and the cast would hide the undefined.
 */
const at = <Item>(list: readonly Item[], index: number): Item => list[index % list.length] as Item;

/** Further cards for measuring speed: the values of the authored ones under new names, with two texts each. */
export function manyCards(count: number, authored: SampleCard[], packs: string[]): SampleCard[] {
  const sources = authored.filter(isPlain);
  return Array.from({ length: Math.max(count, 0) }, (_, index) => {
    const source = at(sources, index * 7);
    const other = at(sources, index * 11 + 3);
    // A name comes twice, at a low and at a high level.
    const named = index >> 1;
    const thing = at(THINGS, named);
    const owner = at(OWNERS, Math.floor(named / THINGS.length));
    // 30 things and 24 owners make 720 pairs. From then on the second owner moves one further:
    // name 0 is "Anchor of Ash and Autumn", name 720 "Anchor of Ash and Bone".
    const second = at(OWNERS, Math.floor(named / THINGS.length) + 1 + Math.floor(named / 720));
    // Cards of an encounter set get no new xp. For the others an even index gives 0 and an odd one
    // 1 to 5: index 1 gives 2, index 5 gives 1.
    const isPlayerCard = source.fields.encounter_code === undefined;
    return {
      ...source,
      code: String(20_000 + index),
      pack: at(packs, index),
      name: [`${thing[0]} of ${owner[0]} and ${second[0]}`, `${thing[1]} ${owner[1]} und ${second[1]}`],
      text: [0, 1].map((side) => `${source.text?.[side] ?? ''}\n${other.text?.[side] ?? ''}`.trim()) as [
        string,
        string,
      ],
      fields: { ...source.fields, ...(isPlayerCard && { xp: index % 2 ? 1 + (index % 5) : 0 }) },
    };
  });
}
