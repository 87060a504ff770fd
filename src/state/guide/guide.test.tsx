/*
 * Runs the guide hooks in a rendered component over the app's own store, so that a dispatch
 * reaches them the way it does on a screen. One test follows a campaign from loading through its
 * computed scenarios to a first answer, the other ends where no guide is found.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { INVESTIGATORS } from '../../../test/guide/game';
import { store } from '../store/store';
import { useCampaignGuideContextFromActions, useProcessedCampaign, useSingleCampaignGuideData } from './guide';
import type { GuideScreenActions } from './guideActions';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const id = { campaignId: 'c' };
/**
 * Starting a scenario calls none of the screen's actions, so an empty object will do.
 */
const screenActions = {} as GuideScreenActions;

function newCampaign(cycleCode: string) {
  store.dispatch({
    type: 'NEW_CAMPAIGN',
    uuid: 'c',
    name: 'Campaign',
    cycleCode,
    chaosBag: {},
    campaignLog: {},
    weaknessSet: { packCodes: [], assignedCards: {} },
    deckIds: [],
    investigatorIds: [],
    guided: true,
    now: new Date(),
  });
}

test('an answer of a screen changes the campaign that it shows', async () => {
  newCampaign('dwl');
  const { result } = renderHook(
    () => {
      const [data, status] = useSingleCampaignGuideData(id);
      // The spread makes a new object on each render, but the hook memoizes on its fields, so the
      // helper inside stays the same.
      const value = useCampaignGuideContextFromActions(
        id,
        data && { ...data, campaignInvestigators: INVESTIGATORS },
        screenActions,
      );
      return { status, value, processed: useProcessedCampaign(value?.campaignGuide, value?.campaignState)[0] };
    },
    { wrapper },
  );
  expect(result.current.status).toBe('loading');
  // the guide's script is compiled now, which takes its time on a busy machine
  await waitFor(() => expect(result.current.processed?.scenarios[0]?.type).toBe('playable'), { timeout: 20_000 });
  // The store changes inside act, so the hooks have rendered again before the next line looks.
  act(() => result.current.value?.campaignState.startScenario('$campaign_setup'));
  expect(result.current.processed?.scenarios[0]?.type).toBe('started');
});

test('a campaign without a guide asks for an update', async () => {
  newCampaign('newer');
  const { result } = renderHook(() => useSingleCampaignGuideData(id)[1], { wrapper });
  await waitFor(() => expect(result.current).toBe('update'));
});
