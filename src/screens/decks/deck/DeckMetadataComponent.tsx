/*
 * Lists the facts of a deck in lines of icon, title and text: a warning if there is a problem, the
 * card count, and the experience where it matters. The texts are built first, from the parsed deck
 * and the count of bonded cards, and MetadataLineComponent lays each of them out. A problem is
 * also announced, so that it doesn't reach only those who see the line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { problemReasonText, WarningIcon } from '@/components/decks/DeckProblemRow';
import { deckXpStrings } from '@/components/decks/xpStrings';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { DeckProblem } from '@/deck/validation';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

interface DeckMetadataProps {
  parsedDeck: ParsedDeck;
  /**
   * Counted by the caller; at 0 the part about bound cards is left out.
   */
  bondedCardCount: number;
  problem?: DeckProblem;
}

/** Whether the deck is legal, how many cards it has and what they cost. */
export function DeckMetadataComponent({ parsedDeck, bondedCardCount, problem }: DeckMetadataProps) {
  const { colors } = useStyle();
  const { colon } = useLanguage();
  const fault = problem ? problemReasonText(problem.reason) : '';
  // Title and reason are joined into one announcement, while the warning line shows them as two
  // texts.
  useAnnouncement(fault && `${translate`Deck is invalid`}${colon}${fault}`);
  const [experience, unspent] = deckXpStrings(parsedDeck, true);
  // A deck with changes shows its experience even at 0; one without changes shows it only above 0.
  const showXp = !!parsedDeck.changes || parsedDeck.experience > 0;
  const glyph = (name: string) => <AppIcon name={name} size={32} color={colors.M} />;
  return (
    <View>
      {problem ? (
        <MetadataLineComponent
          warning
          icon={<WarningIcon size={30} />}
          title={translate`Deck is invalid`}
          description={fault}
        />
      ) : null}
      <MetadataLineComponent
        icon={glyph('card-outline')}
        title={translate`Card count`}
        description={cardCountText(parsedDeck, bondedCardCount)}
        last={!showXp}
      />
      {showXp ? (
        <MetadataLineComponent
          last
          icon={glyph('xp')}
          title={translate`Experience`}
          description={unspent ? `${experience} · ${unspent}` : experience}
        />
      ) : null}
    </View>
  );
}

/** "30 · 33 total · 2 bound" */
function cardCountText({ normalCardCount, totalCardCount }: ParsedDeck, bondedCardCount: number): string {
  // The plural form follows the total, the only number here with a word after it.
  const total = translatePlural(
    pluralMessageId`${normalCardCount} · ${totalCardCount} total`,
    `${normalCardCount} · ${totalCardCount} total`,
    totalCardCount,
  );
  if (!bondedCardCount) return total;
  const bound = translatePlural(pluralMessageId`${bondedCardCount} bound`, `${bondedCardCount} bound`, bondedCardCount);
  return `${total} · ${bound}`;
}

interface MetadataLineProps {
  icon: ReactNode;
  title: string;
  description?: string;
  /**
   * Colours the title alone; the description keeps its usual style.
   */
  warning?: boolean;
  /**
   * Leaves out the rule below the line. The card count is last when no experience follows,
   * otherwise the experience is, so the list ends without a rule.
   */
  last?: boolean;
}

/**
 * The description is cut with an ellipsis after two lines, so a long reason may not be readable in
 * full here.
 */
function MetadataLineComponent({ icon, title, description, warning, last }: MetadataLineProps) {
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.line, borderStyle, !last && styles.rule]}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        <Text style={[typography.smallButtonLabel, warning && { color: colors.warnText }]}>{title}</Text>
        <Text numberOfLines={2} ellipsizeMode="tail" style={typography.small}>
          {description}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingVertical: xs, gap: s },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
