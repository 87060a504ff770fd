/*
 * Picks the small or the normal text style, lays the error style and a little padding over it, and
 * draws an error through AlertText and the rest as plain Text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { AlertText } from './AlertText';

/**
 * With `error` the children have to be one string; without it they may be any node.
 */
type ParagraphProps = { small?: boolean } & (
  | { error: true; children: string }
  | { error?: undefined; children: ReactNode }
);

/** Running text in a block or dialog. */
export function Paragraph({ children, small, error }: ParagraphProps) {
  const { typography } = useStyle();
  const style = [small ? typography.small : typography.text, error && typography.error, styles.text];
  return error ? <AlertText style={style}>{children}</AlertText> : <Text style={style}>{children}</Text>;
}

export const { column } = StyleSheet.create({ column: { gap: s } });

const styles = StyleSheet.create({ text: { padding: xs } });
