import type { TextStyle } from 'react-native';
import type { MapLabel, MapLocationStatus } from '@/content/guides/mapTypes';
import { isIOS } from '@/ui/style/device';
import type { StyleContextType } from '@/ui/style/StyleContext';

/** The map is a sheet of paper: its colours are the same in both themes. */
export const STATUS_COLORS: Record<MapLocationStatus, string> = {
  locked: '#E75122',
  side: '#128C60',
  standard: '#2D529A',
};
export const INK = '#624614';

export type MapLabelStyles = Record<MapLabel['type'], TextStyle & { lineHeight: number }>;

/** `scale` in points for one unit of the map. */
export function getMapLabelStyles(scale: number, faces: StyleContextType['faces']): MapLabelStyles {
  const serif: TextStyle = { fontFamily: faces.serif, color: INK };
  const italic: TextStyle = { ...serif, fontFamily: faces.serifItalic };
  const sized = (size: number, lead = 2) => ({ fontSize: size * scale, lineHeight: (size + lead) * scale });
  const large = sized(isIOS ? 20 : 18);
  return {
    connection: { fontFamily: faces.typewriter, color: '#24303C', ...sized(14), opacity: 0.7 },
    ocean: { ...italic, ...large, letterSpacing: 4, opacity: 0.4 },
    small_ocean: { ...italic, ...large, letterSpacing: 1.5, opacity: 0.4 },
    sea: { ...italic, ...sized(isIOS ? 8 : 7, 1), letterSpacing: 1.5, opacity: 0.6 },
    country: { ...serif, ...sized(isIOS ? 14 : 12), letterSpacing: 1.5, opacity: 0.4 },
    continent: { ...serif, ...large, fontWeight: isIOS ? '700' : '400', letterSpacing: 3, opacity: 0.8 },
  };
}

export function labelPos(label: MapLabel, lang: string): [x: number, y: number] {
  const { x, y } = (lang === 'es' || lang === 'ko' ? label.lang_position?.[lang] : undefined) ?? label;
  return [x, y];
}

/** The edge of a piece that lies `back` points behind a point of the map, seen in the direction of its text. */
export const anchored = (direction: string | undefined, x: number, mapWidth: number, scale: number, back = 0) =>
  direction === 'left' ? { right: (mapWidth - x) * scale - back } : { left: x * scale - back };
