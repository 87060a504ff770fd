import type { Page } from 'playwright-core';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { restartWith } from './storedState';

const NAME = 'Read aloud';

/** The app's audio element stands nowhere in the page. */
const KEEP_AUDIO = 'window.Audio = class extends Audio { constructor() { super(); window.audio = this; } }';

/** What the browser itself says of the sound; nothing before the first one. */
export const heard = (page: Page) =>
  page.evaluate(() => {
    const { audio } = window as { audio?: HTMLAudioElement };
    if (!audio) return undefined;
    const { currentTime, paused, playbackRate } = audio;
    return { currentTime, paused, playbackRate, loaded: audio.hasAttribute('src') };
  });

export async function restartWithNarration(page: Page, audioLang: string): Promise<void> {
  await page.addInitScript(KEEP_AUDIO);
  await restartWith(page, { ignore_collection: true, audioLang }, DECKS, { aloud: guidedCampaign(NAME, 'trial') });
}

/** Plays on to a scenario with the narrations "Intro" and "Resolution 1", of 12 seconds each. */
export async function openNarratedScenario(page: Page): Promise<void> {
  const { answer, button, start, text } = guidePlayer(page);
  await page.getByTestId('Bottom_Campaigns').click();
  await text(NAME).click();
  await start('Campaign Setup');
  await answer('Choose Investigators');
  await answer('Choose difficulty level', 'Easy');
  await answer('Draw Random Basic Weakness');
  await button('Done').click();
  await start('Letters');
  await answer('What does the letter advise?', 'Knock');
  await answer('Where do you go first?', 'The Port');
  await button('Done').click();
  await start('The Port');
  await answer('Choose Investigators');
}
