/*
 * Plays the add weakness step through its rendered buttons, against a real game state and a pool
 * of two cards. The show helper builds the contexts that the component reads and returns press,
 * which clicks and renders again, and recorded, which reads the stored answer. With one copy each
 * of a Madness and an Injury, the tests can exhaust the pool or a trait within two draws, so
 * random results stay predictable.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { AddWeaknessEffect } from '@/content/guides/effectTypes';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import { CampaignGuideContext, ScenarioGuideContext, ScenarioStepContext } from '@/state/guide/guideContexts';
import { store } from '@/state/store/store';
import { makeCard } from '../../../../../test/cards';
import { GuideGame, INVESTIGATORS, logAfter, smallGuide } from '../../../../../test/guide/game';
import { AddWeaknessEffectComponent } from './AddWeaknessEffectComponent';

/**
 * Expects a single trait that ends in a full stop: 'Madness.' loses its last character and becomes
 * '#madness#' in the normalized field.
 */
const weakness = (code: string, real_traits: string) =>
  makeCard(code, {
    real_traits,
    traits: real_traits,
    traits_normalized: `#${real_traits.slice(0, -1).toLowerCase()}#`,
    real_text: 'Peril.',
    quantity: 1,
    subtype_code: 'basicweakness',
  });
const CARDS = { a: weakness('a', 'Madness.'), b: weakness('b', 'Injury.') };
// Vitest moves these mocks above the imports. CARDS is read only when the hook is called during a
// render, by which time it has been set.
vi.mock('@/state/cards/playerCards', () => ({ useWeaknessCards: () => CARDS }));
vi.mock('@/state/cards/cardQueries', () => ({ useCardsFromQuery: () => [Object.values(CARDS), false] }));

const investigators = INVESTIGATORS.slice(0, 1);
const code = investigators[0]?.code ?? '';

function show(fields: Partial<AddWeaknessEffect>, numberInput?: number[]) {
  const game = new GuideGame({ guide: smallGuide });
  // Builds a new helper from the current game state at each call, so neither the page nor recorded
  // works on stale answers.
  const answers = () => new ScenarioStateHelper('s', game.state());
  const campaign = {
    campaignInvestigators: investigators,
    latestDecks: {},
    weaknessSet: { packCodes: ['tst'], assignedCards: {} },
  };
  const page = () => (
    <Provider store={store}>
      <CampaignGuideContext value={campaign}>
        <ScenarioGuideContext value={{ scenarioState: answers() }}>
          <ScenarioStepContext value={{ campaignLog: logAfter(), scenarioInvestigators: investigators }}>
            <AddWeaknessEffectComponent
              id="w"
              effect={{ type: 'add_weakness', investigator: 'all', ...fields }}
              numberInput={numberInput}
              forInvestigators={(draw) => draw(investigators)}
            />
          </ScenarioStepContext>
        </ScenarioGuideContext>
      </CampaignGuideContext>
    </Provider>
  );
  const { rerender } = render(page());
  const press = (name: string | RegExp, role = 'button') => {
    // Takes the last match, as several buttons can share a name: with two empty slots, the first
    // press fills the second slot and the next press fills the first.
    fireEvent.click(screen.getAllByRole(role, { name }).at(-1) as Element);
    // Nothing here subscribes to the game, so the page has to be rendered again with fresh answers
    // for a press to show.
    rerender(page());
  };
  return { press, recorded: () => answers().stringChoices('w_weakness') };
}

test('each weakness of a counted draw is another copy, and all are needed to go on', () => {
  const { press, recorded } = show({ count: '$input_value' }, [2]);
  press(/Draw random weakness/);
  expect(screen.getByRole('button', { name: 'Continue' }).getAttribute('aria-disabled')).toBe('true');
  press(/Draw random weakness/);
  // Both copies are dealt by now, so drawing again for the slot that holds a finds nothing and
  // must leave it as it was.
  press(/Card a/);
  screen.getByText('All weaknesses have been assigned.');
  press('Okay');
  fireEvent.click(screen.getByText('Continue'));
  // Either card may have landed in either slot, hence the sort.
  expect(recorded()?.[code]?.sort()).toEqual(['a', 'b']);
});

test('a trait may run out before the weaknesses do', () => {
  const { press } = show({ count: '$input_value', weakness_traits: ['Injury'] }, [2]);
  // This takes b, the only Injury. The next press finds none, though a is still in the pool, which
  // is why the message speaks of traits.
  press(/Draw random weakness/);
  press(/Draw random weakness/);
  screen.getByText('No other weakness has these traits.');
});

test('the app draws among the traits that the players select', () => {
  const { press, recorded } = show({ select_traits: true });
  press('Yes');
  press('Edit selection');
  press('Injury', 'checkbox');
  press('Close');
  press('Continue');
  press(/Draw random weakness/);
  press('Continue');
  expect(recorded()).toEqual({ [code]: ['b'] });
});

test('a weakness that is named by hand has to be one of the traits asked for', () => {
  const { press, recorded } = show({ choose_only: true, weakness_traits: ['Madness'] });
  // Nothing has been named yet, so this press must not record an answer.
  press('Choose an option');
  expect(recorded()).toBeUndefined();
  press(/Choose weakness/);
  expect(screen.queryByText('Card b')).toBeNull();
  press('Card a', 'radio');
  press('Continue');
  expect(recorded()).toEqual({ [code]: ['a'] });
});
