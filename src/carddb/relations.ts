import type { CardReprintInfo } from '@/model/card';
import { type ImportContext, type ImportedCard, type Outline, originOf, outlineOf } from './importCard';
import type { ServedCard } from './servedCard';

/**
 * What cards mean for each other: reprints, sizes of encounter sets, bonded cards, upgrades. A first look over the
 * backend's answer finds it, so that the first cards can be stored while the others are still being read.
 */

export const listedIn = <T>(lists: Map<string, T[]>, key: string, item: T) => {
  const list = lists.get(key);
  if (list) list.push(item);
  else lists.set(key, [item]);
};

const upgradable = ({ deck_limit = 0, spoiler, xp }: Pick<ImportedCard, 'deck_limit' | 'spoiler' | 'xp'>) =>
  deck_limit > 0 && !spoiler && xp !== undefined;
const anyCase = (name: unknown) => String(name).toLowerCase();

/** Of cards and of their other sides. */
export type Outlines = Map<ServedCard, Outline>;

/** A card that can't be read has none, and is told of when its turn comes. */
export function outline(card: ServedCard, outlines: Outlines): void {
  try {
    const back = card.linked_card && outlineOf(card.linked_card);
    outlines.set(card, outlineOf(card));
    if (card.linked_card && back) outlines.set(card.linked_card, back);
  } catch {}
}

/** Returns what completes a card, to be called once for each side. `outlines` may lack some. */
export function relationsOf(
  served: readonly ServedCard[],
  kept: readonly ServedCard[],
  packs: ImportContext['packs'],
  outlines: Outlines,
): (card: ImportedCard) => void {
  for (const card of served) if (!outlines.has(card)) outline(card, outlines);
  const reprints = new Map<string, CardReprintInfo[]>();
  for (const card of served) {
    if (!card?.duplicate_of_code || card.taboo_set_id) continue;
    const { quantity } = outlines.get(card) ?? {};
    const info = { ...originOf(card, packs), quantity, position: card.position ?? undefined };
    if (outlines.has(card)) listedIn(reprints, card.duplicate_of_code, info);
  }

  const setSizes = new Map<string, number>();
  const bondedNames = new Set<string>();
  const highestLevel = new Map<string, number>();
  const printed = new Map<string, Outline>();
  const sameId = new Map<string, number>();
  const note = (card: Outline | undefined) => {
    if (!card) return;
    // a taboo list's version is no further card of the set
    if (!card.hidden && card.encounter_code && !card.taboo_set_id) {
      setSizes.set(card.encounter_code, (setSizes.get(card.encounter_code) ?? 0) + (card.quantity || 1));
    }
    if (card.bonded_name) bondedNames.add(card.bonded_name);
    if (upgradable(card)) {
      const name = anyCase(card.real_name);
      highestLevel.set(name, Math.max(highestLevel.get(name) ?? 0, card.xp ?? 0));
    }
    if (!card.taboo_set_id) printed.set(card.code, card);
    sameId.set(card.id, (sameId.get(card.id) ?? 0) + 1);
  };
  for (const card of kept) {
    note(outlines.get(card));
    if (card?.linked_card) note(outlines.get(card.linked_card));
  }

  const given = new Map<string, number>();
  return (card) => {
    const others = reprints.get(card.code);
    if (others) {
      card.reprint_pack_codes = [...new Set(others.flatMap(({ pack_code }) => pack_code ?? []))];
      card.reprint_info = others;
    }
    // also a card that the list forbids can be looked up
    if (card.taboo_set_id) card.browse_visible = printed.get(card.code)?.browse_visible ?? card.browse_visible;
    if (upgradable(card)) card.has_upgrades = (card.xp ?? 0) < (highestLevel.get(anyCase(card.real_name)) ?? 0);
    if (card.encounter_code) card.encounter_size = setSizes.get(card.encounter_code) ?? 0;
    if (bondedNames.has(card.real_name)) card.bonded_from = true;
    if ((sameId.get(card.id) ?? 0) < 2) return;
    const index = given.get(card.id) ?? 0;
    given.set(card.id, index + 1);
    card.id = `${card.id}_${index}`;
  };
}
