import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { useSafeArea } from '@/ui/style/safeArea';
import { m, s } from '@/ui/style/space';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { GestureRoot } from '@/ui/touch/GestureRoot';
import { keyframes, TransitionView } from '@/ui/touch/TransitionView';
import { KeyboardSpace } from './KeyboardSpace';
import { ModalLayer } from './ModalLayer';

interface AppModalProps {
  visible: boolean;
  /** "bottom" slides up from the lower edge, anything else fades in at the centre. */
  alignment?: 'center' | 'bottom';
  /** The backdrop and "back" call `onDismiss`. */
  dismissable?: boolean;
  onDismiss?: () => void;
  avoidKeyboard?: boolean;
  accessibilityLabel?: string;
  children: ReactNode;
}

const DURATION = 220;
const yes = () => true;

/** A layer over everything with a backdrop behind its content. */
export function AppModal({ visible, children, ...props }: AppModalProps) {
  const [mounted, setMounted] = useState(visible);
  // What was shown last stays while it leaves: owners often clear their content when they close.
  const last = useRef<Omit<AppModalProps, 'visible'>>({ ...props, children });
  if (visible) last.current = { ...props, children };
  useEffect(() => {
    if (visible) {
      setMounted(true);
      return;
    }
    const timer = setTimeout(() => setMounted(false), DURATION);
    return () => clearTimeout(timer);
  }, [visible]);
  return visible || mounted ? <ShownModal {...last.current} leaving={!visible} /> : null;
}

function ShownModal({
  alignment,
  dismissable,
  onDismiss,
  avoidKeyboard,
  accessibilityLabel,
  children,
  leaving,
}: Omit<AppModalProps, 'visible'> & { leaving: boolean }) {
  const { darkMode } = useStyle();
  const { height } = useWindowDimensions();
  const { top, right, bottom: below, left } = useSafeArea();
  const clear = { marginTop: top, marginRight: right, marginBottom: below, marginLeft: left };
  const dismiss = () => {
    if (dismissable && !leaving) onDismiss?.();
  };
  const bottom = alignment === 'bottom';
  const away = bottom ? { transform: [{ translateY: height }] } : { opacity: 0 };
  const here = bottom ? { transform: [{ translateY: 0 }] } : { opacity: 1 };
  return (
    <ModalLayer label={accessibilityLabel} leaving={leaving} onBack={dismiss}>
      <GestureRoot style={[styles.fill, leaving && styles.noTouch]}>
        <TransitionView
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: darkMode ? '#444444bf' : '#00000080' },
            moving(leaving, { opacity: 0 }, { opacity: 1 }),
          ]}
        >
          {/* no button: the browser would give it the focus, and Enter would close the dialog */}
          <View style={styles.fill} onStartShouldSetResponder={yes} onResponderRelease={dismiss} />
        </TransitionView>
        <KeyboardSpace enabled={avoidKeyboard} style={[styles.fill, styles.through, clear]}>
          <View style={[styles.fill, styles.through, styles.place, bottom && styles.bottom]}>
            <TransitionView style={[styles.content, moving(leaving, away, here)]}>{children}</TransitionView>
          </View>
        </KeyboardSpace>
        {/* also when an alert takes the place of another */}
        <DoubleTapShield key={accessibilityLabel} />
      </GestureRoot>
    </ModalLayer>
  );
}

function moving(leaving: boolean, away: object, here: object): object[] {
  // Both while it opens: a new rule makes browsers go over the whole page, and the press that closes it shouldn't wait.
  const [coming, going] = [keyframes(away, here), keyframes(here, away)];
  return [
    leaving ? away : here,
    leaving ? going : coming,
    { animationDuration: `${DURATION}ms`, animationTimingFunction: leaving ? 'ease-in' : 'ease-out' },
  ];
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  noTouch: { pointerEvents: 'none' },
  through: { pointerEvents: 'box-none' },
  place: { justifyContent: 'center', padding: s },
  bottom: { justifyContent: 'flex-end', paddingBottom: m },
  content: { alignItems: 'center', pointerEvents: 'box-none' },
});
