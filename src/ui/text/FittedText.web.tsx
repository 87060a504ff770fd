import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';

/** Smaller letters are hard to read: then the end is cut off instead. Large titles may shrink further, down to this size. */
const SMALLEST = 0.7;
const READABLE = 14;

/** `scrollWidth` is rounded, and a fraction of a pixel too much already costs the last letters. */
function overflows(element: HTMLElement): boolean {
  if (element.scrollWidth !== element.clientWidth) return element.scrollWidth > element.clientWidth;
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.01;
}

/** Browsers don't fit a text into its line by themselves. */
export function FittedText(props: TextProps) {
  const line = useRef<Text>(null);
  const { fontSize, fontFamily } = StyleSheet.flatten(props.style) ?? {};
  const fit = () => {
    const element = line.current as unknown as HTMLElement | null;
    if (!element) return;
    // A size that comes from no style sheet stands in this very property, so clearing it would lose that too.
    element.style.fontSize = fontSize ? `${fontSize}px` : '';
    const { clientWidth, scrollWidth } = element;
    if (!overflows(element)) return;
    const size = Number.parseFloat(getComputedStyle(element).fontSize);
    const smallest = Math.min(SMALLEST, READABLE / size);
    // Letters take whole pixels on some screens, so the first guess can still be too wide.
    for (let scale = (clientWidth - 1) / scrollWidth; ; scale -= 0.02) {
      element.style.fontSize = `${size * Math.max(smallest, scale)}px`;
      if (scale <= smallest || !overflows(element)) return;
    }
  };
  const { width } = useStyle();
  // biome-ignore lint/correctness/useExhaustiveDependencies: measuring lays out the whole page, so only for a reason
  useLayoutEffect(fit, [props.children, fontSize, fontFamily, width]);
  return <Text numberOfLines={1} {...props} ref={line} onLayout={fit} style={[styles.line, props.style]} />;
}

// The lines are lower than their letters: without this, browsers cut off the tail of a "g".
const styles = StyleSheet.create({ line: { paddingBottom: 4, marginBottom: -4 } });
