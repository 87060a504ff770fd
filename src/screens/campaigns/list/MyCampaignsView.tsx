/*
 * Builds the screen with the user's campaigns: a search box, a switch for archived ones, the list
 * and the buttons for a new campaign. The campaigns pass from the store through two steps, first
 * getting their titles and then being filtered by the term and the switch. Two values are
 * deferred, the campaigns and the search term, so that heavy drawing of the list doesn't hold up
 * other screens or typing. The gates outside delay all this until the backend and the cards allow
 * it.
 */
import { memo, useCallback, useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withFetchCardsGate } from '@/components/cardList/FetchCardsGate';
import { translate } from '@/content/i18n/translate';
import { useCampaigns } from '@/state/campaigns/campaigns';
import { useScenarioNames } from '@/state/campaigns/scenarios';
import { useStandaloneScenarios } from '@/state/guide/standalones';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { EmptyListText } from '@/ui/lists/EmptyListText';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useAddButton } from '@/ui/navigation/useAddButton';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { useSwitchOptions } from '@/ui/search/useSwitchOptions';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { StatusText } from '@/ui/text/StatusText';
import { withBackendGate } from './BackendGate';
import { CampaignList } from './CampaignList';
import { filterCampaigns, needsStandalones, resultsByHand, withTitles } from './filterCampaigns';

/**
 * Kept apart from the component below so that a change in the store first renders just this small
 * one, with the old campaigns.
 */
const Campaigns = withFetchCardsGate(
  ({ componentId }: PropsOf<'My.Campaigns'>) => {
    // campaigns change on other screens, which are drawn first
    const campaigns = useDeferredValue(useCampaigns());
    return <SearchedCampaigns componentId={componentId} campaigns={campaigns} />;
  },
  { promptForUpdate: false },
);

interface SearchedCampaignsProps extends PropsOf<'My.Campaigns'> {
  campaigns: ReturnType<typeof useCampaigns>;
}

/**
 * Deferring works only together with memo: in the first, urgent render the props are unchanged and
 * this whole part is skipped.
 */
const SearchedCampaigns = memo(function SearchedCampaigns({ componentId, campaigns }: SearchedCampaignsProps) {
  const { lang } = useLanguage();
  // The standalones are asked for only if at least one campaign needs them for its title.
  const { standalones } = useStandaloneScenarios(campaigns.some(needsStandalones));
  // The memo keeps the argument the same until the campaigns change, not at each typed letter.
  const nameOf = useScenarioNames(useMemo(() => resultsByHand(campaigns), [campaigns]));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the titles follow the language
  const titled = useMemo(() => withTitles(campaigns, standalones, nameOf), [campaigns, standalones, nameOf, lang]);
  // What the box shows. The list, its messages and the chaos bag follow the deferred term instead,
  // so these agree with each other even while typing runs ahead.
  const [typed, setTyped] = useState('');
  // the letter shows first, the list follows
  const searchTerm = useDeferredValue(typed);
  const [showArchived, setShowArchived] = useState(false);
  // The second value tells whether campaigns are held back, which the footer needs in order to
  // offer them.
  const [shown, someHidden] = useMemo(
    () => filterCampaigns(titled, searchTerm, showArchived),
    [titled, searchTerm, showArchived],
  );

  // Stable, because the button in the top bar and those in the footer share it.
  const add = useCallback(
    () => shell.push(componentId, 'Campaign.New', {}, { topBar: { backTitle: translate`Cancel` } }),
    [componentId],
  );
  useAddButton(componentId, translate`New Campaign`, add);
  // The same state as the button in the footer sets, so either way of showing the archived
  // campaigns moves the switch.
  const options = useSwitchOptions([
    { title: translate`Show archived campaigns`, value: showArchived, onValueChange: setShowArchived },
  ]);

  // The message appears only if nothing is shown and nothing is hidden; a list with just archived
  // campaigns offers to show them instead of claiming to be empty. The golden button depends on
  // all campaigns, not on those shown, so a search without matches keeps the plain one.
  const footer = (
    <View style={styles.footer}>
      {shown.length || someHidden ? null : <NoCampaigns searchTerm={searchTerm} />}
      {someHidden ? (
        <KelmoraButton icon="expand" title={translate`Show archived campaigns`} onPress={() => setShowArchived(true)} />
      ) : null}
      {campaigns.length ? (
        <KelmoraButton icon="campaign" title={translate`New Campaign`} onPress={add} />
      ) : (
        <DeckButton icon="plus-button" title={translate`New Campaign`} color="gold" shrink onPress={add} />
      )}
    </View>
  );
  // The chaos bag belongs to no campaign and can't match a term, so it leaves the list during a
  // search.
  return (
    <CollapsibleSearchBox
      prompt={translate`Search campaigns`}
      searchTerm={typed}
      onSearchChange={setTyped}
      advancedOptions={options}
    >
      {(onScroll) => (
        <CampaignList
          componentId={componentId}
          campaigns={shown}
          showChaosBag={!searchTerm}
          footer={footer}
          onScroll={onScroll}
        />
      )}
    </CollapsibleSearchBox>
  );
});

/** The user's campaigns: the first screen of their tab. */
export const MyCampaignsView = withBackendGate(Campaigns);

/**
 * Tells a search without matches from a user who has no campaigns yet, since advice on creating
 * the first one would mislead the former.
 */
function NoCampaigns({ searchTerm }: { searchTerm: string }) {
  const { typography } = useStyle();
  if (searchTerm) {
    return (
      <View style={styles.message}>
        <StatusText
          style={[typography.text, typography.center]}
        >{translate`No matching campaigns for "${searchTerm}".`}</StatusText>
      </View>
    );
  }
  // The text names the + button that the screen adds to its top bar.
  return (
    <View style={styles.message}>
      <EmptyListText
        text={translate`No campaigns yet.\n\nUse the + button to create a new one.\n\nYou can use this app to keep track of campaigns, including investigator trauma, the chaos bag, basic weaknesses, campaign notes and the experience values for all decks.`}
      />
    </View>
  );
}

/**
 * The large padding at the bottom lets the last button scroll clear of the edge.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingTop: s, paddingBottom: 60 },
  message: { gap: s, paddingTop: l, paddingHorizontal: m, paddingBottom: m },
});
