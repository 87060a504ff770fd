/*
 * Ties the names of screens, bars and overlays to the code that draws them. A value is a function
 * around a dynamic import, so building this map loads no screen; calling the function fetches the
 * module and picks one component out of it. Campaign, guide and chaos bag screens go through
 * `./guideScreens`, so the first one opened brings in the module that holds the rest. `start.tsx`
 * hands the map to `startShell`. Names and components can differ: `Campaign.Log` draws
 * `CampaignNotesView`, while `Guide.Log` draws `CampaignLogView` from the same module.
 */
import type { Registry } from '@/ui/navigation/options';

/**
 * Shared by the names that have no screen of their own. They keep their entry in the map, so a
 * name such as `Tarot` still resolves to a component, the `NotBuilt` page. Giving one of them a
 * screen means replacing `notBuilt` in its line with a loader.
 */
const notBuilt = () => import('./NotBuilt').then((m) => m.NotBuilt);

/**
 * What each name draws, one line a screen: `Deck: () => import('@/screens/decks/DeckView').then((m) => m.DeckView),`
 * Its code is fetched when it is first shown.
 */
export const registry: Registry = {
  // Tabs, top-bar elements and overlays
  'Browse.Vuzid': () => import('@/screens/cards/search/BrowseCardsView').then((m) => m.BrowseCardsView),
  'My.Campaigns': () => import('./guideScreens').then((m) => m.MyCampaignsView),
  'My.Decks': () => import('@/screens/decks/list/MyDecksView').then((m) => m.MyDecksView),
  Settings: () => import('@/screens/settings/SettingsView').then((m) => m.SettingsView),
  TuneButton: () => import('@/components/cardList/TuneButton').then((m) => m.TuneButton),
  Toast: () => import('@/ui/toast/Toast').then((m) => m.Toast),
  // Loaded on demand like the others, so the module of the alert must have arrived before a
  // failure can be drawn with it.
  Failure: () => import('./FailureAlert').then((m) => m.FailureAlert),
  Tarot: notBuilt,
  // Both toggles live in one module. Whichever is asked for first loads the code of the other too,
  // and the second import gets the module that is already there.
  ListToggleButton: () => import('@/ui/topBar/toggles').then((m) => m.ListToggleButton),
  MapToggleButton: () => import('@/ui/topBar/toggles').then((m) => m.MapToggleButton),
  MythosButton: () => import('@/components/cardList/MythosButton').then((m) => m.MythosButton),
  // The name is plural and the component singular; callers use the name, so the component can be
  // renamed by changing this line alone.
  RulesTitle: () => import('@/ui/topBar/RuleTitleComponent').then((m) => m.RuleTitleComponent),
  // Cards
  'Browse.InvestigatorCards': () =>
    import('@/screens/cards/search/InvestigatorCardsView').then((m) => m.InvestigatorCardsView),
  // `Card` and `Card.Swipe` are separate entries with separate modules. The dot is just part of
  // the key here: a name takes nothing over from the entry that it seems to belong to.
  Card: () => import('@/screens/card/CardDetailView').then((m) => m.CardDetailView),
  'Card.Swipe': () => import('@/screens/card/DbCardDetailSwipeView').then((m) => m.DbCardDetailSwipeView),
  'Card.Faq': () => import('./online').then((m) => m.CardFaqView),
  'Card.Taboo': () => import('@/screens/card/CardTabooView').then((m) => m.CardTabooView),
  'Card.Image': () => import('@/screens/card/CardImageView').then((m) => m.CardImageView),
  'Card.Investigators': () =>
    import('@/screens/cards/search/CardInvestigatorsView').then((m) => m.CardInvestigatorsView),
  SearchFilters: () => import('@/screens/cards/filters/CardFilterView').then((m) => m.CardFilterView),
  'SearchFilters.Asset': () => import('@/screens/cards/filters/CardAssetFilterView').then((m) => m.CardAssetFilterView),
  'SearchFilters.Enemy': () => import('@/screens/cards/filters/CardEnemyFilterView').then((m) => m.CardEnemyFilterView),
  'SearchFilters.Location': () =>
    import('@/screens/cards/filters/CardLocationFilterView').then((m) => m.CardLocationFilterView),
  'SearchFilters.Packs': () => import('@/screens/cards/filters/PackFilterView').then((m) => m.PackFilterView),
  'SearchFilters.Chooser': () =>
    import('@/screens/cards/filters/SearchMultiSelectView').then((m) => m.SearchMultiSelectView),
  'My.Collection': () => import('@/screens/cards/collection/CollectionEditView').then((m) => m.CollectionEditView),
  'My.Spoilers': () => import('@/screens/cards/collection/SpoilersView').then((m) => m.SpoilersView),
  // Draws `PackCardsView`. The similar name `SearchFilters.Packs` leads to `PackFilterView`, a
  // different component from a different folder.
  Pack: () => import('@/screens/cards/collection/PackCardsView').then((m) => m.PackCardsView),
  // `Rules` and `Rule` differ by one letter and are both valid names, so a slip opens the other
  // screen instead of failing.
  Rules: () => import('@/screens/cards/rules/RulesView').then((m) => m.RulesView),
  Rule: () => import('@/screens/cards/rules/RuleView').then((m) => m.RuleView),
  // Decks
  Deck: () => import('@/screens/decks/deck/DeckDetailView').then((m) => m.DeckDetailView),
  'Deck.Upgrade': () => import('./guideScreens').then((m) => m.DeckUpgradeDialog),
  'Deck.New': () => import('@/screens/decks/new/NewDeckView').then((m) => m.NewDeckView),
  'Deck.NewOptions': () => import('@/screens/decks/new/NewDeckOptionsDialog').then((m) => m.NewDeckOptionsDialog),
  'Deck.EditAddCards': () => import('@/screens/decks/addCards/DeckEditView').then((m) => m.DeckEditView),
  'Deck.EditSpecial': () =>
    import('@/screens/decks/special/EditSpecialDeckCardsView').then((m) => m.EditSpecialDeckCardsView),
  'Deck.Charts': () => import('@/screens/decks/charts/DeckChartsView').then((m) => m.DeckChartsView),
  'Deck.History': () => import('@/screens/decks/history/DeckHistoryView').then((m) => m.DeckHistoryView),
  'Deck.Checklist': () => import('@/screens/decks/checklist/DeckChecklistView').then((m) => m.DeckChecklistView),
  'Deck.DrawSimulator': () =>
    import('@/screens/decks/drawSimulator/DrawSimulatorView').then((m) => m.DrawSimulatorView),
  'Deck.Description': () =>
    import('@/screens/decks/description/DeckDescriptionView').then((m) => m.DeckDescriptionView),
  'Deck.DraftCards': () => import('@/screens/decks/draft/DeckDraftView').then((m) => m.DeckDraftView),
  'Dialog.DeckSelector': () => import('./guideScreens').then((m) => m.MyDecksSelectorDialog),
  'Dialog.CardUpgrade': () => import('@/screens/decks/upgrade/CardUpgradeDialog').then((m) => m.CardUpgradeDialog),
  // Campaigns
  Campaign: () => import('./guideScreens').then((m) => m.CampaignDetailView),
  'Campaign.New': () => import('./guideScreens').then((m) => m.NewCampaignView),
  'Campaign.Access': () => import('./guideScreens').then((m) => m.EditCampaignAccessView),
  'Campaign.Log': () => import('./guideScreens').then((m) => m.CampaignNotesView),
  'Campaign.Map': notBuilt,
  'Campaign.Scenarios': () => import('./guideScreens').then((m) => m.CampaignScenariosView),
  'Campaign.AddResult': () => import('./guideScreens').then((m) => m.AddScenarioResultView),
  'Campaign.EditResult': () => import('./guideScreens').then((m) => m.EditScenarioResultView),
  'Campaign.Tarot': notBuilt,
  'Campaign.UpgradeDecks': () => import('./guideScreens').then((m) => m.UpgradeDecksView),
  'Campaign.DrawChaosBag': () => import('./guideScreens').then((m) => m.CampaignDrawChaosBagView),
  'Dialog.Campaign': () => import('./guideScreens').then((m) => m.SelectCampaignDialog),
  // It has no `Campaign` prefix, yet it comes from the same module as the campaign screens and is
  // loaded together with them.
  Friends: () => import('./guideScreens').then((m) => m.FriendsView),
  // Campaign guide
  'Guide.Campaign': () => import('./guideScreens').then((m) => m.CampaignGuideView),
  'Guide.Scenario': () => import('./guideScreens').then((m) => m.ScenarioView),
  'Guide.LinkedCampaign': notBuilt,
  'Guide.Standalone': notBuilt,
  'Guide.SideScenario': notBuilt,
  'Guide.ExileSelector': notBuilt,
  'Guide.CardErrata': notBuilt,
  'Guide.ScenarioFaq': notBuilt,
  'Guide.ChallengeScenario': notBuilt,
  'Guide.DrawChaosBag': () => import('./guideScreens').then((m) => m.GuideDrawChaosBagView),
  'Guide.OddsCalculator': () => import('./guideScreens').then((m) => m.GuideOddsCalculatorView),
  'Guide.Achievements': notBuilt,
  'Guide.Rules': notBuilt,
  'Guide.Log': () => import('./guideScreens').then((m) => m.CampaignLogView),
  'Guide.LocationSetup': notBuilt,
  'Guide.WeaknessSet': () => import('./guideScreens').then((m) => m.WeaknessSetView),
  'Guide.CardSelector': () => import('@/screens/cards/selector/CardSelectorView').then((m) => m.CardSelectorView),
  // Chaos bag and weaknesses
  SimpleChaosBag: () => import('./guideScreens').then((m) => m.ChaosBagTab),
  // Not the same component as `Guide.OddsCalculator`: that name draws `GuideOddsCalculatorView`,
  // although both come out of one module.
  OddsCalculator: () => import('./guideScreens').then((m) => m.OddsCalculatorView),
  'Dialog.EditChaosBag': () => import('./guideScreens').then((m) => m.EditChaosBagDialog),
  'Dialog.CampaignDrawWeakness': () => import('./guideScreens').then((m) => m.CampaignDrawWeaknessDialog),
  'Dialog.CampaignEditWeakness': () => import('./guideScreens').then((m) => m.CampaignEditWeaknessDialog),
  'Weakness.Draw': () => import('./guideScreens').then((m) => m.WeaknessDrawDialog),
  // Settings
  About: () => import('@/screens/settings/AboutView').then((m) => m.AboutView),
  'Settings.Diagnostics': notBuilt,
  'Settings.ReleaseNotes': notBuilt,
  'Settings.Backup': notBuilt,
  'Settings.MergeBackup': notBuilt,
  'Settings.SafeMode': () => import('./SafeModeView').then((m) => m.SafeModeView),
};
