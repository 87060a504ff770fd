export interface Recording {
  url: string;
  /** Sent with every request for `url`. They may hold a secret. */
  headers?: Readonly<Record<string, string>>;
  title: string;
  artist: string;
  album: string;
}

/** Times are seconds; the duration is 0 until it is known. */
export interface SoundStatus {
  state: 'playing' | 'paused' | 'buffering';
  position: number;
  buffered: number;
  duration: number;
}

/** All of them are about the recording that was started last. */
export interface SoundEvents {
  status(status: SoundStatus): void;
  ended(): void;
  failed(reason: unknown): void;
  /** Presses on the system's media controls, where it has these two. */
  next(): void;
  previous(): void;
}

/** Plays one recording at a time, in the background too. */
export interface Sound {
  start(recording: Recording): void;
  /** Lets go of the recording and of the system's media controls. */
  stop(): void;
  play(): void;
  pause(): void;
  seekTo(position: number): void;
  /** Also holds for the recordings that follow. */
  setRate(rate: number): void;
}

export type OpenSound = (events: SoundEvents) => Promise<Sound>;
