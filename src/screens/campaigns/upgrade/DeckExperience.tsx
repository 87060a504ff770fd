/*
 * Puts a deck's experience into one line of text, with an inline spinner for as long as the parsed
 * deck is not there.
 */
import { StyleSheet, Text } from 'react-native';
import { useParsedVersion } from '@/components/campaigns/useParsedVersion';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { LatestDeckModel } from '@/model/views';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

/**
 * An xp of 3 with an adjustment of 1 gives 4, and missing values count as 0. A sum of zero or
 * less, which a negative adjustment can cause, falls back to the total in experience.
 */
export function experienceLine({ deck, spentXp, experience }: Pick<ParsedDeck, 'deck' | 'spentXp' | 'experience'>) {
  const xp = (deck?.xp ?? 0) + (deck?.xp_adjustment ?? 0);
  if (xp <= 0) return translate`${experience} total`;
  return spentXp > 0
    ? translate`${xp} available experience, (${spentXp} spent)`
    : translate`${xp} available experience`;
}

export function DeckExperience({ deck }: { deck: LatestDeckModel }) {
  const { typography } = useStyle();
  const parsed = useParsedVersion(deck);
  return parsed ? (
    <Text style={[typography.text, styles.line]}>{experienceLine(parsed)}</Text>
  ) : (
    <LoadingSpinner inline />
  );
}

const styles = StyleSheet.create({ line: { padding: s } });
