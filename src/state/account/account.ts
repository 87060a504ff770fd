import { getSystemLanguage } from '@/content/i18n/languages';
import { deviceLanguages } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { createAccount } from '@/sync/account';
import { getLangChoice } from '../store/settingsSelectors';
import { store } from '../store/store';

/** The app's account on this device. */
export const account = createAccount({
  loadService: async () => (await import('@/platform/accountSdk')).createAccountService(),
  storage: keyValue,
  locale() {
    const choice = getLangChoice(store.getState());
    return choice === 'system' ? getSystemLanguage(deviceLanguages()) : choice;
  },
});
