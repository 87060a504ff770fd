/*
 * Checks when an account shows its user, with a fake sign-in service and fake timers. Each
 * simulated run has a small world that decides whether the service is reachable and whether its
 * tokens carry claims, and it records the user at every notification. Passing the same Map to two
 * runs imitates a restart on one device.
 */
import type { AccountService, AccountUser } from '@/platform/account';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAccount } from './account';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A run of the app on a device whose storage is `disk`. */
async function startApp(disk = new Map<string, string>()) {
  // `granted` is what the backend has decided, `tokenHasClaims` what the present token shows. They
  // differ until a token is renewed.
  const world = { online: true, granted: false, tokenHasClaims: false, listeners: new Set<(ready: boolean) => void>() };
  // Does nothing until the account registers its listener through onUser.
  let tell = (_: AccountUser | undefined) => {};
  const service: Partial<AccountService> = {
    onUser(listener) {
      tell = listener;
    },
    async idToken(_uid, renew) {
      if (!world.online) throw new Error('offline');
      // Only a renewed token picks up granted claims, so an account that never asks for renewal
      // would wait forever.
      if (renew) world.tokenHasClaims = world.granted;
      return { text: 'token', hasClaims: world.tokenHasClaims };
    },
    onClaimsReady(_uid, listener) {
      world.listeners.add(listener);
      return () => world.listeners.delete(listener);
    },
  };
  const loadService = vi.fn(async () => service as AccountService);
  const account = createAccount({ loadService, storage: memoryKeyValue(disk), locale: () => 'en' });
  await account.restore();
  // Holds one item per notification: an empty list means that nobody was told anything,
  // [undefined] that the user went away.
  const events: (string | undefined)[] = [];
  account.subscribe(() => events.push(account.userId()));
  return {
    account,
    world,
    events,
    loadService,
    async serviceTells(uid?: string) {
      // The service has to be loaded first, or the news would go to the empty function above.
      await account.service();
      tell(uid ? { uid } : undefined);
      // Advancing by 0 lets the promises that the news set off run without letting any waiting
      // time pass.
      await vi.advanceTimersByTimeAsync(0);
    },
    grant() {
      world.granted = true;
      for (const listener of world.listeners) listener(true);
    },
  };
}

test('a device without a sign-in knows that without the service', async () => {
  const { account, loadService } = await startApp();
  account.resume();
  expect(account.state()).toEqual({ loading: false });
  // Nothing stored is answer enough, so loading ends without the service being fetched.
  expect(loadService).not.toHaveBeenCalled();
});

test('a new account shows once its claims are there, with one listener all the while', async () => {
  const app = await startApp();
  await app.serviceTells('ann');
  await vi.advanceTimersByTimeAsync(2000);
  // After two seconds without claims, nobody has been told of a user, and repeated attempts have
  // left one listener and one timer, not several.
  expect([app.events, app.world.listeners.size, vi.getTimerCount()]).toEqual([[], 1, 1]);
  app.grant();
  await vi.advanceTimersByTimeAsync(2000);
  // Once the user shows, both the listener and the timer must be gone.
  expect([app.events, app.world.listeners.size, vi.getTimerCount()]).toEqual([['ann'], 0, 0]);
});

test('claims that come after the sign-out bring nobody back', async () => {
  const app = await startApp();
  await app.serviceTells('ann');
  // The grant sets off a token renewal that is still under way when the sign-out arrives; its
  // result must be ignored.
  app.grant();
  await app.serviceTells(undefined);
  await vi.advanceTimersByTimeAsync(2000);
  expect([app.account.userId(), vi.getTimerCount()]).toEqual([undefined, 0]);
});

test('offline, the user of the last run is still there; another one has to show claims', async () => {
  const disk = new Map<string, string>();
  const first = await startApp(disk);
  // The first run gets its claims at once, so ann is stored on the shared disk.
  first.world.tokenHasClaims = true;
  await first.serviceTells('ann');

  const second = await startApp(disk);
  second.world.online = false;
  // Known from storage alone, before the service has said anything.
  expect(second.account.userId()).toBe('ann');
  await second.serviceTells('ann');
  // The service confirms the stored user, so there is nothing to announce even though no token can
  // be fetched.
  expect(second.events).toEqual([]);
  // Bob isn't the stored user and can't show claims offline. Ann has to go at once, but he doesn't
  // take her place yet.
  await second.serviceTells('bob');
  expect(second.events).toEqual([undefined]);
  Object.assign(second.world, { online: true, tokenHasClaims: true });
  // No listener is called here; the account has to try again by itself within five seconds.
  await vi.advanceTimersByTimeAsync(5000);
  expect(second.events).toEqual([undefined, 'bob']);
});
