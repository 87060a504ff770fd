import { type RefObject, useEffect } from 'react';
import type { TextInput } from 'react-native';
import { isIOS } from '@/ui/style/device';

/** For the text field of a dialog: it gets the focus once the dialog has opened. */
export function useFieldFocus(field: RefObject<TextInput | null>, visible: boolean): void {
  useEffect(() => {
    // on iOS the field takes the focus itself
    if (!visible || isIOS) return;
    const timer = setTimeout(() => field.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, [field, visible]);
}
