/*
 * Renders campaign components against the real store and a signed-in user 'me', then checks what
 * that user is shown and may do. The cases cover the trauma limits, the rights over a deck, names
 * for cards that the database lacks, and deleting as against leaving a shared campaign. `Trauma`
 * and `Delete` are small hosts, needed because the dialogs come from hooks and something has to
 * draw them.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Button } from 'react-native';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import type { TraumaAndCardData } from '@/model/campaign';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import type { LatestDeckModel } from '@/model/views';
import { type Auth, DozovozOrareAuthContext } from '@/state/account/AuthContext';
import { campaignActions } from '@/state/campaigns/campaignActions';
import * as cardQueries from '@/state/cards/cardQueries';
import { store } from '@/state/store/store';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { shell } from '@/ui/navigation/shell';
import { makeInvestigator } from '../../../test/cards';
import { DeleteCampaignButton } from './DeleteCampaignButton';
import { InvestigatorCampaignRow } from './InvestigatorCampaignRow';
import { useTraumaDialog } from './useTraumaDialog';

// Puts back the spied functions, so that a mocked query or `pop` does not leak into the next test.
afterEach(() => {
  vi.restoreAllMocks();
});

const show = (node: ReactNode) =>
  render(
    <Provider store={store}>
      <DozovozOrareAuthContext value={{ userId: 'me', loading: false, vodarozEr: false } as Auth}>
        {node}
      </DozovozOrareAuthContext>
    </Provider>,
  );
/**
 * Takes the last match because a text can occur twice, and the hosts here draw their dialog after
 * the button that opens it.
 */
const press = (text: string) => fireEvent.click(screen.getAllByText(text).at(-1) as HTMLElement);
const investigator = makeInvestigator('inv', { firstName: 'Ida', health: 8, sanity: 6 });
/**
 * The server id is what makes this a shared campaign.
 */
const campaignId = { campaignId: 'shared', serverId: 7 };

function Trauma({ trauma }: { trauma: TraumaAndCardData }) {
  const { traumaDialog, showTraumaDialog } = useTraumaDialog(() => {});
  return (
    <>
      <Button title="open" onPress={() => showTraumaDialog(investigator, trauma)} />
      {traumaDialog}
    </>
  );
}

// The investigator has health 8 and sanity 6, and a switch locks once trauma reaches the limit.
// Physical 7 is under 8 and stays free, yet locks with the story asset, which lowers health;
// mental 6 would reach the limit, yet stays free with the asset, which raises sanity.
test.each([
  [{ physical: 7 }, 'Killed', false],
  [{ physical: 8 }, 'Killed', true],
  [{ physical: 7, storyAssets: [BODY_OF_A_YITHIAN] }, 'Killed', true],
  [{ mental: 6, storyAssets: [BODY_OF_A_YITHIAN] }, 'Insane', false],
  [{ mental: 7 }, 'Insane', true],
])('with %j, "%s" is on and locked: %s', async (trauma, label, locked) => {
  show(<Trauma trauma={trauma} />);
  press('open');
  const control = await screen.findByLabelText(label);
  expect(control.getAttribute('aria-checked')).toBe(`${locked}`);
  expect(control.getAttribute('aria-disabled') === 'true').toBe(locked);
});

test.each([
  ['me', true],
  ['another', false],
])('a deck owned by %s can be upgraded and removed: %s', (id, offered) => {
  // With 5 experience on the deck and `spentXp` 0, the row reads "0 of 5 spent".
  const deck = { id: { uuid: 'd', local: true }, deck: { xp: 5 }, owner: { id, handle: 'Jo' } } as LatestDeckModel;
  const numbers = { spentXp: 0, totalXp: 0, unspentXp: 0 };
  show(
    <InvestigatorCampaignRow
      removeInvestigator={() => {}}
      {...{ investigator, deck, ...numbers }}
      componentId="screen"
      campaign={{ id: campaignId }}
      traumaAndCardData={{}}
      badge="deck"
      showDeckUpgrade={() => {}}
    />,
  );
  // These show for either owner; only the two actions below depend on whose deck it is.
  for (const text of ['Jo', '0 of 5 spent', 'View deck']) screen.getByText(text);
  for (const text of ['Upgrade Deck', 'Remove deck']) expect(!!screen.queryByText(text)).toBe(offered);
});

test('a story card that the database lacks has the name that the guide knows, or else its number', async () => {
  // No card and not loading: the query has finished without a find, so the row must fall back.
  vi.spyOn(cardQueries, 'useSingleCard').mockReturnValue([undefined, false]);
  show(
    <InvestigatorCampaignRow
      {...{ investigator, spentXp: 0, totalXp: 0, unspentXp: 0 }}
      componentId="screen"
      campaign={{ id: campaignId }}
      campaignGuide={{ card: (code) => (code === 'lamp' ? { code, name: 'The Green Lamp' } : undefined) }}
      traumaAndCardData={{ storyAssets: ['lamp', '99999'] }}
      badge="deck"
    />,
  );
  await screen.findByText('The Green Lamp');
  // The guide returns undefined for '99999', which leaves the text with the number.
  screen.getByText(/^Missing card #99999/);
});

function Delete({ owner }: { owner: string }) {
  const [dialog, showAlert] = useAlertDialog();
  const campaign = { name: 'Friday', archived: false, owner_id: owner };
  return (
    <>
      <DeleteCampaignButton componentId="screen" {...{ campaignId, campaign, showAlert }} />
      {dialog}
    </>
  );
}

test('the screen of a shared campaign closes only once it is deleted', async () => {
  const pop = vi.spyOn(shell, 'pop').mockImplementation(() => {});
  // The first attempt rejects and the second resolves, so one test covers both outcomes.
  vi.spyOn(campaignActions, 'deleteCampaign')
    .mockReturnValueOnce(() => Promise.reject(new Error('You are offline')))
    .mockReturnValueOnce(() => Promise.resolve());
  show(<Delete owner="me" />);
  press('Delete campaign');
  press('Delete');
  await screen.findByText('You are offline');
  // Checked after the alert has appeared, when the failure has already been handled; any earlier,
  // the check would pass without proving anything.
  expect(pop).not.toHaveBeenCalled();

  press('Okay');
  press('Delete campaign');
  press('Delete');
  await waitFor(() => expect(pop).toHaveBeenCalledOnce());
});

test('another player’s campaign can only be left', () => {
  show(<Delete owner="another" />);
  screen.getByText('Leave campaign');
  expect(screen.queryByText('Delete campaign')).toBeNull();
});
