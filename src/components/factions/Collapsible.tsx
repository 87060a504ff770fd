import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { glide, useMotionValue } from '@/ui/touch/motion';

const DURATION = 200;

/** Its content slides open and shut. What was never open isn't drawn, and what is shut can't be reached by keyboard. */
export function Collapsible({ open, children }: { open: boolean; children: ReactNode }) {
  /** The state that it has come to rest in; nothing while it slides. */
  const [resting, setResting] = useState<boolean | undefined>(open);
  const sliding = resting !== open;
  const opened = useRef(open);
  opened.current ||= open;

  const shown = useMotionValue(open ? 1 : 0);
  const height = useMotionValue(0);
  useEffectUpdate(() => {
    setResting(undefined);
    // a height is beyond the phones' own driver
    glide(shown, open ? 1 : 0, DURATION, { useNativeDriver: false }).start();
  }, [open]);
  useEffect(() => {
    if (!sliding) return;
    const timer = setTimeout(() => setResting(open), DURATION);
    return () => clearTimeout(timer);
  }, [open, sliding]);

  const slide = useMemo(() => ({ height: Animated.multiply(height, shown) }), [height, shown]);
  if (!opened.current) return null;
  return (
    <Animated.View style={sliding ? [styles.clip, slide] : !open && styles.shut}>
      <View
        onLayout={({ nativeEvent }) => {
          if (nativeEvent.layout.height) height.setValue(nativeEvent.layout.height);
        }}
        style={sliding && styles.free}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // a press that begins on sliding content may end on something else
  clip: { overflow: 'hidden', pointerEvents: 'none' },
  shut: { display: 'none' },
  free: { position: 'absolute', top: 0, left: 0, right: 0 },
});
