import { hide as hideSplash } from 'expo-splash-screen';
import { AppState } from 'react-native';
import { changeLocale, type Language } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import type { Theme } from '@/model/settings';
import { BROWSE_CAMPAIGNS, BROWSE_CARDS, BROWSE_DECKS, BROWSE_SETTINGS, type TabId } from '@/model/tabs';
import { afterPaint } from '@/platform/afterPaint';
import { onAppShown } from '@/platform/appShown';
import { beginRun } from '@/platform/crashRecord';
import { platform } from '@/platform/platform';
import { cardSource } from '@/state/cards/cardSource';
import { downloadOver, startCards } from '@/state/cards/cards';
import { refreshOnReturn } from '@/state/decks/websiteDecks';
import { oldestFailure, onFailuresChanged, reportFailure } from '@/state/failures';
import { maybeSaveAutomaticBackup } from '@/state/settings/backups';
import { backupDocument } from '@/state/settings/newestRecords';
import { getLangPreference, getStartingTab, getThemeOverride } from '@/state/store/settingsSelectors';
import { store } from '@/state/store/store';
import { loadFonts } from '@/ui/icons/fonts';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { RootLayout } from '@/ui/navigation/options';
import { shell } from '@/ui/navigation/shell';
import { setPageLook } from '@/ui/style/pageLook';
import { onSystemScheme, systemScheme } from '@/ui/style/systemScheme';
import { DARK_THEME, LIGHT_THEME } from '@/ui/style/theme';
import { followAccount, provideSession } from './backendSession';
import { loadAhead } from './loadAhead';
import { watchOverStorage } from './storageNotices';

/**
 * Decides what the navigation shell shows: the four tabs, or the safe mode when the last run crashed soon after it
 * started. Then it keeps language, colours and starting tab in step with the settings. The store must be restored.
 */
export class App {
  private static running: App | undefined;
  private safeMode = false;
  private currentLang: Language | undefined;
  private currentThemeOverride: Theme | undefined;
  /** Whether the present root has the overlay that tells failures; unknown while there is no root. */
  private tellsFailures: boolean | undefined;
  private readonly listeners: (() => void)[];

  constructor() {
    App.running?.stop();
    App.running = this;
    provideSession();
    const update = () => this.onStoreUpdate();
    const foreground = AppState.addEventListener('change', update); // the device may speak another language now
    this.listeners = [
      store.subscribe(update),
      onSystemScheme(setDefaultOptions),
      onFailuresChanged(() => this.tellFailures()),
      shell.on('tabSelected', ({ tab }) => store.dispatch({ type: 'CHANGE_TAB', tab: tab as TabId })),
      () => foreground.remove(),
      onAppShown(() => void store.dispatch(refreshOnReturn())),
    ];
    this.safeMode = lastRunCrashedEarly();
    if (this.safeMode) void this.show(getLangPreference(store.getState()), () => this.safeModeLayout());
    else {
      this.onStoreUpdate();
      void maybeSaveAutomaticBackup(() => store.dispatch(backupDocument()));
    }
  }

  private stop() {
    for (const remove of this.listeners) remove();
  }

  private onStoreUpdate() {
    if (this.safeMode) return;
    const state = store.getState();
    const lang = getLangPreference(state);
    const themeOverride = getThemeOverride(state);
    if (lang !== this.currentLang) {
      this.currentLang = lang;
      this.currentThemeOverride = themeOverride;
      const hasCards = state.packs.all.length > 0;
      const layout = () => {
        // A first start has nothing else to show, and other threads do the most of it.
        if (!hasCards) startCards(cardSource);
        return tabsLayout(getStartingTab(store.getState()));
      };
      void this.show(lang, layout).then(() =>
        afterPaint(() => {
          followAccount();
          // Later ones look after their cards behind the first screen, and the safe mode doesn't at all.
          if (hasCards) startCards(cardSource);
          watchOverStorage().catch((error: unknown) => console.warn(error));
          // the bundler of a development server would make them all at once
          if (!__DEV__) void loadAhead();
        }),
      );
    } else if (themeOverride !== this.currentThemeOverride) {
      this.currentThemeOverride = themeOverride;
      setDefaultOptions();
    }
  }

  /** Replaces all that is shown. The layout is made when the texts of its language are there. */
  private async show(lang: Language, layout: () => RootLayout) {
    const texts = changeLocale(lang).catch((error: unknown) => {
      console.warn(`No texts in "${lang}"`, error);
      reportFailure({
        message: translate`The texts of your language could not be loaded. Check your connection and start the app again.`,
      });
    });
    await Promise.all([texts, loadFonts()]);
    const outdated = App.running !== this || (this.currentLang ?? lang) !== lang;
    if (outdated) return;
    // with a plain "zh" browsers choose the simplified shapes
    if (platform === 'web') document.documentElement.lang = lang === 'zh' ? 'zh-Hant' : lang;
    setDefaultOptions();
    await shell.setRoot(layout());
    hideSplash();
    this.tellsFailures = false;
    this.tellFailures();
  }

  private tellFailures() {
    if (this.tellsFailures !== false || !oldestFailure()) return;
    this.tellsFailures = true;
    shell.showOverlay('Failure');
  }

  private safeModeLayout(): RootLayout {
    const startApp = () => {
      this.safeMode = false;
      this.onStoreUpdate();
    };
    return {
      kind: 'screen',
      name: 'Settings.SafeMode',
      props: { startApp },
      options: { topBar: { visible: false }, layout: { wholeWindow: true } },
    };
  }
}

const EARLY_MINUTES = 20;
let asked = false;

/** Not before this tab has the app for itself: another tab's run would be taken for the last one. */
function lastRunCrashedEarly(): boolean {
  if (asked) return false;
  asked = true;
  try {
    const crash = beginRun();
    return crash !== undefined && crash.appErrorTime - crash.appStartTime < EARLY_MINUTES * 60_000;
  } catch (error) {
    console.warn('The record of the last run can not be used', error);
    return false;
  }
}

/** The look of everything that the shell draws; what is on screen follows at once. */
function setDefaultOptions() {
  const dark = (getThemeOverride(store.getState()) ?? systemScheme()) === 'dark';
  const colors = dark ? DARK_THEME : LIGHT_THEME;
  // before the screens: afterwards the browser would work out the styles of them all once more
  setPageLook(dark, colors);
  const { background, L30, M, D30, darkText, lightText, divider } = colors;
  shell.setDefaultOptions({
    topBar: {
      background: L30,
      buttonColor: M,
      disabledButtonColor: lightText,
      backColor: M,
      titleColor: darkText,
      titleFont: 'Alegreya-Medium',
      titleSize: 20,
      subtitleColor: darkText,
      subtitleFont: 'Alegreya-Medium',
      subtitleSize: 14,
    },
    bottomTabs: { background, border: divider, font: 'Alegreya-Medium', color: M, selectedColor: D30 },
    layout: { background: L30 },
    statusBar: { style: dark ? 'light' : 'dark' },
  });
}

function tabsLayout(selected: TabId): RootLayout {
  return {
    kind: 'tabs',
    selected,
    othersAfter: downloadOver(),
    tabs: [
      {
        id: BROWSE_CARDS,
        name: 'Browse.Vuzid',
        options: { topBar: { title: translate`Player Vuzid` } },
        text: translate`Vuzid`,
        icon: iconsMap.cards,
        testID: 'Bottom_Cards',
      },
      {
        id: BROWSE_DECKS,
        name: 'My.Decks',
        options: { topBar: { title: translate`Decks` } },
        text: translate`Decks`,
        icon: iconsMap.deck,
        testID: 'Bottom_Decks',
      },
      {
        id: BROWSE_CAMPAIGNS,
        name: 'My.Campaigns',
        options: { topBar: { title: translate`Campaigns` } },
        text: translate`Campaigns`,
        icon: iconsMap.book,
        testID: 'Bottom_Campaigns',
      },
      {
        id: BROWSE_SETTINGS,
        name: 'Settings',
        options: { topBar: { title: translate`Settings` } },
        text: translate`Settings`,
        icon: iconsMap.settings,
        testID: 'Bottom_Account',
      },
    ],
  };
}
