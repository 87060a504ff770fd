import { type ComponentType, memo, type ReactNode, useContext, useDeferredValue, useEffect, useRef } from 'react';
import { translate } from '@/content/i18n/translate';
import { campaignUpdateRequiredMessage } from '@/guide/campaignGuide';
import type { CampaignStateHelper } from '@/guide/campaignState';
import type { CampaignId } from '@/model/campaign';
import type { GuideStatus } from '@/state/guide/guide';
import { CampaignGuideContext, ScenarioGuideContext } from '@/state/guide/guideContexts';
import { FocusContext } from '@/ui/navigation/hooks';
import type { ComponentId, GuideScenarioProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { UploadedCampaignSpinner } from '../campaigns/UploadedCampaignSpinner';
import { CampaignErrorView } from './CampaignErrorView';
import { useCampaignGuideContext, useScenarioGuideContext } from './useGuideContext';

/** Give a screen the contexts of its guided campaign, and show a spinner or an error until they can. */

/** What a wrapped screen gets beside its own properties. */
export interface GuideContextProps {
  /** The campaign was uploaded: from now on the screen shows the backend's. */
  setCampaignServerId: (serverId: number) => void;
}

interface GuidePendingProps {
  status?: GuideStatus;
  /** Of computing the campaign. */
  error?: string;
  /** Those that led to the error. */
  answers?: CampaignStateHelper;
  uploading?: boolean;
  tryAgain: () => void;
  /** Ways out of a campaign that won't come by waiting. */
  children?: ReactNode;
}

/** Fills a screen for as long as its campaign isn't there. */
export function GuidePending({ status, error, answers, uploading, tryAgain, children }: GuidePendingProps) {
  if (status === 'update')
    return <CampaignErrorView message={campaignUpdateRequiredMessage()}>{children}</CampaignErrorView>;
  if (status === 'error') {
    const message = translate`The campaign guide could not be loaded. Check your connection and try again.`;
    return <CampaignErrorView message={message} tryAgain={tryAgain} />;
  }
  if (error)
    return (
      <CampaignErrorView message={error} answers={answers}>
        {children}
      </CampaignErrorView>
    );
  return status === 'fetching' ? <UploadedCampaignSpinner uploading={uploading} /> : <LoadingSpinner large />;
}

export function withCampaignGuideContext<P extends { campaignId: CampaignId }>(
  Screen: ComponentType<P & GuideContextProps>,
  WaysOut?: ComponentType<P>,
) {
  const Content = memo(Screen) as ComponentType<P & GuideContextProps>;
  function CampaignDataComponent(props: P) {
    const { value, undoAlert, setCampaignServerId, ...pending } = useCampaignGuideContext(props.campaignId);
    // While it is covered, the screen catches up after the one in front has shown what an answer brought.
    const focused = useContext(FocusContext);
    const later = useDeferredValue(focused ? undefined : value);
    if (!value) return <GuidePending {...pending}>{WaysOut && <WaysOut {...props} />}</GuidePending>;
    return (
      <CampaignGuideContext value={(!focused && later) || value}>
        <Content {...props} setCampaignServerId={setCampaignServerId} />
        {undoAlert}
      </CampaignGuideContext>
    );
  }
  // the shell reads a screen's own options from it
  return Object.assign(CampaignDataComponent, Screen as object);
}

export function withScenarioGuideContext<P extends GuideScenarioProps & { componentId: ComponentId }>(
  Screen: ComponentType<P & GuideContextProps>,
  WaysOut?: ComponentType<P>,
) {
  function ScenarioDataComponent(props: P) {
    const { componentId, campaignId, scenarioId, standalone = false, processedCampaign } = props;
    const { value, scenarioValue, undoAlert, setCampaignServerId, ...pending } = useScenarioGuideContext(
      campaignId,
      scenarioId,
      standalone,
      processedCampaign,
    );
    useCloseWhenUndone(componentId, value?.campaignState.startedScenario(scenarioId));
    if (!value || !scenarioValue) {
      return (
        <>
          <GuidePending {...pending} answers={value?.campaignState}>
            {WaysOut && <WaysOut {...props} />}
          </GuidePending>
          {undoAlert}
        </>
      );
    }
    return (
      <CampaignGuideContext value={value}>
        <ScenarioGuideContext value={scenarioValue}>
          <Screen {...props} setCampaignServerId={setCampaignServerId} />
          {undoAlert}
        </ScenarioGuideContext>
      </CampaignGuideContext>
    );
  }
  return Object.assign(ScenarioDataComponent, Screen as object);
}

/** Once its start is undone, from the top bar, a prompt or another device, a scenario has nothing left to show. */
function useCloseWhenUndone(componentId: ComponentId, started: boolean | undefined) {
  const focused = useContext(FocusContext);
  const wasStarted = useRef(false);
  useEffect(() => {
    if (started) wasStarted.current = true;
    if (started !== false || !wasStarted.current || !focused) return;
    wasStarted.current = false;
    shell.pop(componentId);
  }, [componentId, started, focused]);
}
