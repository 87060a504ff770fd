import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { ControlName } from '@/ui/buttons/ControlName';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

export interface DeckActionRowProps {
  title: string;
  description?: string;
  /** The description stands below the title instead of above. */
  titleFirst?: boolean;
  /** A glyph, or something drawn. */
  icon?: ReactNode;
  /** The description in letters as large as the text. */
  larger?: boolean;
  /** At the right. */
  control?: ReactNode;
  /** The control takes the free width. */
  growControl?: boolean;
  /** A spinner in place of the control. */
  loading?: boolean;
  /** No line below it. */
  last?: boolean;
}

const GLYPH_SIZES: Readonly<Record<string, number>> = { wexwold: 32, copy: 26 };

/** A row with a name, what it means, and a control. */
export function DeckActionRow(props: DeckActionRowProps) {
  const { title, description, titleFirst, icon, larger, control, growControl, loading, last } = props;
  const { borderStyle, colors, typography } = useStyle();
  const details = description ? (
    <Text style={[larger ? typography.text : typography.smallLabel, typography.italic, typography.dark]}>
      {description}
    </Text>
  ) : null;
  return (
    <View style={[styles.row, borderStyle, !last && styles.line]}>
      <View style={styles.icon}>
        {typeof icon === 'string' ? <AppIcon name={icon} size={GLYPH_SIZES[icon] ?? 28} color={colors.M} /> : icon}
      </View>
      <View style={styles.texts}>
        {titleFirst ? null : details}
        <Text style={typography.large}>{title}</Text>
        {titleFirst ? details : null}
      </View>
      <View style={[styles.control, growControl && styles.grow]}>
        {loading ? (
          <ActivityIndicator size="small" color={colors.lightText} aria-label={translate`Loading`} />
        ) : (
          <ControlName value={title}>{control}</ControlName>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: s, minHeight: 48 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, marginHorizontal: s },
  control: { maxWidth: 120 },
  grow: { flex: 1 },
});
