import { $palette } from '@/styles/palette';

/** A filled shape with the outline that all pictures share; without a fill it is a line. */
export interface Shape {
  path: string;
  fill?: string;
  /** "none" leaves the shape without an outline. */
  line?: string;
  turn?: string;
}

export const { red1: red, red4: rose, white, gray10: cream, black2: ink } = $palette;
export const bun = 'hsla(32, 86%, 66%, 1)';
export const cheese = 'hsla(44, 100%, 62%, 1)';
export const lettuce = 'hsla(104, 46%, 55%, 1)';
export const patty = 'hsla(15, 42%, 31%, 1)';

/** Every picture is 240 wide and 200 high, in front of the same light and on the same ground. */
export const stage: Shape = {
  path: 'M120 22c52 0 94 27 94 72s-40 74-94 74-94-29-94-74 42-72 94-72Z',
  fill: cream,
  line: 'none',
};

export const ground: Shape = { path: 'M34 170h172' };
