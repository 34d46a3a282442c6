/*
 * Holds pictures as lists of shapes on a canvas of 240 by 200, and gathers them with those of
 * `moments` under the names that `Picture` accepts. `Picture` paints a list from first to last, so
 * a later shape covers an earlier one: the light comes first, and the ground line last, over
 * whatever stands on it. It also uses `path` as the React key, so no two shapes of one picture may
 * have the same path. A shape without `fill` is only a line, and one without `line` gets the dark
 * outline.
 */
import { moments } from './moments';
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
 * Shapes with this turn are drawn upright around 0,0. SVG applies the rightmost step first: they
 * are rotated 82 degrees anticlockwise, and only then moved. The middle of the cup's rim, 0,-36,
 * ends up near 114,134 and the middle of its base, 0,58, near 207,147, so the drink lies with its
 * opening to the left, towards the puddle. Parts of the cup need the same turn to stay together.
 */
const tipped = 'translate(150 139) rotate(-82)';

/** Something went wrong: a drink has tipped over. */
const spilledDrink: Shape[] = [
  stage,
  { path: 'M26 170c-7-8 2-15 14-13 2-9 17-13 26-6 8-5 22-3 27 4 8-3 17 0 22 5l14 10Z', fill: red },
  { path: 'M42 163h12M62 159h6', line: white },
  { path: 'M-30-36h60l-8 88a7 7 0 0 1-7 6h-30a7 7 0 0 1-7-6Z', fill: white, turn: tipped },
  { path: 'M-28-12h56l-4 42h-48Z', fill: red, turn: tipped },
  { path: 'm-15 0 7 7m0-7-7 7M8 0l7 7m0-7-7 7M-6 20q6-6 12 0', line: white, turn: tipped },
  { path: 'M-34-42a4 4 0 0 1 4-4h60a4 4 0 0 1 4 4v6h-68Z', fill: rose, turn: tipped },
  { path: 'M12-46V-84l14-10', turn: tipped },
  { path: 'M118 76l-8-13M138 70V54M158 74l7-14', line: red },
  ground,
];

/** Wait a moment: a burger is being put together. */
const burgerInTheMaking: Shape[] = [
  stage,
  { path: 'M72 70c0-30 22-44 48-44s48 14 48 44c0 4-2 6-6 6H78c-4 0-6-2-6-6Z', fill: bun },
  { path: 'M98 46l5-3M118 38h6M141 48l-5-3M108 59h5M131 61h5', line: white },
  { path: 'M70 93q8-9 17 0t17 0 17 0 17 0 17 0 15-2v11H70Z', fill: lettuce },
  { path: 'M80 122h80a9 9 0 0 1 0 18H80a9 9 0 0 1 0-18Z', fill: patty },
  { path: 'M74 116h92l-16 6-14 13-14-13Z', fill: cheese },
  { path: 'M74 150h92v7c0 8-6 13-13 13H87c-7 0-13-5-13-13Z', fill: bun },
  { path: 'M50 56v16M42 64h16M190 104v12M184 110h12M194 46v8M190 50h8', line: red },
  ground,
];

/** There is a newer app: it comes down into the phone. */
const phoneUpdate: Shape[] = [
  stage,
  { path: 'M84 28h72a12 12 0 0 1 12 12v130H72V40a12 12 0 0 1 12-12Z', fill: ink },
  { path: 'M78 46h84v124H78Z', fill: white },
  { path: 'M112 37h16', line: white },
  { path: 'M96 140c0-12 10-18 24-18s24 6 24 18Z', fill: bun },
  { path: 'M94 146h52', line: lettuce },
  { path: 'M96 152h48v3c0 4-3 7-7 7h-34c-4 0-7-3-7-7Z', fill: bun },
  { path: 'M120 56a26 26 0 1 0 0 52 26 26 0 1 0 0-52Z', fill: red },
  { path: 'M120 69v25m-11-10 11 11 11-11', line: white },
  { path: 'M46 84v14M39 91h14M194 62v14M187 69h14M196 122v8M192 126h8', line: red },
  ground,
];

/** The kitchen is closed for now: shutter down, sign out. */
const closedRestaurant: Shape[] = [
  stage,
  { path: 'M62 78h116v92H62Z', fill: white },
  { path: 'M76 96h88v74H76Z', fill: cream },
  { path: 'M76 112h88M76 126h88M76 140h88M76 155h88' },
  { path: 'M62 44h116l14 36H48Z', fill: white },
  { path: 'M85 44h23l-2 36H77ZM132 44h23l8 36h-29Z', fill: red },
  {
    path: 'M48 80h29v4a14 14 0 0 1-29 0ZM106 80h28v4a14 14 0 0 1-28 0ZM163 80h29v4a14 14 0 0 1-29 0Z',
    fill: white,
  },
  { path: 'M77 80h29v4a14 14 0 0 1-29 0ZM134 80h29v4a14 14 0 0 1-29 0Z', fill: red },
  { path: 'M104 122l16-12 16 12' },
  { path: 'M98 122h44a5 5 0 0 1 5 5v20a5 5 0 0 1-5 5H98a5 5 0 0 1-5-5v-20a5 5 0 0 1 5-5Z', fill: red },
  { path: 'M107 135q4 4 8 0M125 135q4 4 8 0M116 144h8', line: white },
  { path: 'M184 26h12l-12 14h12M204 12h8l-8 9h8' },
  ground,
];

/** Nothing comes through: a pulled plug, in the one colour that its page gives it. */
const pulledPlug: Shape[] = [
  { path: 'M16 100h40M100 90h14M100 110h14M190 100h34' },
  { path: 'M127 74V58M113 76l-7-12M127 126v16M113 124l-7 12' },
  { path: 'M56 78h22a22 22 0 0 1 0 44H56a6 6 0 0 1-6-6V84a6 6 0 0 1 6-6Z', fill: 'currentColor' },
  { path: 'M184 78h-22a22 22 0 0 0 0 44h22a6 6 0 0 0 6-6V84a6 6 0 0 0-6-6Z', fill: 'currentColor' },
].map((shape) => ({ ...shape, line: 'currentColor' }));

/**
 * The keys are the names that `Picture` can be given. `moments` is spread last, so a picture there
 * would replace one above that had the same name.
 */
export const pictures = {
  spilledDrink,
  burgerInTheMaking,
  phoneUpdate,
  closedRestaurant,
  pulledPlug,
  ...moments,
};
