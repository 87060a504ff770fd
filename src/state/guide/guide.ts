/*
 * Loads the guide of a campaign, joins it with the recorded answers and computes from both how the
 * campaign stands. Data flows one way: useSingleCampaignGuideData gathers the parts,
 * useCampaignGuideContextFromActions wraps the answers in a helper that can also write, and
 * useProcessedCampaign runs the guide over that helper. An answer goes through the helper's
 * actions to the stored campaign and comes back as new guide state, which starts the computation
 * again. Object identity matters throughout, as the memos decide by it when to compute anew.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { CampaignGuide } from '@/guide/campaignGuide';
import { CampaignStateHelper } from '@/guide/campaignState';
import { getCampaignGuide, getScenarioNames, loadedCampaignGuide } from '@/guide/load';
import { type ProcessedCampaign, type ProcessedScenario, processAllScenarios } from '@/guide/processCampaign';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import { STANDALONE } from '@/model/cycles';
import type { CampaignGuideStateModel, SingleCampaignModel } from '@/model/views';
import { isLeftOver, useCampaign, useCampaignGuideState, useCampaignInvestigators } from '../campaigns/campaigns';
import { useCampaignWriter } from '../campaigns/useCampaignWriter';
import { useLanguage } from '../settings/LanguageContext';
import { useAppDispatch } from '../store/store';
import { campaignGuideActions, type GuideScreenActions, syncCampaignChanges } from './guideActions';
import type { CampaignGuideContextValue } from './guideContexts';

/** Guided campaigns for screens: the guide, the recorded answers, and what follows from both. */

/**
 * "fetching": the campaign must first come from the account backend. "update": this version of the app has no guide
 * for it. "error": its content could not be loaded.
 */
export type GuideStatus = 'loading' | 'fetching' | 'update' | 'error';

interface GuideLoad {
  campaignGuide?: CampaignGuide;
  /** Nothing once the guide is there. */
  status?: GuideStatus;
  tryAgain: () => void;
}

/** The guide of a campaign in the language of the app. */
function useCampaignGuide(campaign: SingleCampaignModel | undefined): GuideLoad {
  const { lang } = useLanguage();
  const { cycleCode, standaloneId } = campaign ?? {};
  // A standalone scenario is played with the guide of the campaign it is taken from, so its own
  // campaign id wins over the cycle code.
  const guideId = cycleCode === STANDALONE && standaloneId ? standaloneId.campaignId : cycleCode;
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<{ request: string; guide?: CampaignGuide; failed?: boolean }>();
  // Names one try, such as "en dwl 0". After tryAgain it is "en dwl 1", so the old answer no
  // longer matches and the status is "loading" again without the answer being reset.
  const request = `${lang} ${guideId} ${attempt}`;
  useEffect(() => {
    // Without a campaign there is nothing to ask for yet, and the status stays "loading".
    if (!guideId) return;
    // Cleared when the request changes or the screen closes, so an answer that comes late cannot
    // replace that of a newer request.
    let wanted = true;
    getCampaignGuide(guideId, lang).then(
      (guide) => wanted && setAnswer({ request, guide }),
      (error: unknown) => {
        console.error('The guide could not be loaded', error);
        if (wanted) setAnswer({ request, failed: true });
      },
    );
    return () => {
      wanted = false;
    };
  }, [guideId, lang, request]);

  const tryAgain = useCallback(() => setAttempt((before) => before + 1), []);
  // Looked up on each render rather than taken from the answer, so a guide that is loaded already
  // is there at once. After a load, setAnswer brings about the render that finds it.
  const campaignGuide = guideId ? loadedCampaignGuide(guideId, lang) : undefined;
  if (campaignGuide) return { campaignGuide, tryAgain };
  if (answer?.request !== request) return { status: 'loading', tryAgain };
  // A load that succeeds but brings no guide means "update"; only a rejected one means "error".
  return { status: answer.failed ? 'error' : 'update', tryAgain };
}

/** What a guided campaign is computed from. */
interface SingleCampaignGuideData {
  campaign: SingleCampaignModel;
  campaignGuide: CampaignGuide;
  campaignState: CampaignGuideStateModel;
  /** Of the other half of a linked campaign. */
  linkedCampaignState?: CampaignGuideStateModel;
  /** Nothing while they are read. */
  campaignInvestigators?: Card[];
}

export function useSingleCampaignGuideData(
  campaignId: CampaignId,
): [data: SingleCampaignGuideData | undefined, status: GuideStatus | undefined, tryAgain: () => void] {
  const campaign = useCampaign(campaignId);
  const [campaignInvestigators] = useCampaignInvestigators(campaign);
  const { campaignGuide, status, tryAgain } = useCampaignGuide(campaign);
  const campaignState = useCampaignGuideState(campaignId);
  const linkedCampaignState = useCampaignGuideState(campaign?.linkedCampaignId);
  // Investigators may still be missing here: the guide and the answers are enough for data, while
  // the context value waits for the cards too.
  const data = useMemo(
    () =>
      campaign && campaignGuide && campaignState
        ? { campaign, campaignGuide, campaignState, linkedCampaignState, campaignInvestigators }
        : undefined,
    [campaign, campaignGuide, campaignState, linkedCampaignState, campaignInvestigators],
  );
  // Comes before the guide's own status: without its campaign, a guide that is missing or failed
  // would say nothing useful yet.
  if (campaignId.serverId && !(campaign && campaignState)) return [undefined, 'fetching', tryAgain];
  // The guide can be there while the guide state is not. Its status is then undefined, and
  // "loading" fills in.
  return [data, data ? undefined : (status ?? 'loading'), tryAgain];
}

/** The value of `CampaignGuideContext`; nothing until everything it needs is there. */
export function useCampaignGuideContextFromActions(
  campaignId: CampaignId,
  data: SingleCampaignGuideData | undefined,
  screenActions: GuideScreenActions,
): CampaignGuideContextValue | undefined {
  const writer = useCampaignWriter(campaignId);
  const dispatch = useAppDispatch();
  const { campaign, campaignGuide, campaignState: guideState, linkedCampaignState, campaignInvestigators } = data ?? {};
  const actions = useMemo(
    () => campaignGuide && campaignGuideActions(writer, campaignGuide, screenActions),
    [writer, campaignGuide, screenActions],
  );
  const tarotReading = campaign?.tarotReading ?? undefined;
  // -1 is also what the record of a new campaign holds until its first answer.
  const guideVersion = campaign?.guideVersion ?? -1;
  // Made anew only for what the answers are read with: whatever hangs on it computes the campaign again.
  const campaignState = useMemo(() => {
    if (!guideState || !campaignInvestigators || !actions) return undefined;
    // Keyed by card code, such as '01001', as the helper looks investigators up by code.
    const investigators = Object.fromEntries(campaignInvestigators.map((card) => [card.code, card]));
    return new CampaignStateHelper(guideState, tarotReading, investigators, actions, guideVersion, linkedCampaignState);
  }, [guideState, campaignInvestigators, actions, tarotReading, guideVersion, linkedCampaignState]);

  // Made anew with each change of the campaign, unlike campaignState above. A sync that writes
  // experience or results thus renews this value, but by itself doesn't start another computation
  // that would lead to the next sync.
  return useMemo(() => {
    if (!campaign || !campaignGuide || !campaignState || !campaignInvestigators) return undefined;
    return {
      campaignId,
      campaign,
      campaignGuideVersion: campaign.guideVersion,
      campaignGuide,
      campaignState,
      campaignInvestigators,
      spentXp: Object.fromEntries(campaign.investigators.map((code) => [code, campaign.investigatorSpentXp(code)])),
      latestDecks: Object.fromEntries(campaign.latestDecks().map((deck) => [deck.investigator, deck])),
      weaknessSet: campaign.weaknessSet,
      async syncCampaignChanges(processed) {
        // Asked at the time of the call, not of the render, since the campaign may have become a
        // leftover in between. Nothing is written then.
        if (!dispatch(isLeftOver(campaign))) await syncCampaignChanges(writer, campaign, processed);
      },
    };
  }, [campaignId, campaign, campaignGuide, campaignState, campaignInvestigators, writer, dispatch]);
}

type ProcessedResult = [campaign: ProcessedCampaign | undefined, error: string | undefined];

/** The computed campaign, or what went wrong. What the opening screen or this one computed before is built on. */
export function useProcessedCampaign(
  campaignGuide: CampaignGuide | undefined,
  campaignState: CampaignStateHelper | undefined,
  standaloneScenarioId?: string,
  skip = false,
  initialPrevious?: ProcessedCampaign,
): ProcessedResult {
  const { lang } = useLanguage();
  // Only the first render's initialPrevious counts; after that the ref holds what this hook
  // computed itself.
  const previous = useRef(initialPrevious);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new language comes with a new guide
  const result = useMemo((): ProcessedResult => {
    // Two times undefined means not computed, as opposed to failed. Callers have to tell these
    // apart by the error.
    if (!campaignGuide || !campaignState || skip) return [undefined, undefined];
    return processAllScenarios(campaignGuide, campaignState, standaloneScenarioId, previous.current, lang);
  }, [campaignGuide, campaignState, standaloneScenarioId, skip]);
  const [campaign, error] = result;
  useEffect(() => {
    // Set after the render is committed, so a render that React throws away leaves no trace. A
    // failure without a campaign clears it, and the next computation starts from nothing; a
    // skipped one keeps what was there.
    if (campaign || error) previous.current = campaign;
    if (error) console.log(error);
  }, [campaign, error]);
  return result;
}

/** One scenario of the computed campaign. */
export function useProcessedScenario(
  encodedScenarioId: string | undefined,
  standalone: boolean,
  campaignGuide: CampaignGuide | undefined,
  campaignState: CampaignStateHelper | undefined,
  initialPrevious?: ProcessedCampaign,
): [scenario: ProcessedScenario | undefined, campaign: ProcessedCampaign | undefined, error: string | undefined] {
  // Outside standalone play the whole campaign is computed, and the id only picks a scenario from
  // the result below.
  const standaloneScenarioId = standalone ? encodedScenarioId : undefined;
  const [campaign, error] = useProcessedCampaign(
    campaignGuide,
    campaignState,
    standaloneScenarioId,
    false,
    initialPrevious,
  );
  // Undefined for an id that the computed campaign doesn't contain, and also while nothing is
  // computed or after an error; the other two values tell which.
  const scenario = campaign?.scenarios.find(({ id }) => id.encodedScenarioId === encodedScenarioId);
  return [scenario, campaign, error];
}

/** Scenario id to name in the language of the app; empty until they are loaded. */
export function useScenarioNames(): Record<string, string> {
  const { lang } = useLanguage();
  const [names, setNames] = useState<Record<string, string>>({});
  useEffect(() => {
    // Keeps a table in the former language from overwriting the names when it arrives last. Until
    // the new table is there, or if it fails to load, the names from before stay.
    let wanted = true;
    getScenarioNames(lang).then(
      (table) => wanted && setNames(Object.fromEntries(table.map(({ id, name }) => [id, name]))),
      (error: unknown) => console.error('Scenario names could not be loaded', error),
    );
    return () => {
      wanted = false;
    };
  }, [lang]);
  return names;
}
