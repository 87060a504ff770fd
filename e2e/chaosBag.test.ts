/*
 * Plays with the chaos bag in its different settings: on its own, in a campaign, shared by two
 * devices and in a guided scenario, and deals random weaknesses into decks. Most tests restart the
 * app with a small stored deck and campaign, act through the helpers of controls, and then read
 * odds on the screen or entries in storage. Bags and weakness sets are kept tiny so that a result
 * can be worked out by hand although draws are random. Dialogs have to be gone before keys are
 * pressed or covered buttons are used.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { newPlayer, signIn, signUp } from './account';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { front, test, testOfTwo } from './page';
import { restart, restartWith, storedEntry } from './storedState';

/**
 * '01000' is the random basic weakness still to be drawn: once weaknesses are saved to the deck,
 * the tests below expect this slot to be gone and '01006' to remain.
 */
const DECK = {
  name: 'Lantern Watch',
  investigator_code: '01001',
  slots: { '01006': 1, '01000': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
};
/**
 * The uuid in deckIds has to equal the key under which restartWith stores the deck, here 'd'. The
 * two packs leave three weaknesses to draw, those listed in WEAKNESSES.
 */
const CAMPAIGN = {
  name: 'Mill Road',
  cycleCode: 'core',
  difficulty: 'standard',
  chaosBag: { '0': 1, skull: 1, cultist: 1, frost: 1 },
  deckIds: [{ uuid: 'd', local: true }],
  weaknessSet: { packCodes: ['dwl', 'ptc'], assignedCards: {} },
};

/**
 * Adds the steps of the bag screens to the helpers of front, for one page. The test with two
 * devices calls it once for each page.
 */
function controls(page: Page) {
  const inFront = front(page);
  const { role } = inFront;
  return {
    ...inFront,
    // The sign is the typographic minus that the button bears, while a token such as '-2' is
    // written with a hyphen.
    step: (counter: string | RegExp, sign: '+' | '−') =>
      role('spinbutton', counter).getByRole('button', { name: sign }).click(),
    // Waits for the share as a whole text, so '22%' isn't found inside another number.
    passing: (share: string) => role('group', 'Passing tokens').getByText(share, { exact: true }).waitFor(),
    closed: () => page.getByRole('dialog').waitFor({ state: 'detached' }),
  };
}

test('the stand-alone bag is drawn from by touch and keys, sealed and blessed, and outlives a restart', async ({
  page,
}) => {
  const { role, text, button, step, passing, closed } = controls(page);
  const open = async () => {
    await page.getByTestId('Bottom_Campaigns').click();
    await button(/^Chaos bag/i).click();
  };
  // Counts the drawn tokens, each of which is a button named 'Return' and the token. The lookahead
  // leaves out names that go on with 'tokens', which don't stand for a single token.
  const drawn = (count: number) =>
    expect.poll(() => page.getByRole('button', { name: /^Return (?!tokens)/ }).count()).toBe(count);
  await open();
  // the second tap of two doesn't return the token
  await button('Tap to draw').dblclick();
  // The double click has drawn one token, so this makes two; had both taps counted, there would be
  // three.
  await button('Draw another').click();
  await drawn(2);
  await expectAccessible(page);
  // the button that was clicked last isn't pressed again
  await page.keyboard.press('Space');
  await drawn(0);
  // A digit draws that many tokens. Twice 9 would be 18, but the bag holds 16, so drawing stops
  // there.
  await page.keyboard.press('9');
  await page.keyboard.press('9');
  await drawn(16);
  await text('Chaos bag is empty').waitFor();
  // One token goes back here and two with the double click, which leaves 16 - 3 = 13 on the table.
  await button('Return Elder Sign').click();
  // tokens that lie there go as fast as they are tapped
  await button(/^Return (?!tokens)/).dblclick();
  await drawn(13);
  await page.keyboard.press('Enter');
  await drawn(0);

  await button('Bless ×0').click();
  await step('Bless', '+');
  await step('Bless', '+');
  // Pressed while the dialog is open, the key must not draw three tokens behind it; drawn(0) below
  // checks that.
  await page.keyboard.press('3');
  await button('Close').click();
  await closed();
  await drawn(0);
  await button('Odds calculator').click();
  await text('+50% ~ +61%').waitFor();
  await passing('22%');
  await step('Modified skill', '+');
  await passing('56%');
  await expectAccessible(page);
  // With Auto-Fail sealed there is one losing token less, so the share rises from 56% to 59%.
  await button('Seal tokens').click();
  await role('checkbox', 'Auto-Fail').click();
  await button('Done').click();
  await passing('59%');

  // Blessings, the sealed token and the bag have to come back from storage.
  await restart(page);
  await open();
  await button('Bless ×2').waitFor();
  await button('Release Auto-Fail').click();
  await button('Edit').click();
  await step('Frost', '+');
  await button('Save').click();
  await button('View chaos bag').click();
  // The 16 tokens of the bag, Auto-Fail among them again, with two blessings and the added frost
  // make 19.
  await text('Chaos Bag (19)').waitFor();
});

test('a campaign edits its bag, and its odds follow the scenario and its side', async ({ page }) => {
  const { role, text, button, step, passing, closed } = controls(page);
  await restartWith(page, { ignore_collection: true }, { d: DECK }, { c: CAMPAIGN });
  await page.getByTestId('Bottom_Campaigns').click();
  await text('Mill Road').click();
  await button(/^Chaos Bag/).click();
  await button('Draw chaos tokens').click();

  await button('Edit Chaos Bag').click();
  // Up and down again leaves the bag as it was, so going back asks nothing. The change to '-2'
  // further down does bring up the question whether to save.
  await step('0', '+');
  await step('0', '−');
  expect(await page.getByRole('spinbutton', { name: 'Frost' }).count()).toBe(0);
  await expectAccessible(page);
  await page.goBack();
  await button('Edit chaos bag').click();
  await step('-2', '+');
  await page.goBack();
  await button('Save Changes').click();

  // 0, -2, skull, cultist, and the frost token that the editor didn't show
  await button('Odds calculator').click();
  // One token in five is worth 20%, so the shares move by whole tokens: a worse skull takes 40%
  // down to 20%, a point more skill lifts it to 60%, and the harder side brings it back to 40%.
  await passing('40%');
  await step(/^Skull: X is the number of enemies/, '+');
  await passing('20%');
  await step('Modified skill', '+');
  await passing('60%');
  await button('Difficulty override').click();
  await role('radio', 'Hard / Expert').click();
  await passing('40%');
  // Choosing a difficulty closes its dialog by itself, whereas the one for scenarios is closed by
  // its button.
  await closed();
  await button(/^The Gathering/).click();
  await role('radio', 'The Midnight Masks').click();
  await button('Close').click();
  await button(/^The Midnight Masks/).waitFor();
});

testOfTwo('tarot card, seals and blessings of an uploaded bag reach another device', async ({ page, otherPage }) => {
  const user = newPlayer('Ann');
  const [here, there] = [controls(page), controls(otherPage)];
  // Only the first device gets the campaign from storage. The other has to receive it through the
  // account.
  await restartWith(page, { ignore_collection: true }, { d: DECK }, { c: CAMPAIGN });
  await signUp(page, user);
  await page.getByTestId('Bottom_Campaigns').click();
  await here.text('Mill Road').click();
  await here.button('Upload campaign').click();
  // This button shows that the upload is done; the other device signs in after that, so that the
  // campaign is there to be found.
  await here.button('Edit players').waitFor();
  await signIn(otherPage, user);
  await otherPage.getByTestId('Bottom_Campaigns').click();
  await there.text('Mill Road').click();
  for (const { button } of [here, there]) {
    await button(/^Chaos Bag/).click();
    await button('Draw chaos tokens').click();
  }

  await here.button('Tarot card').click();
  await expectAccessible(page);
  await here.role('radio', /Inverted/).click();
  await here.button('Bless ×0').click();
  await here.step('Bless', '+');
  await here.button('Close').click();
  await here.button('Seal tokens').click();
  await here.role('checkbox', 'Cultist').click();
  await here.button('Done').click();

  // the 0 has become a second skull
  await there.button('Release Cultist').waitFor();
  // Four tokens and a blessing, less the sealed cultist, leave four, so a draw of nine empties the
  // bag and the result doesn't depend on chance.
  await otherPage.keyboard.press('9');
  await here.text('Chaos bag is empty').waitFor();
  const drawn = await page.getByRole('button', { name: /^Return (?!tokens)/ }).all();
  // all() doesn't wait, which is why the empty bag is awaited first. The names are sorted because
  // tokens come in random order.
  const names = await Promise.all(drawn.map((token) => token.getAttribute('aria-label')));
  expect(names.sort()).toEqual(['Return Bless', 'Return Frost', 'Return Skull', 'Return Skull']);

  // The way back is checked as well: the second device removes the card, and the button on the
  // first loses the card's name.
  await there.button(/^Tarot card: /).click();
  await there.role('radio', 'None').click();
  await here.button('Tarot card').waitFor();
});

/**
 * Names as the screen shows them, with the codes under which decks and campaigns store them.
 */
const WEAKNESSES: Record<string, string> = {
  'Owed to the Well': '02037',
  'Hears the Sea': '02038',
  'Always an Audience': '03040',
};

test('weaknesses are dealt into a deck of a campaign, and counts that were corrected meanwhile stay', async ({
  page,
}) => {
  const { text, button } = controls(page);
  await restartWith(page, { ignore_collection: true }, { d: DECK }, { c: CAMPAIGN });
  await page.getByTestId('Bottom_Campaigns').click();
  await text('Mill Road').click();
  await button(/^Draw random basic weakness/).click();
  await button('Draw random weakness').click();
  // Chance picks the first weakness, so its name is read from the page and the other two get their
  // parts from what is left. If 'Hears the Sea' comes first, 'Owed to the Well' is corrected by
  // hand and 'Always an Audience' is the last to be drawn.
  const first = await button(new RegExp(Object.keys(WEAKNESSES).join('|'))).getAttribute('aria-label');
  const [corrected = '', last = ''] = Object.keys(WEAKNESSES).filter((name) => name !== first);
  await expectAccessible(page);

  await button('Edit Assigned Weaknesses').click();
  // The counter isn't inside the button with the name but beside it, so the search starts from
  // their common parent.
  await button(new RegExp(corrected)).locator('..').getByRole('button', { name: '+' }).click();
  await page.goBack();
  // The draw was made before the count was corrected. Saving it has to add to the corrected set;
  // writing back the set as it was at the draw would lose the correction.
  await button(/^Save to .*’s Deck$/).click();
  await button('Draw Another').click();
  await button('Draw random weakness').click();
  await button(last).waitFor();
  await button(/^Save to /).click();
  await text('All weaknesses have been drawn.').waitFor();
  // Turns names into the stored form, such as { '02037': 1, '02038': 1 }.
  const copies = (names: (string | null)[]) => Object.fromEntries(names.map((name) => [WEAKNESSES[name ?? ''], 1]));
  await expect
    .poll(async () => (await storedEntry(page, 'campaigns_2/all/c')).weaknessSet.assignedCards)
    .toEqual(copies([first, corrected, last]));
  // The weakness corrected by hand counts as assigned in the campaign but was not dealt, so the
  // deck lacks it.
  await expect
    .poll(async () => (await storedEntry(page, 'decks_2/all/d')).slots)
    .toEqual({ '01006': 1, ...copies([first, last]) });
});

test('a weakness drawn while a deck is edited leaves the set of its campaign when the deck is saved', async ({
  page,
}) => {
  const { text, button } = controls(page);
  // This pack alone has two weaknesses, and '02037' is taken, so the draw can give nothing but
  // '02038'.
  const weaknessSet = { packCodes: ['dwl'], assignedCards: { '02037': 1 } };
  await restartWith(page, { ignore_collection: true }, { d: DECK }, { c: { ...CAMPAIGN, weaknessSet } });
  await page.getByTestId('Bottom_Decks').click();
  await text('Lantern Watch').click();
  await button('Draw random basic weakness').click();
  await button('Draw random weakness').click();
  await button('Save to Deck').click();
  await text('All weaknesses have been drawn.').waitFor();
  await page.goBack();
  await text('Editing deck').waitFor();
  const assigned = async () => (await storedEntry(page, 'campaigns_2/all/c')).weaknessSet.assignedCards;
  // The deck is still being edited, so the campaign must not have changed yet. It follows when
  // 'Done' saves the deck.
  expect(await assigned()).toEqual({ '02037': 1 });
  await button('Done').click();
  await expect.poll(assigned).toEqual({ '02037': 1, '02038': 1 });
});

test('a deck outside of any campaign replaces its random weakness from the collection', async ({ page }) => {
  const { role, text, button } = controls(page);
  await restartWith(page, {}, { d: DECK });
  await page.getByTestId('Bottom_Decks').click();
  await text('Lantern Watch').click();
  await button('Draw random basic weakness').click();
  await button('Draw From Collection').click();
  await button('Traits: All').click();
  // The trait may be offered as a checkbox or as a switch; either will do.
  await role('checkbox', 'Pact').or(role('switch', 'Pact')).click();
  await page.goBack();
  await button('Draw random weakness').click();
  await button('Save to Deck').click();
  // The one weakness that passed the filter is in the deck now, so nothing is left to draw.
  await page.getByText('There are no weaknesses that match these trait filters').waitFor();
  await page.goBack();
  await text('Signed in Haste').waitFor();
  await button('Done').click();
  await expect.poll(async () => (await storedEntry(page, 'decks_2/all/d')).slots).toEqual({ '01006': 1, '01101': 1 });
});

// Playing the guide up to the second scenario takes many steps, hence the long timeout.
test('a guided scenario shows its reference card, and its table gives the odds', { timeout: 300_000 }, async ({
  page,
}) => {
  const { role, text, button, passing, closed } = controls(page);
  const { answer, question, start } = guidePlayer(page);
  await restartWith(page, { ignore_collection: true }, DECKS, { g: guidedCampaign('Friday table', 'dwl') });
  await page.getByTestId('Bottom_Campaigns').click();
  await text('Friday table').click();
  await start('Campaign Setup');
  await answer('Choose Investigators');
  await answer('Choose difficulty level', 'I want a true nightmare');
  await answer('Who still has to draw', 'Pim Arlow');
  await button('Yes').click();
  await question.getByRole('button', { name: 'Tessa Varn' }).click();
  await answer('Tap to draw');
  // Save can be pressed once it is enabled, and the deck changes wait until it reads 'Saved'.
  await question.getByRole('button', { name: 'Save', exact: true, disabled: false }).click();
  await question.getByRole('button', { name: 'Saved' }).waitFor();
  await answer('Save deck changes');
  await button('Done').click();
  await start('Prologue');
  await answer('Clover Club', 'Clover Club');
  await button('Done').click();
  await start('The House Always Wins');
  await answer('Choose Investigators');

  await button(/^Chaos bag/).click();
  await button('Draw chaos tokens').click();
  await text('The House Always Wins').waitFor();
  await button('Tap to draw').waitFor();
  await closed();
  // Keys are ignored while a dialog is open, so closed() has to come first. Two nines ask for 18
  // tokens.
  for (const key of '99') await page.keyboard.press(key);
  await text('Scenario Card - Hard').waitFor();
  await page.getByText('Spend 3 resources').waitFor();
  await button('Seal tokens').waitFor({ state: 'hidden' });

  await button('Odds calculator').click();
  await passing('25%');
  // The switch tells the calculator that the 3 resources are paid for a skull, which makes more
  // draws pass.
  await role('switch', /^Skull: Spend 3 resources/).click();
  await passing('38%');
  await expectAccessible(page);
});
