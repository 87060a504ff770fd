/*
 * Holds the visible state of a dialog and turns the options for confirming and dismissing into
 * buttons of a NewDialog; useModal does the same for bare content in an AppModal. Confirming may
 * be immediate or wait for a promise, whose answer decides whether the dialog closes.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { AppModal } from './AppModal';
import { NewDialog } from './NewDialog';
import type { DialogHandle, DialogOptions } from './types';

/** A dialog with a body of one's own, a confirming and a cancelling button. */
export function useDialog({
  content,
  confirm,
  dismiss,
  allowDismiss,
  customButtons,
  forceVerticalButtons,
  ...frame
}: DialogOptions): DialogHandle {
  const [visible, setVisible] = useState(false);
  const [waiting, setWaiting] = useState(false);
  const showDialog = useCallback(() => setVisible(true), []);

  const onDismiss = () => {
    // Closes before the handler runs, so a handler that sets the dialog visible again has the last
    // word.
    setVisible(false);
    dismiss?.onPress?.();
  };
  const onConfirm = async () => {
    const answer = confirm?.onPress?.();
    // No handler, or one that returns a plain value, closes at once; even a plain true does, since
    // it takes a promise to keep the dialog open.
    if (typeof answer !== 'object') {
      setVisible(false);
      return;
    }
    setWaiting(true);
    try {
      if ((await answer) !== true) setVisible(false);
    } catch (error) {
      // the dialog stays open, so the user can try again
      console.error(`"${confirm?.title}" failed`, error);
    } finally {
      // Runs after a failure as well, or the button would go on loading in a dialog that is still
      // open.
      setWaiting(false);
    }
  };

  // A copy, as the pushes below would otherwise change the caller's array.
  const buttons = [...(customButtons ?? [])];
  if (dismiss?.title) {
    buttons.push(
      <DeckButton
        thin
        icon="dismiss"
        title={dismiss.title}
        color={dismiss.color ?? (confirm ? 'red_outline' : 'default')}
        onPress={onDismiss}
      />,
    );
  }
  if (confirm) {
    buttons.push(
      <DeckButton
        thin
        icon={confirm.icon ?? 'check-thin'}
        title={confirm.title}
        color={confirm.color}
        disabled={confirm.disabled}
        loading={confirm.loading || waiting}
        onPress={() => void onConfirm()}
      />,
    );
  }
  // Passing customButtons turns on forceVerticalButtons, even with an empty array.
  const dialog = (
    <NewDialog
      {...frame}
      visible={visible}
      dismissable={!!dismiss || allowDismiss}
      onDismiss={onDismiss}
      buttons={buttons}
      forceVerticalButtons={!!customButtons || forceVerticalButtons}
    >
      {content}
    </NewDialog>
  );
  return { visible, setVisible, dialog, showDialog };
}

interface ModalOptions {
  content: ReactNode;
  allowDismiss?: boolean;
  alignment?: 'center' | 'bottom';
  avoidKeyboard?: boolean;
}

/** Content over the screen without a frame. */
export function useModal({ content, allowDismiss, alignment, avoidKeyboard }: ModalOptions): DialogHandle {
  // Dismissing just hides the content: there is no callback, so a caller that needs to know
  // watches visible.
  const [visible, setVisible] = useState(false);
  const showDialog = useCallback(() => setVisible(true), []);
  const dialog = (
    <AppModal
      visible={visible}
      dismissable={allowDismiss}
      onDismiss={() => setVisible(false)}
      alignment={alignment}
      avoidKeyboard={avoidKeyboard}
    >
      {content}
    </AppModal>
  );
  return { visible, setVisible, dialog, showDialog };
}
