/*
 * Heads a step with the title of its narration, unless hidden, and the inline controls, and draws
 * nothing at all if `useNarration` finds none to play.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { GuideNarration } from '@/content/guides/stepTypes';
import { useNarration } from '@/state/narration/narration';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m } from '@/ui/style/space';
import { NarrationInlineControls } from './NarrationInlineControls';

interface NarrationLineProps {
  narration: GuideNarration;
  /**
   * Hides only the visible heading; the controls still carry the name as their label.
   */
  hideTitle: boolean;
  /** Inside an ornamental frame. */
  border?: boolean;
}

/** Stands above a step's text; nothing when the user has no recording of it. */
export function NarrationLine({ narration, hideTitle, border }: NarrationLineProps) {
  const { typography } = useStyle();
  // Comes after the other hook, as each render must call the same hooks in the same order.
  if (!useNarration(narration)) return null;
  return (
    <View style={{ marginHorizontal: border ? l : m }}>
      {hideTitle ? null : (
        <Text
          accessibilityRole="header"
          aria-level={2}
          style={[typography.mediumGameFont, typography.center, styles.title]}
        >
          {narration.name}
        </Text>
      )}
      <NarrationInlineControls narration={narration} />
    </View>
  );
}

const styles = StyleSheet.create({ title: { marginTop: m } });
