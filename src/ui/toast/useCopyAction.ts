import { useCallback } from 'react';
import { copyText } from '@/platform/clipboard';
import { shell } from '@/ui/navigation/shell';

/** A handler that puts the text on the clipboard and says so with the message. */
export function useCopyAction(text: string, message: string): () => void {
  return useCallback(() => {
    copyText(text).then(
      () => shell.showOverlay('Toast', { message }),
      (error) => console.warn('The text can’t be copied', error),
    );
  }, [text, message]);
}
