import { type Deck, type DeckMeta, getDeckId, type Slots, TOO_FEW_CARDS } from '@/model/deck';

/** The versions of decks that live on this device only. */

/** What makes a version itself: its id and the moment of the change. */
interface VersionStamp {
  uuid: string;
  now: Date;
}

export interface NewDeckValues {
  name: string;
  investigatorCode: string;
  slots: Slots;
  tabooSetId?: number;
  meta?: DeckMeta;
  problem?: string;
  description?: string;
  tags?: string;
}

export function newLocalDeck(values: NewDeckValues, { uuid, now }: VersionStamp): Deck {
  return {
    uuid,
    local: true,
    name: values.name,
    investigator_code: values.investigatorCode,
    slots: values.slots,
    ignoreDeckLimitSlots: {},
    meta: values.meta,
    taboo_id: values.tabooSetId,
    problem: values.problem,
    description_md: values.description,
    tags: values.tags,
    version: '0.1',
    date_creation: now.toISOString(),
    date_update: now.toISOString(),
  };
}

export interface SavedDeckValues extends Omit<NewDeckValues, 'investigatorCode'> {
  ignoreDeckLimitSlots: Slots;
  sideSlots?: Slots;
  spentXp?: number;
  xpAdjustment?: number;
}

const versionNumbers = ({ version }: Deck) =>
  (version || '0.1').split('.').map((part) => Number.parseInt(part, 10) || 0);

export const valuesOf = (deck: Deck): SavedDeckValues => ({
  name: deck.name,
  slots: deck.slots ?? {},
  ignoreDeckLimitSlots: deck.ignoreDeckLimitSlots ?? {},
  sideSlots: deck.sideSlots ?? {},
  meta: deck.meta,
  tabooSetId: deck.taboo_id,
  problem: deck.problem ?? '',
  description: deck.description_md,
  tags: deck.tags,
  spentXp: deck.spentXp ?? 0,
  xpAdjustment: deck.xp_adjustment ?? 0,
});

export const withValues = (deck: Deck, values: SavedDeckValues): Deck => ({
  ...deck,
  name: values.name,
  slots: values.slots,
  ignoreDeckLimitSlots: values.ignoreDeckLimitSlots,
  sideSlots: values.sideSlots,
  meta: values.meta,
  taboo_id: values.tabooSetId,
  problem: values.problem,
  description_md: values.description,
  tags: values.tags,
  spentXp: values.spentXp,
  xp_adjustment: values.xpAdjustment ?? 0,
});

/** A saved change: the same version with the next minor number. */
export function savedLocalDeck(deck: Deck, now: Date): Deck {
  const [major = 0, minor = 0] = versionNumbers(deck);
  return { ...deck, version: `${major}.${minor + 1}`, date_update: now.toISOString() };
}

/** What the version after a deck starts with, also on the deck website. */
export const nextXp = (deck: Deck, earned: number): number =>
  earned + (deck.xp ?? 0) + (deck.xp_adjustment ?? 0) - (deck.spentXp ?? 0);

/** After a scenario: the old version with its link, and a new one. `exiled` names a card once for each copy. */
export function upgradeLocalDeck(
  deck: Deck,
  xp: number,
  exiled: string[],
  { uuid, now }: VersionStamp,
): { deck: Deck; upgradedDeck: Deck } {
  const [major = 0] = versionNumbers(deck);
  const slots = { ...deck.slots };
  const ignoreDeckLimitSlots = { ...deck.ignoreDeckLimitSlots };
  for (const code of exiled) {
    const left = Math.max((slots[code] ?? 0) - 1, 0);
    slots[code] = left;
    if (!left) delete slots[code];
    // no more copies stand outside the deck limit than there are
    if ((ignoreDeckLimitSlots[code] ?? 0) > left) ignoreDeckLimitSlots[code] = left;
  }
  return {
    deck: { ...deck, nextDeckId: { local: true, uuid } },
    upgradedDeck: {
      ...deck,
      local: true,
      uuid,
      slots,
      ignoreDeckLimitSlots,
      date_creation: now.toISOString(),
      date_update: now.toISOString(),
      problem: exiled.length ? TOO_FEW_CARDS : deck.problem,
      xp: nextXp(deck, xp),
      xp_adjustment: 0,
      spentXp: 0,
      version: `${major + 1}.0`,
      previousDeckId: getDeckId(deck),
      exile_string: exiled.join(','),
    },
  };
}
