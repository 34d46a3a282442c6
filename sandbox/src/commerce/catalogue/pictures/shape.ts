import { findIcon } from '../../../iconSet';

/** A piece of drawing that stands on the point (0, 0) and reaches up from there. */
export interface Shape {
  body: string;
  width: number;
  height: number;
}

/** Where a shape stands in a larger drawing. */
export interface Place {
  x: number;
  y?: number;
  /** Its width there; without one it keeps its own. */
  size?: number;
  turn?: number;
}

export function place({ body, width, height }: Shape, { x, y = 0, size = width, turn = 0 }: Place): string {
  const scale = Number((size / width).toFixed(3));
  const turned = turn ? ` rotate(${turn} 0 ${-height / 2})` : '';
  return `<g transform="translate(${x} ${y}) scale(${scale})${turned}">${body}</g>`;
}

/** Several shapes as one; later ones stand in front. */
export const group = (width: number, height: number, ...parts: string[]): Shape => ({
  body: parts.join(''),
  width,
  height,
});

/** A drawing of the icon set by its name. */
export function icon(name: string): Shape {
  const drawing = findIcon(name);
  if (!drawing) throw new Error(`The icon set has no ${name}`);
  return {
    body: `<g transform="translate(-50 -97) scale(3.125)">${drawing}</g>`,
    width: 100,
    height: 94,
  };
}

/** Chance that falls the same way each time, so that a picture never changes. */
export function chance(seed: number): () => number {
  let state = seed * 2654435761 + 1;
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 3266489917) >>> 0;
    return state / 2 ** 32;
  };
}

export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r.toFixed(1)}" fill="${fill}" ${more}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  r: number,
  fill: string,
  more = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}" ${more}/>`;

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
