import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';
import { platform } from '@/platform/platform';
import { announce } from '@/ui/focus/announce';

interface AlertTextProps extends TextProps {
  children: string;
}

/** An error or a warning, which screen readers say as soon as it appears. The role alone does that in browsers only. */
export function AlertText(props: AlertTextProps) {
  const text = props.children;
  useEffect(() => {
    if (platform !== 'web') announce(text);
  }, [text]);
  return <Text accessibilityRole="alert" {...props} />;
}
