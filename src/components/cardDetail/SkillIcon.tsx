/*
 * Draws a skill symbol from two glyphs laid exactly over each other: the inverted one in white
 * below, the normal one in the skill's colour, or black, above.
 */
import { StyleSheet, View } from 'react-native';
import type { Skill } from '@/model/cardTerms';
import { CardSymbolIcon } from '@/ui/icons/CardSymbolIcon';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';

interface SkillIconProps {
  skill: Skill;
  /** Grows with the text. */
  size: number;
  /** Weaknesses have black icons. */
  weakness?: boolean;
}

export function SkillIcon({ skill, size, weakness }: SkillIconProps) {
  const { colors, fontScale } = useStyle();
  // The box needs this explicit size because both glyphs are positioned absolutely and give it
  // none.
  const side = fontScale * size;
  return (
    <View style={[{ width: side, height: side }, ownColors]}>
      <CardSymbolIcon name={`skill_${skill}_inverted`} size={side} color="#FFF" style={styles.layer} />
      <CardSymbolIcon
        name={`skill_${skill}`}
        size={side}
        color={weakness ? '#000000' : colors.skill[skill].icon}
        style={styles.layer}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', top: 1, left: 0 } });
