/*
 * Writes the facts at the top of a card: its type and traits, its skill values or test icons, its
 * health and sanity, and the numbers that matter in play. CardMetadata gathers the first groups,
 * and CardStats adds doom, clues, shroud or enemy values by type. TypeAndTraits stands apart so
 * that a back can show it without the rest.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isWeakness } from '@/components/cardList/factionLook';
import { translate, translateParts } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { skillCount } from '@/model/cardAccessors';
import { SKILLS } from '@/model/cardTerms';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles, xs } from '@/ui/style/space';
import { SkillIcon } from './SkillIcon';
import { skillLabel } from './skillLabel';
import { EnemyStatLine, HealthSanityLine, InvestigatorStatLine } from './statLines';

const isInvestigator = ({ type_code }: Card) => type_code === 'investigator';

/** "Asset · Item · Hand" */
function typeLine(card: Card): string {
  // An empty string makes TypeAndTraits leave out the line; investigators get none, nor do cards
  // without both type and subtype names.
  if (isInvestigator(card) || !(card.type_name || card.subtype_name)) return '';
  // Acts and agendas carry their stage behind the type, as in "Act 2". A stage of 0 would count
  // too, since the check is for undefined.
  const hasStage = ['act', 'agenda'].includes(card.type_code) && card.stage !== undefined;
  const type = hasStage ? `${card.type_name} ${card.stage}` : card.type_name;
  return [type, card.subtype_name, card.slot].filter(Boolean).join(' · ');
}

/** What kind of card it is; both sides have it. */
export const TypeAndTraits = memo(function TypeAndTraits({ card }: { card: Card }) {
  const { typography } = useStyle();
  const type = typeLine(card);
  return (
    <>
      {type ? <Text style={[typography.small, typography.bold]}>{type}</Text> : null}
      {card.traits ? (
        <Text numberOfLines={2} ellipsizeMode="tail" style={[typography.small, typography.boldItalic]}>
          {card.traits}
        </Text>
      ) : null}
    </>
  );
});

export const CardMetadata = memo(function CardMetadata({ card }: { card: Card }) {
  // Investigators always get the line, assets when health or sanity is set and not 0.
  const hasHealth = isInvestigator(card) || (card.type_code === 'asset' && !!(card.health || card.sanity));
  return (
    <View style={styles.metadata}>
      <TypeAndTraits card={card} />
      {isInvestigator(card) ? <InvestigatorStatLine investigator={card} /> : <TestIcons card={card} />}
      {hasHealth ? <HealthSanityLine investigator={card} /> : null}
    </View>
  );
});

function TestIcons({ card }: { card: Card }) {
  const { colors } = useStyle();
  // Each skill is repeated as often as the card has it: two of one and one of another make three
  // tiles, in the order of SKILLS. Negative counts are raised to 0, because Array throws on a
  // negative length.
  const icons = SKILLS.flatMap((skill) => Array<typeof skill>(Math.max(skillCount(card, skill), 0)).fill(skill));
  if (!icons.length) return null;
  const counts = SKILLS.map((skill) => skillLabel(skill, skillCount(card, skill))).join();
  return (
    <NamedPicture label={translate`Test Icons: ${counts}`} style={styles.icons}>
      {icons.map((skill, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
        <View key={i} style={[styles.tile, { backgroundColor: colors.L20 }]}>
          <SkillIcon skill={skill} size={24} weakness={isWeakness(card)} />
        </View>
      ))}
    </NamedPicture>
  );
}

/** Values that the scenario sets are stored as negative numbers. */
function numberText(value: number | undefined): string {
  // A missing value gives "-", -2 gives "X" and 0 stays "0".
  if (value === undefined) return '-';
  return value < 0 ? 'X' : `${value}`;
}

/** What players count on the card while it is in play. */
export const CardStats = memo(function CardStats({ card }: { card: Card }) {
  const { colors, typography } = useStyle();
  // The icon follows the number when clues grow with the count of investigators. Values that read
  // "-", "X" or "0" go without it, as does a fixed number.
  const perInvestigatorClues =
    (card.clues ?? 0) > 0 && !card.clues_fixed ? (
      <KelmoraIcon key="icon" name="per_investigator" size={12} color={colors.darkText} />
    ) : null;
  const clues = numberText(card.clues);
  switch (card.type_code) {
    case 'agenda': {
      const doom = numberText(card.doom);
      return <Text style={typography.small}>{translate`Doom: ${doom}`}</Text>;
    }
    // An act without a positive clue count shows nothing, whereas a location writes its line even
    // when its values are missing, with "-" in their place.
    case 'act':
      return (card.clues ?? 0) > 0 ? (
        <Text style={typography.small}>{translateParts`Clues: ${clues}${perInvestigatorClues}`}</Text>
      ) : null;
    case 'location': {
      const shroud = numberText(card.shroud);
      return (
        <Text style={typography.small}>
          {translateParts`Shroud: ${shroud}. Clues: ${clues}${perInvestigatorClues}.`}
        </Text>
      );
    }
    case 'enemy':
      return (
        <View style={spacingStyles.marginTopXs}>
          <EnemyStatLine enemy={card} />
        </View>
      );
    default:
      return null;
  }
});

const styles = StyleSheet.create({
  metadata: { gap: xs },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: xs },
  tile: { padding: 4, borderRadius: 8 },
});
