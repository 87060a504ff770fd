import equal from 'fast-deep-equal';
import { RAVEN_QUILL_CODE } from '@/model/cardCodes';
import { parseCustomizationDecision } from '@/model/customizations';
import {
  type Deck,
  type DeckMeta,
  type DeckMode,
  getExtraDeckSlots,
  type OpenDeckEdits,
  type Slots,
} from '@/model/deck';
import { mergeDeck } from '@/model/mergeDeck';
import type { LatestDeckModel } from '@/model/views';
import type { SavedDeckValues } from './localDeck';

/** The working copy of a deck against its stored record. */

/** `editable`: the user may change this deck; older versions stay closed all the same. */
export const freshEdits = (deck: Deck, editable: boolean, mode: DeckMode = 'view'): OpenDeckEdits => ({
  meta: deck.meta ?? {},
  slots: deck.slots ?? {},
  side: deck.sideSlots ?? {},
  ignoreDeckLimitSlots: deck.ignoreDeckLimitSlots ?? {},
  xpAdjustment: deck.xp_adjustment ?? 0,
  mode,
  editable: editable && !deck.nextDeckId,
  saved: deck,
});

/** What a working copy would save; what it leaves alone is undefined. */
export const editedValues = (edits: OpenDeckEdits): Partial<SavedDeckValues> => ({
  name: edits.nameChange,
  description: edits.descriptionChange,
  tags: edits.tagsChange,
  tabooSetId: edits.tabooSetChange,
  slots: edits.slots,
  ignoreDeckLimitSlots: edits.ignoreDeckLimitSlots,
  sideSlots: edits.side,
  meta: edits.meta,
  xpAdjustment: edits.xpAdjustment,
});

export interface PendingEdits {
  slotDeltas: {
    /** Copies taken out of the main deck, by card code. */
    removals: Slots;
    additions: Slots;
    ignoreDeckLimitChanged: boolean;
    sideChanged: boolean;
  };
  hasPendingEdits: boolean;
}

const NONE: Slots = {};

const gains = (from: Slots, to: Slots): Slots =>
  Object.fromEntries(
    Object.entries(to).flatMap(([code, count]) => {
      const more = count - (from[code] ?? 0);
      return more > 0 ? [[code, more]] : [];
    }),
  );
const sameCounts = (a = NONE, b = NONE) =>
  [...Object.keys(a), ...Object.keys(b)].every((code) => (a[code] ?? 0) === (b[code] ?? 0));
const isEmpty = (slots: Slots) => !Object.keys(slots).length;

export function getPendingEdits(edits: OpenDeckEdits): PendingEdits {
  const { saved, slots, ignoreDeckLimitSlots } = edits;
  const removals = gains(slots, saved.slots ?? NONE);
  const additions = gains(saved.slots ?? NONE, slots);
  const savedIgnored = saved.ignoreDeckLimitSlots ?? NONE;
  const ignoreDeckLimitChanged = Object.keys(slots).some(
    (code) => (savedIgnored[code] ?? 0) !== (ignoreDeckLimitSlots[code] ?? 0),
  );
  const sideChanged = !sameCounts(saved.sideSlots, edits.side);
  const changed = <T>(change: T | undefined, before: T) => change !== undefined && change !== before;
  return {
    slotDeltas: { removals, additions, ignoreDeckLimitChanged, sideChanged },
    hasPendingEdits:
      // even if all was undone since
      !!edits.unanswered?.length ||
      !isEmpty(removals) ||
      !isEmpty(additions) ||
      ignoreDeckLimitChanged ||
      sideChanged ||
      // a deck can't lose its name
      (!!edits.nameChange && edits.nameChange !== saved.name) ||
      changed(edits.tagsChange, saved.tags ?? '') ||
      changed(edits.descriptionChange, saved.description_md ?? '') ||
      changed(edits.tabooSetChange, saved.taboo_id ?? 0) ||
      (!!saved.previousDeckId && edits.xpAdjustment !== (saved.xp_adjustment ?? 0)) ||
      !equal(edits.meta, saved.meta ?? {}),
  };
}

/** Whether the records agree in everything that a save can change. */
export const sameContent = (a: Deck, b: Deck) =>
  a.name === b.name &&
  sameCounts(a.slots, b.slots) &&
  sameCounts(a.sideSlots, b.sideSlots) &&
  sameCounts(a.ignoreDeckLimitSlots, b.ignoreDeckLimitSlots) &&
  equal(a.meta ?? {}, b.meta ?? {}) &&
  (a.tags ?? '') === (b.tags ?? '') &&
  (a.description_md ?? '') === (b.description_md ?? '') &&
  (a.taboo_id ?? 0) === (b.taboo_id ?? 0) &&
  (a.xp_adjustment ?? 0) === (b.xp_adjustment ?? 0);

/**
 * Of versions that were sent one after the other, the last one that the newest record holds, whatever others have
 * changed in it since: laid over the record, its changes are there already. The first version is taken for granted.
 */
export const lastArrived = (versions: readonly [Deck, ...Deck[]], newest: Deck): Deck =>
  versions.findLast((deck, place) =>
    versions.slice(0, place).every((earlier) => sameContent(mergeDeck(earlier, deck, newest), newest)),
  ) ?? versions[0];

/** The working copy after the stored deck may have changed. What the user hasn't saved yet stays. */
export function followDeck(edits: OpenDeckEdits, deck: Deck, mayEdit: boolean): OpenDeckEdits {
  const editable = mayEdit && !deck.nextDeckId;
  if (sameContent(edits.saved, deck) || getPendingEdits(edits).hasPendingEdits) {
    return editable === edits.editable ? edits : { ...edits, editable };
  }
  return freshEdits(deck, mayEdit, edits.mode);
}

const ravenQuillCards = (meta: DeckMeta): string[] =>
  parseCustomizationDecision(meta[`cus_${RAVEN_QUILL_CODE}`]).flatMap(({ choice }) => choice?.split('^') ?? []);

/**
 * Every card that parsing a deck and costing it against the version before need, each once. Without `edits`, as the
 * deck is stored.
 */
export function codesToParse(
  { investigator, deck, previousDeck }: LatestDeckModel,
  edits: OpenDeckEdits = freshEdits(deck, false),
): string[] {
  const metas = [edits.meta, deck.meta, previousDeck?.meta].map((meta) => meta ?? {});
  const counts = [deck.slots, deck.sideSlots, deck.ignoreDeckLimitSlots, edits.side, edits.slots]
    .concat(edits.ignoreDeckLimitSlots, previousDeck?.slots, previousDeck?.ignoreDeckLimitSlots)
    // whichever back is chosen: the choice may be the change
    .concat(metas.map(getExtraDeckSlots));
  const codes = [
    investigator,
    previousDeck?.investigator_code,
    ...metas.flatMap(({ alternate_back, alternate_front }) => [alternate_back, alternate_front]),
    ...counts.flatMap((slots) => Object.keys(slots ?? NONE)),
    ...metas.flatMap(ravenQuillCards),
  ];
  return [...new Set(codes.filter((code): code is string => !!code))];
}
