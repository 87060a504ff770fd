/*
 * Lays out two kinds of settings row, one with a switch and one that can be pressed. Both pass
 * their props on to `Texts`, which draws the title and the optional description, so the two kinds
 * share their text styling. Nothing is held here: a switch row shows the `value` it is given and
 * reports the wanted one through `onValueChange`, and the caller has to hand it back for the row
 * to change. Styles are merged with those of the caller after the theme's, so the caller wins.
 */
import type { ReactNode } from 'react';
import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { KelmoraSwitch, type KelmoraSwitchProps } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';
import { Pressable } from '@/ui/touch/Pressable';

// The plain rows of settings lists; whoever places one may restyle each of its parts.

interface RowProps {
  title: string;
  description?: string;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  /**
   * Merged last over the theme's overlay: a transparent background here leaves a disabled row
   * undimmed.
   */
  disabledOverlayStyle?: StyleProp<ViewStyle>;
  /**
   * A `style` in here or in `descriptionProps` has no effect, since the merged style is set after
   * these are spread; use `titleStyle` and `descriptionStyle`.
   */
  titleProps?: TextProps;
  descriptionProps?: TextProps;
}

interface SettingsSwitchProps extends RowProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  switchWrapperStyle?: StyleProp<ViewStyle>;
  containerProps?: ViewProps;
  switchWrapperProps?: ViewProps;
  /**
   * Can replace the accessibility label, which is the title by default, but not `value`,
   * `onValueChange` or `disabled`, which are set after it.
   */
  switchProps?: Partial<KelmoraSwitchProps>;
}

/** A titled switch. While it is disabled its texts are dimmed. */
export function SettingsSwitch(props: SettingsSwitchProps) {
  // Pressing the texts asks for the opposite of the current `value`, as the switch would. While
  // disabled the label gets no handler, and the overlay lies inside the label, so it covers the
  // texts and not the switch.
  const { value, onValueChange, disabled = false } = props;
  const { backgroundStyle, disabledStyle } = useStyle();
  return (
    <View {...props.containerProps} style={[styles.row, backgroundStyle, props.containerStyle]}>
      <SwitchLabel onPress={disabled ? undefined : () => onValueChange(!value)} style={styles.texts}>
        <Texts {...props} titleSide={styles.besideSwitch} />
        {disabled ? (
          <View style={[StyleSheet.absoluteFill, styles.overlay, disabledStyle, props.disabledOverlayStyle]} />
        ) : null}
      </SwitchLabel>
      <View {...props.switchWrapperProps} style={[styles.switch, props.switchWrapperStyle]}>
        <KelmoraSwitch
          accessibilityLabel={props.title}
          {...props.switchProps}
          value={value}
          onValueChange={onValueChange}
          disabled={disabled}
        />
      </View>
    </View>
  );
}

interface SettingsButtonProps extends RowProps {
  onPress?: () => void;
  rightIcon?: ReactNode;
  rightIconWrapperStyle?: StyleProp<ViewStyle>;
  containerProps?: PressableProps;
}

/** A titled row that can be pressed. `disabled` only dims it: leave out `onPress` as well. */
export function SettingsButton(props: SettingsButtonProps) {
  // Here the overlay is a child of the whole row and covers the icon too. `pressed` comes last
  // among the styles, so its opacity also beats one from `containerStyle`.
  const { onPress, disabled = false, rightIcon } = props;
  const { backgroundStyle, disabledStyle } = useStyle();
  return (
    <Pressable
      accessibilityRole="button"
      {...props.containerProps}
      onPress={onPress}
      style={({ pressed }) => [styles.row, backgroundStyle, props.containerStyle, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Texts {...props} titleSide={styles.alone} />
      </View>
      {rightIcon ? <View style={props.rightIconWrapperStyle}>{rightIcon}</View> : null}
      {disabled ? (
        <View style={[StyleSheet.absoluteFill, styles.overlay, disabledStyle, props.disabledOverlayStyle]} />
      ) : null}
    </Pressable>
  );
}

/**
 * `titleSide` carries the side padding, which depends on what stands next to the texts. An empty
 * description draws no second line, just as a missing one.
 */
function Texts({ title, description, titleSide, ...props }: RowProps & { titleSide: TextStyle }) {
  const { colors } = useStyle();
  const color = { color: colors.darkText };
  return (
    <>
      <Text {...props.titleProps} style={[styles.title, titleSide, color, props.titleStyle]}>
        {title}
      </Text>
      {description ? (
        <Text {...props.descriptionProps} style={[styles.description, titleSide, color, props.descriptionStyle]}>
          {description}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Between texts and switch the paddings add up, 8 + 8 = 16, which equals the distance to either
 * edge of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 50 },
  pressed: { opacity: 0.8 },
  texts: { flex: 1 },
  title: { fontSize: 16 },
  description: { fontSize: 12 },
  besideSwitch: { paddingLeft: 16, paddingRight: 8 },
  alone: { paddingHorizontal: 16 },
  overlay: { pointerEvents: 'none' },
  switch: { paddingLeft: 8, paddingRight: 16 },
});
