import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

/** Running text in a block or dialog. */
export function Paragraph({ children, small, error }: { children: ReactNode; small?: boolean; error?: boolean }) {
  const { typography } = useStyle();
  return (
    <Text
      accessibilityRole={error ? 'alert' : undefined}
      style={[small ? typography.small : typography.text, error && typography.error, styles.text]}
    >
      {children}
    </Text>
  );
}

export const { column } = StyleSheet.create({ column: { gap: s } });

const styles = StyleSheet.create({ text: { padding: xs } });
