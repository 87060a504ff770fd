import { useMemo } from 'react';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { reportFailure } from '../failures';
import { getServerId } from '../store/campaignSelectors';
import type { Thunk } from '../store/createStore';
import { useAppDispatch } from '../store/store';
import { deviceWriter } from './deviceWriter';
import type { CampaignWriter } from './writer';

/** A form that waits for its write must stay open; the user is told also where nobody waits. */
function refuse(): Promise<never> {
  const message = translate`This campaign belongs to an account. Sign in on the Settings tab to change it.`;
  reportFailure({ message });
  const refusal = Promise.reject(new Error(message));
  // already told, so not an unhandled one
  refusal.catch(() => {});
  return refusal;
}

/** The one place that decides where the writes of a campaign go. */
export const campaignWriter =
  (id: CampaignId): Thunk<CampaignWriter> =>
  (dispatch, getState, sessions) => {
    const onDevice = deviceWriter(dispatch, id);
    // Asked for each write: an upload may end, or the user sign out, while a screen holds the writer.
    const writer = () => {
      const serverId = getServerId(getState(), id);
      return serverId ? sessions.connection()?.writer(id.campaignId, serverId) : onDevice;
    };
    const forward =
      (name: string) =>
      (...args: unknown[]) => {
        const write = writer()?.[name as keyof CampaignWriter] as ((...args: unknown[]) => Promise<void>) | undefined;
        return write ? write(...args) : refuse();
      };
    return Object.fromEntries(Object.keys(onDevice).map((name) => [name, forward(name)])) as unknown as CampaignWriter;
  };

/** The same object as long as the campaign's id has the same values. */
export function useCampaignWriter({ campaignId, serverId }: CampaignId): CampaignWriter {
  const dispatch = useAppDispatch();
  return useMemo(() => dispatch(campaignWriter({ campaignId, serverId })), [dispatch, campaignId, serverId]);
}
