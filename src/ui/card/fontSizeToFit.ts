/** Letters of the text face are half as wide as high on average, capitals and broad letters a little more. */
const LETTER_WIDTH = 0.52;

/** The size, or a smaller one at which the longest word isn't broken. */
export function fontSizeToFit(text: string, size: number, width: number): number {
  const longest = Math.max(...text.split(/[\s-]/).map((word) => word.length), 1);
  return Math.min(size, width / (longest * LETTER_WIDTH));
}
