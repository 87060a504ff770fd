import { StyleSheet, View } from 'react-native';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

/** The app's switch as a mere picture, in a row that takes the press itself; `light` on the colour of a class. */
export function CheckMark({ checked, light }: { checked: boolean; light?: boolean }) {
  return (
    <View aria-hidden style={styles.picture}>
      <KelmoraSwitch
        large
        value={checked}
        color={light ? 'light' : 'dark'}
        circleColor={light ? 'light' : undefined}
        focusable={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { pointerEvents: 'none' } });
