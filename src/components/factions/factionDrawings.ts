/**
 * The patterns of the classes: lines and shapes for a band 48 units high, drawn in one colour and so faint that they may
 * be bold.
 */

interface FactionDrawing {
  /** The width that it is made for. */
  width: number;
  /** One copy spans the whole band where that is wider, instead of being repeated. */
  stretches?: boolean;
  /** Its own; without it the header decides. */
  color?: string;
  /** Filled shapes. */
  fill?: string;
  /** Lines, with their thickness. */
  lines?: string;
  thickness?: number;
}

const HEIGHT = 48;
/**
 * One decimal keeps the path strings short.
 */
const round = (value: number) => Math.round(value * 10) / 10;
const at = (x: number, y: number) => `${round(x)} ${round(y)}`;
/**
 * Calls `draw` with 0 to count - 1 and joins the pieces without a separator, so each piece has to
 * begin with its own path command.
 */
const steps = (count: number, draw: (i: number) => string) => Array.from({ length: count }, (_, i) => draw(i)).join('');
const line = (...points: [number, number][]) => `M${points.map(([x, y]) => at(x, y)).join('L')}`;
/**
 * Two half circles, because an arc that ends where it starts draws nothing.
 */
const circle = (x: number, y: number, r: number) =>
  `M${at(x - r, y)}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
/**
 * The first corner points straight up unless `turn`, in radians, moves it. With `jump` 2 and five
 * corners the line visits 0, 2, 4, 1, 3 and so draws a five-pointed star.
 */
const polygon = (x: number, y: number, r: number, corners: number, turn = 0, jump = 1) =>
  `${line(
    ...Array.from({ length: corners }, (_, i): [number, number] => {
      const angle = turn - Math.PI / 2 + (i * jump * 2 * Math.PI) / corners;
      return [x + r * Math.cos(angle), y + r * Math.sin(angle)];
    }),
  )}Z`;

/** Shields in two rows, each with a bar across. */
function guardian(): FactionDrawing {
  // `x` is the middle and `y` the height of the upper corners. The point lies 1.03 h below: with h
  // 22 the rows that start at 3 and 25 end near 25.7 and 47.7, just inside the band.
  const shield = (x: number, y: number, h: number) =>
    `M${at(x - h * 0.42, y)}q${at(h * 0.42, -h * 0.16)} ${at(h * 0.84, 0)}v${round(h * 0.45)}q0 ${round(h * 0.4)} ${at(
      -h * 0.42,
      h * 0.58,
    )}q${at(-h * 0.42, -h * 0.18)} ${at(-h * 0.42, -h * 0.58)}z`;
  const bar = (x: number, y: number) => `${line([x, y], [x, y + 18])}${line([x - 7, y + 7], [x + 7, y + 7])}`;
  return {
    width: 344,
    stretches: true,
    lines: steps(9, (i) => {
      // Runs from 0 to 344, the full width, so the upper row has a shield centred on either edge.
      const x = i * 43;
      return `${shield(x, 3, 22)}${bar(x, 3)}${shield(x + 21.5, 25, 22)}${bar(x + 21.5, 25)}`;
    }),
    thickness: 2.5,
  };
}

/** A chart of stars. */
function seeker(): FactionDrawing {
  const stars: [x: number, y: number, size: number][] = [
    [14, 30, 3],
    [42, 12, 2],
    [66, 26, 4],
    [95, 38, 2],
    [118, 15, 3],
    [152, 9, 2],
    [171, 33, 4],
    [204, 22, 2],
    [226, 40, 3],
    [250, 13, 4],
    [283, 28, 2],
    [309, 10, 3],
    [336, 37, 2],
  ];
  const path = stars.map(([x, y]): [number, number] => [x, y]);
  // The chart's line goes on across the seam between copies: 374 is the first star's 14 plus the
  // width of 360, and -24 is the last star's 336 minus it. Whoever moves either star must move
  // these ends too. Stars of size 4 get two rings.
  return {
    width: 360,
    color: '#000',
    fill: stars.map(([x, y, size]) => circle(x, y, size)).join(''),
    lines: `${line(...path, [374, 30])}${line([-24, 37], [14, 30])}${stars
      .filter(([, , size]) => size === 4)
      .map(([x, y]) => `${circle(x, y, 9)}${circle(x, y, 15)}`)
      .join('')}${steps(12, (i) => line([i * 30 + 4, 2], [i * 30 + 4, 6]))}`,
    thickness: 1.2,
  };
}

/** Fans of thin rays under a double zigzag. */
function rogue(): FactionDrawing {
  // The 25 points run from 0 to 360, and both ends have an even index, hence the same height, so
  // that repeated copies join.
  const zigzag = (y: number) =>
    line(...Array.from({ length: 25 }, (_, i): [number, number] => [i * 15, y + (i % 2) * 7]));
  // Each fan has nine rays from 198 to 342 degrees. The sine is negative there and y grows
  // downwards, so they point up from the lower edge, from 5 to 28 units away from its centre.
  return {
    width: 360,
    lines: `${zigzag(2)}${zigzag(7)}${steps(13, (i) =>
      steps(9, (ray) => {
        const angle = Math.PI * (1 + (ray + 1) / 10);
        const [x, y] = [Math.cos(angle), Math.sin(angle)];
        return line([i * 30 + 5 * x, HEIGHT + 5 * y], [i * 30 + 28 * x, HEIGHT + 28 * y]);
      }),
    )}`,
    thickness: 1.6,
  };
}

/** Signs of some secret book. */
function mystic(): FactionDrawing {
  // Each sign is drawn around the point that it is given.
  const signs: ((x: number, y: number) => string)[] = [
    (x, y) => `${circle(x, y, 11)}${polygon(x, y, 11, 3)}${circle(x, y, 3)}`,
    (x, y) => `M${at(x - 6, y - 9)}a10 10 0 1 0 0 18a13 13 0 0 1 0 -18`,
    (x, y) => `M${at(x - 11, y)}q11 -11 22 0q-11 11 -22 0${circle(x, y, 3)}${line([x, y - 9], [x, y - 13])}`,
    (x, y) => polygon(x, y, 11, 5, 0, 2),
    (x, y) => `${line([x, y - 11], [x, y + 11])}${line([x - 7, y - 4], [x + 7, y - 4])}M${at(x - 7, y + 5)}q7 9 14 0`,
    (x, y) => `M${at(x, y)}a2 2 0 0 1 4 0a5 5 0 0 1 -10 0a8 8 0 0 1 16 0a10 10 0 0 1 -9 10`,
    (x, y) => `${polygon(x, y, 10, 4)}${line([x - 10, y], [x + 10, y])}${circle(x, y - 14, 2)}`,
  ];
  // Steps of 3 through seven signs visit every one before any comes again: 0, 3, 6, 2, 5, 1, 4.
  // Another number of signs must not be a multiple of 3, or some would never show.
  return {
    width: 360,
    lines: steps(14, (i) => signs[(i * 3) % signs.length]?.(14 + i * 25, i % 2 ? 33 : 17) ?? ''),
    thickness: 1.7,
  };
}

/** Marks of claws. */
function survivor(): FactionDrawing {
  // Runs down to a tip at the lower left and back along a slightly different curve; the sliver
  // between the two is what gets filled.
  const scratch = (x: number, y: number, length: number) =>
    `M${at(x, y)}q${at(-length * 0.16, length * 0.5)} ${at(-length * 0.5, length)}q${at(length * 0.18, -length * 0.42)} ${at(
      length * 0.5,
      -length,
    )}z`;
  // The two middle claws start higher and are longer: the lengths are 27, 33, 33 and 27.
  return {
    width: 360,
    color: '#000',
    fill: steps(8, (i) =>
      steps(4, (claw) =>
        scratch(i * 45 + 20 + claw * 7, (i % 2 ? 12 : 2) + Math.abs(claw - 1.5) * 3, 36 - Math.abs(claw - 1.5) * 6),
      ),
    ),
  };
}

/** Arms that curl up from below, and bubbles. */
function mythos(): FactionDrawing {
  // `h` sets how far the arm rises and `way` the side it curls to, 1 for right and -1 for left. It
  // starts 2 units below the band, which hides the end of the line.
  const arm = (x: number, h: number, way: number) =>
    `M${at(x, HEIGHT + 2)}c${at(0, -h * 0.45)} ${at(way * 14, -h * 0.5)} ${at(way * 9, -h * 0.85)}c${at(-way * 2, -9)} ${at(
      -way * 14,
      -7,
    )} ${at(-way * 12, 1)}c${at(way, 5)} ${at(way * 7, 4)} ${at(way * 6, 0)}`;
  // The remainders scatter the bubbles without chance, so each drawing is the same: their centres
  // lie between 8 and 20, their radii are 1 to 3. The arm heights take turns, and the index stays
  // within the three given.
  return {
    width: 360,
    stretches: true,
    fill: steps(12, (i) => circle(i * 30 + 3, 8 + ((i * 7) % 5) * 3, 1 + (i % 3))),
    lines: steps(12, (i) => arm(i * 30 + 15, [38, 24, 32][i % 3] ?? 30, i % 2 ? 1 : -1)),
    thickness: 3.5,
  };
}

/** Crossing bands with arches between them. */
function dual(): FactionDrawing {
  return {
    width: 360,
    stretches: true,
    lines: steps(9, (i) => {
      // Two pairs of parallel lines cross in each step, 55 units wide in all. The arches stand
      // between their feet, 12 units into the band from below and from above.
      const x = i * 40;
      return (
        line([x, 0], [x + 48, 49]) +
        line([x + 7, 0], [x + 55, 49]) +
        line([x + 48, 0], [x, 49]) +
        line([x + 55, 0], [x + 7, 49]) +
        `M${at(x + 15, 49)}a12 12 0 0 1 24 0M${at(x + 15, 0)}a12 12 0 0 0 24 0`
      );
    }),
    thickness: 1.8,
  };
}

/** The way on a map, from camp to camp. */
function campaign(): FactionDrawing {
  // Three ellipses around one centre, like contour lines, each 7 units wider to either side: for r
  // 10 the radii go from 10 by 5.5 to 24 by 13.2.
  const hill = (x: number, y: number, r: number) =>
    steps(
      3,
      (i) =>
        `M${at(x - r - i * 7, y)}a${r + i * 7} ${round((r + i * 7) * 0.55)} 0 1 0 ${2 * (r + i * 7)} 0a${r + i * 7} ${round((r + i * 7) * 0.55)} 0 1 0 ${-2 * (r + i * 7)} 0`,
    );
  // The way is a sine curve between 12 and 40, drawn as dashes that start every 16 units and cover
  // 9. Crosses mark three places on it or near it.
  return {
    width: 344,
    stretches: true,
    lines: `${hill(52, 16, 10)}${hill(182, 36, 14)}${hill(296, 12, 12)}${steps(22, (i) => {
      const y = (x: number) => 26 + 14 * Math.sin(x / 32);
      return line([i * 16, y(i * 16)], [i * 16 + 9, y(i * 16 + 9)]);
    })}${[100, 236, 330].map((x) => `${line([x - 5, 8], [x + 5, 18])}${line([x + 5, 8], [x - 5, 18])}`).join('')}`,
    thickness: 1.8,
  };
}

/** A quiet lattice. */
function neutral(): FactionDrawing {
  // The last step puts a small diamond at 360, whose left half completes the one cut at 0 when the
  // pattern repeats.
  return {
    width: 360,
    lines: steps(
      16,
      (i) => `${polygon(i * 24 + 12, 12, 12, 4)}${polygon(i * 24 + 12, 36, 12, 4)}${polygon(i * 24, 24, 5, 4)}`,
    ),
    thickness: 1.5,
  };
}

/**
 * Functions rather than finished drawings, so that a pattern is worked out only when it is first
 * asked for.
 */
const DRAWINGS: Readonly<Record<string, () => FactionDrawing>> = {
  campaign,
  guardian,
  seeker,
  rogue,
  mystic,
  survivor,
  mythos,
  dual,
};

/**
 * Callers with the same code get the same object, so they must not change it.
 */
const drawn = new Map<string, FactionDrawing>();

/** The neutral one for any code without a pattern. */
export function factionDrawing(code: string): FactionDrawing {
  // Only own keys count, otherwise a code such as "constructor" would find something inherited.
  // Unknown codes share a single entry in the map.
  const key = Object.hasOwn(DRAWINGS, code) ? code : 'neutral';
  let drawing = drawn.get(key);
  if (!drawing) {
    drawing = (DRAWINGS[key] ?? neutral)();
    drawn.set(key, drawing);
  }
  return drawing;
}
