import { StyleSheet, View } from 'react-native';

/** At the upper right corner of a filter button: some filters are on. */
export const FilterDot = ({ top, right }: { top: number; right: number }) => (
  <View style={[styles.dot, { top, right }]} />
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: 'white',
    backgroundColor: 'red',
  },
});
