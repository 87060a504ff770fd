import { Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

export const missingCardText = (code: string) =>
  translate`Missing card #${code}. Please try updating cards from VodarozER in settings.`;

interface MissingCardsProps {
  codes: readonly string[];
  /** Those that the database has. */
  found?: readonly Card[];
}

/** Stands in a list for those that it has no row for, so that nobody takes them for lost. */
export function MissingCards({ codes, found = [] }: MissingCardsProps) {
  const { typography } = useStyle();
  return codes
    .filter((code) => !found.some((card) => card.code === code))
    .map((code) => (
      <Text key={code} style={[typography.small, typography.italic, { padding: s }]}>
        {missingCardText(code)}
      </Text>
    ));
}
