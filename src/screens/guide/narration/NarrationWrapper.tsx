/*
 * Ties a scenario to the audio player. The processed steps become a queue that is handed to the
 * player, and with access to audio the bar is drawn below the steps and registered as a footer for
 * other screens.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useAudioAccess, useNarrationQueue, usePlayer } from '@/state/narration/narration';
import { isStarted } from '@/state/narration/player';
import { setScreenFooter } from '@/ui/navigation/screenFooter';
import { getNarrationQueue } from './narrationQueue';
import { PlayerView } from './PlayerView';

/** Wherever a narration is heard, it can be paused. */
function BarOnOtherScreens() {
  // Unlike the bar within a scenario, this one waits until playing has started.
  return usePlayer(isStarted) ? <PlayerView /> : null;
}

/** Around a scenario's steps: queues their narrations and puts the player's bar below them. */
export function NarrationWrapper({ children }: { children: ReactNode }) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const [hasAudio, audioLang] = useAudioAccess();
  // There is no cleanup, so leaving the scenario does not take the footer away.
  useEffect(() => {
    if (hasAudio) setScreenFooter(BarOnOtherScreens);
  }, [hasAudio]);
  // The memo hands over the same queue until the scenario, its state or the language changes, not
  // a new one at each render.
  useNarrationQueue(
    useMemo(
      () => getNarrationQueue(processedScenario, scenarioState, audioLang),
      [processedScenario, scenarioState, audioLang],
    ),
  );
  return (
    <View style={styles.fill}>
      {children}
      {hasAudio ? <PlayerView /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
