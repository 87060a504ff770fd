/*
 * Feeds sample texts to the card, guide and flavour components, each text packed with one family
 * of markup. The samples are constants, so a change in how a text looks comes from the components
 * or the style context.
 */
import { View } from 'react-native';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

/**
 * Line breaks in the literal are part of the text, so its lines must stay at the left margin. The
 * /n before Fast is a slash and a letter, not an escape, and reaches the component as such. The
 * line starting with -2 has no space after the dash, unlike the list lines above it, which tests
 * that the two are told apart.
 */
const CARD = `[[Item]]. [[Tool]]. Uses (3 secrets).
<b>Forced</b> – After you fail a test of [willpower] (2) or [combat] (X): Take 1 damage/nFast. Play only during your turn.
[action] Exhaust this card: <b>Investigate.</b> You get +1 [intellect] for this investigation and <i>may <b>ignore</b> the shroud</i>.
- If you succeed, choose one or more of the following, and go on with the next line of text:
-- Discover 1 clue [per_investigator] at your location.
= Draw 1 card.
- Lose [Unknown] resources, never below -2.
-2 is a number.
---
<u>Underlined</u>, <strike>struck [free] out</strike>, <em>emphasis</em>, <red>a red remark</red>, <smallcaps>small capitals</smallcaps>, <minicaps>Mini Capitals</minicaps>, <typewriter>typed by hand</typewriter>, <b><i>bold italic</i></b>.
<center>A line in the middle</center><right>and one at the right</right><blockquote>Quoted from another card, in a paragraph that is long enough to need a second line of text on most phones.</blockquote>After it.`;

/**
 * All on one line with single spaces, so the symbols wrap like words and can be compared in height
 * with each other.
 */
const SYMBOLS =
  '[guardian] [seeker] [mystic] [rogue] [survivor] [neutral] [willpower] [intellect] [combat] [agility] [wild] [elder_sign] [skull] [cultist] [tablet] [elder_thing] [auto_fail] [curse] [bless] [frost] [per_investigator] [weakness] [action] [reaction] [free] [bullet] [guide_bullet] [seal_a] [seal_b] [seal_c] [seal_d] [seal_e] [day] [night] [codex]';

/**
 * Puts symbols where brackets already have a meaning: [action] inside the label of a link, and
 * [wild] inside a table cell. One link points to a heading, the other to a path.
 */
const MARKDOWN = `# Notes on the deck
Play **Flashlight** *early*, see [the rules of [action] abilities](#Actions) and [a card](/card/01001).
* Keep two copies
* Sell the rest, unless the next scenario asks for them, which it may well do if you lose this one

| Card | Cost | Level |
|---|---|---|
| Knife | 1 | 0 |
| Lucky coin [wild] | 2 | 3 |`;

/**
 * The bold tag opens on one line and closes on the next, so the style has to carry over the break.
 */
const GUIDE = `Gather all cards from these encounter sets:
[encounter=core]
<b>One tag over
two paragraphs</b>, and connections:
[location=red_square]
- First point
- Second point`;

/**
 * The quote also spans two lines, and the closing cite follows its sentence with no break between.
 */
const STORY = `The lamp goes out. <b>Something</b> moves in the <i>dark</i>, and you count […] the steps to the door.
<center><game>The Long Way Home</game></center>
<fancy>Dear Ann, don't come here.</fancy> <fancy_u>Ever.</fancy_u>
<blockquote>Whoever reads this has found the cellar.
Close the door behind you.</blockquote>
<innsmouth>It is awake</innsmouth> <typewriter>REPORT 12</typewriter> <smallcaps>Chapter one</smallcaps>
You draw [skull] or [elder_sign].<cite>The Keeper</cite>`;

/** The markup of card, guide and story texts. */
export function Texts() {
  // Only the markdown sample gets a link handler, which shows the address in an alert and goes
  // nowhere. The guide and story texts use the same component and differ by the flavor prop.
  return (
    <View>
      <CardTextComponent text={CARD} />
      <CardTextComponent text={SYMBOLS} />
      <CardTextComponent text={MARKDOWN} onLinkPress={(url) => window.alert(url)} />
      <CampaignGuideTextComponent text={GUIDE} />
      <CampaignGuideTextComponent text={STORY} flavor />
      <CardFlavorTextComponent text="<game>A title of the rules</game>" sizeScale={1.2} />
    </View>
  );
}
