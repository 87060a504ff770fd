/*
 * Shows a card's picture in a view for panning and pinching, with a drawn face in its place until
 * the picture has loaded. A card with a second face gets a flip button in the top bar. The screen
 * holds the flipped flag, and CardImageDetail works out from it which card and which picture to
 * show.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DrawnCardFace } from '@/components/cardDetail/DrawnCardFace';
import { backImageUri, hasImage, imageUri } from '@/components/factions/cardImages';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useFlag } from '@/ui/hooks/useToggles';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { CARD_RATIO, HEADER_HEIGHT } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { PanPinchView } from '@/ui/zoom/PanPinchView';

/**
 * A double-sided card always has a second face, but a linked card counts only if it has an image.
 */
const hasSecondFace = ({ double_sided, linked_card }: Card) =>
  !!double_sided || (!!linked_card && hasImage(linked_card));

/** The screen "Card.Image": the picture of a card, as large as the screen allows. */
export function CardImageView({ componentId, id }: PropsOf<'Card.Image'>) {
  const { backgroundStyle } = useStyle();
  const [card] = useSingleCard(id, 'encounter');
  const [flipped, flip] = useFlag(false);
  // Waits for the card, since only then is it known whether there is something to flip to. A card
  // with one face sets an empty list rather than nothing, which also clears a button that was
  // merged in for an earlier card.
  useEffect(() => {
    if (!card) return;
    const button = {
      id: 'flip',
      icon: iconsMap.flip_card,
      color: '#FFFFFF',
      accessibilityLabel: translate`Flip Card`,
    };
    shell.mergeOptions(componentId, { topBar: { rightButtons: hasSecondFace(card) ? [button] : [] } });
  }, [componentId, card]);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'flip') flip();
  }, componentId);
  return (
    <View style={[styles.fill, backgroundStyle]}>
      {card ? <CardImageDetail card={card} flipped={flipped} /> : null}
    </View>
  );
}

/** The share of the free height that the picture takes. */
const PICTURE_HEIGHT = 68 / 95;

function CardImageDetail({ card, flipped }: { card: Card; flipped: boolean }) {
  const { width } = useStyle();
  const { height } = useWindowDimensions();
  const frame = { width, height: height - HEADER_HEIGHT };
  // With a free height of 950 the picture gets 680, and 8 stay free on either side of it.
  const size = { width: width - 16, height: frame.height * PICTURE_HEIGHT };
  // Asks for the second face again, so a flipped flag on a card without one still shows the front.
  const isBack = flipped && hasSecondFace(card);
  // The back of a double-sided card belongs to the same card, so only the picture changes.
  // Otherwise the linked card takes over altogether, with its own name, drawn face and picture.
  const shown = isBack && !card.double_sided ? (card.linked_card ?? card) : card;
  const uri = isBack && card.double_sided ? backImageUri(card) : imageUri(shown);
  // Holds the address that has loaded and not just a yes or no. After a flip the addresses differ,
  // so the drawn face returns until the new picture is in.
  const [loaded, setLoaded] = useState<string>();
  // The drawn face takes the smaller of the full width and the width that fits the height, so it
  // never sticks out of the picture's area. The image lies over it from the start, as it has to be
  // there to load, and without an address the drawn face simply stays.
  return (
    <PanPinchView frame={frame} content={size} label={shown.name}>
      <View style={styles.picture}>
        {uri && loaded === uri ? null : (
          <DrawnCardFace card={shown} width={Math.min(size.width, size.height / CARD_RATIO)} />
        )}
        <Image
          source={uri}
          accessibilityLabel={shown.name}
          contentFit="contain"
          onLoad={() => setLoaded(uri)}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </PanPinchView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
