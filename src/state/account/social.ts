/*
 * Sends the account's social requests: handle, friends, campaign access, account deletion and user
 * search. They go through `ask`, which turns a failed call into an answer with an `error` text, so
 * callers deal with refusals and lost connections in the same way.
 */
import { useCallback, useRef, useState } from 'react';
import type { FunctionArguments, FunctionName, FunctionResult } from '@/backend/functions';
import type { CampaignId } from '@/model/campaign';
import type { User } from '@/model/profile';
import type { Thunk } from '../store/createStore';
import { account } from './account';
import { expectSignOut } from './endedSignIn';
import { noAnswerText } from './noAnswer';

/** Requests about users. None of them fails: each answers with a text for the user, or with nothing when it is done. */

async function ask<N extends FunctionName>(name: N, args: FunctionArguments<N>): Promise<FunctionResult<N>> {
  try {
    // The `await` is needed here: a promise returned without it would reject outside this `try`.
    return await account.call(name, args);
  } catch (error) {
    console.log(`${name} got no answer`, error);
    return { error: noAnswerText() } as FunctionResult<N>;
  }
}

export const updateHandle = async (handle: string) =>
  (await ask('social-updateHandle', { handle: handle.trim() })).error;

export const updateFriendRequest = async (userId: string, action: 'request' | 'revoke') =>
  (await ask('social-updateFriendRequest', { userId, action })).error;

export const editCampaignAccess = async (
  { campaignId, serverId = 0 }: CampaignId,
  users: string[],
  action: 'grant' | 'revoke',
) => (await ask('campaign-editAccess', { campaignId, serverId, users, action })).error;

/** What other devices have made of the user's decks stays on this one. */
export const deleteAccount = (): Thunk<Promise<string | undefined>> => async (_dispatch, _getState, sessions) => {
  // Starts as the text for no answer, so a failure in the first two steps of `leave` still gives
  // the user a reason. The backend's answer then replaces it, with undefined on success.
  let refusal: string | undefined = noAnswerText();
  const leave = async () => {
    await (await sessions.load())?.keepDecks();
    await (await account.service()).revokeAppleToken();
    refusal = (await ask('social-deleteAccount', {})).error;
    // Makes `leave` reject, so that `expectSignOut` doesn't take a refused deletion for a finished
    // one. The message is only logged; the caller gets `refusal`.
    if (refusal) throw new Error(refusal);
  };
  await expectSignOut(leave).catch((error: unknown) => console.log('The account was not deleted', error));
  return refusal;
};

export interface SearchResults {
  /** What was searched for last. */
  term?: string;
  loading: boolean;
  /**
   * Undefined before the first search, while one runs and after a failure; an empty array means no
   * match or an empty term.
   */
  results?: readonly User[];
  error?: string;
}

export function useSearchUsers(): { search: (term: string) => void; searchResults: SearchResults } {
  const [searchResults, setSearchResults] = useState<SearchResults>({ loading: false });
  const newest = useRef(0);
  const search = useCallback(async (term: string) => {
    // Only the newest search may show its answer. If "an" takes number 1 and "ann" number 2, a
    // late answer to "an" finds 2 here and is dropped. An empty term takes a number too, so a
    // cleared search stays cleared.
    const own = ++newest.current;
    setSearchResults({ term, loading: !!term, results: term ? undefined : [] });
    if (!term) return;
    const { users = [], error } = await ask('social-searchUsers', { search: term });
    if (own === newest.current) setSearchResults({ term, loading: false, ...(error ? { error } : { results: users }) });
  }, []);
  return { search, searchResults };
}
