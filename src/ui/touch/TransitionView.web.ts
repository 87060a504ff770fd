// Browsers know transitions themselves, at no cost for each view.
export { View as TransitionView } from 'react-native';
