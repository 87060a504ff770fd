import { pluralMessageId, translatePlural } from '@/content/i18n/translate';
import type { Pack } from '@/model/card';

/** Reprints of whole cycles stand here; what comes after them isn't part of a cycle. */
const RETURNS = 50;

/** How many cycles and single packs are marked: "2 Cycles + 1 Pack". */
export function packSummary(packs: readonly Pack[], marks: Readonly<Record<string, true>>): string {
  const positions = packs.filter(({ code }) => marks[code]).map(({ cycle_position }) => cycle_position);
  const cycleCount = new Set(positions.filter((position) => position < RETURNS)).size;
  const standalonePackCount = positions.filter((position) => position > RETURNS).length;
  const cycles = translatePlural(pluralMessageId`${cycleCount} Cycle`, `${cycleCount} Cycles`, cycleCount);
  const standalone = translatePlural(
    pluralMessageId`${standalonePackCount} Pack`,
    `${standalonePackCount} Packs`,
    standalonePackCount,
  );
  return `${cycles} + ${standalone}`;
}
