/** The outlines of the map's drawing, in a box of 1893 by 988: a few points each, roughened the same way every time. */

type Point = readonly [x: number, y: number];

/**
 * '110,170 200,110' becomes [[110,170],[200,110]]. The cast checks nothing: pairs need exactly one
 * space between them and one comma inside, or the points come out wrong.
 */
const points = (text: string): Point[] =>
  text.split(' ').map((pair) => pair.split(',').map(Number) as [number, number]);

/**
 * Each string is one outline, left open: `shores` adds the way back to the first point.
 */
const LANDS = [
  '110,170 200,110 330,130 400,90 520,120 560,190 490,220 470,280 550,300 570,380 500,440 430,450 410,520 470,570 560,600 610,680 560,780 490,830 460,910 410,860 390,740 340,650 350,570 290,500 220,430 200,330 140,280 90,250',
  '800,200 880,130 990,150 1060,100 1200,120 1320,80 1480,120 1640,100 1790,170 1740,250 1660,270 1690,360 1620,440 1560,430 1540,540 1490,480 1420,450 1370,560 1310,470 1240,450 1210,560 1150,570 1120,480 1070,420 1040,350 970,330 920,370 930,450 890,540 820,560 770,490 800,400 760,320 830,280',
  '1400,740 1480,690 1560,700 1610,650 1660,710 1750,750 1760,830 1690,890 1600,860 1520,830 1430,850',
  '925,650 975,615 1030,635 1050,685 1000,720 945,705',
  '1105,785 1140,768 1165,795 1125,812',
  '1185,815 1205,808 1208,830',
  '1068,812 1088,818 1074,834',
  '620,110 690,80 740,110 700,170 650,180',
  '700,260 730,240 738,285 712,305',
  '1745,330 1780,300 1790,380 1750,440 1730,410',
  '1580,560 1640,545 1690,585 1630,595',
  '1715,560 1745,565 1735,595',
  '1790,880 1820,850 1825,890 1790,920',
  '480,500 530,492 560,520 515,525',
  '760,760 790,745 810,775 775,795',
].map(points);

const LAKES = ['1330,240 1380,220 1420,250 1385,285 1345,275', '340,250 385,235 400,275 360,290'].map(points);

const RIVERS = [
  '1180,215 1120,250 1060,280 1012,340',
  '1385,285 1370,350 1395,400 1420,450',
  '1540,290 1590,330 1610,380 1655,400',
  '380,282 400,340 450,380 500,440',
  '440,670 490,690 540,670 590,645',
  '900,205 860,240 830,280',
  '1640,770 1600,800 1600,860',
].map(points);

/**
 * These lines are not drawn themselves; `mountains` sets its peaks along them.
 */
const RIDGES = [
  '180,200 240,260 265,350 310,440',
  '225,180 290,215',
  '385,630 425,720 445,810',
  '940,200 1040,185 1140,180 1260,170',
  '1200,340 1260,370 1330,395',
  '1450,340 1510,270 1590,225 1700,190',
  '1480,380 1540,365',
  '1650,760 1705,815',
].map(points);

/** Middle and reach of each. */
const WOODS: [x: number, y: number, reach: number][] = [
  [440, 170, 50],
  [490, 350, 38],
  [510, 740, 40],
  [845, 410, 34],
  [1230, 265, 52],
  [1430, 165, 56],
  [1500, 770, 50],
  [1620, 320, 26],
];

/**
 * Where each mark starts: three arcs of 12 units, then two more that begin 10 further right and 8
 * lower.
 */
const WAVES = points(
  '120,470 170,540 640,300 660,560 700,680 870,790 900,880 1010,520 1270,660 1290,860 1460,610 1800,660 1810,500 600,880 1090,900 280,610',
);

/** From -0.5 to 0.5, always the same for one point. */
function chance(x: number, y: number): number {
  // The large factor leaves decimals that look random, yet depend on nothing but x and y.
  const value = Math.sin(x * 12.9898 + y * 78.233) * 43758.5453;
  // Taking the floor works below zero too: -3.25 leaves 0.75, which gives 0.25.
  return value - Math.floor(value) - 0.5;
}

const at = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;
/**
 * Pairs each point with the one before it, so n points give n - 1 legs. The slice shifts the index
 * by one, hence `line[i]` is the predecessor; the fallback is for the type checker.
 */
const legs = (line: readonly Point[]) => line.slice(1).map((end, i) => [line[i] ?? end, end] as const);

/** The points after `from`: each stretch is broken at its middle until it is short. */
function roughen(from: Point, to: Point): Point[] {
  const [across, down] = [to[0] - from[0], to[1] - from[1]];
  // Ends the recursion. The middle moves aside by at most a quarter of the length, so each half
  // has at most 0.56 of it and the stretches keep shrinking.
  if (Math.hypot(across, down) < 7) return [to];
  const [x, y] = [from[0] + across / 2, from[1] + down / 2];
  const aside = chance(x, y) * 0.5;
  // Moves the middle at right angles to the stretch. From 0,0 to 40,0 with `aside` at 0.25 it
  // lands on 20,10.
  const middle: Point = [x - down * aside, y + across * aside];
  // Each half leaves out its own start, so the middle appears once.
  return [...roughen(from, middle), ...roughen(middle, to)];
}

function roughLine(line: readonly Point[]): string {
  // `roughen` never returns the point it starts from, so the first one is put in front here.
  const all = [...line.slice(0, 1), ...legs(line).flatMap(([from, to]) => roughen(from, to))];
  return `M${all.map(([x, y]) => at(x, y)).join('L')}`;
}

/**
 * Repeating the first point roughens the closing side as well; `Z` alone would draw it straight.
 */
const shores = (shapes: Point[][]) => shapes.map((shape) => `${roughLine([...shape, ...shape.slice(0, 1)])}Z`).join('');

/** From the back to the front, each with its outline and its side in the shade. */
function mountains() {
  const feet = RIDGES.flatMap(legs).flatMap(([[x, y], [toX, toY]]) => {
    // About one mountain for 17 units: the leg from 180,200 to 240,260 is 85 long and gets 5. A
    // leg under 8.5 gets none.
    const count = Math.round(Math.hypot(toX - x, toY - y) / 17);
    return Array.from({ length: count }, (_, i): Point => {
      // `i` stops short of the end, so a point shared by two legs does not get two mountains.
      const [alongX, alongY] = [x + ((toX - x) * i) / count, y + ((toY - y) * i) / count];
      // Up to 8 aside and 12 up or down. Swapping the arguments gives a second value for the same
      // point.
      return [alongX + chance(alongX, alongY) * 16, alongY + chance(alongY, alongX) * 24];
    });
  });
  return feet
    .sort((a, b) => a[1] - b[1])
    .map(([x, y]) => {
      // Half the width of the foot, from 12 to 22.
      const size = 17 + chance(x, y) * 10;
      const peak = at(x, y - size * 1.15);
      // Outline and shade share this slope, so that their edges coincide.
      const right = `${at(x + size * 0.45, y - size * 0.5)}L${at(x + size, y)}`;
      return {
        outline: `M${at(x - size, y)}L${at(x - size * 0.4, y - size * 0.55)}L${peak}L${right}`,
        shade: `M${peak}L${right}L${at(x + size * 0.25, y + 1)}L${at(x - size * 0.1, y - size * 0.5)}Z`,
      };
    });
}

function trees(): string {
  const drawn: string[] = [];
  for (const [middleX, middleY, reach] of WOODS) {
    for (let down = -reach, row = 0; down <= reach; down += 12, row++) {
      // Odd rows start 6 further right, which keeps the trees from standing in columns.
      for (let across = -reach + (row % 2) * 6; across <= reach; across += 13) {
        const [x, y] = [middleX + across, middleY + down];
        // The factor 1.5 flattens the wood into an oval, and the limit varies by a quarter to fray
        // its edge: a reach of 50 ends between 37.5 and 62.5.
        if (Math.hypot(across, down * 1.5) > reach * (1 + chance(x, y) * 0.5)) continue;
        // A trunk of 2, then a crown 8 wide and 10 high that ends where the trunk meets it.
        drawn.push(`M${at(x + chance(y, x) * 5, y + chance(x, y) * 4)}v-2h-4l4 -10l4 10h-4`);
      }
    }
  }
  return drawn.join('');
}

/**
 * Works everything out anew at each call, with equal strings each time, so a result can be kept
 * and used again.
 */
export const mapShapes = () => ({
  land: shores(LANDS),
  lakes: shores(LAKES),
  rivers: RIVERS.map(roughLine).join(''),
  mountains: mountains(),
  trees: trees(),
  waves: WAVES.map(([x, y]) => `M${x} ${y}q6 -7 12 0q6 -7 12 0q6 -7 12 0m-26 8q6 -7 12 0q6 -7 12 0`).join(''),
});
