/*
 * Stacks SVG shapes into a burger and, apart from that, draws a pot of sauce. Each part is drawn
 * from y 0 upwards, where up is negative, and its height says how far it lifts the next one.
 * Layers, lid and heel are made once on import; burger only moves them into place. A part may
 * paint a little below 0 or above its height, so heights rule the stacking and not the outline.
 */
import { crusts, fillet } from './crispy';
import { box, circle, ellipse, group, line, path, place, type Shape } from './shape';

/** A band with a wavy lower edge, as lettuce and melting things have. */
const frill = (width: number, height: number, waves: number, fill: string, lift = 0) => {
  const step = width / waves;
  // Each wave runs back to the left by one step, so together they cover the width and Z closes the
  // side straight up. A quadratic curve reaches half as far as its control point: with height 22
  // and lift -6 the edge starts at -6.1 and dips 9.9, to 3.8, over the layer below.
  const hem = Array.from({ length: waves }, () => `q${-step / 2} ${height * 0.9} ${-step} 0`).join('');
  return path(`M${-width / 2} ${-height - lift} h${width} v${height * 0.45} ${hem}Z`, fill);
};

/**
 * Two slices side by side, each 4 away from the middle. With a width of 92 they reach from -96 to
 * -4 and from 4 to 96.
 */
const slabs = (fill: string, rim: string, width = 92) =>
  [-width / 2 - 4, width / 2 + 4]
    .map(
      (x) =>
        box(x - width / 2, -15, width, 15, 7, rim) + box(x - width / 2 + 6, -13, width - 12, 7, 3.5, fill),
    )
    .join('');

/**
 * The drops hang 12, 8 and 14 below 0, while a sauce has a height of only 5, so they run down over
 * the layer beneath.
 */
const drips = (fill: string) =>
  path(
    'M-92 -10 h184 q6 8 -4 10 h-18 q-4 12 -12 12 t-12 -12 h-44 q-3 8 -9 8 t-9 -8 h-30 q-4 14 -13 14 t-13 -14 h-22 q-8 -4 -2 -10Z',
    fill,
  );

/** What can lie in a bun, from a thin sauce to a thick fillet. `height` is how much it lifts what lies above. */
const layers = {
  lettuce: group(210, 13, frill(212, 22, 9, '#3f9a36', -6), frill(208, 17, 9, '#7bcb4b', -3)),
  tomato: group(196, 13, slabs('#ff7a66', '#e8392f')),
  onion: group(196, 11, slabs('#fbeffb', '#b86aa9', 84)),
  avocado: group(196, 13, slabs('#d9ec8c', '#7fae3a', 88)),
  pickles: group(
    196,
    9,
    ...[-66, -22, 22, 66].map(
      (x) => box(x - 20, -11, 40, 11, 5.5, '#5d8f2c') + box(x - 15, -9, 30, 5, 2.5, '#a8cf5f'),
    ),
  ),
  cheese: group(
    206,
    9,
    path('M-100 -10 h200 l-34 12 l-14 18 l-20 -18 h-60 l-24 22 l-22 -20Z', '#f5a91d'),
    path('M-100 -11 h200 l-36 9 l-12 16 l-20 -16 h-60 l-24 20 l-20 -18Z', '#ffca3d'),
  ),
  crispy: fillet(3),
  hot: fillet(5, crusts.hot),
  chickpea: fillet(7, crusts.green),
  beef: group(
    200,
    28,
    box(-98, -28, 196, 30, 14, '#4f2b1b'),
    box(-98, -30, 196, 26, 13, '#7a4529'),
    ...[-70, -40, -8, 24, 58].map((x, index) => ellipse(x, -20 + (index % 2) * 7, 8, 3, '#93603f')),
  ),
  bacon: group(
    200,
    12,
    line('M-92 -5 q16 -14 32 0 t32 0 t32 0 t32 0 t32 0 t24 -2', '#a92a3a', 13),
    line('M-92 -6 q16 -14 32 0 t32 0 t32 0 t32 0 t32 0 t24 -2', '#f7b7a3', 4),
  ),
  egg: group(
    200,
    16,
    path(
      'M-96 -4 q-2 -14 22 -14 h146 q26 2 22 14 q-8 14 -26 6 q-20 12 -44 2 q-22 14 -50 0 q-26 12 -46 0 q-20 6 -24 -8Z',
      '#fff',
    ),
    ellipse(4, -17, 32, 11, '#f9a825'),
    ellipse(-3, -20, 15, 4, '#ffd65c'),
  ),
  slaw: group(
    200,
    16,
    frill(196, 20, 11, '#e3efc4', -3),
    line('M-80 -10 q12 -12 24 0 M-30 -8 q10 -12 24 0 M26 -10 q12 -12 24 0 M66 -9 q8 -8 16 0', '#f39a3c', 4),
    line('M-54 -6 q12 -10 22 0 M0 -11 q10 -8 22 1 M48 -7 q12 -8 20 1', '#8fc45a', 4),
  ),
  mayonnaise: group(196, 5, drips('#fff3d0')),
  barbecue: group(196, 5, drips('#7c2d12')),
  chilli: group(196, 5, drips('#f0512d')),
} satisfies Record<string, Shape>;

export type Layer = keyof typeof layers;

/**
 * Each seed turns about its own centre, so its turn never moves it.
 */
const seeds = [
  [-48, -40, -24],
  [-22, -56, -10],
  [8, -60, 6],
  [38, -50, 22],
  [60, -32, 34],
  [-4, -38, 0],
  [26, -30, 14],
  [-30, -26, -16],
].map(([x = 0, y = 0, turn = 0]) =>
  ellipse(x, y, 5.5, 3.2, '#ffeccb', `transform="rotate(${turn} ${x} ${y})"`),
);

const lid = group(
  200,
  74,
  path('M-98 -8 q2 -68 98 -68 t98 68 q0 10 -14 10 h-168 q-14 0 -14 -10Z', '#d98633'),
  path('M-98 -12 q2 -64 98 -64 t98 64 q0 6 -14 6 h-168 q-14 0 -14 -6Z', '#f0a44c'),
  path('M-76 -26 q12 -40 62 -44 q-34 14 -46 46 q-8 10 -16 -2Z', '#f9c47c'),
  ...seeds,
);

const heel = group(
  200,
  32,
  path('M-96 -32 h192 q4 34 -26 34 h-140 q-30 0 -26 -34Z', '#d98633'),
  path('M-96 -32 h192 q2 24 -26 24 h-140 q-28 0 -26 -24Z', '#f0a44c'),
);

/** A burger with these layers, the lowest first. */
export function burger(...names: Layer[]): Shape {
  let top = heel.height;
  const filling = names.map((name) => {
    // Place first, then add: a layer lifts what follows, not itself. With beef and cheese, beef
    // stands at -32, cheese at -60 and the lid at -69, and the whole is 143 high.
    const drawn = place(layers[name], { x: 0, y: -top });
    top += layers[name].height;
    return drawn;
  });
  return group(210, top + lid.height, place(heel, { x: 0 }), ...filling, place(lid, { x: 0, y: -top }));
}

/** A small pot of sauce. */
export const dip = (colour: string, light: string): Shape =>
  group(
    70,
    44,
    path('M-33 -32 h66 l-7 28 q-2 6 -9 6 h-34 q-7 0 -9 -6Z', '#e9e2dc'),
    path('M-33 -32 h66 l-3 12 h-60Z', '#fff'),
    ellipse(0, -32, 34, 11, '#fff'),
    ellipse(0, -31, 28, 8, colour),
    ellipse(-7, -33, 13, 3, light),
    circle(9, -30, 2, light),
  );
