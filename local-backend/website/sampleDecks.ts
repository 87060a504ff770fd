/** The decks that the website's one user starts with. */

type Slots = Record<string, number>;

/** Codes by their number of copies: those held once, those held twice. */
const slots = (...codes: string[]): Slots =>
  Object.fromEntries(codes.flatMap((list, i) => list.split(' ').map((code) => [code, i + 1])));

export const SAMPLE_DECKS = [
  {
    name: 'Night Shift',
    investigator_code: '01001',
    tags: 'guardian solo',
    description_md: 'Clear the room first, ask questions later.',
    slots: slots(
      '01000 01006 01007 01016 01017 01018 01019 01020 01021 01022 01023 01024 01025 01030 01031 01032 01033 01034 01035 01036 01037 01038 01039',
      '01086 01087 01088 01089 01092',
    ),
  },
  {
    name: 'Twelve Rounds',
    investigator_code: '60101',
    tags: 'guardian',
    slots: slots(
      '60102 60103 60104',
      '60105 60106 60107 01017 60109 60110 60111 60112 01023 60114 60115 60116 60117 60118 01025',
    ),
  },
];
