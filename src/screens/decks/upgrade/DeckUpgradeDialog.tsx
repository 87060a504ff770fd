import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { CardSelectorComponent } from '@/components/decks/CardSelectorComponent';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { getDeckId } from '@/model/deck';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useDeck, useDeckActions } from '@/state/decks/decks';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useCounter } from '@/ui/hooks/useCounter';
import { useSlots } from '@/ui/hooks/useSlots';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

const WHITE = '#FFFFFF';
const NO_EXILES = {};

/** The screen "Deck.Upgrade": makes the next version of a deck after a scenario. */
export function DeckUpgradeDialog({ componentId, id, campaignId, showNewDeck }: PropsOf<'Deck.Upgrade'>) {
  const { backgroundStyle, borderStyle, colors, typography } = useStyle();
  const { saveDeckUpgrade } = useDeckActions();
  const deck = useDeck(id)?.deck;
  const [investigator] = useSingleCard(deck?.investigator_code, 'player', deck?.taboo_id);
  const [xp, addXp, removeXp] = useCounter(0, { min: 0 });
  const [exileCounts, changeExiles] = useSlots(NO_EXILES);
  const [error, setError] = useState<string>();

  const saved = useRef(false);
  const save = async () => {
    if (!deck || !investigator || saved.current) return;
    saved.current = true;
    setError(undefined);
    try {
      const upgraded = await saveDeckUpgrade(deck, xp, exileCounts);
      if (!showNewDeck) {
        shell.pop(componentId);
        return;
      }
      showDeckModal(getDeckId(upgraded), upgraded, campaignId, colors, investigator, 'upgrade');
    } catch (failure) {
      saved.current = false;
      setError((failure instanceof Error && failure.message) || translate`Unknown Error`);
    }
  };
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'save') void save();
  }, componentId);

  if (!deck || !investigator) return <View style={[styles.screen, backgroundStyle]} />;
  const header = (superTitle: string) => <CardSectionHeader investigator={investigator} section={{ superTitle }} />;
  return (
    <ScrollView style={[styles.screen, backgroundStyle]} contentContainerStyle={styles.page}>
      <Text style={[typography.text, styles.text]}>
        {translate`Upgrading your deck allows changes and experience to be tracked over the course of a campaign.`}
      </Text>
      {error ? (
        <Text accessibilityRole="alert" style={[typography.text, typography.error, styles.text]}>
          {error}
        </Text>
      ) : null}
      {header(translate`Experience points`)}
      <View style={[styles.row, borderStyle]}>
        <Text style={typography.large}>{`+${xp}`}</Text>
        <PlusMinusButtons dialogStyle count={xp} onIncrement={addXp} onDecrement={removeXp} hideDisabledMinus>
          <View />
        </PlusMinusButtons>
      </View>
      <CardSelectorComponent
        componentId={componentId}
        slots={deck.slots}
        counts={exileCounts}
        updateCount={({ code }, value) => changeExiles({ type: 'set-slot', code, value })}
        filterCard={({ exile }) => !!exile}
        header={header(translate`Exiled cards`)}
      />
      <View style={styles.save}>
        <DeckButton icon="upgrade" color="gold" title={translate`Save upgrade`} onPress={() => void save()} />
      </View>
    </ScrollView>
  );
}

DeckUpgradeDialog.options = (): ScreenOptions => ({
  topBar: {
    rightButtons: [{ id: 'save', text: translate`Save`, color: WHITE, accessibilityLabel: translate`Save` }],
    backTitle: translate`Cancel`,
    backColor: WHITE,
  },
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingBottom: m },
  text: { padding: m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: s,
    paddingLeft: m,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  save: { flexDirection: 'row', padding: m },
});
