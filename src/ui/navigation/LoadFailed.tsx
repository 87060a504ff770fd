/*
 * Shows a message and a button that asks for the same screen again. While the attempt runs, the
 * button is disabled and takes another colour, so one press starts one attempt.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { Pressable } from '@/ui/touch/Pressable';
import type { ComponentId } from './screens';

interface Props {
  componentId: ComponentId;
  /**
   * The button stays disabled until this promise resolves, so it should do so only when the
   * attempt is over.
   */
  retry: (id: ComponentId) => Promise<void>;
}

/** Stands in for a screen whose code didn't arrive, as without a network. */
export function LoadFailed({ componentId, retry }: Props) {
  const { colors, typography } = useStyle();
  const [busy, setBusy] = useState(false);
  const again = async () => {
    setBusy(true);
    await retry(componentId);
    // If this view is still shown after the attempt, the button can be pressed again.
    setBusy(false);
  };
  return (
    <View style={styles.page}>
      <Text style={typography.text}>{translate`Something went wrong`}</Text>
      <Pressable
        accessibilityRole="button"
        disabled={busy}
        onPress={again}
        style={[styles.button, { backgroundColor: busy ? colors.M : colors.D20 }]}
      >
        <Text style={[typography.button, { color: colors.L30 }]}>{translate`Try again`}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { borderRadius: 8, paddingHorizontal: 24, paddingVertical: 12 },
});
