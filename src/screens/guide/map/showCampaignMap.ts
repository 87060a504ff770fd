/*
 * Turns the campaign log into the props of the map screen and opens that screen as a modal. Place,
 * visits and unlocked entries come from the scarlet part of the campaign data, the time and the
 * status reports from the log's own methods. Whether a destination can be chosen depends on
 * `onSelect` alone, which is undefined without `travel`.
 */
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { CampaignId } from '@/model/campaign';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { isIOS } from '@/ui/style/device';

type Travel = { subtitle?: string } & Pick<ScreenProps['Campaign.Map'], 'onSelect'>;

/** Opens the map as the log has it: to look at, or with `travel` to choose a destination. */
export function showCampaignMap(campaignId: CampaignId, campaignLog: GuidedCampaignLog, travel?: Travel): void {
  const campaignMap = campaignLog.campaignGuide.campaignMap();
  // A campaign without a map opens nothing, and the caller is not told.
  if (!campaignMap) return;
  const { location, visitedLocations, unlockedLocations, unlockedDossiers } = campaignLog.campaignData.scarlet;
  const { fast_code } = campaignMap;
  // The full list is asked for only when the safe one has somebody in it; otherwise the party is
  // empty and `hasFast` is false.
  const party = campaignLog.investigatorCodesSafe().length ? campaignLog.investigatorCodes(false) : [];
  shell.showModal(
    'Campaign.Map',
    {
      campaignId,
      campaignMap,
      currentLocation: location,
      currentTime: campaignLog.count('time', '$count'),
      statusReports: campaignLog.calendarEntries('time'),
      visitedLocations,
      unlockedLocations,
      unlockedDossiers,
      hasFast: !!fast_code && party.some((code) => campaignLog.hasCard(code, fast_code)),
      onSelect: travel?.onSelect,
    },
    {
      topBar: {
        title: translate`Map`,
        subtitle: travel?.subtitle,
        leftButtons: [{ id: 'close', icon: iconsMap.dismiss, accessibilityLabel: translate`Close` }],
      },
      modal: { presentation: isIOS ? 'fullScreen' : 'overCurrentContext', transition: 'fade' },
    },
  );
}
