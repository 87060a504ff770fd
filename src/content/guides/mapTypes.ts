/** The travel map and the achievements that a campaign can bring. */

import type { GuideImage } from './stepTypes';

export interface MapDossierEntry {
  image?: GuideImage;
  text?: string;
  reference?: { city: string; name: string };
}

export interface MapDossier {
  title: string;
  title_font?: 'file';
  /** Shown only while this dossier id is unlocked. */
  locked?: string;
  entries: MapDossierEntry[];
}

export type MapLocationStatus = 'standard' | 'side' | 'locked';

export interface MapLocation {
  id: string;
  name: string;
  /** What arriving plays: a scenario id, or "$side_scenario" for a choice of side scenarios. */
  scenario: string;
  x: number;
  y: number;
  direction?: 'left';
  status: MapLocationStatus;
  hidden?: boolean;
  connections: string[];
  current?: 'down' | 'up';
  file_name?: string;
  details: { region: { name: string }; country?: { name: string } };
  dossier?: MapDossier[];
}

export interface MapLabel {
  name: string;
  type: 'connection' | 'ocean' | 'small_ocean' | 'sea' | 'country' | 'continent';
  x: number;
  y: number;
  direction?: 'left' | 'right' | 'center';
  rotation?: string;
  lang_position?: { [lang: string]: { x: number; y: number } | undefined };
}

export interface CampaignMap {
  width: number;
  height: number;
  /** The card of expedited travel. */
  fast_code?: string;
  locations: MapLocation[];
  labels?: MapLabel[];
}

interface AchievementBase {
  id: string;
  title: string;
  text: string;
}

export type CampaignAchievement =
  | (AchievementBase & { type: 'binary' })
  | (AchievementBase & { type: 'count'; max?: number })
  | (AchievementBase & { type: 'list'; items?: { id: string; text: string }[] });
