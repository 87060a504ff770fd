/*
 * Checks that the list's "no matching investigators" message waits for loading to end, with the
 * card query replaced by a spy.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { Card } from '@/model/card';
import * as cardQueries from '@/state/cards/cardQueries';
import { store } from '@/state/store/store';
import { InvestigatorsListComponent } from './InvestigatorsListComponent';

test('nobody is said to be missing while the investigators are read', () => {
  const read = vi.spyOn(cardQueries, 'useAllInvestigators');
  const show = (answer: [Card[], boolean]) => {
    read.mockReturnValue(answer);
    return (
      <Provider store={store}>
        <InvestigatorsListComponent componentId="screen" sort={['title']} onPress={() => {}} />
      </Provider>
    );
  };
  const { rerender } = render(show([[], true]));
  // The message needs a search term. Without one it would be absent anyway, and the first
  // expectation would prove nothing.
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Ida' } });
  const message = () => screen.queryByText('No matching investigators for "Ida".');
  expect(message()).toBeNull();
  // The rerender keeps the typed term, so only the loading flag has changed.
  rerender(show([[], false]));
  expect(message()).not.toBeNull();
});
