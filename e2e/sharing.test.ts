/*
 * Plays shared campaigns on two pages that act as two devices, and checks that what one does
 * arrives on the other. The device helper wraps a page with the moves that both tests need;
 * restartWith fills the local store before anybody signs up, and uploading a campaign is what
 * makes it shared. The first test goes through friendship, invitation, play and loss of access in
 * one long chain, so each step relies on the screen where the step before has left both players.
 * The second cuts the network, restarts, and counts the mutations that are sent afterwards.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { goOffline, newPlayer, openSettings, type Player, signIn, signOut, signUp } from './account';
import { DECKS, guidedCampaign, guidePlayer, NOBODY_DRAWS } from './guidePlay';
import { offlineTest, test } from './page';
import { restart, restartWith } from './storedState';

const SETTINGS = { ignore_collection: true };
/**
 * The uuid has to equal the key under which restartWith stores the deck, here "watch", or the
 * campaign would point to no deck.
 */
const WATCH = [{ uuid: 'watch', local: true }];
/**
 * The bag holds nothing but skulls, so a draw is sure to give one, and the drawn helper can count
 * "Return Skull" buttons without caring about chance.
 */
const BY_HAND = {
  name: 'Mill Road',
  cycleCode: 'core',
  difficulty: 'standard',
  chaosBag: { skull: 3 },
  deckIds: WATCH,
  nonDeckInvestigators: ['01001'],
  weaknessSet: { packCodes: [], assignedCards: {} },
};

function device(page: Page) {
  const player = guidePlayer(page);
  const { button, text } = player;
  // More than one group can carry the same handle, so the last visible one is taken.
  const line = ({ handle }: Player) => page.getByRole('group', { name: handle }).filter({ visible: true }).last();
  return {
    ...player,
    page,
    line,
    back: () => button('Back').click(),
    pressFor: (user: Player, name: string) => line(user).getByRole('button', { name }).click(),
    // Polls for the exact count, because a draw made on the other device takes a while to arrive;
    // one too many fails as well.
    drawn: (count: number) =>
      expect.poll(() => page.getByRole('button', { name: /^Return Skull/ }).count()).toBe(count),
    async open(campaign: string) {
      await page.getByTestId('Bottom_Campaigns').click();
      await text(campaign).click();
    },
    // "Edit players" is the sign that the upload is through; steps that invite somebody depend on
    // it.
    async upload() {
      await button('Upload campaign').click();
      await button('Edit players').waitFor();
    },
    async openBag() {
      await button(/^Chaos Bag/).click();
      await button('Draw chaos tokens').click();
    },
    // The first "+" in the dialog belongs to physical trauma, which is why the tests then look for
    // the picture "1 Physical".
    async addTrauma() {
      await button(/^Trauma/).click();
      await page.getByRole('dialog').getByRole('button', { name: '+' }).first().click();
      await button('Save').click();
    },
  };
}

test('two friends play one campaign by hand and one by its guide', { timeout: 600_000 }, async ({
  page,
  otherPage,
}) => {
  const [annUser, bobUser] = [newPlayer('Ann'), newPlayer('Bob')];
  const [ann, bob] = [device(page), device(otherPage)];
  // Spread last into the campaign below, so these fields win over those of guidedCampaign.
  const ownDeck = { deckIds: [{ uuid: 'guided', local: true }], nonDeckInvestigators: ['01001'] };
  // The same deck under a second id and name gives each campaign a deck of its own, so changes in
  // one don't show up in the other.
  const annDecks = { watch: DECKS.watch, guided: { ...DECKS.watch, name: 'Second Watch' } };
  const campaigns = { mill: BY_HAND, friday: { ...guidedCampaign('Friday table', 'dwl'), ...ownDeck } };
  await restartWith(page, SETTINGS, annDecks, campaigns);
  // Bob starts with a deck but no campaigns, so those he opens later can only have come from Ann.
  await restartWith(otherPage, SETTINGS, { strays: DECKS.strays });
  // Both accounts have to exist before Bob can search for Ann's handle.
  await Promise.all([signUp(page, annUser), signUp(otherPage, bobUser)]);

  await bob.button(/^Friends/).click();
  await bob.button('Search for friends to add').click();
  await otherPage.keyboard.type(annUser.handle);
  await otherPage.keyboard.press('Enter');
  await bob.pressFor(annUser, 'Send friend request');
  await bob.text('Pending Friend Requests').waitFor();
  await expectAccessible(otherPage);
  await bob.back();

  await ann.open('Mill Road');
  await ann.upload();
  await ann.button('Edit players').click();
  await ann.button('Add friends').click();
  await ann.line(bobUser).waitFor();
  await expectAccessible(page);
  await ann.pressFor(bobUser, 'Accept friend request');
  await ann.line(bobUser).getByRole('button', { name: 'Revoke friend request' }).waitFor();
  await ann.back();
  // Expects Ann to be on the screen for editing players, and leaves it at the end. The button that
  // changes to "Remove from campaign" shows that the invitation went through.
  const invite = async () => {
    await ann.pressFor(bobUser, 'Invite to campaign');
    await ann.line(bobUser).getByRole('button', { name: 'Remove from campaign' }).waitFor();
    await expectAccessible(page);
    await ann.back();
  };
  await invite();

  // by hand: the deck, trauma and draws
  await bob.open('Mill Road');
  await bob.text('Tessa Varn').click();
  await bob.text(annUser.handle).waitFor();
  await ann.text('Tessa Varn').click();
  await ann.addTrauma();
  await otherPage.getByRole('img', { name: '1 Physical' }).filter({ visible: true }).last().waitFor();
  await Promise.all([ann.openBag(), bob.openBag()]);
  await ann.button('Tap to draw').click();
  // Draws add up over both devices: Ann's one makes 1 here, and Bob's next one makes 2 on Ann's
  // screen.
  await bob.drawn(1);
  await bob.button('Draw another').click();
  await ann.drawn(2);
  // Two screens lie on top of the list, so both players go back twice.
  for (const _screen of ['bag', 'campaign']) await Promise.all([ann.back(), bob.back()]);

  // by the guide: a friend's deck and answers
  await ann.open('Friday table');
  await ann.upload();
  await ann.button('Edit players').click();
  await invite();
  await openSettings(otherPage);
  await bob.open('Friday table');
  await bob.button('Add Investigator').click();
  await bob.text('Strays').click();
  // One is Ann's own deck and the other is the one that Bob has just added.
  await ann.text('Investigators · 2').waitFor();

  await ann.start('Campaign Setup');
  await bob.resume();
  // The answers alternate between the devices on purpose: the next question can be answered on one
  // only after the other's answer has arrived there.
  await ann.answer('Choose Investigators');
  await bob.answer('Choose difficulty level', 'I want a true nightmare');
  await ann.answer(...NOBODY_DRAWS);
  await Promise.all([ann.button('Done').click(), bob.button('Done').click()]);

  // Ann plays a scenario for both; only Bob can change his deck.
  await ann.start('Prologue');
  await ann.answer('Clover Club', 'Clover Club');
  await ann.button('Done').click();
  await ann.start('The House Always Wins');
  await ann.answer('Choose Investigators');
  await ann.button(/^Scenario Ended/).click();
  await ann.answer('Resolution 1', 'Resolution 1');
  await ann.answer('Status of investigators');
  await ann.answer('rescued Dr. Francis Morgan');
  await ann.answer('What does your printed guide tell you to record?', 'Nothing more');
  await ann.text('Victory display').waitFor();
  await ann.question.getByRole('button', { name: '+' }).click();
  await ann.answer('Victory display');
  // The name "Save" is matched exactly, as it would otherwise fit "Saved" too. Waiting for "Saved"
  // keeps the next step from overtaking the write.
  for (const name of ['Tessa Varn', 'Pim Arlow']) {
    const row = ann.question.getByRole('group', { name });
    await row.getByRole('button', { name: 'Save', exact: true }).click();
    await row.getByRole('button', { name: 'Saved' }).waitFor();
  }
  await ann.text('The owner of this deck can apply these changes').waitFor();
  await ann.answer('Update decks');
  await ann.answer('Where does your printed guide send you next?');
  await ann.button('Done').click();

  await bob.button(/^Claim previous scenario XP/).click();
  await bob.text(/^0 of \d spent/).waitFor();
  // the row of a deck that lacks something opens by itself
  await ann.text(/^0 of \d spent/).waitFor();

  // Used for both ways of losing the campaign: Bob's removal and the deletion of Ann's account.
  const isTold = async () => {
    await bob.text(/^"Friday table" was deleted by its owner, or you are no longer one of its players/).waitFor();
    await bob.button('Okay').click();
  };

  // Without access, the campaign closes on the friend's device, and his deck leaves it.
  await ann.button('Edit players').click();
  await ann.pressFor(bobUser, 'Remove from campaign');
  await isTold();
  await bob.text('Mill Road').waitFor();
  // Counts hidden elements too, so the campaign must be gone from the page and not merely covered.
  await expect.poll(() => otherPage.getByText('Friday table').count()).toBe(0);

  // A guest can leave, and be let in again.
  await bob.text('Mill Road').click();
  await bob.button('Leave campaign').click();
  await bob.button('Leave').click();
  await bob.text('No campaigns yet.').waitFor();
  // Ann is still on the players' screen of "Friday table" since the removal, so that is the
  // campaign Bob gets back.
  await invite();
  await openSettings(otherPage);
  await otherPage.getByTestId('Bottom_Campaigns').click();

  // An account takes its campaigns with it, once its owner has understood that.
  await bob.text('Friday table').click();
  await openSettings(page);
  await ann.button('Sign out').click();
  await ann.button('Delete your account').click();
  // The two are "Mill Road" and "Friday table", both uploaded above.
  await ann.text('The 2 campaigns that you have uploaded').waitFor();
  expect(await ann.button('Delete account').isDisabled()).toBe(true);
  await expectAccessible(page);
  await page.getByRole('switch', { name: 'I understand' }).click();
  await ann.button('Delete account').click();
  await isTold();
  await bob.text('No campaigns yet.').waitFor();
  // One notice is enough: after "Okay" no second dialog may be waiting.
  expect(await otherPage.getByRole('dialog').count()).toBe(0);
});

// One user on two devices: the phone plays offline and is restarted, then the tablet signs in and
// must see the same trauma and draws.
offlineTest('offline play outlives the page, and arrives once', async ({ page, otherPage }) => {
  const user = newPlayer('Ann');
  const [phone, tablet] = [device(page), device(otherPage)];
  await restartWith(page, SETTINGS, { watch: DECKS.watch }, { mill: BY_HAND });
  await signUp(page, user);
  await phone.open('Mill Road');
  await phone.upload();

  await goOffline(page);
  await phone.text('Tessa Varn').click();
  await phone.addTrauma();
  await phone.openBag();
  await phone.button('Tap to draw').click();
  await phone.button('Draw another').click();
  await phone.drawn(2);

  // Takes the device as an argument, so that the phone after its restart and the tablet after the
  // upload are held to the same standard.
  const seesEverything = async ({ page: shown, open, openBag, drawn }: typeof phone) => {
    await open('Mill Road');
    await shown.getByRole('img', { name: '1 Physical' }).filter({ visible: true }).last().waitFor();
    await openBag();
    await drawn(2);
  };
  // Still offline, so what appears afterwards comes from what the phone itself has kept.
  await restart(page);
  await seesEverything(phone);

  // Collects the names of mutations. A body with "query":"mutation chaosBagDrawToken gives that
  // one name, as slice(1) drops the whole match; queries and requests without a body add nothing.
  const sent: string[] = [];
  page.on('request', (request) =>
    sent.push(...(/"query":"mutation (\w+)/.exec(request.postData() ?? '')?.slice(1) ?? [])),
  );
  // The listener above has to be in place first, or the requests sent on reconnecting would be
  // missed.
  await page.context().setOffline(false);
  await signIn(otherPage, user);
  await seesEverything(tablet);
  // The bag's writes don't wait for those of investigators.
  expect(sent.toSorted()).toEqual(['chaosBagDrawToken', 'replaceInInvestigatorData', 'updateChaosBagDrawToken']);

  for (const _screen of ['bag', 'campaign']) await phone.back();
  await openSettings(page);
  await signOut(page);
  await page.getByTestId('Bottom_Campaigns').click();
  // After signing out, the uploaded campaign must be gone from the phone as well.
  await expect.poll(() => page.getByText('Mill Road').count()).toBe(0);
});
