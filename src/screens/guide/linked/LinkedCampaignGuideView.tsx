/*
 * Shows two linked campaigns as tabs of one screen. `useHalf` gathers the guide context and the
 * processed campaign of each, `useCampaignLinkHelper` makes the functions that lead from one half
 * into the other, and `useTabView` draws the pages. While the shared record or either half isn't
 * there yet, a spinner or a pending notice stands in for the tabs. The settings belong to the
 * pair, so they are built once, for the first tab or the notice.
 */
import { UploadedCampaignSpinner } from '@/components/campaigns/UploadedCampaignSpinner';
import { useRenameDialog } from '@/components/campaigns/useRenameDialog';
import { useCampaignGuideContext } from '@/components/guide/useGuideContext';
import { GuidePending } from '@/components/guide/withGuideContext';
import type { CampaignId } from '@/model/campaign';
import { useCampaign, useCampaignDeleted, useLinkedCampaignId } from '@/state/campaigns/campaigns';
import { useProcessedCampaign } from '@/state/guide/guide';
import { CampaignGuideContext } from '@/state/guide/guideContexts';
import { useStopAudioOnUnmount } from '@/state/narration/narration';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { type Tab, useTabView } from '@/ui/tabs/useTabView';
import { CampaignPage } from '../campaign/CampaignPage';
import { CampaignSettings } from '../campaign/CampaignSettings';
import { useCampaignLinkHelper } from './useCampaignLinkHelper';

function useHalf(campaignId: CampaignId) {
  const context = useCampaignGuideContext(campaignId);
  // Hooks must run on each render, so this one gets undefined until the context has its value.
  const [processedCampaign, error] = useProcessedCampaign(context.value?.campaignGuide, context.value?.campaignState);
  return { ...context, processedCampaign, error };
}

/** Two campaigns that are played in turns, each in its tab. */
export function LinkedCampaignGuideView({ componentId, upload, ...given }: PropsOf<'Guide.LinkedCampaign'>) {
  const [{ campaignId, campaignIdA, campaignIdB }, setCampaignLinkedServerId, uploading] = useLinkedCampaignId(given);
  const campaign = useCampaign(campaignId);
  const a = useHalf(campaignIdA);
  const b = useHalf(campaignIdB);
  const [alertDialog, showAlert] = useAlertDialog();
  const nameDialog = useRenameDialog(componentId, campaignId, campaign?.name ?? '');
  useStopAudioOnUnmount();
  useCampaignDeleted(campaign, () => shell.popToRoot(componentId));

  const settings = (
    <CampaignSettings {...{ componentId, campaignId, campaign, showAlert, upload, setCampaignLinkedServerId }} />
  );
  // `selectTab` is declared further down, so it can't be passed by itself here; the arrow reads it
  // only when a scenario is opened, after the render. The order can't be turned round, since the
  // tabs need these openers and `useTabView` needs the tabs.
  const [showInA, showInB] = useCampaignLinkHelper(componentId, [a, b], (index) => selectTab(index));
  // The openers are crossed: the page of A gets the one that leads into B, and the other way
  // round.
  const tabs = [
    { key: 'campaignA', half: a, showLinkedScenario: showInB, footerButtons: settings },
    { key: 'campaignB', half: b, showLinkedScenario: showInA },
  ].flatMap(({ key, half: { value, processedCampaign, error }, ...page }): Tab[] => {
    if (!value) return [];
    const node = (
      <CampaignGuideContext key={key} value={value}>
        <CampaignPage {...page} {...{ componentId, processedCampaign, error, showAlert }} />
      </CampaignGuideContext>
    );
    return [{ key, title: value.campaignGuide.campaignName(), node }];
  });
  const [tabView, selectTab] = useTabView({ tabs });

  // Returns may start only here, below the last hook, because React needs the same hooks in each
  // render.
  if (!campaign && campaignId.serverId) return <UploadedCampaignSpinner uploading={uploading} />;
  // The notice shows the status of the first half that is missing, but trying again reloads both.
  const missing = [a, b].find(({ value }) => !value);
  if (missing) {
    const tryAgain = () => {
      a.tryAgain();
      b.tryAgain();
    };
    return (
      <>
        <GuidePending status={missing.status} uploading={uploading} tryAgain={tryAgain}>
          {settings}
        </GuidePending>
        {alertDialog}
        {nameDialog}
      </>
    );
  }
  return (
    <>
      {tabView}
      {a.undoAlert}
      {b.undoAlert}
      {alertDialog}
      {nameDialog}
    </>
  );
}
