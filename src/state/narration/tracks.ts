import { CARD_IMAGE_SITE, NARRATION_SITE } from '@/platform/buildSettings';
import type { Recording } from '@/platform/soundTypes';

/** One recording of a scenario. */
export interface NarrationQueueItem {
  id: string;
  name: string;
  /** The audio language that it is played in. */
  lang: string;
  campaignCode: string;
  campaignName: string;
  scenarioName: string;
}

/** Never log one: those of the provider carry the user's token. */
export interface NarrationTrack extends Recording {
  narrationId: string;
  /** Code of the campaign's symbol. */
  artwork: string;
}

export const isFromProvider = (lang: string | undefined): boolean => !lang || lang === 'mrl';

/** Without a token the provider's recordings are left out. */
export const narrationTracks = (items: readonly NarrationQueueItem[], token: string | null): NarrationTrack[] =>
  items.flatMap(({ id, name, lang, campaignCode, scenarioName }) => {
    const artist = lang === 'ru' ? 'Мурмурель' : 'Murmurel';
    const track = { narrationId: id, title: name, artist, album: scenarioName, artwork: campaignCode };
    if (!isFromProvider(lang)) return { ...track, url: `${CARD_IMAGE_SITE}/audio/${lang}/${id}.mp3` };
    if (!token) return [];
    return { ...track, url: `${NARRATION_SITE}/api/scene/${id}/listen`, headers: { Authorization: `Bearer ${token}` } };
  });

/** Tracks are all made above, so their fields stand in one order. */
export const sameTracks = <T extends NarrationTrack | undefined | readonly NarrationTrack[]>(a: T, b: T): boolean =>
  JSON.stringify(a) === JSON.stringify(b);
