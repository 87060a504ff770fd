import { View, type ViewProps } from 'react-native';
import { isIOS } from '@/ui/style/device';

interface NamedPictureProps extends ViewProps {
  label: string;
}

/** Icons, bars or a drawing that screen readers take as one picture. */
export const NamedPicture = ({ label, ...props }: NamedPictureProps) => (
  // Android finds it by its label, and would stop at it a second time inside a button.
  <View accessible={isIOS} role="img" aria-label={label} {...props} />
);
