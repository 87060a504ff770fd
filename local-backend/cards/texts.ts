/** Texts of cards that no phrase fits, by code; `back` is the text of the other side. */
import type { Text } from './words';

/**
 * Each pair holds English first, then German. `text` is added after the texts of a card's marks,
 * so an entry without it, such as '01108', leaves those alone. A `back` also makes an encounter
 * card double-sided; `backName` is read for encounter cards only. Codes in braces stand for cards,
 * double brackets for traits, and single brackets for symbols; both languages need the same codes.
 * A reprint copies its original's texts, so an entry under the reprint's own code would have no
 * effect.
 */
export const TEXTS: Record<string, { text?: Text; backName?: Text; back?: Text }> = {
  '02110': {
    text: [
      'Whenever you upgrade your deck, you may trade two level 0 cards for two others at no cost.',
      'Immer wenn du dein Deck aufwertest, darfst du zwei Karten der Stufe 0 kostenlos gegen zwei andere tauschen.',
    ],
  },
  '02186': {
    text: [
      '<b>Investigate.</b> Investigate as if you were at a connecting location.',
      '<b>Ermitteln.</b> Ermittle, als ob du an einem verbundenen Ort wärst.',
    ],
  },
  '04106': {
    text: [
      'When you buy a reading of an unread find, buy two at once; chance decides which ones you get.',
      'Wenn du die Lesung eines ungelesenen Fundes kaufst, kaufe zwei auf einmal; der Zufall entscheidet, welche.',
    ],
  },
  '04109': {
    text: [
      'After each scenario, one [[Spell]] upgrade costs you 1 experience less.',
      'Nach jedem Szenario kostet dich eine Aufwertung eines [[Zaubers]] 1 Erfahrung weniger.',
    ],
  },
  '04244': {
    text: [
      'You wear somebody else. Your health and your sanity are 7.',
      'Du trägst jemand anderen. Deine Ausdauer und deine geistige Gesundheit betragen 7.',
    ],
  },
  '06004': {
    text: [
      '<b>Move.</b> Move as if no enemy were engaged with you.',
      '<b>Bewegen.</b> Bewege dich, als ob kein Gegner mit dir im Kampf wäre.',
    ],
  },
  '06167': {
    text: [
      'Your deck is 5 cards larger and may hold one level 0 card of any class.',
      'Dein Deck ist um 5 Karten größer und darf eine Karte der Stufe 0 aus jeder Klasse enthalten.',
    ],
  },
  '07303': {
    text: [
      'Your deck is 5 cards larger and holds at least 10 skills. Five of them start under this card.',
      'Dein Deck ist um 5 Karten größer und enthält mindestens 10 Fertigkeiten. Fünf davon beginnen unter dieser Karte.',
    ],
  },
  '08031': {
    text: [
      'Your deck is 15 cards larger. Draw 2 cards in place of 1 each round and discard one of them.',
      'Dein Deck ist um 15 Karten größer. Ziehe jede Runde 2 Karten statt 1 und wirf eine davon ab.',
    ],
  },
  '08046': {
    text: [
      'Your deck is 5 cards smaller and holds no card twice.',
      'Dein Deck ist um 5 Karten kleiner und enthält keine Karte doppelt.',
    ],
  },
  '08059': {
    text: [
      'After each scenario two upgrades cost 1 experience less, while every new card costs 1 more.',
      'Nach jedem Szenario kosten zwei Aufwertungen 1 Erfahrung weniger, jede neue Karte dagegen 1 mehr.',
    ],
  },
  '08062': {
    text: [
      'Place 1 charge here whenever an investigator fails a test.',
      'Lege 1 Ladung hierher, immer wenn einem Ermittler eine Probe misslingt.',
    ],
  },
  '09077': {
    text: [
      'Your deck is 10 cards larger. Ten [[Illicit]] cards of it form a market beside the table.',
      'Dein Deck ist um 10 Karten größer. Zehn [[illegale]] Karten daraus bilden einen Markt neben dem Tisch.',
    ],
  },
  '53010': {
    text: [
      'Your deck holds no card for the ally slot. Your first event each turn costs 2 resources less.',
      'Dein Deck enthält keine Karte für den Verbündeten-Slot. Dein erstes Ereignis jedes Zuges kostet 2 Ressourcen weniger.',
    ],
  },
  '60531': {
    text: [
      'After each scenario, buy back up to 3 exiled cards for 1 experience less each.',
      'Kaufe nach jedem Szenario bis zu 3 verbannte Karten für je 1 Erfahrung weniger zurück.',
    ],
  },
  '90052': {
    text: [
      'Keep your second deck beside this card. Its cards enter play from here and never reach your hand.',
      'Lege dein zweites Deck neben diese Karte. Seine Karten kommen von hier ins Spiel und nie auf deine Hand.',
    ],
  },
  '01105': {
    backName: ['The Smoke Comes In', 'Der Rauch dringt ein'],
    text: [
      'It smells of lamp oil. Nobody in the house owns a lamp.',
      'Es riecht nach Lampenöl. Niemand im Haus besitzt eine Lampe.',
    ],
    back: [
      'Each investigator takes 1 horror or discards 1 card.',
      'Jeder Ermittler nimmt 1 Horror oder wirft 1 Karte ab.',
    ],
  },
  '01106': {
    backName: ['Footsteps in the Ash', 'Schritte in der Asche'],
    text: ['The wood is warm to the touch and hums a little.', 'Das Holz ist warm und summt leise.'],
    back: [
      'Shuffle the discarded lodgers back into the encounter deck.',
      'Mische die abgelegten Mieter zurück in das Begegnungsdeck.',
    ],
  },
  '01107': {
    backName: ['Nothing Underneath', 'Nichts darunter'],
    text: ['Below you there is only light.', 'Unter euch ist nur noch Licht.'],
    back: [
      '<b>The stair is gone.</b> Every investigator still inside is defeated.',
      '<b>Die Treppe ist fort.</b> Jeder Ermittler, der noch im Haus ist, ist besiegt.',
    ],
  },
  '01108': {
    backName: ['More Doors Than Before', 'Mehr Türen als zuvor'],
    back: ['Put the Attic, the Cellar and the Parlour into play.', 'Bringt Dachboden, Keller und Salon ins Spiel.'],
  },
  '01109': {
    backName: ['Somebody Lives Here', 'Hier wohnt jemand'],
    back: ['{01117} opens the door. She knows the way down.', '{01117} öffnet die Tür. Sie kennt den Weg nach unten.'],
  },
  '01115': {
    text: [
      '[action]: Ask the portraits. Look at the top card of the encounter deck.',
      '[action]: Befrage die Bildnisse. Sieh dir die oberste Karte des Begegnungsdecks an.',
    ],
  },
  '01122': {
    backName: ['Morning', 'Der Morgen'],
    text: ['They burn in broad daylight now.', 'Sie brennen jetzt am helllichten Tag.'],
    back: [
      '<b>The night is over.</b> Count the names that are still on the list.',
      '<b>Die Nacht ist vorbei.</b> Zählt die Namen, die noch auf der Liste stehen.',
    ],
  },
  '01123': {
    backName: ['The Last Name', 'Der letzte Name'],
    back: [
      '<b>Resolution 1.</b> The list is shorter than it was.',
      '<b>Auflösung 1.</b> Die Liste ist kürzer, als sie war.',
    ],
  },
  '01126': {
    text: [
      '[action]: Heal 1 damage. Once each game for each investigator.',
      '[action]: Heile 1 Schaden. Einmal pro Spiel und Ermittler.',
    ],
  },
  '01143': {
    backName: ['It Was Never Empty', 'Er war nie leer'],
    text: ['There has been no water in the race for years.', 'Seit Jahren führt der Graben kein Wasser.'],
    back: ['{01157} wakes and attacks every investigator.', '{01157} erwacht und greift jeden Ermittler an.'],
  },
  '01144': {
    backName: ['Where the Water Went', 'Wohin das Wasser ging'],
    back: ['Put the Wheelhouse into play.', 'Bringt das Radhaus ins Spiel.'],
  },
  '01156': {
    text: [
      '<b>Forced</b> – When you enter: take 1 horror.',
      '<b>Erzwungen</b> – Wenn du diesen Ort betrittst: Nimm 1 Horror.',
    ],
  },
  '01169': {
    text: ['This enemy enters play with 1 doom on it.', 'Dieser Gegner kommt mit 1 Verderben ins Spiel.'],
  },
  '02042': {
    backName: ['Pens Down', 'Stifte weg'],
    text: ['The clock has stopped writing down the minutes.', 'Die Uhr hat aufgehört, die Minuten zu notieren.'],
    back: ['{02058} enters play in the Cloister.', '{02058} kommt im Kreuzgang ins Spiel.'],
  },
  '02045': {
    backName: ['Two Answers', 'Zwei Antworten'],
    back: ['The candidate is not alone.', 'Der Prüfling ist nicht allein.'],
  },
  '09681': {
    text: [
      'Turn this key over when its bearer takes horror.',
      'Drehe diesen Schlüssel um, wenn sein Träger Horror nimmt.',
    ],
  },
  '10550': {
    text: [
      'Somebody has laid one plate too many. Choose who sits down.',
      'Jemand hat einen Teller zu viel gedeckt. Wählt, wer sich setzt.',
    ],
  },
  '50036': {
    text: [
      'This enemy has +1 fight for each other [[Ghoul]] here.',
      'Dieser Gegner erhält +1 Kampf für jeden weiteren [[Ghul]] an diesem Ort.',
    ],
  },
};

/** Shown in italics below the text; each card gets one by its code. */
export const FLAVORS: readonly Text[] = [
  ['"You did lock it, didn\'t you?"', '„Du hast doch abgeschlossen, oder?“'],
  ['It was colder on the inside.', 'Innen war es kälter.'],
  ['Nobody asked who had paid for it.', 'Niemand fragte, wer dafür bezahlt hatte.'],
  ['The ink had not dried in forty years.', 'Die Tinte war in vierzig Jahren nicht getrocknet.'],
  ['"Count again. Slowly."', '„Zähl noch einmal. Langsam.“'],
  ['Every house keeps one room to itself.', 'Jedes Haus behält ein Zimmer für sich.'],
  ['', ''],
];
