/*
 * Plays saves, upgrades and deletions on a line of deck versions and checks what the deck is still
 * owed of a campaign. A save writes what was taken into the latest version, while an upgrade adds
 * a version whose entry still names the one before. What is owed follows from that entry, the
 * upgrades made since and the campaign's earnings.
 */
import { expect, test } from 'vitest';
import type { Deck } from '@/model/deck';
import { newLocalDeck, savedLocalDeck, upgradeLocalDeck } from './localDeck';
import { isClaim, owedShare, type Share, shareEntry, takenAfter, withShare } from './share';

const CAMPAIGN = '0123456789';
const now = new Date(0);

/** One line of versions, which gets an entry with each save. */
class Line {
  private readonly versions = [newLocalDeck({ name: 'D', investigatorCode: 'ann', slots: {} }, { uuid: 'v0', now })];
  constructor(private readonly before: Share) {}
  get latest() {
    return this.versions.at(-1) as Deck;
  }
  readonly previousOf = ({ previousDeckId }: Deck) => this.versions.find(({ uuid }) => uuid === previousDeckId?.uuid);
  upgrade(xp: number, exiled: string[] = []) {
    this.versions.push(
      upgradeLocalDeck(this.latest, xp, exiled, { uuid: `v${this.versions.length}`, now }).upgradedDeck,
    );
  }
  owed = (earned: Share) =>
    owedShare(this.latest, { campaign: CAMPAIGN, earned, before: this.before }, this.previousOf);
  save(earned: Share, campaign = CAMPAIGN) {
    const taken = takenAfter(this.latest, { campaign, earned, before: this.before }, this.previousOf);
    this.versions.splice(
      -1,
      1,
      savedLocalDeck({ ...this.latest, meta: withShare(this.latest, campaign, '', taken) }, now),
    );
  }
  drop = () => this.versions.pop();
}

test.each<[string, (line: Line) => void, Share]>([
  ['all of it at first', () => {}, { xp: 3, idol: 1, hex: -1 }],
  ['what came since', (line) => line.save({ xp: 2, idol: 1, lost: 1 }), { xp: 1, lost: -1, hex: -1 }],
  ['nothing again after a restart', (line) => line.save({ xp: 3, idol: 1, hex: -1 }), {}],
  [
    'the cards after an upgrade that was cut off',
    (line) => {
      // The entry of v0 says that nothing was taken. v1 then brings 3 experience and exiles the
      // one hex, which settles both without an entry of its own, so idol alone is left.
      line.save({});
      line.upgrade(3, ['hex']);
    },
    { idol: 1 },
  ],
  [
    'all again once the upgrade is deleted',
    (line) => {
      line.save({});
      line.upgrade(3);
      line.save({ xp: 3, idol: 1, hex: -1 });
      line.drop();
    },
    { xp: 3, idol: 1, hex: -1 },
  ],
  [
    'no card back that somebody else exiled',
    (line) => {
      line.save({ xp: 3, idol: 1, hex: -1 });
      line.upgrade(0, ['own']);
    },
    {},
  ],
  [
    'the same whatever another campaign gave',
    (line) => {
      // The other campaign's save also moves this campaign's entry on to v1. Otherwise the 5
      // experience of that upgrade would count as given by this one, and 3 - 1 = 2 would no longer
      // be owed.
      line.save({ xp: 1 });
      line.upgrade(5);
      line.save({ xp: 5 }, 'another');
    },
    { xp: 2, idol: 1, hex: -1 },
  ],
])('a deck is owed %s', (_, play, expected) => {
  const line = new Line({});
  play(line);
  expect(line.owed({ xp: 3, idol: 1, hex: -1, none: 0 })).toEqual(expected);
});

test('a question about cards leaves the experience for later', () => {
  const line = new Line({ xp: 1 });
  // Earnings that don't name experience keep the 1 from before in the entry, so a later question
  // that names it gives 3 - 1 = 2.
  line.save({ idol: 1 });
  expect([line.owed({ idol: 1 }), line.owed({ xp: 3, idol: 1 })]).toEqual([{}, { xp: 2 }]);
});

test('a deck without a readable entry counts as one from before', () => {
  const line = new Line({ xp: 1 });
  for (const stored of ['', '{', '[]', '{"of":"v0"}']) {
    // The key ends in the first 8 characters of the campaign's id.
    line.latest.meta = { campaign_01234567: stored };
    expect([shareEntry(line.latest, CAMPAIGN), line.owed({ xp: 3 })]).toEqual([undefined, { xp: 2 }]);
  }
});

// One gain other than an exile is enough, whatever is lost along with it.
test.each<[Share, boolean]>([
  [{ xp: 1, idol: -1 }, true],
  [{ idol: 1, hex: -1 }, true],
  [{ 'result#a': 1 }, true],
  [{ hex: -1, 'exile#idol': 1 }, false],
  [{ xp: -2, idol: 1 }, true],
  [{}, false],
])('%j is offered: %s', (owed, expected) => {
  expect(isClaim(owed)).toBe(expected);
});
