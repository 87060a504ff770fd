import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright-core';
import { appFilesKept } from './storedState';

export interface Player {
  handle: string;
  email: string;
  password: string;
}

/** All test files share one backend, so no name comes twice. */
export function newPlayer(name: string): Player {
  const handle = `${name}-${randomUUID().slice(0, 4)}`;
  return { handle, email: `${handle.toLowerCase()}@example.com`, password: 'open sesame' };
}

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const openSettings = (page: Page) => page.getByTestId('Bottom_Account').click();

export async function submitEmailForm(page: Page, { email, password }: Player, mode: 'Sign in' | 'Sign up') {
  await openSettings(page);
  await button(page, /Sign in to app/).click();
  await button(page, mode === 'Sign up' ? 'Create a new account' : 'Sign in to your account').click();
  await button(page, `${mode} with email`).click();
  // the form focuses this field a moment after it opens, which would take the password's letters too
  await page.getByLabel('Email address').and(page.locator(':focus')).fill(email);
  await page.getByLabel('Password').fill(password);
  await button(page, mode).click();
}

export async function signUp(page: Page, player: Player) {
  await submitEmailForm(page, player, 'Sign up');
  await page.getByLabel('Choose a handle for your account').fill(player.handle);
  await button(page, 'Save').click();
  await button(page, 'Okay').click();
}

export async function signIn(page: Page, player: Player) {
  await submitEmailForm(page, player, 'Sign in');
  await button(page, 'Okay').click();
}

export async function signOut(page: Page) {
  await button(page, 'Sign out').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign out' }).click();
  await button(page, /Sign in to app/).waitFor();
}

/** The browser loses its network, once it has the app's files: for an `offlineTest`. */
export async function goOffline(page: Page): Promise<void> {
  await appFilesKept(page);
  await page.context().setOffline(true);
}
