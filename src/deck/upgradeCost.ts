import type { Card, CardsMap } from '@/model/card';
import { ADAPTABLE_CODE, ARCANE_RESEARCH_CODE, DEJA_VU_CODE, DOWN_THE_RABBIT_HOLE_CODE } from '@/model/cardCodes';
import type { Slots } from '@/model/deck';
import type { DeckChanges, Discount } from './deckChanges';
import { computeXp, myriadKey } from './experience';

/** The price of an upgrade: every copy that came in is paid in the cheapest way that the rules of the game offer. */

interface Upgrade {
  cards: CardsMap;
  /** Of the new version. */
  slots: Slots;
  sizeGrowth: number;
  exiled: Slots;
  /** Copies that came in, and as negative counts those that left. */
  changed: Slots;
  /** The same for the extra deck. */
  extraChanged: Slots;
  /** Copies that stayed. */
  unchanged: Slots;
  /** Copies of lower levels that now stand outside the deck limit. */
  keptLower: Slots;
  /** Card code to experience put into customizations. */
  customized: Slots;
  /** Copies of the previous version that are no longer allowed. */
  invalidCards: Card[];
}

/** In the first pass, copies wait until all others had their chance to be the upgrade of a removed card. */
type Pass = 'first' | 'second';

const levelOf = (card: Card) => card.xp ?? 0;
const totalLevel = (card: Card) => levelOf(card) + (card.extra_xp ?? 0);
const isSpell = (card: Card) => !!card.real_traits_normalized?.includes('#spell#');
const isLowerVersion = (old: Card, card: Card) => old.real_name === card.real_name && levelOf(old) < levelOf(card);
const isPlainVersion = (old: Card, card: Card) =>
  old.real_name === card.real_name && levelOf(old) === levelOf(card) && !!card.exceptional && !old.exceptional;

const sum = (slots: Slots) => Object.values(slots).reduce((total, count) => total + count, 0);

function count(counts: Slots, { code }: Card, change: number): void {
  counts[code] = (counts[code] ?? 0) + change;
}

/** Removes the first card that passes. */
function take(list: Card[], test: (card: Card) => boolean): Card | undefined {
  const index = list.findIndex(test);
  return index < 0 ? undefined : list.splice(index, 1)[0];
}

/** `dtrFirst`: spend the discounts of Down the Rabbit Hole before those of Arcane Research. */
export const costUpgrade = (upgrade: Upgrade, dtrFirst: boolean): DeckChanges =>
  new UpgradeCosting(upgrade, dtrFirst).run();

class UpgradeCosting {
  private readonly added: Slots = {};
  private readonly removed: Slots = {};
  private readonly upgraded: Slots = {};

  private readonly addedCopies: Card[];
  private readonly removedCopies: Card[];
  private readonly unchangedCopies: Card[];
  private readonly keptLowerCopies: Card[];
  /** Copies whose place a level 0 card may take. */
  private readonly replaceable: Card[];
  private readonly delayed: Card[] = [];
  /** Copies that were upgraded and yet stay in the deck: they are paid again. */
  private readonly addedAgain: Card[] = [];
  private readonly metMyriads = new Set<string>();

  private readonly exiledTotal: number;
  private readonly exiledLeft: Slots;
  private readonly surcharge: 0 | 1;
  private adaptableSwaps: number;
  private dejaVuPoints: number;
  private researchPoints: number;
  private rabbitHoleDiscounts: number;
  private freeSlots: number;
  private totalFreeCards: number;

  constructor(
    private readonly upgrade: Upgrade,
    private readonly dtrFirst: boolean,
  ) {
    const { changed, extraChanged, exiled, sizeGrowth } = upgrade;
    this.addedCopies = [...this.cardsOf(changed), ...this.cardsOf(extraChanged)];
    this.removedCopies = [...this.cardsOf(changed, -1), ...this.cardsOf(extraChanged, -1)];
    this.unchangedCopies = this.cardsOf(upgrade.unchanged);
    this.keptLowerCopies = this.cardsOf(upgrade.keptLower);
    this.replaceable = [...this.cardsOf(exiled).filter((card) => !card.encounter_code), ...upgrade.invalidCards];

    this.exiledTotal = sum(exiled);
    this.exiledLeft = { ...exiled };
    this.surcharge = this.copies(DOWN_THE_RABBIT_HOLE_CODE) > 0 ? 1 : 0;
    this.rabbitHoleDiscounts = 2 * this.surcharge;
    this.adaptableSwaps = 2 * this.copies(ADAPTABLE_CODE);
    this.dejaVuPoints = 3 * this.copies(DEJA_VU_CODE);
    // Copies bought just now don't help yet.
    const newResearch = this.addedCopies.filter(({ code }) => code === ARCANE_RESEARCH_CODE).length;
    this.researchPoints = this.copies(ARCANE_RESEARCH_CODE) - newResearch;
    this.freeSlots = sizeGrowth;
    this.totalFreeCards = sizeGrowth + this.exiledTotal;
  }

  run(): DeckChanges {
    const priced = this.addedCopies.filter(({ xp }) => xp !== undefined);
    for (const card of this.addedCopies) {
      if (card.xp === undefined) count(this.added, card, 1);
    }
    const plain = priced.filter((card) => !card.customization_options);
    const customizable = priced.filter((card) => card.customization_options);
    const spentXp =
      this.pay(
        plain.sort((a, b) => totalLevel(b) - totalLevel(a)),
        'first',
      ) +
      this.pay(this.delayed, 'second') +
      this.pay(this.addedAgain, 'second') +
      this.pay(customizable, 'second') +
      this.payCustomizations();
    for (const card of this.removedCopies) count(this.removed, card, -1);

    return {
      added: this.added,
      removed: this.removed,
      upgraded: this.upgraded,
      customized: this.upgrade.customized,
      exiled: this.upgrade.exiled,
      spentXp,
      specialDiscounts: {
        totalFreeCards: this.totalFreeCards,
        usedFreeCards: this.totalFreeCards - (this.freeSlots + this.replaceable.length),
        cards: this.discounts(),
      },
    };
  }

  private copies(code: string): number {
    return this.upgrade.slots[code] ?? 0;
  }

  /** The copies of a slot map; `sign` -1 picks its negative counts. */
  private cardsOf(counts: Slots, sign: 1 | -1 = 1): Card[] {
    return Object.entries(counts).flatMap(([code, copies]) => {
      const card = this.upgrade.cards[code];
      return card && copies * sign > 0 ? Array<Card>(copies * sign).fill(card) : [];
    });
  }

  private pay(list: readonly Card[], pass: Pass): number {
    let total = 0;
    // The list may grow while it is paid.
    for (const card of list) total += this.computeAddedXp(card, pass);
    return total;
  }

  /** The price of one copy that came in. */
  private computeAddedXp(card: Card, pass: Pass): number {
    const level = levelOf(card);
    if (card.myriad && (level === 0 || pass === 'second')) {
      if (this.metMyriads.has(myriadKey(card))) {
        count(this.added, card, 1);
        if (level === 0) this.takeFreeSlot();
        return 0;
      }
      this.metMyriads.add(myriadKey(card));
    }
    if (level === 0) return this.levelZeroPrice(card);

    const regained = this.exiledLeft[card.code] ? Math.min(level, this.dejaVuPoints, this.copies(DEJA_VU_CODE)) : 0;
    if (regained > 0) {
      count(this.exiledLeft, card, -1);
      this.dejaVuPoints -= regained;
      count(this.added, card, 1);
      return computeXp(card) - regained + this.surcharge;
    }

    const replaced = take(this.removedCopies, (old) => isLowerVersion(old, card) || isPlainVersion(old, card));
    if (replaced) {
      count(this.upgraded, replaced, -1);
      return this.upgradePrice(card, replaced);
    }
    const kept = take(this.keptLowerCopies, (old) => isLowerVersion(old, card));
    if (kept) return this.upgradePrice(card, kept);

    if (pass === 'first') {
      this.delayed.push(card);
      return 0;
    }
    const stays = take(
      this.unchangedCopies,
      (old) =>
        isLowerVersion(old, card) &&
        (this.rabbitHoleDiscounts > 0 || (this.researchPoints > 1 && isSpell(old) && isSpell(card))),
    );
    if (stays) {
      this.addedAgain.push(stays);
      return this.upgradePrice(card, stays);
    }
    count(this.added, card, 1);
    return computeXp(card) + this.surcharge;
  }

  private levelZeroPrice(card: Card): number {
    const extraXp = card.extra_xp ?? 0;
    count(this.added, card, 1);
    if (this.replaceable.shift()) return extraXp;

    const swapped = this.adaptableSwaps > 0 && take(this.removedCopies, ({ xp }) => xp === 0);
    if (swapped) {
      count(this.removed, swapped, -1);
      this.adaptableSwaps -= 1;
      return 0;
    }
    if (extraXp > 0) return this.surcharge && !this.takeFreeSlot() ? extraXp + this.surcharge : extraXp;
    if (this.takeFreeSlot()) return 0;
    return this.upgrade.customized[card.code] ? this.surcharge : 1;
  }

  /** The price of a card bought as an upgrade of another. */
  private upgradePrice(card: Card, old: Card): number {
    count(this.upgraded, card, 1);
    const price = computeXp(card) - computeXp(old);
    if (this.researchPoints > 0 && isSpell(old) && isSpell(card)) return this.discountSpell(price);
    if (card.permanent && !old.permanent) {
      // The permanent card leaves its place in the deck to a level 0 card.
      this.freeSlots += 1;
      this.totalFreeCards += 1;
    }
    return this.discountByRabbitHole(price);
  }

  private payCustomizations(): number {
    let total = 0;
    for (const [code, xp] of Object.entries(this.upgrade.customized)) {
      const card = this.upgrade.cards[code];
      if (!card) total += xp;
      else total += isSpell(card) ? this.discountSpell(xp) : this.discountByRabbitHole(xp);
    }
    return total;
  }

  private takeFreeSlot(): boolean {
    if (this.freeSlots <= 0) return false;
    this.freeSlots -= 1;
    return true;
  }

  private discountSpell(price: number): number {
    return this.dtrFirst
      ? this.discountByResearch(this.discountByRabbitHole(price))
      : this.discountByRabbitHole(this.discountByResearch(price));
  }

  private discountByResearch(price: number): number {
    const points = Math.max(Math.min(price, this.researchPoints), 0);
    this.researchPoints -= points;
    return price - points;
  }

  private discountByRabbitHole(price: number): number {
    if (price <= 0 || !this.rabbitHoleDiscounts) return price;
    this.rabbitHoleDiscounts -= 1;
    return price - 1;
  }

  /** One entry for each card of the deck that grants discounts. */
  private discounts(): Discount[] {
    const adaptable = 2 * this.copies(ADAPTABLE_CODE);
    const dejaVu = this.copies(DEJA_VU_CODE);
    const research = this.copies(ARCANE_RESEARCH_CODE);
    const entries = [
      { code: ADAPTABLE_CODE, available: adaptable, used: adaptable - this.adaptableSwaps },
      { code: DEJA_VU_CODE, available: dejaVu * Math.min(3, this.exiledTotal), used: 3 * dejaVu - this.dejaVuPoints },
      { code: ARCANE_RESEARCH_CODE, available: research, used: research - this.researchPoints },
      { code: DOWN_THE_RABBIT_HOLE_CODE, available: 2, used: 2 - this.rabbitHoleDiscounts },
    ];
    return entries.filter(({ code }) => this.copies(code) > 0 && (code !== DEJA_VU_CODE || this.exiledTotal > 0));
  }
}
