/*
 * Plays narrations through the app and compares what the player shows with what the browser's own
 * audio element reports through `heard`. The first test carries one long state along: speed,
 * position and pause set on the intro are checked again after the queue has moved on and after
 * screens were left. The second test makes the audio requests fail, then lets them through and
 * expects the same player to recover.
 */
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { guidePlayer } from './guidePlay';
import { heard, openNarratedScenario, restartWithNarration } from './narration';
import { test } from './page';

test('a patron signs in and listens: the time advances and the next track starts', async ({ page }) => {
  const { answer, button, text } = guidePlayer(page);
  // The bar and each narration's own controls both have buttons such as "Play", so `press`
  // searches in one group only: the bar, unless another is given.
  const bar = page.getByRole('group', { name: 'Narration player' });
  const controls = (name: string) => page.getByRole('group', { name, exact: true });
  const press = (name: string, inside = bar) => inside.getByRole('button', { name }).click();
  await restartWithNarration(page, 'en');

  await page.getByTestId('Bottom_Account').click();
  // Climbs two levels from the label, so that the "Log in" found is the one beside it and not that
  // of another service.
  await page.getByText('Audio narration').locator('../..').getByRole('button', { name: 'Log in' }).click();
  await button('Sign In').click();
  await text('Narration enabled').waitFor();
  await openNarratedScenario(page);

  const intro = controls('Intro');
  await press('Play', intro);
  // At least two seconds must have passed, which shows that the time runs and not just that a
  // press was noticed.
  await intro.getByText(/^00:0[2-9] · 00:12$/).waitFor();
  // The name holds the present speed. One press goes a step up from 1, which is the 1.25 expected
  // further down.
  await press('Audio speed: 1', intro);
  await press('Pause');
  await expectAccessible(page);

  // by finger and by key
  const slider = intro.getByRole('slider');
  await intro.getByTestId('scrub-thumb').hover();
  await page.mouse.down();
  // Moves to the window's left edge, at or beyond the slider's start, so the position must end at
  // 00:00.
  await page.mouse.move(0, (await slider.boundingBox())?.y ?? 0, { steps: 5 });
  await page.mouse.up();
  await intro.getByText('00:00 · 00:12').waitFor();
  // One key press is a step of five seconds: 00:00 becomes 00:05, and `currentTime` must still be
  // 5 after the answers below.
  await slider.press('ArrowRight');
  await intro.getByText('00:05 · 00:12').waitFor();

  // Answers bring the next narration into the queue and leave this one where it is.
  expect(await bar.getByRole('button', { name: 'Next track' }).isDisabled()).toBe(true);
  await button(/^Scenario Ended/).click();
  await answer('Status of investigators');
  await controls('Resolution 1').getByText('Narrate').waitFor();
  expect(await heard(page)).toMatchObject({ currentTime: 5, paused: true });
  await press('Play');
  await bar.getByText('Resolution 1').waitFor();
  await controls('Resolution 1')
    .getByText(/^00:0[1-9] · 00:12$/)
    .waitFor();
  await intro.getByText('Narrate').waitFor();
  expect(await heard(page)).toMatchObject({ paused: false, playbackRate: 1.25 });

  // It outlasts the scenario's screen, with its bar, but not the campaign's.
  await press('Pause');
  await button('Back').click();
  await text('Review and draw tokens').waitFor();
  await press('Play');
  await expect.poll(async () => (await heard(page))?.paused).toBe(false);
  await expectAccessible(page);
  await button('Back').click();
  // `loaded` tells whether the element has a `src`, so leaving the campaign must take the
  // recording away and not merely pause it.
  await expect.poll(async () => (await heard(page))?.loaded).toBe(false);
});

test('a recording that fails says so, and plays at the next press', async ({ page }) => {
  await restartWithNarration(page, 'pl');
  await openNarratedScenario(page);
  const intro = page.getByRole('group', { name: 'Intro', exact: true });
  // Covers only the recordings in this language. The app's other requests still get through.
  await page.route('**/audio/pl/*', (route) => route.abort());
  await intro.getByRole('button', { name: 'Play' }).click();
  await intro.getByText('could not be played').waitFor();
  await page.unrouteAll();
  await page.getByRole('group', { name: 'Narration player' }).getByRole('button', { name: 'Play' }).click();
  // a browser seeks in a file only where its server answers ranges
  await intro.getByText(/^00:01 /).waitFor();
  await intro.getByRole('button', { name: 'Pause' }).click();
  // Paused at a second or later, a step of five leads past 5, for example from 1.2 to 6.2. A seek
  // that fell back to the start would stay below.
  await intro.getByRole('slider').press('ArrowRight');
  await expect.poll(async () => (await heard(page))?.currentTime).toBeGreaterThan(5);
});
