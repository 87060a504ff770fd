/*
 * Plays the writes of two devices on one shared campaign against a backend that can lose requests
 * or answers, refuse them or delay its news, then checks what the devices' views or the backend's
 * rows hold. The tests share `world`, `phone`, `friend` and `id`, which are made anew before each
 * test. Writes are started with `void` and not awaited; `world.pass` gives them time to go out.
 * Faults and connections are switched between such passes, so the order of the lines decides which
 * write meets which fault.
 */
import type { CampaignId, GuideInput } from '@/model/campaign';
import type { Device } from '../../../../test/sync/device';
import { World } from '../../../../test/sync/world';
import type { CampaignWriter } from '../../campaigns/writer';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
// Vitest lifts this call above the imports, so the factory fetches `node:crypto` itself and can't
// rely on a name imported at the top.
vi.mock('@/platform/crypto', async () => ({ newId: (await import('node:crypto')).randomUUID }));

/** What becomes of writes whose answers get lost, that are refused, or that late news contradicts. */

let world: World;
let phone: Device;
let friend: Device;
let id: Required<CampaignId>;
beforeEach(async ({ task }) => {
  // The number comes from the length of the test's title alone: it is the same in each run, but
  // renaming a test can change it.
  world = await new World(task.name.length).start();
  [phone, , friend] = world.devices;
  [id] = await world.sharedCampaign();
});
afterEach(() => world.end());

/**
 * Looks the view up anew at each call, so a result from before a pass or a restart is not reused.
 * It is undefined while the device has no connection.
 */
const campaign = (device: Device) => device.connection?.views.campaign(id.serverId);

describe('a change that arrived without its answer is not laid over what a friend has made of it', () => {
  // The change gets the notes the writer's device has at that moment, or an empty list if there is
  // no section yet. The friend's correction therefore replaces a note that has already reached
  // them.
  const notes = (change: (notes: string[]) => string[]) => (writer: CampaignWriter) =>
    writer.update('campaignNotes', ({ sections = [] }) => ({
      sections: [{ title: 'Log', notes: change(sections[0]?.notes ?? []) }],
    }));
  const result = (xp: number) => (writer: CampaignWriter) =>
    writer.update('scenarioResults', () => [{ scenario: 'S', scenarioCode: 's', resolution: 'R', xp }]);
  const earned = (xp: number) => (writer: CampaignWriter) => writer.setXp('01001', 'availableXp', xp);
  const hurt = (mental: number) => (writer: CampaignWriter) => writer.setInvestigatorTrauma('01001', { mental });

  // A row holds the title, the operation whose answer gets lost, the phone's change, the friend's
  // correction and the part of the campaign that both must show.
  test.each<[string, string, (writer: CampaignWriter) => unknown, (writer: CampaignWriter) => unknown, unknown]>([
    [
      'a note that was crossed out',
      'updateCampaignNotes',
      notes((all) => [...all, 'Late']),
      notes(() => ['~Late']),
      { campaignNotes: { sections: [{ title: 'Log', notes: ['~Late'] }] } },
    ],
    ['a corrected result', 'updateCampaignScenarioResults', result(2), result(5), { scenarioResults: [{ xp: 5 }] }],
    ['corrected experience', 'updateAvailableXp', earned(3), earned(5), { investigatorData: { availableXp: 5 } }],
    ['healed trauma', 'updateInvestigatorTrauma', hurt(2), hurt(1), { investigatorData: { mental: 1 } }],
  ])('%s', async (_, operation, enter, correct, expected) => {
    world.backend.faultFor = (name) => (name === operation ? 'lost answer' : undefined);
    void enter(phone.writer(id));
    await world.pass(2000);
    // The phone goes offline before the fault is lifted. Otherwise a repeated request could be
    // answered before the friend has corrected anything, and the case would not arise.
    phone.setOnline(false);
    world.backend.faultFor = undefined;
    void correct(friend.writer(id));
    await world.pass(5000);
    phone.setOnline(true);
    await world.pass(10_000);
    for (const device of [phone, friend]) {
      const { campaignNotes, scenarioResults, getInvestigatorData } = campaign(device) ?? {};
      // Taken out of its campaign, the method has lost its `this`, so the campaign is handed back
      // through `call`. For experience, 5 must result: the phone's 3 laid over it would show 3,
      // and counted again would give 8.
      const investigatorData = getInvestigatorData?.call(campaign(device), '01001');
      expect({ campaignNotes, scenarioResults, investigatorData }).toMatchObject(expected as object);
    }
  });
});

test('experience that does not get through is none that a friend has entered meanwhile', async () => {
  // The fault goes by the operation's name, which the friend uses too. Asking for `phone.online`
  // at the time of the request lets the friend's through once the phone is offline.
  world.backend.faultFor = (name) => (name === 'updateAvailableXp' && phone.online ? 'lost request' : undefined);
  void phone.writer(id).setXp('01001', 'availableXp', 1);
  await world.pass(10_000);
  phone.setOnline(false);
  void friend.writer(id).setXp('01001', 'availableXp', 1);
  await world.pass(5000);
  phone.setOnline(true);
  world.backend.faultFor = undefined;
  await world.pass(10_000);
  // Both entered 1 starting from nothing, so the sum is 2. Taking the friend's 1 for the phone's
  // own write having arrived would leave 1.
  expect(campaign(friend)?.getInvestigatorData('01001').availableXp).toBe(2);
});

// The scenario and step stay the same while the number changes the content, so two players' inputs
// compete for one place and can still be told apart.
test.each<[string, (by: number) => GuideInput]>([
  ['an answer', (count) => ({ type: 'count', scenario: 'a', step: 'x', count })],
  ['a note', (by) => ({ type: 'text', scenario: 'a', step: '$campaign_log#1', text: `By ${by}` })],
])('%s that was undone before it was sent takes along none that a friend has given there', async (_, answer) => {
  const answers = () =>
    [phone, friend].map((device) => device.connection?.views.guide(id.serverId)?.inputs(() => true));
  phone.setOnline(false);
  void phone.writer(id).setInput(answer(1), 1);
  void phone.writer(id).undo('a');
  void friend.writer(id).setInput(answer(2), 1);
  await world.pass(5000);
  phone.setOnline(true);
  await world.pass(10_000);
  // The phone's undo concerned only its own unsent input 1, so the friend's 2 remains on both
  // devices.
  expect(answers()).toEqual([[answer(2)], [answer(2)]]);
  phone.setOnline(false);
  // Now the phone has seen the friend's input before replacing and undoing it, so this undo does
  // remove what is there.
  void phone.writer(id).setInput(answer(3), 1);
  void phone.writer(id).undo('a');
  phone.setOnline(true);
  await world.pass(10_000);
  expect(answers()).toEqual([[], []]);
});

test('an investigator who was added and removed offline stays with a friend who has added them too', async () => {
  phone.setOnline(false);
  void phone.writer(id).addInvestigator('01002');
  void phone.writer(id).removeInvestigator('01002');
  void friend.writer(id).addInvestigator('01002');
  await world.pass(5000);
  phone.setOnline(true);
  await world.pass(10_000);
  expect([phone, friend].map((device) => campaign(device)?.investigators)).toEqual([
    ['01001', '01002'],
    ['01001', '01002'],
  ]);
  // In contrast to the removal above, the phone now knows the investigator as part of the shared
  // campaign, and the removal must reach the friend.
  void phone.writer(id).removeInvestigator('01002');
  await world.pass(5000);
  expect(campaign(friend)?.investigators).toEqual(['01001']);
});

test('a draw and a return whose answers are lost count once, and leave the friend what is on the table', async () => {
  // Reads the backend's row and not a device's view, since a write counted twice would show there.
  const bag = () => world.backend.rows('chaos_bag_result', { id: id.serverId })[0];
  world.backend.faultFor = (name) => (/DrawToken|returnChaos/.test(name) ? 'lost answer' : undefined);
  void phone.writer(id).drawToken('draw', ['skull']);
  await world.pass(5000);
  void phone.writer(id).drawToken('return', []);
  await world.pass(5000);
  expect(bag()).toMatchObject({ totalDrawn: 2, drawn: [], history: [{ tokens: ['skull'] }] });
  void phone.writer(id).drawToken('draw', ['0']);
  await world.pass(500);
  phone.setOnline(false);
  world.backend.faultFor = undefined;
  void friend.writer(id).drawToken('draw', ['0', 'bless']);
  await world.pass(5000);
  phone.setOnline(true);
  await world.pass(5000);
  // From 2, the phone's second draw and the friend's add one each, which makes 4; a repeat that
  // counted again would make 5. The friend's tokens must not give way to the phone's earlier `0`.
  expect(bag()).toMatchObject({ totalDrawn: 4, drawn: ['0', 'bless'] });
});

test('what two players seal and put into the bag in the same moment stays', async () => {
  for (const [device, icon] of [
    [phone, 'skull'],
    [friend, 'cultist'],
  ] as const) {
    const writer = device.writer(id);
    void writer.sealTokens([{ id: `${icon}_1`, icon }]);
    // Neither has seen the other's count, so 2 and 1 are additions to the same empty bag and must
    // end as 3, not as whichever came last.
    void writer.setBlessCurse(device === phone ? 2 : 1, 0);
  }
  await world.pass(10_000);
  const sealed = expect.arrayContaining([
    expect.objectContaining({ icon: 'skull' }),
    { id: 'cultist_1', icon: 'cultist' },
  ]);
  for (const device of [phone, friend]) {
    const bag = device.connection?.views.chaosBagResults(id.serverId);
    expect(bag).toMatchObject({ blessTokens: 3, sealedTokens: sealed });
  }
});

// The friend still counts 2 bless tokens when the phone has made them 5. Returning one takes the
// friend's count from 2 to 1, a difference of one, so 5 becomes 4. Curse tokens go from 2 to 1
// only where the curse token is returned as well.
test.each<[string, (writer: CampaignWriter) => unknown, object]>([
  ['all tokens are', (writer) => writer.clearTokens(1, 1), { blessTokens: 4, curseTokens: 1, drawnTokens: [] }],
  [
    'one token is',
    (writer) => writer.drawToken('return', ['curse'], { bless: 1, curse: 2 }),
    { blessTokens: 4, curseTokens: 2, drawnTokens: ['curse'] },
  ],
])('what a friend has just put into the bag stays when %s returned', async (_, returnTokens, expected) => {
  void friend.writer(id).setBlessCurse(2, 2);
  void friend.writer(id).drawToken('draw', ['bless', 'curse']);
  await world.pass(10_000);
  // With news 5000 late and only 1000 passed before the return, the friend acts on the old counts.
  world.backend.newsLag = 5000;
  void phone.writer(id).setBlessCurse(5, 2);
  await world.pass(1000);
  void returnTokens(friend.writer(id));
  await world.pass(20_000);
  for (const device of [phone, friend])
    expect(device.connection?.views.chaosBagResults(id.serverId)).toMatchObject(expected);
});

test.each<[string, (writer: CampaignWriter) => unknown]>([
  ['with all others', (writer) => writer.clearTokens(3, 0)],
  ['alone', (writer) => writer.drawToken('return', [], { bless: 3, curse: 0 })],
])('a drawn token that two players return %s leaves the bag once', async (_, returnIt) => {
  void phone.writer(id).setBlessCurse(4, 0);
  void phone.writer(id).drawToken('draw', ['bless']);
  await world.pass(10_000);
  phone.setOnline(false);
  // Both go from 4 to 3 for the same drawn token. Adding up the two differences would leave 2.
  for (const device of [phone, friend]) void returnIt(device.writer(id));
  await world.pass(5000);
  phone.setOnline(true);
  await world.pass(20_000);
  for (const device of [phone, friend])
    expect(device.connection?.views.chaosBagResults(id.serverId)).toMatchObject({ blessTokens: 3, drawnTokens: [] });
});

test('bless tokens that are counted on a page without the last news add to those of a friend', async () => {
  // These are the counts the page showed when the player began. Measured against them, the phone's
  // 0 bless tokens mean no change, so the friend's 3 stay although the phone names 0.
  const seen = { bless: 0, curse: 0 };
  void friend.writer(id).setBlessCurse(3, 0, seen);
  await world.pass(5000);
  void phone.writer(id).setBlessCurse(0, 2, seen);
  await world.pass(10_000);
  for (const device of [phone, friend]) {
    const bag = device.connection?.views.chaosBagResults(id.serverId);
    expect(bag).toMatchObject({ blessTokens: 3, curseTokens: 2 });
  }
});

test('late news takes nothing back that was sealed, counted or added since', async () => {
  world.backend.newsLag = 1500;
  for (let count = 1; count < 6; count += 1) {
    const writer = phone.writer(id);
    void writer.sealTokens(Array.from({ length: count }, (_, place) => ({ id: `${place}`, icon: 'skull' })));
    void writer.setCountAchievement('kills', count);
    void writer.addInvestigator(`0100${count + 1}`);
    // A round lasts 1800, longer than the lag of 1500, so news of its writes comes in while the
    // views are still being checked. Looking every 20 also catches a value that falls back only
    // briefly.
    for (let waited = 0; waited < 1800; waited += 20) {
      await world.pass(20);
      const views = phone.connection?.views;
      expect(views?.chaosBagResults(id.serverId)?.sealedTokens).toHaveLength(count);
      expect(views?.guide(id.serverId)?.countAchievement('kills')).toBe(count);
      expect(campaign(phone)?.investigators).toHaveLength(count + 1);
    }
  }
});

test('waiting writes go out although the entry with their order was damaged', async () => {
  phone.setOnline(false);
  void phone.writer(id).set('name', 'Kept');
  await world.pass(1000);
  // The text breaks off inside a string, so it can't be parsed. It is put there after the write
  // had time to be stored, and before the restart that reads the disk again.
  phone.disk.set('store/trackedQueries', '{"ids":["');
  await world.restart(phone);
  phone.setOnline(true);
  await world.pass(5000);
  expect(campaign(friend)?.name).toBe('Kept');
});

test('a write that a proxy always refuses goes after a few tries, and those behind it arrive', async () => {
  world.backend.statusFor = (name) => (name === 'updateCampaignNotes' ? 413 : undefined);
  void phone.writer(id).update('campaignNotes', () => ({ sections: [{ title: 'Long', notes: [] }] }));
  void phone.writer(id).set('name', 'Behind');
  await world.pass(20_000);
  expect(campaign(friend)?.name).toBe('Behind');
  // The refused change is also taken back on the phone, which would otherwise go on showing notes
  // that the backend never took.
  expect(campaign(phone)?.campaignNotes.sections).toEqual([]);
  expect(phone.failures).toEqual([expect.stringContaining('refused')]);
});

test.each([404, 429, 503])(
  'while everything is answered with %i, changes wait, and the user is told once',
  async (status) => {
    // Here the status meets every operation, whereas the test above refuses a single one. That
    // difference decides whether a change is given up or kept waiting.
    world.backend.statusFor = () => status;
    void phone.writer(id).update('campaignNotes', () => ({ sections: [{ title: 'Kept', notes: [] }] }));
    void phone.writer(id).set('archived', true);
    await world.pass(100_000);
    expect(phone.failures).toEqual([]);
    // Nothing is reported after 100,000, and a single message has come by 500,000. The changes
    // must outlast this wait and arrive once the status is lifted, without a second message.
    await world.pass(400_000);
    expect(phone.failures).toEqual([expect.stringContaining('safe on this device')]);
    world.backend.statusFor = undefined;
    await world.pass(60_000);
    expect(campaign(friend)).toMatchObject({ archived: true, campaignNotes: { sections: [{ title: 'Kept' }] } });
    expect(phone.failures).toHaveLength(1);
  },
);
