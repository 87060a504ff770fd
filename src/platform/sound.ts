import type { OpenSound } from './soundTypes';

export const openSound: OpenSound = async (events) => {
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  await setAudioModeAsync({ playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' });
  const player = createAudioPlayer(null, { updateInterval: 500, keepAudioSessionActive: true });
  let rate = 1;
  /** False after a stop or an end, which the library may tell twice. */
  let live = false;
  let onLockScreen = false;

  player.addListener('playbackStatusUpdate', (status) => {
    if (!live) return;
    if (status.error) return events.failed(status.error);
    if (status.didJustFinish) {
      live = false;
      return events.ended();
    }
    const { playing, isBuffering, isLoaded, currentTime: position, duration } = status;
    const state = playing ? 'playing' : isBuffering || !isLoaded ? 'buffering' : 'paused';
    // the library doesn't tell how far it has read ahead
    events.status({ state, position, buffered: position, duration: duration || 0 });
  });

  function play() {
    player.play();
    // a new source resets the rate
    player.setPlaybackRate(rate, 'high');
  }

  return {
    start({ url, headers, title, artist, album }) {
      player.replace({ uri: url, headers });
      live = true;
      const metadata = { title, artist, albumTitle: album };
      // Without these controls Android ends the sound after some minutes in the background.
      if (onLockScreen) player.updateLockScreenMetadata(metadata);
      else player.setActiveForLockScreen(true, metadata, { showSeekBackward: true });
      onLockScreen = true;
      play();
    },
    stop() {
      live = false;
      onLockScreen = false;
      player.pause();
      player.clearLockScreenControls();
    },
    play,
    pause: () => player.pause(),
    seekTo: (position) => void player.seekTo(position).catch((error: unknown) => console.warn(error)),
    setRate(next) {
      rate = next;
      if (player.playing) player.setPlaybackRate(rate, 'high');
    },
  };
};
