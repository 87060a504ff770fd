import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { KeyboardAvoidingView, type ViewProps } from 'react-native';

interface KeyboardSpaceProps extends ViewProps {
  enabled?: boolean;
  /** It begins below the top bar of its screen, not at the top of the window. */
  underTopBar?: boolean;
}

/** Leaves the room of the on-screen keyboard free at its bottom. */
export function KeyboardSpace({ underTopBar, ...props }: KeyboardSpaceProps) {
  const topBar = useContext(HeaderHeightContext) ?? 0;
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={underTopBar ? topBar : 0} {...props} />;
}
