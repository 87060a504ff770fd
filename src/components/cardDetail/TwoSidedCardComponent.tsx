import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { factionColors } from '@/components/cardList/factionLook';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { CardDetailHeader } from './CardDetailHeader';
import { CardFooterButton } from './CardFooterButton';
import { CardFooterInfo } from './CardFooterInfo';
import { CardFront } from './CardFront';
import { TypeAndTraits } from './CardMetadata';
import { GameTextBlock } from './GameTextBlock';
import { backPart, isBackFirst, isFlavorFirst, isFrontHidden, sharesHeader } from './sides';

interface TwoSidedCardProps {
  /** The screen that opens questions, taboo lists and pictures; without it those presses do nothing. */
  componentId?: ComponentId;
  card: Card;
  /** Gives the back its name and texts. */
  backCard?: Card;
  /** The card is shown as another card's other side. */
  linked?: boolean;
  /** Another card stands before it and carries the footer. */
  notFirst?: boolean;
  /** Without footer and notices. */
  simple?: boolean;
  width: number;
  /** Sides that wait for a press are open from the start. */
  showBack?: boolean;
  noImage?: boolean;
}

/** A card as players read it, one block for each side. */
export const TwoSidedCardComponent = memo(function TwoSidedCardComponent(props: TwoSidedCardProps) {
  const { card, linked = false, notFirst = false, showBack = false } = props;
  const [revealed, setRevealed] = useState(showBack);
  const reveal = () => setRevealed(true);
  const backFirst = isBackFirst(card, linked);
  const front = isFrontHidden(card, linked, revealed) ? (
    <ShowBackButton onPress={reveal} />
  ) : (
    <FrontSide {...props} first={!backFirst} footer={!backFirst && !notFirst} />
  );
  const back = (
    <Back {...props} first={backFirst} footer={backFirst && !notFirst} revealed={revealed} reveal={reveal} />
  );
  return (
    <View>
      {backFirst ? back : front}
      {backFirst ? front : back}
    </View>
  );
});

const ShowBackButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.hidden}>
    <KelmoraButton title={translate`Show back`} icon="expand" onPress={onPress} />
  </View>
);

interface SideProps extends TwoSidedCardProps {
  /** It is the upper side. */
  first: boolean;
  footer: boolean;
}

function FrontSide({ componentId, card, linked, simple = false, noImage = false, width, first, footer }: SideProps) {
  // under a card of its own, the name wouldn't be seen anywhere else
  const continued = !first && !card.linked_card && sharesHeader(card, card.back_name);
  return (
    <Side
      card={card}
      width={width}
      header={continued ? undefined : <CardDetailHeader card={card} width={headerWidth(width)} linked={linked} />}
      strip={footer && !simple ? <FooterStrip componentId={componentId} card={card} /> : undefined}
    >
      <CardFront componentId={componentId} card={card} simple={simple} noImage={noImage} />
      {footer && !simple ? <CardFooterInfo card={card} /> : null}
    </Side>
  );
}

function Back(props: SideProps & { revealed: boolean; reveal: () => void }) {
  const { card, linked = false, footer, revealed } = props;
  switch (backPart(card, linked, revealed)) {
    case 'card':
      return card.linked_card ? (
        <TwoSidedCardComponent
          componentId={props.componentId}
          card={card.linked_card}
          linked
          notFirst={!footer}
          simple={props.simple}
          width={props.width}
          showBack={props.showBack}
        />
      ) : null;
    case 'hidden':
      return <ShowBackButton onPress={props.reveal} />;
    case 'text':
      return <BackSide {...props} />;
    case 'none':
      return null;
  }
}

function BackSide({ componentId, card, backCard = card, linked, width, first, footer }: SideProps) {
  const continued = !first && sharesHeader(card, backCard.back_name);
  const flavor = backCard.back_flavor ? <CardFlavorTextComponent text={backCard.back_flavor} /> : null;
  return (
    <Side
      card={card}
      width={width}
      header={continued ? undefined : <CardDetailHeader card={card} width={headerWidth(width)} back linked={linked} />}
      strip={footer ? <FooterStrip componentId={componentId} card={card} /> : undefined}
    >
      {card.type_code === 'investigator' ? null : <TypeAndTraits card={card} />}
      {isFlavorFirst(card) ? flavor : null}
      {backCard.back_text ? (
        <GameTextBlock>
          <CardTextComponent text={backCard.back_text} />
        </GameTextBlock>
      ) : null}
      {isFlavorFirst(card) ? null : flavor}
      {footer ? <CardFooterInfo card={card} /> : null}
    </Side>
  );
}

const headerWidth = (width: number) => width - 2 * s;

interface FrameProps {
  card: Card;
  width: number;
  /** Without it the side goes on where the one before ended. */
  header?: ReactNode;
  /** Below the text, part of the card. */
  strip?: ReactNode;
  children: ReactNode;
}

/** One side's frame in the colour of the card's class. */
function Side({ card, width, header, strip, children }: FrameProps) {
  const { backgroundStyle, colors, shadow } = useStyle();
  return (
    <View style={[styles.row, { width }]}>
      <View
        style={[
          styles.box,
          !!header && styles.underHeader,
          shadow.large,
          { borderColor: factionColors(card, colors).background },
        ]}
      >
        {header}
        <View style={[styles.body, !!header && backgroundStyle, !strip && styles.rounded]}>{children}</View>
        {strip}
      </View>
    </View>
  );
}

/** Fan-made cards aren't on the deck website, so there are no questions on them. */
function FooterStrip({ componentId, card }: { componentId?: ComponentId; card: Card }) {
  if (custom(card)) return null;
  const open = (name: 'Card.Faq' | 'Card.Taboo', title: string, subtitle: string) => () => {
    if (componentId) {
      shell.push(componentId, name, { id: card.code }, { topBar: { title, subtitle, backTitle: translate`Back` } });
    }
  };
  return (
    <CardFooterButton
      onPressFaq={open('Card.Faq', translate`FAQ`, card.name)}
      onPressTaboo={card.taboo_set_id === undefined ? undefined : open('Card.Taboo', card.name, 'Taboos')}
    />
  );
}

const styles = StyleSheet.create({
  row: { padding: s, alignItems: 'center' },
  // as wide as the side that it stands for
  hidden: { width: '100%' },
  box: { width: '100%', borderWidth: 1, borderRadius: 8 },
  underHeader: { borderTopWidth: 0 },
  body: { padding: s, gap: xs },
  rounded: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
});
