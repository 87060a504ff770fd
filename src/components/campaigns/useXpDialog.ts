/*
 * Opens a shared count dialog for one investigator and ties its answer to that investigator's
 * code.
 */
import { useCallback, useRef } from 'react';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useCountDialog } from '@/ui/dialogs/useCountDialog';

/** Asks how much of an investigator's experience is spent. */
export function useXpDialog(
  updateXp: (code: string, xp: number) => void,
): DialogAndOpener<[investigator: Card, value: number, max?: number]> {
  const [dialog, showCountDialog] = useCountDialog();
  // The ref lets `show` stay stable while the parent passes a new callback on each render; an open
  // dialog still reaches the newest one.
  const latest = useRef(updateXp);
  latest.current = updateXp;
  const show = useCallback(
    ({ code }: Card, value: number, max?: number) =>
      showCountDialog({
        title: translate`Adjust XP`,
        label: translate`Experience`,
        value,
        max,
        update: (xp) => latest.current(code, xp),
      }),
    [showCountDialog],
  );
  return [dialog, show];
}
