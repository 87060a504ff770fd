/*
 * Takes one phone per platform through sign-in, upload and navigation against a backend of its
 * own, then opens a second phone on the same storage to see what outlives a restart. On Android a
 * third phone gets just what the backup settings keep. The steps build on each other: the later
 * phones look for the decks and the account that the first one stored.
 */
import { randomUUID } from 'node:crypto';
import { expect, test } from 'vitest';
import androidBackup from '../tools/androidBackup';
import { noneOf } from './checks';
import { DEVICES } from './devices';
import { openPhone, startBackend, until } from './openPhone';
import { Storage } from './phone/storage';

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
  // Taken before the push: the route's parameters, as text, tell the two screens apart, so a
  // difference means that the rules are up and equality that the way back worked.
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
  if (device === 'android') {
    // moved() hands over databases and files but no secrets, which is why this phone asks for the
    // sign-in again while its campaigns and decks are there.
    const next = await openPhone(DEVICES.android, backend.host, moved(again.phone.storage));
    const { campaigns_2, decks: kept } = next.app.store.getState();
    expect(Object.keys(campaigns_2.all)).toContain('trial');
    expect(Object.keys(kept.all)).toContain('watch');
    await until('the sign-in that is asked for again', () => next.phone.views.texts().includes('You are signed out'));
    next.phone.end();
  }
  await backend.close();
});

/** What Android takes to the next phone. */
function moved(from: Storage): Storage {
  const to = new Storage();
  // An entry keeps itself and what lies below it: "a/b" keeps "a/b/c" but not "a/bc", because of
  // the slash.
  const isKept = (path: string) => androidBackup.kept.some((own) => path === own || path.startsWith(`${own}/`));
  for (const [path, database] of from.databases)
    if (isKept(path.replace('/data/', ''))) to.databases.set(path, database);
  for (const [address, text] of from.files)
    if (isKept(address.replace('file:///data/documents/', ''))) to.files.set(address, text);
  // Without these two counts, a changed path prefix would show up only later, as a phone without
  // data.
  expect(to.databases.size).toBe(1);
  expect(to.files.size).toBeGreaterThan(1);
  return to;
}
