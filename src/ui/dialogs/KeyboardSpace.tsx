import { KeyboardAvoidingView, type ViewProps } from 'react-native';

interface KeyboardSpaceProps extends ViewProps {
  enabled?: boolean;
}

/** Leaves the room of the on-screen keyboard free at its bottom. */
export const KeyboardSpace = (props: KeyboardSpaceProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
