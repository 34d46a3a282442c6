/*
 * Puts together the whole picture of the start screen as one SVG string, once, when the module is
 * loaded. The gradients and crumbs go into defs first, because the shapes refer to them by id.
 * Then the layers are painted from back to front: ground, rays, glow, crumbs, side dishes, burger,
 * and last a dark veil over the lower part. The scattered shapes draw their chances from fixed
 * seeds, and the order of those draws is part of the result.
 */
import { box, chance, circle, ellipse, line, path } from '../../commerce/catalogue/pictures/shape';
import { burger, burgerColours } from './burger';
import { flake, flakes, fried } from './crust';

const width = 1080;
const height = 1920;
/** Light and crumbs come from the middle of the burger. */
const middle = { x: 540, y: 1100 };

/** From a colour to the next at equal distances. "#fff 0.5" is half transparent. */
const toStops = (colours: string[]) =>
  colours
    .map((stop, index) => {
      // "#ff7a2e 0.45" gives colour and opacity, and a colour alone is opaque. Three stops land at
      // 0, 0.5 and 1; a list needs at least two, since the offset divides by the length less one.
      const [colour, opacity = 1] = stop.split(' ');
      return `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
    })
    .join('');

/**
 * The centre is given in the coordinates of the picture, not of the filled shape, so that ground,
 * glow and rays share one centre.
 */
const shine = (id: string, radius: number, colours: string[]) =>
  `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${middle.x}" cy="${middle.y}" r="${radius}">${toStops(colours)}</radialGradient>`;

/**
 * The keys become the ids that the fills name, so renaming a key here or in burgerColours means
 * changing its url(#...) too.
 */
const colours =
  shine('ground', 1250, ['#f21c3f', '#d10026', '#8a0019']) +
  shine('warmth', 620, ['#ffc24d 0.95', '#ff7a2e 0.45', '#ff3b30 0']) +
  shine('light', 1100, ['#fff 0.2', '#fff 0']) +
  Object.entries({ ...burgerColours, dusk: ['#3d000b 0', '#3d000b 0.6', '#3d000b 0.75'] })
    .map(([id, stops]) => `<linearGradient id="${id}" x2="0" y2="1">${toStops(stops)}</linearGradient>`)
    .join('');

const rays = Array.from({ length: 14 }, (_, index) => {
  const point = (shift: number) => {
    // A ray spans one fourteenth of half a turn, about 12.9 degrees, and the next starts after a
    // gap as wide. The length of 2000 passes the farthest corner, which is about 1225 away.
    const angle = ((index * 2 + shift) * Math.PI) / 14;
    return `${Math.round(middle.x + Math.sin(angle) * 2000)} ${Math.round(middle.y - Math.cos(angle) * 2000)}`;
  };
  return `M${middle.x} ${middle.y}L${point(-0.5)}L${point(0.5)}Z`;
}).join('');

function crumbsInTheAir(): string {
  const next = chance(11);
  return Array.from({ length: 46 }, () => {
    const angle = next() * 2 * Math.PI;
    const away = 400 + next() * 260;
    const x = middle.x + Math.cos(angle) * away;
    const y = middle.y + Math.sin(angle) * away * 0.85;
    return flake(next, x, y, 0.2 + next() * 0.6, next() * 360);
  }).join('');
}

const meat = [
  [-40, 0, 42],
  [20, -4, 66],
  [88, -4, 84],
] as const;
const drumstick =
  line('M-150 0h110', '#ecd6bd', 42) +
  circle(-162, -20, 28, '#fbf0e2') +
  circle(-166, 22, 27, '#ecd6bd') +
  fried(meat, 4);

const nugget = (seed: number) =>
  fried(
    [
      [-18, 4, 44],
      [24, -4, 42],
    ],
    seed,
  );

const fries =
  path('M-120-190h240l-14 60h-212Z', '#8a0019') +
  [-98, -62, -26, 12, 50, 88]
    .map((x, index) => {
      // The remainder gives uneven but fixed heights: the tops lie at -300, -353, -316, -369, -332
      // and -385. The lower ends all stop at -60, hidden behind the box front that is painted
      // afterwards.
      const top = -300 - ((index * 53) % 90);
      return `<g transform="rotate(${x / 7} ${x} -100)">${box(x - 17, top, 34, -60 - top, 6, '#e0901a')}${box(x - 17, top, 24, -60 - top, 6, '#ffd25a')}</g>`;
    })
    .join('') +
  path('M-134-196q134 76 268 0l-26 196q-2 14-18 14h-180q-16 0-18-14Z', '#fff') +
  path(
    'M-134-196q24 14 50 22l8 188h-14q-16 0-18-14ZM-36-161q36 4 72 0l-4 175h-64ZM84-174q26-8 50-22l-26 196q-2 14-18 14h-14Z',
    '#e6002a',
  );

/**
 * SVG applies the list from right to left: the drawing is scaled and turned about its own origin,
 * and then that origin is moved to (x, y).
 */
const put = (drawing: string, x: number, y: number, turn: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

/**
 * The picture of the start screen. Its upper part stays calm for the title, its lower part for the buttons, and
 * its sides may be cut off.
 */
export const homePicture = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs>${colours}${flakes}</defs>
<rect width="${width}" height="${height}" fill="url(#ground)"/>
${path(rays, 'url(#light)')}
${circle(middle.x, middle.y, 620, 'url(#warmth)')}
${crumbsInTheAir()}
${put(drumstick, 130, 850, -52)}
${put(nugget(7), 930, 850, 20, 1.1)}
${ellipse(540, 1430, 480, 52, '#5c0010', 'opacity="0.5"')}
${put(fries, 905, 1410, 12, 1.2)}
${put(burger, 490, 1436, -3, 0.96)}
${box(0, 1400, width, 520, 0, 'url(#dusk)')}
</svg>`;
