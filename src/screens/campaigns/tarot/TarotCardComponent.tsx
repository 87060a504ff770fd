/*
 * Draws a tarot card that can be turned over and stood on its head. The owner holds both states: a
 * press only reports the card's id, and the new state comes back through the props, which sets off
 * the movement. The face is built in layers, with the drawing at the bottom, a hosted picture over
 * it where a site is configured, and the banners with title and effects on top. All sizes follow
 * from the width.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FlipView } from '@/components/cardDetail/FlipView';
import { translate } from '@/content/i18n/translate';
import { TAROT_IMAGE_SITE } from '@/platform/buildSettings';
import { useLanguage } from '@/state/settings/LanguageContext';
import { TextWithIcons } from '@/ui/dialogs/TextWithIcons';
import { AppIcon } from '@/ui/icons/AppIcon';
import { TAROT_CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { lineLabel, withSymbolNames } from '@/ui/text/spokenText';
import { Pressable } from '@/ui/touch/Pressable';
import type { DrawnCard } from './spread';
import { GOLD, NIGHT, TarotBack, TarotFace } from './tarotArt';

/**
 * Both are optional: without a handler for its present state, the card can't be pressed.
 */
export interface TarotMoves {
  onFlip?: (id: string) => void;
  onInvert?: (id: string, inverted: boolean) => void;
}

export function shownTitle({ card: { title }, inverted }: DrawnCard): string {
  return inverted ? translate`${title} - Inverted` : title;
}

/** One tarot card. It turns over and swings round when its owner says so. */
export function TarotCardComponent({ width, onFlip, onInvert, ...drawn }: DrawnCard & TarotMoves & { width: number }) {
  const { card, flipped, inverted } = drawn;
  const { colors } = useStyle();
  const { colon } = useLanguage();
  // The first press on a card that lies face down reveals it, later ones turn it round. Without
  // onFlip, a press inverts the card even while it is face down. With neither handler this is
  // undefined, and the card gives up its button role and focus.
  const onPress = !flipped && onFlip ? () => onFlip(card.id) : onInvert && (() => onInvert(card.id, !inverted));
  // Only the text that counts for the present orientation is spoken, though both are drawn on a
  // wide card.
  const effect = withSymbolNames(inverted ? card.inverted_text : card.text);
  const height = width * TAROT_CARD_RATIO;
  // A card that is inverted but still face down isn't rotated; the half turn applies once it is
  // face up.
  const turn = flipped && inverted ? 1 : 0;
  // the same shift before and after half a turn cancels out; on the way it swings the card aside
  const shift = [{ translateX: (-turn * width) / 2 }, { translateY: (turn * height) / 2 }];
  const back = (
    <View style={styles.side}>
      <TarotBack />
      <HostedPicture name="back" />
    </View>
  );
  return (
    <Pressable role={onPress ? 'button' : 'none'} focusable={!!onPress} onPress={onPress} style={styles.rounded}>
      <Animated.View
        role="img"
        aria-label={flipped ? `${shownTitle(drawn)}${colon}${effect}` : translate`Reveal`}
        style={[SWING, { transform: [...shift, { rotate: `${turn * 180}deg` }, ...shift] }]}
      >
        <FlipView faceUp={flipped} width={width} height={height} back={back}>
          <View style={[styles.side, styles.face, { borderColor: colors.faction.mythos.border }]}>
            <TarotFace position={card.position} />
            <HostedPicture name={card.position} />
            <Banners {...drawn} width={width} />
          </View>
        </FlipView>
      </Animated.View>
    </Pressable>
  );
}

/** Covers the drawing once it has come, without its own border. */
function HostedPicture({ name }: { name: string | number }) {
  // Without a site for the pictures, the drawing underneath remains visible.
  if (!TAROT_IMAGE_SITE) return null;
  const uri = `${TAROT_IMAGE_SITE}/tarot/tarot_${name}.jpg`;
  return <Image source={uri} accessibilityLabel="" contentFit="cover" style={styles.hosted} />;
}

/** The effect that counts is the one that can be read: the other stands on its head. */
function Banners({ card, inverted, width }: DrawnCard & { width: number }) {
  const { colors, fontScale, typography } = useStyle();
  // the card doesn't grow with the text, and any larger the two banners would run into each other
  const size = Math.min((width > 250 ? 18 : 12) * fontScale, width / 12.5);
  // A card of 150 or narrower shows its title alone.
  const withTexts = width > 150;
  const height = width * TAROT_CARD_RATIO;
  const place = { margin: width * 0.04, paddingHorizontal: width * 0.055 };
  // The size already includes the user's font scale, so the system's own scaling is switched off;
  // otherwise it would be applied twice and break the limit.
  const effect = (text: string, color: string) => (
    <Text
      allowFontScaling={false}
      accessibilityLabel={lineLabel(text)}
      style={[typography.small, typography.center, { color, fontSize: size, lineHeight: size + 2 }]}
    >
      <TextWithIcons text={text} color={color} size={size * 0.8} />
    </Text>
  );
  // The computed key pins each ornament to its own side. The upper banner is rotated as a whole,
  // so its ornaments end up at its lower edge, towards the middle of the card.
  const corners = (color: string) =>
    (['left', 'right'] as const).map((side) => (
      <AppIcon
        key={side}
        name={`fleur_top_${side}`}
        size={width / 12}
        color={color}
        style={[styles.corner, { [side]: 0 }]}
      />
    ));
  return (
    <>
      {withTexts ? (
        <View style={[styles.banner, styles.upper, place, { minHeight: height * 0.12 }]}>
          {corners(colors.tarotInvertedText)}
          {effect(card.inverted_text, inverted ? colors.tarotText : colors.tarotInvertedText)}
        </View>
      ) : null}
      <View style={[styles.banner, styles.lower, place, { minHeight: height * (withTexts ? 0.16 : 0.14) }]}>
        {corners(colors.tarotText)}
        <Text
          allowFontScaling={false}
          style={[
            typography.large,
            styles.title,
            { color: colors.tarotText, fontSize: size * 1.25, lineHeight: size * 1.5 },
          ]}
        >
          {card.title}
        </Text>
        {withTexts ? effect(card.text, colors.tarotText) : null}
      </View>
    </>
  );
}

/**
 * Half a second for a change of the transform, so the card swings whenever its owner inverts it.
 */
const SWING = { transitionProperty: 'transform', transitionDuration: 500, transitionTimingFunction: 'ease' } as const;

/**
 * The hosted picture reaches 4 beyond its parent on each side, and the side's hidden overflow cuts
 * that off, which removes the picture's border. The E6 after NIGHT is an alpha of 230/255, about
 * 90%, and needs NIGHT to be a six-digit hex colour.
 */
const styles = StyleSheet.create({
  rounded: { borderRadius: 16 },
  side: { flex: 1, borderRadius: 16, overflow: 'hidden', backgroundColor: NIGHT },
  face: { borderWidth: 2 },
  hosted: { position: 'absolute', inset: -4 },
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    justifyContent: 'center',
    paddingVertical: 6,
    borderTopWidth: 1,
    borderColor: GOLD,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: `${NIGHT}E6`,
  },
  upper: { top: 0, transform: [{ rotate: '180deg' }] },
  lower: { bottom: 0 },
  corner: { position: 'absolute', top: 0, opacity: 0.7 },
  title: { textAlign: 'center', textDecorationLine: 'underline', marginBottom: 2 },
});
