// The app as phones start it, and what the simulated phone does with it from outside.
import '../../index';
import { LogBox } from 'react-native';
import { registry } from '@/app/registry';
import { getDeckOptions } from '@/components/openers/decks';
import { TABS } from '@/model/tabs';
import { ruleOptions } from '@/screens/cards/rules/RuleRow';
import { account } from '@/state/account/account';
import { dismissFailure, oldestFailure, reportFailure } from '@/state/failures';
import { store } from '@/state/store/store';
import { currentOverlays, navigation } from '@/ui/navigation/openScreens';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId, ScreenName, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LIGHT_THEME } from '@/ui/style/theme';
import { DECK, GUIDED, openings } from './openings';

// developers' notices would lie over the lower edge
LogBox.ignoreAllLogs();

const TAB_OF: Partial<Record<ScreenName, ComponentId>> = {
  'Browse.Vuzid': 'BROWSE_CARDS',
  'My.Decks': 'BROWSE_DECKS',
  'My.Campaigns': 'BROWSE_CAMPAIGNS',
  Settings: 'BROWSE_SETTINGS',
};
const OVER_A_DECK = /^(Deck\.(Edit|Draft|Desc|Hist|Check)|Dialog\.CardUpgrade)/;
const WITHOUT_TABS = /^(Deck$|Deck\.(?!New)|Dialog\.CardUpgrade|Card\.Swipe)/;
const [FIRST_TAB] = TABS;
/** Made once, before presses can change the cards and decks that it takes. */
let given: ReturnType<typeof openings> | undefined;

/** Those that the app's own openers give. */
function optionsOf(name: ScreenName, props: object | undefined): ScreenOptions {
  if (name === 'Rule') return ruleOptions((props as ScreenProps['Rule']).rule);
  return WITHOUT_TABS.test(name) ? getDeckOptions(LIGHT_THEME, { title: name }) : {};
}

const app = {
  account,
  navigation,
  shell,
  store,

  screens: () => Object.keys(registry) as ScreenName[],

  /** Opens a screen as the app does, on the stack of the first tab if it isn't a tab itself. */
  async open(name: ScreenName): Promise<void> {
    const tab = TAB_OF[name];
    given ??= openings();
    const props = (await given)[name as 'Deck'];
    shell.selectTab(tab ?? FIRST_TAB);
    if (tab) return;
    if (name === 'Failure') return reportFailure({ message: 'A failure' });
    if (name === 'Toast' || name === 'Tarot') return shell.showOverlay(name as 'Deck', props as never);
    if (OVER_A_DECK.test(name)) shell.push(FIRST_TAB, 'Deck', DECK);
    if (name === 'Guide.Scenario') shell.push(FIRST_TAB, 'Guide.Campaign', GUIDED);
    shell.push(FIRST_TAB, name as 'Deck', props as never, optionsOf(name, props));
  },

  closeAll(): void {
    for (let failure = oldestFailure(); failure; failure = oldestFailure()) dismissFailure(failure);
    for (const overlay of currentOverlays()) shell.dismissOverlay(overlay);
    if ((navigation.getRootState()?.routes.length ?? 0) > 1) shell.dismissAllModals();
    if (navigation.canGoBack()) shell.popToRoot(FIRST_TAB);
  },
};

export type App = typeof app;
Object.assign(globalThis, { app });
