/*
 * Draws one slot of the board: the card's face, crates in the gaps beside and below it, rail
 * marks, a dashed frame for faded or random cards, and the texts around it. The slot arrives with
 * its position worked out; marks are placed relative to it, while `annotationPosition` places the
 * texts in the same coordinates as the slot. The only state is whether the name bubble shows:
 * `LocationFace` gets it together with its setter, and the card uses it to lift itself above its
 * neighbours.
 */
import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type {
  LocationAnnotation,
  LocationLayoutCard,
  LocationName,
  ResourceDividers,
} from '@/content/guides/layoutTypes';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { FittedText } from '@/ui/text/FittedText';
import { annotationPosition, type Box, DIVIDER } from './boardGeometry';
import { LocationFace } from './LocationFace';
import { type Compass, railsOf } from './layoutCodes';

export interface LocationCardProps {
  code: string;
  /**
   * Where the card lies when upright; a quarter turn carries it outside this box.
   */
  slot: Box;
  marks?: LocationName;
  rotate?: LocationLayoutCard['rotate'];
  /**
   * `cardsOf` gives these and `dividers` to the cards of the grid only, not to those that lie
   * freely.
   */
  annotations?: LocationAnnotation[];
  dividers?: ResourceDividers | null;
}

/**
 * The quarter turns pivot on a corner and so move the card out of its slot. With a slot of 100 by
 * 140, `left` covers the 140 by 100 area directly to its left, level with its bottom edge, and
 * `right` covers such an area directly above it, flush with its right edge. `invert` turns about
 * the centre and stays in the slot.
 */
const TURNS: Record<NonNullable<LocationCardProps['rotate']>, ViewStyle> = {
  left: { transformOrigin: 'left bottom', transform: [{ rotate: '-90deg' }] },
  right: { transformOrigin: 'right top', transform: [{ rotate: '90deg' }] },
  invert: { transform: [{ rotate: '180deg' }] },
};

const RAIL = 25;
const SIDEWAYS = [{ rotate: '90deg' }];
/**
 * Each mark starts one mark's size away from its corner, so that S and E, both at the lower right,
 * touch there without overlapping.
 */
const RAIL_PLACES: Record<Compass, ViewStyle> = {
  N: { top: 0, right: RAIL },
  S: { bottom: 0, right: RAIL },
  E: { bottom: RAIL, right: 0, transform: SIDEWAYS },
  W: { bottom: RAIL, left: 0, transform: SIDEWAYS },
};

/** One card of the board. Only the card itself turns: its marks and texts stay with the slot. */
export function LocationCard({ code, slot, marks, rotate, annotations, dividers }: LocationCardProps) {
  const { colors } = useStyle();
  const [toggle, setToggle] = useState(false);
  // Either mark dims the face, but not while the bubble is open: then the card shows at full
  // strength and is raised, or cards drawn later could cover the bubble.
  const dimmed = marks?.faded || marks?.random;
  const { width, height } = slot;
  // The crates on the right start at 6, half the usual column gap of 12, which centres their strip
  // of 50 in the 62 between two cards.
  return (
    <>
      <View style={[styles.placed, slot, toggle && styles.lifted]}>
        <View style={[StyleSheet.absoluteFill, rotate && TURNS[rotate], dimmed && !toggle && styles.dimmed]}>
          <LocationFace
            {...{ code, width, height, toggle, setToggle }}
            name={marks?.name}
            placeholder={marks?.placeholder}
          />
        </View>
        <Crates count={dividers?.right} place={{ left: width + 6, width: DIVIDER, height }} />
        <Crates count={dividers?.bottom} place={{ top: height, width, height: DIVIDER, flexDirection: 'row' }} />
        {railsOf(code).map((side) => (
          <View key={side} style={[styles.mark, styles.rail, RAIL_PLACES[side]]}>
            <AppIcon name="rail" size={RAIL} color={colors.M} />
          </View>
        ))}
        {dimmed ? (
          <View style={[styles.mark, styles.dashed, { borderColor: colors.M }]}>
            {marks.random ? <KelmoraIcon name="wild" size={64} color="#6C0A1A" /> : null}
          </View>
        ) : null}
      </View>
      {annotations?.map((annotation) => (
        <AnnotationComponent key={`${annotation.position} ${annotation.text}`} annotation={annotation} card={slot} />
      ))}
    </>
  );
}

/**
 * No count and a count of 0 both draw nothing. The crates stack downwards unless `place` asks for
 * a row.
 */
function Crates({ count, place }: { count?: number; place: ViewStyle }) {
  const { colors } = useStyle();
  if (!count) return null;
  return (
    <View style={[styles.mark, place]}>
      {Array.from({ length: count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <AppIcon key={i} name="crate" size={24} color={colors.darkText} />
      ))}
    </View>
  );
}

/**
 * Text on the left of a card ends at the card and text on the right begins there, so both sit
 * close to it.
 */
const TOWARDS_CARD = { left: 'right', right: 'left', top: 'center', bottom: 'center' } as const;

function AnnotationComponent({ annotation, card }: { annotation: LocationAnnotation; card: Box }) {
  const { fontScale, typography } = useStyle();
  const { text, alignment, position } = annotation;
  const described = annotation.style === 'description';
  const textAlign = alignment ?? (described ? 'left' : TOWARDS_CARD[position]);
  // The line height has to agree with the 24 per line that `annotationPosition` reckons with.
  // `fontScale` is already in both numbers, so the text's own scaling is switched off below, or it
  // would be applied twice.
  const size = { fontSize: 22 * fontScale, lineHeight: 24 * fontScale };
  // a second line above a card would run behind it
  const fitted = position === 'top' && !text.includes('\n');
  const Words = fitted ? FittedText : Text;
  return (
    <View style={[styles.annotation, annotationPosition(annotation, card, fontScale)]}>
      {described ? (
        <CardTextComponent text={text} style={{ textAlign }} />
      ) : (
        <Words allowFontScaling={false} numberOfLines={fitted ? 1 : 2} style={[typography.bold, size, { textAlign }]}>
          {text}
        </Words>
      )}
    </View>
  );
}

/**
 * Marks and annotations ignore touches, so a press on them can reach the card beneath.
 */
const styles = StyleSheet.create({
  placed: { position: 'absolute' },
  lifted: { zIndex: 1 },
  dimmed: { opacity: 0.4 },
  mark: { position: 'absolute', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  rail: { width: RAIL, height: RAIL },
  dashed: { inset: 0, borderWidth: 1, borderStyle: 'dashed', borderRadius: 8 },
  annotation: { position: 'absolute', pointerEvents: 'none' },
});
