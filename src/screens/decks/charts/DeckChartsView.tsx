/*
 * Shows three bar charts for a parsed deck in a page that wraps to the available width. Each chart
 * component turns its part of the deck into bars with a colour, a tick and a spoken label, and
 * BarChart does the drawing. The bars for costs and classes are selected in chartBars, while the
 * skill chart keeps a bar for each skill, even at 0.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { skillLabel } from '@/components/cardDetail/skillLabel';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import { SKILLS } from '@/model/cardTerms';
import { factionCodeToName } from '@/model/symbolNames';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { BarChart } from './BarChart';
import { costBars, factionBars } from './chartBars';

/** The screen "Deck.Charts": the skill icons, costs and classes of a deck's cards. */
export function DeckChartsView({ parsedDeck }: PropsOf<'Deck.Charts'>) {
  const { backgroundStyle } = useStyle();
  // The tab index lets the page take keyboard focus, so that it can be scrolled without a pointer.
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page} tabIndex={0}>
      <SkillIconChart parsedDeck={parsedDeck} />
      <CostChart parsedDeck={parsedDeck} />
      <FactionChart parsedDeck={parsedDeck} />
    </ScrollView>
  );
}

interface ChartProps {
  parsedDeck: ParsedDeck;
}

function SkillIconChart({ parsedDeck: { skillIconCounts } }: ChartProps) {
  const { colors } = useStyle();
  const bars = SKILLS.map((skill) => {
    const color = colors.skill[skill].icon;
    const value = skillIconCounts[skill];
    return {
      id: skill,
      value,
      color,
      label: skillLabel(skill, value),
      tick: <ChartIconComponent name={skill} color={color} />,
    };
  });
  return <BarChart title={translate`Skill Icons`} bars={bars} />;
}

function CostChart({ parsedDeck }: ChartProps) {
  const { colors, darkMode, typography } = useStyle();
  // The cost text can serve as the id because each cost occurs once, with "X" and "-" distinct
  // from the numbers. Five cards of cost 2 are read out as "Cost: 2 (5)" in English.
  const bars = costBars(parsedDeck).map(({ cost, value }) => ({
    id: cost,
    value,
    color: darkMode ? colors.L10 : '#444444',
    label: `${translate`Cost: ${cost}`} (${value})`,
    tick: <Text style={[typography.large, typography.regular, typography.center]}>{cost}</Text>,
  }));
  return <BarChart title={translate`Card Costs`} bars={bars} />;
}

function FactionChart({ parsedDeck }: ChartProps) {
  const { colors, darkMode } = useStyle();
  const { colon } = useLanguage();
  const dualColor = colors.faction.dual.background;
  const bars = factionBars(parsedDeck).map(({ faction, dual, count }) => {
    // The class's text colour is for the icon below; the bar itself uses the background colour.
    const { text } = colors.faction[faction];
    // the neutral grey hardly shows on the dark ground
    const background = darkMode && faction === 'neutral' ? colors.L10 : colors.faction[faction].background;
    // Cards shared with other classes form the foot. With dual 1 and count 5 the bar is 6 high in
    // the class colour, over a foot of 1. With dual 2 and count 0 the whole bar takes the dual
    // colour and has no foot, since a foot as high as its bar would repeat the same number.
    return {
      id: faction,
      value: dual + count,
      color: count ? background : dualColor,
      foot: count && dual ? { value: dual, color: dualColor } : undefined,
      label: `${factionCodeToName(faction, faction)}${colon}${dual + count}`,
      tick: <ChartIconComponent name={faction} color={text} />,
    };
  });
  // A deck without any class counts gets no chart here, rather than a title over an empty row.
  return bars.length ? <BarChart title={translate`Card Factions`} bars={bars} /> : null;
}

const ChartIconComponent = ({ name, color }: { name: string; color: string }) => (
  <KelmoraIcon name={name} size={32} color={color} style={styles.symbol} />
);

const styles = StyleSheet.create({
  page: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: m,
    padding: s,
    paddingBottom: m,
  },
  symbol: { textAlign: 'center' },
});
