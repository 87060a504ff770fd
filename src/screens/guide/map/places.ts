import { RUSSIAN_LOCATIONS } from '@/content/catalogue/russianLocations';
import type { CampaignMap } from '@/content/guides/mapTypes';

/** Where the players are before their first journey. */
export const DEFAULT_PLACE = 'london';

/** Russian declines the name of a place: the genitive after "from", the dative after "to". */
export const placeName = (
  map: CampaignMap | undefined,
  id: string,
  lang: string,
  form: 'genitive' | 'dative',
): string | undefined =>
  (lang === 'ru' ? RUSSIAN_LOCATIONS[id]?.[form] : undefined) ?? map?.locations.find((place) => place.id === id)?.name;
