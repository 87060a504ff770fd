/*
 * Asks for a number through useDialog, keeping the request and the count being edited as two
 * separate states. The plus and minus buttons change the count alone; the request's update gets it
 * when Done is pressed, and Cancel drops it.
 */
import { useCallback, useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { NewDialogContentLine } from './NewDialogContentLine';
import type { CountDialogRequest, DialogAndOpener } from './types';
import { useDialog } from './useDialog';

/** Asks for a number. */
export function useCountDialog(): DialogAndOpener<[request: CountDialogRequest]> {
  const [request, setRequest] = useState<CountDialogRequest>();
  const [count, setCount] = useState(0);
  // With a min of -2, negative counts are allowed and at -2 the decrement handler is left out;
  // without a min that happens at 0.
  const min = request?.min ?? 0;
  const { dialog, showDialog } = useDialog({
    title: request?.title ?? '',
    content: (
      <NewDialogContentLine
        text={request?.label ?? ''}
        control={
          <PlusMinusButtons
            dialogStyle
            showZeroCount
            count={count}
            min={min}
            max={request?.max}
            allowNegative={min < 0}
            onIncrement={() => setCount((now) => now + 1)}
            onDecrement={count > min ? () => setCount((now) => now - 1) : undefined}
          />
        }
      />
    ),
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Done`, onPress: () => request?.update(count) },
  });
  const open = useCallback(
    (next: CountDialogRequest) => {
      setRequest(next);
      // Starts from the request's value, so a count left over from a cancelled question does not
      // show up in the next.
      setCount(next.value);
      showDialog();
    },
    [showDialog],
  );
  return [dialog, open];
}
