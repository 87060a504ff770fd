import { useEffect, useEffectEvent, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { onBack as onBrowserBack } from '@/ui/navigation/back';
import { noFocusRing } from '@/ui/style/focusRing';
import type { ModalLayerProps } from './ModalLayer';

/** The modal of the browser keeps the focus inside, listens to Escape and gives the focus back at the end. */
export function ModalLayer({ label, leaving = false, onBack, children }: ModalLayerProps) {
  const back = useEffectEvent(onBack);
  // For the user a layer that fades is gone: "back" then belongs to what lies beneath.
  useEffect(() => {
    if (leaving) return;
    return onBrowserBack(() => {
      back();
      return true;
    });
  }, [leaving]);
  const content = useRef<View>(null);
  useEffect(() => {
    const element = content.current as unknown as HTMLElement;
    const focused = document.activeElement as HTMLElement | null;
    element.toggleAttribute('inert', leaving);
    if (leaving) {
      // A second Enter would press the button that has just closed the dialog.
      if (element.contains(focused)) focused?.blur();
    } else if (focused === document.body) {
      // The focus went with its button when the next alert took this one's place.
      element.focus();
    }
  });
  // At either end the modal puts the focus on the layer itself, where it can't be seen and Shift+Tab gets no further.
  useEffect(() => {
    const element = content.current as unknown as HTMLElement;
    let backwards = false;
    element.onkeydown = ({ shiftKey }) => {
      backwards = shiftKey;
    };
    element.onkeyup = ({ key, target }) => {
      if (key !== 'Tab' || target !== element) return;
      const stops = [...element.querySelectorAll<HTMLElement>('*')].filter((stop) => stop.tabIndex >= 0);
      // hidden and disabled ones refuse
      for (const stop of backwards ? stops.reverse() : stops) if (document.activeElement === element) stop.focus();
    };
  }, []);
  // A layer under another loses its role, and may then be neither modal nor named.
  useEffect(() => {
    const frame = (content.current as unknown as HTMLElement).parentElement?.parentElement;
    if (!frame) return;
    const follow = () => {
      const onTop = frame.hasAttribute('role');
      frame.ariaModal = onTop ? 'true' : null;
      frame.ariaLabel = onTop ? (label ?? null) : null;
    };
    follow();
    const watcher = new MutationObserver(follow);
    watcher.observe(frame, { attributeFilter: ['role'] });
    return () => watcher.disconnect();
  }, [label]);
  return (
    <Modal transparent onRequestClose={onBack} aria-label={label}>
      <View ref={content} tabIndex={-1} style={[styles.fill, noFocusRing]}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
