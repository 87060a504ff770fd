import { StyleSheet, View, type ViewProps } from 'react-native';

/** Lies over everything. */
export const OverlayHost = ({ children }: ViewProps) => (
  <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
    {children}
  </View>
);
