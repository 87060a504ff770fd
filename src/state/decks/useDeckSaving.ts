import { useCallback, useRef, useState } from 'react';
import { failureText } from '../failures';
import { useBoundActions } from '../useBoundActions';
import { settleShare } from './deckShares';

const actions = { settleShare };

/** Saves a deck on a press. What went wrong is in the error text, and the next press goes on from there. */
export function useDeckSaving() {
  const { settleShare } = useBoundActions(actions);
  const [saving, setSaving] = useState(false);
  const [error, setError] = useState<string>();
  const running = useRef(false);
  const save = useCallback(async (write: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setSaving(true);
    setError(undefined);
    try {
      // lets the saving state be drawn
      await new Promise((resolve) => setTimeout(resolve));
      await write();
    } catch (failure) {
      setError(failureText(failure));
    } finally {
      running.current = false;
      setSaving(false);
    }
  }, []);
  return { saving, error, save, settleShare };
}
