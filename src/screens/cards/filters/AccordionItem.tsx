/*
 * Draws a filter as a row that opens to show its controls, with being open and being on as one and
 * the same value. That value comes in as `enabled`; the label and the button both report its
 * opposite through `onToggleChange`, and the row changes once the new value is passed back. The
 * children stay mounted while closed and are clipped by the height of the item.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { platform } from '@/platform/platform';
import type { OnToggleChange, ToggleKey } from '@/state/cards/filterSet';
import { ToggleButton } from '@/ui/search/ToggleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';

interface AccordionItemProps {
  label: string;
  /** Of the children. */
  height: number;
  children: ReactNode;
  enabled: boolean;
  toggleName: ToggleKey;
  onToggleChange: OnToggleChange;
}

/** A filter that is off while its row is closed. */
export function AccordionItem({ label, height, children, enabled, toggleName, onToggleChange }: AccordionItemProps) {
  const { borderStyle, fontScale, typography } = useStyle();
  // The height of the header grows with the font: 40 at a scale of 1, 58 at a scale of 2. With
  // children of height 100 and a scale of 1, the item goes from 40 to 140. The height of the
  // children is not measured, so a `height` that is too small cuts them off.
  const collapsed = 22 + 18 * fontScale;
  const toggle = () => onToggleChange(toggleName, !enabled);
  return (
    <Animated.View
      style={[
        styles.item,
        borderStyle,
        OPENING,
        {
          height: enabled ? collapsed + height : collapsed,
          transitionTimingFunction: enabled ? 'ease-in' : 'ease-out',
        },
      ]}
    >
      <View style={[styles.header, { height: collapsed }]}>
        <SwitchLabel onPress={toggle} style={styles.label}>
          <Text numberOfLines={1} style={typography.text}>
            {label}
          </Text>
        </SwitchLabel>
        <ToggleButton accessibilityLabel={label} icon="expand" size={20} value={enabled} onPress={toggle} />
      </View>
      <View aria-hidden={!enabled} style={[{ height }, !enabled && OUT_OF_REACH]}>
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * Only the height is animated, over 200 milliseconds; the easing depends on the direction and is
 * set in the item.
 */
const OPENING = { transitionProperty: 'height', transitionDuration: 200 } as const;
/** A browser would scroll to the hidden controls when the tab key reaches them. */
const OUT_OF_REACH = (platform === 'web' ? { visibility: 'hidden' } : {}) as ViewStyle;

const styles = StyleSheet.create({
  item: { overflow: 'hidden', borderBottomWidth: StyleSheet.hairlineWidth },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s },
  label: { flex: 1, height: '100%', justifyContent: 'center' },
});
