import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { openScreen } from '@/ui/navigation/openScreens';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';

/** Holds the place of a screen that isn't there yet. */
export function NotBuilt({ componentId }: { componentId: ComponentId }) {
  const { typography, colors } = useStyle();
  // buttons that its tab would have lead nowhere yet
  useEffect(() => shell.mergeOptions(componentId, { topBar: { rightButtons: [] } }), [componentId]);
  return (
    <View style={styles.page}>
      <View style={[styles.frame, { borderColor: colors.divider }]}>
        <Text style={typography.text}>{openScreen(componentId)?.name}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 8 },
});
