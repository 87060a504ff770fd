/*
 * Looks a button's icon name up in a table that gives the icon set, the glyph's name in it and a
 * base size, then draws it scaled and in a shade of the theme. The table is filled once, when the
 * module loads.
 */
import { useStyle } from '@/ui/style/StyleContext';
import { AppIcon } from './AppIcon';
import type { IconSet } from './iconSet';
import { KelmoraIcon } from './KelmoraIcon';
import { MaterialIcon } from './MaterialIcon';

const ICONS = new Map<string, [IconSet, name: string, size: number]>([
  ['date', [AppIcon, 'date', 24]],
  ['world', [AppIcon, 'world', 24]],
  ['check', [AppIcon, 'check-thin', 22]],
  ['card', [AppIcon, 'cards', 22]],
  ['campaign', [AppIcon, 'book', 24]],
  ['expand', [AppIcon, 'plus-button', 24]],
  ['up', [MaterialIcon, 'arrow-up-bold', 22]],
  ['faq', [KelmoraIcon, 'wild', 18]],
  ['book', [AppIcon, 'book', 22]],
]);
// These names are also the glyphs' names, so "draw" becomes the glyph "draw" at size 26.
for (const name of 'draw deck draft addcard'.split(' ')) ICONS.set(name, [AppIcon, name, 26]);
for (const name of 'search edit taboo parallel xp show hide dismiss trash confirm filter-clear'.split(' ')) {
  ICONS.set(name, [AppIcon, name, 24]);
}

interface KelmoraButtonIconProps {
  icon: string;
  color?: 'light' | 'dark' | 'faded';
  /** Grows with the text if not given. */
  scale?: number;
}

/** The icon beside the title of a text button; nothing for a name that buttons don't know. */
export function KelmoraButtonIcon({ icon, color, scale }: KelmoraButtonIconProps) {
  const { colors, fontScale } = useStyle();
  const found = ICONS.get(icon);
  if (!found) return null;
  const [Icon, name, size] = found;
  const shades = { light: colors.L20, dark: colors.D20, faded: colors.M };
  // At a font scale of 1.5 a base size of 24 gives 36, while a `scale` of 1 keeps it at 24.
  // Without `color` the icon set gets undefined.
  return <Icon name={name} size={size * (scale ?? fontScale)} color={color && shades[color]} />;
}
