import { useCallback } from 'react';
import type { Database } from '@/carddb/database';
import { c } from '@/carddb/queries';
import { sql } from '@/carddb/sql';
import { ALL_LANGUAGES } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { DECK_SITE } from '@/platform/buildSettings';
import { openInBrowser } from '@/platform/links';
import { cardDatabase } from '@/state/cards/database';
import { useTabooSetId } from '@/state/cards/tabooSets';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import type { StyleContextType } from '@/ui/style/StyleContext';
import { showCard } from './cards';

/** The links in texts of cards, rules and decks. */

const siteHost = new URL(DECK_SITE).host;

/** The address of a page of the deck website, in any language; nothing for any other: texts are strangers' too. */
function deckSitePage(link: string): string | undefined {
  try {
    const { protocol, host, href } = new URL(link.startsWith('/') ? `${DECK_SITE}${link}` : link);
    const isSite = host === siteHost || ALL_LANGUAGES.some((lang) => host === `${lang}.${siteHost}`);
    return isSite && /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined; // not an address
  }
}

/** "#id", also behind the address of the website's rules. */
function ruleId(link: string): string | undefined {
  const before = [`${DECK_SITE}/rules#`, '/rules#', '#'].find((start) => link.startsWith(start));
  return before && link.slice(before.length);
}

/** Shows the card or the rule that a link is about, or opens the deck website. Other links do nothing. */
export async function openUrl(
  link: string,
  { colors }: StyleContextType,
  db: Database,
  componentId: ComponentId,
  tabooSetId: number | undefined,
): Promise<void> {
  const code = /\/card\/(\w+)/.exec(link)?.[1];
  const card = code && (await db.getCard(sql`${c.code} = ${code}`, tabooSetId));
  if (card) {
    showCard(componentId, card.code, card, colors, { tabooSetId });
    return;
  }
  const id = ruleId(link);
  const [rule] = id ? await db.getRulesPaged(0, 1, sql`r.id = ${id}`) : [];
  if (rule) {
    shell.push(componentId, 'Rule', { rule }, { topBar: { title: rule.title, backTitle: translate`Back` } });
    return;
  }
  const page = deckSitePage(link);
  if (page) await openInBrowser(page);
}

/** What `CardTextComponent` takes as its `onLinkPress`. */
export function useLinkHandler(componentId: ComponentId): (link: string, context: StyleContextType) => void {
  const tabooSetId = useTabooSetId();
  return useCallback(
    (link, context) => {
      openUrl(link, context, cardDatabase(), componentId, tabooSetId).catch((error: unknown) =>
        console.error(`The link ${link} could not be opened`, error),
      );
    },
    [componentId, tabooSetId],
  );
}
