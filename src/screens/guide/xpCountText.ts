/*
 * Builds the line that shows general experience beside resupply or supply points, each with its
 * own plural.
 */
import type { XpCountStep } from '@/content/guides/stepTypes';
import { pluralMessageId, translatePlural } from '@/content/i18n/translate';

/** General experience beside the campaign's second kind. */
export function xpCountText(xp: number, kind: XpCountStep['special_xp'], count: number): string {
  // Follows its own count, not the general one: xp 3 and count 1 give "3 general / 1 supply point
  // XP".
  const resupplyPointsString =
    kind === 'resupply_points'
      ? translatePlural(pluralMessageId`${count} resupply`, `${count} resupply`, count)
      : translatePlural(pluralMessageId`${count} supply point`, `${count} supply points`, count);
  return translatePlural(
    pluralMessageId`${xp} general / ${resupplyPointsString} XP`,
    `${xp} general / ${resupplyPointsString} XP`,
    xp,
  );
}
