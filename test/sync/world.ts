/*
 * Runs sync tests with several devices against one backend, without real waiting. The constructor
 * replaces the timers and `Math.random` for the whole process, `start` boots the devices one after
 * another, and `end` puts both back; without it, whatever runs next in that process inherits them.
 * Time stands still until a test moves it, so work that waits for a timer has to go through
 * `until` or be followed by `pass`. The other methods are the steps scenarios are built from, up
 * to `sharedCampaign`, which joins most of them.
 */
import type { CampaignId } from '@/model/campaign';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { campaignActions } from '@/state/campaigns/campaignActions';
import { uploadActions } from '@/state/campaigns/uploadActions';
import { deckActions } from '@/state/decks/deckActions';
import { SeededRandom } from '../guide/random';
import { Backend } from './backend';
import { Device } from './device';

const NO_WEAKNESSES = { packCodes: [], assignedCards: {} };

/**
 * Two devices of Ann and one of her friend Bob around one backend, on a clock of their own. With an even seed the backend
 * is the strict one.
 */
export class World {
  readonly random: SeededRandom;
  readonly backend: Backend;
  readonly devices: [phone: Device, tablet: Device, friend: Device];

  constructor(seed = 1) {
    vi.useFakeTimers({ now: new Date('2026-01-01T00:00:00Z') });
    // `Math.random` gets a sequence of its own, so the number of draws made through it doesn't
    // shift the one that the test and the backend share. The same seed thus repeats both.
    const waits = new SeededRandom(-seed);
    Math.random = () => waits.next();
    this.random = new SeededRandom(seed);
    this.backend = new Backend(this.random, seed % 2 === 0);
    const device = (name: string, user: string) => new Device(name, user, this.backend);
    this.devices = [device('phone', 'ann'), device('tablet', 'ann'), device('friend', 'bob')];
  }

  /**
   * Read once when the class is defined, before a constructor can replace `Math.random`; this is
   * the function that `end` restores.
   */
  private static readonly chance = Math.random;

  async start(): Promise<this> {
    for (const device of this.devices) await this.until(device.boot());
    return this;
  }

  end(): void {
    // The devices go first, while the clock is still the fake one; timers left over are then
    // dropped before the real clock returns.
    for (const device of this.devices) device.kill();
    vi.clearAllTimers();
    vi.useRealTimers();
    Math.random = World.chance;
  }

  async pass(ms: number): Promise<void> {
    await vi.advanceTimersByTimeAsync(ms);
  }

  /** Lets time pass until the promise is settled. */
  async until<T>(promise: Promise<T>): Promise<T> {
    let settled = false;
    const note = () => {
      settled = true;
    };
    // Success and failure both count as settled. A rejection is thus noted here and reaches the
    // caller only through the promise returned at the end.
    promise.then(note, note);
    for (let waited = 0; !settled; waited += 20) {
      // Counts fake milliseconds: a promise that stays open gets 15,001 steps of 20 ms, about five
      // minutes on the devices' clock, before this throws.
      if (waited > 300_000) throw new Error('It never ends.');
      await this.pass(20);
    }
    return promise;
  }

  async restart(device: Device): Promise<void> {
    device.kill();
    await this.pass(1000);
    await this.until(device.boot());
  }

  /**
   * Returned as it is: awaiting it directly moves no time, so saving a deck may not depend on a
   * timer.
   */
  newDeck(device: Device, investigatorCode: string): Promise<Deck> {
    return device.dispatch(deckActions.saveNewDeck({ name: 'Deck', investigatorCode, slots: { '01016': 2 } }));
  }

  newCampaign(device: Device, deckIds: DeckId[] = [], guided = true): CampaignId {
    const party = { name: 'Night', deckIds, investigatorIds: [], weaknessSet: NO_WEAKNESSES };
    return device.dispatch(
      campaignActions.newCampaign({ ...party, cycleCode: 'core', chaosBag: { skull: 2 }, campaignLog: {}, guided }),
    );
  }

  newLinkedCampaign(device: Device) {
    const cycles = { cycleCode: 'tde', cycleCodeA: 'tdea', cycleCodeB: 'tdeb' };
    return device.dispatch(campaignActions.newLinkedCampaign({ name: 'Both', ...cycles, weaknessSet: NO_WEAKNESSES }));
  }

  async upload(device: Device, id: CampaignId): Promise<Required<CampaignId>> {
    const result = await this.until(device.dispatch(uploadActions.uploadCampaign(id)));
    // A linked campaign comes back with several ids; the one under `campaignId` is taken.
    return result.type === 'single' ? result.id : result.ids.campaignId;
  }

  /** A campaign of the phone with one deck, uploaded, shared with Bob and open on every device. */
  async sharedCampaign(): Promise<[Required<CampaignId>, Deck]> {
    const [phone] = this.devices;
    const deck = await this.newDeck(phone, '01001');
    const id = await this.upload(phone, this.newCampaign(phone, [getDeckId(deck)]));
    // Access has to be granted before the loop below, in which Bob's device opens the campaign
    // too.
    await this.until(this.share(phone, id, 'bob', 'grant'));
    for (const device of this.devices) {
      device.refreshLists();
      device.openCampaign(id.serverId);
    }
    // Neither call in the loop is awaited, so these ten seconds are what lets lists and campaign
    // arrive.
    await this.pass(10_000);
    return [id, deck];
  }

  async share(device: Device, id: Required<CampaignId>, user: string, action: 'grant' | 'revoke'): Promise<void> {
    // A device without a connection sends nothing, and the promise resolves all the same.
    await device.connection?.call('campaign-editAccess', { ...id, users: [user], action });
  }
}
