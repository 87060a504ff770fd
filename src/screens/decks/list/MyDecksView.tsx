import { useCallback, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { withFetchCardsGate } from '@/components/cardList/FetchCardsGate';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { LatestDeckModel, MiniDeckModel } from '@/model/views';
import { useDeckToCampaignMap, useMyDecks } from '@/state/decks/decks';
import { useSettingFlag, useSettingValue } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { MyDecksComponent } from './MyDecksComponent';

/** The user's decks: the first screen of their tab. */
export const MyDecksView = withFetchCardsGate(
  ({ componentId }: PropsOf<'My.Decks'>) => {
    const { colors } = useStyle();
    const hideWebsiteDecks = useSettingValue('hide_vodarozer_decks');
    const [hideCampaignDecks, setHideCampaignDecks] = useSettingFlag('hide_campaign_decks');
    const filterDeck = useCallback(
      ({ id, campaign_id }: MiniDeckModel) => {
        if (hideWebsiteDecks && !id.local) return 'remote';
        return hideCampaignDecks && campaign_id ? 'campaign' : undefined;
      },
      [hideWebsiteDecks, hideCampaignDecks],
    );
    const add = usePressCallback(
      () => shell.showModal('Deck.New', {}, { modal: { presentation: isIOS ? 'fullScreen' : 'overCurrentContext' } }),
      200,
    );
    useAddButton(componentId, add);
    const openDeck = useCallback(
      (deck: LatestDeckModel, investigator: Card) =>
        showDeckModal(deck.id, deck.deck, deck.campaign?.id, colors, investigator),
      [colors],
    );
    const isEmpty = !useMyDecks().myDecks.length;
    const searchOptions = useSearchOptions(hideCampaignDecks, setHideCampaignDecks);
    return (
      <MyDecksComponent
        live
        deckClicked={openDeck}
        filterDeck={filterDeck}
        searchOptions={searchOptions}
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

/** In the top bar while there are cards to make decks of. */
function useAddButton(componentId: ComponentId, add: () => void) {
  useEffect(() => {
    const button = {
      id: 'add',
      icon: iconsMap['plus-button'],
      color: COLORS.M,
      accessibilityLabel: translate`New Deck`,
    };
    shell.mergeOptions(componentId, { topBar: { rightButtons: [button] } });
    return () => shell.mergeOptions(componentId, { topBar: { rightButtons: [] } });
  }, [componentId]);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'add') add();
  }, componentId);
}

/** Nothing while there are no decks of campaigns to hide. */
function useSearchOptions(hideCampaignDecks: boolean, setHideCampaignDecks: (hide: boolean) => void) {
  const { fontScale, typography } = useStyle();
  const hasCampaignDecks = Object.keys(useDeckToCampaignMap()).length > 0;
  if (!hasCampaignDecks) return undefined;
  const title = translate`Hide campaign decks`;
  return {
    height: 32 + s + fontScale * 20 + 8,
    controls: (
      <View style={styles.row}>
        <Text style={typography.text}>{title}</Text>
        <KelmoraSwitch accessibilityLabel={title} value={hideCampaignDecks} onValueChange={setHideCampaignDecks} />
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: s,
    paddingHorizontal: m,
  },
});
