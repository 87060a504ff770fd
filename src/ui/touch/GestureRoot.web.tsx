/** Browsers need no root for gestures, so the library is fetched with the first screen that uses it. */
export { View as GestureRoot } from 'react-native';
