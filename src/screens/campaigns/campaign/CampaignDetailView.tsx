/*
 * Decides what the campaign screen shows. A campaign that can be read goes to LoadedCampaign, a
 * server id without one gives a spinner, one that was there before leaves an empty page, and what
 * remains gets the clean-up button. The order of these checks matters, since each one relies on
 * the earlier ones having failed.
 */
import { useDeferredValue, useEffect, useRef } from 'react';
import { UploadedCampaignSpinner } from '@/components/campaigns/UploadedCampaignSpinner';
import { translate } from '@/content/i18n/translate';
import { useCampaignActions } from '@/state/campaigns/campaignActions';
import { useCampaign, useCampaignDeleted, useCampaignId } from '@/state/campaigns/campaigns';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { useComponentVisible } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { Page } from '../Page';
import { LoadedCampaign } from './LoadedCampaign';

/** The screen "Campaign": everything about a campaign that is kept by hand. */
export function CampaignDetailView({ componentId, campaignId: openedId, upload }: PropsOf<'Campaign'>) {
  const [campaignId, setCampaignServerId, uploadedHere] = useCampaignId(openedId);
  const newest = useCampaign(campaignId);
  const deferred = useDeferredValue(newest);
  // while it is covered, the screen in front is drawn first
  const campaign = useComponentVisible(componentId) ? newest : deferred;
  const { cleanBrokenCampaigns } = useCampaignActions();
  // Gets the newest value, because the deferred one can lag behind by a render.
  useCampaignDeleted(newest, () => shell.popToRoot(componentId));
  const name = campaign?.name;
  // Runs again only when the name or the screen changes; without a campaign the last title stays.
  useEffect(() => {
    if (name !== undefined) shell.mergeOptions(componentId, { topBar: { title: name } });
  }, [componentId, name]);
  const wasThere = useRef(false);
  // Once true it stays true, which tells a campaign that vanished from one that could never be
  // read.
  wasThere.current ||= !!campaign;

  if (campaign) return <LoadedCampaign {...{ componentId, campaign, upload, setCampaignServerId }} />;
  if (campaignId.serverId) return <UploadedCampaignSpinner uploading={uploadedHere} />;
  // just deleted: the screen is on its way out
  if (wasThere.current) return <Page />;
  const clean = () => {
    cleanBrokenCampaigns();
    shell.pop(componentId);
  };
  return (
    <Page>
      <BasicButton title={translate`Clean up broken campaigns`} color={COLORS.red} onPress={clean} />
    </Page>
  );
}

CampaignDetailView.options = (): ScreenOptions => ({ topBar: { title: translate`Campaign` } });
