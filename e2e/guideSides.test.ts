/*
 * Plays guided campaigns through the app's own screens, from setup through scenarios to deletion
 * or to the next stop. `sitDown` fills the store, opens the campaign and hands back the moves of
 * `guidePlayer` together with longer ones built from them, such as `setUp`, `resolve` and
 * `saveDecks`. The tests string these moves together in the order in which the guide asks its
 * questions, so a step left out leaves the next `answer` waiting for words that don't come. State
 * passes from step to step only through the page.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { newPlayer, signUp } from './account';
import { DECKS, guidedCampaign, guidePlayer, NOBODY_DRAWS } from './guidePlay';
import { test } from './page';
import { restart, restartWith } from './storedState';

/**
 * `open` finds the campaign by this text alone, so other campaigns put beside it need another
 * name, as the halves called "Half" have.
 */
const NAME = 'Sunday table';
/**
 * Both halves of the linked campaign show this as the name of their tab, which is why they are
 * told apart by index.
 */
const TRIAL = 'Trial campaign (invented)';
/**
 * In milliseconds, so 400 seconds for a test that walks through dozens of screens one after
 * another.
 */
const LONG = { timeout: 400_000 };

/** Opens the campaign named `NAME` among these. */
async function sitDown(page: Page, campaigns: Record<string, object>) {
  // The decks must be these very ones: `guidedCampaign` takes its `deckIds` from the keys of
  // `DECKS`, and the campaign would otherwise point to decks that the store doesn't hold.
  await restartWith(page, { ignore_collection: true }, DECKS, campaigns);
  const player = guidePlayer(page);
  const { answer, button, question, start, text } = player;
  // Kept as a function because tests come back this way later, after a restart or once a scenario
  // is done.
  const open = async () => {
    await page.getByTestId('Bottom_Campaigns').click();
    await text(NAME).click();
  };
  await open();
  const done = () => button('Done').click();
  return {
    ...player,
    open,
    done,
    back: () => button('Back').click(),
    // Unlike `button` and `text`, this doesn't narrow the match to the last one, so the linked
    // campaign can pick between two tabs of the same name with `nth`.
    tab: (name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true }),
    // `draws` holds the arguments of one whole `answer`: the question first, then the lines to
    // press. With the default no line is pressed and the question is just passed; `NOBODY_DRAWS`
    // names a question and two lines. As that one is a readonly tuple, callers spread it into a
    // fresh array.
    async setUp(difficulty: string | RegExp, draws: Parameters<typeof answer> = ['Draw Random Basic Weakness']) {
      await start('Campaign Setup');
      await answer('Choose Investigators');
      await answer('Choose difficulty level', difficulty);
      await answer(...draws);
    },
    /** A scenario with a single resolution doesn't ask which. */
    async resolve({ single = false } = {}) {
      await button(/^Scenario Ended/).click();
      // The same words serve twice: first as the text to wait for, then as the line to press
      // within the question.
      if (!single) await answer('Resolution 1', 'Resolution 1');
      await answer('Status of investigators');
    },
    async saveDecks(asked = 'Update decks') {
      // Waits until the last open question is the one about decks. Without this the rows could be
      // looked up in the question before it.
      await question.filter({ hasText: asked }).waitFor();
      for (const name of ['Tessa Varn', 'Pim Arlow']) {
        const row = question.getByRole('group', { name });
        // The exact match matters, since "Save" would otherwise also fit "Saved". Waiting for
        // "Saved" before the next row keeps the two saves from overlapping, and Continue comes
        // only after both.
        await row.getByRole('button', { name: 'Save', exact: true }).click();
        await row.getByRole('button', { name: 'Saved' }).waitFor();
      }
      await answer(asked);
    },
  };
}

test('achievements are kept, and rules, errata and the log can be read', LONG, async ({ page }) => {
  const { answer, back, button, done, open, setUp, start, text } = await sitDown(page, {
    trial: guidedCampaign(NAME, 'trial'),
  });
  await text('Note campaign achievements').click();
  await page.getByRole('switch', { name: 'Dry Feet' }).click();
  await text('Gull Isle').click();
  // Three clicks in one call, which must come back as the value "3" after the restart.
  await button('+').click({ clickCount: 3 });
  await expectAccessible(page);
  await back();
  // Everything read below comes after a restart, so it shows what was stored and not what the
  // screen still remembered.
  await restart(page);
  await open();
  await text('Note campaign achievements').click();
  await page.getByRole('switch', { name: 'Gull Isle', checked: true }).waitFor();
  // The two are "Dry Feet" and "Gull Isle"; a third would mean that something was switched on by
  // itself.
  expect(await page.getByRole('switch', { checked: true }).count()).toBe(2);
  expect(await page.getByRole('spinbutton').getAttribute('aria-valuenow')).toBe('3');
  await back();

  await text('Campaign Rules & FAQ').click();
  await button(/^Tides/).click();
  await text('The tide turns whenever').waitFor();
  // `count` doesn't wait, so it comes after a rule of the same section has appeared; on a page
  // still empty it would be 0 for the wrong reason.
  expect(await text('begins at low tide').count()).toBe(0);
  await text('Show FAQ').click();
  await text('A: No. Each scenario begins at low tide.').waitFor();
  await expectAccessible(page);
  await back();

  await setUp('Hard');
  await done();
  await start('Letters');
  await answer('What does the letter advise?', 'Knock');
  await answer('Where do you go first?', 'The Harbour');
  await done();
  await start('The Harbour');
  await answer('Choose Investigators');
  await button(/Encounter Card Errata/).click();
  await text('This enemy should have 2 health.').waitFor();
  await expectAccessible(page);
  await back();
  await button(/Read it/).click();
  await answer('Choose Investigator', 'Tessa Varn');
  // No line is named, so what the question has preselected stands.
  await answer('Choose trauma type');
  await answer('Choose Investigator', 'Tessa Varn');
  await button(/Scenario FAQ/).click();
  await button(/Show Spoilers/).click();
  await text('Yes, while the tide is out.').waitFor();
  await expectAccessible(page);
  await back();

  await page.getByRole('button', { name: 'Campaign Log', exact: true }).filter({ visible: true }).first().click();
  await page.getByRole('img', { name: 'Time Passed: 0, 2: α, 9: β, 9: Ω' }).waitFor();
  await page.getByRole('checkbox', { name: 'See the harbour', checked: true }).waitFor();
  await page.getByRole('img', { name: 'Resolute' }).waitFor();
  await expectAccessible(page);
});

test('a journey leads to a side scenario, which costs time', LONG, async ({ page }) => {
  const { answer, back, button, done, question, resolve, saveDecks, setUp, start, tab, text } = await sitDown(page, {
    trial: guidedCampaign(NAME, 'trial'),
  });
  await setUp('Easy');
  await done();
  await start('Letters');
  await answer('What does the letter advise?', 'Knock');
  await answer('Where do you go first?', 'The Port');
  await done();
  await start('The Port');
  await answer('Choose Investigators');
  await resolve({ single: true });
  await saveDecks();
  await done();

  // Goes as far as the side scenario's page, where the ways to play it are offered. It runs twice,
  // because the first journey is undone.
  const travelToInn = async () => {
    await button('Choose destination').click();
    await button(/^The Halfway Inn/).click();
    // The lookahead leaves out "Travel here without stopping", which the last leg of this test
    // presses on purpose.
    await button(/^Travel here(?! without)/).click();
    await text('Fan-made scenario by a player').waitFor();
  };
  await button('Choose destination').waitFor();
  await expectAccessible(page);
  await travelToInn();
  await expectAccessible(page);
  await button(/Detour.*Time cost: 1/).click();
  // taking the start back takes the journey back
  await guidePlayer(page).resume();
  await text('Choose Investigators').waitFor();
  await button(/^Undo/).click();

  await travelToInn();
  await tab('Challenge').click();
  await text('Additional experience cost for Tessa Varn: 1').waitFor();
  await expectAccessible(page);
  await button(/The Wager/).click();
  await text('The challenged investigator must take part.').waitFor();
  await expectAccessible(page);
  // A double press must count once: what follows is a single run of the scenario, with a Time
  // Passed of 3 at its end.
  await button('Play this scenario').dblclick();
  await guidePlayer(page).resume();
  await answer('Choose Investigators');
  await resolve({ single: true });

  // A locator looks its element up anew at each use, so this row still works after the screen for
  // exiling has been opened and left again.
  const row = question.getByRole('group', { name: 'Pim Arlow' });
  await row.getByRole('button', { name: /Exile other cards/ }).click();
  await page.getByRole('heading', { name: 'Select cards to exile' }).waitFor();
  await page.getByRole('switch').last().click();
  await expectAccessible(page);
  await back();
  // The card chosen on the other screen has to show in the row before the decks are saved.
  await row.getByText('Unwritten Flaw').waitFor();
  await saveDecks();
  await done();
  await text('Review and add records').click();
  // one for the way, two for the scenario
  await page.getByRole('img', { name: /^Time Passed: 3,/ }).waitFor();
  await expectAccessible(page);
  await back();

  // Back on the carousel, the shield over its buttons has to be gone before the press.
  await guidePlayer(page).pressInCarousel(button('Choose destination'));
  await button(/^Gull Isle/).click();
  await button(/^Travel here without stopping/).click();
  await page.getByRole('heading', { name: 'Under Way' }).waitFor();
  await guidePlayer(page).resume();
  await text('from The Halfway Inn to Gull Isle on the way to somewhere else').waitFor();
  await button('No').click();
  await done();
  await page.getByRole('heading', { name: 'Depart from Gull Isle' }).waitFor();
});

test('a standalone is played to its end and deleted', LONG, async ({ page }) => {
  // With this id there is no "Campaign Setup" to start: opening the entry leads straight to the
  // scenario's questions, so `setUp` isn't used here.
  const standaloneId = { campaignId: 'side', scenarioId: 'bad_blood' };
  const { answer, button, done, open, resolve, text } = await sitDown(page, {
    once: { ...guidedCampaign(NAME, 'standalone'), standaloneId },
  });
  await answer('Choose Investigators');
  await answer('Draw Random Basic Weakness');
  await answer('Choose difficulty', /Standard/);
  await button('Archive standalone').waitFor();
  await expectAccessible(page);
  await resolve();
  await done();
  await open();
  await button('Delete standalone').click();
  // Confirms the deletion. `button` matches strings exactly, so this can't hit "Delete standalone"
  // again.
  await button('Delete').click();
  await text('No campaigns yet.').waitFor();
});

test('a custom side scenario goes between two scenarios', LONG, async ({ page }) => {
  const { answer, button, done, resolve, saveDecks, setUp, start, tab, text } = await sitDown(page, {
    core: guidedCampaign(NAME, 'core'),
  });
  await setUp(/Standard/, [...NOBODY_DRAWS]);
  await done();
  // Waiting for Start shows that the page has been drawn; only then does a count of 0 say that no
  // side scenario is offered before the first scenario.
  await button('Start').waitFor();
  expect(await button('Add side scenario').count()).toBe(0);
  await start('The Gathering');
  await answer('Choose Investigators');
  await resolve();
  await answer('What does your printed guide', 'Nothing more');
  await answer('Victory display');
  await saveDecks();
  // Passed without pressing a line. The campaign goes on from here, as the side scenario and "The
  // Midnight Masks" show.
  await answer('The campaign ends here');
  await done();

  await button('Add side scenario').waitFor();
  await expectAccessible(page);
  await button('Add side scenario').click();
  await tab('Challenge').click();
  await text('There is none to choose here.').waitFor();
  await tab('Side').click();
  await button(/Custom scenario/).click();
  // The name is required, so Add stays disabled until the field is filled below.
  expect(await button('Add').isDisabled()).toBe(true);
  await page.getByPlaceholder('Required').fill('Night Ferry');
  // Pressed once; the price read after the start is 2 experience points for each investigator.
  await button('+').click();
  await expectAccessible(page);
  await button('Add').click();
  await guidePlayer(page).resume();
  await answer('Choose Investigators');
  await text('Each investigator pays 2 experience points').waitFor();
  // The same steps as `resolve({ single: true })`: a custom scenario doesn't ask for a resolution.
  await button(/^Scenario Ended/).click();
  await answer('Status of investigators');
  await answer('Victory display');
  await saveDecks();
  // Here this question follows the saving of the decks, while in "The Gathering" it came before
  // the victory display. The calls have to keep each order.
  await answer('What does your printed guide', 'Nothing more');
  await done();
  await start('The Midnight Masks');
});

test('a campaign without a list of scenarios goes on by custom ones', LONG, async ({ page }) => {
  const { answer, button, done, pressInCarousel, resolve, resume, saveDecks, setUp, start, text } = await sitDown(
    page,
    {
      zce: guidedCampaign(NAME, 'zce'),
    },
  );
  await setUp(/Standard/, [...NOBODY_DRAWS]);
  await done();
  await start('First scenario');
  await answer('Choose Investigators');
  await resolve();
  await answer('What does your printed guide', 'Nothing more');
  await answer('Victory display');
  await saveDecks();
  await text('add each further one as a custom side scenario').waitFor();
  await done();
  await pressInCarousel(button('Add side scenario'));
  await button(/Custom scenario/).click();
  await page.getByPlaceholder('Required').fill('Second night');
  await button('Add').click();
  await resume();
  // The typed name must have become the title of the scenario itself, hence the heading of level
  // 1.
  await page.getByRole('heading', { name: 'Second night', level: 1 }).waitFor();
  await text('Choose Investigators').waitFor();
});

test('the halves of a linked campaign hand over to each other', LONG, async ({ page }) => {
  // Each half names the other by its key in the store, and the pair names both in `linkUuid`, so
  // the keys `a` and `b` below have to agree with these ids.
  const half = (other: string) => ({ ...guidedCampaign('Half', 'trial'), linkedCampaignUuid: other });
  const { answer, back, button, done, setUp, start, tab, text } = await sitDown(page, {
    pair: { ...guidedCampaign(NAME, 'tde'), deckIds: [], linkUuid: { campaignIdA: 'a', campaignIdB: 'b' } },
    a: half('b'),
    b: half('a'),
  });
  const tabs = tab(TRIAL);
  // The second half is set up first so that the first one is in front at the end, where "Letters"
  // is then started.
  for (const index of [1, 0]) {
    await tabs.nth(index).click();
    await setUp('Easy');
    await done();
  }
  await expectAccessible(page);
  // from here on, the messages between the halves go through the backend
  await signUp(page, newPlayer('Ann'));
  await page.getByTestId('Bottom_Campaigns').click();
  await button('Upload campaign').click();
  await button('Edit players').waitFor();

  await start('Letters');
  await button('Switch campaign').click();
  // the first half's letter has arrived
  await answer('Where do you go first?', 'The Archive');
  await done();
  // The second half stays selected after its answer. The first one, opened next, is still at the
  // same question: the answer of one half doesn't answer for the other.
  expect(await tabs.nth(1).getAttribute('aria-selected')).toBe('true');
  await page.getByRole('heading', { name: 'The Archive' }).waitFor();
  await tabs.first().click();
  await guidePlayer(page).resume();
  await text('Where do you go first?').waitFor();
  await back();

  await button('Edit name').click();
  await page.getByRole('dialog').getByRole('textbox').fill('Two tables');
  await done();
  await page.getByRole('heading', { name: 'Two tables' }).waitFor();
  await button('Delete campaign').click();
  await button('Delete').click();
  await text('No campaigns yet.').waitFor();
});
