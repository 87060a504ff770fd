/*
 * Compares what devices show, store and have sent with the backend's rows and with what the
 * players entered. Some checks run around or after a single step, while writes may still be
 * waiting, and so test only what holds in between. checkCache needs a quiet network, and
 * checkAtTheEnd needs every upload and write to have had its chance to finish. Failures surface
 * through expect, so the first broken rule ends the run.
 */
import { print } from '@apollo/client/utilities';
import * as api from '@/backend/api.generated';
import type { GuideInput } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { StoredCache } from '@/sync/storedCache';
import type { Row } from '../../local-backend/graphql/tables';
import { entriesIn } from './backend';
import { type Device, type Issued, keyOf } from './device';
import { isOfMenus, linesAfter } from './menus';
import type { Players } from './steps';
import type { World } from './world';

/** What must hold whatever the network does. */

const LISTS = { getMyCampaigns: api.GetMyCampaignsDocument, getMyDecks: api.GetMyDecksDocument };
/**
 * Each of these is asked with campaign_id alone, which lets wholeAnswers and checkCache loop over
 * them.
 */
const OF_CAMPAIGN = {
  getCampaign: api.GetCampaignDocument,
  getCampaignGuide: api.GetCampaignGuideDocument,
  getChaosBagResults: api.GetChaosBagResultsDocument,
};

/** The questions that the device's cache can answer whole. */
export function wholeAnswers({ connection, open }: Device): string[] {
  if (!connection) return [];
  const { reads, userId } = connection;
  const lists = (['getMyCampaigns', 'getMyDecks'] as const).filter((name) => reads.read(name, { userId }));
  const names = Object.keys(OF_CAMPAIGN) as (keyof typeof OF_CAMPAIGN)[];
  // Labels such as "getCampaign 12" let a caller compare two moments: what could be read whole
  // before a step must still be there after it, unless the connection has changed.
  const rest = [...open].flatMap((campaign_id) =>
    names.filter((name) => reads.read(name, { campaign_id })).map((name) => `${name} ${campaign_id}`),
  );
  return [...lists, ...rest];
}

/** The answers that were given on the device since its start or sign-in, as far as it shows them. */
export const ownAnswers = (device: Device, givenTo: unknown): Issued[] =>
  device.issued.filter(({ name, issuedTo, variables }) => {
    // The guide comes from the device's present connection, while givenTo may be an earlier one.
    // That is how answers given before a restart are looked up in the views after it.
    const guide = device.connection?.views.guide(Number(variables.campaign_id));
    return name === 'addGuideInput' && issuedTo === givenTo && guide?.findInput(({ step }) => step === variables.step);
  });

/**
 * Unless the campaign was deleted or left, which may have happened during the restart. Whoever was let in again since has
 * to wait for the guide as at the first time: the device forgot it when they left, and only an open screen still had it.
 */
export function checkRestart({ backend }: World, players: Players, before: Issued[], after: Issued[]): void {
  // Writes name a campaign by its server id, but putOut is kept by uuid, so the backend's row
  // translates between them.
  const wasOut = (user: string, id: unknown) =>
    backend.rows('campaign', { id }).some(({ uuid }) => players.enteredIn(String(uuid)).putOut.has(user));
  const steps = (answers: Issued[]) =>
    answers
      .filter(
        ({ user, variables }) => backend.isMember(user, variables.campaign_id) && !wasOut(user, variables.campaign_id),
      )
      .map(({ variables }) => variables.step);
  // Both lists keep the order of device.issued, so toEqual compares like with like.
  expect(steps(after), 'answers shown after a restart').toEqual(steps(before));
}

/** A campaign that can be read shows the last waiting name, and exactly the answers that its waiting writes leave. */
function checkWaitingShown({ connection, name: device }: Device) {
  // Later writes overwrite earlier ones under the same key, so only the last intention counts: an
  // answer added and then removed while both wait ends as false.
  const names = new Map<number, string>();
  const answers = new Map<string, [campaign: number, there: boolean]>();
  for (const { name, variables } of connection?.waiting() ?? []) {
    if (name === 'updateCampaignName') names.set(variables.campaign_id, variables.name);
    // Late news may hide for a moment what earlier news has told; the end tells whether all from the menus is there.
    if (name === 'addGuideInput' && !isOfMenus(variables)) answers.set(variables.id, [variables.campaign_id, true]);
    if (name === 'removeGuideInputs')
      for (const id of [variables.ids].flat()) answers.set(id, [variables.campaign_id, false]);
  }
  // A campaign that can't be read falls back to the expected name and passes.
  for (const [id, name] of names) expect(connection?.views.campaign(id)?.name ?? name, `${device} shows`).toBe(name);
  for (const [id, [campaign, there]] of answers) {
    // The id of an input ends with its scenario and step: for scenario "A" and step "step 7" the
    // ending is ",A,step 7)".
    const shown = connection?.views
      .guide(campaign)
      ?.countInput(({ scenario, step }) => id.endsWith(`,${scenario},${step ?? ''})`));
    // The count must be exactly 1 or 0, so an answer shown twice fails as well. Without a guide to
    // read there is nothing to compare.
    expect(shown ?? Number(there), `${device} shows ${id}`).toBe(Number(there));
  }
}

const linesIn = ({ payload }: Row): string[] => (payload as { text: string }).text.split('\n');

export function checkAfterStep({ devices, backend }: World): void {
  for (const device of devices) {
    expect(device.violations).toEqual([]);
    checkWaitingShown(device);
    const own = `backendCache/${device.user}/`;
    // Stored keys carry the user's id, so rows left from another account show by their prefix.
    const foreign = [...device.disk.keys()].filter((key) => key.startsWith('backendCache/') && !key.startsWith(own));
    expect(foreign, `stored rows of another account on ${device.name}`).toEqual([]);
    expect([...device.disk.values()].filter((text) => /Bearer|eyJ/.test(text))).toEqual([]);
    const users = Object.values(device.connection?.cache.extract() ?? {}).filter(
      (row) => row?.all_decks || row?.campaigns,
    );
    expect(users.filter((row) => row?.id !== device.user)).toEqual([]);

    const listed = device.campaigns().map(({ uuid }) => uuid);
    // A record with a serverId needs a complete row on the backend. One without it must be listed,
    // unless it belongs to a linked campaign, which is passed over here.
    for (const { uuid, serverId, linkedCampaignUuid } of Object.values(device.state.campaigns_2.all)) {
      if (serverId) expect(backend.rows('campaign', { id: serverId })[0]?.cycleCode, 'an upload is whole').toBeTruthy();
      else if (!linkedCampaignUuid) expect(listed, 'the copy on the device is listed').toContain(uuid);
    }
  }
}

/** When all is quiet, a cache holds what a new device would be told. */
export function checkCache({ backend }: World, device: Device, withLists: boolean): void {
  const { connection, user = '' } = device;
  if (!connection) return;
  const questions = [
    ...Object.values(withLists ? LISTS : {}).map((query) => ({ query, variables: { userId: user } })),
    ...[...device.open]
      .filter((id) => backend.isMember(user, id))
      .flatMap((campaign_id) => Object.values(OF_CAMPAIGN).map((query) => ({ query, variables: { campaign_id } }))),
  ] as { query: typeof api.GetCampaignDocument; variables: never }[];
  // The expected answers pass through an empty cache of the same class, so both sides are
  // transformed and normalised alike.
  const fresh = new StoredCache(memoryKeyValue(), user, () => {});
  for (const { query, variables } of questions) {
    const body = JSON.stringify({ query: print(fresh.transformDocument(query)), variables });
    const { data } = backend.services.graphql(body, `Bearer ${backend.services.tokens.issue(user)}`);
    fresh.writeQuery({ query, variables, data: JSON.parse(JSON.stringify(data)) });
    // Reading optimistically makes a leftover optimistic change show up as a difference.
    const cached = connection.cache.readQuery({ query, variables, optimistic: true });
    expect(cached, `cache of ${device.name}`).toEqual(fresh.readQuery({ query, variables }));
  }
}

function checkWrites(device: Device) {
  expect(device.state.trackedQueries.ids, `records left on ${device.name}`).toEqual([]);
  // A write is lost if it was never applied although the user kept access, it wasn't cut off and
  // nobody undid it. One without any outcome is excused only when its context says isSent.
  const lost = device.issued
    .filter(({ outcomes, withoutAccess, cutOff }) => !outcomes.includes('applied') && !withoutAccess && !cutOff)
    .filter(({ undone }) => !undone)
    // Before it was sent again, others had made the same change.
    .filter(({ outcomes, contextJSON }) => outcomes.length || !JSON.parse(contextJSON).isSent)
    .map(({ id, name, variables, outcomes }) => ({ id, name, variables, outcomes }));
  expect(lost, `writes of ${device.name} that were lost or refused`).toEqual([]);
  const refused = device.issued.some(({ outcomes }) => outcomes.includes('refused'));
  // Once any write was refused, messages to the user are expected and go unchecked.
  const told = device.failures.filter((message) => !message.includes('was deleted'));
  if (!refused) expect(told, `what ${device.name} told its user`).toEqual([]);
  const last = new Map<string, number>();
  for (const write of device.arrivals) {
    const place = device.issued.indexOf(write);
    // Order matters only among writes with the same key. Places 3, 5, 5 pass, as a write may
    // arrive again, but 5 followed by 3 fails. A write that was never issued has place -1 and
    // fails at once.
    expect(place, `order of ${write.name} of ${device.name}`).toBeGreaterThanOrEqual(last.get(keyOf(write)) ?? 0);
    last.set(keyOf(write), place);
  }
}

/** After every user has been signed in and online on every device. */
export function checkAtTheEnd(world: World, players: Players): void {
  const { devices, backend } = world;
  for (const device of devices) checkWrites(device);
  const records = devices.flatMap(({ state }) => Object.values(state.campaigns_2.all));
  // Only a deleted campaign, marked by "everybody", may keep an unfinished upload.
  expect(
    records.filter(
      ({ uuid, unfinishedUpload }) => unfinishedUpload && !players.enteredIn(uuid).putOut.has('everybody'),
    ),
  ).toEqual([]);

  for (const { uuid, serverId } of records) {
    const { answers, notes, draws, putOut } = players.enteredIn(uuid);
    if (!serverId || putOut.has('everybody')) continue;
    // What was entered before the upload has no user or row of its own, so it is looked for in the
    // row of the record at hand.
    for (const [step, { user = '', serverId: campaign_id = serverId }] of answers) {
      if (putOut.has(user)) continue;
      // Exactly one row: a resent answer must not be stored twice.
      expect(backend.rows('guide_input', { campaign_id, step }), `${step} in campaign ${campaign_id}`).toHaveLength(1);
    }

    for (const [note, { user = '', serverId: id = serverId }] of notes) {
      if (putOut.has(user)) continue;
      const lines = backend.rows('guide_input', { campaign_id: id, type: 'text' }).flatMap(linesIn);
      // Notes may end up in the campaign's own row or as text answers of the guide, so both places
      // count.
      expect([...entriesIn(backend.rows('campaign', { id })[0]), ...lines], `notes of campaign ${id}`).toContain(note);
    }

    const atMenus = backend.rows('guide_input', { campaign_id: serverId }).filter(isOfMenus);
    const inputs = atMenus.map(({ type, scenario, step, payload }) => ({
      type,
      scenario,
      step,
      ...(payload as object),
    }));
    const written = atMenus.filter(({ type }) => type === 'text').flatMap(linesIn);
    // Replaying the stored answers must yield each written line. Both sides are sorted because the
    // log may order them differently.
    expect(linesAfter(inputs as GuideInput[]).sort(), 'what was written from menus').toEqual(written.sort());

    const drawn = devices
      .flatMap(({ issued }) => issued)
      .filter(({ name, variables }) => /DrawToken/.test(name) && variables.campaign_id === serverId)
      .map(({ outcomes }) => outcomes.filter((outcome) => outcome === 'applied').length);
    const counted = Number(backend.rows('chaos_bag_result', { id: serverId })[0]?.totalDrawn) - draws;
    // Draws from before the upload are already subtracted. A repeated write may count once or each
    // time it was applied: with applied counts of 2, 0 and 1, the total must lie between 2 and 3.
    expect(counted, 'draws').toBeGreaterThanOrEqual(drawn.filter(Boolean).length);
    expect(counted, 'draws').toBeLessThanOrEqual(drawn.reduce((sum, times) => sum + times, 0));

    const decks = players.decks.filter(({ campaignId }) => campaignId === uuid);
    for (const { user, versions, cards = [], serverId: campaign_id = serverId } of decks) {
      if (putOut.has(user ?? '') || !versions.length) continue;
      const rows = backend.rows('campaign_deck', { campaign_id });
      const chain = rows.filter(({ investigator }) => investigator === versions[0]?.investigator_code);
      const found = chain.map((row) => {
        const next = rows.find(({ id }) => id === row.next_deck_id)?.local_uuid;
        return [row.local_uuid, (row.content as Deck | null)?.name, next];
      });
      // Each version must point to the next by uuid: for versions A and B, A is followed by B and
      // B by undefined. This also fixes the order of the rows.
      expect(found, 'chain of a deck').toEqual(
        versions.map((deck, place) => [deck.uuid, deck.name, versions[place + 1]?.uuid]),
      );
      const { slots = {} } = (chain.at(-1)?.content ?? {}) as Partial<Deck>;
      // Further cards are allowed. After versions were deleted, cards is undefined and nothing is
      // demanded.
      expect(Object.keys(slots), 'cards of a deck').toEqual(expect.arrayContaining([...cards]));
    }
    // Leaving may take decks along, so the total is compared only if nobody was put out.
    if (!putOut.size)
      expect(backend.rows('campaign_deck', { campaign_id: serverId }), 'decks that were taken out').toHaveLength(
        decks.filter((deck) => (deck.serverId ?? serverId) === serverId).flatMap(({ versions }) => versions).length,
      );
  }
}
