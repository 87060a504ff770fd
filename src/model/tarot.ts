/*
 * Builds the tarot cards with their titles and both effects. The rows in `getTarotCards` carry the
 * id and the three texts, and the place of a row becomes the card's number. The result is a record
 * in which a card is looked up by its id or which is walked through in order. Nothing is kept
 * between calls: each call translates all texts again and returns new objects, so a record that is
 * held on to stays in the language it was built in.
 */
import { translate } from '@/content/i18n/translate';

/**
 * One card with the texts for both ways it can lie. Which way it lies is not kept here, so whoever
 * draws a card has to remember that beside it and choose between `text` and `inverted_text`.
 */
export interface TarotCard {
  /**
   * The same string as the card's key in the record, so a card taken out of it can still be found
   * again. It is not translated and stays the same in every language.
   */
  id: string;
  /** Its number in the major arcana. */
  position: number;
  /**
   * Translated, and with the numeral already in it, as in "The Magician · I". Showing `position`
   * next to it would give the number twice.
   */
  title: string;
  /** The effect on one game; markup as on cards. */
  text: string;
  /** The effect of the reversed card. */
  inverted_text: string;
}

/**
 * The deck doesn't depend on the kind of reading: `getTarotCards` takes no argument and gives the
 * same 22 cards for each of these.
 */
export type TarotReadingType = 'chaos' | 'balance' | 'choice' | 'destiny' | 'observed' | 'damned' | 'custom';

/** The 22 cards by id, in order, in the language of the moment. */
export function getTarotCards(): Record<string, TarotCard> {
  // The order of the rows counts, because `position` is the index: The Fool is 0, Justice 11 and
  // The World 21. The numeral in a title is written by hand, so a row that is moved or put in
  // between shifts the positions after it but not the titles. The list is made inside the function
  // for the sake of the language; as a constant of the module it would be translated only once.
  const cards: [id: string, title: string, text: string, inverted: string][] = [
    [
      'the_fool',
      translate`The Fool · 0`,
      translate`Each investigator may replace their whole opening hand one more time.`,
      translate`Investigators can't replace cards of their opening hands.`,
    ],
    [
      'the_magician',
      translate`The Magician · I`,
      translate`Each investigator starts the game with 2 additional resources.`,
      translate`Each investigator starts the game with 2 fewer resources.`,
    ],
    [
      'the_high_priestess',
      translate`The High Priestess · II`,
      translate`Each investigator gets +1 [intellect] during the first 3 rounds.`,
      translate`Each investigator gets -1 [intellect] during the first 3 rounds.`,
    ],
    [
      'the_empress',
      translate`The Empress · III`,
      translate`Each investigator draws 1 additional card for their opening hand.`,
      translate`After opening hands are drawn, each investigator discards 1 card of their choice.`,
    ],
    [
      'the_emperor',
      translate`The Emperor · IV`,
      translate`Each investigator gets +1 [combat] during the first 3 rounds.`,
      translate`Each investigator gets -1 [combat] during the first 3 rounds.`,
    ],
    [
      'the_hierophant',
      translate`The Hierophant · V`,
      translate`Each investigator gets +1 [willpower] during the first 3 rounds.`,
      translate`Each investigator gets -1 [willpower] during the first 3 rounds.`,
    ],
    [
      'the_lovers',
      translate`The Lovers · VI`,
      translate`Once in the game, each investigator may heal 1 damage and 1 horror from another investigator at their location.`,
      translate`Damage and horror can't be healed during the first 3 rounds.`,
    ],
    [
      'the_chariot',
      translate`The Chariot · VII`,
      translate`Each investigator takes 1 additional action in their first turn.`,
      translate`Each investigator takes 1 fewer action in their first turn.`,
    ],
    [
      'strength',
      translate`Strength · VIII`,
      translate`The first attack of each investigator that hits deals 1 additional damage.`,
      translate`The first attack of each investigator that hits deals 1 less damage.`,
    ],
    [
      'the_hermit',
      translate`The Hermit · IX`,
      translate`Each investigator who is alone at their location gets +1 [agility].`,
      translate`Each investigator who is alone at their location gets -1 [agility].`,
    ],
    [
      'wheel_of_fortune',
      translate`Wheel of Fortune · X`,
      translate`The first time an [auto_fail] token is revealed, ignore it and reveal another token.`,
      translate`The first time an [elder_sign] token is revealed, ignore it and reveal another token.`,
    ],
    [
      'justice',
      translate`Justice · XI`,
      translate`Ignore the first doom that would be placed on the first agenda.`,
      translate`The first agenda starts with 1 doom on it.`,
    ],
    [
      'the_hanged_man',
      translate`The Hanged Man · XII`,
      translate`Once in the game, each investigator may take 1 horror to draw 2 cards.`,
      translate`Each investigator takes 1 horror the first time their deck or hand runs out of cards.`,
    ],
    [
      'death',
      translate`Death · XIII`,
      translate`The first time an investigator would be defeated, they heal 1 damage and 1 horror and stay in the game.`,
      translate`Each investigator starts the game with 1 damage.`,
    ],
    [
      'temperance',
      translate`Temperance · XIV`,
      translate`During the first 3 rounds, each investigator gains 1 additional resource in the upkeep phase.`,
      translate`Investigators gain no resource in the upkeep phase of the first 2 rounds.`,
    ],
    [
      'the_devil',
      translate`The Devil · XV`,
      translate`The first weakness that each investigator draws is shuffled back into their deck.`,
      translate`Each investigator loses 2 resources whenever they draw a weakness.`,
    ],
    [
      'the_tower',
      translate`The Tower · XVI`,
      translate`Skip the first encounter card of each investigator.`,
      translate`Each investigator draws 1 additional encounter card in the second round.`,
    ],
    [
      'the_star',
      translate`The Star · XVII`,
      translate`The first time an [elder_sign] token is revealed, each investigator heals 1 horror.`,
      translate`Each investigator starts the game with 1 horror.`,
    ],
    [
      'the_moon',
      translate`The Moon · XVIII`,
      translate`The first enemy that each investigator draws enters play exhausted.`,
      translate`The first enemy that each investigator draws attacks them at once.`,
    ],
    [
      'the_sun',
      translate`The Sun · XIX`,
      translate`The first time each investigator succeeds at investigating, they discover 1 additional clue at their location.`,
      translate`The first time each investigator succeeds at investigating, they discover no clue.`,
    ],
    [
      'judgement',
      translate`Judgement · XX`,
      translate`For this game, replace one [skull] token in the chaos bag with a 0 token.`,
      translate`For this game, replace the best number token in the chaos bag with a [skull] token.`,
    ],
    [
      'the_world',
      translate`The World · XXI`,
      translate`If the investigators win this game, each of them earns 1 additional experience.`,
      translate`Each investigator earns 1 less experience from this game.`,
    ],
  ];
  // An object keeps string keys in the order in which they were added, so its values come out from
  // 0 to 21. That holds only while no id looks like a whole number, since such keys would move to
  // the front. Ids must also differ: of two equal ones the later card would replace the earlier,
  // and a position would be missing.
  return Object.fromEntries(
    cards.map(([id, title, text, inverted_text], position) => [id, { id, position, title, text, inverted_text }]),
  );
}
