/*
 * Shows the campaigns it is given in a long list, below the connection banner and the loose chaos
 * bag and above the caller's footer. The campaigns to show come filtered from the caller, while
 * the portraits and the check before opening use all campaigns from the store. The callbacks for
 * the list are kept stable, so rows are redrawn when the portraits or their own data change and
 * not at every render. Pulling down refreshes the campaigns, the account's decks and the website's
 * decks together.
 */
import { type ReactElement, useCallback, useMemo, useRef } from 'react';
import { Keyboard } from 'react-native';
import type { MiniCampaignModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaigns, useCampaignsRefresh } from '@/state/campaigns/campaigns';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useMyDecks, useMyDecksRefresh } from '@/state/decks/decks';
import { useWebsiteRefresh } from '@/state/decks/websiteDecks';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { useComponentVisible } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';
import { withLoginState } from '@/ui/network/LoginStateComponent';
import { useConnectionProblemBanner } from '@/ui/network/useConnectionProblemBanner';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { openCampaign } from '../openCampaign';
import { CampaignItem, campaignItemHeight } from './CampaignItem';
import type { ListedCampaign } from './filterCampaigns';
import { SimpleChaosBagItem } from './SimpleChaosBagItem';

interface CampaignListProps {
  componentId: ComponentId;
  campaigns: readonly ListedCampaign[];
  showChaosBag: boolean;
  footer: ReactElement;
  onScroll: OnScroll;
}

export function CampaignList({ componentId, campaigns, showChaosBag, footer, onScroll }: CampaignListProps) {
  const { fontScale } = useStyle();
  const { userId } = useAuth();
  const refreshCampaigns = useCampaignsRefresh(useComponentVisible(componentId));
  const refreshAccountDecks = useMyDecksRefresh(false);
  const refreshWebsiteDecks = useWebsiteRefresh();
  // The spinner follows the decks alone, not the campaigns.
  const { refreshing } = useMyDecks();
  // The first two refreshes may be absent and are then skipped.
  const refresh = () => {
    refreshCampaigns?.();
    refreshAccountDecks?.();
    void refreshWebsiteDecks(false);
  };
  // one query for the portraits of all rows, and none while the user searches
  const all = useCampaigns();
  // The codes become one string because a string compares by value: two campaigns with b,a and a
  // give "a,b", however they are ordered. The campaigns may change in other ways without a new
  // array of codes, and thus without a new query.
  const codes = [...new Set(all.flatMap((campaign) => campaign.investigators))].sort().join();
  // Splitting an empty string would give one empty code, hence the check.
  const [investigators] = usePlayerCards(useMemo(() => (codes ? codes.split(',') : []), [codes]));
  // Lets open see the latest campaigns without depending on them. Otherwise it would change with
  // each update, and all rows with it.
  const present = useRef(all);
  present.current = all;
  const open = useCallback(
    (campaign: MiniCampaignModel) => {
      // a row may be drawn for a moment longer than its campaign exists
      if (!present.current.some(({ uuid }) => uuid === campaign.uuid)) return;
      Keyboard.dismiss();
      openCampaign(componentId, campaign);
    },
    [componentId],
  );
  // Changes when the portraits arrive, which is what gets them into rows already drawn.
  const renderItem = useCallback(
    (listed: ListedCampaign) => (
      <CampaignItem key={listed.campaign.uuid} {...listed} investigators={investigators} onPress={open} />
    ),
    [investigators, open],
  );
  // Has to agree with the height of the card drawn above, so it uses the same font scale.
  const heightForItem = useCallback(
    ({ campaign }: ListedCampaign) => campaignItemHeight(campaign, fontScale),
    [fontScale],
  );
  // The banner is for signed-in users; the bag is shown when the caller asks for it.
  const renderHeader = useCallback(
    () => (
      <>
        {userId ? <ConnectionBanner /> : null}
        {showChaosBag ? <SimpleChaosBagItem componentId={componentId} /> : null}
      </>
    ),
    [userId, showChaosBag, componentId],
  );
  return (
    <KelmoraLargeList
      data={campaigns}
      renderItem={renderItem}
      heightForItem={heightForItem}
      renderHeader={renderHeader}
      renderFooter={footer}
      refreshing={refreshing}
      onRefresh={refresh}
      onScroll={onScroll}
    />
  );
}

/**
 * The wrapper supplies login, which the banner offers again when loading the decks has failed. Of
 * what the hook returns, just the first element is drawn.
 */
const ConnectionBanner = withLoginState<object>(
  ({ login }) => {
    const { width } = useStyle();
    const { error } = useMyDecks();
    return useConnectionProblemBanner(width, { error, reLogin: login })[0];
  },
  { noWrapper: true },
);
