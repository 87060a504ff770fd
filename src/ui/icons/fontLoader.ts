import { loadAsync } from 'expo-font';

/** Text that a phone has drawn without its font isn't drawn again when the font arrives: all come before the first screen. */
export const FONTS_COME_WHEN_USED = false;

/** Milliseconds to wait for fonts. The files are on the phone, so only a loader that hangs takes this long. */
export const FONT_PATIENCE = 15_000;

/** Makes a font file known under a name, and gives what completes when texts can be drawn with it. */
export function addFont(name: string, file: string | number): () => Promise<void> {
  return () => loadAsync(name, file);
}
