/*
 * Plays the two deck steps through their rendered screens and checks the recorded answers, the
 * campaign log and the decks in the store. Most tests put a deck for the first investigator into
 * the store with annsDeck, open a step with ask along with the story effects before it, and then
 * press the buttons of a row. The store and the mocked card reader are shared, so a test that
 * changes what the reader returns has to set it before the step reads cards. Opening a step a
 * second time after cleanup stands for a campaign that was undone while its decks kept their
 * changes.
 */
import { act, cleanup, screen, within } from '@testing-library/react';
import type { GuideEffect } from '@/content/guides/effectTypes';
import { inDeckId } from '@/guide/stepIds';
import type { Card } from '@/model/card';
import { type Deck, getDeckId } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { cardDatabase } from '@/state/cards/database';
import { deckActions } from '@/state/decks/deckActions';
import { store } from '@/state/store/store';
import type { ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { makeCard } from '../../../../../test/cards';
import { ANN, ask, BOB, control, count, isOff, pass, press } from '../../../../../test/guide/asking';
import { INVESTIGATORS } from '../../../../../test/guide/game';

/**
 * The encounter code makes idol and dog story cards, while flare is an ordinary player card. Only
 * flare and idol carry the exile mark, which decides who gets an exile switch without a detour.
 */
const CARDS = {
  flare: makeCard('flare', { exile: true }),
  idol: makeCard('idol', { exile: true, encounter_code: 'rats' }),
  dog: makeCard('dog', { encounter_code: 'rats' }),
};

beforeAll(() => {
  vi.spyOn(cardDatabase().playerCards, 'getPlayerCards').mockResolvedValue(CARDS);
  // Timers fire only when the clock is moved, so waits such as the one before a read error take no
  // real time.
  vi.useFakeTimers();
});

const earn: GuideEffect = { type: 'earn_xp', investigator: 'all', bonus: 3 };
const gain = (card: string): GuideEffect => ({
  type: 'add_card',
  investigator: '$fixed_investigator',
  fixed_investigator: '01001',
  card,
});
const rowOf = (name: string) => control(name, 'group');
const stored = (uuid = '') => store.getState().decks.all[uuid];

/**
 * Only the slots of the change reach the stored deck. The other changes go into the model that the
 * campaign is given, so the store and the campaign can differ on purpose.
 */
async function annsDeck(change: Partial<Deck> = {}, owner?: string) {
  const made = await store.dispatch(
    deckActions.saveNewDeck({ name: 'Mine', investigatorCode: '01001', slots: change.slots ?? { flare: 2 } }),
  );
  const deck = { ...made, ...change } as Deck;
  const model = { id: getDeckId(deck), deck, investigator: '01001', owner: owner && { id: owner } } as LatestDeckModel;
  return { uuid: getDeckId(made).uuid, decks: () => ({ '01001': model }) };
}

// The first step is passed without saving, so the 3 experience and the dog stay due. The save in
// the second step must bring both.
test('what a deck was left without comes with its next upgrade', async () => {
  const { decks } = await annsDeck();
  const { answers } = await ask(
    { type: 'upgrade_decks' },
    { effects: [earn, gain('dog')], next: [{ type: 'upgrade_decks' }], decks },
  );
  await press('Continue');
  await press('Proceed anyway');
  expect(answers().decision('q')).toBe(true);
  // The finished step is still on screen and has a row of the same name, so the search is limited
  // to the open question.
  await press('Save', 'button', control(ANN, 'group', screen.getByTestId('open-question')));
  // A link to a previous deck exists only on an upgraded version, which finds the new deck without
  // knowing its id.
  const saved = Object.values(store.getState().decks.all).find(({ previousDeckId }) => previousDeckId);
  expect(saved).toMatchObject({ xp: 3, slots: { dog: 1 } });
});

test('without a deck only adjustments are saved, and leaving them unsaved is asked about', async () => {
  const { answers, log } = await ask({ type: 'upgrade_decks' }, { effects: [earn] });
  // With no deck and no adjustment there is nothing to record, so the button is there but off.
  expect(isOff(control('Save', 'button', rowOf(BOB)))).toBe(true);
  await count('Earned XP:', 2, rowOf(BOB));
  await press('Continue');
  await press('Cancel');
  expect(answers().decision('q')).toBeUndefined();
  await press('Save', 'button', rowOf(BOB));
  // Only the adjustment of 2 is recorded, not the 3 earned, and no deck goes with it.
  expect(answers().numberAndDeckChoices('q#01002')).toEqual([
    { xp: [2], physical: [0], mental: [0] },
    undefined,
    undefined,
  ]);
  await press('Continue');
  // Each investigator earned 3; the second one's adjustment of 2 makes 5.
  expect([log().totalXp('01001'), log().totalXp('01002')]).toEqual([3, 5]);
});

test('a deck whose investigator the device doesn’t know yet is not taken for saved', async () => {
  const { decks } = await annsDeck();
  // The investigator is unknown here, so there may be no row to save. The question on leaving must
  // still name the deck, or its changes would be lost without a word.
  const { answers } = await ask({ type: 'upgrade_decks' }, { effects: [earn], decks, known: () => [] });
  await press('Continue');
  expect(screen.getByText(/brought: Mine Missing card #01001/)).toBeTruthy();
  expect(answers().decision('q')).toBeUndefined();
  await press('Proceed anyway');
  expect(answers().decision('q')).toBe(true);
});

test('an upgrade brings experience, story cards and exiles into the next version', async () => {
  // the campaign goes on showing the version before, as it does until its backend has the next one
  const { decks } = await annsDeck({ meta: { 'campaign_a-campai': JSON.stringify({ of: '', taken: {} }) } });
  const { answers, log } = await ask({ type: 'upgrade_decks' }, { effects: [earn, gain('dog'), gain('idol')], decks });
  await press('Continue');
  expect(screen.getByText(/Card 01001: 3 XP/)).toBeTruthy();
  await press('Cancel');
  await count('Mental', 1, rowOf(ANN));
  await press('Card idol', 'switch');
  // The deck holds two copies and there can be several switches of this name. Turning on the first
  // exiles one copy.
  screen.getAllByRole('switch', { name: 'Card flare' })[0]?.click();
  await count('Earned XP:', 1, rowOf(ANN));
  await press('Save', 'button', rowOf(ANN));

  const choices = answers().numberChoices('q#01001');
  const deckId = answers().deckOf('q#01001');
  // The idol, a story card, is recorded under its bare code, while the deck's own flare gets the
  // exile prefix. The numbers are the adjustments alone.
  expect(choices).toEqual({ xp: [1], physical: [0], mental: [1], idol: [1], 'exile#flare': [1] });
  // The 3 earned and the 1 added make 4, and both kinds of exile end up in one string.
  expect(stored(deckId?.uuid)).toMatchObject({ xp: 4, exile_string: 'flare,idol' });
  // One of two flares is left, the dog has come in, and the idol never enters because it was
  // exiled in the same save.
  expect(stored(deckId?.uuid)?.slots).toEqual({ flare: 1, dog: 1 });
  expect(control('Saved')).toBeTruthy();
  expect(control('View deck')).toBeTruthy();
  await press('Continue');
  // The exile reaches the campaign log too: the idol is no longer among the story assets.
  expect(log().traumaAndCardData('01001')).toMatchObject({ mental: 1, storyAssets: ['dog'] });
});

test('experience that a deck keeps after an undo is named, and isn’t brought again', async () => {
  const { uuid, decks } = await annsDeck();
  const question = { effects: [earn] };
  await ask({ type: 'upgrade_decks' }, { ...question, decks });
  expect(screen.queryByText(/In the deck already/)).toBeNull();
  await press('Save', 'button', rowOf(ANN));
  cleanup();

  // Follows the link from the first version on each call, so that it shows the store as it is
  // after the latest save.
  const upgraded = () => stored(stored(uuid)?.nextDeckId?.uuid) as Deck;
  // The campaign now shows the upgraded version, while the new game has no answers, just as after
  // an undo.
  const model = { ...decks()['01001'], deck: upgraded() };
  await ask({ type: 'upgrade_decks' }, { ...question, decks: () => ({ '01001': model }) });
  expect(within(rowOf(ANN)).getByText('In the deck already: 3')).toBeTruthy();
  expect(within(rowOf(BOB)).queryByText(/In the deck already/)).toBeNull();
  await press('Save', 'button', rowOf(ANN));
  // Without counting what the deck already had, the second save would bring it to 6.
  expect(upgraded()).toMatchObject({ xp: 3, xp_adjustment: 0 });
});

// In the first case the deck was saved with 6 and should have 3, so the experience stays at 6 and
// an adjustment of -3 corrects it. In the second only the dog is still due and the experience must
// not change.
test.each([
  ['the result', [earn, earn], [earn], { xp: 6, xp_adjustment: -3 }],
  ['who takes a card', [earn], [earn, gain('dog')], { xp: 3, slots: { flare: 2, dog: 1 } }],
])('a deck that was saved while %s was corrected can be saved again', async (_, before, after, right) => {
  const { uuid, decks } = await annsDeck();
  await ask({ type: 'upgrade_decks' }, { effects: before, decks });
  await press('Save', 'button', rowOf(ANN));
  cleanup();

  const upgraded = () => stored(stored(uuid)?.nextDeckId?.uuid) as Deck;
  const model = { ...decks()['01001'], deck: upgraded() };
  const { answers } = await ask({ type: 'upgrade_decks' }, { effects: after, decks: () => ({ '01001': model }) });
  const choices = { xp: [0], physical: [0], mental: [0] };
  // Records the earlier save by hand: the row's own answer without a deck, the one under the
  // derived id with the upgraded deck. Together they leave the row open for another save.
  for (const id of ['q#01001', inDeckId('q#01001')])
    await act(async () => void answers().setNumberChoices(id, choices, id === 'q#01001' ? undefined : upgraded()));
  await press('Save', 'button', rowOf(ANN));
  expect(upgraded()).toMatchObject(right);
});

test('another player’s deck is left for them to change', async () => {
  const { decks } = await annsDeck({}, 'other');
  const before = store.getState().decks;
  const { answers } = await ask({ type: 'upgrade_decks' }, { effects: [earn, gain('dog')], decks, userId: 'me' });
  await press('Save', 'button', rowOf(ANN));
  expect(answers().numberAndDeckChoices('q#01001')).toEqual([
    { xp: [0], physical: [0], mental: [0] },
    undefined,
    undefined,
  ]);
  // Compares by identity, so even a write that changed no values would fail here.
  expect(store.getState().decks).toBe(before);
  expect(screen.getByText(/The owner of this deck can apply/)).toBeTruthy();
});

test('"Save" comes with the cards above it, which would push it away from a finger', async () => {
  const { decks } = await annsDeck();
  const read = vi.mocked(cardDatabase().playerCards.getPlayerCards);
  // the campaign was synced before the cards were downloaded
  const known: Card[] = [];
  // The first read finds no cards, so the step opens with neither investigators nor story cards
  // known.
  read.mockResolvedValue({});
  const { game } = await ask({ type: 'upgrade_decks' }, { effects: [gain('dog')], decks, known: () => known });
  let arrive = () => {};
  // The promise runs its function at once, so arrive is the real resolver from here on and the
  // read stays open until the test calls it.
  read.mockReturnValue(
    new Promise((done) => {
      arrive = () => done(CARDS);
    }),
  );
  // Fills the same array that the known function returns; the change call below makes the screen
  // look at it again.
  known.push(...INVESTIGATORS);
  await act(async () => game.onChange?.());
  // The investigators are known by now, but the dog's card is still being read. A button shown
  // here would move down once the card appears above it.
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  arrive();
  await pass(100);
  expect(control('Save', 'button', rowOf(ANN))).toBeTruthy();
});

test('decks whose cards can’t be read say so, and are there after another try', async () => {
  const { decks } = await annsDeck();
  const read = vi.mocked(cardDatabase().playerCards.getPlayerCards).mockRejectedValue(new Error('disk'));
  // The failing read is expected, so its messages are kept out of the test output.
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  await ask({ type: 'save_decks' }, { effects: [gain('dog')], decks });
  // Moves the clock on far enough for the step to stop waiting and show its message.
  await pass(6000);
  expect(screen.getByRole('alert').textContent).toMatch(/can't be read/);
  read.mockResolvedValue(CARDS);
  await press('Try again');
  expect(control('Save', 'button', rowOf(ANN))).toBeTruthy();
});

test('a save changes the deck in place', async () => {
  const { uuid, decks } = await annsDeck();
  const { answers } = await ask({ type: 'save_decks', adjust_xp: true }, { effects: [earn, gain('dog')], decks });
  await press('Save', 'button', rowOf(ANN));
  expect(answers().deckOf('q#01001')?.uuid).toBe(uuid);
  // The same deck id stays, and the experience goes into the adjustment because no new version is
  // made to hold it.
  expect(stored(uuid)).toMatchObject({ xp_adjustment: 3, slots: { flare: 2, dog: 1 } });
});

test('a deck of the website, which knows no fan-made cards, is not written for one', async () => {
  const { decks } = await annsDeck({ local: false, id: 7, user_id: 1 } as Partial<Deck>);
  const { answers } = await ask({ type: 'save_decks' }, { effects: [gain('zfan')], decks });
  // Set up like the deck in the next test, where saving is blocked. Here the only card can't be
  // written to the website, so the save goes through and records the deck all the same.
  await press('Save');
  expect(answers().deckOf('q#01001')).toMatchObject({ id: 7 });
});

test('a deck of the website waits for a sign-in there', async () => {
  const { decks } = await annsDeck({ local: false, id: 7, user_id: 1 } as Partial<Deck>);
  await ask({ type: 'save_decks' }, { effects: [gain('dog')], decks });
  expect(screen.getByText(/you are not currently logged in/)).toBeTruthy();
  // The dog is a card that has to be written, so this time the missing sign-in turns the button
  // off.
  expect(control('Save').ariaDisabled).toBe('true');
});

test('a card that the story lets go is picked on a screen of its own, and listed with the exiles', async () => {
  const { decks } = await annsDeck({ slots: { dog: 2 } });
  const push = vi.spyOn(shell, 'push').mockImplementation(() => '');
  const { answers } = await ask({ type: 'upgrade_decks', exile: true }, { decks });
  // The dog has no exile mark, so it isn't offered until it has been picked on the other screen.
  expect(screen.queryByText('Card dog')).toBeNull();
  await press('Exile other cards');
  // The third argument of the mocked push holds the props of the opened screen. Calling its
  // callback does what picking a card there would do.
  const opened = push.mock.lastCall?.[2] as ScreenProps['Guide.ExileSelector'];
  act(() => opened.onExileCountChange(CARDS.dog, 1));
  await pass(100);
  expect(screen.getAllByText('Card dog')).toHaveLength(1);
  await press('Save', 'button', rowOf(ANN));
  // Still listed exactly once after the save, when the deck itself has one copy fewer: 2 less the
  // 1 exiled.
  expect(screen.getAllByText('Card dog')).toHaveLength(1);
  expect(stored(answers().deckOf('q#01001')?.uuid)?.slots).toEqual({ dog: 1 });
});
