/*
 * Drives the player's queue over an in-memory sound device and checks what listeners would hear
 * and see. Queues are written as strings of one-letter tracks, so a queue with its active track,
 * and the order in which recordings were started, can be compared as short texts. The tests play
 * the device's part by calling its `events`, such as `ended` or `failed`. All players here share
 * the one `speaker`.
 */
import { openSound, speaker } from '@/platform/sound.memory';
import { activeTrack, NarrationPlayer } from './player';
import { narrationTracks } from './tracks';

const items = (ids: string, lang = 'de') =>
  [...ids].map((id) => ({ id, name: id, lang, campaignCode: 'c', campaignName: 'C', scenarioName: 'S' }));
/**
 * A timer fires after the promise callbacks already waiting, so a token read or set-up has gone
 * through by then.
 */
const settled = () => new Promise((done) => setTimeout(done));
/**
 * A letter that comes twice in a row was started again, as in "BB".
 */
const heard = () => speaker.started.map(({ title }) => title).join('');

/** The queue with the active track in brackets, and the state. */
function shown(player: NarrationPlayer) {
  const { queue, index, state } = player.getState();
  return `${queue.map(({ narrationId: id }, at) => (at === index ? `[${id}]` : id)).join('')} ${state}`;
}

/**
 * Pressing play merely begins the set-up, which starts the track once the device is open; hence
 * the wait before returning.
 */
async function playing(ids: string, id: string, open = openSound) {
  const player = new NarrationPlayer(open, async () => 'token');
  await player.setNarrationQueue(items(ids));
  player.playNarrationTrack(id);
  await settled();
  return player;
}

// Without this, `heard` would still list the titles of earlier tests.
beforeEach(() => Object.assign(speaker, { started: [], status: undefined }));

// The active track is matched by content, first at its old index, then anywhere. With C playing in
// ABC, the list XABC has B at index 2, so the search finds C at 3. The same letter in another
// language has another address, so it counts as gone.
test.each([
  ['ABC', 'B', items('ABDC'), 'A[B]DC playing'],
  ['AXB', 'A', items('ABE'), '[A]BE playing'],
  ['ABC', 'C', items('XABC'), 'XAB[C] playing'],
  ['ABC', 'B', items('AC'), '[A]C ready'],
  ['ABC', 'B', items('ABC', 'ru'), '[A]BC ready'],
  ['AB', 'B', [], ' ready'],
])('a new list for %s with %s playing (%#)', async (before, id, list, after) => {
  const player = await playing(before, id);
  player.seekTo(30);
  await player.setNarrationQueue(list);
  expect(shown(player)).toBe(after);
  expect(heard()).toBe(id);
  expect(speaker.status?.position).toBe(after.endsWith('playing') ? 30 : undefined);
});

// In ABA the second A plays at index 2. The new list has an A there too, so the index stays; a
// plain search would fall back to 0 and B would follow instead of C.
test('each track is followed by the next, also when a narration comes twice, and the last by silence', async () => {
  const player = await playing('ABA', 'A');
  speaker.events?.ended();
  speaker.events?.ended();
  await player.setNarrationQueue(items('ABAC'));
  speaker.events?.ended();
  speaker.events?.ended();
  expect([heard(), shown(player)]).toEqual(['ABAC', 'ABA[C] ready']);
});

test('skipping keeps playing or silent; going back on the first track starts it over', async () => {
  const player = await playing('ABC', 'B');
  player.previousTrack();
  player.seekTo(14);
  player.replay();
  expect(speaker.status?.position).toBe(4);
  player.replay();
  expect(speaker.status?.position).toBe(0);
  player.seekTo(50);
  player.previousTrack();
  expect(speaker.status?.position).toBe(0);
  player.playOrPause();
  player.nextTrack();
  player.playNarrationTrack('unknown');
  expect([heard(), shown(player)]).toEqual(['BA', 'A[B]C ready']);
});

// The first press starts a second set-up, and B joins it by changing the index before the device
// opens. So `open` is called twice in all, and A is never heard.
test('a failed set-up and a failed recording are tried again by the next press', async () => {
  const open = vi.fn(openSound).mockRejectedValueOnce(new Error('busy'));
  const player = await playing('AB', 'A', open);
  expect(shown(player)).toBe('[A]B failed');
  // two presses during one set-up
  player.playOrPause();
  player.playNarrationTrack('B');
  await settled();
  speaker.events?.failed('offline');
  expect(shown(player)).toBe('A[B] failed');
  player.playOrPause();
  expect([open.mock.calls.length, heard(), shown(player)]).toEqual([2, 'BB', 'A[B] playing']);
});

// B needs no token and overtakes the list that waits for one. The reset then outdates C's list and
// leaves the state "ready", so the finished set-up starts nothing.
test('what waits for the token or the set-up loses against a newer list and against a reset', async () => {
  const player = new NarrationPlayer(openSound, () => settled().then(() => 'token'));
  await Promise.all([player.setNarrationQueue(items('A', 'mrl')), player.setNarrationQueue(items('B'))]);
  expect(activeTrack(player.getState())?.title).toBe('B');
  const late = player.setNarrationQueue(items('C', 'mrl'));
  player.playOrPause();
  player.reset();
  await late;
  expect([heard(), shown(player)]).toEqual(['', ' ready']);
});

// The token goes out with the provider's recordings and no others; comparing path names keeps the
// test independent of the configured sites.
test.each([
  ['de', 't', [['/audio/de/A.mp3', undefined, 'Murmurel']]],
  ['ru', null, [['/audio/ru/A.mp3', undefined, 'Мурмурель']]],
  ['mrl', 't', [['/api/scene/A/listen', { Authorization: 'Bearer t' }, 'Murmurel']]],
  ['mrl', null, []],
])('the track of language %s with the token %s', (lang, token, expected) => {
  const tracks = narrationTracks(items('A', lang), token);
  expect(tracks.map(({ url, headers, artist }) => [new URL(url).pathname, headers, artist])).toEqual(expected);
});
