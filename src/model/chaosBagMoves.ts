import {
  type BagState,
  type ChaosBag,
  type ChaosBagTarot,
  type ChaosToken,
  countTokens,
  flattenChaosBag,
  removeToken,
  type SealedToken,
  takeOut,
} from './chaosBag';

/** What players do with a chaos bag, as the writes that it takes. */

/** The most bless tokens, and the most curse tokens, that there are. */
export const MAX_BLESS_CURSE = 10;

interface DrawState extends BagState {
  drawnTokens: ChaosToken[];
  blessTokens: number;
  curseTokens: number;
}

/** What a move needs of a campaign's writer. */
export interface BagWrites {
  drawToken(kind: 'draw' | 'return', tokens: ChaosToken[], counts?: { bless: number; curse: number }): unknown;
  clearTokens(bless: number, curse: number): unknown;
  /** `before` is what the player saw: news may have come since. */
  setBlessCurse(bless: number, curse: number, before: { bless: number; curse: number }): unknown;
  sealTokens(sealed: SealedToken[]): unknown;
}

/** Nothing that a scenario did to the bag goes on into the next. The difficulty stays: it is set for a whole campaign. */
export const clearBag = (
  write: BagWrites & { setTarot(tarot: ChaosBagTarot | undefined): unknown },
  tarot?: ChaosBagTarot,
) => Promise.all([write.clearTokens(0, 0), write.sealTokens([]), write.setTarot(tarot)]);

/** What the next draw picks from. */
export const remainingTokens = (bag: ChaosBag, results: DrawState): ChaosToken[] =>
  takeOut(bag, results, results.drawnTokens).remaining;

/** Every token in play, also those that are drawn or sealed. */
export function sealCandidates(bag: ChaosBag, { tarot, blessTokens, curseTokens }: BagState): SealedToken[] {
  const tokens = flattenChaosBag({ ...bag, bless: blessTokens, curse: curseTokens }, tarot);
  return tokens.map((icon, i) => ({ id: `${icon}_${i - tokens.indexOf(icon) + 1}`, icon }));
}

export function chaosBagMoves(bag: ChaosBag, results: DrawState, write: BagWrites, random: () => number) {
  const { drawnTokens, sealedTokens, blessTokens, curseTokens, tarot } = results;

  /** Bless and curse tokens are used up by being drawn. */
  const countsWithout = (tokens: readonly ChaosToken[]) => {
    const { bless = 0, curse = 0 } = countTokens(tokens);
    return { bless: Math.max(blessTokens - bless, 0), curse: Math.max(curseTokens - curse, 0) };
  };

  /** A drawn token that is being sealed or removed no longer lies on the table: it would be there twice. */
  const followWithDrawn = (change: Partial<BagState>) => {
    const { taken } = takeOut(bag, results, drawnTokens);
    const { remaining } = takeOut(bag, { sealedTokens, blessTokens, curseTokens, tarot, ...change }, []);
    const kept = drawnTokens.filter((_, i) => {
      const token = taken[i];
      return !token || removeToken(remaining, token);
    });
    if (kept.length < drawnTokens.length) write.drawToken('return', kept);
  };

  const returnAll = (keepBlessCurse = false) => {
    const { bless, curse } = countsWithout(keepBlessCurse ? [] : drawnTokens);
    write.clearTokens(bless, curse);
  };

  return {
    returnAll,
    /** With nothing left to draw, everything goes back. */
    draw(count: number) {
      const remaining = remainingTokens(bag, results);
      if (!remaining.length) return returnAll(true);
      const drawn = Array.from({ length: Math.min(count, remaining.length) }).flatMap(() =>
        remaining.splice(Math.floor(random() * remaining.length), 1),
      );
      write.drawToken('draw', [...drawnTokens, ...drawn]);
    },
    returnOne(position: number) {
      const token = drawnTokens[position];
      const others = drawnTokens.filter((_, i) => i !== position);
      write.drawToken('return', others, token === 'bless' || token === 'curse' ? countsWithout([token]) : undefined);
    },
    seal(sealed: SealedToken[]) {
      write.sealTokens(sealed);
      followWithDrawn({ sealedTokens: sealed });
    },
    setBlessCurse(bless: number, curse: number) {
      if (bless === blessTokens && curse === curseTokens) return;
      write.setBlessCurse(bless, curse, { bless: blessTokens, curse: curseTokens });
      followWithDrawn({ blessTokens: bless, curseTokens: curse });
    },
  };
}
