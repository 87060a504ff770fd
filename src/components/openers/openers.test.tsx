import type { Database } from '@/carddb/database';
import { DECK_SITE } from '@/platform/buildSettings';
import { openInBrowser } from '@/platform/links';
import { shell } from '@/ui/navigation/shell';
import { DEFAULT_STYLE_CONTEXT } from '@/ui/style/StyleContext';
import { LIGHT_THEME } from '@/ui/style/theme';
import { makeCard, makeInvestigator } from '../../../test/cards';
import { showCardSwipe } from './cards';
import { getDeckOptions } from './decks';
import { openUrl } from './links';

// Vitest moves this above the imports, so `links.ts` already receives the mock when it loads.
vi.mock('@/platform/links', () => ({ openInBrowser: vi.fn() }));
const push = vi.spyOn(shell, 'push').mockImplementation(() => {});
beforeEach(() => void vi.clearAllMocks());

const { host } = new URL(DECK_SITE);

/** Knows the cards 01001 and 90001a and the rule "Costs". */
const db = {
  // Both lookups read the first bound value of the SQL, so the code or rule id has to stay first
  // there. Either known code yields the same card, as only the screen's name is compared.
  getCard: async ({ values }: { values: string[] }) =>
    ['01001', '90001a'].includes(values[0] ?? '') ? makeCard('01001') : undefined,
  getRulesPaged: async (_page: number, _size: number, { values }: { values: string[] }) =>
    values[0] === 'Costs' ? [{ id: 'Costs', title: 'Costs' }] : [],
} as unknown as Database;

// An unknown card such as 99999 falls through to the website. A bare `#` gives an empty rule id
// and isn't an address either, so nothing opens. In the last four, the site's host stands in the
// query, the user part, a subdomain or behind another protocol.
test.each([
  ['/card/01001', 'Card'],
  [`${DECK_SITE}/card/01001#reviews`, 'Card'],
  ['/card/90001a', 'Card'],
  ['#Costs', 'Rule'],
  ['/rules#Costs', 'Rule'],
  [`${DECK_SITE}/rules#Costs`, 'Rule'],
  ['/card/99999', `${DECK_SITE}/card/99999`],
  [`https://fr.${host}/decks`, `https://fr.${host}/decks`],
  ['#', undefined],
  ['#Unknown', undefined],
  [`https://evil.example/?u=${host}`, undefined],
  [`https://${host}@evil.example/`, undefined],
  [`https://${host}.evil.example/`, undefined],
  [`javascript://${host}/%0Aalert(1)`, undefined],
])('the link %s opens %s', async (link, opened) => {
  await openUrl(link, DEFAULT_STYLE_CONTEXT, db, 'here', 0);
  const screen = push.mock.calls[0]?.[1];
  // The pushed screen counts first, then the address given to the browser; when neither was
  // called, the result is undefined.
  expect(screen ?? vi.mocked(openInBrowser).mock.calls[0]?.[0]).toBe(opened);
});

test('a deck has the colour of its class, but for one that is being upgraded', () => {
  const investigator = makeInvestigator('01001', { faction_code: 'rogue' });
  const topBar = (initialMode?: 'upgrade') => getDeckOptions(LIGHT_THEME, { initialMode }, investigator).topBar;
  expect(topBar()).toMatchObject({ background: LIGHT_THEME.faction.rogue.background, titleColor: '#FFFFFF' });
  expect(topBar('upgrade')).toMatchObject({ background: LIGHT_THEME.upgrade, titleColor: '#24303C' });
});

test('one control stands for all cards', () => {
  showCardSwipe('here', ['1', '2', '3'], 0, LIGHT_THEME, { controls: 'extra' });
  // The third argument of `push` holds the screen's props.
  expect(push.mock.calls[0]?.[2]).toMatchObject({ controls: ['extra', 'extra', 'extra'], whiteNav: false });
});
