import { openSound } from '@/platform/sound';
import type { OpenSound, Sound, SoundStatus } from '@/platform/soundTypes';
import { getAccessToken } from '@/sync/narration/signIn';
import { isFromProvider, type NarrationQueueItem, type NarrationTrack, narrationTracks, sameTracks } from './tracks';

export interface PlayerState extends Omit<SoundStatus, 'state'> {
  queue: readonly NarrationTrack[];
  /** Of the active track; a queue that isn't empty always has one. */
  index: number;
  /** "ready" and "failed": the device doesn't hold the active track. Nothing is downloaded before it is played. */
  state: SoundStatus['state'] | 'ready' | 'failed';
}

const READY = { state: 'ready', position: 0, buffered: 0, duration: 0 } as const;
const JUMP = 10;

export const activeTrack = ({ queue, index }: PlayerState): NarrationTrack | undefined => queue[index];
export const isStarted = ({ state }: PlayerState): boolean => state !== 'ready' && state !== 'failed';
/** Also while it waits for data: a press must be able to end that. */
export const isPlaying = ({ state }: PlayerState): boolean => state === 'playing' || state === 'buffering';

/** The queue of narrations, over a device that plays one recording at a time. */
export class NarrationPlayer {
  private now: PlayerState = { queue: [], index: 0, ...READY };
  private readonly listeners = new Set<() => void>();
  private sound: Sound | undefined;
  private setUp: Promise<void> | undefined;
  private rate = 1;
  private updates = 0;

  constructor(
    private readonly open: OpenSound,
    private readonly readToken: () => Promise<string | null>,
  ) {}

  readonly getState = (): PlayerState => this.now;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** The active track plays on if the list holds it unchanged. Of overlapping calls the newest wins. */
  async setNarrationQueue(items: readonly NarrationQueueItem[]): Promise<void> {
    const update = ++this.updates;
    const token = items.some(({ lang }) => isFromProvider(lang)) ? await this.readToken() : null;
    if (update !== this.updates) return;
    const queue = narrationTracks(items, token);
    if (sameTracks(queue, [...this.now.queue])) return;
    const isActive = (track: NarrationTrack | undefined) => sameTracks(track, activeTrack(this.now));
    // a step that is repeated brings its narration twice
    const index = isActive(queue[this.now.index]) ? this.now.index : queue.findIndex(isActive);
    if (queue[index]) this.change({ queue, index });
    else this.stop({ queue, index: 0 });
  }

  reset(): void {
    this.updates++;
    this.stop({ queue: [], index: 0 });
  }

  playNarrationTrack(id: string): void {
    const index = this.now.queue.findIndex(({ narrationId }) => narrationId === id);
    if (index >= 0) this.start(index);
  }

  playOrPause(): void {
    if (!isStarted(this.now)) this.start(this.now.index);
    else if (!this.sound) this.stop();
    else if (isPlaying(this.now)) this.sound.pause();
    else this.sound.play();
  }

  nextTrack(): void {
    this.skip(this.now.index + 1);
  }

  /** The first track starts over. */
  previousTrack(): void {
    if (this.now.index === 0) this.seekTo(0);
    else this.skip(this.now.index - 1);
  }

  replay(): void {
    this.seekTo(Math.max(0, this.now.position - JUMP));
  }

  seekTo(position: number): void {
    if (!isStarted(this.now)) return;
    // the slider shows it at once
    this.change({ position });
    this.sound?.seekTo(position);
  }

  setRate(rate: number): void {
    this.rate = rate;
    this.sound?.setRate(rate);
  }

  private skip(index: number) {
    if (!this.now.queue[index]) return;
    if (isPlaying(this.now)) this.start(index);
    else this.stop({ index });
  }

  private start(index: number) {
    const track = this.now.queue[index];
    if (!track) return;
    this.change({ ...READY, index, state: 'buffering' });
    if (this.sound) this.sound.start(track);
    else this.setUp ??= this.setUpSound();
  }

  private async setUpSound() {
    try {
      this.sound = await this.open({
        status: (status) => isStarted(this.now) && this.change(status),
        ended: () => (this.now.queue[this.now.index + 1] ? this.start(this.now.index + 1) : this.stop()),
        failed: (reason) => this.fail(reason),
        next: () => this.nextTrack(),
        previous: () => this.previousTrack(),
      });
      this.sound.setRate(this.rate);
      // whatever is wanted by now
      if (isStarted(this.now)) this.start(this.now.index);
    } catch (error) {
      // the next press tries again
      this.setUp = undefined;
      this.fail(error);
    }
  }

  private fail(reason: unknown) {
    console.warn('A narration could not be played', reason);
    if (isStarted(this.now)) this.stop({ state: 'failed' });
  }

  private stop(changes?: Partial<PlayerState>) {
    this.sound?.stop();
    this.change({ ...READY, ...changes });
  }

  private change(changes: Partial<PlayerState>) {
    this.now = { ...this.now, ...changes };
    for (const listener of [...this.listeners]) listener();
  }
}

/** The one player of the app. */
export const narrationPlayer = new NarrationPlayer(openSound, getAccessToken);
