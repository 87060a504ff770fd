import { isAndroid } from '@/ui/style/device';
import { AppIcon } from './AppIcon';
import type { GlyphImage } from './glyphImage';
import type { IconSet } from './iconSet';
import { KelmoraIcon, KelmoraSlimIcon } from './KelmoraIcon';
import { MaterialIcon } from './MaterialIcon';

const GREY = '#9B9B9B';

/** Each name is also the name of its glyph. */
const IMAGES = {
  'arrow-back': [MaterialIcon, 24, '#000'],
  'arrow-left': [MaterialIcon, 30, GREY],
  book: [AppIcon, 28, GREY],
  cards: [AppIcon, 28, GREY],
  deck: [AppIcon, 32, GREY],
  dismiss: [AppIcon, 32, GREY],
  edit: [AppIcon, isAndroid ? 30 : 32, GREY],
  filter: [AppIcon, 30, GREY],
  flip_card: [AppIcon, 32, GREY],
  log: [AppIcon, 28, GREY],
  menu: [AppIcon, 32, GREY],
  per_investigator: [KelmoraSlimIcon, 24, GREY],
  'plus-button': [AppIcon, 32, GREY],
  settings: [AppIcon, 28, GREY],
  sort: [AppIcon, 30, GREY],
  undo: [AppIcon, 32, GREY],
  wild: [KelmoraIcon, 28, GREY],
  world: [AppIcon, 32, GREY],
} satisfies Record<string, [IconSet, number, string]>;

export type TopBarIcon = keyof typeof IMAGES;

/**
 * The images of top-bar buttons and tabs. Empty until `iconsLoaded` completes; an image that couldn't be made is
 * missing, and its button shows its text.
 */
export const iconsMap: Partial<Record<TopBarIcon, GlyphImage>> = {};

/** Completes with true when all images are made or have failed: the first screen waits for it. */
export const iconsLoaded: Promise<true> = makeImages();

async function makeImages(): Promise<true> {
  const names = Object.keys(IMAGES) as TopBarIcon[];
  const images = await Promise.allSettled(
    names.map((name) => {
      const [icons, size, color] = IMAGES[name];
      return icons.getImageSource(name, size, color);
    }),
  );
  images.forEach((image, i) => {
    const name = names[i] as TopBarIcon;
    if (image.status === 'fulfilled') iconsMap[name] = image.value;
    else console.warn(`No image for the icon "${name}"`, image.reason);
  });
  return true;
}
