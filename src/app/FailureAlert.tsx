import { useEffect } from 'react';
import { translate } from '@/content/i18n/translate';
import { dismissFailure, useOldestFailure } from '@/state/failures';
import type { AlertButton } from '@/ui/dialogs/types';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';

/** Tells the reported failures, one after the other. */
export function FailureAlert() {
  const failure = useOldestFailure();
  const [alert, showAlert] = useAlertDialog();
  useEffect(() => {
    if (!failure) return;
    const choices: AlertButton[] = failure.choices ?? [{ text: translate`Okay` }];
    const buttons = choices.map((choice) => ({
      ...choice,
      onPress() {
        dismissFailure(failure);
        choice.onPress?.();
      },
    }));
    showAlert(failure.title ?? translate`Error`, failure.message, buttons);
  }, [failure, showAlert]);
  // a failure that has mended itself is taken back by whoever reported it
  return failure ? alert : null;
}

FailureAlert.options = { layout: { background: 'transparent', touchThrough: true } };
