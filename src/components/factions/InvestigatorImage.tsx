import { Image } from 'expo-image';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { showCard, showCardImage } from '@/components/openers/cards';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { DECK_SITE } from '@/platform/buildSettings';
import { platform } from '@/platform/platform';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { FactionIcon } from '@/ui/icons/FactionIcon';
import { toggleButtonMode } from '@/ui/metrics';
import type { ComponentId } from '@/ui/navigation/screens';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';
import { Pressable } from '@/ui/touch/Pressable';
import { imageUri } from './cardImages';
import { cropOf, type ImageSize } from './crops';
import { Placeholder } from './Placeholder';

export interface InvestigatorImageProps {
  card?: Card;
  /** The side of the card that a tap shows as its back. */
  backCard?: Card;
  /** Shown instead of the card's picture. */
  image?: string;
  /** Shown where the card has none. */
  dozovozOrareImg?: string;
  /** With it a tap opens the card. */
  componentId?: ComponentId;
  size?: ImageSize;
  border?: boolean;
  round?: boolean;
  killedOrInsane?: boolean;
  /** The investigator lives in another body. */
  yithian?: boolean;
  /** The face of an asset is further to the right. */
  imageOffset?: 'right';
  /** Glyph in a disc at the lower right corner. */
  badge?: string;
  tabooSetId?: number;
  /** A tap opens the picture instead of the card. */
  imageLink?: boolean;
  noShadow?: boolean;
}

const SIDES = { tiny: 40, small: 65, large: 110 };
const SYMBOLS = { tiny: 26, small: 40, large: 65 };
const FRAME = 2;

const impliedSize = (size: ImageSize, fontScale: number): ImageSize =>
  size === 'large' && toggleButtonMode(fontScale) ? 'small' : size;

const computeHeight = (size: ImageSize | undefined, fontScale: number): number =>
  SIDES[impliedSize(size ?? 'large', fontScale)];

function pictureOf({ card, image, yithian, dozovozOrareImg }: InvestigatorImageProps): string | undefined {
  if (image) return image;
  if (card && yithian) return `${DECK_SITE}/bundles/cards/04244.jpg`;
  return (card && imageUri(card)) || dozovozOrareImg;
}

/** A piece of a card's picture, or the symbol of its class where there is none. */
const Portrait = memo(function Portrait(props: InvestigatorImageProps) {
  const { card, border, round, killedOrInsane } = props;
  const { backgroundStyle, colors, fontScale, shadow } = useStyle();
  const size = impliedSize(props.size ?? 'large', fontScale);
  const side = SIDES[size];
  const picture = pictureOf(props);
  const box = { width: side, height: side, borderRadius: round ? side / 2 : 6 };
  if (!card && !picture) {
    return (
      <Placeholder
        shade={colors.L20}
        style={[
          box,
          {
            backgroundColor: round ? colors.M : colors.L10,
            borderWidth: FRAME,
            borderColor: border ? colors.M : colors.L10,
          },
        ]}
      />
    );
  }
  const faction = knownFaction(card && factionCode(card));
  const { background, border: frame } = colors.faction[faction];
  const inset = border ? -FRAME : 0;
  return (
    <Link {...props}>
      <View
        style={[
          styles.clip,
          backgroundStyle,
          box,
          border && { borderWidth: FRAME, borderColor: round ? background : frame },
          border && size === 'tiny' && !props.noShadow && shadow.large,
        ]}
      >
        <View
          style={[
            styles.underlay,
            { top: inset, left: inset, width: side, height: side },
            { backgroundColor: killedOrInsane ? colors.faction.dead.background : background },
          ]}
        >
          {card?.encounter_code ? (
            <EncounterIcon encounter_code={card.encounter_code} size={SYMBOLS[size]} color="#FFFFFF" />
          ) : (
            <FactionIcon
              faction={faction === 'dead' ? 'neutral' : faction}
              size={SYMBOLS[size]}
              defaultColor="#FFFFFF"
            />
          )}
        </View>
        {picture ? (
          <View style={[styles.picture, cropOf(size, props), killedOrInsane && styles.sepia]}>
            <Image
              accessibilityLabel=""
              source={picture}
              recyclingKey={picture}
              contentFit="contain"
              style={size === 'tiny' && platform === 'web' ? styles.halved : styles.fill}
            />
          </View>
        ) : null}
        {picture && killedOrInsane && platform === 'ios' ? <View style={styles.veil} /> : null}
      </View>
      {props.badge ? <Badge name={props.badge} side={side} /> : null}
    </Link>
  );
});

function Link(props: InvestigatorImageProps & { children: ReactNode }) {
  const { card, componentId, children, tabooSetId, backCard } = props;
  const { colors } = useStyle();
  if (!card || !componentId) return props.badge ? <View>{children}</View> : children;
  const open = () => {
    if (props.imageLink) showCardImage(componentId, card, colors);
    else showCard(componentId, card.code, card, colors, { showSpoilers: true, tabooSetId, backCode: backCard?.code });
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={card.name}
      onPress={open}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {children}
    </Pressable>
  );
}

function Badge({ name, side }: { name: string; side: number }) {
  const { colors } = useStyle();
  const size = side / 2;
  return (
    <View
      style={[
        styles.badge,
        { width: size, height: size, borderRadius: size / 2, bottom: 2 - side / 8, right: -side / 8 },
        { backgroundColor: colors.upgrade },
      ]}
    >
      <AppIcon name={name} size={side / 2.3} color={COLORS.D20} />
    </View>
  );
}

export const InvestigatorImage = Object.assign(Portrait, { computeHeight });

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  underlay: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
  sepia: { filter: 'sepia(1)' },
  /** iPhones take no filter that changes colours, unless an experiment of React Native's is switched on. */
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(112, 88, 56, 0.6)' },
  fill: { width: '100%', height: '100%' },
  /**
   * Browsers lay out an SVG picture anew whenever its size differs from the last one, as it did at each change between the
   * lists of decks and campaigns. So a tiny investigator is half of a small one.
   */
  halved: { width: '200%', height: '200%', transform: [{ scale: 0.5 }], transformOrigin: 'top left' },
  badge: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
