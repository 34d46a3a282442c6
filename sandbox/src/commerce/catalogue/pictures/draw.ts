import { type Dish } from './dish';
import { type DishName, dishes } from './dishes';
import { ellipse, place } from './shape';

/** Warm table colours: the ground and, lighter, the glow behind the dish. Neighbours in the menu differ. */
const grounds = [
  ['#ffd9c2', '#fff0e4'],
  ['#ffe3a6', '#fff4d8'],
  ['#ffcdc9', '#ffeae6'],
  ['#f3e0c8', '#fdf4e7'],
  ['#dcebc8', '#f3f9e8'],
] as const;

export interface Size {
  width?: number;
  height?: number;
}

const isDish = (name: string): name is DishName => Object.hasOwn(dishes, name);

/** A dish as it stands on the table, in a square of 400. */
export function serve(name: DishName): string {
  const { on, items }: Dish = dishes[name];
  const { x, y, scale } = fit(items);
  const shadows = on
    ? []
    : items.map(([, left, down, size]) =>
        ellipse(left, down, Math.round(size * 0.46), Math.round(size * 0.07), '#5b2a12', 'opacity="0.13"'),
      );
  const drawn = items.map(([shape, left, down, size, turn]) =>
    place(shape, { x: left, y: down, size, turn }),
  );
  return `<g transform="translate(200 206) scale(${scale.toFixed(2)}) translate(${-Math.round(x)} ${-Math.round(y)})">${on ? place(on, { x: 0 }) : ''}${shadows.join('')}${drawn.join('')}</g>`;
}

/** The picture of a dish, cut to fill the given size, or undefined for an unknown one. */
export function drawDish(name: string, { width = 600, height = 600 }: Size = {}): string | undefined {
  if (!isDish(name)) return undefined;
  const [ground, glow] = grounds[Object.keys(dishes).indexOf(name) % grounds.length] ?? grounds[0];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${Number(width)}" height="${Number(height)}" viewBox="0 0 400 400" preserveAspectRatio="xMidYMid slice">
<rect x="-400" y="-400" width="1200" height="1200" fill="${ground}"/>
<circle cx="200" cy="200" r="176" fill="${glow}"/>
${serve(name)}
</svg>`;
}

/** The middle of what stands on the table, and how much larger it may be drawn to fill the picture. */
function fit(items: Dish['items']): { x: number; y: number; scale: number } {
  const left = Math.min(...items.map(([, x, , size]) => x - size / 2));
  const right = Math.max(...items.map(([, x, , size]) => x + size / 2));
  const top = Math.min(...items.map(([{ width, height }, , y, size]) => y - (height * size) / width));
  const bottom = Math.max(...items.map(([, , y]) => y));
  return {
    x: (left + right) / 2,
    y: (top + bottom) / 2,
    scale: Math.min(350 / (right - left), 290 / (bottom - top)),
  };
}
