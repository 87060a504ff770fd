import { StyleSheet, View, type ViewProps } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { platform } from '@/platform/platform';

/** Lies over everything. iOS shows modals outside the root view, so overlays need a window of their own there. */
export function OverlayHost({ children }: ViewProps) {
  const layer = (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {children}
    </View>
  );
  return platform === 'ios' ? <FullWindowOverlay>{layer}</FullWindowOverlay> : layer;
}
