import type { CampaignId } from '@/model/campaign';
import { type Deck, getDeckId } from '@/model/deck';
import { campaignActions } from '@/state/campaigns/campaignActions';
import { uploadActions } from '@/state/campaigns/uploadActions';
import type { CampaignWriter } from '@/state/campaigns/writer';
import { deckActions } from '@/state/decks/deckActions';
import { notesIn, USERS } from './backend';
import type { Device } from './device';
import { MenuPage } from './menus';
import type { World } from './world';

/** What players do, and what happens to their devices, by chance. */

/** What the players have entered into one campaign and not taken back. */
interface Entered {
  /**
   * Steps of answers, each with the user who gave it to the uploaded campaign, and to which row: when one user leaves
   * an upload unfinished and another uploads the same campaign, each has a row of it to play in.
   */
  answers: Map<string, { user?: string; serverId?: number }>;
  /** The same of notes in the log, and of results. */
  notes: Map<string, { user?: string; serverId?: number }>;
  /** Before the upload. */
  draws: number;
  /** Whoever has left or been put out may have lost waiting writes and decks by right. */
  putOut: Set<string>;
}

/** A deck is played on one device. Others of its owner only add cards: of two upgrades one would leave the campaign. */
interface PlayedDeck {
  device: Device;
  campaignId: string;
  /** Who added it to the uploaded campaign, and to which row. */
  user: string | undefined;
  serverId?: number;
  versions: Deck[];
  /** Added on any device. Nobody knows any more once versions were deleted. */
  cards?: Set<string>;
}

interface Turn {
  device: Device;
  id: CampaignId;
  writer: CampaignWriter;
  entered: Entered;
}

interface MenuTurn {
  device: Device;
  page: MenuPage;
  id: Required<CampaignId>;
}

export class Players {
  readonly entered = new Map<string, Entered>();
  readonly decks: PlayedDeck[] = [];
  readonly story: string[] = [];
  private count = 0;

  constructor(private readonly world: World) {}

  enteredIn(campaignId: string): Entered {
    const entered = this.entered.get(campaignId) ?? {
      answers: new Map(),
      notes: new Map(),
      draws: 0,
      putOut: new Set(),
    };
    this.entered.set(campaignId, entered);
    return entered;
  }

  /** Nothing here waits for the network, and no time passes but in a restart. */
  async step(device: Device): Promise<void> {
    this.count += 1;
    if (this.world.random.chance(0.3)) return this.choose(device, this.events, device);
    const listed = this.pick(device.campaigns());
    if (!listed) return this.choose(device, { create: this.events.create }, device);
    if (this.world.random.chance(0.12)) return this.choose(device, this.wholeCampaign, this.turn(device, listed.id));
    const id = listed.linked ? this.pick(Object.values(listed.linked)) : listed.id;
    if (id?.serverId) device.openCampaign(id.serverId);
    const views = device.connection?.views;
    const shown = !id?.serverId || (views?.campaign(id.serverId) && views.guide(id.serverId));
    if (id && shown) await this.choose(device, this.moves, this.turn(device, id));
  }

  /** Everybody sits at one table and writes into the same log and deck, so that changes cross all the time. */
  async stepTogether(device: Device, id: Required<CampaignId>): Promise<void> {
    this.count += 1;
    device.openCampaign(id.serverId);
    const { network, deckAlone } = this.events;
    const { note, strike, result, addCard } = this.moves;
    if (this.world.random.chance(0.2)) await this.choose(device, { network, deckAlone }, device);
    else await this.choose(device, { note, strike, result, addCard }, this.turn(device, id));
  }

  /** Everybody writes into the log from the menus of one scenario, on pages that may be behind. */
  async stepAtMenus(device: Device, id: Required<CampaignId>): Promise<void> {
    this.count += 1;
    device.openCampaign(id.serverId);
    const { network, kill } = this.events;
    if (this.world.random.chance(0.2)) await this.choose(device, { network, kill }, device);
    else if (device.connection?.views.guide(id.serverId))
      await this.choose(device, this.atMenus, { device, page: new MenuPage(device, id), id });
  }

  private turn(device: Device, id: CampaignId): Turn {
    return { device, id, writer: device.writer(id), entered: this.enteredIn(id.campaignId) };
  }

  private pick<T>(items: readonly T[]): T | undefined {
    return items[this.world.random.between(0, items.length - 1)];
  }

  private async choose<T>(device: Device, steps: Record<string, [weight: number, (on: T) => unknown]>, on: T) {
    const name = this.pick(Object.entries(steps).flatMap(([each, [weight]]) => Array<string>(weight).fill(each))) ?? '';
    const campaign = JSON.stringify((on as Partial<Turn>).id) ?? '';
    this.story.push(
      `${new Date().toISOString().slice(14, 23)} ${this.count} ${device.name} (${device.user}): ${name} ${campaign}`,
    );
    await steps[name]?.[1](on);
  }

  private readonly events = {
    create: [
      2,
      (device: Device) =>
        this.world.random.chance(0.2) ? this.world.newLinkedCampaign(device) : this.world.newCampaign(device),
    ],
    kill: [10, (device: Device) => this.world.restart(device)],
    network: [8, (device: Device) => device.setOnline(!device.online || this.world.random.chance(0.3))],
    refresh: [6, (device: Device) => device.refreshLists()],
    switchUser: [3, (device: Device) => device.signIn(this.pick([...USERS, 'ann', 'bob', undefined]))],
    deckAlone: [5, (device: Device) => this.changeDeckAlone(device)],
    restartBackend: [1, () => this.world.backend.restart()],
  } satisfies Record<string, [number, unknown]>;

  /** These report their failures to the user, who may try again. */
  private readonly wholeCampaign = {
    uploadOrShare: [
      10,
      ({ device, id: { campaignId, serverId } }: Turn) => {
        const upload = () => device.dispatch(uploadActions.uploadCampaign({ campaignId }));
        const guest = this.pick(USERS) ?? '';
        (serverId ? this.world.share(device, { campaignId, serverId }, guest, 'grant') : upload()).catch(() => {});
      },
    ],
    leaveOrDelete: [
      1,
      ({ device, id }: Turn) => {
        const { owner_id = device.user, linked = {} } =
          device.campaigns().find(({ uuid }) => uuid === id.campaignId) ?? {};
        const leaves = owner_id !== device.user;
        for (const { campaignId } of [id, ...Object.values<CampaignId>(linked)]) {
          for (const user of leaves ? [device.user ?? ''] : [...USERS, 'everybody'])
            this.enteredIn(campaignId).putOut.add(user);
        }
        device.dispatch(leaves ? uploadActions.leaveCampaign(id) : campaignActions.deleteCampaign(id)).catch(() => {});
      },
    ],
  } satisfies Record<string, [number, unknown]>;

  private readonly moves = {
    answer: [6, (turn: Turn) => this.answer(turn)],
    undo: [2, (turn: Turn) => this.undo(turn)],
    draw: [3, (turn: Turn) => this.draw(turn)],
    trauma: [
      2,
      ({ writer }: Turn) =>
        void writer.setInvestigatorTrauma(this.pick(['01001', '01002']) ?? '', { mental: this.count }),
    ],
    spend: [1, ({ writer }: Turn) => void writer.setXp('01002', 'spentXp', this.count)],
    rename: [2, ({ writer }: Turn) => void writer.set('name', `Name ${this.count}`)],
    achieve: [1, ({ writer }: Turn) => void writer.setCountAchievement('count', this.count)],
    deck: [7, (turn: Turn) => this.playDeck(turn)],
    addCard: [3, (turn: Turn) => this.addCard(turn)],
    note: [3, (turn: Turn) => this.note(turn)],
    strike: [1, (turn: Turn) => this.strike(turn)],
    result: [1, (turn: Turn) => this.result(turn)],
    record: [2, (turn: Turn) => this.record(turn)],
  } satisfies Record<string, [number, unknown]>;

  private readonly atMenus = {
    write: [8, (turn: MenuTurn) => this.writeAtMenu(turn)],
    openOnly: [1, ({ page }: MenuTurn) => void page.choose('write')],
    end: [1, ({ page }: MenuTurn) => void page.choose('end')],
  } satisfies Record<string, [number, unknown]>;

  private writeAtMenu({ device, page, id }: MenuTurn) {
    const line = `Line ${this.count}`;
    page.choose('write');
    if (page.write(line)) this.enteredIn(id.campaignId).notes.set(line, { user: device.user, serverId: id.serverId });
  }

  private answer({ device, id, writer, entered }: Turn) {
    const step = `step ${this.count}`;
    entered.answers.set(step, id.serverId ? { user: device.user, serverId: id.serverId } : {});
    void writer.setInput({ type: 'count', scenario: device.name, step, count: this.count }, 1);
  }

  private undo({ device, id, writer, entered }: Turn) {
    const inputs = id.serverId
      ? device.connection?.views.guide(id.serverId)?.inputs(() => true)
      : device.state.guides.all[id.campaignId]?.inputs;
    entered.answers.delete(inputs?.findLast(({ scenario }) => scenario === device.name)?.step ?? '');
    const waiting = device.state.trackedQueries.ids;
    void writer.undo(device.name);
    const { byId } = device.state.trackedQueries;
    for (const write of device.issued) write.undone ||= waiting.includes(write.id) && !byId[write.id];
  }

  /** The device's bag and notes replace the backend's for as long as its upload is unfinished. */
  private isReplaced({ serverId, campaignId }: CampaignId) {
    return !!serverId && this.world.devices.some(({ state }) => state.campaigns_2.all[campaignId]?.unfinishedUpload);
  }

  private note({ device, id, writer, entered }: Turn) {
    if (this.isReplaced(id)) return;
    const note = `Note ${this.count}`;
    entered.notes.set(note, id.serverId ? { user: device.user, serverId: id.serverId } : {});
    void writer.update('campaignNotes', (notes) => ({
      sections: [{ title: 'Log', notes: [...notesIn(notes), note] }],
    }));
  }

  private result({ device, id, writer, entered }: Turn) {
    if (this.isReplaced(id)) return;
    const scenario = `Scenario ${this.count}`;
    entered.notes.set(scenario, id.serverId ? { user: device.user, serverId: id.serverId } : {});
    void writer.update('scenarioResults', (results) => [
      ...results,
      { scenario, scenarioCode: 'custom', resolution: '' },
    ]);
  }

  /** All players write to the same question of a guide, which keeps the lines of each. */
  private record({ device, id, writer, entered }: Turn) {
    if (!id.serverId || this.isReplaced(id)) return;
    const text = `Line ${this.count}`;
    entered.notes.set(text, { user: device.user, serverId: id.serverId });
    void writer.setInput({ type: 'text', scenario: 'all', step: '$campaign_log#1', text }, 1);
  }

  private strike({ id, writer, entered }: Turn) {
    if (this.isReplaced(id)) return;
    void writer.update('campaignNotes', (notes) => {
      const struck = this.pick(notesIn(notes)) ?? '';
      entered.notes.delete(struck);
      return { sections: [{ title: 'Log', notes: notesIn(notes).filter((note) => note !== struck) }] };
    });
  }

  private draw({ id, writer, entered }: Turn) {
    if (this.isReplaced(id)) return;
    if (!id.serverId) entered.draws += 1;
    void writer.drawToken('draw', ['skull']);
  }

  /** From the Decks tab, whoever is signed in, and whether or not the device knows the deck's campaign. */
  private async changeDeckAlone(device: Device) {
    const played = this.pick(this.decks.filter((deck) => deck.device === device && deck.versions.length));
    if (played) await this.changeDeck(played, this.world.random.chance(0.5));
  }

  /** To one of the user's decks in an uploaded campaign, as this device shows it: nobody can edit a past version. */
  private async addCard({ device, id }: Turn) {
    const shown = device.connection?.views.campaign(id.serverId ?? 0)?.latestDecks() ?? [];
    const model = this.pick(shown.filter(({ owner, deck }) => owner?.id === device.user && !deck.nextDeckId));
    const played = this.decks.find(({ versions }) => versions.some(({ uuid }) => uuid === model?.id.uuid));
    if (!model || !played || this.isReplaced(id)) return;
    const card = `card ${this.count}`;
    played.cards?.add(card);
    await device.dispatch(deckActions.saveDeckChanges(model.deck, { slots: { ...model.deck.slots, [card]: 1 } }));
  }

  private async changeDeck(played: PlayedDeck, upgrade: boolean) {
    const { device, versions } = played;
    const latest = device.state.decks.all[getDeckId(versions.at(-1) as Deck).uuid] as Deck;
    if (upgrade) versions.push(await device.dispatch(deckActions.saveDeckUpgrade(latest, 2, {})));
    else
      versions.splice(
        -1,
        1,
        await device.dispatch(deckActions.saveDeckChanges(latest, { name: `Deck ${this.count}` })),
      );
  }

  private async playDeck({ device, id, writer }: Turn) {
    const user = id.serverId ? device.user : undefined;
    const begun = this.world.devices.flatMap(
      ({ state }) => state.campaigns_2.all[id.campaignId]?.unfinishedUpload ?? [],
    );
    const owner = begun[0]?.userId ?? this.world.backend.rows('campaign', { id: id.serverId })[0]?.owner_id;
    // Only what a signed-in owner deletes leaves the campaign, and only once the device knows where the copies are.
    const knowsCopies = !!device.connection?.views.uploadedDecks() && device.connection.views.campaignRows().length > 0;
    if ((id.serverId && begun.length) || (owner && !knowsCopies) || (!id.serverId && owner && owner !== device.user))
      return;
    const played = this.decks.find(
      (deck) => deck.device === device && deck.campaignId === id.campaignId && deck.versions.length,
    );
    if (!played) {
      const deck = await this.world.newDeck(device, `9${this.count}`);
      const cards = new Set<string>();
      this.decks.push({ device, campaignId: id.campaignId, serverId: id.serverId, user, versions: [deck], cards });
      void writer.addInvestigator(deck.investigator_code, getDeckId(deck));
      return;
    }
    if (owner && (played.user ?? owner) !== device.user) return;
    const { versions } = played;
    const latestId = getDeckId(versions.at(-1) as Deck);
    const latest = device.state.decks.all[latestId.uuid] as Deck;
    const luck = this.world.random.next();
    if (luck < 0.75) {
      await this.changeDeck(played, luck > 0.35);
    } else if (luck < 0.95) {
      const all = luck > 0.9;
      played.cards = undefined;
      versions.splice(all ? 0 : -1);
      await device.dispatch(deckActions.deleteDeck(latestId, all));
    } else {
      versions.length = 0;
      void writer.removeInvestigator(latest.investigator_code, latestId);
    }
  }
}
