import { Text } from 'react-native';
import { useStyle } from '../style/StyleContext';

/** What a list says before it has anything. The first paragraph of the text is its heading. */
export function EmptyListText({ text }: { text: string }) {
  const { typography } = useStyle();
  const [title, ...lines] = text.split('\n\n');
  return (
    <>
      <Text accessibilityRole="header" aria-level={2} style={[typography.simpleTitleFont, typography.center]}>
        {title}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={[typography.text, typography.light, typography.center]}>
          {line}
        </Text>
      ))}
    </>
  );
}
