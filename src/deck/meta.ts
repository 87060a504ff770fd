import {
  JIM_CODE,
  JIM_VENGEFUL_SHADE_CODE,
  MANDY_CODE,
  OCCULT_EVIDENCE_CODE,
  PARALLEL_JIM_CODE,
  PARALLEL_WENDY_CODE,
  THE_BEYOND_CODE,
  TIDAL_MEMENTO_CODE,
  WENDY_CODE,
} from '@/model/cardCodes';
import { type DeckMeta, encodeExtraDeckSlots, getExtraDeckSlots, type Slots } from '@/model/deck';

/** What a choice in a deck's meta brings with it. */

export interface DeckMetaChange {
  key: string;
  value: string;
}

const SMALLEST_DECK_SIZE = 30;

/** The card counts that a change of the deck's meta forces; nothing when it forces none. */
export function specialMetaSlots(investigatorCode: string, { key, value }: DeckMetaChange): Slots | undefined {
  if (investigatorCode === MANDY_CODE && key === 'deck_size_selected') {
    const size = Number(value);
    return size >= SMALLEST_DECK_SIZE ? { [OCCULT_EVIDENCE_CODE]: Math.floor((size - 20) / 10) } : undefined;
  }
  if (investigatorCode === WENDY_CODE && key === 'alternate_front') {
    return { [TIDAL_MEMENTO_CODE]: value === PARALLEL_WENDY_CODE ? 1 : 0 };
  }
  if (investigatorCode === JIM_CODE && key === 'alternate_back') {
    return { [THE_BEYOND_CODE]: value === PARALLEL_JIM_CODE ? 1 : 0 };
  }
  return undefined;
}

/** Sees to it that an extra deck holds its Vengeful Shade exactly once. */
export function ensureConsistentMeta(investigatorCode: string, meta: DeckMeta): DeckMeta {
  if (investigatorCode !== JIM_CODE || meta.alternate_back !== PARALLEL_JIM_CODE) return meta;
  const slots = { ...getExtraDeckSlots(meta), [JIM_VENGEFUL_SHADE_CODE]: 1 };
  return { ...meta, extra_deck: encodeExtraDeckSlots(slots) };
}
