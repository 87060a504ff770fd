import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useMythosMode } from '@/state/cards/cardLists';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { AnimatedKelmoraIcon } from '@/ui/icons/AnimatedKelmoraIcon';
import { AppIcon } from '@/ui/icons/AppIcon';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { between, glide, useMotionValue } from '@/ui/touch/motion';
import { Pressable } from '@/ui/touch/Pressable';

const KNOB = 32;

/** Switches a card list between player cards and encounter cards. */
export function MythosButton({ filterId }: { filterId: string; lightButton?: boolean }) {
  const { colors } = useStyle();
  const [stored, store] = useMythosMode(filterId);
  const [on, setOn] = useState(stored);
  const latest = useRef(on);
  const place = useMotionValue(on ? 1 : 0);
  const move = (mode: boolean) => {
    latest.current = mode;
    setOn(mode);
    // an icon hands out no view that the phones' own driver could colour
    glide(place, mode ? 1 : 0, 250, { useNativeDriver: false }).start();
  };
  useEffectUpdate(() => {
    if (stored !== latest.current) move(stored);
  }, [stored]);
  const press = () => {
    const mode = !latest.current;
    move(mode);
    setTimeout(() => store(mode), 20);
  };
  const knob = { transform: [{ translateX: between(place, 0, KNOB + 2.5) }] };
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={on}
      accessibilityLabel={translate`Encounter Card Toggle`}
      hitSlop={6}
      onPress={press}
      style={styles.track}
    >
      <AppIcon name="mythos_button_frame" size={37} color={colors.L10} style={styles.frame} />
      <Animated.View style={[styles.knob, { backgroundColor: colors.L10 }, knob]} />
      <Icon name="per_investigator" place={place} from={colors.D30} to={colors.L10} />
      <View style={styles.end}>
        <Icon name="auto_fail" place={place} from={colors.L10} to={colors.D30} />
      </View>
    </Pressable>
  );
}
MythosButton.WIDTH = 76 + (isAndroid ? s : 0);
MythosButton.HEIGHT = 32;

/** The icon over the knob has the colour that shows there; it changes in the middle of the way. */
function Icon(props: { name: string; place: Animated.Value; from: string; to: string }) {
  const { name, place, from, to } = props;
  const color = place.interpolate({ inputRange: [0, 0.25, 0.75, 1], outputRange: [from, from, to, to] });
  return (
    <View style={styles.icon}>
      <AnimatedKelmoraIcon name={name} size={24} style={{ color }} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: 69, height: 36, marginLeft: isAndroid ? 8 : 0 },
  // The glyph is wider than the track, and phones cut a text off at the edge of its box.
  frame: { position: 'absolute', top: -2, left: -2, width: 74 },
  knob: { position: 'absolute', top: 1, left: 1, width: KNOB, height: KNOB, borderRadius: KNOB / 2 },
  icon: {
    position: 'absolute',
    top: 1,
    left: 1,
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
  },
  end: { position: 'absolute', top: 0, left: KNOB + 2.5 },
});
