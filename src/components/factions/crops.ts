/** Where the face is on the pictures of investigators and assets, so that small squares show it. */

export type ImageSize = 'tiny' | 'small' | 'large';

interface Crop {
  top: number;
  left: number;
  width: number;
  height: number;
}

/**
 * The boxes are given in the order tiny, small, large. All three are needed, as the cast keeps the
 * compiler from noticing one that is left out.
 */
type Crops = Readonly<Record<ImageSize, Crop>>;
const crops = (...sizes: [top: number, left: number, width: number, height: number][]): Crops => {
  const [tiny, small, large] = sizes.map(([top, left, width, height]) => ({ top, left, width, height }));
  return { tiny, small, large } as Crops;
};

/**
 * Negative offsets push the picture up and left, so that the square shows a part further down and
 * to the right.
 */
const INVESTIGATOR = crops([-18, -8, 105, 85], [-36, -20, 210, 170], [-44, -20, 262.5, 212.5]);
/**
 * Differs from the usual investigator only at the small size, where the picture is 190 by 150
 * instead of 210 by 170.
 */
const YITHIAN = crops([-18, -8, 105, 85], [-36, -20, 190, 150], [-44, -20, 262.5, 212.5]);
const ASSET = crops([-10, -12, 68, 84], [-36, -20, 170, 210], [-44, -20, 212.5, 262.5]);
const ASSET_RIGHT = crops([-12, -27, 76.5, 94.5], [-36, -40, 170, 210], [-44, -40, 212.5, 262.5]);

/** How far the face is from its usual place, by card code. */
const HORIZONTAL: Readonly<Record<string, number>> = {
  '01005': 0.8,
  '02001': 1.2,
  '02003': 1.3,
  '02004': 0.5,
  '02005': 0.2,
  '03001': 0.7,
  '03002': 0.9,
  '03004': 0.2,
  '03006': 0.7,
  '04001': 1.4,
  '04002': 0.8,
  '04003': 0.3,
  '04004': 0.5,
  '04005': 0.8,
  '05001': 1.3,
  '05002': 0.3,
  '05005': 1.8,
  '05006': 1.6,
  '06001': 0.5,
  '06002': 1.3,
  '06003': 0.5,
  '06004': 0.8,
  '06005': 0.1,
  '07001': 1.9,
  '07002': 1.7,
  '07005': 0.5,
  '08001': 0.9,
  '08004': 1.2,
  '08010': 0.4,
  '08016': 0.1,
  '09004': 0.8,
  '09008': 0.5,
  '09011': 1.8,
  '09015': 1.4,
  '09018': 0.9,
  10001: 1.6,
  10004: 1.5,
  10009: 1.3,
  60101: 1.3,
  60201: 1.2,
  60401: 1.4,
  zaw_00304: 1.6,
  zjc_00027: 1.5,
  zpw_00001: 1.2,
  zpw_00004: 1.8,
  zpw_00007: 0.8,
  zpw_00010: 0.6,
  zpw_00013: 1.4,
  zsti_00004: 1.4,
  zsti_00010: 1.3,
  zsti_00022: 0.5,
};
/**
 * These factors multiply `top`: above 1 the picture moves further up and a lower part of it shows.
 * A code that isn't listed counts as 1.
 */
const VERTICAL: Readonly<Record<string, number>> = {
  '01005': 0.95,
  '02004': 0.92,
  '02005': 0.95,
  '03001': 0.95,
  '03004': 0.95,
  '03006': 0.95,
  '04001': 0.9,
  '04004': 0.9,
  '04005': 0.9,
  '05001': 0.95,
  '06001': 0.9,
  '07004': 0.9,
  '07005': 0.9,
  '08001': 0.95,
  '08016': 1.2,
  '09008': 1.7,
  '09015': 0.95,
  '09018': 0.95,
  10001: 0.95,
  10012: 0.95,
  zpw_00010: 0.9,
  zpw_00013: 1.8,
  zsti_00004: 1.5,
};

interface Picture {
  card?: { code: string; type_code: string };
  yithian?: boolean;
  imageOffset?: 'right';
}

/** The picture's box, relative to the square that shows a piece of it. */
export function cropOf(size: ImageSize, { card, yithian, imageOffset }: Picture): Crop {
  let variant = yithian ? YITHIAN : INVESTIGATOR;
  // Comes after the choice by `yithian`, so an asset keeps its own box even then. `imageOffset`
  // matters for assets only.
  if (card?.type_code === 'asset') variant = imageOffset === 'right' ? ASSET_RIGHT : ASSET;
  const { top, left, width, height } = variant[size];
  // Without a code the usual box is shifted by fixed factors: a small one goes from left -20 to
  // -78 and from top -36 to -21.6. With code 02004 it gets left -10 and top -33.12.
  const across = card?.code ? (HORIZONTAL[card.code] ?? 1) : 3.9;
  const down = card?.code ? (VERTICAL[card.code] ?? 1) : 0.6;
  return { top: top * down, left: left * across, width, height };
}
