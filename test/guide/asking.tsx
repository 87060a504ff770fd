import { act, fireEvent, render, screen, within } from '@testing-library/react';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { StepInput } from '@/content/guides/inputTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import type { Card } from '@/model/card';
import type { LatestDeckModel } from '@/model/views';
import { InputStepComponent } from '@/screens/guide/prompts/InputStepComponent';
import { DozovozOrareAuthContext } from '@/state/account/AuthContext';
import { ScenarioStepContext } from '@/state/guide/guideContexts';
import { GameContexts } from './GameContexts';
import { GuideGame, guideOfSteps, INVESTIGATORS } from './game';

/** Puts a question on the screen, over the real engine, and presses its controls as a player would. Needs fake timers. */

export const [ANN, BOB, CID] = ['Card 01001', 'Card 01002', 'Card 60101'];

interface Setting {
  /** What has happened before, to all three investigators. */
  effects?: GuideEffect[];
  /** And what to single ones of them, as "$input_value". */
  own?: Record<string, GuideEffect[]>;
  /** Questions that follow. */
  next?: StepInput[];
  options?: Partial<GuideGame['options']>;
  linked?: GuideGame;
  decks?: () => Record<string, LatestDeckModel>;
  /** Of these players the device has the cards; without it, of all. */
  known?: () => Card[];
  userId?: string;
}

/** The question has the id "q", those that follow "q1" and so on. */
export async function ask(input: StepInput, setting: Setting = {}) {
  const { effects = [], own = {}, next = [], options, linked, decks, known, userId } = setting;
  const choices = Object.entries(own).map(([id, effects]) => ({ id, effects }));
  const questions = [input, ...next].map(
    (one, i): GuideStep => ({ id: `q${i || ''}`, type: 'input', text: 'Well?', input: one }),
  );
  const steps: GuideStep[] = [
    { id: 'who', type: 'input', input: { type: 'scenario_investigators' } },
    { id: 'before', effects },
    { id: 'own', type: 'input', input: { type: 'investigator_choice', choices } },
    ...questions,
  ];
  const game = new GuideGame({ guide: guideOfSteps({ a: steps }), ...options });
  game.linked = linked;
  const playing = game.options.investigators ?? INVESTIGATORS;
  game.state().startScenario('$campaign_setup');
  game.state().startScenario('a');
  game.at('a').setStringChoices('who', Object.fromEntries(playing.map(({ code }) => [code, ['chosen']])));
  game.at('a').setStringChoices('own', Object.fromEntries(choices.map(({ id }) => [id, [id]])));

  const auth = { userId, loading: false, vodarozEr: false };
  const draw = () => (
    <DozovozOrareAuthContext value={auth}>
      <GameContexts game={game} scenarioId="a" latestDecks={decks?.()}>
        {(scenario) =>
          scenario.steps.map(({ step, campaignLog }) =>
            step.type === 'input' && step.id !== 'who' && step.id !== 'own' ? (
              <ScenarioStepContext key={step.id} value={{ campaignLog, scenarioInvestigators: known?.() ?? playing }}>
                <InputStepComponent step={step} componentId="screen" />
              </ScenarioStepContext>
            ) : null,
          )
        }
      </GameContexts>
    </DozovozOrareAuthContext>
  );
  render(draw());
  await pass(1000);
  return { game, answers: () => game.at('a'), log: () => game.scenario('a').latestCampaignLog };
}

export const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

type Name = string | RegExp;

export const control = (name: Name, role = 'button', inside?: HTMLElement) =>
  (inside ? within(inside) : screen).getByRole(role, { name });

/** Waits long enough afterwards for the next press to count as a new one. */
export async function press(name: Name, role = 'button', inside?: HTMLElement) {
  fireEvent.click(control(name, role, inside));
  await pass(1100);
}

/** Presses the plus of a counter so often, or its minus. */
export async function count(name: Name, by: number, inside?: HTMLElement) {
  for (let i = 0; i < Math.abs(by); i++) await press(by > 0 ? '+' : '−', 'button', control(name, 'spinbutton', inside));
}

export const isOff = (element: HTMLElement | null) => !element || element.getAttribute('aria-disabled') === 'true';

/** What the open question's last button says; in brackets while it can't be pressed. */
export function submitText(): string {
  const button = within(screen.getByTestId('open-question')).getAllByRole('button').at(-1) ?? null;
  const text = button?.getAttribute('aria-label');
  return isOff(button) ? `(${text})` : `${text}`;
}
