import { onlyTab } from '@/platform/onlyTab';
import { restoreBackendCache } from '@/state/backend';
import { persistor } from '@/state/store/store';

/** What must be as the user left it before anything is drawn. They run side by side; one that fails may be asked again. */
const RESTORES: readonly (() => Promise<void>)[] = [() => persistor.restored, restoreBackendCache];

let alone: Promise<void> | undefined;

/** Resolves when the app may start. `waiting` is called while another browser tab has it open. */
export async function passStartGate(waiting: () => void): Promise<void> {
  alone ??= onlyTab(waiting);
  await alone;
  await Promise.all(RESTORES.map((restore) => restore()));
}
