import { type Shape } from './shape';

/** What stands on the table: from the middle, `x` to the right, `y` towards the customer, so wide. */
type Item = [shape: Shape, x: number, y: number, size: number, turn?: number];

export interface Dish {
  /** The plate or board below it; without one, it stands on the table. */
  on?: Shape;
  items: Item[];
}

export const on = (ground: Shape, ...items: Item[]): Dish => ({ on: ground, items });
export const alone = (...items: Item[]): Dish => ({ items });
