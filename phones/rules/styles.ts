/*
 * Yields a message for each property value that isn't of the kind its key asks for.
 * foreignStyles() holds every property of a view against the tables for sizes, plain numbers and
 * fixed words, and font families against the loaded fonts. A key in none of the tables is checked
 * only for numbers that aren't finite.
 */
import type { View } from '../phone/view';

const SIZES =
  /^(width|height|(min|max)(Width|Height)|margin\w*|padding\w*|top|left|right|bottom|start|end|flexBasis|inset\w*|(row|column)?[gG]ap|border\w*Radius)$/;
/**
 * Sizes may be numbers, "auto" or percentages: "-12.5%" passes, while "12px" and even "12" are
 * reported.
 */
const SIZE_TEXT = /^(auto|-?\d+(\.\d+)?%)$/;
const NUMBERS =
  /^(fontSize|lineHeight|letterSpacing|opacity|zIndex|flex|flexGrow|flexShrink|border\w*Width|elevation|numberOfLines)$/;
const words = (list: string) => new Set<unknown>(list.split(' '));
const WORDS: Record<string, Set<unknown>> = {
  position: words('absolute relative static'),
  display: words('flex none contents'),
  overflow: words('visible hidden scroll'),
  textAlign: words('auto left right center justify'),
  verticalAlign: words('auto top bottom middle'),
  textAlignVertical: words('auto top bottom center'),
  pointerEvents: words('auto none box-none box-only'),
  flexWrap: words('wrap nowrap wrap-reverse'),
  alignSelf: words('auto flex-start flex-end center stretch baseline'),
  alignItems: words('flex-start flex-end center stretch baseline'),
  justifyContent: words('flex-start flex-end center space-between space-around space-evenly'),
  keyboardType: words(
    'default email-address numeric phone-pad ascii-capable numbers-and-punctuation url number-pad name-phone-pad ' +
      'decimal-pad twitter web-search visible-password',
  ),
};

/** What the native side would refuse or not understand of a view's properties, though React lets it pass. */
export function* foreignStyles({ name, props }: View, fonts: { has(name: string): boolean }): Generator<string> {
  for (const [key, value] of Object.entries(props)) {
    if (value === null || value === undefined) continue;
    // NaN and Infinity are of type number, so the checks by type further down would let them
    // through.
    if (typeof value === 'number' && !Number.isFinite(value)) yield `${name} ${key} is ${value}`;
    if (SIZES.test(key) && typeof value === 'string' && !SIZE_TEXT.test(value)) yield `${name} ${key}: "${value}"`;
    if (NUMBERS.test(key) && typeof value !== 'number') yield `${name} ${key} is a ${typeof value}: ${value}`;
    // Compared with false because a key without a word list gives undefined, which is no fault.
    if (WORDS[key]?.has(value) === false) yield `${name} ${key}: "${value}"`;
    if (key === 'fontFamily' && !fonts.has(value as string)) yield `font "${value}" is not loaded`;
  }
}
