import type { DeckMeta, Slots } from '@/model/deck';

/** The decks that the game suggests for a first play, by investigator code. Whole decks: nothing is added to them. */

const meta: Readonly<Record<string, DeckMeta | undefined>> = {
  '06002': { deck_size_selected: '30', faction_selected: 'rogue' },
  '06003': { faction_selected: 'guardian' },
};

/** Codes by their number of copies: those held once, those held twice, and so on. */
const deck = (...codes: string[]): Slots =>
  Object.fromEntries(codes.flatMap((list, i) => list.split(' ').map((code) => [code, i + 1])));

const cards: Readonly<Record<string, Slots | undefined>> = {
  '01001': deck(
    '01000 01006 01007 01016 01017 01018 01019 01020 01021 01022 01023 01024 01025 01030 01031 01032 01033 01034 01035 01036 01037 01038 01039',
    '01086 01087 01088 01089 01092',
  ),
  '06002': deck(
    '01000 06008 06009 01030 01031 01032 01033 01034 01035 01036 01037 01038 01050 01051 01052 01039 01053 01091',
    '01086 01087 01088 01090 01092 01093',
    '06023',
  ),
  '60101': deck(
    '60102 60103 60104',
    '60105 60106 60107 01017 60109 60110 60111 60112 01023 60114 60115 60116 60117 60118 01025',
  ),
};

export const starterDecks = { meta, cards };
