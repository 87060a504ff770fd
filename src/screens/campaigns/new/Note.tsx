import { Text } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';

/** A remark in small letters between the parts of a form. */
export function Note({ children }: { children: string }) {
  const { typography } = useStyle();
  return <Text style={[typography.small, typography.light, { padding: m }]}>{children}</Text>;
}
