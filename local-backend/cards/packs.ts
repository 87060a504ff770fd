/*
 * Holds the tables of cycles, packs and encounter sets. In CYCLES the indent carries meaning: a
 * line at the margin is a cycle with four columns, an indented one a pack of the cycle above it
 * with three, so a pack moved elsewhere changes its cycle. A code can stand on both levels, as dwl
 * does, and is unique only together with its level. The text begins and ends with a line break, so
 * splitting it by lines gives an empty first and last item. A missing German name leaves out the
 * last column together with its bar.
 */
import type { Text } from './words';

/** Code | position | name | German name, and below it its packs: code, name, German name. Some have no German name. */
export const CYCLES = `
core|1|Core Set|Grundspiel
  core|Core Set|Grundspiel
  core2|Core Set, Second Printing|Grundspiel, zweite Auflage
dwl|2|The Dunwich Legacy|Das Vermächtnis von Dunwich
  dwl|The Dunwich Legacy|Das Vermächtnis von Dunwich
  tmm|The Miskatonic Museum|Das Miskatonic-Museum
  tece|The Essex County Express
  bota|Blood on the Altar|Blut auf dem Altar
  uau|Undimensioned and Unseen
  wda|Where Doom Awaits
  litas|Lost in Time and Space|Verloren in Zeit und Raum
ptc|3|The Path to Carcosa|Der Pfad nach Carcosa
  ptc|The Path to Carcosa|Der Pfad nach Carcosa
  eotp|Echoes of the Past|Echos der Vergangenheit
  tuo|The Unspeakable Oath
  apot|A Phantom of Truth
  tpm|The Pallid Mask|Die bleiche Maske
  bsr|Black Stars Rise
  dca|Dim Carcosa
tfa|4|The Forgotten Age|Das vergessene Zeitalter
  tfa|The Forgotten Age|Das vergessene Zeitalter
  tof|Threads of Fate|Fäden des Schicksals
  tbb|The Boundary Beyond
  hote|Heart of the Elders
  tcoa|The City of Archives|Die Stadt der Archive
  tdoy|The Depths of Yoth
  sha|Shattered Aeons
tcu|5|The Circle Undone|Der gebrochene Kreis
  tcu|The Circle Undone|Der gebrochene Kreis
  tsn|The Secret Name
  wos|The Wages of Sin
  fgg|For the Greater Good
  uad|Union and Disillusion
  icc|In the Clutches of Chaos
  bbt|Before the Black Throne
tde|6|The Dream-Eaters|Die Traumfresser
  tde|The Dream-Eaters|Die Traumfresser
  sfk|The Search for Kadath
  tsh|A Thousand Shapes of Horror
  dsm|Dark Side of the Moon
  pnr|Point of No Return
  wgd|Where the Gods Dwell
  woc|Weaver of the Cosmos
tic|7|The Innsmouth Conspiracy|Die Innsmouth-Verschwörung
  tic|The Innsmouth Conspiracy|Die Innsmouth-Verschwörung
  itd|In Too Deep
  def|Devil Reef
  hhg|Horror in High Gear
  lif|A Light in the Fog
  lod|The Lair of Dagon
  itm|Into the Maelstrom
eoe|8|Edge of the Earth|Am Rande der Welt
  eoep|Edge of the Earth Investigator Expansion
  eoec|Edge of the Earth Campaign Expansion
tskc|9|The Scarlet Keys|Die scharlachroten Schlüssel
  tskp|The Scarlet Keys Investigator Expansion
  tskc|The Scarlet Keys Campaign Expansion
fhv|10|The Feast of Hemlock Vale|Das Fest von Hemlock Vale
  fhvp|The Feast of Hemlock Vale Investigator Expansion
  fhvc|The Feast of Hemlock Vale Campaign Expansion
return|50|Return to...|Rückkehr zu...
  rtnotz|Return to the Night of the Zealot
  rtdwl|Return to the Dunwich Legacy
  rtptc|Return to the Path to Carcosa
  rttfa|Return to the Forgotten Age
  rttcu|Return to the Circle Undone
investigator|60|Investigator Starter Decks|Ermittler-Startdecks
  nat|Bram Tolliver|Bram Tolliver
  har|Second Starter Deck
  win|Third Starter Deck
  jac|Fourth Starter Deck
  ste|Fifth Starter Deck
side_stories|70|Standalone|Einzelszenarien
  cotr|The Eel Fisher's Bride|Die Braut des Aalfischers
books|80|Books|Bücher
  books|Stories and Promotions|Geschichten und Werbekarten
parallel|90|Parallel|Parallel
  aon|All or Nothing
  bad|Bad Blood
  btb|By the Book
  rtr|Red Tide Rising
  ltr|Laid to Rest
alice|100|Alice in Wonderland
  zaw|Alice in Wonderland
custom|110|Fan-Made Investigators|Ermittler von Fans
  zcu|Fan-Made Investigators|Ermittler von Fans
`;
/**
 * A bound for the position column of CYCLES: alice at 100 and custom at 110 reach it, while
 * parallel at 90 is the highest cycle below it. The positions leave gaps, so a new cycle can go in
 * without renumbering, but its number also decides on which side of this bound it falls. Positions
 * cut out of CYCLES are text and have to become numbers before they are compared with each other,
 * because as text '90' comes after '100'.
 */
export const UNOFFICIAL_FROM = 100;

/**
 * Names by the code of the set, English first and German second. The code is the fixed part and
 * need not resemble the name: rougarou is shown as "The Eel Fisher's Bride". Some names stand in
 * CYCLES as well, such as "Blood on the Altar", and nothing links the two, so a new wording has to
 * be entered in both. A code that isn't listed gives undefined, although the type promises a Text.
 * The key with "ô" is found only if the other side writes that letter with the same Unicode
 * characters.
 */
export const ENCOUNTER_SETS: Record<string, Text> = {
  torch: ['The Gathering', 'Das Treffen'],
  kelmora: ['The Midnight Masks', 'Die Masken der Mitternacht'],
  cultists: ['The Lamplighters', 'Die Laternenanzünder'],
  tentacles: ['The Devourer Below', 'Der Verschlinger in der Tiefe'],
  rats: ['Rats', 'Ratten'],
  ghouls: ['Lodgers', 'Mieter'],
  striking_fear: ['Striking Fear', 'Schreckliche Angst'],
  ancient_evils: ['Ancient Evils', 'Uralte Übel'],
  chilling_cold: ['Chilling Cold', 'Eisige Kälte'],
  pentagram: ['Chalk and Matches', 'Kreide und Streichhölzer'],
  nightgaunts: ['Faceless Kites', 'Gesichtslose Drachen'],
  locked_doors: ['Locked Doors', 'Verschlossene Türen'],
  sorcery: ['Sorcery', 'Zauberei'],
  bad_luck: ['Bad Luck', 'Pech'],
  extracurricular_activity: ['Extracurricular Activity', 'Außerhalb des Lehrplans'],
  the_house_always_wins: ['The House Always Wins', 'Die Bank gewinnt immer'],
  the_miskatonic_museum: ['The Miskatonic Museum', 'Das Miskatonic-Museum'],
  essex_county_express: ['The Essex County Express', 'Der Essex-County-Express'],
  blood_on_the_altar: ['Blood on the Altar', 'Blut auf dem Altar'],
  undimensioned_and_unseen: ['Undimensioned and Unseen', 'Dimensionslos und ungesehen'],
  where_doom_awaits: ['Where Doom Awaits', 'Wo das Verderben wartet'],
  lost_in_time_and_space: ['Lost in Time and Space', 'Verloren in Zeit und Raum'],
  return_to_blood_on_the_altar: ['Return to Blood on the Altar', 'Rückkehr zu: Blut auf dem Altar'],
  delusions: ['Delusions', 'Wahnvorstellungen'],
  rainforest: ['Rainforest', 'Regenwald'],
  witchcraft: ['Witchcraft', 'Hexerei'],
  rising_tide: ['Rising Tide', 'Steigende Flut'],
  outsiders: ['Outsiders', 'Außenseiter'],
  residents: ['Residents', 'Bewohner'],
  ghouls_of_umôrdhoth: ['Cellar Choir', 'Kellerchor'],
  rougarou: ["The Eel Fisher's Bride", 'Die Braut des Aalfischers'],
  curtain_call: ["The Understudy's Night", 'Die Nacht der Zweitbesetzung'],
  the_last_king: ['A Table for Thirteen', 'Ein Tisch für dreizehn'],
  echoes_of_the_past: ['The Filing Room', 'Die Registratur'],
  the_unspeakable_oath: ['Visiting Hours', 'Besuchszeit'],
  a_phantom_of_truth: ['Wet Cobbles', 'Nasses Pflaster'],
  the_pallid_mask: ['Below the Bakery', 'Unter der Bäckerei'],
  black_stars_rise: ['Two Bells at Dusk', 'Zwei Glocken am Abend'],
  dim_carcosa: ['The Far Shore', 'Das andere Ufer'],
  wilds: ['Green Without End', 'Grün ohne Ende'],
  eztli: ['Steps Going Down', 'Stufen nach unten'],
  threads_of_fate: ['Three Errands', 'Drei Besorgungen'],
  the_boundary_beyond: ['The Street of Yesterday', 'Die Straße von gestern'],
  heart_of_the_elders: ['Six Stones', 'Sechs Steine'],
  the_city_of_archives: ['Borrowed Hands', 'Geliehene Hände'],
  the_depths_of_yoth: ['The Red Stair', 'Die rote Treppe'],
  shattered_aeons: ['All Clocks at Once', 'Alle Uhren zugleich'],
  turn_back_time: ['Once More, Earlier', 'Noch einmal, früher'],
  disappearance_at_the_twilight_estate: ['The Guests Who Stayed', 'Die Gäste, die blieben'],
  the_witching_hour: ['Lost in the Copse', 'Verirrt im Gehölz'],
  at_deaths_doorstep: ['Mist in the Ballroom', 'Nebel im Ballsaal'],
  the_secret_name: ['The Crooked Garret', 'Die schiefe Mansarde'],
  the_wages_of_sin: ['Old Debts', 'Alte Schulden'],
  for_the_greater_good: ['Members Only', 'Nur für Mitglieder'],
  union_and_disillusion: ['Fires on the Sandbank', 'Feuer auf der Sandbank'],
  in_the_clutches_of_chaos: ['Cracks in the Evening', 'Risse im Abend'],
  before_the_black_throne: ['The Middle of Nowhere', 'Die Mitte von Nirgendwo'],
  poison: ['Poison', 'Gift'],
  low_tide: ['Low Tide', 'Ebbe'],
  card_guards: ['Card Guards', 'Kartenwachen'],
};
