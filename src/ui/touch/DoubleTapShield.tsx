import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The second tap of a double tap comes about as late as this. */
const DOUBLE_TAP = 400;

/** Lies over what a tap has just opened or uncovered, so that the second one of a double tap presses nothing in it. */
export function DoubleTapShield() {
  const [up, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return up ? <View style={StyleSheet.absoluteFill} testID="double-tap-shield" /> : null;
}
