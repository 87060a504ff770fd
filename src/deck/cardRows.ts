import { translate } from '@/content/i18n/translate';
import type { Card, CardsMap } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { withCustomizations } from '@/model/customizations';
import type { Customizations } from './customizations';

/** The card rows of a parsed deck and the groups in which they are shown. */

export interface DeckCardRow {
  /** Card code. */
  id: string;
  quantity: number;
  /** Shown as not allowed in the deck. */
  invalid: boolean;
  /** The card takes one of the limited places of a deck option. */
  limited: boolean;
  custom?: boolean;
  /** The row shows the copies that stand outside the deck limit. */
  ignoreCount?: boolean;
}

export interface AssetGroup {
  /** In the interface language. */
  type: string;
  data: DeckCardRow[];
}

/** Groups without rows are left out. */
export interface SplitCards {
  Assets?: AssetGroup[];
  Event?: DeckCardRow[];
  Skill?: DeckCardRow[];
  Treachery?: DeckCardRow[];
  Enemy?: DeckCardRow[];
}

/** The combinations of slots that have a group of their own, in the order of the groups. */
const assetGroups = (): [realSlot: string, label: string][] => [
  ['Hand', translate`Hand`],
  ['Hand x2', translate`Hand x2`],
  ['Arcane', translate`Arcane`],
  ['Arcane x2', translate`Arcane x2`],
  ['Accessory', translate`Accessory`],
  ['Body', translate`Body`],
  ['Ally', translate`Ally`],
  ['Tarot', translate`Tarot`],
  ['Hand. Arcane', translate`Hand. Arcane`],
  ['Body. Hand x2', translate`Body. Hand x2`],
  ['Ally. Arcane', translate`Ally. Arcane`],
];

/** Cards listed apart from those that the player chose: weaknesses, signatures, story cards and permanents. */
export function isSpecialCard(card: Card | undefined): boolean {
  return (
    !!card &&
    (card.code === RANDOM_BASIC_WEAKNESS ||
      !!card.permanent ||
      card.subtype_code === 'weakness' ||
      card.subtype_code === 'basicweakness' ||
      card.mythos_card ||
      !!card.has_restrictions)
  );
}

function groupAssets(
  rows: readonly DeckCardRow[],
  listSeparator: string,
  customizations: Customizations,
  cards: CardsMap,
): AssetGroup[] {
  const labels = assetGroups();
  const groups = labels.map(([, type]): AssetGroup => ({ type, data: [] }));
  const other: AssetGroup = { type: translate`Other`, data: [] };
  for (const row of rows) {
    const card = cards[row.id];
    if (card?.type_code !== 'asset') continue;
    const { real_slot } = withCustomizations(card, listSeparator, customizations[row.id]);
    const group = groups[labels.findIndex(([slot]) => slot === real_slot)] ?? other;
    group.data.push(row);
  }
  return [...groups, other].filter(({ data }) => data.length);
}

export function splitCards(
  rows: readonly DeckCardRow[],
  listSeparator: string,
  customizations: Customizations,
  cards: CardsMap,
): SplitCards {
  const ofType = (type: string) => rows.filter(({ id }) => cards[id]?.type_code === type);
  const groups = {
    Assets: groupAssets(rows, listSeparator, customizations, cards),
    Event: ofType('event'),
    Skill: ofType('skill'),
    Treachery: [...ofType('treachery'), ...ofType('investigator')],
    Enemy: ofType('enemy'),
  };
  return Object.fromEntries(Object.entries(groups).filter(([, list]) => list.length));
}
