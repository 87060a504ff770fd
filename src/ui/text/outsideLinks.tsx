import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { openInBrowser, writeMail } from '@/platform/links';

const MAIL = 'mailto:';

/** A web page or a mail address. Nobody waits for it. */
export function openOutside(link: string): void {
  const opened = link.startsWith(MAIL) ? writeMail(link.slice(MAIL.length)) : openInBrowser(link);
  opened.catch((error: unknown) => console.error(`The link ${link} could not be opened`, error));
}

/** Words within a paragraph that open a page. */
export function TextLink({ to, style, children }: { to: string; style?: StyleProp<TextStyle>; children: string }) {
  return (
    <Text accessibilityRole="link" onPress={() => openOutside(to)} style={[styles.link, style]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
