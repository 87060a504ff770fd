import { Text } from 'react-native';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';

interface TextWithIconsProps {
  text: string;
  color: string;
  size?: number;
}

/** Text in which "[name]" stands for a symbol of the game; it flows inside the text around it. */
export function TextWithIcons({ text, color, size = 28 }: TextWithIconsProps) {
  const [, before, name, after] = /^(.*?)\[(.*?)\](.*)$/.exec(text) ?? [];
  if (name === undefined) return <Text>{text}</Text>;
  return (
    <Text>
      {before}
      <KelmoraSlimIcon name={name} size={size} color={color} />
      {after ? <TextWithIcons text={after} color={color} size={size} /> : null}
    </Text>
  );
}
