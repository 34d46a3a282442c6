/*
 * Builds toppings, fillings and small sweets as SVG shapes, once, while the module loads. The
 * drawings are centred on x 0 and rise from about y 0 into negative numbers, since SVG counts y
 * downwards. Within a group the pieces are listed from back to front, so a darker base comes first
 * and its highlights after it. The paths use relative commands after their opening M, so changing
 * that one point moves the whole outline. A `t` curve mirrors the curve before it, so reshaping
 * one drip also bends the drips that follow.
 */
import { circle, ellipse, group, line, path, type Shape } from './shape';

/** Melted cheese with bits of bacon, to lie on top of something. */
export const meltedCheese = group(
  100,
  40,
  path(
    'M-46 -34 q46 -16 92 0 q4 14 -6 14 t-8 12 t-12 -6 t-14 10 t-14 -12 t-16 10 t-12 -12 t-12 2 q-4 -10 2 -18Z',
    '#ffc531',
  ),
  ...[
    [-24, -30],
    [-2, -34],
    [20, -28],
    [6, -20],
    [-14, -20],
  ].map(([x = 0, y = 0]) => circle(x, y, 4.5, '#b4303f')),
);

/**
 * The red sauce spans x -56 to 56 and the cheese over it -42 to 42, so about 14 units of sauce
 * stay visible at either side. Widening the cheese alone would hide that rim.
 */
export const tomatoAndCheese = group(
  120,
  30,
  path(
    'M-56 -14 q10 -18 56 -18 t56 18 q-4 14 -20 8 q-10 12 -24 2 q-14 14 -30 0 q-16 10 -24 -2 q-10 4 -14 -8Z',
    '#e0402c',
  ),
  path('M-42 -16 q10 -12 42 -12 t42 12 q-6 8 -16 4 q-12 8 -24 0 q-12 10 -26 0 q-12 4 -18 -4Z', '#ffe7a1'),
);

/**
 * The lighter stroke is a gleam on the upper left, from x -24 to 2. It has to follow the brown
 * path, which would cover it otherwise.
 */
export const gravy = group(
  100,
  30,
  path(
    'M-46 -14 q6 -16 46 -16 t46 16 q0 12 -14 8 q-8 14 -20 4 q-12 10 -24 0 q-14 8 -20 -4 q-12 2 -14 -8Z',
    '#7a3b1d',
  ),
  line('M-24 -20 q12 -6 26 -4', '#a9623c', 4),
);

/** Milk caramel that runs out between two wafers. */
export const caramel = group(
  100,
  20,
  path('M-48 -10 q48 -14 96 0 q2 12 -10 10 t-14 8 t-14 -6 t-16 6 t-16 -6 t-14 2 q-12 -2 -12 -14Z', '#b5622a'),
);

/** Two soft biscuits with caramel between them, under sugar. */
export const filledBiscuit: Shape = group(
  130,
  74,
  ellipse(0, -16, 62, 19, '#b98142'),
  path('M-62 -16 v-12 h124 v12Z', '#b98142'),
  ellipse(0, -28, 62, 19, '#e2b072'),
  ellipse(0, -30, 60, 18, '#8d4519'),
  path('M-60 -42 v12 a60 18 0 0 0 120 0 v-12Z', '#a8561f'),
  ellipse(0, -46, 62, 19, '#b98142'),
  path('M-62 -56 h124 v10 h-124Z', '#b98142'),
  ellipse(0, -56, 62, 19, '#efc68d'),
  ellipse(-2, -57, 50, 14, '#fff6ea'),
);

/**
 * The body starts at its tip, 0 -92, runs down the right side to 0 0 and back up the left, so the
 * 92 given to `group` is the height of the body. The stalk starts at that same tip and goes 10
 * further up; if the tip moves, the stalk's M has to move with it.
 */
export const fig: Shape = group(
  80,
  92,
  path('M0 -92 q6 24 24 38 q16 14 14 30 q-4 24 -38 24 t-38 -24 q-2 -16 14 -30 q18 -14 24 -38Z', '#4e2350'),
  path('M-4 -78 q2 16 -12 30 q-16 14 -14 26 q2 12 12 16 q-8 -20 6 -36 q12 -16 8 -36Z', '#8a4c8c'),
  line('M0 -92 l4 -10', '#6d8a35', 6),
);
