import { registerRootComponent } from 'expo';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { useCallback, useEffect, useState } from 'react';
import { getSystemLanguage } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { deviceLanguages } from '@/platform/device';
import { persistor } from '@/state/store/store';
import { loadFonts } from '@/ui/icons/fonts';
import { ShellRoot } from '@/ui/navigation/ShellRoot';
import { startShell } from '@/ui/navigation/shell';
import { App } from './App';
import { CrashBoundary } from './CrashBoundary';
import { ScreenProviders } from './MyProvider';
import { Notice } from './Notice';
import { registry } from './registry';
import { passStartGate } from './startGate';

/** What the app shows: nothing until its data is there, then whatever `App` puts into the navigation shell. */
function Root() {
  const [state, setState] = useState<'starting' | 'otherTab' | 'unreadable' | 'damaged' | 'ready'>('starting');
  const start = useCallback(() => {
    passStartGate(() => setState('otherTab')).then(
      () => setState(persistor.damaged.length ? 'damaged' : 'ready'),
      (error: unknown) => {
        console.error('The stored data could not be read', error);
        setState('unreadable');
      },
    );
  }, []);
  useEffect(start, [start]);
  useEffect(() => {
    if (state === 'ready') new App();
  }, [state]);

  if (state === 'ready') return <ShellRoot />;
  if (state === 'otherTab') {
    return (
      <Notice
        title={translate`The app is open in another tab`}
        text={translate`Your decks and campaigns can be changed in one tab at a time. Close the other tab, and the app opens here.`}
      />
    );
  }
  if (state === 'unreadable') {
    return <Notice title={translate`Something went wrong`} button={translate`Try again`} onPress={start} />;
  }
  if (state === 'damaged') {
    return (
      <Notice
        title={translate`Something went wrong`}
        text={translate`Part of your data is damaged and was put aside. Everything else is there.`}
        button={translate`Start normally`}
        onPress={() => setState('ready')}
      />
    );
  }
  return null;
}

// The stored data is read while the code of the first screen gets ready. `Root` asks again and shows what went wrong.
passStartGate().catch(() => {});
void preventAutoHideAsync();
// Most users read the app in the device's language: its fonts arrive while the stored data is read.
void loadFonts(getSystemLanguage(deviceLanguages()));
startShell(registry, ScreenProviders);
registerRootComponent(() => (
  <CrashBoundary>
    <Root />
  </CrashBoundary>
));
