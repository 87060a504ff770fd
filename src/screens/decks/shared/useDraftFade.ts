import {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import type { DraftHistory } from './gridLayout';

/** The opacity of a card on offer: it fades when the draft passes it over, without being drawn anew. */
export function useDraftFade(
  { code, draftCycle }: { code: string; draftCycle?: number },
  draftHistory: SharedValue<DraftHistory> | undefined,
) {
  const opacity = useSharedValue(1);
  useAnimatedReaction(
    () => {
      const history = draftHistory?.value;
      return !!draftCycle && !!history && history.cycle >= draftCycle && (!history.code || history.code !== code);
    },
    (passedOver, before) => {
      if (passedOver !== before) {
        opacity.value = withTiming(passedOver ? 0 : 1, { duration: passedOver ? 250 : 100 });
      }
    },
    [draftCycle, code, draftHistory],
  );
  return useAnimatedStyle(() => ({ opacity: opacity.value }), []);
}
