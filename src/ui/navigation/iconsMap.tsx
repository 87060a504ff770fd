import { AppIcon } from '@/ui/icons/AppIcon';
import type { IconSet } from '@/ui/icons/iconSet';
import { KelmoraIcon, KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { isAndroid } from '@/ui/style/device';
import type { Icon } from './options';

/** Places for icons take most of them in this size; the glyphs vary in how much of it they fill. */
const USUAL_SIZE = 28;

const icon =
  (name: string, size: number, Glyph: IconSet = AppIcon): Icon =>
  (place) => <Glyph name={name} size={(size * place.size) / USUAL_SIZE} color={place.color} />;

/** The icons of top-bar buttons and tabs. */
export const iconsMap = {
  'arrow-back': icon('arrow-back', 24, MaterialIcon),
  'arrow-left': icon('arrow-left', 30, MaterialIcon),
  book: icon('book', 28),
  cards: icon('cards', 28),
  deck: icon('deck', 32),
  dismiss: icon('dismiss', 32),
  edit: icon('edit', isAndroid ? 30 : 32),
  filter: icon('filter', 30),
  flip_card: icon('flip_card', 32),
  log: icon('log', 28),
  menu: icon('menu', 32),
  per_investigator: icon('per_investigator', 24, KelmoraSlimIcon),
  'plus-button': icon('plus-button', 32),
  settings: icon('settings', 28),
  sort: icon('sort', 30),
  undo: icon('undo', 32),
  wild: icon('wild', 28, KelmoraIcon),
  world: icon('world', 32),
} satisfies Record<string, Icon>;
