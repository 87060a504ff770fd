/*
 * Lays out the symbol of the cycle beside a column with the name, a thin rule and the line of the
 * difficulty. It keeps no state: everything comes from the props, and the colours from the current
 * style.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { difficultyString } from '@/model/catalogue';
import type { CampaignDifficulty } from '@/model/cycles';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';

interface CampaignSummaryHeaderProps {
  name?: string;
  cycle: string;
  /**
   * Without one its text is still rendered, only empty. The line spreads its children apart, so
   * `buttons` as a lone child would move to the left end.
   */
  difficulty?: CampaignDifficulty;
  /** At the right end of the difficulty's line. */
  buttons?: ReactNode;
}

/** The head of a campaign's screen: symbol, name and difficulty. */
export function CampaignSummaryHeader({ name, cycle, difficulty, buttons }: CampaignSummaryHeaderProps) {
  const { colors, typography } = useStyle();
  return (
    <View style={styles.header}>
      <EncounterIcon encounter_code={cycle} size={60} color={colors.M} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" aria-level={2} style={typography.cardName}>
          {name}
        </Text>
        <View style={[styles.rule, { backgroundColor: colors.L10 }]} />
        <View style={styles.line}>
          <Text style={[typography.smallLabel, typography.italic]}>
            {difficulty ? difficultyString(difficulty) : ''}
          </Text>
          {buttons}
        </View>
      </View>
    </View>
  );
}

/**
 * `texts` takes the width that the symbol leaves, so a long name wraps instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: m, paddingVertical: 24, paddingHorizontal: s },
  texts: { flex: 1, gap: xs },
  rule: { height: 1 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
