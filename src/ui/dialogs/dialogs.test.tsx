/*
 * Tests the dialog hooks by what they draw and what they call back. `open` draws a `Screen` around
 * a hook, catches the function that shows the dialog and calls it. Then `press` and `goBack` act
 * as the user would, and `shown` tells whether a text is still there. The timers are fake, because
 * a closed dialog leaves the tree only when the timer of `AppModal` has run out.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { CountDialogRequest, DialogOptions, ShowAlert, SimpleTextDialogOptions } from './types';
import { useAlertDialog } from './useAlertDialog';
import { useCountDialog } from './useCountDialog';
import { useDialog } from './useDialog';
import { useSimpleTextDialog } from './useSimpleTextDialog';
import { useTextEditDialog } from './useTextEditDialog';

type Opener<A extends unknown[]> = (...args: A) => void;

/**
 * A hook runs only inside a component: this one calls it, hands its opener out with each drawing
 * and draws the dialog it returns.
 */
function Screen<A extends unknown[]>({
  useHook,
  onOpener,
}: {
  useHook: () => readonly [ReactNode, Opener<A>];
  onOpener: (opener: Opener<A>) => void;
}) {
  const [dialog, showDialog] = useHook();
  onOpener(showDialog);
  return dialog;
}

/** Draws the dialog of a hook and opens it. */
function open<A extends unknown[]>(useHook: () => readonly [ReactNode, Opener<A>], ...args: A): Opener<A> {
  // Does nothing until the first drawing replaces it through `keep`, so `render` must come before
  // the call.
  let show: Opener<A> = () => {};
  const keep = (opener: Opener<A>) => {
    show = opener;
  };
  render(<Screen useHook={useHook} onOpener={keep} />);
  act(() => show(...args));
  return show;
}

const press = async (text: string) => {
  // The async `act` lets promises of the press handler take effect first. Only then is the closing
  // under way, and the timers can bring it to its end.
  await act(async () => fireEvent.click(screen.getByText(text)));
  act(() => vi.runAllTimers());
};
const goBack = () => {
  // The browser's modal hears Escape as a key up on the document; a key down would not close it.
  fireEvent.keyUp(document, { key: 'Escape' });
  act(() => vi.runAllTimers());
};
/**
 * `queryByText` gives null for a missing text, where `getByText` would throw.
 */
const shown = (text: string) => screen.queryByText(text) !== null;

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('alert', () => {
  test('without buttons it has "Okay", which alone closes it', async () => {
    open(useAlertDialog, 'Saved', undefined, []);
    goBack();
    expect(shown('Saved')).toBe(true);
    await press('Okay');
    expect(shown('Saved')).toBe(false);
  });

  test('going back presses "cancel"', () => {
    const onPress = vi.fn();
    open(useAlertDialog, 'Delete?', 'For good', [{ text: 'Delete' }, { text: 'No', style: 'cancel', onPress }]);
    goBack();
    expect(onPress).toHaveBeenCalledOnce();
    expect(shown('Delete?')).toBe(false);
  });

  test('one that a button opens stays', async () => {
    // The handler reads `showAlert` only at the press, when `open` has long returned and the
    // constant is set. The closing of the first alert must not take the second with it.
    const showAlert: ShowAlert = open(useAlertDialog, 'First', '', [
      { text: 'Next', onPress: () => showAlert('Second') },
    ]) as ShowAlert;
    await press('Next');
    expect(shown('First')).toBe(false);
    expect(shown('Second')).toBe(true);
  });
});

describe('dialog', () => {
  const openDialog = (options: DialogOptions) =>
    open(() => {
      const { dialog, showDialog } = useDialog({ content: <Text>Body</Text>, ...options });
      return [dialog, showDialog] as const;
    });

  // Only a promise keeps the dialog open, by giving true or by failing. A plain `true` closes it
  // just as no result does.
  test.each([
    ['nothing', () => {}, false],
    ['true', () => true, false],
    ['a promise of true', async () => true, true],
    ['a promise of nothing', async () => {}, false],
    ['a failing promise', () => Promise.reject(new Error('offline')), true],
  ])('a confirm handler that gives %s', async (_, onPress, staysOpen) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    openDialog({ confirm: { title: 'Save', onPress } });
    await press('Save');
    expect(shown('Body')).toBe(staysOpen);
    vi.restoreAllMocks();
  });

  test('can be left without a button for it', () => {
    const onPress = vi.fn();
    openDialog({ dismiss: { onPress } });
    goBack();
    expect(shown('Body')).toBe(false);
    expect(onPress).toHaveBeenCalledOnce();
  });
});

describe('text dialog', () => {
  // The options come last, so a test can replace each default, even by undefined as with the
  // placeholder below.
  const openText = (options: Partial<SimpleTextDialogOptions>) =>
    open(() => useSimpleTextDialog({ title: 'Name', value: 'Old', placeholder: 'Name of the deck', ...options }));
  const type = (text: string) =>
    fireEvent.change(screen.getByPlaceholderText('Name of the deck'), { target: { value: text } });

  test('a field without a placeholder is named by the title', () => {
    openText({ placeholder: undefined });
    expect(screen.getByRole('textbox').getAttribute('aria-label')).toBe('Name');
  });

  test('an unchanged text changes nothing', async () => {
    const onValueChange = vi.fn();
    openText({ onValueChange });
    await press('Done');
    expect(onValueChange).not.toHaveBeenCalled();
    expect(shown('Name')).toBe(false);
  });

  test('stays open with what the check says, until that is mended', async () => {
    // The first check gives a message and the second fails. From the third on the bare mock
    // returns undefined, which lets the text pass.
    const onValidate = vi.fn().mockResolvedValueOnce('Taken').mockRejectedValueOnce(new Error('Offline'));
    openText({ onValidate });
    type('New');
    await press('Done');
    expect(shown('Taken')).toBe(true);
    type('Newer');
    expect(shown('Taken')).toBe(false);
    await press('Done');
    expect(shown('Offline')).toBe(true);
    await press('Done');
    expect(shown('Name')).toBe(false);
    // Each press on "Done" checks anew, also when the text is the same as at the failed check.
    expect(onValidate.mock.calls).toEqual([['New'], ['Newer'], ['Newer']]);
  });
});

test('a text of blanks is none, so that no empty note is kept', async () => {
  const onUpdate = vi.fn();
  open(useTextEditDialog, 'Note', 'It rained.', onUpdate);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '  ' } });
  await press('Done');
  expect(onUpdate).toHaveBeenCalledWith('');
});

// Each row has the request, the button and the value after three presses. From 2 with `min` 1 the
// first press gives 1 and the other two change nothing; the second row shows that the lower bound
// is 0 when no `min` is given. The label is a real minus sign, not a hyphen.
test.each([
  [{ value: 2, min: 1 }, '−', 1],
  [{ value: 0 }, '−', 0],
  [{ value: -2, min: -3 }, '−', -3],
  [{ value: 3, max: 4 }, '+', 4],
  [{ value: 0, max: 0 }, '+', 0],
])('count dialog %j stops at its bound', async (request: Partial<CountDialogRequest>, button, expected) => {
  const update = vi.fn();
  open(useCountDialog, { title: 'Experience', label: 'Earned', value: 0, ...request, update });
  for (let i = 0; i < 3; i++) fireEvent.click(screen.getByLabelText(button));
  await press('Done');
  expect(update).toHaveBeenCalledWith(expected);
});
