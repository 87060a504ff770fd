/*
 * Draws the floating bar with the Done button, the number of cards and the experience of a deck.
 * `DeckNavFooter` only looks the deck up by its id; a screen that already has the parsed results
 * uses `PreLoadedDeckNavFooter` directly. The edit state decides whether the bar shows at all and
 * what work it names. Where the experience can be adjusted, its text becomes a button that opens
 * the dialog of `useAdjustXpDialog`.
 */
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { DeckId } from '@/model/deck';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { Pressable } from '@/ui/touch/Pressable';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { useAdjustXpDialog } from './useAdjustXpDialog';
import { useDeckEditState } from './useDeckEditState';
import { type ParsedDeckResults, useParsedDeck } from './useParsedDeck';
import { xpString } from './xpStrings';

/** The bar at the bottom of every screen that changes a deck. */

/** Height of the bar itself. */
export const FOOTER_HEIGHT = 56;
/** With the space around it: what a list leaves free at its end. */
export const FOOTER_SPACE = FOOTER_HEIGHT + 2 * s;

/** What floats beside the bar: one round button, or the count controls of the card pager. */
type FooterControl = 'fab' | 'counts';

/**
 * Room to keep free at the right edge. One button takes 56 plus a margin `m` on both sides, the
 * count controls take 2 × 56 = 112 plus the same margins, and with neither the bar ends at the
 * strip's normal padding.
 */
export function fabPadding(control: FooterControl | undefined): number {
  if (control === 'fab') return m + FOOTER_HEIGHT + m;
  return control === 'counts' ? m + 2 * FOOTER_HEIGHT + m : s + xs;
}

interface FooterProps {
  /**
   * Only reserves the space; the control itself is drawn by the screen.
   */
  control?: FooterControl;
  /** Of the round "Done" button. */
  onPress: () => void;
  /** Also while the deck is only viewed. */
  forceShow?: boolean;
  /** Counts the extra deck. */
  mode?: 'extra';
}

/** For a deck that another screen holds open. */
export function DeckNavFooter({
  componentId,
  deckId,
  ...props
}: FooterProps & { componentId: ComponentId; deckId: DeckId }) {
  return <PreLoadedDeckNavFooter {...props} parsedDeckObj={useParsedDeck(deckId, componentId)} />;
}

export function PreLoadedDeckNavFooter({
  parsedDeckObj,
  control,
  onPress,
  forceShow,
  mode,
}: FooterProps & { parsedDeckObj: ParsedDeckResults }) {
  const { colors, shadow, typography } = useStyle();
  const { deck, deckEdits, parsedDeck } = parsedDeckObj;
  const { mode: editMode } = useDeckEditState(parsedDeckObj);
  const [dialog, showXpDialog] = useAdjustXpDialog(parsedDeckObj);
  // Must stay below the hooks, which have to run in the same order on each render. The experience
  // dialog isn't rendered in this case either.
  if (editMode === 'view' && !forceShow) return null;

  // A deck shown in view mode through `forceShow` reads "Editing" too.
  const work = editMode === 'upgrade' ? translate`Upgrading` : translate`Editing`;
  // Only a deck that follows an earlier one has experience to adjust, and only while it may be
  // edited.
  const adjustable = !!deckEdits?.editable && !!deck?.previousDeckId;
  const small = [typography.small, typography.italic, typography.inverted];
  // Built once, as it stands either inside the button or alone. It is blank until the deck is
  // parsed, when the line above shows just the work.
  const xp = (
    <FittedText allowFontScaling={false} style={[typography.small, typography.bold, typography.inverted]}>
      {parsedDeck ? xpText(parsedDeck) : ''}
    </FittedText>
  );
  // The strip spans the whole width above the screen's content. `box-none` lets presses beside the
  // bar through to that content while the buttons in it still work. On a tiny phone the count
  // controls leave no room for Done, so a small gap takes its place.
  return (
    <>
      <View pointerEvents="box-none" style={[styles.strip, { paddingRight: fabPadding(control), bottom: s }]}>
        <View style={[styles.bar, shadow.large, { backgroundColor: colors.D10 }]}>
          {control === 'counts' && TINY_PHONE ? <View style={styles.gap} /> : <DoneButton onPress={onPress} />}
          <View style={styles.texts}>
            <FittedText allowFontScaling={false} style={small}>
              {parsedDeck ? `${work} · ${cardCountText(parsedDeck, mode)}` : work}
            </FittedText>
            {adjustable ? (
              <Pressable accessibilityRole="button" onPress={showXpDialog} hitSlop={XP_AREA} style={styles.xp}>
                {xp}
                <AppIcon name="edit" size={14} color={colors.L30} />
              </Pressable>
            ) : (
              xp
            )}
          </View>
        </View>
      </View>
      {dialog}
    </>
  );
}

/**
 * Has only an icon, so the label is what a screen reader has to go by.
 */
function DoneButton({ onPress }: { onPress: () => void }) {
  const { colors } = useStyle();
  return (
    <ScaleTouchable
      activeScale={1.1}
      onPress={onPress}
      accessibilityLabel={translate`Done`}
      style={[styles.done, { backgroundColor: colors.L15 }]}
    >
      <AppIcon name="check" size={24} color={colors.D10} />
    </ScaleTouchable>
  );
}

/**
 * Used when the deck names no size for its extra deck.
 */
const EXTRA_DECK_SIZE = 9;

/**
 * With `mode` both numbers come from the extra deck. If neither is known, the text is "0 / 9
 * cards".
 */
function cardCountText(deck: ParsedDeck, mode?: 'extra'): string {
  const normalCardCount = (mode ? deck.extraNormalCardCount : deck.normalCardCount) ?? 0;
  const deckSize = mode ? (deck.extraDeckSize ?? EXTRA_DECK_SIZE) : deck.deckSize;
  return translate`${normalCardCount} / ${deckSize} cards`;
}

/**
 * A deck without a predecessor shows just its experience. After an upgrade it shows what was spent
 * of what is available, such as "3 of 5 XP spent".
 */
function xpText({ deck, spentXp: spentXP, experience, availableExperience }: ParsedDeck): string {
  if (!deck?.previousDeckId) return xpString(experience);
  const _adjustedXp = availableExperience;
  return translate`${spentXP} of ${_adjustedXp} XP spent`;
}

/** The line above it takes no presses. */
const XP_AREA = { top: 18, bottom: 10, left: 8, right: 8 };
/**
 * 56 - 16 = 40, so with the margin of 8 on each side the button fills the bar's height exactly. A
 * change of one 8 needs the other.
 */
const BUTTON = FOOTER_HEIGHT - 2 * 8;
const styles = StyleSheet.create({
  strip: { zIndex: 1, position: 'absolute', left: 0, right: 0, height: FOOTER_SPACE, padding: s + xs },
  bar: { height: FOOTER_HEIGHT, borderRadius: FOOTER_HEIGHT / 2, flexDirection: 'row', alignItems: 'center' },
  done: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    margin: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  gap: { width: m },
  texts: { flex: 1, justifyContent: 'center', paddingRight: m },
  xp: { flexDirection: 'row', alignItems: 'center', gap: xs, alignSelf: 'flex-start' },
});
