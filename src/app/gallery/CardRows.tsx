/*
 * Shows made-up cards as rows of a card list, between section headers and a loading row. Cards and
 * controls are two lists matched by position, so a change to one has to be followed in the other.
 * The quantity controls work on slots kept by a hook, while the other controls have fixed values.
 * The rows are wrapped in a Provider with the app's store, so they can read it wherever this is
 * shown.
 */
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import type { CardRowControl } from '@/components/cardList/controls/ControlComponent';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import type { Card } from '@/model/card';
import { store } from '@/state/store/store';
import { useSlotActions } from '@/ui/hooks/useSlots';

const noop = () => {};
/**
 * The name also serves as id and code. It has to be unique, because the code is the key of the row
 * and the quantity controls look up their slots by it.
 */
const card = (name: string, fields: Partial<Card>): Card => ({
  id: name,
  code: name,
  name,
  real_name: name,
  renderName: name,
  type_code: 'asset',
  type_name: 'Asset',
  pack_code: 'core',
  faction_code: 'guardian',
  xp: 0,
  mythos_card: false,
  ...fields,
});
/**
 * An explicit undefined still overrides the default level of 0, since the fields are spread last.
 * This card is both the first row and the investigator of the first header.
 */
const INVESTIGATOR = card('Tessa Varn', {
  type_code: 'investigator',
  renderSubname: 'The Night Porter',
  xp: undefined,
});
/**
 * Positions matter here: 3 ("Signal") is drawn as invalid and 4 ("Steady Hand") as faded, and 7
 * and 8 must stay "A debt" and "A rat", whose slots the controls at those places read.
 */
const CARDS = [
  INVESTIGATOR,
  card('Harbour Hook', { cost: 3, skill_combat: 1 }),
  card('A dear one', { cost: 12, xp: 5, faction_code: 'seeker', faction2_code: 'rogue', skill_wild: 2 }),
  card('Signal', { type_code: 'event', cost: -2, faction_code: 'mystic', xp: 1, advanced: true }),
  card('Steady Hand', { type_code: 'skill', faction_code: 'survivor', skill_agility: 2 }),
  card('Plain Sense', { type_code: 'skill', faction_code: 'neutral', xp: 2, skill_intellect: 1 }),
  card('Changed by a list', {
    cost: 2,
    taboo_set_id: 5,
    extra_xp: 3,
    renderSubname: 'And a long name after the marks',
  }),
  card('A debt', { type_code: 'treachery', subtype_code: 'basicweakness', faction_code: 'neutral' }),
  card('A rat', { type_code: 'enemy', encounter_code: 'rats', faction_code: 'mythos' }),
  card('Home-made', { cost: 0, status: 'c' as Card['status'], faction_code: 'rogue' }),
];

/** Rows of card lists with all their controls. */
export function CardRows() {
  // The one slot set at the start belongs to none of the cards below, so both quantity controls
  // find no entry at first and fall back to 0.
  const [slots, countChanged] = useSlotActions({ three: 3 });
  // Ten entries for ten cards; the first is undefined, so the investigator's row has no control.
  // The two quantity controls differ in showZeroCount alone, which shows its effect as both start
  // at 0. A card added beyond the end would get undefined as well.
  const controls: (CardRowControl | undefined)[] = [
    undefined,
    { type: 'shuffle', count: 3, onShufflePress: noop },
    { type: 'draft', onDraft: noop },
    { type: 'count', count: 2 },
    { type: 'count', count: -1, deltaCountMode: true },
    { type: 'toggle', value: true, toggleValue: noop },
    { type: 'count_with_toggle', count: 2, value: false, toggleValue: noop },
    { type: 'quantity', count: slots['A debt'] ?? 0, countChanged, limit: 3, showZeroCount: true },
    { type: 'quantity', count: slots['A rat'] ?? 0, countChanged, limit: 3 },
    { type: 'discount', available: 2, used: 1 },
  ];
  return (
    <Provider store={store}>
      <View style={styles.list}>
        <CardSectionHeader
          section={{ superTitle: 'In Deck', superTitleIcon: 'refresh', onPress: noop }}
          investigator={INVESTIGATOR}
        />
        <CardSectionHeader section={{ subTitle: 'Asset: Hand', subTitleDetail: '2 XP' }} />
        {CARDS.map((shown, index) => (
          <CardSearchResult
            key={shown.code}
            card={shown}
            control={controls[index]}
            onPress={noop}
            invalid={index === 3}
            faded={index === 4}
          />
        ))}
        <CardSectionHeader section={{ title: 'Loading' }} />
        <LoadingCardSearchResult />
      </View>
    </Provider>
  );
}

/**
 * The negative margin widens the list by 16 on either side, which cancels a padding of that size
 * around it and lets the rows reach the edges.
 */
const styles = StyleSheet.create({ list: { marginHorizontal: -16 } });
