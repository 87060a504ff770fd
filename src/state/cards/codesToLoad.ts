/** A card that is missing so near to the shown one starts a load; a load then reaches further. */
const NEAR = { before: 10, after: 10 };
const FAR = { before: 20, after: 30 };

const around = (codes: readonly string[], index: number, { before, after }: typeof NEAR) =>
  codes.slice(Math.max(index - before, 0), index + after);

/** The codes to read next, each once; none while all near cards are known. */
export function codesToLoad(codes: readonly string[], index: number, isKnown: (code: string) => boolean): string[] {
  const isMissing = (code: string) => !isKnown(code);
  if (!around(codes, index, NEAR).some(isMissing)) return [];
  return [...new Set(around(codes, index, FAR).filter(isMissing))];
}
