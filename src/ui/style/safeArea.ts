import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const WHOLE_WINDOW: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** How much of the window lies under the system's bars and the phone's notch. Screens are kept clear of it already. */
export const useSafeArea = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? WHOLE_WINDOW;
