import type { OpenSound, Recording, SoundEvents, SoundStatus } from './soundTypes';

/** For tests: what the device would play. Every recording lasts 100 seconds, and time stands still. */
export const speaker = {
  started: [] as Recording[],
  status: undefined as SoundStatus | undefined,
  rate: 1,
  /** Through these a test ends a recording or lets it fail. */
  events: undefined as SoundEvents | undefined,
};

export const openSound: OpenSound = async (events) => {
  speaker.events = events;
  function change(changes: Partial<SoundStatus>) {
    speaker.status = { state: 'playing', position: 0, buffered: 100, duration: 100, ...speaker.status, ...changes };
    events.status(speaker.status);
  }
  return {
    start(recording) {
      speaker.started.push(recording);
      change({ state: 'playing', position: 0 });
    },
    stop() {
      speaker.status = undefined;
    },
    play: () => change({ state: 'playing' }),
    pause: () => change({ state: 'paused' }),
    seekTo: (position) => change({ position }),
    setRate(rate) {
      speaker.rate = rate;
    },
  };
};
