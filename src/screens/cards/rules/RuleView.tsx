/*
 * Shows one rule with its inner rules in a scrolling page, using the rule from the props without
 * loading anything.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useLinkHandler } from '@/components/openers/links';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { RuleComponent } from './RuleComponent';

/** One rule in full. Its title stands in the top bar. */
export function RuleView({ componentId, rule }: PropsOf<'Rule'>) {
  const { backgroundStyle } = useStyle();
  // Bound to this screen's `componentId`, and reaches the inner rules through `RuleComponent`.
  const onLinkPress = useLinkHandler(componentId);
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.content} tabIndex={0}>
      <RuleComponent rule={rule} onLinkPress={onLinkPress} noTitle />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', paddingTop: s },
});
