/** Width of a letter of the text face over its height, on the generous side. */
const LETTER = 0.52;
const CAPITAL = 0.68;

/** The size, or a smaller one at which the longest word isn't broken. */
export function fontSizeToFit(text: string, size: number, width: number, capitals = false): number {
  const longest = Math.max(...text.split(/[\s-]/).map((word) => word.length), 1);
  return Math.min(size, width / (longest * (capitals ? CAPITAL : LETTER)));
}
