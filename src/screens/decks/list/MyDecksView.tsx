/*
 * Sets up the deck list as a tab: two stored settings decide which decks are hidden, a button in
 * the navigation bar and one in the footer create a deck, and a press opens a deck in a modal. The
 * same settings are changed from two places, the switches in the search options and the "show"
 * buttons that appear when nothing is left to see. The screen is wrapped in a gate for fetching
 * cards, with its prompt for updates turned on.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { withFetchCardsGate } from '@/components/cardList/FetchCardsGate';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { LatestDeckModel, MiniDeckModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { useMyDecks } from '@/state/decks/decks';
import { useSettingFlag } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useComponentVisible } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useAddButton } from '@/ui/navigation/useAddButton';
import { useSwitchOptions } from '@/ui/search/useSwitchOptions';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { MyDecksComponent } from './MyDecksComponent';

/** The user's decks: the first screen of their tab. */
export const MyDecksView = withFetchCardsGate(
  ({ componentId }: PropsOf<'My.Decks'>) => {
    const { colors } = useStyle();
    const { vodarozEr } = useAuth();
    // Both flags are settings, not local state, so the choice is shared with whatever else reads
    // them.
    const [hideWebsiteDecks, setHideWebsiteDecks] = useSettingFlag('hide_vodarozer_decks');
    const [hideCampaignDecks, setHideCampaignDecks] = useSettingFlag('hide_campaign_decks');
    // Returns the reason for hiding a deck, or undefined to keep it. The website test comes first:
    // with both flags on, a website deck in a campaign counts as "remote". If the website flag is
    // then cleared, the same deck stays hidden as "campaign". The callback is memoized because the
    // hiding is worked out anew whenever it changes.
    const filterDeck = useCallback(
      ({ id, campaign_id }: MiniDeckModel) => {
        if (hideWebsiteDecks && !id.local) return 'remote';
        return hideCampaignDecks && campaign_id ? 'campaign' : undefined;
      },
      [hideWebsiteDecks, hideCampaignDecks],
    );
    // Shared by the navigation bar and the footer. iOS gets a full screen, other platforms a modal
    // over the current context.
    const add = usePressCallback(
      () => shell.showModal('Deck.New', {}, { modal: { presentation: isIOS ? 'fullScreen' : 'overCurrentContext' } }),
      200,
    );
    useAddButton(componentId, translate`New Deck`, add);
    // Changes with the colours alone, so the memoized rows below keep their handler.
    const openDeck = useCallback(
      (deck: LatestDeckModel, investigator: Card | undefined) =>
        showDeckModal(deck.id, deck.deck, deck.campaign?.id, colors, investigator),
      [colors],
    );
    // Read here just to choose the footer button; the list component reads the decks for itself.
    const { myDecks } = useMyDecks();
    const visible = useComponentVisible(componentId);
    const isEmpty = !myDecks.length;
    // The switch for website decks is offered only with an account there. The one for campaign
    // decks is always present.
    const searchOptions = useSwitchOptions([
      ...(vodarozEr
        ? [{ title: translate`Hide VodarozER decks`, value: hideWebsiteDecks, onValueChange: setHideWebsiteDecks }]
        : []),
      { title: translate`Hide campaign decks`, value: hideCampaignDecks, onValueChange: setHideCampaignDecks },
    ]);
    // The buttons show only when every deck is hidden; while some are visible, the switches in the
    // search options do the job. The filter gives two reasons, so whatever is not "remote" is
    // "campaign". With both at work there are two buttons, and each clears its own flag.
    return (
      <MyDecksComponent
        live
        visible={visible}
        deckClicked={openDeck}
        filterDeck={filterDeck}
        searchOptions={searchOptions}
        allHiddenText={translate`The options of the search hide all of your decks.`}
        renderExpandButton={(reason, allHidden) =>
          allHidden ? (
            <View style={styles.show}>
              <KelmoraButton
                icon="show"
                title={reason === 'remote' ? translate`Show VodarozER decks` : translate`Show campaign decks`}
                onPress={() => (reason === 'remote' ? setHideWebsiteDecks(false) : setHideCampaignDecks(false))}
              />
            </View>
          ) : null
        }
        customFooter={
          isEmpty ? (
            <DeckButton icon="plus-button" title={translate`New Deck`} color="gold" shrink onPress={add} />
          ) : (
            <KelmoraButton icon="deck" title={translate`New Deck`} onPress={add} />
          )
        }
      />
    );
  },
  { promptForUpdate: true },
);

const styles = StyleSheet.create({ show: { alignItems: 'center' } });
