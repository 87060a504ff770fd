/*
 * Draws a row with an icon and a text at the left and a control at the right end. The text is used
 * twice: it is shown, and it goes to `ControlName` around the control.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ControlName } from '@/ui/buttons/ControlName';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';

interface NewDialogContentLineProps {
  /**
   * Without one its 32 by 32 box stays empty, so the text lines up with rows that have an icon,
   * and the text turns italic. `hideIcon` drops the box but has no say in the italics.
   */
  icon?: string;
  text: string;
  /** At the right end, as a rule a counter or switch. */
  control: ReactNode;
  /** The least height. */
  height?: number;
  paddingBottom?: number;
  /** No room for an icon either. */
  hideIcon?: boolean;
}

export function NewDialogContentLine(props: NewDialogContentLineProps) {
  const { icon, text, control, height, paddingBottom, hideIcon } = props;
  const { colors, typography } = useStyle();
  return (
    <View style={[styles.line, { minHeight: height, paddingBottom }]}>
      <View style={styles.leading}>
        {hideIcon ? null : (
          <View style={styles.icon}>{icon ? <AppIcon name={icon} size={32} color={colors.M} /> : null}</View>
        )}
        <Text style={[typography.menuText, !icon && typography.italic, styles.text]}>{text}</Text>
      </View>
      <ControlName value={text}>{control}</ControlName>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  leading: { flexDirection: 'row', alignItems: 'center', flex: 1 },
  icon: { width: 32, height: 32, marginRight: xs, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
