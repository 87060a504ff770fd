import { registerRootComponent } from 'expo';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { useCallback, useEffect, useState } from 'react';
import { headStart } from '@/platform/headStart';
import { prepareFirstDownload } from '@/state/cards/cardSource';
import { persistor } from '@/state/store/store';
import { loadFonts } from '@/ui/icons/fonts';
import { ShellRoot } from '@/ui/navigation/ShellRoot';
import { startShell } from '@/ui/navigation/shell';
import { App } from './App';
import { CrashBoundary } from './CrashBoundary';
import { ScreenProviders } from './MyProvider';
import { registry } from './registry';
import { type Hindrance, StartNotice } from './StartNotice';
import { passStartGate } from './startGate';

/** What the app shows: nothing until its data is there, then whatever `App` puts into the navigation shell. */
function Root() {
  const [state, setState] = useState<'starting' | Hindrance | 'ready'>('starting');
  const start = useCallback(() => {
    passStartGate(() => setState('otherTab')).then(
      () => setState(persistor.damaged.length ? 'damaged' : 'ready'),
      (error: unknown) => {
        console.error('The stored data could not be read', error);
        setState((before) => (before === 'unreadable' || before === 'lost' ? 'lost' : 'unreadable'));
      },
    );
  }, []);
  useEffect(start, [start]);
  useEffect(() => {
    if (state === 'ready') new App();
  }, [state]);

  if (state === 'starting') return null;
  if (state === 'ready') return <ShellRoot />;
  return <StartNotice reason={state} retry={start} goOn={() => setState('ready')} />;
}

// The stored data is read while the code of the first screen gets ready. `Root` asks again and shows what went wrong.
passStartGate().catch(() => {});
if (headStart?.firstStart) prepareFirstDownload();
void preventAutoHideAsync();
// They arrive while the stored data is read.
void loadFonts();
startShell(registry, ScreenProviders);
registerRootComponent(() => (
  <CrashBoundary>
    <Root />
  </CrashBoundary>
));
