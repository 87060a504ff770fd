/*
 * Turns the number that a cycle's packs share into a heading. Known numbers are looked up in the
 * catalogs at each call, so the name follows the language in force; other numbers depend on the
 * packs handed in.
 */
import { translate } from '@/content/i18n/translate';
import type { Pack } from './card';

/**
 * Undefined when the cycle has no pack at position 1; of several, the earliest in the list wins.
 */
export const firstBox = (cycle: number, packs: readonly Pack[]): Pack | undefined =>
  packs.find(({ cycle_position, position }) => cycle_position === cycle && position === 1);

/** The name of a group of packs, by the position that its packs share; one that the app doesn't know is named after its first box. */
export function cycleName(position: number, packs: readonly Pack[]): string {
  switch (position) {
    case 1:
      return translate`Core Set`;
    case 2:
      return translate`The Dunwich Legacy`;
    case 3:
      return translate`The Path to Carcosa`;
    case 4:
      return translate`The Forgotten Age`;
    case 5:
      return translate`The Circle Undone`;
    case 6:
      return translate`The Dream-Eaters`;
    case 7:
      return translate`The Innsmouth Conspiracy`;
    case 8:
      return translate`Edge of the Earth`;
    case 9:
      return translate`The Scarlet Keys`;
    case 10:
      return translate`The Feast of Hemlock Vale`;
    case 50:
      return translate`Return to...`;
    case 60:
      return translate`Investigator Starter Decks`;
    case 70:
      return translate`Standalone`;
    case 80:
      return translate`Books`;
    case 90:
      return translate`Parallel`;
    case 100:
      return translate`Non-canon Content`;
    case 110:
      return translate`Fan-made Campaigns`;
    case 120:
      return translate`Fan-made Scenarios`;
    case 130:
      return translate`Fan-made Investigators`;
    default:
      // For 11, a pack with cycle_position 11 and position 1 gives its name as it stands, without
      // a catalog lookup.
      return firstBox(position, packs)?.name ?? translate`Unknown`;
  }
}
