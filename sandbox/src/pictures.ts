import { basename } from 'node:path';

import { icons } from '@iconify-json/fluent-emoji-flat';
import { type FastifyReply } from 'fastify';

import { ApiError } from './apiError';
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
  // Behind the start screen's title: the middle stays calm, the edges may be cut off.
  home: {
    width: 1080,
    height: 1920,
    ground: ['#b00021', '#4a0611'],
    drawings: [
      { drawing: 'french-fries', x: 160, y: 250, size: 330, turn: -18 },
      { drawing: 'poultry-leg', x: 640, y: 190, size: 460, turn: 12 },
      { drawing: 'hot-pepper', x: 1010, y: 480, size: 210, turn: 30 },
      { drawing: 'leafy-green', x: 70, y: 610, size: 190, turn: -35 },
      { drawing: 'lemon', x: 1000, y: 1300, size: 190, turn: 20 },
      { drawing: 'hamburger', x: 300, y: 1560, size: 560, turn: -8 },
      { drawing: 'cup-with-straw', x: 830, y: 1640, size: 440, turn: 10 },
    ],
  },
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
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${icons.icons[drawing]?.body}</g>`;
};

const drawScene = ({ width, height, ground: [top, bottom], drawings }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
<rect width="${width}" height="${height}" fill="url(#ground)"/>
${drawings.map(place).join('\n')}
</svg>`;

const drawIcon = (body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="320" viewBox="0 0 32 32">${body}</svg>`;

/** Every picture that records point to: a scene of the table above, or a single drawing of the set by its name. */
export function addPictures({ http }: Sandbox): void {
  const send = (name: string, reply: FastifyReply) => {
    const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
    const icon = icons.icons[name];
    if (!scene && !icon) throw new ApiError(404, { message: `There is no picture ${name}` });
    const picture = scene ? drawScene(scene) : drawIcon(icon?.body ?? '');
    return reply.type('image/svg+xml').header('Cache-Control', 'public, max-age=3600').send(picture);
  };

  http.get<{ Params: { name: string } }>('/pictures/:name.svg', async ({ params }, reply) =>
    send(params.name, reply),
  );

  /** The app's sample records ask like this, with or without a size in front. Drawings fit any. */
  http.get<{ Params: { '*': string } }>('/image/upload/*', async ({ params }, reply) =>
    send(basename(params['*'], '.svg'), reply),
  );
}
