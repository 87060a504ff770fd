/** A press area that shows the press at once, as on phones they all do. */
export { Pressable } from 'react-native';
