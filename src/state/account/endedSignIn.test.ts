import { dismissFailure, oldestFailure } from '../failures';
import { account } from './account';
import { expectSignOut, tellOfEndedSignIns } from './endedSignIn';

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

  become('ann');
  await expect(expectSignOut(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  become();
  const told = oldestFailure();
  expect(told?.title).toBe('You are signed out');
  if (told) dismissFailure(told);
});
