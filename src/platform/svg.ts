/** Drawings made of shapes. */
export { Circle, Defs, Ellipse, G, Line, Path, Pattern, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
