import { AccessibilityInfo } from 'react-native';

/**
 * Has screen readers say what the user would otherwise only see. On iOS it waits for what is being said, such as the new
 * name of the button that was pressed, which would cut it off.
 */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
