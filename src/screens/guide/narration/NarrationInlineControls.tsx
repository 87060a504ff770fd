/*
 * Puts play and pause for one narration into the text of a step, with more controls once it is
 * under way. Each instance compares its own id with the active track of the shared player, and all
 * it shows follows from that. A press goes to the player, whose new state comes back through
 * `usePlayer`. What changes with the time is read in `CurrentControls` and `Position`, which are
 * mounted only for the narration under way.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { GuideNarration } from '@/content/guides/stepTypes';
import { translate, translationContext } from '@/content/i18n/translate';
import { usePlaybackRate, usePlayer } from '@/state/narration/narration';
import { activeTrack, isPlaying, isStarted, narrationPlayer } from '@/state/narration/player';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { nextRate, parseTime, rateToString } from './playerTexts';
import { FlatBar, ScrubSlider } from './ScrubSlider';

const BUTTON = 40;

/** Plays one narration of the queue. Only the controls of the one under way are drawn anew as time passes. */
export function NarrationInlineControls({ narration: { id, name } }: { narration: GuideNarration }) {
  const { colors, typography } = useStyle();
  // The player has one state for the whole queue, so the three values below also ask for `active`;
  // without it every narration on the screen would show as playing or failed.
  const active = usePlayer((now) => activeTrack(now)?.narrationId === id);
  const current = usePlayer((now) => active && isStarted(now));
  const playing = usePlayer((now) => active && isPlaying(now));
  const failed = usePlayer((now) => active && now.state === 'failed');
  // Empty while nothing is wrong, which also lets the note below fall back to its usual text.
  const problem = failed ? translate`The recording could not be played. Check your connection and try again.` : '';
  useAnnouncement(problem);
  // The active track is paused or resumed where it is; any other one is started by its id.
  const onPress = usePressCallback(() =>
    active ? narrationPlayer.playOrPause() : narrationPlayer.playNarrationTrack(id),
  );
  return (
    <View role="group" aria-label={name} style={styles.controls}>
      <View style={styles.row}>
        <RoundButton
          size={BUTTON}
          onPress={onPress}
          accessibilityLabel={
            playing ? translationContext('narration').translate`Pause` : translationContext('narration').translate`Play`
          }
        >
          <AppIcon name={playing ? 'pause' : 'play'} size={30} color={colors.D20} />
        </RoundButton>
        {current ? (
          <CurrentControls playing={playing} />
        ) : (
          <Text style={[typography.small, typography.light, styles.note]}>{problem || translate`Narrate`}</Text>
        )}
      </View>
      {current ? <Position /> : <FlatBar />}
    </View>
  );
}

/**
 * Stands in the row in place of the note, so a fragment is enough: the gap of the row spaces its
 * parts.
 */
function CurrentControls({ playing }: { playing: boolean }) {
  const { colors, typography } = useStyle();
  const [speed, setRate] = usePlaybackRate();
  const rate = `${rateToString(speed)}x`;
  // Selects the finished text, not the position, so the value changes only when the shown time
  // does. It is false until the duration is known, and then nothing is drawn.
  const time = usePlayer(({ position, duration }) => duration > 0 && `${parseTime(position)} · ${parseTime(duration)}`);
  return (
    <>
      <RoundButton
        size={BUTTON}
        onPress={() => narrationPlayer.replay()}
        accessibilityLabel={translationContext('narration').translate`Jump back`}
      >
        <AppIcon name="repeat" size={24} color={colors.D20} />
      </RoundButton>
      <RoundButton
        size={BUTTON}
        onPress={() => setRate(nextRate(speed))}
        accessibilityLabel={translationContext('narration').translate`Audio speed: ${rate}`}
      >
        <Text allowFontScaling={false} style={[typography.small, styles.rate]}>
          {rate}
        </Text>
      </RoundButton>
      {playing ? (
        <AppIcon
          name="voiceover"
          size={28}
          color={colors.M}
          accessibilityLabel={translationContext('narration').translate`Playing audio`}
        />
      ) : null}
      {time ? <Text style={[typography.small, typography.right, styles.time]}>{time}</Text> : null}
    </>
  );
}

/**
 * Takes the whole state and so follows each change of it. Being a component of its own keeps that
 * away from the buttons.
 */
function Position() {
  const { position, buffered, duration } = usePlayer((now) => now);
  // The player is asked to seek once the sliding is complete, not during the drag.
  return (
    <ScrubSlider
      value={position}
      bufferedValue={buffered}
      totalDuration={duration}
      onSlidingComplete={(chosen) => narrationPlayer.seekTo(chosen)}
    />
  );
}

/**
 * Digits of equal width keep the time from shifting as it counts.
 */
const styles = StyleSheet.create({
  controls: { marginTop: s, gap: xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  note: { flex: 1 },
  // it must fit its button at any text size
  rate: { fontSize: 16, lineHeight: 18 },
  time: { flex: 1, fontVariant: ['lining-nums', 'tabular-nums'] },
});
