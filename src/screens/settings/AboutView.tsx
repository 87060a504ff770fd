/*
 * Shows two blocks of text in one scroll view: the notes about the app, and the icon credits under
 * a bold heading. Both are joined into plain strings with link and bold markup and handed to
 * CardTextComponent, which gets openOutside as the handler for pressed links.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { SUPPORT_EMAIL } from '@/platform/buildSettings';
import { ICON_CREDITS } from '@/ui/icons/credits';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { openOutside } from '@/ui/text/outsideLinks';

const APP_NAME = 'Vizedav Ederi';

/** What the app is and whose work is in it. The licences of the icons want their makers named here. */
export function AboutView() {
  const { backgroundStyle } = useStyle();
  // Built even when there is no address; the whole sentence around it is then left out of the list
  // below.
  const mail = `[${SUPPORT_EMAIL}](mailto:${SUPPORT_EMAIL})`;
  const about = [
    translate`The information, texts and graphics of the Kelmora card game in this app belong to its publisher, who neither makes nor supports the app.`,
    translate`${APP_NAME} is a fan project for the players of the game. May it be of use to all who keep many decks and campaigns.`,
    SUPPORT_EMAIL && translate`Feedback and reports of faults are welcome: ${mail}`,
    translate`Thanks to VodarozER for the card data and the card images. Without them there would be no app.`,
  ];
  // The filter drops the falsy entry of a missing address, so no gap is left between paragraphs.
  // Each finished string also serves as its React key, so the two must differ.
  const texts = [about.filter(Boolean).join('\n\n'), [translate`<b>Icon Attribution:</b>`, ...ICON_CREDITS].join('\n')];
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page} tabIndex={0}>
      {texts.map((text) => (
        <CardTextComponent key={text} text={text} onLinkPress={openOutside} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', padding: m, gap: m },
});
