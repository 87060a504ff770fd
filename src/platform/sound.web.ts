import type { OpenSound, Recording } from './soundTypes';

const JUMP = 10;
const CHANGES = ['play', 'playing', 'pause', 'waiting', 'canplay', 'timeupdate', 'durationchange', 'progress'];

/** The browser's own player: the web form of expo-audio drops headers and leaves a refused start uncaught. */
export const openSound: OpenSound = async (events) => {
  // One element for all recordings: Safari lets only one that a press has started go on to the next.
  const audio = new Audio();
  const session: MediaSession | undefined = navigator.mediaSession;
  let download: AbortController | undefined;
  let playWhenThere = false;

  const isLoaded = () => audio.hasAttribute('src');
  function tell() {
    if (!isLoaded()) {
      if (download)
        events.status({ state: playWhenThere ? 'buffering' : 'paused', position: 0, buffered: 0, duration: 0 });
      return;
    }
    const { paused, readyState, buffered, currentTime, duration } = audio;
    events.status({
      state: paused ? 'paused' : readyState < audio.HAVE_FUTURE_DATA ? 'buffering' : 'playing',
      position: currentTime,
      buffered: buffered.length ? buffered.end(buffered.length - 1) : 0,
      duration: Number.isFinite(duration) ? duration : 0,
    });
  }
  for (const name of CHANGES) audio.addEventListener(name, tell);
  audio.addEventListener('ended', () => events.ended());
  audio.addEventListener('error', () => isLoaded() && events.failed(audio.error?.message));

  function play() {
    playWhenThere = true;
    // Refused or interrupted, it stays paused; a bad file comes as an event.
    if (isLoaded()) audio.play().catch(tell);
    else tell();
  }
  function pause() {
    playWhenThere = false;
    audio.pause();
    tell();
  }
  function unload() {
    download?.abort();
    download = undefined;
    if (audio.src.startsWith('blob:')) URL.revokeObjectURL(audio.src);
    audio.removeAttribute('src');
    audio.load();
  }

  /** An audio element sends no headers. */
  async function fetchAndPlay({ url, headers }: Recording, { signal }: AbortController) {
    try {
      const response = await fetch(url, { headers, signal });
      if (!response.ok) throw new Error(`Status ${response.status}`);
      const blob = await response.blob();
      if (signal.aborted) return;
      audio.src = URL.createObjectURL(blob);
      if (playWhenThere) play();
    } catch (error) {
      if (!signal.aborted) events.failed(error);
    }
  }

  session?.setActionHandler('play', play);
  session?.setActionHandler('pause', pause);
  session?.setActionHandler('nexttrack', () => events.next());
  session?.setActionHandler('previoustrack', () => events.previous());
  session?.setActionHandler('seekbackward', () => {
    audio.currentTime = Math.max(0, audio.currentTime - JUMP);
  });

  return {
    start(recording) {
      unload();
      const { url, headers, title, artist, album } = recording;
      if (session) session.metadata = new MediaMetadata({ title, artist, album });
      if (headers) {
        download = new AbortController();
        void fetchAndPlay(recording, download);
      } else audio.src = url;
      play();
    },
    stop() {
      unload();
      if (session) session.metadata = null;
    },
    play,
    pause,
    seekTo(position) {
      if (isLoaded()) audio.currentTime = position;
    },
    setRate(rate) {
      // each new source starts at the default one
      audio.defaultPlaybackRate = rate;
      audio.playbackRate = rate;
    },
  };
};
