import { useEffect, useEffectEvent } from 'react';
import { Modal } from 'react-native';
import { onBack as onBrowserBack } from '@/ui/navigation/back';
import type { ModalLayerProps } from './ModalLayer';

/** The modal of the browser keeps the focus inside, listens to Escape and gives the focus back at the end. */
export function ModalLayer({ label, onBack, children }: ModalLayerProps) {
  const back = useEffectEvent(onBack);
  useEffect(
    () =>
      onBrowserBack(() => {
        back();
        return true;
      }),
    [],
  );
  return (
    <Modal transparent onRequestClose={onBack} aria-label={label}>
      {children}
    </Modal>
  );
}
