/*
 * Shows a card's name in its class colour and, if there is anything to show, a second line of
 * small marks followed by a subname. The marks are collected as a list of elements by a hook,
 * which lets the block leave out the second line when the list and the subname are both empty.
 * Each mark decides for itself how to draw its part, and sizes follow the user's font scale.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { custom, factionCode, factionCodes, skillCount } from '@/model/cardAccessors';
import { SKILLS } from '@/model/cardTerms';
import { useSettingValue } from '@/state/settings/settings';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { colorsOfFaction, factionColors } from './factionLook';

interface CardNameBlockProps {
  card: Card;
  /**
   * Strikes the name through.
   */
  invalid?: boolean;
  /**
   * Takes the place of the card's subname.
   */
  description?: string;
}

/** The name of a card, and below it what matters when building a deck. Both are one line, so that the row keeps its height. */
export const CardNameBlock = memo(function CardNameBlock({ card, invalid, description }: CardNameBlockProps) {
  const { colors, typography } = useStyle();
  const marks = useMarks(card);
  // Only a missing description falls back to the subname; an empty string hides it.
  const subname = description ?? card.renderSubname;
  return (
    <View style={styles.block}>
      <Text
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[typography.cardName, { color: factionColors(card, colors).text }, invalid && typography.strike]}
      >
        {card.renderName}
        {custom(card) ? (
          <>
            {'  '}
            <EncounterIcon encounter_code={card.pack_code} size={18} color={colors.L10} />
          </>
        ) : null}
      </Text>
      {marks.length || subname ? (
        <View style={styles.line}>
          {marks}
          {subname ? (
            <Text numberOfLines={1} ellipsizeMode="clip" style={[typography.cardTraits, styles.subname]}>
              {subname}
            </Text>
          ) : null}
        </View>
      ) : null}
    </View>
  );
});

/** Classes, skill icons, changes by the taboo list, and whether it is the card of a parallel investigator. */
function useMarks(card: Card) {
  // Hooks run here, so this has to be called on every render of the block, before any return.
  const { fontScale } = useStyle();
  const colorblind = useSettingValue('colorblind');
  const { type_code, taboo_set_id, taboo_placeholder, extra_xp } = card;
  // With the colorblind setting the class is also told by its symbol, not just by the name's
  // colour. Skills are left out, as their badge already carries the class symbol.
  const namesClass = colorblind && factionCode(card) !== 'mythos' && !['investigator', 'skill'].includes(type_code);
  const marks = [];
  if (card.faction2_code || namesClass) marks.push(<ClassIcons key="classes" card={card} size={16 * fontScale} />);
  // A printed 0 counts as present here, so the mark is added even if it then draws nothing.
  if (type_code !== 'investigator' && SKILLS.some((skill) => card[`skill_${skill}`] !== undefined)) {
    marks.push(<SkillIcons key="skills" card={card} size={16 * fontScale} />);
  }
  // A set id of 0 or none gives no mark. A negative id still shows the change in experience, but
  // without the tablet.
  if (taboo_set_id && !taboo_placeholder) {
    marks.push(<TabooMark key="taboo" extraXp={extra_xp ?? 0} listed={taboo_set_id > 0} />);
  }
  if (card.advanced) marks.push(<ParallelMark key="parallel" />);
  return marks;
}

function ClassIcons({ card, size }: { card: Card; size: number }) {
  const { colors } = useStyle();
  // The code is the key, so a card's classes have to differ from each other.
  return (
    <View style={styles.marks}>
      {factionCodes(card).map((code) => (
        <KelmoraIcon key={code} name={code} size={size} color={colorsOfFaction(code, colors).text} />
      ))}
    </View>
  );
}

function SkillIcons({ card, size }: { card: Card; size: number }) {
  const { colors } = useStyle();
  // One entry for each icon: combat 2 and agility 1 give combat, combat, agility. The lower bound
  // of 0 is needed because Array throws on a negative length.
  const icons = SKILLS.flatMap((skill) => Array<string>(Math.max(skillCount(card, skill), 0)).fill(skill));
  if (!icons.length) return null;
  return (
    <View style={styles.marks}>
      {icons.map((skill, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
        <KelmoraIcon key={index} name={skill} size={size} color={colors.lightText} />
      ))}
    </View>
  );
}

function TabooMark({ extraXp, listed }: { extraXp: number; listed: boolean }) {
  const { colors, fontScale, typography } = useStyle();
  return (
    <View style={styles.marks}>
      {extraXp ? (
        <Text numberOfLines={1} ellipsizeMode="clip" style={[typography.small, { color: colors.taboo }]}>
          {(extraXp > 0 ? '•' : '-').repeat(Math.abs(extraXp))}
        </Text>
      ) : null}
      {listed ? <KelmoraIcon name="tablet" size={14 * fontScale} color={colors.taboo} /> : null}
    </View>
  );
}

/**
 * The icon has no text beside it, so its label is what a screen reader has to go by.
 */
function ParallelMark() {
  const { colors, fontScale } = useStyle();
  return (
    <View style={styles.marks}>
      <AppIcon name="parallel" size={18 * fontScale} color={colors.darkText} accessibilityLabel={translate`Parallel`} />
    </View>
  );
}

/**
 * minWidth 0 lets the block get narrower than its name, so that a long name is cut off with an
 * ellipsis. The subname takes the width that the marks leave.
 */
const styles = StyleSheet.create({
  block: { flex: 1, minWidth: 0, paddingRight: s },
  line: { flexDirection: 'row', alignItems: 'center' },
  marks: { flexDirection: 'row', alignItems: 'center', gap: 2, marginRight: xs },
  subname: { flex: 1 },
});
