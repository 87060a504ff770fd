/*
 * Times the card and story markup readers on made texts that carry their own number, so that none
 * repeats within a pass. A first pass warms up the card reader, a second reads texts that are
 * nearly all new, and a third goes over the same ones to show what reading again costs.
 */
import { readCardText } from '@/ui/text/cardMarkup';
import { readFlavorText } from '@/ui/text/flavorMarkup';

/** How long the texts take that scrolling and swiping bring into view. */

const cardText = (i: number) => `[[Item]]. [[Tool]]. Uses (${i} secrets).
<b>Forced</b> – After you fail a test of [willpower] (${i % 9}): Take 1 damage.
[action] Exhaust this card: <b>Investigate.</b> You get +1 [intellect] for <i>this <b>investigation</b></i>.
- If you succeed, discover 1 clue [per_investigator] at your location.
- If not, draw ${i} cards.`;
const story = (i: number) =>
  `You count ${i} steps. <b>Something</b> moves in the <i>dark</i>.\n\n<cite>The Keeper</cite>`;

const BATCH = 50;

/** Microseconds for each text, in the middle one of several batches. */
function perText(read: (i: number) => unknown): number {
  // Batch 2 reads texts 100 to 149; all 18 batches make 900.
  const times = Array.from({ length: 18 }, (_, batch) => {
    const began = performance.now();
    for (let i = 0; i < BATCH; i++) read(batch * BATCH + i);
    return ((performance.now() - began) / BATCH) * 1000;
  });
  // Of 18 sorted times, index 9 is the upper of the two middle ones.
  return times.sort((a, b) => a - b)[9] ?? 0;
}

export default async function benchText() {
  const reading = { links: false, bullets: true };
  // Negative numbers give other texts than the measured ones, except for text 0.
  perText((i) => readCardText(cardText(-i), reading));
  return [
    {
      name: 'Read a card text',
      value: perText((i) => readCardText(cardText(i), reading)),
      limit: 200,
      unit: 'µs',
    },
    { name: 'Read it again', value: perText((i) => readCardText(cardText(i), reading)), limit: 5, unit: 'µs' },
    { name: 'Read a story text', value: perText((i) => readFlavorText(story(i))), limit: 50, unit: 'µs' },
  ];
}
