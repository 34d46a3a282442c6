/*
 * Builds the burger as one string of SVG, layer by layer from the lower bun up. Each layer
 * function takes a height y, and because y grows downwards in SVG, higher layers get more negative
 * values. SVG paints in document order, so the order of the final array decides what covers what.
 * The drawing needs help from the picture that embeds it: gradients with the keys of burgerColours
 * as ids, and the crumbs that the fillets refer to.
 */
import { box, chance, ellipse, line, path } from '../../commerce/catalogue/pictures/shape';
import { type Ball, fried } from './crust';

/** The colours that run from light to shade. */
export const burgerColours = {
  lid: ['#f8bd6b', '#eb9b42', '#c96f22'],
  heel: ['#f0ac58', '#d9842f', '#b86420'],
  cheese: ['#ffd54a', '#ffb81f'],
  tomato: ['#ff6a52', '#d92a23'],
  leaf: ['#a5dc55', '#4fa53a'],
};

/** A shape over its own shade. */
const raised = (d: string, fill: string, shade: string, drop: number) =>
  path(d, shade, `transform="translate(0 ${drop})"`) + path(d, fill);

/** A broad fillet, as wide as the bun. */
const fillet = (y: number, half: number, r: number, seed: number) =>
  fried(
    Array.from({ length: 11 }, (_, index): Ball => {
      // The eleven centres are spread so that the outer balls end at the edges: with half 376 and
      // r 50 they run from -326 to 326 in steps of 65.2.
      const x = -half + r + (index * 2 * (half - r)) / 10;
      return [x, y - r + Math.sin(index * 1.3 + seed) * 6, r];
    }),
    seed,
    1.35,
  );

/** A wavy hem from right to left, to close a shape that began at the left. */
function hem(half: number, waves: number, depth: number, seed: number): string {
  const next = chance(seed);
  const step = (2 * half) / waves;
  return Array.from({ length: waves }, () => {
    const deep = depth * (0.7 + next() * 0.6);
    // A wave goes down by deep over half a step and up again by as much, so the hem ends at the
    // height where it began. Rounding can leave it short: 9 waves over 776 make 18 moves of 43, or
    // 774, and the Z after the hem closes the last 2.
    return `q${(-step * 0.1).toFixed(0)} ${deep.toFixed(0)} ${(-step / 2).toFixed(0)} ${deep.toFixed(0)}t${(-step / 2).toFixed(0)} ${(-deep).toFixed(0)}`;
  }).join('');
}

const lettuce = (y: number) =>
  path(`M-388 ${y - 30}h776v22${hem(388, 9, 52, 3)}Z`, '#2f7d2c') +
  path(`M-396 ${y - 44}h792v18${hem(396, 11, 44, 8)}Z`, 'url(#leaf)') +
  line(
    [-330, -250, -168, -80, 10, 96, 178, 262, 338]
      .map((x) => `M${x} ${y - 32}q${x / 40} 14 ${x / 24} 30`)
      .join(''),
    '#d8f29a',
    5,
  );

/**
 * The slices overlap by about 15, and the middle one sits 5 higher so that they read as separate.
 */
const tomatoes = (y: number) =>
  box(-350, y - 34, 700, 34, 17, '#a8140f') +
  [-232, 4, 238]
    .map(
      (x, index) =>
        box(x - 128, y - 42 - (index % 2) * 5, 250, 40, 20, 'url(#tomato)') +
        box(x - 104, y - 36 - (index % 2) * 5, 190, 9, 4.5, '#ffb09c'),
    )
    .join('');

/**
 * The drips reach some 70 below y, so the cheese has to come after the fillet it runs over.
 */
const cheese = (y: number) =>
  raised(
    `M-372 ${y - 22}q372-22 744 0q10 14-30 24l-70 24q-24 10-36 44q-14 44-40 4q-22-36-60-38h-130q-30 0-48 44q-12 40-40 46q-34 4-46-44q-12-44-60-48l-130-18q-70-12-54-38Z`,
    'url(#cheese)',
    '#e08a0c',
    7,
  ) + line(`M-330 ${y - 14}q150-12 300-14M20 ${y - 26}q60 0 110 3M-78 ${y + 40}q4 26 14 34`, '#fff1b0', 8);

const sauce = (y: number) =>
  raised(
    `M-340 ${y - 26}q340-20 680 0q22 14-6 26q-20 6-40 0q-12 40-34 40t-34-38q-60 8-130 4q-8 22-26 22t-26-22q-60 0-110-2q-10 56-38 56t-36-58q-60-2-100 0q-12 26-32 22t-28-24q-62 2-40-26Z`,
    '#fff6df',
    '#e9cf9a',
    6,
  );

/**
 * Position and turn are in the lid's own coordinates, so the seeds move along when the lid gets
 * another y.
 */
const seeds = [
  [-236, -70, -40],
  [-176, -134, -30],
  [-110, -84, -14],
  [-92, -188, -20],
  [-28, -140, 4],
  [-6, -222, 8],
  [30, -74, 6],
  [76, -178, 20],
  [120, -110, 18],
  [170, -168, 34],
  [206, -74, 30],
  [256, -112, 46],
  [-280, -26, -30],
  [-30, -34, 0],
  [140, -34, 16],
].map(
  ([x = 0, y = 0, turn = 0]) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})">${ellipse(2, 5, 17, 9, '#b8641f', 'opacity=".55"')}${ellipse(0, 0, 16, 9, '#ffeec4')}${ellipse(-4, -3, 7, 3, '#fff')}</g>`,
);

const lid = (y: number) =>
  `<g transform="translate(0 ${y})">` +
  path('M-366-20q-8-254 366-258t366 258q0 34-50 36h-632q-50-2-50-36Z', '#a9591b') +
  path('M-366-34q0-240 366-244t366 244q-2 32-50 32h-632q-48 0-50-32Z', 'url(#lid)') +
  path('M-300-70q30-140 210-176q-96 62-124 170q-14 48-54 40t-32-34Z', '#ffe0a8', 'opacity=".7"') +
  seeds.join('') +
  '</g>';

const heel = (y: number) =>
  raised(`M-350 ${y - 96}h700q10 92-80 94h-540q-90-2-80-94Z`, 'url(#heel)', '#9a4f17', 10) +
  line(`M-300 ${y - 44}q10 22 40 24`, '#ffd79a', 9);

/** Two crispy fillets in a bun, standing on the point (0, 0). */
export const burger = [
  heel(0),
  lettuce(-80),
  fillet(-112, 376, 50, 5),
  cheese(-204),
  tomatoes(-212),
  fillet(-252, 370, 48, 12),
  sauce(-342),
  lid(-346),
].join('');
