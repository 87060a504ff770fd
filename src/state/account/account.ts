/*
 * Creates the one account object when the module loads; the SDK behind it is imported only when
 * `loadService` runs.
 */
import { appLanguage } from '@/content/i18n/languages';
import { keyValue } from '@/platform/keyValue';
import { createAccount } from '@/sync/account';

/** The app's account on this device. */
export const account = createAccount({
  loadService: async () => (await import('@/platform/accountSdk')).createAccountService(),
  storage: keyValue,
  locale: appLanguage,
});
