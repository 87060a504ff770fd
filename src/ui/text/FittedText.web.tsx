import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';

/** Smaller letters are hard to read: then the end is cut off instead. Large titles may shrink further, down to this size. */
const SMALLEST = 0.7;
const READABLE = 14;
/** Letters stand out of their line by less, and another line is higher. */
const OVERHANG = 12;

/** `scrollWidth` is rounded, and a fraction of a pixel too much already costs the last letters. */
function overflows(element: HTMLElement): boolean {
  if (element.scrollHeight > element.clientHeight + OVERHANG) return true;
  if (element.scrollWidth !== element.clientWidth) return element.scrollWidth > element.clientWidth;
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.01;
}

function shrink(element: HTMLElement) {
  const { clientWidth, scrollWidth } = element;
  const size = Number.parseFloat(getComputedStyle(element).fontSize);
  const smallest = Math.min(SMALLEST, READABLE / size);
  // Letters take whole pixels on some screens, so the first guess can still be too wide.
  for (let scale = (clientWidth - 1) / scrollWidth; ; scale -= 0.02) {
    element.style.fontSize = `${size * Math.max(smallest, scale)}px`;
    if (scale <= smallest || !overflows(element)) return;
  }
}

/** The lines to fit before the next frame, each with the size that it was given. */
const due = new Map<HTMLElement, string>();
const shrunk = new WeakSet<HTMLElement>();

/** Measuring after a change lays out the whole page, so all lines change first and are measured together. */
function fitAll() {
  const lines = [...due].filter(([line]) => line.isConnected);
  due.clear();
  // A size that comes from no style sheet stands in this very property, so clearing it would lose that too.
  for (const [line, size] of lines) if (shrunk.delete(line)) line.style.fontSize = size;
  for (const line of lines.map(([line]) => line).filter(overflows)) {
    shrunk.add(line);
    shrink(line);
  }
}

/** Browsers don't fit a text into its lines by themselves. */
export function FittedText(props: TextProps) {
  const line = useRef<Text>(null);
  const { fontSize, fontFamily } = StyleSheet.flatten(props.style) ?? {};
  const fit = () => {
    if (!line.current) return;
    if (!due.size) queueMicrotask(fitAll);
    due.set(line.current as unknown as HTMLElement, fontSize ? `${fontSize}px` : '');
  };
  const { width } = useStyle();
  // biome-ignore lint/correctness/useExhaustiveDependencies: measuring lays out the whole page, so only for a reason
  useLayoutEffect(fit, [props.children, fontSize, fontFamily, width]);
  const fitAgain = useEffectEvent(fit);
  // A font that comes later has other widths, and the line itself keeps its size.
  useEffect(() => {
    const fontsCame = () => fitAgain();
    document.fonts.addEventListener('loadingdone', fontsCame);
    return () => document.fonts.removeEventListener('loadingdone', fontsCame);
  }, []);
  return <Text numberOfLines={1} {...props} ref={line} onLayout={fit} style={[styles.lines, props.style]} />;
}

const WHOLE_WORDS = { wordWrap: 'normal' } as object;

// The lines are lower than their letters: without this, browsers cut off the tail of a "g".
const styles = StyleSheet.create({ lines: { ...WHOLE_WORDS, minWidth: 0, paddingBottom: 4, marginBottom: -4 } });
