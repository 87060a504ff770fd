import { Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

/** Stands for a list with nothing to choose, or with nothing chosen. */
export function NoneRow() {
  const { typography } = useStyle();
  return <Text style={[typography.text, typography.italic, { padding: s }]}>{translate`None`}</Text>;
}
