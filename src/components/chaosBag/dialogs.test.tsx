/*
 * Tests the weakness prompt and both ways of editing a chaos bag. Small components run the hooks
 * and pass their openers out through module variables, so that a test can call them inside `act`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { WeaknessSet } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import type { ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { makeCard } from '../../../test/cards';
import { showEditChaosBag } from './showEditChaosBag';
import { useEditChaosBagDialog } from './useEditChaosBagDialog';
import { useMaybeShowWeaknessPrompt } from './useMaybeShowWeaknessPrompt';

/**
 * `vi.mock` is lifted above the imports, so what its factory uses must be hoisted too. The object
 * stays the same while a test swaps `cards`; undefined means that they aren't read yet.
 */
const known = vi.hoisted(() => ({ cards: undefined as object | undefined }));
vi.mock('@/state/cards/playerCards', () => ({ useWeaknessCards: () => known.cards }));

const press = (name: string, role = 'button') => fireEvent.click(screen.getByRole(role, { name }));

let queue: (deck: Deck) => void;
function WeaknessPrompt({ update }: { update: Parameters<typeof useMaybeShowWeaknessPrompt>[1] }) {
  const [dialog, queueDeck] = useMaybeShowWeaknessPrompt('screen', update);
  queue = queueDeck;
  return dialog;
}

let open: () => void;
function BagEditor(options: Parameters<typeof useEditChaosBagDialog>[0]) {
  const { dialog, showDialog } = useEditChaosBagDialog(options);
  open = showDialog;
  return dialog;
}

test('decks that join are asked about one after the other, once the weaknesses are read', () => {
  let set: WeaknessSet = { packCodes: ['tst'], assignedCards: { b: 1 } };
  const update = (change: (set: WeaknessSet) => WeaknessSet) => {
    // Applies each change at once, so the next answer builds on the set that the former one left.
    set = change(set);
  };
  const page = () => <WeaknessPrompt update={update} />;
  const deck = (uuid: string, slots: object) => ({ uuid, local: true, slots }) as Deck;
  const { rerender } = render(page());
  // Deck 1 is queued twice but asked about once, and deck 2 holds no known weakness, so it passes
  // without a prompt.
  act(() => {
    for (const one of [
      deck('1', { a: 1 }),
      deck('1', { a: 1 }),
      deck('2', { x: 1 }),
      deck('3', { b: 2 }),
      deck('4', { a: 1 }),
    ])
      queue(one);
  });
  // Changing the mock's value renders nothing by itself, hence the rerender.
  known.cards = { a: makeCard('a'), b: makeCard('b') };
  rerender(page());

  screen.getByText(/a basic weakness\s+1x - Card a/);
  press('Okay');
  screen.getByText(/several basic weaknesses\s+2x - Card b/);
  press('Okay');
  screen.getByText(/1x - Card a/);
  press('Not Now');
  // Deck 3 would bring `b` to 1 + 2 = 3, which the card's quantity cuts to 2. Deck 4 was declined,
  // so `a` stays at 1.
  expect(set).toEqual({ packCodes: ['tst'], assignedCards: { a: 1, b: 2 } });
});

test('the editor of a new bag starts from the bag of the moment and applies on closing', () => {
  const [updateChaosBag, setDifficulty] = [vi.fn(), vi.fn()];
  const page = (skull: number) => (
    <BagEditor chaosBag={{ skull }} cycleCode="core" difficulty="standard" {...{ updateChaosBag, setDifficulty }} />
  );
  // The bag changes before the dialog opens, so the editor must count from 3, not 1.
  render(page(1)).rerender(page(3));
  act(open);
  fireEvent.click(screen.getByRole('spinbutton', { name: 'Skull' }).querySelector('[aria-label="+"]') as Element);
  press('Close');
  expect(updateChaosBag).toHaveBeenLastCalledWith({ skull: 4 });

  act(open);
  press('Expert', 'radio');
  press('Close');
  // The preset replaces the whole bag, not just the tokens that it adds.
  expect(updateChaosBag).toHaveBeenLastCalledWith(expect.objectContaining({ '-8': 1, skull: 2 }));
  expect(setDifficulty).toHaveBeenLastCalledWith('expert');
});

test('the editor of a bag leaves what a friend changed while it was open', () => {
  const push = vi.spyOn(shell, 'push').mockImplementation(() => {});
  const update = vi.fn();
  showEditChaosBag('screen', { skull: 2, '0': 1 }, 'core', { update });
  const editor = push.mock.lastCall?.[2] as ScreenProps['Dialog.EditChaosBag'];
  editor.updateChaosBag({ skull: 3, '0': 1, tablet: 0 });
  // Only the skull differs from the opening bag: `0` is unchanged, and `tablet: 0` equals a
  // missing entry. The newer counts of both stay.
  expect(update.mock.lastCall?.[1]({ skull: 2, '0': 2, tablet: 1 })).toEqual({ skull: 3, '0': 2, tablet: 1 });
});
