import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { platform } from '@/platform/platform';

export interface ModalLayerProps {
  /** What a screen reader calls the layer. */
  label?: string;
  /** It is on its way out and takes no more presses. */
  leaving?: boolean;
  /** The user went back: by the phone's button, the browser's or the Escape key. */
  onBack: () => void;
  children: ReactNode;
}

/**
 * Lies over everything for as long as it is mounted, the newest on top, and keeps the contexts of its place. iOS gets a
 * window overlay: the system shows one modal at a time and drops an alert that opens while a dialog closes.
 */
export function ModalLayer({ onBack, children }: ModalLayerProps) {
  if (platform === 'ios') return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      {children}
    </Modal>
  );
}
