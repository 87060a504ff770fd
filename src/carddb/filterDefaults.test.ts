/*
 * Checks the filter defaults against a small database of four cards, one of which brings a
 * location as its other side. A helper limits the calculation to the named codes, so each
 * expectation shows which cards moved a range or switched an offer on.
 */
import { databaseWith } from '../../test/cardDatabase';
import { servedCard } from '../../test/servedCards';
import { calculateDefaultDbFilterState } from './filterDefaults';
import { c } from './queries';
import { sql } from './sql';

test('ranges and offers follow the cards of the list and their other sides', async () => {
  const cellar = servedCard({ code: 'cellar', type_code: 'location', faction_code: 'mythos', shroud: 4, clues: 2 });
  const db = await databaseWith([
    servedCard({ code: 'dog', real_slot: 'Ally', cost: 3, xp: 2, health: 9 }),
    servedCard({ code: 'spell', type_code: 'event', faction_code: 'mystic', faction2_code: 'seeker', cost: -2 }),
    servedCard({ code: 'attic', type_code: 'act', faction_code: 'neutral', linked_card: cellar }),
    servedCard({ code: 'rat', type_code: 'enemy', faction_code: 'mythos', health: 5, enemy_fight: 3 }),
  ]);
  const of = (...codes: string[]) => calculateDefaultDbFilterState(db, sql`${c.code} IN (${codes})`, 0);

  const [ranges, offers] = await of('dog', 'spell', 'attic');
  // The dog's health of 9 leaves enemyHealth at 0, since it is no enemy. Shroud 4 and clues 2 come
  // from the cellar behind the attic.
  expect(ranges).toMatchObject({ level: [0, 2], cost: [0, 3], shroud: [0, 4], clues: [0, 2], enemyHealth: [0, 0] });
  // The spell's second class, seeker, is not offered: the grouping reads faction_code alone.
  expect(offers).toEqual({
    hasCost: true,
    hasXp: true,
    hasSkill: true,
    hasSlot: true,
    hasUses: false,
    hasLocation: true,
    hasEnemy: false,
    hasWeakness: false,
    allFactions: ['mystic', 'guardian', 'neutral'],
  });
  expect((await of('rat'))[0]).toMatchObject({ enemyHealth: [0, 5], enemyFight: [0, 3], cost: [0, 0] });
  expect((await of('rat'))[1]).toMatchObject({ hasEnemy: true, hasCost: false });
  // A cost of -2 is raised to 0.
  expect((await of('spell'))[0].cost).toEqual([0, 0]);
  expect((await of())[1]).toMatchObject({ hasCost: false, hasEnemy: false, hasSkill: true, allFactions: [] });
});
