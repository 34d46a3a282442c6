/*
 * Builds pictures out of shared parts: faces, a burger figure, a map, a pin and a padlock. The
 * face helpers return bare path text that starts with an absolute `M`, so `eyes(…) + smile(…)`
 * joins into one shape with one outline. `mascot` adds its `mood` to the eyes in that way, and
 * paints `extra` over the finished burger, as the tear of `mascotSad` needs. Its limbs come before
 * the body, whose fills cover where they join: the legs start at 146, and the lower bun reaches
 * down to 148. `satisfies` checks the shapes but keeps the exact names for `Picture`.
 */
import { box, circle } from '../Icon/shapes';
import {
  bun,
  cheese,
  cream,
  ground,
  ink,
  lettuce,
  patty,
  red,
  rose,
  type Shape,
  stage,
  white,
} from './stage';

/**
 * Three plus signs, centred on 46,77, on 196,63 and, smaller, on 200,116. The places are fixed, so
 * a picture that uses them has to leave these spots free.
 */
const sparkles: Shape = { path: 'M46 70v14M39 77h14M196 56v14M189 63h14M200 112v8M196 116h8', line: red };
/**
 * Two short strokes, `apart` from each other with `x` in the middle; `y` is their upper end.
 * `eyes(120, 68, 30)` puts them at 105 and 135, from 68 down to 72.
 */
const eyes = (x: number, y: number, apart = 24) => `M${x - apart / 2} ${y}v4M${x + apart / 2} ${y}v4`;
/**
 * `y` is the height of the corners, and the curve hangs below it. `smile(120, 80)` runs from
 * 111,80 to 129,80; the control point lies 9 lower, but a quadratic curve gets only halfway there,
 * so its lowest point is 120,84.5.
 */
const smile = (x: number, y: number) => `M${x - 9} ${y}q9 9 18 0`;
/**
 * Here the corners lie 5 below `y` and the middle rises, so that a pout takes up about the same
 * room as a smile with the same numbers. `pout(120, 80)` runs from 112,85 to 128,85 and peaks at
 * 120,81.
 */
const pout = (x: number, y: number) => `M${x - 8} ${y + 5}q8-8 16 0`;

/** The brand's own burger, in good and in bad moments. */
const mascot = (mood: string, arms: string, extra: Shape[] = []): Shape[] => [
  stage,
  { path: 'M104 146v22h-12M136 146v22h12' },
  { path: arms },
  { path: 'M74 126h92v6c0 10-8 16-18 16H92c-10 0-18-6-18-16Z', fill: bun },
  { path: box(70, 112, 100, 15, 7), fill: patty },
  { path: 'M68 104h104l-18 6-14 12-14-12Z', fill: cheese },
  { path: 'M66 96q9 10 18 0t18 0 18 0 18 0 18 0 18 0v9H66Z', fill: lettuce },
  { path: 'M70 96c0-38 20-58 50-58s50 20 50 58Z', fill: bun },
  { path: 'M96 54l5-3M118 48h6M142 54l-5-3', line: white },
  { path: eyes(120, 68, 30) + mood },
  ...extra,
  ground,
];

/**
 * `x` and `y` are the tip, not the middle. The head is a half circle of radius 32 whose centre
 * lies 60 above the tip: `pin(120, 140)` has it at 120,80, which is where `pinOnMap` puts its
 * white dot and `outOfCoverage` its cross. Whoever moves a pin has to move those too.
 */
const pin = (x: number, y: number): Shape => ({
  path: `M${x} ${y}s-32-32-32-60a32 32 0 0 1 64 0c0 28-32 60-32 60Z`,
  fill: red,
});
/**
 * The upper edge zigzags between 130 and 116, and the folds start at its corners, at 82, 120 and
 * 158. Their lengths differ so that they all end at 170, the height of the ground line. The pin
 * comes after the map in both pictures that use it, so its tip lies on top of the paper.
 */
const foldedMap: Shape[] = [
  { path: 'M44 130l38-14 38 14 38-14 38 14v40H44Z', fill: white },
  { path: 'M82 116v54M120 130v40M158 116v54' },
];

/**
 * Comes after the shackle in `closedLock` and in `openLock`, so that the body is painted over the
 * shackle's lower end at 88. Within the list the body comes first, or it would hide the keyhole.
 */
const padlock: Shape[] = [
  { path: box(70, 86, 100, 84, 12), fill: red },
  { path: circle(120, 118, 10), fill: white },
  { path: 'M115 126h10l4 22h-18Z', fill: white },
];

/** Pages that have nothing to show yet, or something to celebrate. */
export const moments = {
  mascot: mascot(smile(120, 80), 'M72 116l-22 12M168 116l22 12'),
  mascotWaving: mascot(smile(120, 80), 'M72 116l-22 12M168 112l20-28', [
    { path: 'M196 66l8-8M202 80h10M182 62l-2-10', line: red },
  ]),
  mascotSad: mascot(pout(120, 80), 'M72 118l-14 22M168 118l14 22', [
    { path: 'M140 80c5 7 5 11 0 11s-5-4 0-11Z', fill: white },
  ]),

  emptyCart: [
    stage,
    { path: 'M42 48h18a6 6 0 0 1 6 5l17 76a8 8 0 0 0 8 6h78' },
    { path: 'M70 66h116a4 4 0 0 1 4 5l-10 42a8 8 0 0 1-8 6H82Z', fill: white },
    { path: eyes(130, 84) + pout(130, 98) },
    { path: circle(98, 157, 11) + circle(158, 157, 11), fill: red },
    { path: 'M112 46V34M130 42V26M148 46V34', line: red },
    ground,
  ],
  emptyWallet: [
    stage,
    { path: 'M62 82l92-30a8 8 0 0 1 10 5l8 25Z', fill: rose },
    { path: box(50, 80, 138, 88, 12), fill: red },
    { path: 'M62 94h112', line: white },
    { path: box(144, 108, 54, 32, 16), fill: white },
    { path: circle(161, 124, 5), fill: ink },
    { path: eyes(94, 116) + pout(94, 130), line: white },
    { path: 'M84 58l-6-14M108 48V32M132 42l6-13', line: red },
    ground,
  ],
  mealBox: [
    stage,
    { path: 'M88 88c0-26 12-42 32-42s32 16 32 42Z', fill: bun },
    { path: 'M106 60l4-2M122 56h5M134 64l-4-2', line: white },
    { path: 'M150 88l6-40 10 2-4 38ZM162 88l12-34 9 4-11 30Z', fill: cheese },
    { path: 'M68 86h104l-10 84H78Z', fill: red },
    { path: 'M90 86l6 84h12l-3-84ZM135 86l-3 84h12l6-84Z', fill: white },
    { path: 'M62 78h116v10H62Z', fill: rose },
    sparkles,
    ground,
  ],
  nothingFound: [
    stage,
    { path: 'M58 52v24a9 9 0 0 0 18 0V52M67 52v104' },
    { path: circle(126, 104, 48), fill: white },
    { path: circle(126, 104, 32), fill: cream },
    { path: eyes(126, 94) + pout(126, 110) },
    { path: 'M172 140l9-9 22 23a6 6 0 0 1-9 9Z', fill: red },
    { path: circle(162, 120, 22), fill: rose },
    { path: 'M152 118a11 11 0 0 1 8-9', line: white },
    ground,
  ],
  outOfCoverage: [
    stage,
    ...foldedMap,
    pin(120, 140),
    { path: 'M110 70l20 20M130 70l-20 20', line: white },
    { path: 'M62 84a62 62 0 0 1 12-28M178 84a62 62 0 0 0-12-28', line: red },
    ground,
  ],
  pinOnMap: [
    stage,
    ...foldedMap,
    pin(120, 140),
    { path: circle(120, 80, 12), fill: white },
    sparkles,
    ground,
  ],
  emptyMap: [
    stage,
    { path: 'M42 58l52-18 52 18 52-18v100l-52 18-52-18-52 18Z', fill: white },
    { path: 'M94 40v100M146 58v100' },
    { path: 'M58 128c12-22 24-4 36-20s26-4 38-16 14-20 30-22', line: red },
    { path: 'M170 86s-14-13-14-26a14 14 0 0 1 28 0c0 13-14 26-14 26Z', fill: red },
    { path: circle(58, 128, 5), fill: ink },
  ],
  qrError: [
    stage,
    { path: box(64, 36, 112, 112, 10), fill: white },
    { path: box(78, 50, 30, 30, 4) + box(132, 50, 30, 30, 4) + box(78, 104, 30, 30, 4), fill: white },
    { path: box(88, 60, 10, 10, 1) + box(142, 60, 10, 10, 1) + box(88, 114, 10, 10, 1), fill: ink },
    { path: 'M120 52v12M120 76v16h-14M78 92h12M134 92h28M120 106v10M120 130h10' },
    { path: circle(166, 138, 24), fill: red },
    { path: 'M157 129l18 18M175 129l-18 18', line: white },
  ],
  success: [
    stage,
    { path: circle(120, 98, 50), fill: lettuce },
    { path: 'M94 99l9-9 11 11 25-29 10 9-34 39Z', fill: white },
    { path: 'M58 44l8 8M182 44l-8 8M120 30V20M44 98H32M208 98h-12M66 150l-8 8M174 150l8 8', line: red },
  ],
  closedLock: [
    stage,
    { path: 'M84 88V66a36 36 0 0 1 72 0v22h-15V66a21 21 0 0 0-42 0v22Z', fill: white },
    ...padlock,
    sparkles,
    ground,
  ],
  openLock: [
    stage,
    { path: 'M84 88V64a36 36 0 0 1 70-12l-14 5a21 21 0 0 0-41 7v24Z', fill: white },
    ...padlock,
    { path: 'M174 50l12-8M180 66h14M164 38l4-13', line: red },
    ground,
  ],
  letter: [
    stage,
    { path: 'M56 96l64-50 64 50v74H56Z', fill: rose },
    { path: box(76, 40, 88, 100, 5), fill: white },
    { path: 'M90 60h42M90 76h60M90 92h60' },
    { path: 'M56 98l64 40 64-40v66a6 6 0 0 1-6 6H62a6 6 0 0 1-6-6Z', fill: red },
    sparkles,
  ],
  order: [
    stage,
    { path: 'M96 72V58a24 24 0 0 1 48 0v14' },
    { path: 'M76 70h88l8 100H68Z', fill: white },
    { path: 'M73 104h94l4 42H69Z', fill: red },
    { path: eyes(120, 114) + smile(120, 128), line: white },
    sparkles,
    ground,
  ],
  thanks: [
    stage,
    { path: 'M120 160S56 122 56 82a32 32 0 0 1 64-12 32 32 0 0 1 64 12c0 40-64 78-64 78Z', fill: red },
    { path: eyes(120, 86, 32) + smile(120, 104), line: white },
    { path: 'M44 46v14M37 53h14M200 40v14M193 47h14M198 136v8M194 140h8', line: red },
  ],
  sleepingBell: [
    stage,
    { path: 'M106 146a14 14 0 0 0 28 0Z', fill: red },
    { path: 'M80 92a40 40 0 0 1 80 0c0 36 14 54 14 54H66s14-18 14-54Z', fill: cheese },
    { path: 'M101 104q5 5 10 0M129 104q5 5 10 0M114 120h12' },
    { path: 'M120 52V42' },
    { path: 'M174 40h14l-14 16h14M194 24h9l-9 10h9' },
  ],
  receipt: [
    stage,
    { path: 'M76 34h88v134l-15-10-14 10-15-10-15 10-14-10-15 10Z', fill: white },
    { path: 'M92 56h34M92 74h56M92 90h56' },
    { path: eyes(120, 110) + smile(120, 124) },
    { path: circle(164, 52, 17), fill: red },
    { path: 'M157 52h14M164 45v14', line: white },
    ground,
  ],
} satisfies Record<string, Shape[]>;
