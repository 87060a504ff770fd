/*
 * Works out how a button looks from the name of a colour and the name of an icon, without drawing
 * anything. One function picks a set of colours for ground, ripple, icon and texts; the other
 * looks up font, size and offset of the glyph in two tables. Both are plain lookups without state.
 */
import type { ColorValue } from 'react-native';
import { COLORS } from '@/ui/style/colors';
import type { ThemeColors } from '@/ui/style/theme';

/** A glyph of the app's font, or one of the names below that come from another font. */
export type DeckButtonIcon = string;

export type DeckButtonColor =
  'default' | 'red' | 'red_outline' | 'gold' | 'light_gray' | 'dark_gray' | 'light_gray_outline';

interface DeckButtonColors {
  background: string;
  ripple: string;
  icon: ColorValue;
  title: string;
  disabledTitle: string;
  detail: string;
}

/**
 * Shades from `colors` follow the theme, while those from `COLORS` are fixed. Red and gold take
 * their text and icon colours from the fixed ones.
 */
export function deckButtonColors(color: DeckButtonColor, colors: ThemeColors): DeckButtonColors {
  const { L10, L20, L30, M, D10, D20, D30 } = colors;
  switch (color) {
    case 'default':
      return { background: D10, ripple: M, icon: L10, title: L30, disabledTitle: L10, detail: L30 };
    case 'red':
      return {
        background: colors.warn,
        ripple: colors.faction.survivor.lightBackground,
        icon: COLORS.white,
        title: COLORS.L30,
        disabledTitle: COLORS.L30,
        detail: COLORS.L30,
      };
    case 'red_outline':
      return { background: D30, ripple: D10, icon: colors.warn, title: L30, disabledTitle: L10, detail: L30 };
    case 'gold':
      return {
        background: colors.upgrade,
        ripple: colors.faction.dual.lightBackground,
        icon: COLORS.D20,
        title: COLORS.D30,
        disabledTitle: COLORS.D10,
        detail: COLORS.D30,
      };
    case 'light_gray':
      return { background: L20, ripple: L30, icon: M, title: D20, disabledTitle: D10, detail: D10 };
    case 'dark_gray':
      return { background: L10, ripple: L20, icon: D10, title: D20, disabledTitle: D10, detail: D10 };
    case 'light_gray_outline':
      // Fully transparent, so whatever lies behind shows through; the other colours are those of
      // `light_gray`.
      return { background: '#00000000', ripple: L30, icon: M, title: D20, disabledTitle: D10, detail: D10 };
  }
}

type GlyphFont = 'app' | 'material' | 'game' | 'encounter';

/**
 * Icons that aren't listed are taken from the app's font. The key is the name asked for, so "faq"
 * stands here and not the "wild" that is drawn for it.
 */
const FONTS: Record<string, GlyphFont> = {
  email: 'material',
  login: 'material',
  backup: 'material',
  headset: 'material',
  per_investigator: 'game',
  faq: 'game',
  elder_sign: 'game',
  weakness: 'game',
  tdea: 'encounter',
  tdeb: 'encounter',
};

/**
 * Also by the name asked for; 28 for all others.
 */
const SIZES: Record<string, number> = {
  book: 22,
  faq: 24,
  backup: 24,
  weakness: 24,
  draw: 24,
  vodarozer: 24,
  login: 24,
  email: 24,
  seal: 26,
  'check-thin': 30,
  trauma: 32,
  'right-arrow': 32,
};

/**
 * "faq" gives the glyph "wild" of the game font at 24. `thin` matters to "upgrade" alone, which is
 * 26 with it and 28 without.
 */
export function deckButtonGlyph(icon: DeckButtonIcon, thin: boolean) {
  return {
    font: FONTS[icon] ?? 'app',
    name: icon === 'faq' ? 'wild' : icon,
    size: thin && icon === 'upgrade' ? 26 : (SIZES[icon] ?? 28),
    top: icon === 'check-thin' ? -2 : 0,
  };
}
