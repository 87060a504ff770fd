/*
 * Gathers the properties that the app's screens are opened with, for the simulated phone. Cards, a
 * rule and a deck come from the app's own database and store, and the guide's parts from running
 * the trial campaign through the real guide code; the rest are small fixed samples. `openings`
 * puts them together in one record keyed by screen name, from which `entry.ts` takes the entry of
 * the screen it opens. The ids used here must exist in the player's data.
 */
import { trialCampaign } from '@/content/guides/trial/campaign';
import { trialSide } from '@/content/guides/trial/side';
import { parseDeck } from '@/deck/parse';
import { CampaignStateHelper } from '@/guide/campaignState';
import { getCampaignGuide } from '@/guide/load';
import { processCampaign } from '@/guide/processCampaign';
import { getTarotCards } from '@/model/tarot';
import { cardDatabase } from '@/state/cards/database';
import { CampaignGuideStateLocal } from '@/state/store/localModels';
import { store } from '@/state/store/store';
import type { ScreenName, ScreenProps } from '@/ui/navigation/screens';

/** The deck that all screens over a deck show. */
export const DECK = { id: { uuid: 'watch', local: true } } as const;
/**
 * Also the campaign that `entry.ts` lays under `Guide.Scenario`, so both screens must speak of the
 * same one.
 */
export const GUIDED = { campaignId: { campaignId: 'trial' } };

/**
 * Stands in for callbacks that a screen requires but whose results nobody here looks at.
 */
const nothing = () => {};
/**
 * Stops at the missing piece itself, instead of letting a screen fail later on an undefined
 * property. Only undefined counts as missing; null passes.
 */
function found<T>(it: T | undefined): T {
  if (it === undefined) throw new Error('The player of the simulated phone lacks something');
  return it;
}

/** Those that can't be opened without properties. */
type Needy = { [N in ScreenName]: object extends ScreenProps[N] ? never : N }[ScreenName];

/** What each screen is opened with; those that are missing need nothing. The player is that of `player.ts`. */
export async function openings(): Promise<Pick<ScreenProps, Needy> & Partial<ScreenProps>> {
  const cards = await cardDatabase().getCards(undefined, 0);
  // Serves both the single lookups by `card` and `parseDeck`, which gets the whole table. If two
  // cards shared a code, the later one would stay.
  const byCode = Object.fromEntries(cards.map((card) => [card.code, card]));
  const card = (code: string) => found(byCode[code]);
  const investigator = card('01001');
  // Only the first rule is used; `found` checks it below, as an empty list would leave it
  // undefined.
  const [rule] = await cardDatabase().getRulesPaged(0, 50);
  // The key is the uuid in `DECK`. Change both together, or the screens that get `slots` or
  // `parsedDeck` would show another deck than those that get the id.
  const deck = found(store.getState().decks.all.watch);
  const parsedDeck = parseDeck({
    investigatorCode: '01001',
    meta: {},
    slots: deck.slots,
    ignoreDeckLimitSlots: {},
    sideSlots: {},
    cards: byCode,
    listSeparator: ', ',
    deck,
  });

  // The same id as in `GUIDED`, so that the parts taken from this guide fit the screens that look
  // the campaign up themselves.
  const campaignGuide = found(await getCampaignGuide('trial', 'en'));
  // With no inputs the campaign stands at its very beginning, and the fixed date makes each run
  // alike. Investigators are keyed by their card codes.
  const state = new CampaignStateHelper(
    new CampaignGuideStateLocal({ uuid: 'trial', inputs: [] }, new Date(0)),
    undefined,
    { '01001': investigator, '01005': card('01005') },
    {} as never,
    -1,
  );
  // Gives `Guide.SideScenario` the id of its first scenario and `Guide.Log` its campaign log, so
  // neither has to be written by hand.
  const processedCampaign = processCampaign(campaignGuide, state, undefined, undefined, 'en');
  // A scenario may have no steps of its own and then adds none. The list is searched below for a
  // `location_setup` step, so the trial campaign must keep at least one.
  const steps = trialCampaign.scenarios.flatMap((scenario) => scenario.steps ?? []);
  // Not every side scenario has a challenge. The second `found`, on `challenge.challenge`, is
  // there for the type checker, which doesn't learn from this search that the field is set.
  const challenge = found(trialSide.scenarios.find((scenario) => scenario.challenge));

  // An id object, not a property set: screens take it whole, as `campaignId: hand` or `id: hand`.
  // `GUIDED` is already the property set and is spread instead.
  const hand = { campaignId: 'hand' };
  // The id is that of the card tab in `entry.ts`, so these screens work on that tab's filters.
  const filters = { filterId: 'BROWSE_CARDS' };
  // Numbers of each token, 1 + 2 + 3 + 2 + 1 + 1 = 10 in all. JavaScript lists the key `0` first,
  // wherever it is written, because it looks like an array index.
  const bag = { '+1': 1, '0': 2, '-1': 3, skull: 2, auto_fail: 1, elder_sign: 1 };
  const scenario = { ...GUIDED, scenarioId: '$campaign_setup' };
  // The return type demands an entry for each screen with a required property, so a new screen of
  // that kind fails type checking until it is added here. Each `found` in the record runs on every
  // call: one missing piece rejects the whole promise, not just the entry of its screen.
  return {
    'Browse.InvestigatorCards': { investigatorCode: '01001' },
    Toast: { message: 'Hello' },
    Tarot: { tarot: found(Object.values(getTarotCards())[0]), flipped: true, inverted: false },
    TuneButton: { ...filters, parentComponentId: 'BROWSE_CARDS' },
    MythosButton: filters,
    ListToggleButton: { setting: 'sort_quotes' },
    RulesTitle: { title: 'Rules' },
    Card: { id: '01006', pack_code: 'core', showSpoilers: true },
    'Card.Swipe': {
      cardCodes: ['01006', '01016'],
      initialCards: [card('01006'), card('01016')],
      initialIndex: 0,
      showAllSpoilers: true,
      editable: true,
      customizationsEditable: true,
      whiteNav: false,
    },
    'Card.Faq': { id: '01006' },
    'Card.Taboo': { id: '01006' },
    'Card.Image': { id: '01006' },
    'Card.Investigators': { code: '01016' },
    SearchFilters: filters,
    'SearchFilters.Asset': filters,
    'SearchFilters.Enemy': filters,
    'SearchFilters.Location': filters,
    'SearchFilters.Packs': filters,
    'SearchFilters.Chooser': { placeholder: 'Traits', values: ['Item', 'Tome'], onChange: nothing },
    Pack: { pack_code: 'core' },
    Rule: { rule: found(rule) },
    Deck: DECK,
    'Deck.NewOptions': { investigatorId: '01001' },
    'Deck.Upgrade': { ...DECK, showNewDeck: false },
    'Deck.EditAddCards': DECK,
    'Deck.EditSpecial': DECK,
    'Deck.Charts': { parsedDeck: found(parsedDeck) },
    'Deck.History': DECK,
    'Deck.Checklist': DECK,
    'Deck.Description': DECK,
    'Deck.DrawSimulator': { slots: deck.slots, customizations: {} },
    'Deck.DraftCards': DECK,
    'Dialog.CardUpgrade': { ...DECK, cardsByName: [card('01016')], investigator },
    'Dialog.DeckSelector': { campaignId: hand, onDeckSelect: nothing },
    'Dialog.Campaign': { selectionChanged: nothing },
    Campaign: { campaignId: hand },
    'Campaign.Access': { campaignId: hand, isOwner: true },
    'Campaign.Log': { campaignId: hand },
    'Campaign.Map': {
      ...GUIDED,
      campaignMap: found(campaignGuide.campaignMap()),
      currentTime: 0,
      statusReports: [],
      visitedLocations: [],
      unlockedLocations: [],
      unlockedDossiers: [],
      hasFast: false,
      onSelect: nothing,
    },
    'Campaign.Scenarios': { campaignId: hand },
    'Campaign.AddResult': { id: hand },
    'Campaign.EditResult': { campaignId: hand, index: 0 },
    'Campaign.Tarot': { id: hand, readingType: 'choice' },
    'Campaign.UpgradeDecks': { id: hand, scenarioResult: { scenario: 'A', scenarioCode: 'a', resolution: '1', xp: 2 } },
    'Campaign.DrawChaosBag': { campaignId: hand, allInvestigators: [investigator], cycleCode: 'core' },
    Friends: { userId: 'someone' },
    'Guide.Campaign': GUIDED,
    'Guide.Scenario': scenario,
    'Guide.LinkedCampaign': {
      campaignId: { campaignId: 'tde' },
      campaignIdA: { campaignId: 'tdea' },
      campaignIdB: { campaignId: 'tdeb' },
    },
    'Guide.Standalone': { campaignId: { campaignId: 'alone' }, scenarioId: 'against_the_wendigo', standalone: true },
    'Guide.SideScenario': { ...GUIDED, latestScenarioId: found(processedCampaign.scenarios[0]).id },
    'Guide.ExileSelector': { deckId: DECK.id, selection: {}, onExileCountChange: nothing },
    'Guide.CardErrata': { errata: (campaignGuide.errata.cards ?? []).flatMap((set) => set.cards) },
    'Guide.ScenarioFaq': { ...GUIDED, scenario: 'harbour' },
    'Guide.ChallengeScenario': { scenario: challenge, challenge: found(challenge.challenge), onPress: nothing },
    'Guide.DrawChaosBag': { ...GUIDED, investigatorIds: ['01001'] },
    'Guide.OddsCalculator': { ...GUIDED, investigatorIds: ['01001'], chaosBag: bag },
    'Guide.Achievements': GUIDED,
    'Guide.Rules': { ...scenario, rules: campaignGuide.campaignRules('en'), campaignErrata: [], scenarioErrata: [] },
    'Guide.Log': { ...GUIDED, campaignGuide, campaignLog: processedCampaign.campaignLog },
    'Guide.LocationSetup': { step: found(steps.find((step) => step.type === 'location_setup')) },
    'Guide.WeaknessSet': GUIDED,
    'Guide.CardSelector': { selection: [], onSelect: nothing },
    OddsCalculator: { campaignId: hand, investigatorIds: ['01001'] },
    'Dialog.EditChaosBag': { chaosBag: bag, cycleCode: 'core', updateChaosBag: nothing },
    'Dialog.CampaignDrawWeakness': { campaignId: hand },
    'Dialog.CampaignEditWeakness': { campaignId: hand },
    'Weakness.Draw': { ...DECK, investigator, slots: deck.slots, saveWeakness: nothing },
    'Settings.MergeBackup': { backupData: { unusable: 0, decks: [], campaigns: [], guides: [] } },
    'Settings.SafeMode': { startApp: nothing },
  };
}
