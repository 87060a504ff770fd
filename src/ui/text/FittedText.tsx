import { Text, type TextProps } from 'react-native';

/** One line, or as many as are asked for, whose letters grow smaller where they would not fit. */
export function FittedText({ numberOfLines = 1, ...props }: TextProps) {
  // phones would rather break a word anywhere than make it smaller
  const isWord = typeof props.children === 'string' && !/\s/.test(props.children);
  return <Text numberOfLines={isWord ? 1 : numberOfLines} adjustsFontSizeToFit {...props} />;
}
