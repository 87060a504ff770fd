import { keepAppFiles } from '@/platform/keepAppFiles';
import { prefetchOAuth } from '@/platform/oauth';
import { downloadOver } from '@/state/cards/cards';
import { loadWebsite } from '@/state/decks/onWebsite';
import { loadCardFonts } from '@/ui/icons/fonts';
import { loadScreensAhead } from '@/ui/navigation/shell';

/**
 * Fetches what browsers otherwise fetch when it is first shown. Without it, a player whose network is gone gets empty
 * boxes for symbols and no screen that wasn't opened before.
 */
export async function loadAhead(): Promise<void> {
  // the first start has the cards to fetch, and nobody waits for the rest
  await downloadOver();
  await loadCardFonts();
  try {
    await loadScreensAhead();
    await loadWebsite();
    prefetchOAuth();
  } catch (error) {
    console.warn('The rest of the app is loaded when it is first shown', error);
  }
  // last, since it fetches everything, also what this player may never need
  await keepAppFiles();
}
