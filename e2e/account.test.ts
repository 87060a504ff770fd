/*
 * Plays two roads through the account screens against the test backend, with the steps from
 * `account.ts`. The first follows one player from sign-up to the deleted account, each part
 * building on the state left by the one before. The second runs the same account on two pages,
 * cuts the first page's network, changes settings there, and checks that both pages agree once it
 * is back.
 */
import type { Page } from 'playwright-core';
import { expect, inject } from 'vitest';
import { expectAccessible } from './accessibility';
import { button, goOffline, newPlayer, openSettings, signIn, signOut, signUp, submitEmailForm } from './account';
import { offlineTest, test } from './page';
import { restart } from './storedState';

test('sign up, choose a handle, sign out, get a new password, sign in, delete the account', async ({ page }) => {
  const ann = newPlayer('Ann');
  const strangers: string[] = [];
  // Collects web requests that go anywhere but the test server, up to the check after the failed
  // sign-in. Addresses such as `data:` or `blob:` don't begin with `http` and are passed over.
  page.on('request', (request) => {
    if (/^http/.test(request.url()) && !request.url().startsWith(inject('url'))) strangers.push(request.url());
  });
  await submitEmailForm(page, ann, 'Sign in');
  await button(page, 'Create new account').click();
  await expectAccessible(page);
  await button(page, 'Sign up').click();
  await button(page, 'Save').click();
  await page.getByText('Please enter a handle.').waitFor();
  await expectAccessible(page);
  await page.getByLabel('Choose a handle for your account').fill(` ${ann.handle} `);
  await page.keyboard.press('Enter');
  await button(page, 'Okay').click();
  await restart(page);
  await openSettings(page);
  await button(page, `Account name ${ann.handle}`).waitFor();
  await expectAccessible(page);
  await signOut(page);

  // This password is wrong for now, so the form stays open and puts the focus back on its password
  // field. The mail's page below sets exactly this one.
  await submitEmailForm(page, { ...ann, password: 'forgotten' }, 'Sign in');
  await page.locator('input[type=password]:focus').waitFor();
  expect(strangers).toEqual([]);
  await button(page, 'Request password reset email').click();
  await page.getByText(`has been sent to '${ann.email}'`).waitFor();
  const mails: { to: string; link: string }[] = await (await fetch(`${inject('url')}/test/mails`)).json();
  const mailPage = await page.context().newPage();
  await mailPage.goto(mails.find(({ to }) => to === ann.email)?.link ?? '');
  await mailPage.getByLabel('New password').fill('forgotten');
  await button(mailPage, 'Save').click();
  await mailPage.getByText('Your password has been changed').waitFor();
  await mailPage.close();
  // The form still holds 'forgotten', which by now is the right password, so nothing is typed
  // again.
  await button(page, 'Sign in').click();
  await button(page, 'Okay').click();

  await button(page, 'Sign out').click();
  await button(page, 'Delete your account').click();
  await page.getByText('You are currently signed in as').waitFor();
  await expectAccessible(page);
  // Only the first deletion gets this made-up answer. The second press reaches the backend, and
  // the sign-in after it must find no account.
  await page.route(/deleteAccount/, (route) => route.fulfill({ json: { result: { error: 'Not now.' } } }), {
    times: 1,
  });
  await button(page, 'Delete account').click();
  await page.getByText('Not now.').waitFor();
  await button(page, 'Delete account').click();
  await submitEmailForm(page, ann, 'Sign in');
  await page.getByText("There doesn't appear to be an account").waitFor();
});

const colorblind = (page: Page) => page.getByRole('switch', { name: 'Color blind friendly icons' });
const collection = (page: Page) => page.getByRole('button', { name: 'Card Collection' });

offlineTest('settings follow the account, also those changed offline before a restart', async ({ page, otherPage }) => {
  const ann = newPlayer('Ann');
  await openSettings(page);
  // Switched on before there is an account: signing up has to carry it along for the other page to
  // see it.
  await colorblind(page).click();
  await signUp(page, ann);
  await signIn(otherPage, ann);
  await expect.poll(() => colorblind(otherPage).isChecked()).toBe(true);
  // the packs come with the cards
  await button(page, 'Check for card updates').waitFor();
  const before = await collection(page).innerText();

  await goOffline(page);
  await colorblind(page).click();
  await collection(page).click();
  await page.getByRole('switch', { name: 'The Dunwich Legacy' }).first().click();
  await page.goBack();
  await expect.poll(() => collection(page).innerText()).not.toBe(before);
  const after = await collection(page).innerText();
  await restart(page);
  await openSettings(page);
  await button(page, `Account name ${ann.handle}`).waitFor();
  // Begins to listen before the network returns, as the answer could otherwise come too early to
  // be noticed.
  const sent = page.waitForResponse((answer) => !!answer.request().postData()?.includes('updateInCollection'));
  await page.context().setOffline(false);
  await sent;

  // The other page was online all along; starting anew makes it load what the first one has just
  // sent.
  await restart(otherPage);
  await openSettings(otherPage);
  for (const device of [otherPage, page]) {
    await expect.poll(() => collection(device).innerText()).toBe(after);
    // a switch follows its value one drawing later
    await expect.poll(() => colorblind(device).isChecked()).toBe(false);
  }
});
