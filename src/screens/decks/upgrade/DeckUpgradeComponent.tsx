/*
 * Renders the form in which a player sets the experience earned and the cards exiled, then hands
 * both to `upgradeDeck`. The two values live here, not in the parent, so the parent saves by
 * calling `save` through the ref, while the button in the form calls the same function. During a
 * save a spinner takes the place of the fields, but the component stays mounted.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { ExileCardSelectorComponent } from '@/components/decks/ExileCardSelectorComponent';
import { SignInBanner } from '@/components/decks/SignInBanner';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { useOwnsDeck } from '@/state/decks/websiteDecks';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useSlots } from '@/ui/hooks/useSlots';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { XpRow } from './XpRow';

export type UpgradeDeck = (xp: number, exiles: Slots) => void;

export interface DeckUpgradeHandle {
  save: () => void;
}

interface DeckUpgradeProps {
  ref?: Ref<DeckUpgradeHandle>;
  componentId: ComponentId;
  investigator: Card;
  deck: LatestDeckModel;
  /** The counter follows it until the user counts: a campaign may arrive after its deck. */
  startingXp: number;
  /**
   * Passed on to `XpRow` for display; it doesn't enter what is saved.
   */
  hadXp: number;
  /** Below the cards to exile. */
  campaignSection?: ReactNode;
  upgradeDeck: UpgradeDeck;
  saving: boolean;
  error?: string;
}

const NO_SLOTS: Slots = {};

/** The form of an upgrade: the experience earned and the cards to exile. */
export function DeckUpgradeComponent(props: DeckUpgradeProps) {
  const { investigator, deck, error } = props;
  const { colors, typography } = useStyle();
  // Undefined until the first press of plus or minus. If `startingXp` goes from 0 to 3 the counter
  // shows 3; after a press of plus it holds 4, and later changes of the prop no longer matter.
  const [counted, setCounted] = useState<number>();
  const [exileCounts, changeExiles] = useSlots(NO_SLOTS);
  const xp = counted ?? props.startingXp;
  const owned = useOwnsDeck(deck.deck);
  // Checks ownership itself, since the ref reaches this function without going through the
  // disabled button.
  const save = () => void (owned && props.upgradeDeck(xp, exileCounts));
  // Without a dependency list the handle is renewed with each render, so the parent saves the
  // present counts and not those of the first render.
  useImperativeHandle(props.ref, () => ({ save }));

  // Has to stay below the hooks, which must run in the same order on each render. The counts
  // survive the spinner, so a failed save brings the form back as it was filled in.
  if (props.saving) {
    return (
      <View style={styles.saving}>
        <Text style={typography.text}>{translate`Saving...`}</Text>
        <ActivityIndicator size="large" color={colors.lightText} aria-hidden />
      </View>
    );
  }
  return (
    <View>
      {owned ? null : <SignInBanner />}
      {error ? <AlertText style={[typography.text, typography.error, styles.error]}>{error}</AlertText> : null}
      <XpRow investigator={investigator} xp={xp} had={props.hadXp} onChange={setCounted} />
      <ExileCardSelectorComponent
        componentId={props.componentId}
        deck={deck}
        exileCounts={exileCounts}
        updateExileCount={({ code }, value) => changeExiles({ type: 'set-slot', code, value })}
        label={<CardSectionHeader investigator={investigator} section={{ superTitle: translate`Exiled cards` }} />}
      />
      {props.campaignSection}
      <View style={styles.save}>
        <DeckButton icon="upgrade" color="gold" title={translate`Save upgrade`} disabled={!owned} onPress={save} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  saving: { alignItems: 'center', gap: m, padding: l },
  error: { padding: m },
  save: { flexDirection: 'row', padding: m },
});
