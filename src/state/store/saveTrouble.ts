import { translate } from '@/content/i18n/translate';
import { askBeforeClosing } from '@/platform/askBeforeClosing';
import { dismissFailure, reportFailure } from '../failures';

/** Tells the user that saving fails, and keeps the page from closing unasked, until the returned function is called. */
export function warnOfUnsavedChanges(): () => void {
  const failure = {
    title: translate`Your changes are not saved yet`,
    message: translate`The storage of this device may be full. Free up some space and leave the app open: it keeps trying, and saves everything as soon as it can.`,
  };
  reportFailure(failure);
  const stopAsking = askBeforeClosing();
  return () => {
    stopAsking();
    dismissFailure(failure);
  };
}
