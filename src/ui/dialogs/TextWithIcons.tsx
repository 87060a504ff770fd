import { Text } from 'react-native';
import { symbolName } from '@/model/symbolNames';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { iconPieces } from '@/ui/text/iconPieces';

interface TextWithIconsProps {
  text: string;
  color: string;
  size?: number;
}

/** Text in which "[name]" stands for a symbol of the game; it flows inside the text around it, which has its `lineLabel`. */
export function TextWithIcons({ text, color, size = 28 }: TextWithIconsProps) {
  return (
    <Text>
      {iconPieces(text).map((piece, i) =>
        'icon' in piece ? (
          <KelmoraSlimIcon
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces keep no state
            key={i}
            name={piece.icon}
            size={size}
            color={color}
            accessibilityLabel={symbolName(piece.icon)}
          />
        ) : (
          piece.text
        ),
      )}
    </Text>
  );
}
