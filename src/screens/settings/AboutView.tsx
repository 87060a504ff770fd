import { ScrollView, StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { SUPPORT_EMAIL } from '@/platform/buildSettings';
import { openInBrowser, writeMail } from '@/platform/links';
import { ICON_CREDITS } from '@/ui/icons/credits';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

const APP_NAME = 'Vizedav Ederi';

/** What the app is and whose work is in it. The licences of the icons want their makers named here. */
export function AboutView() {
  const { backgroundStyle } = useStyle();
  const mail = `[${SUPPORT_EMAIL}](mailto:${SUPPORT_EMAIL})`;
  const about = translate`The information, texts and graphics of the Kelmora card game in this app belong to its publisher, who neither makes nor supports the app.

${APP_NAME} is a fan project for the players of the game. May it be of use to all who keep many decks and campaigns.

Feedback and reports of faults are welcome: ${mail}

Thanks to VodarozER for the card data and the card images. Without them there would be no app.`;
  const icons = translate`<b>Icon Attribution:</b>\n• Original icon designs: ${APP_NAME}`;
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      <CardTextComponent text={about} onLinkPress={openLink} />
      <CardTextComponent text={[icons, ...ICON_CREDITS].join('\n')} onLinkPress={openLink} />
    </ScrollView>
  );
}

function openLink(link: string) {
  const opened = link.startsWith('mailto:') ? writeMail(SUPPORT_EMAIL) : openInBrowser(link);
  opened.catch((error: unknown) => console.error(`The link ${link} could not be opened`, error));
}

const styles = StyleSheet.create({
  page: { width: '100%', padding: m, gap: m },
});
