/*
 * Draws the title rows of a card list in one of four forms, tested in a fixed order: blank
 * placeholder, coloured super title, sub title, plain title. Their height comes from
 * cardSectionHeaderHeight, which is also handed out as computeHeight, so that a list can reckon
 * the places of its rows before they are drawn. SuperHeader takes over once there is an
 * investigator to give the colours.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { cardSectionHeaderHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';
import { factionColors } from './factionLook';
import type { CardSectionHeaderData } from './sectionHeader';

interface CardSectionHeaderProps {
  section: CardSectionHeaderData;
  /** Super titles stand in its colour. */
  investigator?: Card;
}

/** A title in a list of cards, exactly as high as `computeHeight` tells. */
export function CardSectionHeader({ section, investigator }: CardSectionHeaderProps) {
  const { backgroundStyle, borderStyle, colors, fontScale, typography } = useStyle();
  const height = cardSectionHeaderHeight(section, fontScale);
  if (section.placeholder) return <View style={[backgroundStyle, { height }]} />;
  if (section.superTitle) {
    // without its colour it stays empty, but the list has kept its place
    if (!investigator) return <View style={{ height }} />;
    return <SuperHeader section={section} investigator={investigator} height={height} />;
  }
  // An empty sub title falls back to the title. With title 'Asset' and subTitle 'Hand' only 'Hand'
  // is drawn, on L10 and with a line below it.
  const title = section.subTitle || section.title;
  if (!title) return null;
  const sub = !!section.subTitle;
  return (
    <View
      style={[styles.band, borderStyle, sub && styles.line, { height, backgroundColor: sub ? colors.L10 : colors.L20 }]}
    >
      <FittedText accessibilityRole="header" aria-level={2} style={[typography.subHeaderText, styles.title]}>
        {title}
      </FittedText>
      {sub && section.subTitleDetail ? (
        <Text numberOfLines={1} style={typography.subHeaderText}>
          {section.subTitleDetail}
        </Text>
      ) : null}
    </View>
  );
}
// Must stay the function that the drawing uses: with another formula the rows would not fit the
// places reckoned for them.
CardSectionHeader.computeHeight = cardSectionHeaderHeight;

/**
 * Required works on the outer props only: the investigator must be given, while fields of the
 * section may still be missing, hence the default icon.
 */
function SuperHeader({
  section: { superTitle, superTitleIcon = 'keyboard-arrow-right', onPress },
  investigator,
  height,
}: Required<CardSectionHeaderProps> & { height: number }) {
  const { colors, fontScale, typography } = useStyle();
  const faction = factionColors(investigator, colors);
  // The name 'deck' is looked up in AppIcon, any other, such as the default arrow, in
  // MaterialIcon.
  const Icon = superTitleIcon === 'deck' ? AppIcon : MaterialIcon;
  const style = [
    styles.band,
    styles.super,
    { height, backgroundColor: faction.background, borderColor: faction.border },
  ];
  const title = (
    <FittedText accessibilityRole="header" aria-level={2} style={[typography.large, typography.white, styles.title]}>
      {superTitle}
    </FittedText>
  );
  // Without an action the icon is left out too, so the band doesn't look as if it could be
  // pressed.
  if (!onPress) return <View style={style}>{title}</View>;
  return (
    <RippleTouchable rippleColor={faction.text} onPress={onPress} style={style}>
      {title}
      <Icon name={superTitleIcon} size={30 * fontScale} color="white" />
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  super: { borderBottomWidth: 1 },
  title: { flex: 1 },
});
