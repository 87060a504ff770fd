/*
 * Plays campaigns on several devices against one test backend and checks that what players enter
 * survives lost requests, restarts, late news and uploads. A test writes through a campaign
 * writer, lets the world's time pass, then compares what a device shows from its cache with the
 * rows that the backend holds. The devices and the world are shared variables that are made anew
 * before each test. Faults are chosen by operation name through the backend's fault hook and stay
 * in force until the test clears them, so the order of going offline, setting a fault, writing and
 * waiting is what each case is about.
 */
import { GraphQLError } from 'graphql';
import { mergeCampaigns, recordsToStore } from '@/model/backupMerge';
import type { BaseTraumaAndCardData, CampaignFields, CampaignId, GuideInput, Trauma } from '@/model/campaign';
import { campaignFields } from '@/model/campaignFields';
import { getDeckId } from '@/model/deck';
import { namesOf } from '@/model/fields';
import type { BackupRecords } from '@/model/readBackup';
import type { SingleCampaignModel } from '@/model/views';
import { notesIn } from '../../../../test/sync/backend';
import type { Device } from '../../../../test/sync/device';
import { World } from '../../../../test/sync/world';
import { campaignActions } from '../../campaigns/campaignActions';
import { uploadActions } from '../../campaigns/uploadActions';
import type { CampaignWriter } from '../../campaigns/writer';
import { dismissFailure, oldestFailure } from '../../failures';
import { getBackupData } from '../../settings/backups';
import { backupDocument } from '../../settings/newestRecords';

// Vitest moves these calls above the imports, so the modules under test load with the
// replacements. The callback handed to onAppHidden is dropped, so nothing in these tests happens
// because the app was hidden.
vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
// The factory imports node:crypto itself because it is moved above this file's own imports and
// cannot use them.
vi.mock('@/platform/crypto', async () => ({ newId: (await import('node:crypto')).randomUUID }));

let world: World;
let phone: Device;
let tablet: Device;
let friend: Device;
// The world is chosen by the length of the test's title, so a failing test meets the same backend
// when it runs again, but renaming it can change which one it meets. With test.each the title is
// the filled-in one, so rows of one table can differ.
beforeEach(async ({ task }) => {
  // Half of the tests meet the strict backend.
  world = await new World(task.name.length).start();
  [phone, tablet, friend] = world.devices;
});
afterEach(() => world.end());

/**
 * Asked anew at each use and not kept, since a restart or a change of user may replace the
 * connection. It gives undefined while there is no connection, which is why callers chain with a
 * question mark.
 */
const views = (device: Device) => device.connection?.views;
/**
 * All decisions belong to the scenario 's', the one that undo('s') and resetScenario('s') name, so
 * those calls act on them.
 */
const decision = (step: string, yes = true): GuideInput => ({ type: 'decision', scenario: 's', step, decision: yes });
/**
 * The steps as the backend has them, which shows what has arrived, whatever the devices display
 * meanwhile.
 */
const steps = ({ serverId }: CampaignId) =>
  world.backend.rows('guide_input', { campaign_id: serverId }).map(({ step }) => step);
/**
 * Each request of the operation gets lost on its way until faultFor is set again. A 'lost answer'
 * is different: there the backend has carried out the request and only the device doesn't know. A
 * second call replaces the first, so one operation fails at a time.
 */
const failing = (operation: string) => {
  world.backend.faultFor = (name) => (name === operation ? 'lost request' : undefined);
};

describe('writes', () => {
  // The empty values that setInvestigatorData gets together with those of noTrauma. The play
  // spreads both first and then names the few fields that shall differ.
  const noData = {
    storyAssets: [],
    addedCards: [],
    removedCards: [],
    ignoreStoryAssets: [],
    cardCounts: {},
    specialXp: {},
  };
  const noTrauma = { physical: 0, mental: 0, killed: false, insane: false };
  // Each entry is one round, played on the uploaded campaign and on its twin. The rounds build on
  // each other because the same two campaigns go through all of them: the fourth clears the tarot
  // reading that the third has set. A changed round can therefore alter later comparisons and the
  // list of unsent writes at the end of the test.
  const PLAYS: ((writer: CampaignWriter) => unknown)[] = [
    (w) => [
      w.setInvestigatorTrauma('01003', { mental: 2, killed: true }),
      w.set('name', 'Later'),
      w.set('archived', true),
    ],
    (w) => [
      w.set('difficulty', 'hard'),
      w.set('showInterludes', false),
      w.set('chaosBag', { '-1': 3 }),
      w.set('guideVersion', 4),
    ],
    (w) => [w.set('tarotReading', { cards: { s: 'fool' }, inverted: {} }), w.setXp('01003', 'spentXp', 3)],
    (w) => [w.set('tarotReading', null), w.set('difficulty', undefined), w.setXp('01004', 'availableXp', 5)],
    (w) =>
      w.setInvestigatorData('01003', {
        ...noData,
        ...noTrauma,
        storyAssets: ['1'],
        specialXp: { a: 1 },
        availableXp: 2,
      }),
    (w) =>
      [1, 2].map((xp) =>
        w.update('scenarioResults', (all) => [...all, { scenario: 'S', scenarioCode: 's', resolution: 'R', xp }]),
      ),
    (w) => [
      w.update('campaignNotes', () => ({ counts: [{ title: 'Doom', count: 1 }] })),
      w.update('weaknessSet', (set) => ({ ...set, packCodes: ['core'] })),
    ],
    (w) => [w.addInvestigator('01004'), w.addInvestigator('01005'), w.removeInvestigator('01004')],
    (w) => [
      w.setInput(decision('a'), 1),
      w.setInput(decision('b'), 1),
      w.setInput(decision('$lead_investigator'), 1),
      w.undo('s'),
    ],
    (w) => [w.setBinaryAchievement('won', true), w.setCountAchievement('kills', 3), w.resetScenario('s')],
    (w) => [w.drawToken('draw', ['skull']), w.drawToken('draw', ['skull', 'bless']), w.setTarot('judgement')],
    (w) => [w.drawToken('return', ['bless'], { bless: 2, curse: 1 }), w.sealTokens([{ id: 'x', icon: 'curse' }])],
    (w) => [w.resetBlessCurse(), w.setTarot(undefined), w.setDifficultyOverride('easy'), w.drawToken('return', [])],
    (w) => [w.drawToken('draw', ['0']), w.clearTokens(1, 0), w.setBlessCurse(3, 4), w.setDifficultyOverride(undefined)],
  ];
  // The fields that can be compared by name because both homes keep them under the same one. What
  // the homes store in different shapes, such as investigators, answers and the chaos bag, is
  // brought together by hand in uploaded and onDevice.
  const FIELDS = [
    'name',
    'archived',
    'difficulty',
    'showInterludes',
    'chaosBag',
    'guideVersion',
    'tarotReading',
    'scenarioResults',
    'campaignNotes',
    'weaknessSet',
  ] as const;
  /** Without what is null, 0, false or empty, which the two homes write differently. */
  const essence = (value: unknown) =>
    JSON.parse(
      JSON.stringify(value, (_, part) =>
        part && (typeof part !== 'object' || Object.keys(part).length) ? part : undefined,
      ),
    );

  // The twin stays on the device and serves as the expected value, so no result is written down
  // here. Each round is compared three times: offline right after the writes, offline after a
  // restart, and online on both the phone and the friend's device.
  test('every write does to an uploaded campaign what it does on the device: at once, after a restart, and for a friend', async () => {
    const [id] = await world.sharedCampaign();
    const twin = world.newCampaign(phone);
    // Brings the views into the shape that onDevice builds. Investigator 01001 is left out because
    // the shared campaign has it and the twin doesn't. Unset achievements must be filtered out
    // here: essence drops empty values from objects, but JSON turns a dropped element of an array
    // into null, which would not equal a list without it.
    const uploaded = (device: Device) => {
      const [campaign, guide] = [views(device)?.campaign(id.serverId), views(device)?.guide(id.serverId)];
      return essence({
        ...Object.fromEntries(FIELDS.map((name) => [name, campaign?.[name]])),
        investigators: campaign?.investigators.filter((code) => code !== '01001'),
        data: campaign?.investigatorData,
        inputs: guide?.inputs(() => true),
        achievements: [guide?.binaryAchievement('won'), guide?.countAchievement('kills')].filter(Boolean),
        bag: views(device)?.chaosBagResults(id.serverId),
      });
    };
    // The device keeps spent experience apart from the other investigator data, while the uploaded
    // view has both in one record. So the adjustments are laid over a copy, investigator by
    // investigator; the copy keeps the stored state untouched.
    const onDevice = () => {
      const { all, chaosBagResults } = phone.state.campaigns_2;
      const [campaign, guide] = [all[twin.campaignId], phone.state.guides.all[twin.campaignId]];
      const data = { ...campaign?.investigatorData };
      for (const [code, spent] of Object.entries(campaign?.adjustedInvestigatorData ?? {}))
        data[code] = { ...data[code], ...spent };
      return essence({
        ...Object.fromEntries(FIELDS.map((name) => [name, campaign?.[name]])),
        investigators: campaign?.nonDeckInvestigators,
        data,
        inputs: guide?.inputs,
        achievements: guide?.achievements?.map(({ value }) => value),
        bag: chaosBagResults[twin.campaignId],
      });
    };

    for (const play of PLAYS) {
      // Offline, the first two comparisons can only come from what the phone itself has written
      // and stored, not from an answer of the backend.
      phone.setOnline(false);
      for (const each of [id, twin]) play(phone.writer(each));
      expect(uploaded(phone)).toEqual(onDevice());
      // Gives the device time to store the waiting writes; the restart then has to bring them back
      // from there.
      await world.pass(100);
      await world.restart(phone);
      expect(uploaded(phone)).toEqual(onDevice());
      phone.setOnline(true);
      await world.pass(10_000);
      expect([uploaded(phone), uploaded(friend)]).toEqual([onDevice(), onDevice()]);
    }
    // what was undone before it was sent stays here
    const unsent = phone.issued.filter((write) => !phone.arrivals.includes(write));
    // These come from two offline rounds. Adding 01004 and removing it again cancels the addition,
    // and one undo takes back two of the three answers that were given just before it. All of them
    // were still waiting, so they need not be sent.
    expect(unsent.map(({ name }) => name)).toEqual(['addCampaignInvestigator', 'addGuideInput', 'addGuideInput']);
    // A write that was sent successfully twice would make the arrivals longer than the issued
    // writes without the three unsent ones.
    expect(phone.arrivals).toHaveLength(phone.issued.length - unsent.length);
  });

  describe('what two players entered while apart comes together', () => {
    // The new list is made from the one that the writing device shows at that moment. Two devices
    // that are apart therefore write different whole lists, such as Begun and the ghoul on one and
    // Begun and the fire on the other, and the result has to hold all three.
    const note = (text: string) => (writer: CampaignWriter) =>
      writer.update('campaignNotes', ({ sections: [log] = [{ title: 'Log', notes: [] }] }) => ({
        sections: [{ title: 'Log', notes: [...(log?.notes ?? []), text] }],
      }));
    const result = (scenarioCode: string) => (writer: CampaignWriter) =>
      writer.update('scenarioResults', (all) => [...all, { scenario: 'S', scenarioCode, resolution: 'R' }]);
    // Writes a total, not an increase. After the first deal both devices write 2 for the same
    // card, and the merged count must be 3, since each of them added one.
    const deal = (code: string) => (writer: CampaignWriter) =>
      writer.update('weaknessSet', (set) => ({
        ...set,
        assignedCards: { ...set.assignedCards, [code]: (set.assignedCards[code] ?? 0) + 1 },
      }));
    // Also writes a total. From 2, the friend goes to 5 and the phone to 6; as increases these are
    // 3 and 4, so together 2 + 3 + 4 = 9, a number that neither device wrote.
    const earn = (xp: number) => (writer: CampaignWriter) => writer.setXp('01001', 'availableXp', xp);
    // Here the same value from both sides is no second injury: physical trauma was 1 before and
    // both write 1 again, so it stays 1, while the friend's mental trauma and the phone's killed
    // are both kept.
    const hurt = (trauma: Trauma) => (writer: CampaignWriter) => writer.setInvestigatorTrauma('01001', trauma);

    // Each row has its title, the operation whose answers get lost, the three plays (what both
    // know, what the friend enters, what the phone enters), how to read the result, and the result
    // itself.
    test.each<
      [string, string, ((writer: CampaignWriter) => unknown)[], (campaign?: SingleCampaignModel) => unknown, unknown]
    >([
      [
        'notes',
        'updateCampaignNotes',
        [note('Begun'), note('We met a ghoul'), note('The house burned')],
        (campaign) => campaign?.campaignNotes.sections?.[0]?.notes,
        ['Begun', 'We met a ghoul', 'The house burned'],
      ],
      [
        'results',
        'updateCampaignScenarioResults',
        [result('a'), result('b'), result('c')],
        (campaign) => campaign?.scenarioResults.map(({ scenarioCode }) => scenarioCode),
        ['a', 'b', 'c'],
      ],
      [
        'dealt weaknesses',
        'updateWeaknessSet',
        [deal('1'), deal('1'), deal('1')],
        (campaign) => campaign?.weaknessSet.assignedCards,
        { '1': 3 },
      ],
      [
        'earned experience',
        'updateAvailableXp',
        [earn(2), earn(5), earn(6)],
        (campaign) => campaign?.getInvestigatorData('01001').availableXp,
        9,
      ],
      [
        'trauma',
        'updateInvestigatorTrauma',
        [hurt({ physical: 1 }), hurt({ physical: 1, mental: 2 }), hurt({ physical: 1, killed: true })],
        (campaign) => campaign?.getInvestigatorData('01001'),
        expect.objectContaining({ physical: 1, mental: 2, killed: true }),
      ],
    ])('%s, also after lost answers and a restart', async (_, operation, [before, friends, own], read, expected) => {
      // The first play must reach both devices before they part, because it is the common state
      // from which the two sides' changes are worked out.
      const [id] = await world.sharedCampaign();
      before?.(phone.writer(id));
      await world.pass(10_000);
      for (const device of [phone, friend]) device.setOnline(false);
      own?.(phone.writer(id));
      friends?.(friend.writer(id));
      await world.pass(1000);
      // The friend's entry gets to the backend first, while the phone still waits offline with a
      // write that knows nothing of it.
      friend.setOnline(true);
      await world.pass(10_000);

      // The backend takes the phone's write but the phone isn't told, so it has to try again, once
      // more after a restart. A retry that counted anew would show in the result: experience would
      // become 13 instead of 9, and a note would stand there twice.
      world.backend.faultFor = (name) => (name === operation ? 'lost answer' : undefined);
      phone.setOnline(true);
      await world.pass(3000);
      await world.restart(phone);
      await world.pass(3000);
      world.backend.faultFor = undefined;
      await world.pass(30_000);
      for (const device of [phone, friend]) expect(read(views(device)?.campaign(id.serverId))).toEqual(expected);
    });

    // By the time the phone writes, it has received the friend's values. The last argument of each
    // call is what the dialog had shown when it was opened, so the change is measured from there
    // and not from the newest value.
    test('what a friend entered while a dialog was open stays', async () => {
      const [id] = await world.sharedCampaign();
      void friend.writer(id).setInvestigatorTrauma('01001', { mental: 1 });
      void friend.writer(id).setXp('01001', 'spentXp', 2);
      await world.pass(10_000);
      void phone.writer(id).setInvestigatorTrauma('01001', { physical: 1 }, {});
      // From 0 to 1 is an increase of one, which goes on top of the friend's 2 and makes 3. Taken
      // as a plain value it would set the friend's 2 back to 1.
      void phone.writer(id).setXp('01001', 'spentXp', 1, 0);
      await world.pass(10_000);
      const expected = { physical: 1, mental: 1, spentXp: 3 };
      expect(views(friend)?.campaign(id.serverId)?.getInvestigatorData('01001')).toMatchObject(expected);
    });

    // Reads the row of the backend, so a note that only waits on a device doesn't count.
    const notesOf = ({ serverId }: CampaignId) =>
      notesIn(world.backend.rows('campaign', { id: serverId })[0]?.campaignNotes);

    test('notes that arrive just before mine stay, also when mine gets lost in between', async () => {
      const [id] = await world.sharedCampaign();
      // The hook runs for each attempt and changes the notes itself just before some of them.
      // Attempt 1 finds a new note '1' and has to be made again; attempt 2 is lost and adds
      // nothing; attempt 3 finds '3'; attempt 4 finds nothing new and gets through. Hence the
      // result is 1, 3, Mine.
      let attempts = 0;
      world.backend.faultFor = (name) => {
        if (name !== 'updateCampaignNotes') return undefined;
        attempts += 1;
        if (attempts === 2) return 'lost request';
        const campaignNotes = { sections: [{ title: 'Log', notes: [...notesOf(id), `${attempts}`] }] };
        if (attempts < 4)
          world.backend.services.engine.administer((rows) =>
            rows.update('campaign', { id: id.serverId }, { campaignNotes }),
          );
        return undefined;
      };
      void note('Mine')(phone.writer(id));
      await world.pass(10_000);
      expect(notesOf(id)).toEqual(['1', '3', 'Mine']);
    });

    test('a backend that takes no conditions gets notes and answers without, and what friends entered first stays', async () => {
      const [id] = await world.sharedCampaign();
      const { services } = world.backend;
      const { graphql } = services;
      // Requests that declare the variable $known carry a condition. They are answered with an
      // error here for both players' devices, so a write can only succeed in its form without one.
      services.graphql = (body, authorization) =>
        body.includes('$known') ? { errors: [new GraphQLError('unknown type')] } : graphql(body, authorization);
      for (const text of ['1', '2', '3', '4']) {
        void note(text)(phone.writer(id));
        await world.pass(10_000);
      }
      // Both players enter a note and an answer to the same step, and the friend's arrive first.
      // The notes are joined, but a step can have only one answer, so the friend's true stays and
      // the phone's false gives way without a failure being reported.
      phone.setOnline(false);
      void note('Theirs')(friend.writer(id));
      void friend.writer(id).setInput(decision('step'), 1);
      await world.pass(10_000);
      void phone.writer(id).setInput(decision('step', false), 1);
      void note('Mine')(phone.writer(id));
      phone.setOnline(true);
      await world.pass(10_000);
      expect([notesOf(id), phone.failures]).toEqual([['1', '2', '3', '4', 'Theirs', 'Mine'], []]);
      expect(world.backend.rows('guide_input', { campaign_id: id.serverId })).toMatchObject([
        { payload: { decision: true } },
      ]);
    });

    test.each([2000, 20_000])('a note from a device whose connection is dead, unnoticed, for %i ms', async (time) => {
      const [id] = await world.sharedCampaign();
      // An hour is far longer than the test lasts, so the phone writes its note without having
      // been told of the friend's.
      world.backend.newsLag = 3_600_000;
      void note('Theirs')(friend.writer(id));
      await world.pass(time);
      void note('Mine')(phone.writer(id));
      await world.pass(10_000);
      expect(notesOf(id)).toEqual(['Theirs', 'Mine']);
    });

    // The second column is how many times the question for the newest campaign is answered with an
    // error. After one error the note waits and is then joined with the friend's; if the errors
    // don't end, it is given up and the player is told, rather than overwriting what the friend
    // wrote.
    test.each([
      ['once: the note waits', 1, ['Theirs', 'Mine'], []],
      ['each time: the note is refused', Infinity, ['Theirs'], [expect.stringContaining('refused')]],
    ])('the backend does not tell the newest notes %s', async (_, times, notes, told) => {
      const [id] = await world.sharedCampaign();
      phone.setOnline(false);
      void note('Mine')(phone.writer(id));
      void note('Theirs')(friend.writer(id));
      await world.pass(10_000);
      // Set before the phone is online again, so that news can't bring it the friend's note and it
      // has to ask with getCampaign.
      world.backend.newsLag = 3_600_000;
      const { services } = world.backend;
      const { graphql } = services;
      // Counted only for getCampaign, as the check on the query's text comes first. With a limit
      // of 1 the first question sees 0 and fails, the next sees 1 and goes through; with Infinity
      // each one fails.
      let refused = 0;
      services.graphql = (body, authorization) =>
        body.includes('query getCampaign(') && refused++ < times
          ? { errors: [new GraphQLError('database query error')] }
          : graphql(body, authorization);
      phone.setOnline(true);
      await world.pass(30_000);
      expect([notesOf(id), phone.failures]).toEqual([notes, told]);
    });

    test('of a write that an earlier version of the app left behind, all is sent as it is', async () => {
      const [id] = await world.sharedCampaign();
      phone.setOnline(false);
      // Put into the store directly and not through a writer, with an empty context. The restart
      // then makes the phone find it among its stored writes, as it would after an update of the
      // app.
      const payload = {
        id: 'old',
        name: 'updateCampaignNotes',
        variablesJSON: JSON.stringify({ campaign_id: id.serverId, campaign_notes: { sections: [] } }),
        contextJSON: '{}',
      };
      phone.dispatch({ type: 'TRACKED_QUERIES_ADD', payload });
      await world.pass(200);
      await world.restart(phone);
      phone.setOnline(true);
      await world.pass(10_000);
      expect(world.backend.rows('campaign', { id: id.serverId })).toMatchObject([{ campaignNotes: { sections: [] } }]);
    });
  });

  test("waiting writes are their author's: they stay while another user is signed in, and none is taken without a user", async () => {
    const [id] = await world.sharedCampaign();
    phone.setOnline(false);
    void phone.writer(id).setInput(decision('a'), 1);
    phone.signIn(undefined);
    void phone.writer(id).setInput(decision('nobody'), 1);
    // Failures are kept outside the devices, so this one is dismissed here lest a later test finds
    // it.
    const failure = oldestFailure();
    expect(failure?.message).toContain('Sign in');
    if (failure) dismissFailure(failure);
    await world.pass(1000);
    // After signing out, no cache of the account may be left on the disk, although its waiting
    // write is still kept.
    expect([...phone.disk.keys()].filter((key) => key.startsWith('backendCache'))).toEqual([]);

    // The other user gets a working network and 20 seconds, enough for a waiting write to go out
    // if it were taken for theirs. Only when its author signs in again may it be sent, and then
    // its record goes too.
    phone.signIn('bob');
    phone.setOnline(true);
    await world.pass(20_000);
    expect(steps(id)).toEqual([]);
    phone.signIn('ann');
    await world.pass(20_000);
    expect([steps(id), phone.state.trackedQueries.ids]).toEqual([['a'], []]);
  });

  test("a deleted account's waiting writes go, and those of others stay", async () => {
    const [id] = await world.sharedCampaign();
    phone.setOnline(false);
    for (const user of ['ann', 'bob']) {
      phone.signIn(user);
      await world.pass(1000);
      void phone.writer(id).set('name', user);
    }
    // The user who signed in last is the one whose writes are discarded. Each user wrote their own
    // name as the campaign's name, so the variables of the remaining record tell whose it is.
    phone.connection?.outbox.discard();
    expect(Object.values(phone.state.trackedQueries.byId)).toMatchObject([
      { variablesJSON: expect.stringContaining('ann') },
    ]);
  });

  test('trauma for an investigator whose row only the list of decks has brought leaves the campaigns whole', async () => {
    const [id] = await world.sharedCampaign();
    await world.restart(phone);
    await world.pass(5000);
    void friend.writer(id).setInvestigatorTrauma('01001', { mental: 1 });
    await world.pass(5000);
    await world.until(phone.connection?.fetch('getMyDecks', { userId: 'ann' }) ?? Promise.reject());
    void phone.writer(id).setInvestigatorTrauma('01001', { mental: 2 });
    // The campaign can be read from the cache only while it is there with its fields. A row for
    // the investigator that is incomplete, or in the wrong place, would make this undefined.
    expect(phone.connection?.reads.read('getCampaign', { campaign_id: id.serverId })).toBeDefined();
  });

  test('an answer to a guide that has only just arrived shows after a restart without the network', async () => {
    const { campaignId, serverId } = await world.upload(phone, world.newCampaign(phone));
    tablet.openCampaign(serverId);
    // Waits in small steps so that the tablet goes offline as soon as the guide is there. The
    // answer then has to be kept together with a guide that had hardly any time to be stored.
    while (!views(tablet)?.guide(serverId)) await world.pass(10);
    tablet.setOnline(false);
    await world.until(tablet.writer({ campaignId, serverId }).setInput(decision('a'), 1));
    await world.restart(tablet);
    const guide = views(tablet)?.guide(serverId);
    expect(guide?.inputs(() => true)).toMatchObject([decision('a')]);
  });

  describe('with news that lags behind', () => {
    // Gives each answer as its step and its value, such as 'a true', so that a changed answer can
    // be told from the first one.
    const shown = ({ serverId = 0 }: CampaignId) =>
      views(phone)
        ?.guide(serverId)
        ?.inputs(() => true)
        .map((input) => [input.step, input.type === 'decision' && input.decision].join(' '));

    test.each<[string, (writer: CampaignWriter) => unknown, string[]]>([
      ['a next answer', (w) => w.setInput(decision('b'), 1), ['a true', 'b true']],
      ['a changed answer', (w) => w.setInput(decision('a', false), 1), ['a false']],
      ['an undo', (w) => w.undo('s'), []],
    ])('%s holds at every moment', async (_, play, expected) => {
      const [id] = await world.sharedCampaign();
      // News of the first answer comes two seconds late, when the second write has already been
      // shown. It must not bring back the older state, not even for a moment, so the loop looks
      // every 10 ms for 8 seconds instead of only at the end.
      world.backend.newsLag = 2000;
      void phone.writer(id).setInput(decision('a'), 1);
      play(phone.writer(id));
      for (let waited = 0; waited < 8000; waited += 10) {
        await world.pass(10);
        expect(shown(id)).toEqual(expected);
      }
    });

    test("a friend's undo that follows an answer at once still arrives", async () => {
      const [id] = await world.sharedCampaign();
      world.backend.newsLag = 1000;
      void phone.writer(id).setInput(decision('a'), 1);
      while (
        !views(friend)
          ?.guide(id.serverId)
          ?.countInput(() => true)
      )
        await world.pass(10);
      // The undo is written as soon as the friend sees the answer.
      void friend.writer(id).undo('s');
      await world.pass(10_000);
      expect(shown(id)).toEqual([]);
    });
  });

  test('a write that fails for minutes holds back the later ones of its campaign', async () => {
    const [id] = await world.sharedCampaign();
    failing('addGuideInput');
    void phone.writer(id).setInput(decision('a'), 1);
    await world.pass(1000);
    void phone.writer(id).undo('s');
    // More than three minutes of failed attempts. The undo must not overtake the answer in that
    // time: if it were sent first, the answer would arrive after it and stay.
    await world.pass(200_000);
    world.backend.faultFor = undefined;
    await world.pass(30_000);
    expect(phone.arrivals.slice(-2).map(({ name }) => name)).toEqual(['addGuideInput', 'removeGuideInputs']);
    expect(steps(id)).toEqual([]);
  });

  // The friend's write was made before the access was revoked and is sent after it, so it is
  // refused. The view then goes back from 'Mine' to the backend's name and marks the campaign as
  // deleted, while the list no longer has it.
  test('a player who was put out is told of refused writes and sees the campaign close; let in again, it opens', async () => {
    const [id] = await world.sharedCampaign();
    friend.setOnline(false);
    void friend.writer(id).set('name', 'Mine');
    await world.until(world.share(phone, id, 'bob', 'revoke'));
    friend.setOnline(true);
    await world.pass(10_000);
    expect(friend.failures).toEqual([expect.stringContaining('no longer one of its players')]);
    expect(views(friend)?.campaign(id.serverId)).toMatchObject({ name: 'Night', deleted: true });
    expect(friend.campaigns()).toEqual([]);

    // Without a subscription only the list tells.
    await world.until(world.share(phone, id, 'bob', 'grant'));
    tablet.signIn('bob');
    await world.pass(5000);
    // Fetched once and not opened, so nothing but the list can tell the tablet that it was let in
    // again. Leaving marks the campaign as deleted on the tablet, and the refreshed list has to
    // take that mark away.
    await world.until(tablet.connection?.fetch('getCampaign', { campaign_id: id.serverId }) ?? Promise.reject());
    await world.until(tablet.dispatch(uploadActions.leaveCampaign(id)));
    await world.until(world.share(phone, id, 'bob', 'grant'));
    tablet.refreshLists();
    await world.pass(5000);
    expect(views(tablet)?.campaign(id.serverId)?.deleted).toBe(false);
  });

  test('a record that this version does not know stays stored and holds nothing back', async () => {
    const [id] = await world.sharedCampaign();
    // Every plain JavaScript object inherits something called toString, so looking the name up
    // among the known writes without care would find a function. The record must count as unknown,
    // stay stored, and let the answer after it go out.
    const payload = { id: 'new', name: 'toString', variablesJSON: '{}', contextJSON: '{}' };
    phone.dispatch({ type: 'TRACKED_QUERIES_ADD', payload });
    await world.pass(200);
    await world.restart(phone);
    void phone.writer(id).setInput(decision('a'), 1);
    await world.pass(10_000);
    expect([steps(id), phone.state.trackedQueries.ids]).toEqual([['a'], ['new']]);
  });
});

describe('upload', () => {
  test('of two answers to a step the last counts, and an old id writes to the backend afterwards', async () => {
    const local = world.newCampaign(phone);
    const writer = phone.writer(local);
    // Step a is answered twice. Its second answer replaces the first and takes its place at the
    // end, which gives b and then a.
    for (const input of [decision('a', false), decision('b'), decision('a')]) void writer.setInput(input, 1);
    void writer.setXp('01001', 'spentXp', 4);
    const id = await world.upload(phone, local);
    expect(
      views(phone)
        ?.guide(id.serverId)
        ?.inputs(() => true),
    ).toEqual([decision('b'), decision('a')]);
    expect(views(phone)?.campaign(id.serverId)?.investigatorSpentXp('01001')).toBe(4);
    expect(phone.campaigns()).toMatchObject([{ id, remote: true, owner_id: 'ann' }]);
    // This writer was made with the id from before the upload. It has to find the uploaded
    // campaign, so the answer lands in the backend and not in a copy on the device.
    void writer.setInput(decision('c'), 1);
    await world.pass(5000);
    expect(steps(id)).toEqual(['b', 'a', 'c']);
  });

  test('everything that the device has goes along', async () => {
    const standaloneId = { campaignId: 'side', scenarioId: 'night' };
    const party = {
      name: 'Night',
      deckIds: [],
      investigatorIds: ['01002'],
      weaknessSet: { packCodes: [], assignedCards: {} },
    };
    const local = phone.dispatch(campaignActions.newStandalone({ ...party, standaloneId }));
    // Required makes the compiler ask for a value for each campaign field, and the loop below
    // writes all that campaignFields names. A field added later thus can't be forgotten in this
    // test.
    const values: Required<CampaignFields> = {
      name: 'Dusk',
      archived: true,
      difficulty: 'hard',
      guideVersion: 4,
      showInterludes: false,
      chaosBag: { '-1': 3 },
      campaignNotes: { counts: [{ title: 'Doom', count: 1 }] },
      weaknessSet: { packCodes: ['core'], assignedCards: { '01097': 1 } },
      scenarioResults: [{ scenario: 'S', scenarioCode: 's', resolution: 'R', xp: 2 }],
      tarotReading: { cards: { s: 'fool' }, inverted: {} },
    };
    const data: Required<BaseTraumaAndCardData> = {
      physical: 1,
      mental: 2,
      killed: true,
      insane: true,
      availableXp: 3,
      specialXp: { a: 1 },
      storyAssets: ['1'],
      ignoreStoryAssets: ['1'],
      cardCounts: { '1': 2 },
      addedCards: ['2'],
      removedCards: ['3'],
    };
    const writer = phone.writer(local);
    for (const field of namesOf(campaignFields)) void writer.set(field, values[field]);
    void writer.setInvestigatorData('01002', data);
    void writer.setXp('01002', 'spentXp', 4);
    void writer.setBlessCurse(2, 1);
    void writer.sealTokens([{ id: 'x', icon: 'curse' }]);
    void writer.setTarot('judgement');
    void writer.setDifficultyOverride('easy');
    // Drawing twice leaves an entry in the bag's history, as the check below confirms, so the
    // upload is tested with a history that isn't empty.
    for (const token of ['skull', '0'] as const) void writer.drawToken('draw', [token]);
    const bag = phone.state.campaigns_2.chaosBagResults[local.campaignId];
    expect(bag?.history).toHaveLength(1);

    const { serverId } = await world.upload(phone, local);
    expect(views(phone)?.campaign(serverId)).toMatchObject({
      ...values,
      standaloneId,
      investigators: ['01002'],
      investigatorData: { '01002': { ...data, spentXp: 4 } },
    });
    expect(views(phone)?.chaosBagResults(serverId)).toEqual(bag);
    expect(phone.campaigns()).toMatchObject([{ name: 'Dusk', archived: true }]);
  });

  test('what left the campaign after an upload that failed at its end is gone when it goes on', async () => {
    const decks = [await world.newDeck(phone, '01001'), await world.newDeck(phone, '01003')].map(getDeckId);
    const local = world.newCampaign(phone, decks);
    const writer = phone.writer(local);
    void writer.addInvestigator('01002');
    void writer.setBinaryAchievement('won', true);
    // The first insertNewDeck is carried out but its answer gets lost, and from then on each
    // request is lost. The upload thus stops with nearly everything in the backend, including a
    // deck that the device doesn't know to have arrived.
    let isEnd = false;
    world.backend.faultFor = (name) => {
      if (isEnd) return 'lost request';
      isEnd = name === 'insertNewDeck';
      return isEnd ? 'lost answer' : undefined;
    };
    await expect(world.upload(phone, local)).rejects.toThrow();

    // All of this is changed only on the device while the upload is interrupted. Going on must
    // also remove what the first attempt had already sent, not just add what is new, and must use
    // the same campaign row.
    void writer.removeInvestigator('01002');
    void writer.removeInvestigator('01003', decks[1]);
    void writer.removeInvestigator('01003');
    void writer.setBinaryAchievement('won', false);
    void writer.set('name', 'Changed');
    world.backend.faultFor = undefined;
    const { serverId } = await world.upload(phone, local);
    await world.pass(5000);
    expect(views(phone)?.campaign(serverId)).toMatchObject({ name: 'Changed', investigators: ['01001'] });
    expect(views(phone)?.guide(serverId)?.binaryAchievement('won')).toBe(false);
    expect(world.backend.rows('campaign_deck').map(({ investigator }) => investigator)).toEqual(['01001']);
    expect(world.backend.rows('campaign')).toHaveLength(1);
  });

  // The cases stop the upload at different operations. In each one the campaign stays whole on the
  // device and is still listed as a local one.
  test.each(['uploadChaosBagResults', 'uploadNewCampaign', 'insertNewDeck'])(
    'when %s fails the device keeps the campaign, and the next start goes on with the same row and what was played since',
    async (operation) => {
      const deck = await world.newDeck(phone, '01001');
      const local = world.newCampaign(phone, [getDeckId(deck)]);
      void phone.writer(local).setInput(decision('a'), 1);
      failing(operation);
      await expect(world.upload(phone, local)).rejects.toThrow('Nothing was lost');
      expect(phone.campaigns()).toMatchObject([{ remote: false, investigators: ['01001'] }]);

      void phone.writer(local).undo('s');
      void phone.writer(local).setInput(decision('b'), 1);
      await world.pass(200);
      world.backend.faultFor = undefined;
      // Upload is not called again after this: the start itself has to go on with it. The answer a
      // was undone in between, so only b may be in the backend.
      await world.restart(phone);
      await world.pass(30_000);
      expect(phone.campaigns()).toMatchObject([{ remote: true, investigators: ['01001'] }]);
      expect(world.backend.rows('campaign')).toHaveLength(1);
      expect(world.backend.rows('guide_input').map(({ step }) => step)).toEqual(['b']);
    },
  );

  test.each([false, true])(
    'going on with it leaves alone what another device has played meanwhile, also beside own changes: %s',
    async (isChanged) => {
      const local = world.newCampaign(phone);
      void phone.writer(local).addInvestigator('01001');
      void phone.writer(local).setInvestigatorTrauma('01001', { mental: 1 });
      for (const step of 'ab') void phone.writer(local).setInput(decision(step), 1);
      // The backend has created the campaign but the phone doesn't know it. That is how the tablet
      // can open it and play on before the phone goes on with its upload.
      world.backend.faultFor = (name) => (name === 'uploadNewCampaign' ? 'lost answer' : undefined);
      await expect(world.upload(phone, local)).rejects.toThrow();
      world.backend.faultFor = undefined;
      tablet.refreshLists();
      await world.pass(5000);
      const id = tablet.campaigns()[0]?.id ?? local;
      tablet.openCampaign(id.serverId ?? 0);
      await world.pass(5000);
      const there = tablet.writer(id);
      void there.set('name', 'Played on');
      void there.addInvestigator('01002');
      void there.addInvestigator('01004', getDeckId(await world.newDeck(tablet, '01004')));
      void there.setInvestigatorTrauma('01001', { mental: 2 });
      void there.drawToken('draw', ['skull']);
      void there.setBinaryAchievement('won', true);
      void there.undo('s');
      void there.setInput(decision('c'), 1);
      await world.pass(5000);
      // With own changes the phone must send just those. It hasn't touched the name or the trauma
      // of 01001 since the first attempt, so its older values must not replace the tablet's.
      if (isChanged) {
        void phone.writer(local).set('showInterludes', false);
        void phone.writer(local).setInvestigatorTrauma('01003', { physical: 1 });
        void phone.writer(local).addInvestigator('01003');
        void phone.writer(local).addInvestigator('01005', getDeckId(await world.newDeck(phone, '01005')));
        void phone.writer(local).setBinaryAchievement('early', true);
      }
      await world.pass(200);
      await world.restart(phone);
      const { serverId } = await world.upload(phone, local);
      expect(views(phone)?.campaign(serverId)).toMatchObject({
        name: 'Played on',
        showInterludes: !isChanged,
        investigators: isChanged ? ['01004', '01005', '01001', '01002', '01003'] : ['01004', '01001', '01002'],
        investigatorData: { '01001': { mental: 2 }, ...(isChanged && { '01003': { physical: 1 } }) },
      });
      expect(views(phone)?.chaosBagResults(serverId)?.drawnTokens).toEqual(['skull']);
      expect(views(phone)?.guide(serverId)?.binaryAchievement('won')).toBe(true);
      // The phone had sent a and b; the tablet took back b and answered c. If the phone sent its
      // whole guide again, b would return.
      expect(steps({ campaignId: '', serverId })).toEqual(['a', 'c']);
    },
  );

  test('an old copy of an uploaded campaign does not replace it', async () => {
    const local = world.newCampaign(phone);
    // Taken before the upload, so this record still describes a campaign of the device. Restored
    // on the tablet it looks like one that was never uploaded, and the upload has to be refused
    // since the account already has it.
    const campaigns = Object.values(phone.state.campaigns_2.all);
    await world.upload(phone, local);
    tablet.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, decks: [], guides: [] });
    await expect(world.upload(tablet, local)).rejects.toThrow('already has this campaign');
    expect(tablet.campaigns()).toMatchObject([{ remote: true }]);
  });

  describe('and backups', () => {
    // The trip through JSON gives what would be read from a backup file: a copy that shares no
    // objects with the state and has lost its undefined fields.
    const backUp = (device: Device): BackupRecords => JSON.parse(JSON.stringify(getBackupData(device.state)));
    // The backup is merged with what the device stores now, and only the result is dispatched. The
    // last argument names the campaigns that the account holds; an empty set says that it holds
    // none, while leaving it out says nothing about the account.
    function restore(device: Device, backup: BackupRecords, onAccount?: ReadonlySet<string>) {
      const { campaigns_2, decks, guides } = device.state;
      const stored = { campaigns: campaigns_2.all, decks: decks.all, guides: guides.all, onAccount };
      device.dispatch({
        type: 'RESTORE_COMPLEX_BACKUP',
        ...recordsToStore(mergeCampaigns(backup, stored), [], stored),
      });
    }

    test('one that was made in the middle of it does not replace what was played since', async () => {
      const id = world.newCampaign(phone);
      void phone.writer(id).setInput(decision('a'), 1);
      void phone.writer(id).drawToken('draw', ['skull']);
      failing('uploadNewCampaign');
      await expect(world.upload(phone, id)).rejects.toThrow();
      // Made between the failed attempt and the successful one, so the backup describes an upload
      // that is still going on. The tablet could take it up again after its restart, but must end
      // with the campaign as it was played since.
      const backup = backUp(phone);
      world.backend.faultFor = undefined;
      void phone.writer(id).set('name', 'Changed');
      const uploaded = await world.upload(phone, id);
      void phone.writer(id).setInput(decision('b'), 1);
      await world.pass(5000);

      restore(tablet, backup);
      await world.pass(1000);
      await world.restart(tablet);
      await world.pass(30_000);
      expect(steps(uploaded)).toEqual(['a', 'b']);
      expect(tablet.campaigns()).toMatchObject([{ id: uploaded, name: 'Changed' }]);
    });

    test('one brings back, as it was last seen, what the account has lost', async () => {
      const id = await world.upload(phone, world.newCampaign(phone));
      void phone.writer(id).setInput(decision('a'), 1);
      void phone.writer(id).set('name', 'Played on');
      void phone.writer(id).setInvestigatorTrauma('01002', { mental: 2 });
      await world.pass(5000);
      // Made while the campaign is still on the account, so the backup has the last state that the
      // phone saw. After the deletion it is restored as a campaign of the device, with its name,
      // trauma and answers.
      const backup: BackupRecords = JSON.parse(JSON.stringify(await phone.dispatch(backupDocument())));
      await world.until(phone.dispatch(campaignActions.deleteCampaign(id)));
      expect(phone.campaigns()).toEqual([]);

      restore(phone, backup, new Set());
      expect(phone.campaigns()).toMatchObject([{ name: 'Played on', remote: false }]);
      const { campaigns_2, guides } = phone.state;
      expect(campaigns_2.all[id.campaignId]?.investigatorData).toMatchObject({ '01002': { mental: 2 } });
      expect(guides.all[id.campaignId]?.inputs).toMatchObject([{ step: 'a' }]);
    });

    test('a campaign of the device stays listed when a copy that was uploaded elsewhere replaces it', async () => {
      const id = world.newCampaign(phone);
      restore(friend, backUp(phone));
      void phone.writer(id).set('name', 'Changed');
      await world.upload(phone, id);
      // The first backup gave the friend a local copy; this one has the same campaign after its
      // upload. Replacing one with the other must not make it vanish from the friend's list.
      restore(friend, backUp(phone));
      expect(friend.campaigns()).toMatchObject([{ name: 'Changed' }]);
    });
  });

  test('a linked campaign is listed as one, and goes with both halves, but only when the backend agrees', async () => {
    const { campaignId, campaignIdB } = world.newLinkedCampaign(phone);
    // Only the second half gets an investigator, so the listed campaign can show 01002 only by
    // taking in both halves. That nothing else is listed proves that the halves don't appear on
    // their own.
    void phone.writer(campaignIdB).addInvestigator('01002');
    const id = await world.upload(phone, campaignId);
    const [listed, ...others] = phone.campaigns();
    expect([listed?.investigators, listed?.linked?.campaignIdB, others]).toEqual([
      ['01002'],
      { ...campaignIdB, serverId: expect.any(Number) },
      [],
    ]);
    expect(views(phone)?.campaign(listed?.linked?.campaignIdA.serverId ?? 0)?.linkedCampaignId).toEqual(
      listed?.linked?.campaignIdB,
    );

    // While the deletion can't reach the backend the campaign must stay listed. Once it succeeds,
    // both halves are gone from the list and from the device's store.
    failing('campaign-delete');
    await expect(world.until(phone.dispatch(campaignActions.deleteCampaign(id)))).rejects.toThrow(
      'could not be reached',
    );
    expect(phone.campaigns()).toHaveLength(1);
    world.backend.faultFor = undefined;
    await world.until(phone.dispatch(campaignActions.deleteCampaign(id)));
    expect([phone.campaigns(), phone.state.campaigns_2.all]).toEqual([[], {}]);
  });
});

// In a plain object, assigning to the key __proto__ changes the prototype instead of adding an
// entry. The row does arrive in the cache, which the count of 1 shows, and is then kept off the
// list.
test('a campaign that a stranger shares under a reserved name is not listed', async () => {
  const { campaignId: serverId = 0 } = await world.until(
    friend.connection?.call('campaign-create', { campaignId: '__proto__', guided: false }) ?? Promise.reject(),
  );
  world.backend.services.engine.administer((rows) => rows.update('campaign', { id: serverId }, { cycleCode: 'core' }));
  await world.until(world.share(friend, { campaignId: '__proto__', serverId }, 'ann', 'grant'));
  await world.until(phone.connection?.fetch('getMyCampaigns', { userId: 'ann' }) ?? Promise.reject());
  expect([views(phone)?.campaignRows().length, phone.campaigns()]).toEqual([1, []]);
});

test('a reset of the cache asks for everything again, and drops nothing while offline', async () => {
  const [id, deck] = await world.sharedCampaign();
  // Looks at two places, the campaign in the cache and the synced decks in the store, because a
  // reset empties both.
  const shown = () => [views(phone)?.campaign(id.serverId)?.name, Object.keys(phone.state.decks.syncedDecks ?? {})];
  const whole = [expect.any(String), [getDeckId(deck).uuid]];
  const reset = () => {
    phone.dispatch({ type: 'CLEAR_DECKS' });
    return world.until(phone.connection?.resetCache() ?? Promise.resolve());
  };
  phone.setOnline(false);
  // The reset fails as a whole while offline, and what was shown before is still there, since it
  // could not be fetched again.
  await expect(reset()).rejects.toThrow();
  expect(shown()).toEqual(whole);

  phone.setOnline(true);
  await world.pass(5000);
  await reset();
  // Checked before any more time passes: the empty list proves that the reset really dropped the
  // campaigns. Five seconds later they have been fetched again.
  expect(views(phone)?.campaigns()).toEqual([]);
  await world.pass(5000);
  expect(shown()).toEqual(whole);
});
