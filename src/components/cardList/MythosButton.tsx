import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { translate } from '@/content/i18n/translate';
import { useMythosMode } from '@/state/cards/filters';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { AnimatedKelmoraIcon } from '@/ui/icons/AnimatedKelmoraIcon';
import { AppIcon } from '@/ui/icons/AppIcon';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

const KNOB = 32;

/** Switches a card list between player cards and encounter cards. */
export function MythosButton({ filterId }: { filterId: string; lightButton?: boolean }) {
  const { colors } = useStyle();
  const [stored, store] = useMythosMode(filterId);
  const [on, setOn] = useState(stored);
  const latest = useRef(on);
  const place = useSharedValue(on ? 1 : 0);
  const move = (mode: boolean) => {
    latest.current = mode;
    setOn(mode);
    place.value = withTiming(mode ? 1 : 0, { duration: 250 });
  };
  useEffectUpdate(() => {
    if (stored !== latest.current) move(stored);
  }, [stored]);
  const press = () => {
    const mode = !latest.current;
    move(mode);
    setTimeout(() => store(mode), 20);
  };
  const knob = useAnimatedStyle(() => ({ transform: [{ translateX: place.value * (KNOB + 2.5) }] }), []);
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={on}
      accessibilityLabel={translate`Encounter Card Toggle`}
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
function Icon(props: { name: string; place: SharedValue<number>; from: string; to: string }) {
  const { name, place, from, to } = props;
  // biome-ignore lint/correctness/useExhaustiveDependencies: shared values are no dependencies
  const color = useAnimatedStyle(
    () => ({ color: interpolateColor(place.value, [0, 0.25, 0.75, 1], [from, from, to, to]) }),
    [from, to],
  );
  return (
    <View style={styles.icon}>
      <AnimatedKelmoraIcon name={name} size={24} style={color} />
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
