export { Button as PlainButton } from 'react-native';
