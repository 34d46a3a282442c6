/*
 * Makes the parts that dishes share: icons, sauces, mounds, and chicken in a bucket or basket. The
 * constants are drawn once on import and can be placed many times, as place only reads a shape.
 * Where the icon set lacks a name, icon throws, so a wrong one here already stops the import.
 */
import { dip } from './burger';
import { breast, crusts, drumstick, nugget, wing } from './crispy';
import { group, icon, place, type Shape } from './shape';
import { basket, bowl, bucket, glass, heap, mound } from './vessels';

export const fries = icon('french-fries');
export const leaf = icon('leafy-green');
export const herb = icon('herb');
export const lime = icon('lime');
export const pepper = icon('hot-pepper');
export const avocado = icon('avocado');
export const cheese = icon('cheese-wedge');

export const garlicDip = dip('#fff3d0', '#ffffff');
export const smokyDip = dip('#7c2d12', '#b4552f');
export const honeyDip = dip('#f2b01e', '#ffd86b');
export const hotDip = dip('#e8411f', '#ff8a66');
export const greenDip = dip('#7fae3a', '#c5e07f');
export const whiteRice = mound('#fffdf6', '#e9e1d2', '#efe7d6');
export const beans = mound('#7b3f2a', '#5a2a1b', '#a05a3f');
export const blackBeans = mound('#43302e', '#2b1d1c', '#6b4f4b');
export const mash = mound('#ffe9a8', '#e9c66d', '#f6d98a');
export const slaw = mound('#eaf4cf', '#c3da95', '#f39a3c');
export const shreds = mound('#a9552c', '#7d3a1b', '#d68a55');

/** Pieces of chicken that look out of a bucket. */
export const chickenOnTop = (crust?: keyof typeof crusts): string => {
  // Without a crust this stays undefined, and crumbly falls back to golden.
  const fried = crust && crusts[crust];
  // Order is depth: the first two stand 12 higher and behind, the last one in front of all.
  return [
    place(drumstick(1, fried), { x: -62, y: 2, size: 96, turn: 128 }),
    place(drumstick(2, fried), { x: 58, y: 2, size: 96, turn: 48 }),
    place(breast(4, fried), { x: -24, y: 14, size: 96, turn: -12 }),
    place(drumstick(4, fried), { x: 26, y: 14, size: 96, turn: 12 }),
    place(drumstick(5, fried), { x: 0, y: 14, size: 96, turn: 84 }),
  ].join('');
};

export const familyBucket = bucket(chickenOnTop());
export const wings = (crust: keyof typeof crusts) =>
  basket(heap((seed) => wing(seed, crusts[crust]), [4, 3, 2], 50, 26));
export const nuggets = basket(heap((seed) => nugget(seed), [5, 4, 3], 42, 24));
export const cola = glass({ colour: '#5a2216', light: '#8d4630' });

export const slawBowl = bowl('#cfe6a0', '#fff5ea', '#e2d3c4', [{ shape: slaw, at: { x: 0, size: 196 } }]);
export const hotDog = icon('hot-dog');

/** A heap that stands by itself. */
export function heapOf(make: (seed: number) => Shape, rows: number[], spread: number, rise: number): Shape {
  // The first row sets the width, so a longer one further on would stick out. Rows of 4, 3 and 2
  // with spread 50 and rise 26 give 260 by 138. The 100 for an empty first row keeps the width
  // above 0, since place divides by it.
  return group(
    rows[0] ? rows[0] * spread + 60 : 100,
    60 + rows.length * rise,
    heap(make, rows, spread, rise),
  );
}
