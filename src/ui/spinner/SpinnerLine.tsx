import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

/** A row with the app's animation, for dialogs. */
export function SpinnerLine({ message }: { message?: string }) {
  return (
    <View style={styles.line}>
      <LoadingSpinner inline kelmora message={message} />
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', justifyContent: 'center' } });
