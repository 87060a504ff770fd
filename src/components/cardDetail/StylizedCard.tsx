/*
 * Draws an asset, event or skill as layers over a CardBackground. StylizedCard derives one unit
 * from the width and hands it to its parts, which hold their positions and sizes in frame units
 * and multiply by it. Later layers cover earlier ones, so the background comes first and the name
 * last. Skills get a level sign in the corner, the other types a cost and class discs. The
 * component is memoized on card and width, so a card changed in place would not be redrawn by its
 * parent.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { Card } from '@/model/card';
import { factionCode, factionCodes, realCost, skillCount } from '@/model/cardAccessors';
import { SKILLS } from '@/model/cardTerms';
import { AppIcon } from '@/ui/icons/AppIcon';
import { CardSymbolIcon } from '@/ui/icons/CardSymbolIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { CARD_COLORS, dark15, dark20, light20, light30, neutralLightText } from '@/ui/style/theme';
import { CardBackground, FRAME_HEIGHT, FRAME_WIDTH } from './CardBackground';
import { fontSizeToFit } from './fontSizeToFit';
import { slotNames } from './SlotIcon';

/** Classes whose symbol is broader or narrower than the others. */
const CLASS_ICON_SCALE: Readonly<Record<string, number>> = {
  guardian: 1.05,
  rogue: 0.95,
  mystic: 0.95,
  survivor: 0.92,
  neutral: 0.8,
};
/**
 * Classes without an entry keep their full size.
 */
const classIconScale = (code: string) => CLASS_ICON_SCALE[code] ?? 1;

interface FaceProps {
  card: Card;
  /** Points for one unit of the frame. */
  unit: number;
}

/** The face of an asset, event or skill, drawn from its data. Its proportions stay the same at every size. */
export const StylizedCard = memo(function StylizedCard({ card, width }: { card: Card; width: number }) {
  const { shadow, typography } = useStyle();
  // At twice FRAME_WIDTH a unit is 2 points, and the corner radius of 4 units becomes 8 points. A
  // part that left out the factor would stay the same size while the card grows.
  const unit = width / FRAME_WIDTH;
  const height = FRAME_HEIGHT * unit;
  // Any type other than asset and event is laid out as a skill, so callers must choose which types
  // to send here.
  const isSkill = card.type_code !== 'asset' && card.type_code !== 'event';
  return (
    <NamedPicture label={card.name} style={[{ width, height, borderRadius: 4 * unit }, shadow.medium]}>
      <CardBackground
        type={card.type_code}
        dual={!!card.faction2_code}
        faction={factionCode(card)}
        width={width}
        height={height}
      />
      <Label
        text={card.type_name}
        unit={unit}
        box={{ top: 1, left: 0, width: FRAME_WIDTH, height: 11 }}
        // between the signs in the corners
        room={40}
        capitals
        size={card.faction3_code ? 8.5 : 10}
        line={11}
        lines={1}
        style={typography.cardName}
      />
      {card.traits ? (
        <Label
          text={card.traits}
          unit={unit}
          box={{ top: isSkill ? 83.2 : 76.8, left: 9.6, width: 76.8, height: 38.4 }}
          size={9.6}
          line={12.8}
          lines={3}
          style={typography.boldItalic}
        />
      ) : null}
      {isSkill ? <SkillLevel card={card} unit={unit} /> : <CostAndClasses card={card} unit={unit} />}
      <SkillCircles card={card} unit={unit} />
      <SlotCircles card={card} unit={unit} />
      <Label
        text={card.name}
        unit={unit}
        box={{ top: 12.8, left: 19.2, width: 62.4, height: 57.6 }}
        size={11.2}
        line={12.8}
        lines={3}
        style={typography.cardName}
      />
    </NamedPicture>
  );
});

interface LabelProps {
  text: string;
  unit: number;
  /** In units, as all sizes here. */
  box: { top: number; left: number; width: number; height: number };
  /** The width that other signs leave to the text. */
  room?: number;
  capitals?: boolean;
  size: number;
  line: number;
  lines: number;
  style: TextStyle | TextStyle[];
}

/**
 * The font size is fitted in units and only then multiplied, so line breaks and proportions hold
 * at each width. The fit uses room, which may be narrower than the box: the type line is centred
 * over the full frame but has only 40 units to fill. System font scaling is off because the frame
 * would not follow it.
 */
function Label({ text, unit, box, room = box.width, capitals, size, line, lines, style }: LabelProps) {
  const place = { top: box.top * unit, left: box.left * unit, width: box.width * unit, height: box.height * unit };
  return (
    <View style={[styles.label, place]}>
      <Text
        allowFontScaling={false}
        numberOfLines={lines}
        ellipsizeMode="tail"
        style={[
          style,
          styles.text,
          capitals && styles.capitals,
          { fontSize: fontSizeToFit(text, size, room, capitals) * unit, lineHeight: line * unit },
        ]}
      >
        {text}
      </Text>
    </View>
  );
}

/**
 * Level 0 gives '0' and a missing level gives 'null'; both become the end of an icon name.
 */
const levelText = ({ xp }: Card) => `${xp ?? null}`;

/**
 * The class symbol is drawn first, then the frame's ground over part of it, then the level at the
 * very same place as that ground. The last two must keep equal position and size to stay aligned.
 */
function SkillLevel({ card, unit }: FaceProps) {
  const faction = factionCode(card);
  const radius = classRadius(card);
  const at = (top: number, left: number): ViewStyle => ({ position: 'absolute', top: top * unit, left: left * unit });
  return (
    <>
      <View style={at(4, 7)}>
        <AppIcon name={`class_${faction}`} size={radius * 1.75 * classIconScale(faction) * unit} color={light30} />
      </View>
      <View style={at(2, 3)}>
        <AppIcon name="s_frame_background" size={22 * unit} color={light30} />
      </View>
      <View style={at(2, 3)}>
        <AppIcon name={`s_level_${levelText(card)}`} size={22 * unit} color={neutralLightText} />
      </View>
    </>
  );
}

/**
 * Radius in units: 8 for one class, 6 for two and 8 × 0.75 × 0.8 = 4.8 for three, so that more
 * discs fit in the corner.
 */
const classRadius = ({ faction2_code, faction3_code }: Card) =>
  8 * (faction2_code ? 0.75 : 1) * (faction3_code ? 0.8 : 1);

/**
 * The cost box carries its own width and height because at level 0 no icon is drawn, and the
 * surrounding view, left with only an absolute child, would have no size to centre the cost in. A
 * cost of 10 or more is set at 85 percent, 9.18 units instead of 10.8, to make room for the second
 * digit.
 */
function CostAndClasses({ card, unit }: FaceProps) {
  const level = levelText(card);
  const radius = classRadius(card);
  const codes = factionCodes(card);
  return (
    <>
      <View style={{ position: 'absolute', top: 4.15 * unit, left: 4.3 * unit }}>
        {level === '0' ? null : <AppIcon name={`ae_level_${level}`} size={23.4 * unit} color={dark15} />}
        <View style={[styles.cost, { width: 24 * unit, height: 20.4 * unit }]}>
          <Text
            allowFontScaling={false}
            style={[styles.costText, { fontSize: 10.8 * ((card.cost ?? 0) >= 10 ? 0.85 : 1) * unit }]}
          >
            {realCost(card)}
          </Text>
        </View>
      </View>
      <View
        style={[
          styles.classes,
          { top: 4 * unit, right: (card.faction2_code ? 2 : 4) * unit, gap: (card.faction3_code ? 1 : 2) * unit },
        ]}
      >
        {codes.map((code) => (
          <Disc key={code} unit={unit} radius={radius} color={classColor(code)} raised>
            <AppIcon name={`class_${code}`} size={2 * radius * classIconScale(code) * unit} color={light30} />
          </Disc>
        ))}
      </View>
    </>
  );
}

/**
 * Checks for an own key, so a code that merely matches an inherited property name isn't looked up.
 * An unknown code gives undefined, and its disc has no ground colour.
 */
const classColor = (code: string) =>
  Object.hasOwn(CARD_COLORS, code) ? CARD_COLORS[code as keyof typeof CARD_COLORS].background : undefined;

interface DiscProps {
  unit: number;
  radius: number;
  color?: string;
  raised?: boolean;
  children: ReactNode;
}

function Disc({ unit, radius, color, raised, children }: DiscProps) {
  const { shadow } = useStyle();
  // The radius is in units, the side in points: radius 8 at a unit of 2 gives a disc 32 points
  // wide.
  const side = 2 * radius * unit;
  return (
    <View
      style={[
        styles.disc,
        { width: side, height: side, borderRadius: side / 2, backgroundColor: color },
        raised && shadow.medium,
      ]}
    >
      {children}
    </View>
  );
}

function SkillCircles({ card, unit }: FaceProps) {
  // Repeats each skill by its count: two of one and one of another give three discs, in the order
  // of SKILLS. The lower bound of 0 is needed because Array throws a RangeError for a negative
  // length.
  const icons = SKILLS.flatMap((skill) => Array<string>(Math.max(skillCount(card, skill), 0)).fill(skill));
  return (
    <View style={{ position: 'absolute', top: 28.16 * unit, left: 4 * unit, gap: 2 * unit }}>
      {icons.map((skill, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
        <Disc key={i} unit={unit} radius={7} color={light30}>
          <KelmoraIcon name={skill} size={12.6 * unit} color={dark15} />
        </Disc>
      ))}
    </View>
  );
}

function SlotCircles({ card, unit }: FaceProps) {
  // The name serves as React key and, in lower case with its first space replaced, as icon name:
  // 'Hand x2' becomes 'hand_x2_solid'.
  const slots = slotNames(card.real_slot);
  const several = slots.length > 1;
  // Edge distance, radius and gap in units. A single slot gets a disc 20 units wide, several get
  // 14 each and move closer to the corner.
  const [edge, radius, gap] = several ? [2, 7, 2] : [4, 10, 4];
  return (
    <View style={[styles.slots, { right: edge * unit, bottom: edge * unit, gap: gap * unit }]}>
      {slots.map((slot) => (
        <Disc key={slot} unit={unit} radius={radius} color={light20}>
          <CardSymbolIcon
            name={`${slot.toLowerCase().replace(' ', '_')}_solid`}
            size={2 * radius * unit}
            color={dark20}
          />
        </Disc>
      ))}
    </View>
  );
}

/**
 * The reversed row of classes starts at the right edge, so the first code sits in the corner and
 * further ones extend to the left.
 */
const styles = StyleSheet.create({
  label: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  // the card is the same in the dark theme
  text: { textAlign: 'center', color: COLORS.D30 },
  capitals: { textTransform: 'uppercase' },
  cost: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  costText: { fontFamily: 'cost', color: light30 },
  classes: { position: 'absolute', flexDirection: 'row-reverse' },
  disc: { alignItems: 'center', justifyContent: 'center' },
  slots: { position: 'absolute', flexDirection: 'row' },
});
