/*
 * Draws an outlined button, in a row of computed height, that hands its section's id back when
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { kelmoraButtonHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';

interface ShowNonCollectionFooterProps {
  /**
   * Passed to `onPress` unchanged, so one handler can serve several footers.
   */
  id: string;
  title: string;
  onPress: (id: string) => void;
  noBorder?: boolean;
}

/** Brings what the user doesn't own into a section; `rowNonCollectionHeight` high. */
export function ShowNonCollectionFooter({ id, title, onPress, noBorder }: ShowNonCollectionFooterProps) {
  const { lang } = useLanguage();
  const { borderStyle, fontScale } = useStyle();
  return (
    <View style={[{ height: rowNonCollectionHeight(fontScale, lang) }, !noBorder && [styles.border, borderStyle]]}>
      <KelmoraButton icon="expand" title={title} variant="outline" onPress={() => onPress(id)} />
    </View>
  );
}

/**
 * The row takes the height of a button at the present font scale and language, and has to follow
 * if the button's own measure changes.
 */
const rowNonCollectionHeight = kelmoraButtonHeight;

const styles = StyleSheet.create({ border: { borderBottomWidth: StyleSheet.hairlineWidth } });
