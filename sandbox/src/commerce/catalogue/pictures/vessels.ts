/*
 * Draws the plates, boxes, glasses and bowls that food is shown in, with y 0 near the foot and
 * negative y upwards. Some are finished shapes; others are functions that take what they hold.
 * Those containers paint their back first, then the contents, then their front wall, and this
 * order makes the food look as if it sat inside. `heap` makes a string of placed shapes that suits
 * the `contents` of `basket` and `bucket`, while `bowl` places its things itself. Shapes such as
 * `cup` call `emblem` while the module loads, so `red` and `emblem` must be declared above them.
 */
import { box, circle, ellipse, group, icon, line, path, place, type Place, type Shape } from './shape';

/**
 * Also the colour of the drop in `emblem`, which can sit on a red wall because it brings its own
 * white disc.
 */
export const red = '#e6002a';
/**
 * Painted under the red front of `basket`, where it reaches down to y 4 and the red ends at -4,
 * leaving a shaded strip 8 high. The handle of `smilingBox` spells out the same colour in its
 * attribute, so a change here doesn't reach it.
 */
const darkRed = '#b00021';

/** The brand's sign: a flame-shaped drop in a circle. */
const emblem = (x: number, y: number, r: number) =>
  circle(x, y, r, '#fff') +
  path(
    `M${x} ${y - r * 0.66} q${r * 0.62} ${r * 0.52} ${r * 0.5} ${r * 0.9} a${r * 0.5} ${r * 0.5} 0 0 1 ${-r} 0 q0 ${-r * 0.28} ${r * 0.2} ${-r * 0.46} q${r * 0.06} ${r * 0.2} ${r * 0.2} ${r * 0.16} q${-r * 0.12} ${-r * 0.34} ${r * 0.1} ${-r * 0.6}Z`,
    red,
  );

/**
 * Height 0 goes with an origin in the middle of the plate instead of at its foot, so food placed
 * at y 0 stands on the plate. The last two ellipses make the hollow: both end at y 30, but the
 * darker one starts at -36 and the lighter at -30, so the shade shows at the back and the sides
 * and not in front.
 */
export const plate: Shape = group(
  340,
  0,
  ellipse(0, 10, 172, 50, '#000', 'opacity="0.1"'),
  ellipse(0, 4, 168, 48, '#e6ddd5'),
  ellipse(0, -2, 168, 47, '#fffdfa'),
  ellipse(0, -3, 126, 33, '#f2ebe4'),
  ellipse(0, 0, 122, 30, '#fbf7f2'),
);

/**
 * Height 0 here too, with the origin on the surface. The wood is drawn twice: the dark path
 * reaches down to y 30 and the light one to 20, and the difference is the visible front edge. The
 * grain is one path with six strokes, each starting at an absolute M, so a stroke can be moved
 * without shifting the others.
 */
export const board: Shape = group(
  340,
  0,
  path('M-160 -14 h330 l10 38 q4 14 -14 14 h-332 q-14 0 -12 -14Z', '#000', 'opacity="0.08"'),
  path('M-150 -26 h300 q14 0 18 14 l8 26 q4 16 -14 16 h-324 q-18 0 -14 -16 l8 -26 q4 -14 18 -14Z', '#a8683a'),
  path('M-150 -32 h300 q14 0 18 14 l8 24 q4 14 -14 14 h-324 q-18 0 -14 -14 l8 -24 q4 -14 18 -14Z', '#d99a5f'),
  line('M-130 -18 h120 M20 -20 h100 M-110 -4 h180 M90 -5 h44 M-140 10 h90 M-20 9 h140', '#c5844a', 3),
);

/** A heap of equal things, the widest row below; `make` draws the one of a number. */
export function heap(make: (seed: number) => Shape, rows: number[], spread: number, rise: number): string {
  // Row 0 is the lowest, and a row is centred: three things with a spread of 40 stand at x -40, 0
  // and 40, the middle one 4 higher. The turn comes from the position, not from chance, so a
  // picture looks the same each time: index 1 in row 1 gives 78 % 40 - 20 = 18 degrees, and the
  // range is -20 to 19. Seeds are 1, 2, 3 in row 0 and 11, 12 in row 1, which stay distinct while
  // a row has at most ten things. Reversing paints the upper rows first, so the lower ones overlap
  // them.
  return rows
    .flatMap((count, row) =>
      Array.from({ length: count }, (_, index) =>
        place(make(row * 10 + index + 1), {
          x: (index - (count - 1) / 2) * spread,
          y: -row * rise - (index % 2) * 4,
          turn: ((index * 47 + row * 31) % 40) - 20,
        }),
      ),
    )
    .reverse()
    .join('');
}

/** A paper-lined basket with something heaped up in it. */
export const basket = (contents: string): Shape =>
  group(
    260,
    150,
    path(
      'M-118 -54 l22 -42 l24 26 l26 -34 l26 30 l24 -34 l26 32 l24 -28 l28 30 l22 20 l-16 20 h-196Z',
      '#fff',
    ),
    path(
      'M-96 -60 l14 -18 l14 14Z M-40 -64 l10 -24 l16 20Z M20 -66 l12 -22 l14 20Z M76 -60 l14 -18 l12 18Z',
      '#ffb9b9',
    ),
    `<g transform="translate(0 -44)">${contents}</g>`,
    path('M-124 -56 h248 l-18 50 q-4 10 -16 10 h-180 q-12 0 -16 -10Z', darkRed),
    path('M-124 -56 h248 l-16 44 q-4 8 -14 8 h-188 q-10 0 -14 -8Z', red),
    box(-130, -64, 260, 15, 7.5, '#ff4961'),
    line('M-92 -40 l7 26 M-62 -40 l4 26 M62 -40 l-4 26 M92 -40 l-7 26', '#ff4961', 6),
    emblem(0, -29, 17),
  );

/** The striped bucket that a family shares. */
export function bucket(contents: string): Shape {
  // A stripe is 20 wide at the top and 16 at the bottom, and leans towards the middle as the
  // bucket narrows. The one at x -78 shifts 12.48 to the right on its way down, the one at 66
  // shifts 10.56 to the left, and the one at -6 hardly moves.
  const stripes = [-78, -42, -6, 30, 66].map((x) =>
    path(`M${x} -126 h20 l${-x * 0.16} 122 h-16Z`, '#fff', 'opacity="0.95"'),
  );
  // The contents are lifted by 112 and painted between the dark opening and the red front, so the
  // front hides their lower part. The clip path repeats the outline of that front to keep the
  // stripes inside it, and the pale rim follows its top curve. A change of the outline therefore
  // has to be made in all three.
  return group(
    200,
    210,
    ellipse(0, -128, 92, 20, '#8c001b'),
    `<g transform="translate(0 -112)">${contents}</g>`,
    path('M-92 -128 q92 34 184 0 l-17 118 q-75 22 -150 0Z', red),
    `<g clip-path="url(#bucket)">${stripes.join('')}</g>`,
    path('M58 -118 l34 -10 l-17 118 l-28 6Z', '#000', 'opacity="0.08"'),
    `<clipPath id="bucket"><path d="M-92 -128 q92 34 184 0 l-17 118 q-75 22 -150 0Z"/></clipPath>`,
    line('M-92 -128 q92 34 184 0', '#ffd9d9', 8),
    emblem(0, -56, 36),
  );
}

/** A paper cup with a lid and a straw. */
export const cup: Shape = group(
  90,
  150,
  line('M8 -112 l8 -44 l20 -8', '#c4001f', 7),
  path('M-36 -108 h72 l-9 104 q-1 8 -9 8 h-36 q-8 0 -9 -8Z', red),
  path('M14 -108 h22 l-9 104 q-1 8 -9 8 h-10Z', '#000', 'opacity="0.1"'),
  path('M-33 -78 h66 l-4 44 h-58Z', '#fff'),
  emblem(0, -56, 17),
  path('M-30 -124 h60 q8 0 9 8 l1 8 h-80 l1 -8 q1 -8 9 -8Z', '#fff'),
  box(-43, -112, 86, 10, 5, '#efe7e1'),
);

/**
 * What sets one drink apart from another in `glass`. The optional parts are left out by drawing an
 * empty string, so an absent field needs no shape of its own.
 */
interface Drink {
  /**
   * Fills the whole drink, from its surface at y -108 down to the bottom.
   */
  colour: string;
  /**
   * Used twice: half see-through along the left side, as a reflection, and solid for the oval
   * surface. A tone paler than `colour` makes both stand out.
   */
  light: string;
  /** What hangs on the rim. */
  fruit?: string;
  /**
   * A colour, not a switch; without it there is no foam. It is painted over the surface and before
   * the straw, so the straw seems to stick out of it.
   */
  foam?: string;
  /**
   * Ice is the normal case, so a drink without it has to say so. The two cubes turn around their
   * own centres: the box at -22 -100 with side 24 rotates about -10 -88. Moving a cube means
   * moving that point too, or it swings away.
   */
  withoutIce?: boolean;
}

/** A tall glass that shows what is in it. */
export const glass = ({ colour, light, fruit, foam, withoutIce }: Drink): Shape =>
  group(
    96,
    150,
    path('M-40 -130 h80 l-10 124 q-1 8 -10 8 h-40 q-9 0 -10 -8Z', '#fff', 'opacity="0.6"'),
    path('M-36 -108 h72 l-8 98 q-1 7 -8 7 h-40 q-7 0 -8 -7Z', colour),
    path('M-36 -108 h22 l2 105 h-8 q-7 0 -8 -7Z', light, 'opacity="0.7"'),
    withoutIce
      ? ''
      : box(-22, -100, 24, 24, 5, '#fff', 'opacity="0.5" transform="rotate(-12 -10 -88)"') +
          box(2, -84, 22, 22, 5, '#fff', 'opacity="0.4" transform="rotate(16 13 -73)"'),
    ellipse(0, -108, 36, 7, light),
    foam
      ? path(
          'M-37 -105 q-8 -22 14 -22 q6 -16 24 -10 q20 -6 22 10 q18 2 14 22 q-36 13 -74 0Z',
          foam,
          'stroke="#ead2b6" stroke-width="3"',
        )
      : '',
    line('M10 -104 l10 -58 l16 -6', red, 6),
    line('M-30 -118 l6 92', '#fff', 4),
    fruit ? place(icon(fruit), { x: -34, y: -102, size: 50, turn: -12 }) : '',
  );

/**
 * The body is 56 wide, from x -28 to 28, and the blue label has exactly that width so that it
 * seems to wrap around. The cap ends at y -152, where the neck begins. The paler path traces the
 * left outline again, so both need the same change.
 */
export const bottle: Shape = group(
  60,
  170,
  box(-11, -168, 22, 16, 4, '#1672c9'),
  path('M-10 -152 h20 v14 q18 10 18 34 v96 q0 12 -12 12 h-32 q-12 0 -12 -12 v-96 q0 -24 18 -34Z', '#bfe6fb'),
  path('M-10 -152 h8 v16 q-14 10 -14 34 v106 h-2 q-10 0 -10 -12 v-96 q0 -24 18 -34Z', '#e4f5fe'),
  box(-28, -92, 56, 42, 0, '#1d8be0'),
  path('M0 -86 q14 16 12 24 a12 12 0 0 1 -24 0 q-2 -8 12 -24Z', '#fff'),
);

/**
 * Something that stands in a `bowl`. It is painted after the filling and before the front wall,
 * which hides whatever reaches below the rim.
 */
interface Content {
  shape: Shape;
  at: Place;
}

/** A bowl filled up to its rim, with things that stand in it. */
export const bowl = (filling: string, colour: string, shade: string, contents: Content[]): Shape =>
  group(
    240,
    130,
    ellipse(0, -86, 116, 30, shade),
    ellipse(0, -84, 106, 25, filling),
    ...contents.map(({ shape, at }) => place(shape, { ...at, y: (at.y ?? 0) - 78 })),
    path('M-116 -86 q116 56 232 0 q-8 88 -86 88 h-60 q-78 0 -86 -88Z', colour),
    path('M40 -62 q44 -8 76 -24 q-8 88 -86 88 h-12 q42 -16 22 -64Z', shade, 'opacity="0.5"'),
    line('M-116 -86 q116 56 232 0', '#fff', 5),
  );

/** A mound of something grainy on a plate. */
export function mound(base: string, shade: string, grain: string): Shape {
  // Fixed places, so the mound looks the same each time. A grain turns by 37 degrees times its
  // index around its own centre; the fourth one gets 111. With another centre it would leave its
  // place. The defaults of 0 only satisfy the type, as each pair has both numbers.
  const grains = [
    [-38, -16],
    [-22, -30],
    [-6, -16],
    [4, -40],
    [16, -24],
    [32, -32],
    [40, -12],
    [-30, -6],
    [22, -8],
    [-12, -44],
  ].map(([x = 0, y = 0], index) => ellipse(x, y, 6, 3, grain, `transform="rotate(${index * 37} ${x} ${y})"`));
  // The base ends at x 46 and the shade under it at 58, so the shade shows on the right and along
  // the foot. The grains come last, or the base would cover them.
  return group(
    120,
    58,
    path('M-58 -4 q4 -50 58 -54 q54 4 58 54 q-58 14 -116 0Z', shade),
    path('M-58 -6 q4 -48 54 -52 q46 4 50 46 q-50 14 -104 6Z', base),
    ...grains,
  );
}

/** The paper box in which food travels. */
export const paperBox: Shape = group(
  170,
  150,
  path('M-64 -112 l-22 -26 h172 l-22 26Z', '#e9d3b4'),
  path('M-86 -138 l34 -10 h104 l34 10Z', '#d9bd95'),
  path('M-70 -116 h140 l-12 110 q-1 8 -10 8 h-96 q-9 0 -10 -8Z', '#f4e3c9'),
  path('M34 -116 h36 l-12 110 q-1 8 -10 8 h-26Z', '#c9a97c', 'opacity="0.35"'),
  emblem(0, -58, 30),
);

/** The children's box with its handle and its smile. */
export const smilingBox: Shape = group(
  170,
  180,
  path('M-34 -120 v-24 q0 -22 34 -22 t34 22 v24', 'none', 'stroke="#b00021" stroke-width="12"'),
  path('M-76 -112 l20 -20 h112 l20 20Z', '#ff4961'),
  path('M-80 -112 h160 l-8 106 q-1 8 -10 8 h-124 q-9 0 -10 -8Z', red),
  path('M40 -112 h40 l-8 106 q-1 8 -10 8 h-30Z', '#000', 'opacity="0.08"'),
  circle(-26, -70, 10, '#fff'),
  circle(26, -70, 10, '#fff'),
  circle(-24, -68, 5, '#3b2320'),
  circle(28, -68, 5, '#3b2320'),
  path('M-34 -48 h68 q-4 30 -34 30 t-34 -30Z', '#fff'),
);
