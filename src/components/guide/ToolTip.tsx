/*
 * Wraps content in a pressable that shows a label above it. The parent holds the state: events
 * here only call `setToggle`, and the bubble appears once `toggle` comes back true. Screen readers
 * get the label at all times, as the wrapper is an image with that name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

interface ToolTipProps {
  label: string;
  /** Of the content. */
  width: number;
  /**
   * Also lifts the bubble: its lower end sits exactly this far above the bottom of the content.
   */
  height: number;
  /** Whether the label shows. */
  toggle: boolean;
  setToggle: (shown: boolean) => void;
  children: ReactNode;
}

/**
 * How far the bubble's room extends past either side: over content 30 wide it has 110 for the
 * label.
 */
const REACH = 40;
/**
 * The tip is a box without content whose borders form a triangle pointing down.
 */
const TIP = { width: 15, height: 6 };

/** Names its content in a bubble while that is held, pointed at or has the keyboard's focus. */
export function ToolTip({ label, width, height, toggle, setToggle, children }: ToolTipProps) {
  const { backgroundStyle, colors, typography } = useStyle();
  // Pressing, pointing and focus share one state, so the end of any of them hides the label.
  const show = () => setToggle(true);
  const hide = () => setToggle(false);
  return (
    <Pressable
      role="img"
      aria-label={label}
      onPressIn={show}
      onPressOut={hide}
      onHoverIn={show}
      onHoverOut={hide}
      onFocus={show}
      onBlur={hide}
      style={[styles.content, { width, height }, toggle && styles.above]}
    >
      {children}
      {toggle ? (
        <View style={[styles.place, { bottom: height }]}>
          <View style={[styles.bubble, backgroundStyle, { borderColor: colors.lightText }]}>
            <Text style={[typography.small, typography.center]}>{label}</Text>
          </View>
          <View style={[styles.tip, { borderTopColor: colors.lightText }]} />
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * While the label shows, the content is raised so that neighbours drawn later don't cover the
 * bubble. The bubble itself takes no touches, and its tip overlaps the border by 1 to leave no
 * gap.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  above: { zIndex: 1 },
  place: { position: 'absolute', left: -REACH, right: -REACH, pointerEvents: 'none' },
  bubble: { borderWidth: 1, borderRadius: 10, padding: xs },
  tip: {
    alignSelf: 'center',
    marginTop: -1,
    borderTopWidth: TIP.height,
    borderLeftWidth: TIP.width / 2,
    borderRightWidth: TIP.width / 2,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
