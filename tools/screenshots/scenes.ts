/*
 * Describes the pictures to take of the running app: which file each one goes to, its size, and
 * how to reach the screen. For each entry of `SCENES` the screenshot script opens a page, awaits
 * `arrange`, then cuts the picture from the element of `top` or from the window's upper edge. Each
 * `arrange` first stores its state through `restartWith`, and most then click onwards with the
 * helpers of `guidePlayer`.
 */
import type { Locator, Page } from 'playwright-core';
import { DECKS, guidedCampaign, guidePlayer } from '../../e2e/guidePlay';
import { restartWith } from '../../e2e/storedState';

export interface Scene {
  /** From the project's folder; ends in .png or .jpeg. */
  file: string;
  /** In points of the page; the file has `scale` times as many. */
  size: { width: number; height: number };
  /**
   * Counts as 1 if left out. At 1.5, the 390 by 780 points of `PHONE` give a file of 585 by 1170
   * pixels.
   */
  scale?: number;
  dark?: boolean;
  /** Brings an empty browser to the screen. */
  arrange(page: Page): Promise<void>;
  /** The picture begins at this element; without it, it shows the whole window. */
  top?(page: Page): Locator;
}

/** The release notes keep room for pictures of these proportions. */
const NOTES = 'local-backend/imageHost/onboarding';

const shared = { '01016': 2, '01017': 2, '01018': 2, '01020': 2, '01080': 2 };
/**
 * Every deck gets the same five cards, two copies each, so that the overlap screen has something
 * to show. `DECKS` itself stays as it is for `openCampaign`.
 */
const OVERLAPPING = Object.fromEntries(Object.entries(DECKS).map(([uuid, deck]) => [uuid, { ...deck, slots: shared }]));

const PHONE = { size: { width: 390, height: 780 }, scale: 1.5 };

async function openCampaign(page: Page) {
  const friday = guidedCampaign('Friday table', 'dwl');
  await restartWith(page, { startingTab: 'BROWSE_CAMPAIGNS', ignore_collection: true }, DECKS, { friday });
  const player = guidePlayer(page);
  await player.text('Friday table').click();
  await player.start('Campaign Setup');
  await player.answer('Choose Investigators');
  // Ends only once this step is on the screen, so the picture can't show the one before.
  await player.text('Choose difficulty level').waitFor();
}

/**
 * Two scenes share these steps, so a change here alters both pictures.
 */
async function openOdds(page: Page) {
  const { button } = guidePlayer(page);
  await restartWith(page, { startingTab: 'BROWSE_CAMPAIGNS' });
  await button(/^Chaos bag/i).click();
  await button('Odds calculator').click();
}

export const SCENES: Scene[] = [
  {
    ...PHONE,
    file: 'docs/cards.png',
    async arrange(page) {
      await restartWith(page, { startingTab: 'BROWSE_CARDS', ignore_collection: true });
      await guidePlayer(page).text('Tessa Varn').waitFor();
    },
  },
  {
    ...PHONE,
    file: 'docs/deck.png',
    dark: true,
    async arrange(page) {
      const { text } = guidePlayer(page);
      await restartWith(page, { ignore_collection: true });
      await text('Connect to VodarozER').click();
      await text('Night Shift').click();
    },
  },
  { ...PHONE, file: 'docs/guide.png', arrange: openCampaign },
  { ...PHONE, file: 'docs/odds.png', dark: true, arrange: openOdds },
  {
    file: `${NOTES}/custom-content.png`,
    size: { width: 422, height: 368 },
    scale: 1.5,
    arrange: (page) => restartWith(page, { startingTab: 'BROWSE_SETTINGS', customContent: true }),
    // The heading's parent, so that the picture begins at the box around the heading.
    top: (page) => page.getByRole('heading', { name: 'Preferences' }).locator('..'),
  },
  {
    file: `${NOTES}/overlap.jpeg`,
    size: { width: 410, height: 474 },
    scale: 1.5,
    async arrange(page) {
      const { text } = guidePlayer(page);
      // `guided: false` must follow the spread, or the helper's own value would win.
      const friday = { ...guidedCampaign('Friday table', 'core'), guided: false };
      await restartWith(page, { startingTab: 'BROWSE_CAMPAIGNS' }, OVERLAPPING, { friday });
      await text('Friday table').click();
      await text('Show collection overlap').click();
    },
    top: (page) => guidePlayer(page).text('Deck overlap').locator('..'),
  },
  {
    file: `${NOTES}/odds-calculator.png`,
    size: { width: 396, height: 482 },
    scale: 1.5,
    arrange: openOdds,
    // Having a `top` makes the window 400 points taller: 882 here, of which the picture keeps 482.
    top: (page) => page.locator('body'),
  },
];
