import { basename } from 'node:path';

import { ApiError } from './apiError';
import { homePicture } from './appParameters/homePicture';
import { findIcon } from './iconSet';
import { sendPicture } from './sendPicture';
import { type Sandbox } from './server';

/** A drawing of the set, placed by its centre. */
interface Placed {
  drawing: string;
  x: number;
  y: number;
  size: number;
  turn?: number;
}

interface Picture {
  width: number;
  height: number;
  /** The colours of the ground, from top to bottom. */
  ground: [string, string];
  drawings: Placed[];
}

const scenes: Record<string, Picture> = {
  delivery: {
    width: 640,
    height: 400,
    ground: ['#ffe1d6', '#ffc2b0'],
    drawings: [
      { drawing: 'motor-scooter', x: 250, y: 215, size: 290 },
      { drawing: 'poultry-leg', x: 500, y: 140, size: 150, turn: 15 },
      { drawing: 'french-fries', x: 520, y: 300, size: 130, turn: -10 },
    ],
  },
  express: {
    width: 640,
    height: 400,
    ground: ['#fff0c9', '#ffdc8c'],
    drawings: [
      { drawing: 'shopping-bags', x: 240, y: 210, size: 280 },
      { drawing: 'stopwatch', x: 480, y: 130, size: 150, turn: 10 },
      { drawing: 'hamburger', x: 500, y: 295, size: 150 },
    ],
  },
};

const place = ({ drawing, x, y, size, turn = 0 }: Placed) => {
  const scale = size / 32;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${findIcon(drawing)}</g>`;
};

const drawScene = ({ width, height, ground: [top, bottom], drawings }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
<rect width="${width}" height="${height}" fill="url(#ground)"/>
${drawings.map(place).join('\n')}
</svg>`;

const drawIcon = (body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="320" viewBox="0 0 32 32">${body}</svg>`;

/** Every picture that records point to: a scene, or a single drawing of the set by its name. */
function draw(name: string): string {
  if (name === 'home') return homePicture;
  const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
  if (scene) return drawScene(scene);
  const icon = findIcon(name);
  if (!icon) throw new ApiError(404, { message: `There is no picture ${name}` });
  return drawIcon(icon);
}

export function addPictures({ http }: Sandbox): void {
  http.get<{ Params: { name: string } }>('/pictures/:name.svg', async ({ params }, reply) =>
    sendPicture(reply, draw(params.name)),
  );

  /** The app's sample records ask like this, with or without a size in front. Drawings fit any. */
  http.get<{ Params: { '*': string } }>('/image/upload/*', async ({ params }, reply) =>
    sendPicture(reply, draw(basename(params['*'], '.svg'))),
  );
}
