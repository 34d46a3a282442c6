/*
 * Draws fried food and things from the griddle as SVG shapes. The chicken pieces are lists of
 * overlapping balls that crumbly turns into one crust; the other foods are put together from plain
 * outlines, darker ones first and lighter ones over them. What is irregular comes from a seed, so
 * the same seed and crust give the same drawing.
 */
import { box, chance, circle, ellipse, group, line, path, type Shape } from './shape';

/** From the shaded side to the light one. */
export type Crust = [shade: string, base: string, light: string];

const golden: Crust = ['#b9601a', '#e58a2c', '#f6ae55'];
/**
 * The colours count by position, and as all are strings the compiler won't notice a swap.
 */
export const crusts = {
  golden,
  hot: ['#a8321a', '#dc5426', '#f47f45'],
  smoky: ['#5f2a16', '#8f4522', '#b4673a'],
  honey: ['#b87407', '#eba61f', '#ffcb57'],
  green: ['#5b6b22', '#86973a', '#a9b95c'],
} satisfies Record<string, Crust>;

type Ball = [x: number, y: number, r: number];

/** Round dots of one size, as one path: hundreds of them stay small. */
const dots = (spots: [x: number, y: number][], size: number, colour: string, more = '') =>
  `<path d="${spots.map(([x, y]) => `M${Math.round(x)} ${Math.round(y)}h.1`).join('')}" stroke="${colour}" stroke-width="${size.toFixed(1)}" stroke-linecap="round" ${more}/>`;

/** Something out of the fryer: a few balls that melt into one, with a crumbly edge and crumbs on top. */
function crumbly(balls: Ball[], seed: number, [shade, base, light]: Crust = golden): string {
  // One run of numbers feeds the edge first, then the dark crumbs, then the light ones. An extra
  // draw shifts all that follow and so changes the look of existing pictures.
  const next = chance(seed);
  // One size for the whole piece, since dots draws with a single stroke width. The largest ball
  // sets it: r 17 gives 9.14.
  const bump = Math.max(...balls.map(([, , r]) => r)) * 0.42 + 2;
  const edge = balls.flatMap(([x, y, r]) => {
    // A ball of r 17 gets 12 dots, on average about 8 apart, so at a size of 9.14 they overlap.
    const bumps = Math.round(r / 2.4) + 5;
    return Array.from({ length: bumps }, (_, index): [number, number] => {
      // The shift stays below 0.6 of a step, so the dots keep their order round the ball.
      const angle = ((index + next() * 0.6) / bumps) * 2 * Math.PI;
      // The centre lies inside the rim by 0.1 to 0.35 of a dot, so each dot sticks out by 0.15 to
      // 0.4 of its size: rough, but never loose.
      const away = r - bump * (0.1 + next() * 0.25);
      return [x + Math.cos(angle) * away, y + Math.sin(angle) * away];
    });
  });
  const crumbs = (share: number) =>
    balls.flatMap(([x, y, r]) =>
      Array.from({ length: Math.round(r * share) }, (): [number, number] => {
        const angle = next() * 2 * Math.PI;
        // The root spreads the crumbs evenly over the area; without it they would crowd the
        // middle. The 0.85 keeps their centres off the rim.
        const away = Math.sqrt(next()) * r * 0.85;
        return [x + Math.cos(angle) * away, y + Math.sin(angle) * away];
      }),
    );
  // Later parts cover earlier ones, so each colour goes over all balls before the next starts.
  // Done ball by ball, the shade of one would cut across its neighbour and show a seam. The shade
  // sits 3 lower and 1 wider, which leaves a dark rim below.
  return [
    ...balls.map(([x, y, r]) => circle(x, y + 3, r + 1, shade)),
    dots(
      edge.map(([x, y]) => [x, y + 3]),
      bump + 3,
      shade,
    ),
    ...balls.map(([x, y, r]) => circle(x, y, r, base)),
    dots(edge, bump, base),
    ...balls.map(([x, y, r]) => circle(x - r * 0.12, y - r * 0.22, r * 0.68, light, 'opacity="0.75"')),
    dots(crumbs(0.25), 3.2, shade, 'opacity="0.55"'),
    dots(crumbs(0.2), 2.6, '#ffe6b5', 'opacity="0.85"'),
  ].join('');
}

/** A drumstick that lies on its side, the bone to the left. */
export const drumstick = (seed = 1, crust?: Crust): Shape =>
  group(
    120,
    64,
    line('M-50 -30 L-22 -30', '#ecd6bd', 12),
    circle(-53, -36, 8, '#f8ead9'),
    circle(-53, -24, 8, '#ecd6bd'),
    crumbly(
      [
        [-16, -30, 14],
        [4, -32, 22],
        [26, -33, 27],
      ],
      seed,
      crust,
    ),
  );

/** A piece of the breast: broad and round. */
export const breast = (seed = 1, crust?: Crust): Shape =>
  group(
    110,
    74,
    crumbly(
      [
        [-22, -34, 25],
        [8, -38, 32],
        [32, -30, 20],
      ],
      seed,
      crust,
    ),
  );

/**
 * Five balls along an arch, the middle one highest, so the piece looks bent. Neighbouring centres
 * are less than 19 apart, well below the sum of their radii; too wide a gap would split the crust.
 */
export const wing = (seed = 1, crust?: Crust): Shape =>
  group(
    90,
    56,
    crumbly(
      [
        [-30, -16, 11],
        [-20, -28, 13],
        [-4, -36, 15],
        [12, -27, 14],
        [27, -17, 15],
      ],
      seed,
      crust,
    ),
  );

export const nugget = (seed = 1, crust?: Crust): Shape =>
  group(
    56,
    46,
    crumbly(
      [
        [-8, -22, 17],
        [9, -21, 16],
      ],
      seed,
      crust,
    ),
  );

/** A long strip of fillet. */
export const strip = (seed = 1, crust?: Crust): Shape =>
  group(
    120,
    40,
    crumbly(
      [-44, -28, -12, 4, 20, 36].map((x, index): Ball => [x, -20 - Math.sin(index) * 3, 15 - index]),
      seed,
      crust,
    ),
  );

/** A broad breaded fillet, as wide as a bun; `height` is what a burger needs to stack it. */
export const fillet = (seed = 1, crust?: Crust): Shape =>
  group(
    206,
    34,
    crumbly(
      [-80, -60, -40, -20, 0, 20, 40, 60, 80].map((x): Ball => [x, -18, 17]),
      seed,
      crust,
    ),
  );

/**
 * Does without crumbly, whose filled balls would close the hole. The bumps lie between a dark
 * ring, 4 lower, and a light one, 1 higher.
 */
export const onionRing = (seed = 1): Shape => {
  const next = chance(seed);
  const bumps = Array.from({ length: 16 }, (_, index) => {
    // Even steps of 22.5 degrees, so only the size of a bump varies. Index 4 falls at the front,
    // at x 0 and y -10.
    const angle = (index / 16) * 2 * Math.PI;
    return circle(Math.cos(angle) * 30, -32 + Math.sin(angle) * 22, 8 + next() * 3, '#e58a2c');
  });
  return group(
    80,
    64,
    `<ellipse cx="0" cy="-28" rx="30" ry="22" fill="none" stroke="#b9601a" stroke-width="19"/>`,
    ...bumps,
    `<ellipse cx="-1" cy="-33" rx="30" ry="21" fill="none" stroke="#f6ae55" stroke-width="8"/>`,
  );
};

/** A fried wedge of potato with its skin on. */
export const wedge = (): Shape =>
  group(
    84,
    34,
    path('M-42 -12 Q-6 -46 42 -14 Q2 2 -42 -12Z', '#b9701f'),
    path('M-42 -14 Q-6 -44 42 -16 Q0 -14 -42 -14Z', '#f7c65c'),
    path('M-30 -17 Q-4 -36 28 -19 Q0 -20 -30 -17Z', '#ffdc86'),
  );

/** A stick of dough, cheese or yuca, golden all around. */
export const stick = (): Shape =>
  group(
    110,
    26,
    box(-55, -24, 110, 24, 12, '#cf8527'),
    box(-55, -26, 110, 21, 10.5, '#f2b14f'),
    line('M-40 -19 L30 -19', '#ffd48a', 4),
    line('M-26 -9 L-16 -22 M-2 -8 L8 -22 M22 -8 L32 -22', '#d99236', 3),
  );

type Disc = 'plantain' | 'corn' | 'arepa' | 'pumpkin' | 'potato';
/**
 * A new kind of Disc won't compile until it has its three colours here.
 */
const discs: Record<Disc, [edge: string, face: string, mark: string]> = {
  plantain: ['#c98a1b', '#f3c545', '#dba326'],
  corn: ['#d18f16', '#ffcf45', '#c27a1c'],
  arepa: ['#cfae7d', '#fbeccb', '#c98f4d'],
  pumpkin: ['#c36a17', '#f09a38', '#d67d22'],
  potato: ['#c9962e', '#f8d673', '#d9a73c'],
};

/** A flat round thing from the griddle or the fryer, seen from a little above. */
export const disc = (kind: Disc): Shape => {
  const [edge, face, mark] = discs[kind];
  // The face is as large as the edge but sits 7 higher, and that shift is the visible thickness.
  return group(
    90,
    54,
    ellipse(0, -20, 46, 23, '#5b2a12', 'opacity="0.12"'),
    ellipse(0, -22, 45, 22, edge),
    ellipse(0, -29, 45, 22, face),
    line('M-24 -34 Q-10 -40 2 -34 M4 -24 Q16 -30 28 -25 M-18 -22 Q-10 -25 -4 -21', mark, 4),
  );
};

/** A small potato, fried whole. */
export const smallPotato = (): Shape =>
  group(
    50,
    42,
    ellipse(0, -19, 25, 20, '#c98a1b'),
    ellipse(0, -22, 24, 18, '#f5bf3f'),
    ellipse(-6, -28, 12, 7, '#ffdd85'),
    line('M6 -14 l6 -3 M12 -24 l4 2', '#c98a1b', 3),
  );

/**
 * The same outline twice, the grey one 4 lower as a rim, so a change to one path has to go into
 * the other.
 */
export const friedEgg: Shape = group(
  110,
  62,
  path(
    'M-50 -24 q-8 -22 18 -26 q12 -14 34 -8 q28 -6 36 14 q20 10 4 26 q-4 16 -30 12 q-20 12 -38 0 q-26 2 -24 -18Z',
    '#e5ddd3',
  ),
  path(
    'M-50 -28 q-8 -22 18 -26 q12 -14 34 -8 q28 -6 36 14 q20 10 4 26 q-4 16 -30 12 q-20 12 -38 0 q-26 2 -24 -18Z',
    '#fff',
  ),
  ellipse(0, -32, 21, 15, '#f59a1d'),
  ellipse(-2, -34, 18, 12, '#ffbe2e'),
  ellipse(-8, -38, 6, 3, '#ffe08a'),
);

/** A thick round omelette of potatoes, one piece already cut. */
export const potatoCake: Shape = group(
  200,
  96,
  ellipse(0, -30, 98, 30, '#b9781c'),
  path('M-98 -58 h196 v28 h-196Z', '#b9781c'),
  path('M-98 -54 v18 a98 30 0 0 0 196 0 v-18Z', '#ffe08f'),
  line('M-84 -26 l20 6 M-48 -14 l24 3 M-4 -8 h24 M40 -12 l22 -5 M74 -24 l12 -6', '#f3c04a', 7),
  ellipse(0, -60, 98, 30, '#eaa732'),
  ellipse(-6, -63, 82, 22, '#f7c458'),
  line('M-40 -68 q16 -8 32 -2 M8 -54 q20 -8 40 -2 M-60 -56 q12 -4 22 0 M22 -74 q10 -3 20 0', '#d18a22', 4),
);

/** A half-moon of dough with a crimped edge. */
export const empanada: Shape = group(
  130,
  80,
  path('M-64 -8 a64 70 0 0 1 128 0 q0 10 -12 10 h-104 q-12 0 -12 -10Z', '#b9701f'),
  path('M-64 -12 a64 68 0 0 1 128 0 q0 8 -12 8 h-104 q-12 0 -12 -8Z', '#e9a443'),
  path('M-46 -12 a46 48 0 0 1 92 0Z', '#f6c36c'),
  line(
    'M-52 -22 l-8 -5 M-46 -38 l-7 -7 M-34 -52 l-5 -9 M-18 -61 l-3 -9 M0 -64 v-10 M18 -61 l3 -9 M34 -52 l5 -9 M46 -38 l7 -7 M52 -22 l8 -5',
    '#c47f2a',
    4,
  ),
  line('M-22 -22 q10 -8 22 -4 M8 -34 q10 -4 16 2', '#dd9a3e', 4),
);
