/*
 * Tests `settleShare` against decks whose right contents can be worked out from the campaign log.
 * Three fixed cases come first, for exiles and for experience taken early; seeded random games
 * follow. In those, `play` builds the guide, the stores and a `Table` from one seed, and each
 * `move` either answers a deck question or lets the game go on. After each move `check` recomputes
 * what each investigator has earned and compares it with the newest version of the deck. A last
 * claim without failures then has to leave nothing to claim.
 */
import type { StepInput } from '@/content/guides/inputTypes';
import { cardsIn, type Earnings, isClaim, less, owedShare, type Share, XP, xpIn } from '@/deck/share';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { type DeckInput, earnedAt, earnedSoFar, sharedBefore, upgradeAt } from '@/guide/deckShares';
import { deckRowId, inDeckId } from '@/guide/stepIds';
import type { NumberChoices } from '@/model/campaign';
import { type Deck, getDeckId, type Slots } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { TestWebsite } from '../../../test/deckWebsite';
import { CROWD, GuideGame, shippedGuide } from '../../../test/guide/game';
import { playOn } from '../../../test/guide/player';
import { SeededRandom } from '../../../test/guide/random';
import { createAppStore } from '../store/createStore';
import { LatestDeckLocal } from '../store/localModels';
import { deckActions } from './deckActions';
import { settleShare } from './deckShares';
import { login, refreshMyDecks } from './website/actions';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
// Only `settle` is replaced, by one that resolves at once; the rest of the client module stays
// real.
vi.mock('@/sync/deckSite/client', async (original) => ({ ...(await original<object>()), settle: async () => {} }));

/**
 * Guided campaigns played by chance, with decks: saves that are cut off, rows that a friend records, "Proceed anyway",
 * undo, claims, deleted upgrades, investigators who sit out. Whenever a deck is owed nothing, it must hold exactly what
 * its investigator has earned. More games: GAMES=1000 npx vitest run --project logic src/state/decks/deckShares
 */
const GAMES = Number(process.env.GAMES ?? 24);
/**
 * A game that fails logs its seed, so SEED=17 GAMES=1 plays seed 17 again, once on the device and
 * once on the website.
 */
const FIRST = Number(process.env.SEED ?? 1);
// Made once for the whole module, so the website games share it.
new TestWebsite();

type Device = ReturnType<typeof createAppStore>['store'];

/** One campaign whose decks are on the device, or on the website, where two devices of their owner write them. */
class Table {
  /**
   * By investigator, the first version as `join` saved it. It isn't replaced by later versions:
   * `model` walks on from it, and `deleteUpgrade` uses it to spare the first version.
   */
  readonly decks = new Map<string, Deck>();
  /** By version, the experience that its user added by hand beyond what was earned. */
  private readonly extra = new Map<string, number>();
  /**
   * It only grows, and more than the log of a failure hangs on it: its length names the upgrades
   * made by hand, and `play` refreshes the observer when it has become longer.
   */
  readonly trace: string[] = [];

  constructor(
    readonly game: GuideGame,
    readonly random: SeededRandom,
    readonly devices: Device[],
    readonly local: boolean,
    readonly slots: Slots,
  ) {}

  private all = (device: Device) => device.getState().decks.all;

  /**
   * The newest version that this device knows. The walk stops where the next version isn't in its
   * store, so a device with an old list works on from an older version, as a real one would.
   */
  model(device: Device, code: string): LatestDeckLocal | undefined {
    let deck = this.all(device)[getDeckId(this.decks.get(code) ?? ({} as Deck)).uuid];
    while (deck?.nextDeckId && this.all(device)[deck.nextDeckId.uuid]) deck = this.all(device)[deck.nextDeckId.uuid];
    return deck && new LatestDeckLocal(deck, this.all(device)[deck.previousDeckId?.uuid ?? '']);
  }

  owed = (device: Device, { deck }: LatestDeckLocal, earnings: Earnings) =>
    owedShare(deck, earnings, ({ previousDeckId }) => this.all(device)[previousDeckId?.uuid ?? '']);

  /**
   * `before` depends on the slots of the version at hand, so the earnings have to be made anew for
   * each model and can't be kept across an upgrade.
   */
  earnings = (log: GuidedCampaignLog, code: string, earned: Share, deck: Deck): Earnings => ({
    ...{ campaign: this.game.id.campaignId, earned },
    before: sharedBefore(log, code, deck.slots),
  });

  /** An app that is closed, or a network that fails, before or after one of a save's writes. */
  private async mayFail(device: Device, run: () => Promise<unknown>) {
    // Counts down over the writes of one save, and exactly the write that finds 0 fails. With 2,
    // the first two go through, the third fails and later ones would succeed; a save with fewer
    // writes isn't cut at all.
    let left = this.random.between(0, 8);
    // If lost, the write is carried out and only its answer fails; otherwise it never starts.
    const isLost = this.random.chance(0.5);
    const cut = <T>(write: () => Promise<T>): Promise<T> => {
      const fails = left-- === 0;
      if (!fails) return write();
      const closed = () => Promise.reject(new Error('Closed'));
      return isLost ? write().then(closed) : closed();
    };
    // Taken before the spies are set, because the replacements call these originals; read from
    // `deckActions` later, they would call themselves.
    const { saveDeckChanges, saveDeckUpgrade } = deckActions;
    const spies = [
      vi.spyOn(deckActions, 'saveDeckChanges').mockImplementation(
        (...of) =>
          (dispatch) =>
            cut(() => dispatch(saveDeckChanges(...of))),
      ),
      vi.spyOn(deckActions, 'saveDeckUpgrade').mockImplementation(
        (...of) =>
          (dispatch) =>
            cut(() => dispatch(saveDeckUpgrade(...of))),
      ),
    ];
    // The error ends here, so the spies are taken off in any case and the game goes on with a
    // half-finished save.
    await run().catch((error: Error) => this.trace.push(`failed: ${error.message}`));
    for (const spy of spies) spy.mockRestore();
    // In the other cases the device keeps its old list, and its next save starts from that.
    if (!this.local && this.random.chance(0.7)) await device.dispatch(refreshMyDecks(true));
  }

  private async saveRow(input: DeckInput, id: string, scenario: string, log: GuidedCampaignLog, code: string) {
    const { game, random } = this;
    const device = random.pick(this.devices);
    const model = this.model(device, code);
    const row = deckRowId(id, code);
    // A row that is already recorded is saved again with the same answer; new choices are drawn
    // only after an undo or the first time.
    const recorded = game.at(scenario).numberAndDeckChoices(row)[0];
    const choices: NumberChoices = recorded ?? (input.type === 'upgrade_decks' ? { xp: [random.between(0, 2)] } : {});
    // again after an undo, maybe otherwise
    if (!recorded && upgradeAt(log, input, id) && random.chance(0.25)) choices['exile#own'] = [1];
    // The answer is recorded before the deck is touched, so a save that is cut off leaves a
    // recorded row whose deck may still lack its share.
    if (!recorded) await game.at(scenario).setNumberChoices(row, choices);
    // a friend's press records the answer only
    if (!model || random.chance(0.25)) return;
    const share = this.earnings(log, code, earnedAt(input, log, game.state(), code, choices), model.deck);
    const upgrade = upgradeAt(log, input, id);
    const exiles = Object.fromEntries(choices['exile#own'] ? [['own', 1]] : []);
    await this.mayFail(device, async () => {
      const saved = await device.dispatch(settleShare(model, { ...share, upgrade, exiles }));
      // Reached only if the deck was saved: a failure above leaves the row without its deck.
      if (game.at(scenario).numberAndDeckChoices(row)[0])
        await game.at(scenario).setNumberChoices(inDeckId(row), choices, saved);
    });
  }

  async claim(device: Device, code: string, failing = true) {
    const log = this.game.process().campaignLog;
    const model = this.model(device, code);
    if (!model || this.game.state().isDeckAnswerOpen(code)) return;
    const share = this.earnings(log, code, earnedSoFar(log, code), model.deck);
    const owed = this.owed(device, model, share);
    if (!isClaim(owed)) return;
    // An upgrade is named only when experience is owed. If only cards are owed, or experience has
    // to go back, it is undefined.
    const upgrade = (xpIn(owed) > 0 && log.campaignData.lastUpgrade) || undefined;
    const exiles = log.baseTrauma(code).exiledCopies;
    this.trace.push(`claim ${code}`);
    const run = () => device.dispatch(settleShare(model, { ...share, upgrade, exiles }));
    await (failing ? this.mayFail(device, run) : run());
  }

  /** The user's own upgrade, from the deck's screen. */
  private async upgradeByHand(device: Device, code: string) {
    const model = this.model(device, code);
    if (!model) return;
    const log = this.game.process().campaignLog;
    const share = this.earnings(log, code, earnedSoFar(log, code), model.deck);
    const owed = this.owed(device, model, share);
    const isOpen = this.game.state().isDeckAnswerOpen(code);
    // While an answer about this deck is open, what is still owed isn't treated as earned: it is
    // taken out here, nothing is due, and its experience is added to `soon` instead.
    const earned = isOpen ? { [XP]: 0, ...less(share.earned, owed) } : share.earned;
    const due = isOpen ? 0 : xpIn(owed);
    const soon = log.earnedXp(code) + (isOpen ? xpIn(owed) : 0);
    const more = this.random.between(0, 4);
    // With 3 due and `more` 2, 5 are asked for. With a surplus of 2 (`due` -2), `more` 4 and
    // `soon` 3, 4 are asked for; 1 of the 3 still counts as coming, so 3 are noted as extra.
    const xp = Math.max(due, 0) + more;
    // what the guide brings soon is no gift, but for what makes up for a surplus
    const extra = Math.max(more - Math.max(soon + Math.min(due, 0), 0), 0);
    this.trace.push(`by hand ${code} +${xp}`);
    const request = { ...share, earned, upgrade: `${this.trace.length}`, xp, soon };
    const made = await device.dispatch(settleShare(model, request)).catch(() => {});
    // Kept by version, so that deleting the version also takes its extra out of the sum in
    // `check`.
    if (made) this.extra.set(getDeckId(made).uuid, extra);
  }

  /** The user deletes the latest version. */
  private async deleteUpgrade(device: Device, code: string) {
    const model = this.model(device, code);
    if (!model?.previousDeck || getDeckId(model.deck).uuid === getDeckId(this.decks.get(code) as Deck).uuid) return;
    this.trace.push(`delete ${code}`);
    await device.dispatch(deckActions.deleteDeck(model.id, false)).catch(() => {});
  }

  /**
   * The first device makes the deck; the other devices on the website learn of it only by
   * refreshing.
   */
  private async join(code: string) {
    const device = this.devices[0] as Device;
    const values = { name: code, investigatorCode: '01001', slots: this.slots };
    this.decks.set(code, await device.dispatch(deckActions.saveNewDeck(values, this.local)));
    for (const other of this.devices) if (!this.local) await other.dispatch(refreshMyDecks(true));
  }

  /** Answers a question about decks, or does something between the answers. */
  async move(): Promise<boolean> {
    const { game, random } = this;
    const { scenarios, campaignLog } = game.process();
    const last = scenarios.find(({ type }) => type === 'started')?.steps.at(-1);
    const players = campaignLog.investigatorCodesSafe();
    for (const code of players) if (!this.decks.has(code) && random.chance(0.3)) await this.join(code);
    const known = [...this.decks.keys()];
    if (known.length && random.chance(0.08)) await this.claim(random.pick(this.devices), random.pick(known));
    if (known.length && random.chance(0.05)) await this.upgradeByHand(random.pick(this.devices), random.pick(known));
    if (known.length && random.chance(0.02)) await this.deleteUpgrade(random.pick(this.devices), random.pick(known));
    const input: StepInput | undefined = last?.step.type === 'input' ? last.step.input : undefined;
    if (!last || (input?.type !== 'upgrade_decks' && input?.type !== 'save_decks')) {
      return playOn(game, random, { undoes: 0.05, wanders: 0.1 }) === 'over';
    }
    const scenario = last.campaignLog.scenarioId ?? '';
    const { id } = last.step;
    this.trace.push(`${scenario} ${id}`);
    for (const code of random.some(last.campaignLog.investigatorCodes(false))) {
      await this.saveRow(input, id, scenario, last.campaignLog, code);
      // The second save below may thus meet a recorded row, or one that was just undone and gets a
      // fresh answer.
      if (random.chance(0.1)) game.at(scenario).undo();
      if (random.chance(0.2)) await this.saveRow(input, id, scenario, last.campaignLog, code);
    }
    game.at(scenario).setDecision(id, true);
    return false;
  }

  /**
   * Adds up over the deck and its previous versions, until one isn't in the store.
   */
  private sum(device: Device, deck: Deck | undefined, of: (version: Deck) => number): number {
    return deck ? of(deck) + this.sum(device, this.all(device)[deck.previousDeckId?.uuid ?? ''], of) : 0;
  }

  /** Decks that are owed nothing hold what their investigators have earned. */
  check(device: Device, code: string, end = false) {
    const log = this.game.process().campaignLog;
    const model = this.model(device, code);
    if (!model || this.game.state().isDeckAnswerOpen(code)) return;
    const share = this.earnings(log, code, earnedSoFar(log, code), model.deck);
    const owed = this.owed(device, model, share);
    if (end) expect([code, isClaim(owed)]).toEqual([code, false]);
    // A deck that is still owed something is passed over, since a cut-off save may be finished
    // later.
    if (Object.keys(owed).length) return;
    const { deck } = model;
    // Cards from all three sources, so that a card too many shows up as well as one that is
    // missing.
    const codes = Object.keys({ ...deck.slots, ...this.slots, ...cardsIn(share.earned) });
    const of = (slots: Slots) => Object.fromEntries(codes.map((card) => [card, slots[card] ?? 0]));
    // Measured against the starting slots: 39 copies of a card that began with 40 count as -1, the
    // same scale as earned cards.
    const held = of(Object.fromEntries(codes.map((card) => [card, (deck.slots[card] ?? 0) - (this.slots[card] ?? 0)])));
    const xp = (deck.xp ?? 0) + (deck.xp_adjustment ?? 0);
    const cards = of(cardsIn(share.earned));
    // A save that was cut off and then undone may have exiled a copy: it stays out until that version is deleted.
    const exiled = this.sum(device, deck, ({ exile_string = '' }) => exile_string.split('own').length - 1);
    // With `held.own` -1, 0 earned and one copy in the exile strings, the missing copy is
    // accepted. Without that exile the comparison below fails.
    const isOut = (held.own ?? 0) < (cards.own ?? 0) && exiled >= -(held.own ?? 0);
    const extra = this.sum(device, deck, (version) => this.extra.get(getDeckId(version).uuid) ?? 0);
    expect([code, xp - extra, held]).toEqual([
      code,
      share.earned[XP] ?? 0,
      isOut ? { ...cards, own: held.own } : cards,
    ]);
  }
}

test('a copy that was exiled with an answer that is undone stands for the next one', async () => {
  const { store } = createAppStore(memoryKeyValue());
  const first = await store.dispatch(
    deckActions.saveNewDeck({ name: 'D', investigatorCode: '01001', slots: { own: 2 } }),
  );
  // Both upgrades ask for the same total of -1. The first takes the deck from 2 copies to 1, and
  // the second finds that already done.
  const exile = { campaign: 'friday', earned: { own: -1 }, before: {}, exiles: { own: 1 } };
  const upgrade = (deck: Deck, name: string) =>
    store.dispatch(settleShare(new LatestDeckLocal(deck, undefined), { ...exile, upgrade: name }));
  const second = await upgrade(first, 'a');
  const third = await upgrade(second, 'b');
  expect([second.slots.own, third.slots.own]).toEqual([1, 1]);
});

test('an exile that is marked or unmarked after an undo is known to the version that is there', async () => {
  const { store } = createAppStore(memoryKeyValue());
  const first = await store.dispatch(
    deckActions.saveNewDeck({ name: 'D', investigatorCode: '01001', slots: { own: 2 } }),
  );
  // The upgrade has the same name each time, so the later saves correct the answer of the first
  // one.
  const save = (deck: Deck, own: number) => {
    const request = { campaign: 'friday', earned: { own: -own }, before: {}, exiles: { own }, upgrade: 'a' };
    return store.dispatch(settleShare(new LatestDeckLocal(deck, undefined), request));
  };
  const second = await save(first, 0);
  const marked = await save(second, 1);
  const unmarked = await save(marked, 0);
  expect([marked, unmarked].map(({ slots, exile_string }) => [slots.own, exile_string])).toEqual([
    [1, 'own'],
    [2, ''],
  ]);
});

// Each row takes 5 in all while 3 are still to come, so 2 are a gift. Earnings are totals: at 3
// the deck holds 3 + 2 = 5, at 7 it holds 7 + 2 = 9.
test.each([[[5]], [[3, 2]], [[1, 4]]])(
  'of %j XP taken early the guide brings no 3 again, a gift beyond it stays',
  async (taken) => {
    const { store } = createAppStore(memoryKeyValue());
    let deck = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode: '01001', slots: {} }));
    const settle = async (earned: number, upgrade: string, asked = {}) => {
      const earnings = { campaign: 'friday', earned: { [XP]: earned }, before: {} };
      deck = await store.dispatch(
        settleShare(new LatestDeckLocal(deck, undefined), { ...earnings, upgrade, ...asked }),
      );
      return (deck.xp ?? 0) + (deck.xp_adjustment ?? 0);
    };
    for (const xp of taken) await settle(0, `${xp} by hand`, { xp, soon: 3 });
    expect([await settle(3, 'a'), await settle(7, 'b')]).toEqual([5, 9]);
  },
);

const guides = await Promise.all(['trial', 'dwl', 'core'].map(shippedGuide));

async function play(seed: number, local: boolean) {
  const random = new SeededRandom(seed);
  // The seed also picks the guide, so three seeds in a row cover all three.
  const guide = guides[seed % guides.length] as (typeof guides)[number];
  const game = new GuideGame({ guide, investigators: CROWD });
  const devices = Array.from({ length: local ? 1 : 3 }, () => createAppStore(memoryKeyValue()).store);
  for (const device of devices) if (!local) await device.dispatch(login());
  // knows what the website has, where the others may have old lists
  const observer = (local ? devices[0] : devices.pop()) as Device;
  // On the website the observer has been popped off by now, which leaves the table two devices to
  // write with.
  const table = new Table(game, random, devices, local, { own: 40, '01000': 40 });
  try {
    // A game that isn't over after 600 moves is settled and checked like a finished one.
    for (let move = 0; move < 600; move++) {
      const before = table.trace.length;
      const isOver = await table.move();
      if (table.trace.length > before && !local) await observer.dispatch(refreshMyDecks(true));
      for (const code of table.decks.keys()) table.check(observer, code);
      if (isOver) break;
    }
    for (const code of table.decks.keys()) {
      await table.claim(observer, code, false);
      table.check(observer, code, true);
    }
  } catch (error) {
    console.log(`SEED=${seed}`, table.trace.slice(-12).join(' | '));
    throw error;
  }
}

test.each(Array.from({ length: GAMES }, (_, i) => FIRST + i))('decks of the device, seed %i', (seed) =>
  play(seed, true),
);

// A sixth of the games, rounded up: 24 give seeds 1 to 4, and even a single game is played here
// too.
test.each(Array.from({ length: Math.ceil(GAMES / 6) }, (_, i) => FIRST + i))(
  'decks of the website on two devices, seed %i',
  (seed) => play(seed, false),
);
