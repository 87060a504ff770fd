/*
 * Draws a substitute for a card's picture from the card's data. Assets, events and skills go to
 * StylizedCard; other cards get a plain rectangle in the colour of their faction, and the random
 * basic weakness gets one large symbol on such a rectangle. SimpleFace fills the rest from top to
 * bottom: symbols, name, then a body with skills at the left, slots at the right and an emblem in
 * the middle. The caller gives only the width; the height is CARD_RATIO times that.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { factionColors } from '@/components/cardList/factionLook';
import type { Card } from '@/model/card';
import { factionCode, skillCount } from '@/model/cardAccessors';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { BASIC_SKILLS, SKILLS } from '@/model/cardTerms';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { SlotIcon, slotNames } from './SlotIcon';
import { StylizedCard } from './StylizedCard';

interface DrawnCardFaceProps {
  card: Card;
  width: number;
}

const WHITE = '#FFF';

/** Stands in for the picture of a card. */
export function DrawnCardFace({ card, width }: DrawnCardFaceProps) {
  const { colors, shadow } = useStyle();
  // The code is tested before the type, so the random basic weakness gets its large symbol below
  // even if its type_code is one of these three.
  if (card.code !== RANDOM_BASIC_WEAKNESS && ['asset', 'event', 'skill'].includes(card.type_code)) {
    return <StylizedCard card={card} width={width} />;
  }
  return (
    <NamedPicture
      label={card.name}
      style={[
        styles.face,
        shadow.medium,
        { width, height: CARD_RATIO * width, backgroundColor: factionColors(card, colors).background },
      ]}
    >
      {card.code === RANDOM_BASIC_WEAKNESS ? (
        <View style={styles.middle}>
          <KelmoraIcon name="weakness" size={width / 1.4} color={WHITE} />
        </View>
      ) : (
        <SimpleFace card={card} width={width} />
      )}
    </NamedPicture>
  );
}

/** Up to this width names and symbols have the text's size; on wider cards they grow with the card. */
const TEXT_WIDTH = 200;

/** For cards without a frame of their own: name, symbols, and whose they are. */
function SimpleFace({ card, width }: DrawnCardFaceProps) {
  const { typography } = useStyle();
  // Never below 1: a card 150 wide keeps the normal text size, one 300 wide gets 1.5 times that.
  const enlarged = Math.max(1, width / TEXT_WIDTH);
  // Both numbers are needed for the multiplication below, which overrides the size of the style; a
  // style without them would give text of size 0.
  const { fontSize = 0, lineHeight = 0 } = typography.subHeaderText;
  const text = [
    typography.subHeaderText,
    typography.white,
    { fontSize: fontSize * enlarged, lineHeight: lineHeight * enlarged },
  ];
  const isInvestigator = card.type_code === 'investigator';
  // On a card 300 wide the emblem measures 100 for an investigator, whose skill numbers need room
  // beside it, and 150 for others.
  const emblem = width / (isInvestigator ? 3 : 2);
  // A weakness shows one symbol in place of its classes. Absent second and third classes stay in
  // the list as empty entries and are skipped when drawn. The name is also the React key, so the
  // entries must differ.
  const symbols =
    card.subtype_code === 'weakness' ? ['weakness'] : [card.faction_code, card.faction2_code, card.faction3_code];
  return (
    <>
      <View style={styles.classes}>
        {symbols.map((name) =>
          name ? <KelmoraIcon key={name} name={name} size={24 * enlarged} color={WHITE} /> : null,
        )}
      </View>
      <Text numberOfLines={2} ellipsizeMode="tail" style={text}>
        {card.renderName}
      </Text>
      <View style={styles.body}>
        {/* beside the skills: above them a small card has no room left, and it would cover the name */}
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          {card.encounter_code ? (
            <EncounterIcon encounter_code={card.encounter_code} size={emblem} color={WHITE} />
          ) : isInvestigator ? (
            <KelmoraIcon name={factionCode(card)} size={emblem} color={WHITE} />
          ) : null}
        </View>
        <View>
          {isInvestigator ? (
            <SkillValues card={card} text={text} iconSize={16 * enlarged} />
          ) : (
            SKILLS.map((skill) => <SkillIcons key={skill} skill={skill} count={skillCount(card, skill)} />)
          )}
        </View>
        <View style={styles.slots}>
          {slotNames(card.real_slot).map((slot) => (
            <SlotIcon key={slot} slot={slot} size="small" />
          ))}
        </View>
      </View>
    </>
  );
}

/** An investigator's skills are numbers, too high to be drawn one by one. */
function SkillValues({ card, text, iconSize }: { card: Card; text: StyleProp<TextStyle>; iconSize: number }) {
  // The caller has already put the card's enlargement into iconSize; the font scale is applied
  // here, so callers must not include it.
  const { fontScale } = useStyle();
  return BASIC_SKILLS.map((skill) => (
    <View key={skill} style={styles.value}>
      <Text style={text}>{skillCount(card, skill)}</Text>
      <KelmoraIcon name={skill} size={iconSize * fontScale} color={WHITE} />
    </View>
  ));
}

/** One below the other. */
function SkillIcons({ skill, count }: { skill: string; count: number }) {
  // A count of 3 gives three icons, a count of zero or less gives none. Unlike the numbers of an
  // investigator, these icons don't grow with the card.
  const { fontScale } = useStyle();
  return Array.from({ length: Math.max(count, 0) }, (_, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
    <View key={i} style={styles.skill}>
      <KelmoraIcon name={skill} size={16 * fontScale} color={WHITE} />
    </View>
  ));
}

/**
 * The minHeight of classes keeps that row in place when no symbol is drawn, so the name starts at
 * the same height. The body takes what height is left and lines its columns up at the bottom.
 */
const styles = StyleSheet.create({
  face: { borderRadius: 8, padding: s },
  classes: { flexDirection: 'row', justifyContent: 'flex-end', minHeight: 24 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  slots: { flexDirection: 'row' },
  skill: { marginBottom: xs / 2 },
  value: { flexDirection: 'row', alignItems: 'center', gap: xs },
});
