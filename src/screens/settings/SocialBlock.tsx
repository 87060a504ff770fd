/*
 * Offers links to communities for the language the app is in. The links come from a table by
 * language code, those without a page in this build are dropped, and the whole block vanishes if
 * none is left.
 */
import { translate } from '@/content/i18n/translate';
import { OUTSIDE_PAGES } from '@/platform/buildSettings';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { DeckButtonColor } from '@/ui/buttons/deckButtonLook';
import { openOutside } from '@/ui/text/outsideLinks';
import { Paragraph } from '@/ui/text/Paragraph';
import { SettingsBlock } from './SettingsBlock';

/**
 * An undefined page stands for a link that this build does not have. A detail text makes the
 * button full height, as the others are drawn thin.
 */
interface SocialLink {
  page: string | undefined;
  icon: string;
  title: string;
  detail?: string;
  color?: DeckButtonColor;
}

/**
 * A function and not a constant, so the translated titles are made anew at each render. The icon
 * is used as React key, so it must be unique within a language.
 */
const communities = (): Partial<Record<string, SocialLink[]>> => ({
  ru: [
    { page: OUTSIDE_PAGES.russianDiscord, icon: 'discord', title: translate`Discord` },
    { page: OUTSIDE_PAGES.russianVk, icon: 'vk', title: translate`VK` },
    { page: OUTSIDE_PAGES.russianTelegram, icon: 'telegram', title: translate`Telegram` },
    {
      page: OUTSIDE_PAGES.russianDonation,
      icon: 'headset',
      title: 'Донат на аудио',
      detail: 'Поддержать авторов аудиосопровождения',
      color: 'gold',
    },
  ],
  es: [{ page: OUTSIDE_PAGES.spanishTutorial, icon: 'faq', title: 'Tutorial aplicación' }],
});

/** Where players of the app's language meet, as far as the build knows. */
export function SocialBlock() {
  const { lang } = useLanguage();
  // For a language without an entry, such as 'fr', the lookup gives undefined, the fallback an
  // empty list, and the component null.
  const links = communities()[lang]?.filter(({ page }) => page) ?? [];
  if (!links.length) return null;
  // The line inviting to chats needs at least one link besides the donation. If only that page is
  // set, the button appears without the line.
  const hasChats = lang === 'ru' && links.some(({ page }) => page !== OUTSIDE_PAGES.russianDonation);
  return (
    <SettingsBlock title={translate`Social`}>
      {hasChats ? <Paragraph>Общайтесь с другими игроками в русскоязычных сообществах:</Paragraph> : null}
      {links.map(
        ({ page, ...look }) =>
          page && <DeckButton key={look.icon} {...look} thin={!look.detail} onPress={() => openOutside(page)} />,
      )}
    </SettingsBlock>
  );
}
