import { chance, circle, ellipse, path } from '../../commerce/catalogue/pictures/shape';

/** The crumbs of a crust, each with its own shade and light. Every picture that uses them defines them once. */
export const flakes = [
  ['M-20 2q-4-16 10-18t24 4t8 20t-18 12t-24-18Z', '#e08c2e', '#f7b85c'],
  ['M-18 6q-8-18 6-24t22 4t12 16t-14 16t-26-12Z', '#cf741f', '#eea148'],
  ['M-22-4q6-14 20-12t20 8t2 18t-24 8t-18-22Z', '#e6983a', '#fbc873'],
]
  .map(
    ([shape = '', base = '', light = ''], index) =>
      `<g id="flake${index}">${path(shape, '#a04c14', 'transform="translate(2 7)"')}${path(shape, base)}${path(shape, light, 'transform="translate(-3 -5) scale(.62)"')}${ellipse(-6, -9, 4, 2.5, '#ffe3a6')}</g>`,
  )
  .join('');

export type Ball = readonly [x: number, y: number, r: number];

/** One of the crumbs, by chance. */
export const flake = (next: () => number, x: number, y: number, size: number, turn: number) =>
  `<use href="#flake${Math.floor(next() * 3)}" transform="translate(${x.toFixed(0)} ${y.toFixed(0)}) rotate(${turn.toFixed(0)}) scale(${size.toFixed(2)})"/>`;

/** Something out of the fryer, crumb over crumb; the balls give it its form. */
export function fried(balls: readonly Ball[], seed: number, size = 1.25): string {
  const next = chance(seed);
  const spots = balls.flatMap(([x, y, r]) => {
    const length = Math.round((r * r) / (260 * size * size)) + 6;
    return Array.from({ length }, (_, index) => {
      const away = Math.sqrt((index + 0.5) / length) * (r - 8 * size);
      const angle = index * 2.4 + next() * 0.5;
      return { x: x + Math.cos(angle) * away, y: y + Math.sin(angle) * away };
    });
  });
  return (
    balls.map(([x, y, r]) => circle(x, y, r - 4 * size, '#a04c14')).join('') +
    spots
      .toSorted((one, other) => one.y - other.y)
      .map(({ x, y }) => flake(next, x, y, size * (0.7 + next() * 0.6), next() * 90 - 45))
      .join('')
  );
}
