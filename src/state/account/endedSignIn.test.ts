/*
 * Checks which sign-outs the user is told about, with the account's `userId` and `subscribe`
 * replaced by fakes that `become` drives. `tellOfEndedSignIns` hands over the listener that
 * `become` calls, so it has to run before the first sign-in.
 */
import { dismissFailure, oldestFailure } from '../failures';
import { account } from './account';
import { expectSignOut, isAfterAnother, onAccountMissing, tellOfEndedSignIns } from './endedSignIn';

test('a sign-in that the service ends is told, and one that the user ends is not', async () => {
  let userId: string | undefined;
  let changed = () => {};
  const become = (user?: string) => {
    userId = user;
    changed();
  };
  vi.spyOn(account, 'userId').mockImplementation(() => userId);
  vi.spyOn(account, 'subscribe').mockImplementation((listener) => {
    changed = listener;
    return () => {};
  });
  tellOfEndedSignIns();

  become('ann');
  await expectSignOut(async () => become());
  expect(oldestFailure()).toBeUndefined();

  // A sign-out that was refused leaves no expectation behind: the one that follows is told.
  become('ann');
  await expect(expectSignOut(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  become();
  const expectTold = (title: string) => {
    const told = oldestFailure();
    expect(told?.title).toBe(title);
    if (told) dismissFailure(told);
  };
  expectTold('You are signed out');
  // Bob comes after Ann once; asked again, he is no longer after another.
  expect([await isAfterAnother('bob'), await isAfterAnother('bob')]).toEqual([true, false]);

  // One that the backend lacks for a moment is no deleted one.
  vi.spyOn(account, 'getToken').mockResolvedValueOnce('token').mockRejectedValueOnce(new Error('no such user'));
  // `getToken` answers in the first round and rejects in the second, which turns the message from
  // signed out into deleted.
  for (const title of ['You are signed out', 'Your account was deleted']) {
    become('ann');
    await onAccountMissing('ann');
    become();
    expectTold(title);
  }
  expect(await isAfterAnother('ann')).toBe(false);
});
