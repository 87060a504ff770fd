import { Text, type TextProps } from 'react-native';

/** One line that grows smaller where it would not fit. */
export const FittedText = (props: TextProps) => <Text numberOfLines={1} adjustsFontSizeToFit {...props} />;
