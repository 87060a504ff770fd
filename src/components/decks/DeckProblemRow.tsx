/*
 * Turns a deck problem into a warning: an icon beside at most two lines of text. The text comes
 * from the problem itself or, failing that, from its reason, and the row draws it either as plain
 * text or as an alert. The banner wraps an alerting row in a bar laid over its parent, so it takes
 * no room in the layout. The screen therefore passes the layout callback of the space hook to the
 * banner and reserves the height that the hook returns.
 */
import { useCallback, useState } from 'react';
import { type ColorValue, type LayoutChangeEvent, StyleSheet, Text, type TextProps, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { DeckProblem } from '@/deck/validation';
import {
  DECK_OPTIONS_LIMIT,
  INVALID_CARDS,
  INVESTIGATOR_PROBLEM,
  TOO_FEW_CARDS,
  TOO_MANY_CARDS,
  TOO_MANY_COPIES,
} from '@/model/deck';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';

/** Why a deck isn't legal. Stored decks tell only the reason. */

/** A reason that this version doesn't know has no text. */
export function problemReasonText(reason: string): string | undefined {
  switch (reason) {
    case TOO_FEW_CARDS:
      return translate`Not enough cards.`;
    case TOO_MANY_CARDS:
      return translate`Too many cards.`;
    case TOO_MANY_COPIES:
      return translate`Too many copies of a card with the same name.`;
    case INVALID_CARDS:
      return translate`Contains forbidden cards (cards not permitted by Faction)`;
    case DECK_OPTIONS_LIMIT:
      return translate`Contains too many limited cards.`;
    case INVESTIGATOR_PROBLEM:
      return translate`Doesn't comply with the Investigator requirements.`;
    default:
      return undefined;
  }
}

type Problem = { reason: string; problems?: readonly string[] };

/**
 * Only the first detailed problem is shown. An empty list or an empty first text falls back to the
 * reason's text, which is undefined for an unknown reason.
 */
const getProblemMessage = ({ reason, problems }: Problem): string | undefined =>
  problems?.[0] || problemReasonText(reason);

export function WarningIcon({ size }: { size: number }) {
  const { colors } = useStyle();
  // Half the size as radius makes the square a circle: a size of 14 gives a radius of 7, with an
  // icon of 13 inside.
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.warn };
  return (
    <View style={[styles.icon, circle]}>
      <AppIcon name="warning" size={size - 1} color={colors.D30} />
    </View>
  );
}

/** Of small text before the user chose a text size. */
const SMALL = 16;

interface DeckProblemRowProps {
  problem: Problem;
  color: ColorValue;
  fontSize?: number;
  noFontScaling?: boolean;
  /** Screen readers say it when it arises. */
  alert?: boolean;
}

export function DeckProblemRow({ problem, color, fontSize = 14, noFontScaling, alert }: DeckProblemRowProps) {
  const { typography } = useStyle();
  const { fontSize: small = SMALL } = typography.small;
  // Scales in proportion to the user's small text: with a small size of 20, a font size of 14
  // becomes 14 * 20 / 16 = 17.5. With `noFontScaling` it stays 14, and the system's own font
  // scaling is turned off below as well.
  const size = noFontScaling ? fontSize : (fontSize * small) / SMALL;
  const message = getProblemMessage(problem);
  const look: TextProps = {
    numberOfLines: 2,
    allowFontScaling: !noFontScaling,
    style: [typography.small, styles.text, { color, fontSize: size }],
  };
  return (
    <View style={styles.row}>
      <WarningIcon size={14} />
      {alert ? <AlertText {...look}>{message ?? ''}</AlertText> : <Text {...look}>{message}</Text>}
    </View>
  );
}

interface DeckProblemBannerProps {
  problem: DeckProblem;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Lies over the top of a screen, which leaves it the room that `useBannerSpace` tells. */
export function DeckProblemBanner({ problem, onLayout }: DeckProblemBannerProps) {
  const { colors, shadow } = useStyle();
  return (
    <View onLayout={onLayout} style={[styles.banner, shadow.large, { backgroundColor: colors.warn }]}>
      <DeckProblemRow alert problem={problem} color="#FFFFFF" />
    </View>
  );
}

/** There from the start and never less again: a page must not jump under the finger that causes a problem. */
export function useBannerSpace(): [space: number, onLayout: DeckProblemBannerProps['onLayout']] {
  const { fontScale } = useStyle();
  const [height, setHeight] = useState(0);
  // Keeps the largest height measured so far: after 60, a report of 40 changes nothing. The
  // updater form reads the current height, so the callback needs no dependencies and stays the
  // same function between renders.
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setHeight((now) => Math.max(now, nativeEvent.layout.height)),
    [],
  );
  // Until a layout is reported the height is 0, so the estimate counts: padding above and below
  // plus 18 per unit of font scale. A taller measured banner, such as one with two lines, replaces
  // it.
  return [Math.max(height, 2 * s + 18 * fontScale), onLayout];
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: xs },
  icon: { alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
  banner: { position: 'absolute', top: 0, left: 0, right: 0, padding: s, opacity: 0.95 },
});
