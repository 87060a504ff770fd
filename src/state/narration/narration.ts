import { useCallback, useEffect, useSyncExternalStore } from 'react';
import type { GuideNarration } from '@/content/guides/stepTypes';
import { reportThrown } from '../failures';
import { useLanguage } from '../settings/LanguageContext';
import { useAppDispatch, useAppSelector } from '../store/store';
import { narrationPlayer, type PlayerState } from './player';
import { murmurelVerifyLogin } from './signIn';
import type { NarrationQueueItem } from './tracks';

/** The player tells of its changes, so nothing polls. `select` must build no object. */
export const usePlayer = <T>(select: (state: PlayerState) => T): T =>
  useSyncExternalStore(narrationPlayer.subscribe, () => select(narrationPlayer.getState()));

export function useAudioAccess(): [hasAudio: boolean, audioLang: string | undefined] {
  const { audioLang } = useLanguage();
  return [!!audioLang, audioLang];
}

/** The narration, if it is recorded in the user's audio language. */
export function useNarration(narration: GuideNarration | undefined): GuideNarration | undefined {
  const [, audioLang] = useAudioAccess();
  return audioLang && narration?.lang.includes(audioLang) ? narration : undefined;
}

/** Keeps the player's queue equal to these; it stays when the screen closes. */
export function useNarrationQueue(items: readonly NarrationQueueItem[]): void {
  const [hasAudio, audioLang] = useAudioAccess();
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (hasAudio) narrationPlayer.setNarrationQueue(items).catch(reportThrown);
  }, [hasAudio, items]);
  // With its token gone, the steps would show buttons that play nothing.
  useEffect(() => {
    if (audioLang === 'mrl') dispatch(murmurelVerifyLogin()).catch(reportThrown);
  }, [audioLang, dispatch]);
}

/** The stored rate, which the player follows. */
export function usePlaybackRate(): [rate: number, setRate: (rate: number) => void] {
  const rate = useAppSelector(({ settings }) => settings.playbackRate || 1);
  const dispatch = useAppDispatch();
  useEffect(() => narrationPlayer.setRate(rate), [rate]);
  return [rate, useCallback((next) => void dispatch({ type: 'SET_PLAYBACK_RATE', rate: next }), [dispatch])];
}

/** Ends the narration when the screen closes or the user loses the audio. */
export function useStopAudioOnUnmount(): void {
  const [hasAudio] = useAudioAccess();
  useEffect(() => (hasAudio ? () => narrationPlayer.reset() : undefined), [hasAudio]);
}
