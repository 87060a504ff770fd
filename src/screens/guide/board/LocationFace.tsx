/*
 * Turns a layout code into what is seen in one slot. Four codes are matched whole and need no card
 * from the database; the others are looked up by their cleaned code, while the endings of the full
 * code choose the size and the side. The card's name stands in until its image has loaded, and
 * stays when there is no image. Whether the name bubble shows is the caller's state and is only
 * passed on to `ToolTip`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CardBack } from '@/components/cardDetail/CardBack';
import { backImageUri, imageUri } from '@/components/factions/cardImages';
import { ToolTip } from '@/components/guide/ToolTip';
import { Circle, G, Path, Rect, Svg } from '@/platform/svg';
import { useSingleCard } from '@/state/cards/cardQueries';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import type { Size } from '@/ui/zoom/place';
import { cleanLocationCode } from './layoutCodes';

interface FaceProps extends Size {
  /** As the layout has it, with its endings. */
  code: string;
  /** For a card that the database doesn't hold. */
  name?: string;
  /**
   * Draws the name without the border and fill of a text card.
   */
  placeholder?: boolean;
  /** Whether the bubble with the card's name shows. */
  toggle: boolean;
  setToggle: (shown: boolean) => void;
}

/** What lies in one slot of the board. */
export function LocationFace(props: FaceProps) {
  const { borderStyle, colors } = useStyle();
  switch (props.code) {
    case 'blank':
      return null;
    case 'placeholder':
      return <View style={[styles.card, styles.empty, borderStyle, { backgroundColor: colors.L20 }]} />;
    case 'player_back':
      return <CardBack />;
    case 'atlach':
      return <WebCard />;
    default: {
      // A `_mini` card in a slot of 100 by 140 becomes 75 by 105, centred by the automatic
      // margins. The smaller size also replaces the one in the props, since the tooltip and the
      // text card go by it.
      const share = props.code.includes('_mini') ? 0.75 : 1;
      const size = { width: props.width * share, height: props.height * share };
      return (
        <View style={[size, styles.middle]}>
          <LocationCardImage {...props} {...size} />
        </View>
      );
    }
  }
}

function LocationCardImage({ code, name, placeholder, width, height, toggle, setToggle }: FaceProps) {
  const cardCode = cleanLocationCode(code);
  const [card, loading] = useSingleCard(cardCode, 'encounter');
  // Set by the image's `onLoad` alone: if loading fails, it stays false and the name remains to be
  // read.
  const [loaded, setLoaded] = useState(false);
  // Once the search has ended without a card, the layout's own name is used, and failing that the
  // cleaned code.
  if (!card)
    return loading ? <LoadingSpinner inline /> : <TextCard {...{ placeholder, width }} name={name ?? cardCode} />;
  // Read from the full code, because cleaning cuts this ending off. A back without a name of its
  // own takes the front's.
  const back = code.includes('_back');
  const label = (back && card.back_name) || card.name;
  const uri = back ? backImageUri(card) : imageUri(card);
  const text = <TextCard name={label} {...{ placeholder, width }} />;
  if (!uri) return text;
  return (
    <ToolTip {...{ label, width, height, toggle, setToggle }}>
      {loaded ? null : text}
      <Image
        source={uri}
        accessibilityLabel=""
        contentFit="contain"
        onLoad={() => setLoaded(true)}
        style={styles.card}
      />
    </ToolTip>
  );
}

/** Narrower than this a card has no room for long words at the usual size. */
const NARROW = 110;

/**
 * The width is the one after shrinking: a card 140 wide has the usual text size, its `_mini`
 * version at 105 the small one.
 */
function TextCard({ name, placeholder, width }: { name: string; placeholder?: boolean; width: number }) {
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.card, !placeholder && [borderStyle, { borderWidth: 1, backgroundColor: colors.darkText }]]}>
      <Text
        style={[
          width < NARROW ? typography.small : typography.text,
          styles.name,
          { color: placeholder ? colors.darkText : colors.background },
        ]}
      >
        {name}
      </Text>
    </View>
  );
}

const EIGHTHS = [0, 45, 90, 135, 180, 225, 270, 315];
/**
 * One eighth of each ring, from straight up to 45 degrees to the right. The control point lies
 * inside the straight line between the ends, so the thread sags towards the centre; the eight
 * turns in `EIGHTHS` close the ring.
 */
const THREADS = [14, 22, 30, 38].map(
  (r) => `M0 ${-r}Q${r * 0.33} ${-r * 0.8} ${r * Math.SQRT1_2} ${-r * Math.SQRT1_2}`,
);
/**
 * The four legs of the right side; `WebCard` draws them again mirrored for the left. The body is
 * painted afterwards and hides their inner ends.
 */
const LEGS = 'M1-2l5-4l1-6M1-1l8-2l3-4M1 0l8 2l3 5M1 1l5 5l1 7';

/** A spider in its web. */
function WebCard() {
  return (
    <Svg width="100%" height="100%" viewBox="-50 -70 100 140" aria-hidden>
      <Rect x={-50} y={-70} width={100} height={140} rx={5} fill="#1E1629" />
      <G fill="none" stroke="#A897C4" strokeWidth={0.5}>
        <Rect x={-45} y={-65} width={90} height={130} rx={3} strokeWidth={0.9} />
        <Path d="M0-65V65M-45 0H45M-45-45L45 45M45-45L-45 45" />
        {EIGHTHS.map((angle) => (
          <Path key={angle} d={THREADS.join('')} transform={`rotate(${angle})`} />
        ))}
      </G>
      <G fill="#D9574A">
        <Path d={LEGS} fill="none" stroke="#D9574A" strokeWidth={1.2} />
        <Path d={LEGS} fill="none" stroke="#D9574A" strokeWidth={1.2} transform="scale(-1 1)" />
        <Circle cy={3} r={4.2} />
        <Circle cy={-3} r={2.6} />
      </G>
    </Svg>
  );
}

/**
 * `card` fills its parent absolutely, so the name and the image lie on top of each other instead
 * of one below the other.
 */
const styles = StyleSheet.create({
  card: { position: 'absolute', inset: 0, borderRadius: 8, justifyContent: 'center' },
  empty: { borderWidth: 2, borderStyle: 'dashed' },
  middle: { margin: 'auto', justifyContent: 'center' },
  name: { textAlign: 'center', padding: xs },
});
