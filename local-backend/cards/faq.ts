import type { Text } from './words';

/** Questions and answers on single cards, as the deck website and the backend serve them. */
export const FAQ: Record<string, Text> = {
  '01016': [
    '- <b>Can I fire it at an enemy that fights somebody else?</b> Yes. If you miss, the shot hits your friend.\n- See also [Coast Guard Rifle](/card/01029).',
    '- <b>Darf ich damit auf einen Gegner schießen, der mit jemand anderem kämpft?</b> Ja. Verfehlst du ihn, trifft der Schuss den anderen.\n- Siehe auch [Küstenwachgewehr](/card/01029).',
  ],
  '01064': [
    'It stops one effect of the treachery, not the whole card. Anything written below the first line still happens.',
    'Es verhindert einen Effekt des Verrats, nicht die ganze Karte. Was unter der ersten Zeile steht, geschieht trotzdem.',
  ],
  '02021': [
    'You learn which reading it holds only between scenarios. Until then it stays a level 0 card.',
    'Welche Lesung es enthält, erfährst du erst zwischen zwei Szenarien. Bis dahin bleibt es eine Karte der Stufe 0.',
  ],
  '06002': [
    'Her larger decks bring more copies of "Footnote to Murder": one for each ten cards above 20.',
    'Ihre größeren Decks enthalten mehr Exemplare von „Fußnote zu einem Mord“: eines je zehn Karten über 20.',
  ],
};
