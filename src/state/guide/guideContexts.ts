import { createContext, useContext } from 'react';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { CampaignStateHelper } from '@/guide/campaignState';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import type { CampaignId, WeaknessSet } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { LatestDeckModel, SingleCampaignModel } from '@/model/views';

/** What the screens of a guided campaign share. Outside of them each context is an empty record. */

export interface CampaignGuideContextValue {
  campaignId: CampaignId;
  campaign: SingleCampaignModel;
  /** -1 when none is recorded. */
  campaignGuideVersion: number;
  campaignGuide: CampaignGuide;
  campaignState: CampaignStateHelper;
  campaignInvestigators: Card[];
  /** Experience spent by investigator, as the campaign records it. */
  spentXp: Record<string, number>;
  /** By investigator. */
  latestDecks: Record<string, LatestDeckModel>;
  weaknessSet: WeaknessSet;
  /** Brings the campaign's record up to what its guide computed. */
  syncCampaignChanges: (processed: ProcessedCampaign) => Promise<void>;
}

export interface ScenarioGuideContextValue {
  processedCampaign: ProcessedCampaign;
  /** The one on screen. */
  processedScenario: ProcessedScenario;
  scenarioState: ScenarioStateHelper;
}

interface ScenarioStepContextValue {
  /** The campaign as it stands at the step, before the step's own effects. */
  campaignLog: GuidedCampaignLog;
  /** Who plays the scenario, in the campaign's order. */
  scenarioInvestigators: Card[];
}

export const CampaignGuideContext = createContext<Partial<CampaignGuideContextValue>>({});
export const ScenarioGuideContext = createContext<Partial<ScenarioGuideContextValue>>({});
export const ScenarioStepContext = createContext<Partial<ScenarioStepContextValue>>({});

function present<T extends object>(value: Partial<T>, name: string): T {
  if (!Object.keys(value).length) throw new Error(`${name} is only there inside a guide`);
  return value as T;
}

/** For screens and parts of them that are drawn inside a guide only. */
export const useCampaignGuideValue = () => present(useContext(CampaignGuideContext), 'CampaignGuideContext');
export const useScenarioGuideValue = () => present(useContext(ScenarioGuideContext), 'ScenarioGuideContext');
export const useScenarioStepValue = () => present(useContext(ScenarioStepContext), 'ScenarioStepContext');
