import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { Campaign } from '@/model/campaign';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { CampaignDetailView } from './CampaignDetailView';

test('a campaign that can’t be read offers to clean up, which keeps the sound ones', () => {
  const pop = vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const campaigns = [{ uuid: '' }, { uuid: 'sound' }] as Campaign[];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, guides: [], decks: [] });
  render(
    <Provider store={store}>
      <CampaignDetailView componentId="screen" campaignId={{ campaignId: 'lost' }} />
    </Provider>,
  );
  fireEvent.click(screen.getByText('Clean up broken campaigns'));
  expect(Object.keys(store.getState().campaigns_2.all)).toEqual(['sound']);
  expect(pop).toHaveBeenCalledWith('screen');
});
