/*
 * Cuts a title into pieces of text and symbols and draws them inside one `FittedText`, so that
 * they are fitted as a single text. Symbols take the colour of the words.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { symbolName } from '@/model/symbolNames';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { LINING_FIGURES } from '@/ui/style/typography';
import { FittedText } from '@/ui/text/FittedText';
import { iconPieces } from '@/ui/text/iconPieces';
import { lineLabel } from '@/ui/text/spokenText';

/** The title of a rule; "[name]" in it shows as a symbol of the game. */
export function RuleTitleComponent({ title }: { title: string }) {
  const { colors } = useStyle();
  const pieces = useMemo(() => iconPieces(title), [title]);
  // On phones `lineLabel` gives the whole title one label, so "[combat] test" is read with the
  // symbol's name. In browsers, or without a symbol, it is undefined, and the icons' own labels
  // count.
  return (
    <FittedText accessibilityLabel={lineLabel(title)} style={[styles.title, { color: colors.darkText }]}>
      {pieces.map((piece, i) =>
        'icon' in piece ? (
          <KelmoraIcon
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces keep no state
            key={i}
            name={piece.icon}
            size={22}
            color={colors.darkText}
            accessibilityLabel={symbolName(piece.icon)}
          />
        ) : (
          piece.text
        ),
      )}
    </FittedText>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: 'Alegreya-Medium', ...LINING_FIGURES, fontSize: 20 },
});
