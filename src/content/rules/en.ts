/*
 * Supplies the English rules reference as a single literal array, with no logic of its own.
 * Top-level entries open with the general precedence rules, continue with the glossary terms and
 * end with the appendix on timing; longer topics carry their parts in a nested "rules" list, one
 * level deep. The texts form a web: a glossary entry states a rule briefly and links by "#" and id
 * to the entry that explains it, whether that one is top-level or nested. Agenda_Deck is nothing
 * but such a pointer. Because the ids serve as link targets, renaming one means searching the
 * texts for it as well.
 */
import type { RuleItem } from './types';

/** The other editions take their ids and their order from this one. */
const rules: RuleItem[] = [
  {
    id: 'The_Golden_Rules',
    title: 'The Golden Rule',
    text: `When a card contradicts the rules, follow the card.
- "Cannot" is absolute: no other effect gets past it.`,
  },
  {
    id: 'The_Grim_Rule',
    title: 'The Grim Rule',
    text: `When you can't find the answer to a rules question, resolve it in the way that is worst for the investigators right now, and play on.
- <i>For example, nobody can tell which of “lose 1 resource” and “take 1 horror” comes first: choose the order that hurts more.</i>`,
  },
  {
    id: 'The_Silver_Rule',
    title: 'The Silver Rule',
    text: 'When a card of the scenario contradicts a player card, follow the card of the scenario.',
  },
  {
    id: 'A_An',
    title: 'A, An',
    text: `In a condition, "a" or "an" means at least one. In an effect, it means exactly one.
<i>For example: "if there is an enemy at your location" is also true with three enemies there.</i>`,
  },
  {
    id: 'Ability',
    title: 'Ability',
    text: `An ability is any text on a card that affects the game, apart from flavor text.
- Abilities work only while their card is in play, unless they say or plainly mean otherwise.
- Pay the cost first (see "[Costs](#Costs)"), then resolve what follows (see "[Effects](#Effects)").
- A describing word in front of a list belongs to the whole list (see "[Qualifiers](#Qualifiers)").
- A card that names itself means only this copy (see "[Self-Referential Text](#Self_Referential_Text)").`,
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Constant Abilities',
        text: `A constant ability has no symbol and no bold word in front. It applies all the time while its card is in play and its condition holds.
- It isn't triggered, and nobody can choose to leave it out.
- Several constant abilities add up.`,
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Forced Abilities',
        text: `An ability that begins with <b>Forced</b> – must be resolved every time its moment comes.
- At the same moment, it goes before every [reaction] ability.
- The lead investigator puts several of them in order. See "[Priority of Simultaneous Resolution](#Priority_of_Simultaneous_Resolution)".`,
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Revelation Abilities',
        text: `Resolve an ability that begins with <b>Revelation</b> – as soon as an investigator draws its card, before anything else happens with the card. See "[Revelation](#Revelation)".`,
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Triggered Abilities',
        text: `A triggered ability begins with a symbol. You choose whether to use it.
[free] Free triggered ability
– Use it in any player window. See "[Appendix II: Timing and Gameplay](#Appendix_II_Timing_and_Gameplay)".
[reaction] Reaction
– Use it when its condition occurs, once for each occurrence.
[action] Action
– Use it on your turn with an activate action. Each [action] costs one action.
- You can use an ability only if you can pay its whole cost and its effect can change something.
- Apart from the symbols, the word "may" gives a choice, too. See "[May](#May)".`,
      },
      {
        id: 'Abilities_Keywords',
        title: 'Keywords',
        text: `A keyword is one word, or a few, that stands for a longer rule. See "[Keywords](#Keywords)".
- Having a keyword twice changes nothing.`,
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Spawn Instructions and Prey Instructions',
        text: `These stand on enemies.
- A spawn instruction tells where the enemy enters play. See "[Spawn](#Spawn)".
- A prey instruction tells whom it hunts and engages if it has a choice. See "[Prey](#Prey)".`,
      },
      {
        id: 'Action_Designators',
        title: 'Action Designators',
        text: `A bold word after the symbol, such as <b>Fight</b>, <b>Evade</b>, <b>Investigate</b> or <b>Move</b>, makes the ability that kind of action as well.
- Carry out that action, changed as the ability says.
- Everything that helps or hinders that kind of action applies.
<i>For example: "[action]: <b>Fight.</b> You get +1 [combat] for this attack" is an attack with a bonus, paid with one action.</i>`,
      },
    ],
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Act Deck and Agenda Deck',
    text: `The act deck shows how far the investigators have come, the agenda deck how far the forces against them have.
- Acts advance with clues (see "[Clues](#Clues)"). On any investigator's turn, the investigators may together spend the number that the act asks for, as a [free] ability.
- Agendas advance with doom (see "[Doom](#Doom)"), which is counted in the mythos phase.
- A number with [per_investigator] is multiplied by the number of investigators who began the scenario.
- An act or agenda with <b>Objective</b> – advances as that text says.
To advance the act or agenda deck:
1. Take the tokens off the card. When an agenda advances, take all doom off the other cards in play, too.
2. Turn the card over and follow its back.
3. If the back doesn't say otherwise, the next card of the deck becomes the current one.
- If you reach **(→R#)**, the scenario ends: read the resolution with that number.`,
  },
  {
    id: 'Action',
    title: 'Action',
    text: `On your turn you may take up to **three** actions, in any order, also the same one several times.
- The list of actions is in step "[2.2.1 Take an action](#Investigation_Phase)" of the investigation phase.
- Finish one action before you begin the next.
- Actions that you don't use are lost at the end of your turn.`,
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '“Only As Your First Action”',
        text: 'You can take such an action only if you haven’t taken another one this turn. Abilities and cards that don’t cost an action may come before it.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: '“Take An Action” Vs. “Perform An Action”',
        text: `To take an action is to spend one of your actions on it. To perform an action is to carry out what it does, however it is paid for.
- <i>For example, an event that lets you move “without spending an action” has you perform a move action, but not take one.</i>`,
      },
    ],
  },
  {
    id: 'Activate_Action',
    title: 'Activate Action',
    text: `Use one [action] ability. It may stand on:
- a card that you control
- a card in your threat area
- your location, or an encounter card at your location
- the current act or agenda
Spend one action for each [action] in front of it: [action][action] costs two.
- Ready enemies engaged with you make attacks of opportunity, unless the ability is a fight, evade, parley or resign action.`,
  },
  {
    id: 'Active_Player',
    title: 'Active Player',
    text: 'The active player is the one whose investigator is taking a turn in the investigation phase.',
  },
  {
    id: 'After',
    title: 'After',
    text: `An ability with "after…" is used as soon as what it names is completely resolved.
- Forced abilities come first, then [reaction] abilities. See "[Ability](#Ability)".`,
  },
  {
    id: 'Additional_Costs',
    title: 'Additional Costs',
    text: `An additional cost is paid together with the usual cost of a card, ability or action.
- If you can't pay all of it, you can't do the thing at all.
- <i>For example, with “as an additional cost to move, spend 1 resource” an investigator without resources stays put.</i>`,
  },
  {
    id: 'Agenda_Deck',
    title: 'Agenda Deck',
    text: 'See "[Act Deck and Agenda Deck](#Act_Deck_and_Agenda_Deck)".',
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'rttfa', 'tcu', 'rttcu', 'tde', 'tdea', 'tdeb', 'eoe', 'tskc', 'fof', 'zdm', 'zcf'],
    scenarios: ['fortune_and_folly_part_1', 'fortune_and_folly_part_2'],
    title: 'Alert',
    text: `Alert is a keyword of enemies. When an investigator fails a skill test to evade a ready enemy with alert, that enemy attacks the investigator once the results of the test are applied.
- It does so whether or not it is engaged with that investigator.
- This attack doesn't exhaust it.`,
  },
  {
    id: 'Aloof',
    title: 'Aloof',
    text: `Aloof is a keyword of enemies. An enemy with aloof doesn't engage anybody by itself, neither when it spawns nor later.
- An investigator at its location can engage it with an engage action or a card effect.
- It can't be attacked while it is engaged with nobody.`,
  },
  {
    id: 'As_if',
    title: 'As if…',
    text: `Resolve an effect with "as if" as though what it says were true. For everything else, nothing has changed.
- <i>For example, if you investigate "as if you were at" another location, you use its shroud and its clues, but you never leave your own.</i>
- Cards that show this wording at work: [first card](/card/06004), [second card](/card/02186).`,
  },
  {
    id: 'Asset_Cards',
    title: 'Asset Cards',
    text: `Assets are items, allies, spells and other lasting help. Play one with a play action: pay its cost and put it into your play area, where it stays until something removes it.
- Many assets take up slots. See "[Slots](#Slots)".
- An asset with health or sanity can take damage or horror for you. See "[Dealing Damage/Horror](#Dealing_Damage_Horror)".
- Its [fast] abilities cost no action, its [action] abilities do.`,
  },
  {
    id: 'At',
    title: 'At',
    text: `An ability with "at…" a point in time is resolved between those with "when…" and those with "after…" the same point.
- Several at once are put in order by the lead investigator. See "[Priority of Simultaneous Resolution](#Priority_of_Simultaneous_Resolution)".
- The word "if" in such an ability is checked when the point comes. See "[If](#If)".`,
  },
  {
    id: 'Attach_To',
    title: 'Attach To',
    text: `Put a card that attaches to another one partly under it. They stay together until one of them leaves play.
- The words after "attach to" are checked only at the moment of attaching.
- When the card above leaves play, discard what is attached to it.
- The two cards exhaust and ready by themselves.`,
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Control of Attachments',
        text: `You keep control of your cards that are attached to something you don't control.
<i>For example: only you can use the [reaction] ability of your event that is attached to a location.</i>`,
      },
      {
        id: 'Moving_Attachments',
        title: 'Moving Attachments',
        text: `A card that moves from one card to another stays in play and keeps its tokens.
- If it couldn’t be attached to the new card, it stays where it is.`,
      },
    ],
  },
  {
    id: 'Attack_of_Opportunity',
    title: 'Attack of Opportunity',
    text: `When you take an action while ready enemies are engaged with you, each of them attacks you, unless you fight, evade, parley or resign.
- The attacks come after you have paid for the action and before its effect.
- They don't exhaust the enemies.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Automatic Failure/Success',
    text: `If a skill test fails automatically, your skill value for it counts as 0.
If it succeeds automatically, its difficulty counts as 0.`,
  },
  {
    id: 'Clues',
    title: 'Clues',
    text: `Clues are what the investigators find at locations and spend to advance the act.
- When a location is revealed, put as many clues on it as its clue value says. With [per_investigator], multiply by the number of investigators who began the scenario.
- To discover a clue, take it from your location, usually with an investigate action: test [intellect] against the location's shroud.
- An investigator who is eliminated leaves their clues at their location.`,
  },
  {
    id: 'Costs',
    title: 'Costs',
    text: `A cost is what you give up to use something: the resource cost of a card, the actions of an ability, or whatever stands before its colon.
- Pay all of it or don't begin.
- Pay only with what you control, unless the text says otherwise.
- Once it is paid, the effect follows. If the effect is canceled, the cost stays paid.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: 'Dealing Damage/Horror',
    text: `When an investigator is dealt damage, horror or both:
1. Assign each point to the investigator or to an asset they control: damage to assets with health, horror to assets with sanity. An asset takes no more than it needs to be defeated.
2. Place everything at once. Only now are cards defeated.
- Direct damage and direct horror can't be assigned to assets.
- An asset with damage equal to its health, or horror equal to its sanity, is discarded. An investigator in that state is defeated and suffers a physical or a mental trauma.`,
  },
  {
    id: 'Doom',
    title: 'Doom',
    text: `Doom counts down to the next agenda.
- In each mythos phase, place 1 doom on the current agenda. Then compare all doom in play, on every card, with the number on the agenda: if there is as much or more, the agenda advances.
- At other times doom doesn't advance the agenda, unless the card that places it says so.`,
  },
  {
    id: 'Effects',
    title: 'Effects',
    text: `An effect is what an ability does, apart from its cost.
- Carry out as much of it as you can and skip the rest.
- What follows the word "then" happens only if everything before it was carried out in full.
- An effect that lasts "until" a point in time ends by itself, also if its card has left play.`,
  },
  {
    id: 'Elimination',
    title: 'Elimination',
    text: `An investigator who resigns or is defeated is eliminated and takes no further part in the scenario.
- Put their clues on their location. Enemies engaged with them stay there.
- Remove their other cards from the game.
- When nobody is left, the scenario ends without a resolution, unless the campaign guide says otherwise.`,
  },
  {
    id: 'Engagement',
    title: 'Engagement',
    text: `A ready enemy engages an investigator as soon as both are at the same location. It then stands in their threat area, moves with them and attacks them in the enemy phase.
- If several investigators are there, its prey instruction decides. See "[Prey](#Prey)".
- An exhausted enemy engages nobody until it readies.`,
  },
  {
    id: 'Evade',
    title: 'Evade',
    text: `Test [agility] against the evade value of an enemy engaged with you.
- If you succeed, exhaust the enemy. It is no longer engaged with you.
- If you fail, it stays engaged, but doesn't attack.`,
  },
  {
    id: 'Fight',
    title: 'Fight',
    text: `Test [combat] against the fight value of an enemy at your location.
- If you succeed, deal it 1 damage, or more if a card says so.
- If you fail and it is engaged with one other investigator, that investigator takes the damage.`,
  },
  {
    id: 'If',
    title: 'If',
    text: 'What depends on "if" happens only when the condition holds at the moment the effect is resolved.',
  },
  {
    id: 'Keywords',
    title: 'Keywords',
    text: `- Alert: see "[Alert](#Alert)".
- Aloof: see "[Aloof](#Aloof)".
- Bonded: the card isn't bought for a deck. Set it aside at the start if your deck holds the card named in parentheses.
- Exceptional: the card costs twice its experience, and a deck holds only one copy.
- Exile: an exiled card leaves your deck. To have it again, buy it again.
- Fast: playing the card costs no action and isn't a play action. A fast asset can be played in any player window on your turn, a fast event when its text says.
- Hidden: the card goes to your hand, unseen by others, and leaves it only as its own text says.
- Hunter: in the enemy phase, this enemy moves one location toward the nearest investigator if it is ready and engaged with nobody.
- Massive: while ready, this enemy counts as engaged with every investigator at its location.
- Myriad: a deck can hold three copies, and you pay the experience for only one of them.
- Patrol: in the enemy phase, this enemy moves one location toward the place in parentheses if it is ready and engaged with nobody.
- Peril: you face the card alone. Others can't advise you, play cards, use abilities or commit cards until it is resolved.
- Permanent: the card begins each game in play, can't leave it, and doesn't count toward your deck size.
- Retaliate: if this enemy is ready when you fail a skill test to attack it, it attacks you.
- Seal: take the named chaos token out of the chaos bag and put it on the card. It returns when the card leaves play.
- Surge: after you have resolved the card, draw another encounter card.
- Uses: the card enters play with that many tokens of the kind it names.`,
  },
  {
    id: 'Lead_Investigator',
    title: 'Lead Investigator',
    text: 'The investigators choose one of them to lead at the start of each scenario. The lead investigator decides whenever the rules leave an order or a choice open.',
  },
  {
    id: 'May',
    title: 'May',
    text: 'Whoever the word "may" speaks to decides whether it happens. Without "may", an effect isn\'t optional.',
  },
  {
    id: 'Prey',
    title: 'Prey',
    text: `If an enemy could engage several investigators, or several are equally near when it hunts, its <b>Prey</b> – instruction tells which one it takes.
- If several fit, or none does, the lead investigator chooses.
- With the word "only", the enemy ignores everybody else.`,
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Priority of Simultaneous Resolution',
    text: `- If several things happen at the same time, the lead investigator decides in which order they are resolved.
- Forced abilities go before [reaction] abilities of the same moment.
- If an effect asks several investigators to choose, they do so in player order, beginning with the lead investigator.`,
  },
  {
    id: 'Qualifiers',
    title: 'Qualifiers',
    text: `A describing word in front of a list belongs to every item of the list.
<i>For example: "each exhausted enemy and asset" means exhausted enemies and exhausted assets.</i>`,
  },
  {
    id: 'Resign',
    title: 'Resign',
    text: 'An investigator who resigns leaves the scenario without being defeated and suffers no trauma for it. See "[Elimination](#Elimination)".',
  },
  {
    id: 'Revelation',
    title: 'Revelation',
    text: `When an investigator draws an encounter card or a weakness with a revelation ability, that ability is resolved first.
- A treachery is then discarded, unless its text puts it somewhere else.
- An enemy spawns after its revelation ability.`,
  },
  {
    id: 'Self_Referential_Text',
    title: 'Self-Referential Text',
    text: 'When a card names itself, it means only this copy, not others of the same name.',
  },
  {
    id: 'Skill_Tests',
    title: 'Skill Tests',
    text: `A skill test compares one of your skills with a difficulty: [willpower], [intellect], [combat] or [agility].
- Cards that you commit add 1 for each icon that matches.
- A chaos token changes the result. See "[Skill Test Timing](#Skill_Test_Timing)".`,
  },
  {
    id: 'Slots',
    title: 'Slots',
    text: `The slots limit how many assets of a kind you can have in play:
- 1 accessory
- 1 body
- 1 ally
- 2 hands
- 2 arcane
- 1 tarot
If a new asset doesn't fit, discard others as it enters play until it does. An asset without a slot symbol takes none.`,
  },
  {
    id: 'Spawn',
    title: 'Spawn',
    text: `An enemy with a <b>Spawn</b> – instruction enters play at the location that it names.
- Without one, it enters play engaged with the investigator who drew it.
- If several locations fit, that investigator chooses. If none does, discard the enemy.
- It engages an investigator at its location at once, unless a keyword such as aloof prevents it.`,
  },
  {
    id: 'Trauma',
    title: 'Trauma',
    text: `Trauma stays with an investigator for the rest of the campaign.
- You begin each scenario with 1 damage for each physical trauma and 1 horror for each mental trauma.
- An investigator with as much physical trauma as health is killed, one with as much mental trauma as sanity goes insane. Either way, the investigator is out of the campaign.`,
  },
  {
    id: 'Victory_Display_Victory_Points',
    title: 'Victory Display, Victory Points',
    text: `Put an enemy with victory points into the victory display when it is defeated. At the end of the scenario, add each revealed location with victory points that has no clues on it.
- Each investigator earns as much experience as the display is worth.`,
  },
  {
    id: 'Weakness',
    title: 'Weakness',
    text: `A weakness is a card in your deck that works against you. Resolve its revelation ability when you draw it.
- You can't choose to discard a weakness from your hand.
- Weaknesses don't count toward your deck size.`,
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Appendix II: Timing and Gameplay',
    text: `A round has four phases: mythos, investigation, enemy and upkeep. The first round of a game has no mythos phase.
- In a player window, marked below, investigators can use [free] abilities and play fast cards.`,
    rules: [
      {
        id: 'Mythos_Phase',
        title: 'I. Mythos Phase',
        text: `1.1 The round and the phase begin.
1.2 Place 1 doom on the current agenda.
1.3 Advance the agenda if there is enough doom in play. See "[Doom](#Doom)".
1.4 Each investigator, in player order, draws an encounter card and resolves it.
- Player window
1.5 The phase ends.`,
      },
      {
        id: 'Investigation_Phase',
        title: 'II. Investigation Phase',
        text: `2.1 The phase begins.
- Player window
2.2 The investigators decide who takes the next turn.
- Player window
2.2.1 Take an action, up to three times, with a player window after each:
- Investigate your location
- Move to a connecting location
- Draw a card
- Gain a resource
- Play a card
- Activate an [action] ability
- Fight an enemy at your location
- Engage an enemy at your location
- Try to evade an enemy engaged with you
2.2.2 The turn ends. Go back to 2.2 until each investigator has had one.
2.3 The phase ends.
- While a ready enemy is engaged with you, it makes an attack of opportunity whenever you take an action other than to fight, evade, parley or resign.`,
      },
      {
        id: 'Enemy_Phase',
        title: 'III. Enemy Phase',
        text: `3.1 The phase begins.
3.2 Enemies with hunter or patrol move.
- Player window
3.3 Each investigator, in player order, is attacked by each ready enemy engaged with them. An enemy exhausts after this attack.
- Player window
3.4 The phase ends.`,
      },
      {
        id: 'Upkeep_Phase',
        title: 'IV. Upkeep Phase',
        text: `4.1 The phase begins.
- Player window
4.2 Turn the investigators' mini cards back to their colored side.
4.3 Ready all exhausted cards.
4.4 Each investigator draws 1 card and gains 1 resource.
4.5 Whoever holds more than 8 cards discards down to 8.
4.6 The phase and the round end.`,
      },
      {
        id: 'Skill_Test_Timing',
        title: 'Skill Test Timing',
        text: `1. See which skill is tested, and against which difficulty.
- Player window
2. Commit cards from your hand with icons that match the skill or are wild. Each other investigator at your location can commit one card.
- Player window
3. Reveal a chaos token.
4. Resolve the effect of its symbol, if it has one.
5. Add up your skill value: your skill, what changes it, the icons that you committed and the token.
6. You succeed if the value equals the difficulty or is higher.
7. Carry out what follows from success or failure.
8. The test ends. Discard the committed cards and return the token.`,
      },
    ],
  },
];

/**
 * The default export carries no language in its name, and the local constant is called the same in
 * the German module, so an importer tells the two apart by path alone. When a rule's wording
 * changes, check the entries that restate it. The doom rule, for instance, is told in Doom and
 * again in steps 1.2 and 1.3 of Mythos_Phase: with 3 doom on the agenda, 1 on another card and a
 * threshold of 4, the total of 4 is already enough, since Doom says "as much or more".
 * Skill_Test_Timing likewise counts a tie as success: a value of 3 against difficulty 3 succeeds.
 */
export default rules;
