import { AccessibilityInfo } from 'react-native';

/** Has screen readers say what the user would otherwise only see. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
