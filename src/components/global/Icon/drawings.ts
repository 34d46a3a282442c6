/*
 * Holds the path data of the app's icons, keyed by the name a caller passes to the icon component.
 * Shared or longer parts are built first as strings, and the table joins them with `+`; this works
 * because each part that is added begins with its own absolute `M`. The component then strokes
 * `line`, and strokes and fills `solid`. Coordinates run from the upper left corner of a 48 by 48
 * grid, with y growing downwards.
 */
import { box, circle, star } from './shapes';

/** A line of even width on a grid of 48. `solid` is filled as well; a shape inside another stays open. */
export interface Drawing {
  /**
   * Stroked and never filled, so open paths belong here. If both are given, `solid` is painted
   * over it.
   */
  line?: string;
  /**
   * The outline is stroked too, which adds half the pen of 3.5 on each side: a circle of radius 2
   * comes out with 3.75. Filling is even-odd, so a hole must be in the same string as the shape
   * around it.
   */
  solid?: string;
}

/**
 * A line of almost no length, whose round caps make a spot as wide as the pen.
 */
const dot = (x: number, y: number) => `M${x} ${y}h0.1`;
/**
 * Reaches from 7 to 41, and with the pen from 5.25 to 42.75, so the stroke stays inside the grid.
 */
const dial = circle(24, 24, 17);

/**
 * A closed outline, so that it can be filled as well as stroked.
 */
const house = 'M8 22 24 8l16 14v15a3 3 0 0 1-3 3H11a3 3 0 0 1-3-3Z';
/**
 * Stands on the floor of the house, at y = 40. As it lies inside `house`, the even-odd fill of
 * `homeActive` leaves it open.
 */
const door = 'M19 40V31a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v9Z';
/**
 * The two arcs of radius 5 span 10 units, from y = 19 to 29, and so bite a half circle out of each
 * side.
 */
const ticket =
  'M6 16a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v3a5 5 0 0 0 0 10v3a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4v-3a5 5 0 0 0 0-10Z';
const percent = 'M29 19 19 29' + dot(19, 20) + dot(29, 28);
const bag = 'M13 17h22a2 2 0 0 1 2 2l2 19a2 2 0 0 1-2 2H11a2 2 0 0 1-2-2l2-19a2 2 0 0 1 2-2Z';
/**
 * Its ends hang down to y = 23, inside the bag. `pickupActive` has a shorter one that stops at the
 * upper edge, y = 17, because the ends would vanish in the filled bag.
 */
const handle = 'M18 23v-9a6 6 0 0 1 12 0v9';
const basket = 'M12 15h28l-4 14a2 2 0 0 1-2 1H16a2 2 0 0 1-2-1Z';
/**
 * Ends at 12 15, exactly where `basket` begins, so the two have to move together. It is open and
 * stays in `line` for `cartActive` too: a fill would close it with a straight edge.
 */
const push = 'M6 8h3a2 2 0 0 1 2 1l1 6';
/**
 * With the pen, an outline of radius 2 is covered from 0.25 to 3.75, so the wheels look full even
 * in `line`.
 */
const wheels = circle(18, 38, 2) + circle(32, 38, 2);
const person = circle(24, 16, 8) + 'M9 40c1-8 7-12 15-12s14 4 15 12Z';
/**
 * Narrower than `person` and moved to the left: it ends at x = 32, which leaves room for the
 * `exclamation` at x = 40.
 */
const personAside = circle(19, 16, 7) + 'M6 40c1-8 6-12 13-12s12 4 13 12Z';
const exclamation = 'M40 9v11' + dot(40, 27);
/**
 * The circle that the table adds shares the centre of the round top, 24 20. Filled, it becomes a
 * hole of 5 - 1.75 = 3.25 in radius.
 */
const pin = 'M24 42S10 30 10 20a14 14 0 0 1 28 0c0 10-14 22-14 22Z';
/**
 * The first corner is at 24 7, straight above the centre, and the next at 28.7 18.5 on the inner
 * radius. The centre is one below the middle of the grid, as the lower points reach only 39.6.
 */
const favourite = star(24, 25, 18, 8, 5);
const bell = 'M12 21a12 12 0 0 1 24 0c0 9 4 12 4 12H8s4-3 4-12Z';
/**
 * An open arc below the bell, kept in `line` for both states of the notice.
 */
const clapper = 'M20 39a4 4 0 0 0 8 0';
const eye = 'M6 24s6-12 18-12 18 12 18 12-6 12-18 12S6 24 6 24Z';
/**
 * The upper right corner is cut from 28 7 to 37 16; the fold in `document` is drawn between these
 * same points.
 */
const paper = 'M13 7h15l9 9v23a2 2 0 0 1-2 2H13a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2Z';
const card = box(6, 11, 36, 26);
const heart = 'M24 40S8 30 8 19a8 8 0 0 1 16-4 8 8 0 0 1 16 4c0 11-16 21-16 21Z';
/**
 * `dislike` is this shape turned upside down, each y being 48 minus the one here (22 becomes 26,
 * 39 becomes 9). It is written out by hand, so a change here has to be repeated there.
 */
const thumb = 'M16 22v17h16a4 4 0 0 0 4-3l3-11a3 3 0 0 0-3-4h-9V12a4 4 0 0 0-4-4l-7 14H9v17h7';
const scooter =
  circle(12, 37, 4.5) +
  circle(38, 37, 4.5) +
  'M30 11h4l4 21.5M16.5 37H27c0-7 3-11 8.5-13M6.5 32c1-4 4-6 9-6h8' +
  box(7, 10, 13, 11, 2);
/**
 * The stem ends at y = 14, where the knob of radius 2 around 24 12 begins.
 */
const cloche = 'M9 32a15 15 0 0 1 30 0ZM6 38h36M24 17v-3' + circle(24, 12, 2);
const plate = circle(24, 24, 9) + 'M7 8v9a4 4 0 0 0 8 0V8M11 8v32M41 40V8c-4 2-6 8-6 17h6';

/**
 * `satisfies` checks each entry but keeps the keys as they are, and the icon names are typed from
 * them; an annotation as a record of strings would let any name through. Nothing ties a plain
 * entry to its `Active` one: callers pick by name.
 */
export const drawings = {
  // Ways
  left: { line: 'M29 11 16 24l13 13' },
  right: { line: 'm19 11 13 13-13 13' },
  up: { line: 'm11 30 13-13 13 13' },
  down: { line: 'm11 18 13 13 13-13' },
  arrowLeft: { line: 'M40 24H8m13-13L8 24l13 13' },
  arrowRight: { line: 'M8 24h32M27 11l13 13-13 13' },
  swap: { line: 'M8 17h31m-7-8 8 8-8 8M40 31H9m7-8-8 8 8 8' },
  refresh: { line: 'M39 24a15 15 0 1 1-4-10l4 4M39 9v9h-9' },
  share: { line: 'M24 30V7m-8 8 8-8 8 8M10 28v10a2 2 0 0 0 2 2h24a2 2 0 0 0 2-2V28' },
  leave: { line: 'M27 8H12a2 2 0 0 0-2 2v28a2 2 0 0 0 2 2h15M20 24h21m-8-8 8 8-8 8' },

  // What a hand does
  close: { line: 'm12 12 24 24M36 12 12 36' },
  check: { line: 'm10 25 9 9 19-20' },
  plus: { line: 'M24 10v28M10 24h28' },
  minus: { line: 'M10 24h28' },
  search: { line: circle(21, 21, 13) + 'M31 31l10 10' },
  more: { solid: circle(24, 11, 2) + circle(24, 24, 2) + circle(24, 37, 2) },
  edit: { line: 'm8 40 2-9L32 9l7 7-22 22ZM27 14l7 7' },
  delete: { line: 'M8 14h32M18 14V8h12v6M12 14l2 24a2 2 0 0 0 2 2h16a2 2 0 0 0 2-2l2-24M20 22v10M28 22v10' },
  copy: { line: box(16, 16, 24, 24) + 'M32 16v-4a4 4 0 0 0-4-4H12a4 4 0 0 0-4 4v16a4 4 0 0 0 4 4h4' },
  settings: { line: 'M7 15h18M35 15h6M7 33h6M23 33h18' + circle(30, 15, 5) + circle(18, 33, 5) },
  filter: { line: 'M8 11h32M14 24h20M20 37h8' },
  grid: {
    line: box(8, 8, 13, 13, 3) + box(27, 8, 13, 13, 3) + box(8, 27, 13, 13, 3) + box(27, 27, 13, 13, 3),
  },
  rows: { line: box(8, 8, 32, 13, 3) + box(8, 27, 32, 13, 3) },
  like: { line: thumb },
  dislike: { line: 'M16 26V9h16a4 4 0 0 1 4 3l3 11a3 3 0 0 1-3 4h-9v9a4 4 0 0 1-4 4l-7-14H9V9h7' },
  heart: { line: heart },

  // What an eye is told
  info: { line: dial + 'M24 23v10' + dot(24, 16) },
  alert: { line: dial + 'M24 14v12' + dot(24, 33) },
  warning: { line: 'M22 9a2 2 0 0 1 4 0l16 28a2 2 0 0 1-2 3H8a2 2 0 0 1-2-3ZM24 19v9' + dot(24, 34) },
  success: { line: dial + 'M16 25l6 6 11-13' },
  failure: { line: dial + 'M18 18l12 12M30 18 18 30' },
  help: { line: dial + 'M19 20a5 5 0 1 1 8 4c-2 1-3 2-3 4' + dot(24, 34) },
  eye: { line: eye + circle(24, 24, 5) },
  eyeClosed: { line: eye + circle(24, 24, 5) + 'M9 9l30 30' },
  clock: { line: dial + 'M24 14v10l7 5' },
  calendar: { line: box(8, 10, 32, 30) + 'M8 20h32M16 6v8M32 6v8' },
  star: { line: favourite },
  starActive: { solid: favourite },
  bolt: { line: 'M27 6 11 27h12l-2 15 16-21H25Z' },
  sparkle: { line: star(21, 26, 15, 5, 4) + 'M38 6v10M33 11h10' },
  smile: { line: dial + 'M16 27a8 8 0 0 0 16 0' + dot(18, 19) + dot(30, 19) },
  frown: { line: dial + 'M17 33a8 8 0 0 1 14 0' + dot(18, 19) + dot(30, 19) },
  notice: { line: bell + clapper },
  noticeActive: { solid: bell, line: clapper },

  // The tabs, and who is behind the last one
  home: { line: house + door },
  homeActive: { solid: house + door },
  coupons: { line: ticket + percent },
  couponsActive: { solid: ticket + 'M29 16l4 4-14 12-4-4Z' + circle(18, 20, 3) + circle(30, 28, 3) },
  cart: { line: basket + push + wheels },
  cartActive: { solid: basket + wheels, line: push },
  account: { line: person },
  accountActive: { solid: person },
  accountWarning: { line: personAside + exclamation },
  accountWarningActive: { solid: personAside, line: exclamation },

  // Places
  pin: { line: pin + circle(24, 20, 5) },
  pinActive: { solid: pin + circle(24, 20, 5) },
  map: { line: 'm7 13 11-4 12 4 11-4v26l-11 4-12-4-11 4ZM18 9v26M30 13v26' },
  locate: { line: circle(24, 24, 12) + 'M24 6v6M24 36v6M6 24h6M36 24h6', solid: circle(24, 24, 3) },
  direction: { line: 'M41 7 7 20l15 6 6 15Z' },
  work: { line: box(7, 15, 34, 24) + 'M18 15v-4a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v4M7 26h34M24 24v4' },
  store: {
    line: 'M9 22v16a2 2 0 0 0 2 2h26a2 2 0 0 0 2-2V22M11 8h26l5 10a6 6 0 0 1-12 0 6 6 0 0 1-12 0 6 6 0 0 1-12 0ZM20 40V32a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v8',
  },
  building: { line: box(11, 7, 26, 34, 2) + 'M19 15h2M27 15h2M19 23h2M27 23h2M21 41v-9h6v9' },
  bank: { line: 'M8 19 24 8l16 11ZM12 19v15M20 19v15M28 19v15M36 19v15M7 40h34M9 34h30' },

  // Food and how it comes
  delivery: { line: scooter },
  pickup: { line: bag + handle },
  pickupActive: { solid: bag, line: 'M18 17v-3a6 6 0 0 1 12 0v3' },
  utensils: { line: 'M12 7v9a5 5 0 0 0 10 0V7M17 7v34M35 41V7c-5 3-7 9-7 18h7' },
  plate: { line: plate },
  service: { line: cloche },
  burger: {
    line: 'M8 20a16 11 0 0 1 32 0ZM7 27l6 3 5-3 6 3 6-3 5 3 6-3M9 35h30a5 5 0 0 1-5 5H14a5 5 0 0 1-5-5Z',
  },
  drumstick: {
    line: 'M18.5 29.5C10 20 18 7 30 7a11 11 0 0 1 11 11c0 12-13 20-22.5 11.5ZM15.5 26.5l-5 5a4 4 0 1 0-1.5 7.5a4 4 0 1 0 7.5-1.5l5-5',
  },
  mealBox: { line: 'M8 18h32l-3 22H11ZM8 18l5-8h22l5 8M18 26a6 6 0 0 0 12 0' },
  missing: {
    line: 'M34 17h1a2 2 0 0 1 2 2l2 19a2 2 0 0 1-2 2H11a2 2 0 0 1-2-2l2-19a2 2 0 0 1 2-2h1M20 9a6 6 0 0 1 8 0M19 24l10 10M29 24 19 34',
  },
  gift: {
    line:
      box(7, 16, 34, 9, 2) +
      'M10 25v13a2 2 0 0 0 2 2h24a2 2 0 0 0 2-2V25M24 16v24M24 16s-11 0-11-5 9-4 11 5c2-9 11-10 11-5s-11 5-11 5Z',
  },

  // Money and papers
  wallet: { line: box(6, 13, 36, 27) + 'M10 13l21-6a2 2 0 0 1 3 2v4M42 22h-9a5 5 0 0 0 0 10h9' },
  coins: { line: circle(18, 18, 11) + 'M32 20a11 11 0 1 1-12 12M18 13v10' },
  cash: { line: box(5, 13, 38, 22) + circle(24, 24, 5) + 'M12 20v8M36 20v8' },
  card: { line: card + 'M6 19h36M13 29h7' },
  terminal: {
    line:
      box(12, 6, 24, 36) +
      box(18, 12, 12, 8, 1) +
      dot(19, 28) +
      dot(24, 28) +
      dot(29, 28) +
      dot(19, 35) +
      dot(24, 35) +
      dot(29, 35),
  },
  discount: { line: dial + 'M30 18 18 30' + dot(19, 19) + dot(29, 29) },
  tip: {
    line: 'M7 30h6l8 5h9a3 3 0 0 0 0-6h-7M30 30l9-4a3 3 0 0 1 3 5l-12 9H17l-4-3H7M26 19s-8-5-8-9a4 4 0 0 1 8-2 4 4 0 0 1 8 2c0 4-8 9-8 9Z',
  },
  billing: { line: 'M12 7h24v34l-4-3-4 3-4-3-4 3-4-3-4 3ZM18 16h12M18 24h12' },
  document: { line: paper + 'M28 7v9h9M17 25h14M17 33h9' },
  shield: { line: 'M24 6l15 6v11c0 9-6 15-15 19C15 38 9 32 9 23V12Zm-7 18 5 5 9-10' },
  lock: { line: box(10, 21, 28, 20) + 'M16 21v-5a8 8 0 0 1 16 0v5M24 29v4' },
  unlock: { line: box(10, 21, 28, 20) + 'M16 21v-5a8 8 0 0 1 15-3M24 29v4' },
  qr: {
    line:
      box(8, 8, 12, 12, 2) +
      box(28, 8, 12, 12, 2) +
      box(8, 28, 12, 12, 2) +
      'M28 28h4v4M40 28v5M28 40h5M39 39v1',
  },
  picture: { line: box(7, 9, 34, 30) + circle(17, 19, 3) + 'M8 35l10-9 7 6 6-5 9 8' },

  // Talking
  email: { line: card + 'M7 14l17 13 17-13' },
  emailOpen: { line: 'M6 19 24 7l18 12v18a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4Zm1 1 17 12 17-12' },
  phone: {
    line: 'M10 8h7l4 9-5 3a24 24 0 0 0 12 12l3-5 9 4v7a2 2 0 0 1-2 2A30 30 0 0 1 8 10a2 2 0 0 1 2-2Z',
  },
  chat: {
    line: 'M8 12a4 4 0 0 1 4-4h24a4 4 0 0 1 4 4v18a4 4 0 0 1-4 4H22l-9 7v-7h-1a4 4 0 0 1-4-4ZM16 17h16M16 25h10',
  },
  headset: {
    line: 'M9 28v-5a15 15 0 0 1 30 0v5M37 37c-1 3-4 4-9 4' + box(7, 25, 8, 12, 3) + box(33, 25, 8, 12, 3),
  },

  // A thing that runs
  spinner: { line: 'M24 7a17 17 0 1 1-17 17' },
} satisfies Record<string, Drawing>;
