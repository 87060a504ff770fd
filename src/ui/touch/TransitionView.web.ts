import { StyleSheet, type ViewStyle } from 'react-native';

// Browsers know transitions themselves, at no cost for each view.
export { View as TransitionView } from 'react-native';

const known = new Map<string, object>();

/** They count only in a style sheet, and one rule of it serves all views that move alike. */
export function keyframes(from: ViewStyle, to: ViewStyle): object {
  const key = JSON.stringify([from, to]);
  const style =
    known.get(key) ??
    StyleSheet.create({ moving: { animationKeyframes: { from: frame(from), to: frame(to) } } as ViewStyle }).moving;
  known.set(key, style);
  return style;
}

/** Within keyframes nothing turns a list of transforms into their text. */
function frame({ transform, ...style }: ViewStyle) {
  if (!Array.isArray(transform)) return { transform, ...style };
  const steps = transform.flatMap((step) => Object.entries(step));
  const text = steps.map(([name, value]) => `${name}(${value}${name.startsWith('translate') ? 'px' : ''})`);
  return { ...style, transform: text.join(' ') };
}
