/**
 * Heights of rows, headers, buttons and bars at a font scale. Lists place their items by these numbers and the views
 * draw themselves with them, so both always agree.
 */
import { isIOS, TINY_PHONE } from './style/device';
import { m, s, xs } from './style/space';

export const searchBoxHeight = (fontScale: number) => 24 * fontScale + 30 + (isIOS ? 6 : 0);

/** The pill of a `KelmoraButton`. */
export const kelmoraButtonPillHeight = (fontScale: number, lang: string) => (lang === 'zh' ? 22 : 20) * fontScale + 20;
/** A `KelmoraButton` with the space around it. */
export const kelmoraButtonHeight = (fontScale: number, lang: string) => kelmoraButtonPillHeight(fontScale, lang) + 20;

/** What closes a rounded block at its bottom. */
export const roundedFooterButtonHeight = (fontScale: number) => 18 * fontScale + 22;
/** What a `RoundedFactionBlock` adds to its header, content and footer. */
export const roundedFactionBlockHeight = (_fontScale: number, noSpace: boolean, hasFooter: boolean) =>
  s + 2 + (noSpace || hasFooter ? 0 : s);

/** The least height of a faction header. */
export const FACTION_HEADER_HEIGHT = 48;
/** The pattern behind a faction header, and the bar in its place while the faction is missing. */
export const factionBandHeight = (fontScale: number) => 30 + 18 * fontScale;

/** Grows half as fast as the text. */
const half = (fontScale: number) => (fontScale - 1) / 2 + 1;

/** A card row: the name, the line below it and three small gaps. */
export const rowHeight = (fontScale: number) => 42 * fontScale + 3 * xs;
export const iconSize = (fontScale: number) => 32 * half(fontScale);
/** Side of the square that holds a card row's left icon. */
export const costIconSize = (fontScale: number) => 36 * half(fontScale);
/** There is no room for plus and minus: counts are badges that a tap changes. */
export const toggleButtonMode = (fontScale: number) => isIOS && (TINY_PHONE || fontScale > 1.3);

export function cardSectionHeaderHeight(
  section: { placeholder?: boolean; subTitle?: string; title?: string },
  fontScale: number,
): number {
  if (section.placeholder) return m;
  return section.subTitle || section.title ? 20 * fontScale + 16 : 24 * fontScale + 2 * s;
}
