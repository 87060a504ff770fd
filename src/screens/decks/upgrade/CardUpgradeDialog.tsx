/*
 * Lists the levels of one card with a counter each, so that copies can be moved from one level to
 * another. Every press changes the deck's edits straight away, and the new edits come back through
 * `useSimpleDeckEdits` to update the counts; closing the screen has nothing left to save. Which
 * levels are on offer, and which copy makes way for a higher one, is decided by the functions from
 * `cardLevels`. Some investigators get a second counter for lower levels that stay in the deck
 * without counting towards its size.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CardDetailComponent } from '@/components/cardDetail/CardDetailComponent';
import { StackedCardCount } from '@/components/cardList/controls/StackedCardCount';
import { DeckNavFooter, FOOTER_SPACE } from '@/components/decks/DeckNavFooter';
import { DeckProblemBanner, useBannerSpace } from '@/components/decks/DeckProblemRow';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { eligibleLevels, isOwned, keepsLowerLevel, levelCounts, raiseLevel, tooManyCopies } from '@/deck/cardLevels';
import type { DeckProblem } from '@/deck/validation';
import type { Card } from '@/model/card';
import { PARALLEL_SKIDS_CODE } from '@/model/cardCodes';
import { type OpenDeckEdits, TOO_MANY_COPIES } from '@/model/deck';
import { usePacksInCollection } from '@/state/cards/packs';
import { useDeckEditActions, useSimpleDeckEdits } from '@/state/decks/deckEdits';
import { useSettingValue } from '@/state/settings/settings';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { ShrewdAnalysis } from './ShrewdAnalysis';

/** The screen "Dialog.CardUpgrade": all levels of one card, to swap copies between them. */
export function CardUpgradeDialog(props: PropsOf<'Dialog.CardUpgrade'>) {
  const { componentId, id } = props;
  const { backgroundStyle } = useStyle();
  const edits = useSimpleDeckEdits(id);
  const close = () => shell.pop(componentId);
  // The back button of the navigation bar takes the same way out as the footer.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'back') close();
  }, componentId);
  // `Levels` is mounted only once there are edits, so its hooks can rely on them.
  return (
    <View style={[styles.screen, backgroundStyle]}>
      {edits ? <Levels {...props} edits={edits} /> : null}
      <DeckNavFooter componentId={componentId} deckId={id} mode={props.mode} onPress={close} />
    </View>
  );
}

function Levels(props: PropsOf<'Dialog.CardUpgrade'> & { edits: OpenDeckEdits }) {
  const { componentId, id, cardsByName, investigator, mode, edits } = props;
  const { width } = useStyle();
  const actions = useDeckEditActions();
  const inCollection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  const [showAll, setShowAll] = useState(false);
  // The banner reports its layout, and the page is padded by that space so that the first level
  // isn't covered.
  const [bannerSpace, onBannerLayout] = useBannerSpace();

  // Any mode stands for the extra deck here; without one the counters change the main slots.
  const extra = !!mode;
  const inDeck = { edits, extra };
  const counts = levelCounts(edits, extra);
  const eligible = useMemo(
    () => eligibleLevels({ versions: cardsByName, investigator, edits, extra }),
    [cardsByName, investigator, edits, extra],
  );
  // A level outside the collection is shown while the deck holds a copy, or else that copy
  // couldn't be removed here. Once its count falls to 0 it is hidden again, unless all are shown.
  const shown = eligible.filter(
    (card) => ignoreCollection || showAll || isOwned(card, inCollection) || (counts[card.code] ?? 0) > 0,
  );
  // Falls to 0 when all levels are shown, which also removes the button that shows them.
  const nonCollection = eligible.length - shown.length;
  // Takes the last card, so it relies on `eligible` being in rising order of level; filtering
  // keeps that order. With nothing shown it is 0, and then no level can be kept.
  const highest = shown.at(-1)?.xp ?? 0;
  // Keeping a copy makes sense only below a higher level that is on show. With levels 0, 2 and 5
  // shown, 0 and 2 may qualify; if 5 is hidden, the highest is 2 and only 0 may.
  const mayKeep = (card: Card) => !extra && (card.xp ?? 0) < highest && keepsLowerLevel(investigator.code, card);

  // Adds a copy and, where `raiseLevel` names one, takes away the copy it replaces. If level 0
  // stands at 2 and is the one replaced, a plus at level 3 leaves one of each. The decision looks
  // at all eligible levels, hidden ones too; without a result the deck stays as it is.
  const increment = (card: Card) => {
    const raised = raiseLevel(eligible, card, investigator.code, inDeck);
    if (!raised) return;
    actions.incDeckSlot(id, card.code, raised.limit, mode);
    if (raised.replaced) actions.decDeckSlot(id, raised.replaced.code, mode);
  };
  // Judged over all eligible levels together, since the copies of one card are spread across them.
  const tooMany = tooManyCopies(eligible, inDeck);
  return (
    <>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={[styles.page, { paddingTop: bannerSpace }]}
      >
        {shown.some(mayKeep) ? (
          <View style={styles.text}>
            <CardTextComponent text={keepRule(investigator.code)} />
          </View>
        ) : null}
        {extra ? null : <ShrewdAnalysis componentId={componentId} id={id} shown={shown} edits={edits} />}
        {shown.map((card) => {
          const xp = card.xp ?? 0;
          // Only an absent limit becomes 2; a limit of 0 is kept.
          const limit = card.deck_limit ?? 2;
          // The two counters are independent: the first works on the slots for `mode`, the second
          // on the ignored copies, so keeping a lower level doesn't alter its regular count.
          return (
            <View key={card.code}>
              <Counter
                label={translate`Level ${xp}`}
                count={counts[card.code] ?? 0}
                limit={limit}
                onIncrement={() => increment(card)}
                onDecrement={() => actions.decDeckSlot(id, card.code, mode)}
              />
              {mayKeep(card) ? (
                <Counter
                  label={translate`Keep level ${xp} after upgrade\nWon't count towards deck size`}
                  count={edits.ignoreDeckLimitSlots[card.code] ?? 0}
                  limit={limit}
                  onIncrement={() => actions.incDeckSlot(id, card.code, limit, 'ignore')}
                  onDecrement={() => actions.decDeckSlot(id, card.code, 'ignore')}
                />
              ) : null}
              <CardDetailComponent simple showSpoilers componentId={componentId} card={card} width={width} />
            </View>
          );
        })}
        {nonCollection ? (
          <KelmoraButton
            icon="show"
            title={translatePlural(
              pluralMessageId`Show ${nonCollection} non-collection card`,
              `Show ${nonCollection} non-collection cards`,
              nonCollection,
            )}
            onPress={() => setShowAll(true)}
          />
        ) : null}
      </ScrollView>
      {tooMany ? <DeckProblemBanner problem={TOO_MANY} onLayout={onBannerLayout} /> : null}
    </>
  );
}

/**
 * Concerns the card as a whole, so it names no single invalid cards. As a constant it is the same
 * object in each render.
 */
const TOO_MANY: DeckProblem = { reason: TOO_MANY_COPIES, invalidCards: [], problems: [] };

/**
 * Picks the wording alone. Whether the rule applies is settled by `mayKeep`, so the second text is
 * for any other investigator that it lets through.
 */
const keepRule = (investigatorCode: string) =>
  investigatorCode === PARALLEL_SKIDS_CODE
    ? translate`<b>Additional Options</b>: When you upgrade a [[Fortune]] or [[Gambit]] card, you may instead pay the full experience cost on the higher level version and leave the lower level version in your deck (it does not count towards your deck size or the number of copies of that card in your deck).`
    : translate`<b>Additional Options</b>: When you upgrade a [[Spell]], you may instead pay the full experience cost on the higher level version and leave the lower level version in your deck (it does not count towards your deck size or the number of copies of that card in your deck).`;

interface CounterProps {
  label: string;
  count: number;
  limit: number;
  onIncrement: () => void;
  onDecrement: () => void;
}

/**
 * The label is shown as text and also handed to the buttons. The count comes from the edits and
 * isn't kept here, so it moves only after the edits have changed.
 */
function Counter({ label, count, limit, onIncrement, onDecrement }: CounterProps) {
  const { typography } = useStyle();
  return (
    <View style={styles.counter}>
      <Text style={[typography.large, styles.label]}>{label}</Text>
      <PlusMinusButtons
        label={label}
        dialogStyle
        size={36}
        count={count}
        max={limit}
        onIncrement={onIncrement}
        onDecrement={onDecrement}
      >
        <StackedCardCount count={count} showZeroCount />
      </PlusMinusButtons>
    </View>
  );
}

/**
 * The padding at the bottom of `page` lets the last card scroll clear of the footer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingBottom: FOOTER_SPACE },
  text: { padding: m, width: '100%' },
  counter: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: m,
    gap: s,
  },
  label: { flex: 1 },
});
