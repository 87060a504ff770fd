/*
 * Closes the settings with a word of thanks and buttons to the about, backup and diagnostics
 * screens and to the support address. Each screen is pushed onto the stack of the given
 * componentId with its title and a label for the way back. The backup button is left out while old
 * data still has to be migrated, and the contact button when the build has no address.
 */
import { translate, translateParts } from '@/content/i18n/translate';
import { OUTSIDE_PAGES, SUPPORT_EMAIL } from '@/platform/buildSettings';
import { platform } from '@/platform/platform';
import { useStateMigrator } from '@/state/settings/useStateMigrator';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { openOutside, TextLink } from '@/ui/text/outsideLinks';
import { Paragraph } from '@/ui/text/Paragraph';
import { SettingsBlock } from './SettingsBlock';

/** The end of the settings. */
export function SupportBlock({ componentId }: { componentId: ComponentId }) {
  // a backup would lack all that is still stored in the old layout
  const [needsMigration] = useStateMigrator();
  // Shared by the three pushes, so the screens differ only in their titles.
  const titled = (title: string) => ({ topBar: { title, backTitle: translate`Done` } });
  const [about, diagnostics] = [translate`About Vizedav Ederi`, translate`Diagnostics`];
  const openAbout = usePressCallback(() => shell.push(componentId, 'About', {}, titled(about)));
  const openBackup = usePressCallback(() => shell.push(componentId, 'Settings.Backup', {}, titled(translate`Backup`)));
  const openDiagnostics = usePressCallback(() =>
    shell.push(componentId, 'Settings.Diagnostics', {}, titled(diagnostics)),
  );
  // Created even without an address, because hooks have to run in the same order at each render.
  // The button that would use it is what gets left out.
  const contact = usePressCallback(() => openOutside(`mailto:${SUPPORT_EMAIL}`));
  return (
    <SettingsBlock title={translate`Support`}>
      <Thanks />
      <DeckButton thin icon="logo" title={about} onPress={openAbout} />
      {needsMigration ? null : <DeckButton thin icon="book" title={translate`Backup Data`} onPress={openBackup} />}
      <DeckButton thin icon="wrench" title={diagnostics} onPress={openDiagnostics} />
      {SUPPORT_EMAIL ? (
        <DeckButton thin color="gold" icon="email" title={translate`Contact us`} onPress={contact} />
      ) : null}
    </SettingsBlock>
  );
}

/**
 * The sentence names both supporters, so it is shown only if both pages are set. On iOS it is
 * plain text with no links; elsewhere the two names are links.
 */
function Thanks() {
  const { typography } = useStyle();
  const { patreon, wexwold } = OUTSIDE_PAGES;
  if (!patreon || !wexwold) return null;
  if (platform === 'ios') {
    return (
      <Paragraph>
        {translate`This app is made possible by the continued support of our fans on Patreon and the Wexwold podcast.`}
      </Paragraph>
    );
  }
  // The keys tell the two link elements apart when translateParts sets them among the pieces of
  // the sentence.
  const patreonLink = (
    <TextLink key="patreon" to={patreon}>
      Patreon
    </TextLink>
  );
  // Takes only the font family of the game font, leaving size and colour to the link.
  const wexwoldLink = (
    <TextLink key="wexwold" to={wexwold} style={{ fontFamily: typography.gameFont.fontFamily }}>
      {translate`Wexwold`}
    </TextLink>
  );
  return (
    <Paragraph>
      {translateParts`This app is made possible by the continued support of our fans on ${patreonLink} and the ${wexwoldLink} podcast.`}
    </Paragraph>
  );
}
