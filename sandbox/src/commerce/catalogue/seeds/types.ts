import { type DishName } from '../pictures/dishes';
import { type QuestionName } from './questions';

/**
 * One product of the menu. Prices are dollars of Ecuador; each country gives them a face of its own. Words in
 * braces differ by country: "{aguacate}" is "palta" in Chile.
 */
export interface ProductSeed {
  /** Its place in the product ids: 12 becomes "1012" in Ecuador and "4012" in Colombia. */
  id: number;
  name: string;
  about: string;
  price: number;
  picture?: DishName;
  ask?: QuestionName[];
  /** What it cost before it was on sale. */
  before?: number;
  /** What its parts cost one by one. */
  suggested?: number;
  /** What it costs in loyalty points. */
  points?: number;
  /** Most units in one cart. */
  atMost?: number;
  /** Larger variants, by id. */
  better?: number[];
  isSoldOut?: boolean;
  isHidden?: boolean;
  /** The point-of-sale code, where it isn't made from the id. */
  code?: string;
}

export interface CategorySeed {
  id: number;
  /** The code by which links name it. */
  code: string;
  name: string;
  picture?: DishName;
  isHidden?: boolean;
  products: ProductSeed[];
}
