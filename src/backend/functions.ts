/** The callable functions of the account backend: what each takes besides `locale`, and what it answers. */

interface OfCampaign {
  /** The campaign's UUID. */
  campaignId: string;
  serverId: number;
}

type Nothing = Record<never, never>;

interface Functions {
  'social-searchUsers': [{ search: string }, { users: { id: string; handle?: string }[] }];
  /** "request" also accepts; "revoke" also rejects, and ends a friendship. */
  'social-updateFriendRequest': [{ userId: string; action: 'request' | 'revoke' }, Nothing];
  'social-updateHandle': [{ handle: string }, Nothing];
  'social-deleteAccount': [Nothing, Nothing];
  'campaign-create': [
    { campaignId: string; guided: boolean; linked?: { campaignIdA: string; campaignIdB: string } },
    { campaignId: number; campaignIdA: number; campaignIdB: number },
  ];
  'campaign-editAccess': [OfCampaign & { users: string[]; action: 'grant' | 'revoke' }, Nothing];
  'campaign-delete': [OfCampaign, Nothing];
  'campaign-uploadLocalDeck': [{ localDeckId: string; vodarozErId: number }, { deckIds: { campaignId: number }[] }];
}

export type FunctionName = keyof Functions;
export type FunctionArguments<N extends FunctionName> = Functions[N][0];
/** A refusal has nothing but `error`, a text for the user. */
export type FunctionResult<N extends FunctionName> = Partial<Functions[N][1]> & { error?: string };
