import { Text, type TextProps } from 'react-native';
import { platform } from '@/platform/platform';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';

interface AlertTextProps extends TextProps {
  children: string;
}

/** An error or a warning, which screen readers say as soon as it appears. The role alone does that in browsers only. */
export function AlertText(props: AlertTextProps) {
  useAnnouncement(platform === 'web' ? undefined : props.children, '');
  return <Text accessibilityRole="alert" {...props} />;
}
