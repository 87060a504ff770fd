/*
 * Draws rows of values for a card: skills for an investigator, health and sanity, or the fight,
 * health and evade of an enemy with the harm it deals. Skill and enemy values sit in a shared
 * block that pairs the drawn content with a label for screen readers. The label is built from the
 * same value that is drawn, so a change to one has to be made in the other. Health and sanity go
 * to an icon component of their own instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { enemyEvade, enemyFight, enemyHealth, skillCount } from '@/model/cardAccessors';
import { BASIC_SKILLS } from '@/model/cardTerms';
import { useLanguage } from '@/state/settings/LanguageContext';
import { HealthSanityIcon as PlainHealthSanityIcon } from '@/ui/icons/HealthSanityIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { s, spacingStyles, xs } from '@/ui/style/space';
import { HealthSanityIcon } from './HealthSanityIcon';
import { SkillIcon } from './SkillIcon';
import { skillLabel } from './skillLabel';

/** The printed values of investigators, assets and enemies, drawn with the game's symbols. */

interface StatBlockProps {
  /**
   * What a screen reader says for the whole block, so it has to cover the number and the symbol.
   */
  label: string;
  style?: ViewStyle;
  children: ReactNode;
}

/** Below this width of the window, four blocks beside a portrait need each other's space. */
const NARROW = 400;

/**
 * The caller's style comes last and wins over the padding and ground set here. A window 399 wide
 * gets the narrow padding, one 400 wide the normal one.
 */
function StatBlock({ label, style, children }: StatBlockProps) {
  const { colors, width } = useStyle();
  return (
    <NamedPicture
      label={label}
      style={[styles.block, width < NARROW && styles.narrow, { backgroundColor: colors.L20 }, style]}
    >
      {children}
    </NamedPicture>
  );
}

export function InvestigatorStatLine({ investigator }: { investigator: Card }) {
  const { typography } = useStyle();
  return (
    <View style={[styles.row, spacingStyles.marginBottomS]}>
      {BASIC_SKILLS.map((skill) => {
        // Read once for both the label and the number, so that they can't differ.
        const value = skillCount(investigator, skill);
        return (
          <StatBlock key={skill} label={skillLabel(skill, value)}>
            <Text style={typography.mediumGameFont}>{value}</Text>
            <SkillIcon skill={skill} size={26} />
          </StatBlock>
        );
      })}
    </View>
  );
}

/** Of an investigator or an asset. */
export function HealthSanityLine({ investigator }: { investigator: Card }) {
  // Either value may be undefined and is handed on as it is; the per-investigator mark concerns
  // health alone.
  const { health, sanity, health_per_investigator } = investigator;
  return (
    <View style={[styles.row, styles.small]}>
      <HealthSanityIcon type="health" count={health} perInvestigator={health_per_investigator} />
      <HealthSanityIcon type="sanity" count={sanity} />
    </View>
  );
}

/**
 * Repeats a single symbol, unlike the HealthSanityIcon of this folder, which takes the count
 * itself. A count of 2 gives two icons; zero or less gives none.
 */
const icons = (type: 'health' | 'sanity', count: number) =>
  Array.from({ length: Math.max(count, 0) }, (_, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
    <PlainHealthSanityIcon key={i} type={type} />
  ));

export function EnemyStatLine({ enemy }: { enemy: Card }) {
  const { colors, typography } = useStyle();
  const { colon } = useLanguage();
  // Taken through accessors rather than from the card's fields, and used for both text and labels.
  const [fight, health, evade] = [enemyFight(enemy), enemyHealth(enemy), enemyEvade(enemy)];
  // An enemy without these fields counts as dealing 0, so the comparisons and icon counts below
  // get a number.
  const { enemy_damage: damage = 0, enemy_horror: horror = 0, health_per_investigator } = enemy;
  // Label of the row of harm icons. Damage 2 and horror 0 leave just the damage part, with the
  // language's own colon before the 2. If neither is above 0 the label is empty, and the whole row
  // is left out below.
  const harm = [
    damage > 0 && `${translate`Damage`}${colon}${damage}.`,
    horror > 0 && `${translate`Horror`}${colon}${horror}.`,
  ]
    .filter(Boolean)
    .join(' ');
  return (
    <View>
      <View style={styles.row}>
        <StatBlock label={translate`Fight: ${fight}`} style={styles.spaced}>
          <SkillIcon skill="combat" size={24} />
          <Text style={typography.mediumGameFont}>{fight}</Text>
        </StatBlock>
        <StatBlock
          label={health_per_investigator ? translate`Health: ${health} per investigator` : translate`Health: ${health}`}
        >
          <Text style={typography.mediumGameFont}>{health}</Text>
          {health_per_investigator ? (
            <KelmoraIcon name="per_investigator" size={22} color={colors.darkText} style={styles.perInvestigator} />
          ) : null}
        </StatBlock>
        <StatBlock label={translate`Evade: ${evade}`} style={styles.spaced}>
          <Text style={typography.mediumGameFont}>{evade}</Text>
          <SkillIcon skill="agility" size={24} />
        </StatBlock>
      </View>
      {harm ? (
        <NamedPicture label={harm} style={[styles.row, styles.harm]}>
          {icons('health', damage)}
          {icons('sanity', horror)}
        </NamedPicture>
      ) : null}
    </View>
  );
}

/**
 * Rows wrap, so blocks that don't fit move to the next line instead of being squeezed.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-start', gap: xs },
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    paddingHorizontal: s,
  },
  narrow: { paddingHorizontal: xs },
  spaced: { gap: s },
  small: { marginBottom: xs, marginRight: xs },
  perInvestigator: { marginLeft: 4, marginBottom: 4 },
  harm: { marginTop: xs },
});
