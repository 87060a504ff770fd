/*
 * Renders one button whose role depends on sign-in and on whether the campaign has a server id.
 * Without the id, a press or the `upload` prop runs `start`, which uploads through the alerting
 * task and hands the new ids to the parent's setters. Once the parent passes back a `campaignId`
 * with a server id, the same component renders the button that opens the access screen.
 */
import { useEffect, useEffectEvent } from 'react';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import type { MiniCampaignModel } from '@/model/views';
import { useAccountEnabled, useAuth } from '@/state/account/AuthContext';
import { useUploadActions } from '@/state/campaigns/uploadActions';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useBackButton } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { s } from '@/ui/style/space';
import { useAlertingTask } from './useAlertingTask';

interface UploadCampaignButtonProps {
  componentId: ComponentId;
  campaignId: CampaignId;
  campaign: Pick<MiniCampaignModel, 'owner_id'> | undefined;
  showAlert: ShowAlert;
  standalone?: boolean;
  /** Starts without a press. */
  upload?: boolean;
  setCampaignServerId?: (serverId: number) => void;
  setCampaignLinkedServerId?: (ids: Record<'campaignId' | 'campaignIdA' | 'campaignIdB', Required<CampaignId>>) => void;
}

/** Brings a campaign to the account backend; once it is there, leads to its players. */
export function UploadCampaignButton(props: UploadCampaignButtonProps) {
  const { componentId, campaignId, campaign, showAlert, standalone } = props;
  const { userId } = useAuth();
  const accountEnabled = useAccountEnabled();
  const [{ isConnected }] = useNetworkStatus();
  const { uploadCampaign } = useUploadActions();
  const [uploading, run] = useAlertingTask(showAlert);
  useBackButton(() => uploading);

  const start = () => {
    // The self-start gets here without passing the button's disabled state, so sign-in and a
    // missing server id are tested again.
    if (!userId || campaignId.serverId) return;
    run(async () => {
      const result = await uploadCampaign(campaignId);
      // A single campaign yields one server id, any other result a record of ids for the linked
      // campaigns. Both setters are optional.
      if (result.type === 'single') props.setCampaignServerId?.(result.id.serverId);
      else props.setCampaignLinkedServerId?.(result.ids);
    });
  };
  // The effect event sees the props of the latest render. With `start` as a dependency, the effect
  // would run again on each render, since `start` is rebuilt every time.
  const startByItself = useEffectEvent(start);
  // Turns true only when the campaign has loaded, so a screen opened with `upload` waits for its
  // data.
  const wanted = !!props.upload && !!campaign;
  useEffect(() => {
    if (wanted) startByItself();
  }, [wanted]);

  if (userId && campaignId.serverId) {
    // While the campaign is still undefined this is false, and the title reads "View players".
    const isOwner = campaign?.owner_id === userId;
    const topBar = { title: translate`Access`, backTitle: translate`Back` };
    return (
      <DeckButton
        {...LOOK}
        icon="lock"
        title={isOwner ? translate`Edit players` : translate`View players`}
        onPress={() => shell.push(componentId, 'Campaign.Access', { campaignId, isOwner }, { topBar })}
      />
    );
  }
  if (!userId && !accountEnabled) return null;
  const offline = isConnected ? undefined : translate`You must be online to upload`;
  // Being signed out takes precedence over being offline as the reason shown; either one disables
  // the button.
  const obstacle = userId ? offline : translate`Sign into Vizedav Ederi on the Settings tab to enable`;
  return (
    <DeckButton
      {...LOOK}
      icon="backup"
      title={standalone ? translate`Upload standalone` : translate`Upload campaign`}
      detail={obstacle}
      disabled={!!obstacle}
      loading={uploading}
      onPress={start}
    />
  );
}

const LOOK = { thin: true, color: 'light_gray', bottomMargin: s } as const;
