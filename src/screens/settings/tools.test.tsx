import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { StoreAction } from '@/model/actions';
import { fileFolders } from '@/platform/fileFolders';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { openLink } from '@/platform/openLink';
import { pickFile } from '@/platform/pickFile';
import { shareFile } from '@/platform/shareFile';
import { LanguageProvider } from '@/state/settings/LanguageProvider';
import { createAppStore } from '@/state/store/createStore';
import { AboutView } from './AboutView';
import { BackupView } from './backup/BackupView';
import { DiagnosticsView } from './DiagnosticsView';
import { getReleaseNotes } from './releaseNotes/notes';
import { SettingsView } from './SettingsView';

const device = vi.hoisted(() => ({ platform: 'web' }));
vi.mock('@/platform/platform', () => device);
vi.mock('@/platform/openLink', () => ({ openLink: vi.fn(async () => {}) }));
vi.mock('@/platform/pickFile', () => ({ pickFile: vi.fn() }));
vi.mock('@/platform/shareFile', () => ({ shareFile: vi.fn() }));
vi.mock('@/state/cards/database', async (original) => ({
  ...(await original<object>()),
  cardDatabase: () => ({ sqliteVersion: async () => ({ major: 3, minor: 39, patch: 2 }) }),
}));
vi.mock('@/platform/buildSettings', async (original) => {
  const settings = await original<typeof import('@/platform/buildSettings')>();
  const pages = Object.keys(settings.OUTSIDE_PAGES).map((name) => [name, `https://example.org/${name}`]);
  return {
    ...settings,
    SUPPORT_EMAIL: 'help@example.org',
    BETA_ACCESS_CODE: '0815',
    GERMAN_NARRATION_PRODUCER: 'Stimme',
    OUTSIDE_PAGES: Object.fromEntries(pages),
  };
});

afterEach(() => {
  cleanup();
  vi.unstubAllEnvs();
  device.platform = 'web';
});

function open(view: ReactNode, ...actions: StoreAction[]) {
  const { store } = createAppStore(memoryKeyValue());
  for (const action of actions) store.dispatch(action);
  render(
    <Provider store={store}>
      <LanguageProvider>{view}</LanguageProvider>
    </Provider>,
  );
  return store;
}

const press = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);

test.each([
  ['en', 'system', 'Contact us', 'mailto:help@example.org'],
  ['en', 'system', 'Patreon', 'https://example.org/patreon'],
  ['ru', 'de', 'Hier einen Kaffee spendieren', 'https://example.org/germanDonation'],
  ['ru', 'de', 'Telegram', 'https://example.org/russianTelegram'],
  ['ru', 'system', 'можешь помочь', 'https://example.org/russianDonation'],
  ['es', 'system', 'Tutorial aplicación', 'https://example.org/spanishTutorial'],
] as const)(
  'in %s with narration in %s, "%s" opens the address that the build gives',
  async (lang, audio, text, to) => {
    open(
      <SettingsView componentId="here" />,
      { type: 'SET_LANGUAGE_CHOICE', choiceLang: lang },
      { type: 'SET_AUDIO_LANGUAGE_CHOICE', choiceLang: audio },
    );
    await press(text);
    await vi.waitFor(() => expect(openLink).toHaveBeenLastCalledWith(to));
  },
);

test('the page about the app invites mail to the support', async () => {
  vi.mocked(openLink).mockClear();
  open(<AboutView />);
  await press('help@example.org');
  expect(openLink).toHaveBeenLastCalledWith('mailto:help@example.org');
});

test('automatic backups show the day of their name in any time zone; odd files are left out', async () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  await fileFolders.makeFolder('DozovozOrare');
  for (const name of ['2024-05-02.bkp', 'old.bkp']) await fileFolders.write(`DozovozOrare/${name}`, '{"version":');
  open(<BackupView componentId="here" />);
  await screen.findByText('Automatic Backup');
  expect(screen.getAllByRole('button')).toHaveLength(3);
  await press('2024-05-02');
  await screen.findByText(/This file is damaged/);
});

test('an export that fails says so, and so does a file of another kind', async () => {
  vi.mocked(shareFile).mockRejectedValueOnce(new Error('The disk is full'));
  vi.mocked(pickFile).mockResolvedValueOnce({ name: 'backup.JSON', text: async () => '{}' });
  open(<BackupView componentId="here" />);
  await press('Backup Campaign Data');
  await press('Export Campaign Data');
  await screen.findByText('The disk is full');
  await press('Okay');
  await press('Restore Campaign Data');
  await press('Import data');
  await screen.findByText('Unexpected file type');
});

test('diagnostics export only what the user made, show the hints again and reset the database', async () => {
  const store = open(<DiagnosticsView />, { type: 'SYNC_DISMISS_ONBOARDING', updates: { hint: true } });
  await screen.findByText('Sqlite version: 3.39.2');
  await press('Export diagnostic data');
  await press('Export Diagnostic Data');
  await vi.waitFor(() => expect(vi.mocked(shareFile).mock.lastCall?.[0].name).toMatch(/^DiagnosticData-.{10}\.json$/));
  expect(Object.keys(JSON.parse(vi.mocked(shareFile).mock.lastCall?.[0].text ?? '')).join()).toBe(
    'legacyDecks,legacyCampaigns,legacyGuides,decks,campaigns,guides,deckEdits,filters',
  );
  await press('Reset onboarding');
  await press('Reset card database');
  expect(store.getState()).toMatchObject({ cards: { schemaVersion: 1 }, settings: { dismissedOnboarding: [] } });
  expect(screen.queryByText('Clear card cache')).toBeNull();
});

test('on Android the right code, and no other, turns the beta features on', async () => {
  open(<DiagnosticsView />);
  expect(screen.queryByText('Beta testing')).toBeNull();
  cleanup();

  device.platform = 'android';
  const store = open(<DiagnosticsView />);
  await press('Enter access code');
  const enter = (value: string) => {
    fireEvent.change(screen.getByPlaceholderText('Enter access code here'), { target: { value } });
    return press('Done');
  };
  await enter('815');
  await screen.findByText('That code is not correct. Contact help@example.org to join the beta testing program.');
  expect(store.getState().settings.beta1).toBeFalsy();
  await enter('0815');
  await screen.findByText('Enabled');
  await vi.waitFor(() => expect(store.getState().settings.beta1).toBe(true));
});

test('Russian has one more release note, in its place by date', () => {
  expect([getReleaseNotes('de').length, getReleaseNotes('ru').length]).toEqual([13, 14]);
  expect(getReleaseNotes('ru')[2]?.title).toBe('Озвучка на русском');
});
