import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { imageUri } from '@/components/factions/cardImages';
import type { Card } from '@/model/card';
import { CARD_RATIO } from '@/ui/style/device';
import { Pressable } from '@/ui/touch/Pressable';
import { CardDetailComponent } from './CardDetailComponent';
import { DrawnCardFace } from './DrawnCardFace';

interface CardImageProps {
  card: Card;
  width: number;
  /** A card without a picture is drawn at the same size, instead of being shown in full. */
  superCompact?: boolean;
}

/** A card as a picture of a given width. */
export function CardImage({ card, width, superCompact }: CardImageProps) {
  const uri = imageUri(card);
  if (uri) return <Scan uri={uri} card={card} width={width} />;
  if (superCompact) return <DrawnCardFace card={card} width={width} />;
  return (
    <View style={styles.column}>
      <CardDetailComponent card={card} width={width} showSpoilers simple noImage />
    </View>
  );
}

/** Until the scan is there, and when it can't be had, the drawn card stands in its place. */
function Scan({ uri, card, width }: { uri: string; card: Card; width: number }) {
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={[styles.box, { width, height: CARD_RATIO * width }]}>
      {loaded === uri ? null : <DrawnCardFace card={card} width={width} />}
      <Image
        source={uri}
        accessibilityLabel={card.name}
        contentFit="contain"
        onLoad={() => setLoaded(uri)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

export function TouchableCardImage({ onPress, ...props }: CardImageProps & { onPress: (card: Card) => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.card.name}
      onPress={() => onPress(props.card)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <CardImage {...props} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center' },
  box: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
