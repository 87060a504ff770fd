import { useEffect } from 'react';
import { translate } from '@/content/i18n/translate';
import { dismissFailure, useOldestFailure } from '@/state/failures';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';

/** Tells the reported failures, one after the other. */
export function FailureAlert() {
  const failure = useOldestFailure();
  const [alert, showAlert] = useAlertDialog();
  useEffect(() => {
    if (!failure) return;
    const okay = { text: translate`Okay`, onPress: () => dismissFailure(failure) };
    showAlert(failure.title ?? translate`Error`, failure.message, [okay]);
  }, [failure, showAlert]);
  // a failure that has mended itself is taken back by whoever reported it
  return failure ? alert : null;
}

FailureAlert.options = { layout: { background: 'transparent', touchThrough: true } };
