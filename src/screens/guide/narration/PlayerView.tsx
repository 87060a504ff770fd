/*
 * Shows the active track of the shared player with its controls and a thin line for the time
 * elapsed. The component keeps no state of its own: each part selects what it needs from the
 * player, and the buttons call the player, whose next state redraws them. It works without props,
 * so it can stand below a scenario as well as on other screens.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { hasNarrationNote, NarrationNote } from '@/components/guide/NarrationNote';
import { translate, translationContext } from '@/content/i18n/translate';
import { usePlaybackRate, usePlayer } from '@/state/narration/narration';
import { activeTrack, isPlaying, narrationPlayer } from '@/state/narration/player';
import { useAudioLanguage } from '@/state/settings/settings';
import { useDialog } from '@/ui/dialogs/useDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { fraction } from './scrub';

/** The bar below a scenario: the active track, wherever its step is. */
export function PlayerView() {
  const { backgroundStyle, colors, typography } = useStyle();
  // Several narrow selections instead of the whole state: none of them contains the position,
  // which would otherwise change the bar all the time.
  const track = usePlayer(activeTrack);
  const state = usePlayer((now) => now.state);
  const playing = usePlayer(isPlaying);
  // With three tracks it is true from index 2 on. An empty queue counts as being at its end too.
  const isLast = usePlayer(({ queue, index }) => index >= queue.length - 1);
  const lang = useAudioLanguage();
  // so that a track starts at the stored rate
  usePlaybackRate();
  // Must stay below the hooks, which have to run in the same order whether there is a track or
  // not.
  if (!track) return null;
  return (
    <View
      role="group"
      aria-label={translationContext('narration').translate`Narration player`}
      style={[styles.frame, backgroundStyle, { borderColor: colors.M }]}
    >
      <View style={styles.bar}>
        <View style={styles.artwork}>
          {state === 'buffering' ? (
            <ActivityIndicator aria-hidden color={colors.lightText} />
          ) : (
            <EncounterIcon encounter_code={track.artwork} size={40} color={colors.D20} />
          )}
        </View>
        <View style={styles.titles}>
          <Text numberOfLines={1} style={typography.large}>
            {track.title}
          </Text>
          <Text numberOfLines={1} style={[typography.small, typography.light]}>
            {state === 'failed' ? translate`Could not be played` : track.album}
          </Text>
        </View>
        <PlaybackButton
          name="skip-previous"
          label={translationContext('narration').translate`Previous track`}
          onPress={() => narrationPlayer.previousTrack()}
        />
        <PlaybackButton
          name="replay"
          label={translationContext('narration').translate`Jump back`}
          onPress={() => narrationPlayer.replay()}
        />
        <PlaybackButton
          name={playing ? 'pause' : 'play-arrow'}
          label={
            playing ? translationContext('narration').translate`Pause` : translationContext('narration').translate`Play`
          }
          onPress={() => narrationPlayer.playOrPause()}
        />
        <PlaybackButton
          name="skip-next"
          label={translationContext('narration').translate`Next track`}
          disabled={isLast}
          onPress={() => narrationPlayer.nextTrack()}
        />
        {hasNarrationNote(lang) ? <InfoButton lang={lang} /> : null}
      </View>
      <ProgressView />
    </View>
  );
}

/**
 * A component of its own, so that the dialog's hook runs only for a language that has a note.
 */
function InfoButton({ lang }: { lang: string }) {
  const title = translate`What is this?`;
  const { dialog, showDialog } = useDialog({ title, allowDismiss: true, content: <NarrationNote lang={lang} /> });
  // The dialog is an element that has to be rendered here; `showDialog` alone would have nothing
  // to open.
  return (
    <>
      <PlaybackButton name="info" size={24} label={title} onPress={showDialog} />
      {dialog}
    </>
  );
}

/**
 * Reads the position apart from the bar, so that passing time redraws this strip and not the
 * buttons.
 */
function ProgressView() {
  const { colors } = useStyle();
  // A share of the whole, turned into a percentage for the width: 0.25 fills a quarter of the
  // strip.
  const elapsed = usePlayer(({ position, duration }) => fraction(position, duration));
  return (
    <View style={{ backgroundColor: colors.L10 }}>
      <View style={[styles.elapsed, { width: `${100 * elapsed}%`, backgroundColor: colors.D30 }]} />
    </View>
  );
}

interface PlaybackButtonProps {
  /**
   * A name from the set of `MaterialIcon`, not of the app's own icons.
   */
  name: string;
  /**
   * The button shows an icon without text, so this is all a screen reader has to go by.
   */
  label: string;
  size?: number;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `disabled` has to go to both: the touchable stops the press, and the paler icon shows it.
 */
function PlaybackButton({ name, label, size = 30, disabled, onPress }: PlaybackButtonProps) {
  const { colors } = useStyle();
  const press = usePressCallback(onPress, 250);
  return (
    <ScaleTouchable accessibilityLabel={label} disabled={disabled} onPress={press} style={styles.button}>
      <MaterialIcon name={name} size={size} color={disabled ? colors.L10 : colors.D30} />
    </ScaleTouchable>
  );
}

/**
 * The line has a height but no width here, as that comes from the position; the titles take the
 * room the buttons leave and cut long texts to one line.
 */
const styles = StyleSheet.create({
  frame: { borderTopWidth: StyleSheet.hairlineWidth },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 2 * m + 32, paddingHorizontal: s },
  artwork: { width: 48, height: 48, marginRight: 4, alignItems: 'center', justifyContent: 'center' },
  titles: { flex: 1 },
  button: { paddingHorizontal: 3, paddingVertical: 8 },
  elapsed: { height: 2 },
});
