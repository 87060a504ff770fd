import type { Locator, Page } from 'playwright-core';

/** A guided campaign as the store keeps it, and a player's moves in it. */

const DATE = '2026-01-01T00:00:00.000Z';
const deck = (name: string, investigator_code: string, slots: object) => ({
  name,
  investigator_code,
  slots: { '01000': 1, ...slots },
  version: '1.0',
  date_creation: DATE,
  date_update: DATE,
});

/** The second one holds a card that can be exiled. */
export const DECKS = {
  watch: deck('Lantern Watch', '01001', { '01006': 1, '01016': 2 }),
  strays: deck('Strays', '01005', { '01080': 2 }),
};

/** The answer to the setup's question that leaves both decks as they are. */
export const NOBODY_DRAWS = ['Who still has to draw', 'Tessa Varn', 'Pim Arlow'] as const;

export const guidedCampaign = (name: string, cycleCode: string) => ({
  name,
  cycleCode,
  guided: true,
  deckIds: Object.keys(DECKS).map((uuid) => ({ uuid, local: true })),
  nonDeckInvestigators: Object.values(DECKS).map(({ investigator_code }) => investigator_code),
  weaknessSet: { packCodes: ['core'], assignedCards: {} },
  lastUpdated: DATE,
});

export function guidePlayer(page: Page) {
  // screens beneath the one in front keep their texts
  const text = (words: string | RegExp) => page.getByText(words).filter({ visible: true }).last();
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const question = page.getByTestId('open-question').last();
  /** For the buttons of the scenario carousel: a click that meets the shield is tried again with scrolling, which turns it. */
  async function pressInCarousel(target: Locator) {
    await target.waitFor();
    await page.getByTestId('double-tap-shield').first().waitFor({ state: 'detached' });
    await target.click();
  }
  return {
    text,
    button,
    question,
    pressInCarousel,
    /** Waits for the question with these words, presses the lines named and goes on. */
    async answer(asked: string, ...lines: (string | RegExp)[]) {
      await text(asked).waitFor();
      for (const line of lines) await question.getByText(line).last().click();
      await question.getByRole('button', { name: 'Continue' }).click();
    },
    /** Starts the scenario that the campaign's page offers, which must be this one. */
    async start(name: string) {
      const heading = page.getByRole('heading', { name, exact: true });
      await pressInCarousel(page.locator('div', { has: heading }).getByRole('button', { name: 'Start', exact: true }));
    },
    /** Goes back into the scenario under way. */
    resume: () => pressInCarousel(button('Continue')),
  };
}
