import { useRef, useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { failureText } from '@/state/failures';
import type { ShowAlert } from '@/ui/dialogs/types';

/** The work of a button: it runs once at a time, and its failure is told in the screen's alert. */
export function useAlertingTask(showAlert: ShowAlert): [running: boolean, run: (task: () => Promise<void>) => void] {
  const [running, setRunning] = useState(false);
  const started = useRef(false);
  const run = (task: () => Promise<void>) => {
    if (started.current) return;
    started.current = true;
    setRunning(true);
    task()
      .catch((error: unknown) => showAlert(translate`Error`, failureText(error)))
      .finally(() => {
        started.current = false;
        setRunning(false);
      });
  };
  return [running, run];
}
