/*
 * Turns a card over at a given width; the height follows from CARD_RATIO, rounded to a whole
 * number, and without a card the face stays empty while the back can still show.
 */
import { CardBack } from '@/components/cardDetail/CardBack';
import { CardImage } from '@/components/cardDetail/CardImage';
import { FlipView } from '@/components/cardDetail/FlipView';
import type { Card } from '@/model/card';
import { CARD_RATIO } from '@/ui/style/device';

/** A player card, face down or face up. */
export function FlipCard({ card, faceUp, width }: { card?: Card; faceUp: boolean; width: number }) {
  return (
    <FlipView faceUp={faceUp} width={width} height={Math.round(width * CARD_RATIO)} back={<CardBack />}>
      {card ? <CardImage card={card} width={width} superCompact /> : null}
    </FlipView>
  );
}
