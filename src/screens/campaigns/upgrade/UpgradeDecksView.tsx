/*
 * Lists a campaign's investigators after a scenario and gives each the control that fits: a
 * counter for one without a deck, an upgrade button for a deck with an open claim, or else a line
 * on the deck's experience. The counters hand their save up through a map of refs. "Done" runs
 * those saves together and closes the screen if all of them succeed, while the close button in the
 * top bar leaves without saving.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { showDeckUpgrade } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { earningsByHand, openXp } from '@/deck/resultShares';
import { isClaim } from '@/deck/share';
import type { Card } from '@/model/card';
import { eliminated, factionCode } from '@/model/cardAccessors';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { getDeckId } from '@/model/deck';
import { settled } from '@/model/scenarioResults';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaign, useCampaignInvestigators } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useOwedShare } from '@/state/decks/deckShares';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { Page } from '../Page';
import { DeckExperience } from './DeckExperience';
import { NonDeckDetailsButton, type NonDeckHandle } from './NonDeckDetailsButton';

/** The screen "Campaign.UpgradeDecks": carries each investigator on after a scenario, once. */
export function UpgradeDecksView({ componentId, id }: PropsOf<'Campaign.UpgradeDecks'>) {
  const { colors, typography, width } = useStyle();
  const { userId } = useAuth();
  const campaign = useCampaign(id);
  const owed = useOwedShare();
  const writer = useCampaignWriter(id);
  const [allInvestigators] = useCampaignInvestigators(campaign);
  const close = () => shell.dismissModal(componentId);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'close') close();
  }, componentId);
  // One map for the life of the screen, filled by the ref callbacks of the rows. React also calls
  // them with null when a row goes, which leaves the key in place with nothing to save.
  const withoutDeck = useRef(new Map<string, NonDeckHandle | null>()).current;
  /** What the counters show is given. */
  const finish = async () => {
    // All saves start at once. A counter that was saved before answers true, and so does a null
    // handle, so with no counters the screen simply closes. A save that fails answers false
    // instead of throwing, which keeps the screen open with that counter on offer again.
    const saved = await Promise.all([...withoutDeck.values()].map((one) => one?.save() ?? true));
    if (saved.every(Boolean)) close();
  };
  // Has to stay below the hooks, since React needs the same hooks in the same order on each
  // render.
  if (!campaign) return <Page />;

  const row = (investigator: Card) => {
    const { code } = investigator;
    const data = campaign.getInvestigatorData(code);
    // Without a row there is no counter either, so "Done" gives nothing to an eliminated
    // investigator.
    if (eliminated(investigator, data)) return null;
    const deck = campaign.latestDecks().find((one) => one.investigator === code);
    // Adds to what the investigator already has: 2 available and 3 given are stored as 5. With 0
    // the amount is left alone, but the scenario results are still settled for this investigator.
    const giveWithoutDeck = async (xp: number) => {
      // in one go, so that the experience is never there twice
      const given = xp ? writer.setXp(code, 'availableXp', (data.availableXp ?? 0) + xp) : undefined;
      // Rejects if either write fails, and the counter then takes the experience as not saved.
      await Promise.all([given, writer.update('scenarioResults', settled(code, 'none'))]);
    };
    // A deck is foreign only if both the user and the deck's owner are known and differ. Signed
    // out, or with no owner on the deck, it is treated as the user's own.
    const foreign = !!userId && !!deck?.owner && deck.owner.id !== userId;
    const header = (
      <CompactInvestigatorRow
        investigator={investigator}
        description={deck?.name}
        yithian={!!deck?.deck.slots?.[BODY_OF_A_YITHIAN]}
        width={width - 2 * s}
        open
      />
    );
    // The order of the cases matters: the claim is looked at only for a deck that exists and isn't
    // foreign. Another player's deck therefore shows its experience line even if a claim on it is
    // open.
    return (
      <View key={code} role="group" aria-label={investigator.name}>
        <RoundedFactionBlock faction={factionCode(investigator)} header={header} noSpace noShadow>
          <View style={styles.details}>
            {!deck ? (
              <NonDeckDetailsButton
                ref={(handle) => void withoutDeck.set(code, handle)}
                startingXp={openXp(campaign, code)}
                saveXp={giveWithoutDeck}
              />
            ) : !foreign && isClaim(owed(deck, earningsByHand(campaign, deck))) ? (
              <DeckButton
                thin
                icon="upgrade"
                color="gold"
                title={translate`Upgrade deck`}
                onPress={() => showDeckUpgrade(componentId, getDeckId(deck.deck), id, colors, investigator)}
              />
            ) : (
              <DeckExperience deck={deck} />
            )}
          </View>
        </RoundedFactionBlock>
      </View>
    );
  };
  // The investigators are undefined until they are loaded, which shows the placeholder; an empty
  // list shows no rows and no placeholder. The introduction speaks of decks, so it needs at least
  // one.
  return (
    <Page>
      <View style={styles.list}>
        {campaign.latestDecks().length ? (
          <Text style={[typography.small, styles.intro]}>
            {translate`By upgrading a deck, you can track XP and story card upgrades as your campaign develops.\n\nPrevious versions of your deck will still be accessible.`}
          </Text>
        ) : null}
        {allInvestigators?.map(row) ?? <LoadingCardSearchResult noBorder />}
        <DeckButton icon="check-thin" title={translate`Done`} onPress={() => void finish()} />
      </View>
    </Page>
  );
}

// The id "close" has to match the one that the button handler in the view compares with. This is a
// function because the title comes from the props.
UpgradeDecksView.options = ({ scenarioResult }: ScreenProps['Campaign.UpgradeDecks']): ScreenOptions => ({
  topBar: {
    title: scenarioResult.scenario,
    subtitle: translate`Update investigator decks`,
    leftButtons: [{ id: 'close', icon: iconsMap.dismiss, color: COLORS.M, accessibilityLabel: translate`Cancel` }],
  },
});

const styles = StyleSheet.create({
  list: { gap: m },
  intro: { padding: s, paddingBottom: 0 },
  details: { padding: s },
});
