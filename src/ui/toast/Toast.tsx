/*
 * Shows a message in a pill above the bottom safe area, as an overlay opened through
 * `shell.showOverlay`. Either the timer or the button closes it, and both do so by passing the
 * overlay's own `componentId` to the shell.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { useSafeArea } from '@/ui/style/safeArea';
import { m, s, xs } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { Pressable } from '@/ui/touch/Pressable';

/** A short message over everything, which leaves by itself. */
export function Toast({ componentId, message, timeout = 3000 }: PropsOf<'Toast'>) {
  const { colors, shadow, typography } = useStyle();
  const { bottom, left, right } = useSafeArea();
  // The cleanup stops the timer when the toast goes away earlier, as by its button. A new message
  // alone doesn't start the time anew, since only the id and the timeout are dependencies.
  useEffect(() => {
    const timer = setTimeout(() => shell.dismissOverlay(componentId), timeout);
    return () => clearTimeout(timer);
  }, [componentId, timeout]);
  return (
    <View style={[styles.place, { left, right, bottom: bottom + 4 * m }]}>
      <View style={[styles.pill, shadow.small, { backgroundColor: colors.D20 }]}>
        <AlertText style={[typography.text, typography.inverted, styles.message]}>{message}</AlertText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={translate`Close`}
          hitSlop={10}
          onPress={() => shell.dismissOverlay(componentId)}
          style={styles.dismiss}
        >
          <AppIcon name="dismiss" size={24} color={colors.L10} />
        </Pressable>
      </View>
    </View>
  );
}

Toast.options = { layout: { background: 'transparent', touchThrough: true } };

/**
 * `place` spans the whole width, so `box-none` lets touches beside the pill through while its
 * button still works. The radius is half the minimum height, which makes the ends round, and
 * `flexShrink` wraps a long message instead of pushing the button out.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    borderRadius: 20,
    marginHorizontal: 16,
    maxWidth: '92%',
  },
  message: { flexShrink: 1, paddingHorizontal: m, paddingVertical: xs },
  dismiss: { marginHorizontal: s },
});
