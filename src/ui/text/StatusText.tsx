import { Text, type TextProps } from 'react-native';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';

interface StatusTextProps extends TextProps {
  children: string;
}

/** What a screen has to say in place of what was looked for; screen readers say it as soon as it appears. */
export function StatusText(props: StatusTextProps) {
  useAnnouncement(props.children, '');
  return <Text {...props} />;
}
