/*
 * Draws and saves one weakness for an open deck in a guided campaign, going through the real store
 * and dialog with just the card lookups mocked. Of three single-copy weaknesses, bob's deck holds
 * one and cat's story assets hold another, so the draw can give only "left". The set's own count
 * of "left" as assigned must not matter here.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Campaign } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { store } from '@/state/store/store';
import { cardsMap, makeCard, makeInvestigator } from '../../../../test/cards';
import { CampaignDrawWeaknessDialog } from './drawScreens';

const weakness = (name: string) => makeCard(name, { name, subtype_code: 'basicweakness', quantity: 1 });
const WEAKNESSES = cardsMap(['held', 'given', 'left'].map(weakness));
const ann = makeInvestigator('ann');
const bob = makeInvestigator('bob');
// Vitest hoists this call above the imports, so the factory may use the constants above only
// inside functions that run later, at render.
vi.mock('@/state/cards/playerCards', () => ({
  useDrawableWeaknesses: () => WEAKNESSES,
  useLatestDeckCards: () => [],
  usePlayerCardsFunc: () => [cardsMap([ann, bob])],
}));

test('in a guided campaign, a deck draws what its party does not hold', () => {
  const deck = (uuid: string, slots: object) => ({ uuid, local: true, investigator_code: uuid, slots }) as Deck;
  const campaign = {
    uuid: 'c',
    name: 'C',
    guided: true,
    deckIds: ['ann', 'bob'].map((uuid) => ({ uuid, local: true })),
    nonDeckInvestigators: ['ann', 'bob', 'cat'],
    investigatorData: { cat: { storyAssets: ['given'] } },
    weaknessSet: { packCodes: ['tst'], assignedCards: { left: 1 } },
  } as Partial<Campaign> as Campaign;
  // Ann's own deck holds none of the three, so what is excluded comes from the rest of the party.
  const decks = [deck('ann', { '01000': 1 }), deck('bob', { held: 1 })];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', decks, campaigns: [campaign], guides: [] });
  const saved = vi.fn();
  const openDeck = {
    id: { uuid: 'ann', local: true },
    investigator: ann,
    slots: { '01000': 1 },
    saveWeakness: saved,
    unsavedAssignedCards: [],
  };
  render(
    <Provider store={store}>
      <CampaignDrawWeaknessDialog componentId="draw" campaignId={{ campaignId: 'c' }} openDeck={openDeck} />
    </Provider>,
  );
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  press('Draw random weakness');
  press('Save to Deck');
  expect(saved).toHaveBeenCalledWith('left', true);
  // The dialog counts the saved copy at once, although the mocked save changes nothing in the
  // store.
  screen.getByText('All weaknesses have been drawn.');
});
