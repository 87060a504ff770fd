import { randomUUID } from 'node:crypto';
import { expect, test } from 'vitest';
import { noneOf } from './checks';
import { DEVICES } from './devices';
import { openPhone, startBackend, until } from './openPhone';

/** What crosses the border to the system: the browser's sign-in, accounts, sockets, the back button, storage. */
test.each(['android', 'iphone'] as const)('The roads through the system on %s', async (device) => {
  const backend = await startBackend();
  const { phone, app, press, settled } = await openPhone(DEVICES[device], backend.host);
  const { account, navigation, shell, store } = app;
  const decks = () => Object.values(store.getState().decks.all).map((deck) => deck?.name);
  const screen = () => JSON.stringify(navigation.getCurrentRoute()?.params);

  shell.selectTab('BROWSE_DECKS');
  await settled();
  await press('Connect to VodarozER');
  await until("the website's decks", () => decks().includes('Night Shift'));

  const service = await account.service();
  await service.signUp(`${randomUUID()}@example.test`, 'secret12');
  await until('the account', () => account.userId());
  expect(phone.storage.secrets.size).toBeGreaterThan(0);
  shell.push('BROWSE_DECKS', 'Campaign', { campaignId: { campaignId: 'hand' } });
  await settled();
  await press('Upload campaign');
  await until('the uploaded campaign', () => store.getState().campaigns_2.all.hand?.serverId);

  shell.selectTab('BROWSE_CARDS');
  await settled();
  const before = screen();
  shell.push('BROWSE_CARDS', 'Rules');
  await until('the rules', () => screen() !== before);
  if (device === 'android') {
    phone.emit('hardwareBackPress');
    await until('the way back', () => screen() === before);
  }
  await settled();
  noneOf(phone.problems);
  phone.end();

  const again = await openPhone(DEVICES[device], backend.host, phone.storage);
  expect(Object.values(again.app.store.getState().decks.all).map((deck) => deck?.name)).toContain('Night Shift');
  expect(again.app.account.userId()).toBe(account.userId());
  noneOf(again.phone.problems);
  again.phone.end();
  await backend.close();
});
