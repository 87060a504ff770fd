import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useAudioAccess, useNarrationQueue } from '@/state/narration/narration';
import { getNarrationQueue } from './narrationQueue';
import { PlayerView } from './PlayerView';

/** Around a scenario's steps: queues their narrations and puts the player's bar below them. */
export function NarrationWrapper({ children }: { children: ReactNode }) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const [hasAudio, audioLang] = useAudioAccess();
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
