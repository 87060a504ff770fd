/*
 * Draws made-up cards with DrawnCardFace, at two widths. Each sample names just the fields that
 * matter to it, and a helper fills in the rest that a Card needs. The list is built once, as the
 * module loads, and keeps its order, so the position can serve as the key even though the samples
 * share the same default id.
 */
import { StyleSheet, View } from 'react-native';
import { DrawnCardFace } from '@/components/cardDetail/DrawnCardFace';
import type { Card } from '@/model/card';

/**
 * The defaults come first and the fields last, so whatever a sample sets wins. The name to draw is
 * taken from the name, so a sample gives it only once.
 */
const card = (fields: Partial<Card>): Card => ({
  id: '1',
  code: '1',
  name: '',
  real_name: '',
  renderName: fields.name ?? '',
  pack_code: 'core',
  type_code: 'asset',
  type_name: 'Asset',
  mythos_card: false,
  ...fields,
});
/**
 * Code and name of a type have to be replaced together: with the code alone, an event would keep
 * the default name "Asset".
 */
const event = { type_code: 'event', type_name: 'Event' };
const skill = { type_code: 'skill', type_name: 'Skill' };

/**
 * The values go to the edges: costs of -2, 0 and 12, levels from 0 to 5 and none at all, one to
 * three factions, a very long name and a card without one. The order counts too, as i % 4 === 3
 * draws positions 3, 7, 11 and 15 at 120 instead of 168. The long book title is at 3 and so gets
 * the narrow face; a sample inserted before it would change that.
 */
const CARDS = [
  {
    name: 'Signal Pistol',
    faction_code: 'guardian',
    xp: 0,
    cost: 3,
    skill_combat: 1,
    real_slot: 'Hand',
    traits: 'Item. Weapon. Firearm.',
  },
  {
    name: "Surveyor's Staff",
    faction_code: 'guardian',
    faction2_code: 'seeker',
    xp: 2,
    cost: 3,
    skill_combat: 1,
    skill_intellect: 1,
    real_slot: 'Hand. Arcane',
    traits: 'Item. Weapon. Tool.',
  },
  {
    name: 'Coast Guard Rifle',
    faction_code: 'mystic',
    xp: 5,
    cost: 12,
    skill_wild: 3,
    real_slot: 'Hand x2',
    traits: 'Spell.',
  },
  {
    name: 'The Extraordinarily Long Name of a Forgotten Book',
    faction_code: 'neutral',
    permanent: true,
    traits: 'Item. Relic. Tome. Cursed. Illicit. Occult.',
  },
  { ...event, name: 'Hold the Stair', faction_code: 'guardian', xp: 0, cost: 1, skill_combat: 2, traits: 'Spirit.' },
  {
    ...event,
    name: 'Three-Way Signal',
    faction_code: 'guardian',
    faction2_code: 'seeker',
    faction3_code: 'rogue',
    xp: 1,
    cost: 2,
    skill_agility: 1,
    traits: 'Tactic. Trick.',
  },
  { ...event, name: 'Over the Roofs', faction_code: 'rogue', xp: 3, cost: -2, skill_agility: 2, traits: 'Trick.' },
  { ...event, name: 'Drop the Chandelier', faction_code: 'survivor', xp: 4, cost: 0, traits: 'Improvised.' },
  { ...skill, name: 'Patient Reading', faction_code: 'seeker', xp: 0, skill_intellect: 1, traits: 'Practiced.' },
  { ...skill, name: 'Double the Stakes', faction_code: 'rogue', xp: 3, skill_wild: 2, traits: 'Innate. Gambit.' },
  { ...skill, name: 'Without a Level', faction_code: 'survivor', skill_willpower: 2, skill_wild: 1 },
  {
    ...skill,
    name: 'Shared Silence',
    faction_code: 'seeker',
    faction2_code: 'mystic',
    xp: 0,
    skill_wild: 1,
    traits: 'Innate.',
  },
  { code: '01000', type_code: 'treachery', faction_code: 'neutral' },
  { type_code: 'treachery', subtype_code: 'weakness', name: 'The Unsigned Report', faction_code: 'neutral' },
  { type_code: 'enemy', name: 'Soot Lodger', faction_code: 'mythos', encounter_code: 'torch' },
  {
    type_code: 'investigator',
    name: 'Tessa Varn',
    faction_code: 'guardian',
    skill_willpower: 3,
    skill_intellect: 3,
    skill_combat: 4,
    skill_agility: 2,
  },
].map((fields) => card(fields));

/** What stands in for the pictures of cards. */
export const CardFaces = () => (
  <View style={styles.row}>
    {CARDS.map((one, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <DrawnCardFace key={i} card={one} width={i % 4 === 3 ? 120 : 168} />
    ))}
  </View>
);

/**
 * The faces have fixed widths, so the row must wrap: the first three need 3 × 168 + 2 × 12 = 528,
 * and with less room the third starts a new line.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } });
