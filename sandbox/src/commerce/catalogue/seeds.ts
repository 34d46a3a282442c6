/** One product of the menu. Prices are dollars of Ecuador; `prices.ts` gives them a face in each currency. */
export interface ProductSeed {
  /** Its place in the product ids: 12 becomes "1012" in Ecuador and "4012" in Colombia. */
  id: number;
  name: string;
  about: string;
  price: number;
  picture: string;
  ask?: string[];
  /** What it cost before it was on sale. */
  before?: number;
  /** What it would cost elsewhere, or apart. */
  suggested?: number;
  points?: number;
  /** Most units in one cart. */
  atMost?: number;
  /** Larger or better variants, by id. */
  better?: number[];
  isSoldOut?: boolean;
  isHidden?: boolean;
  /** The point-of-sale code, where it isn't made from the id. */
  code?: string;
}

export interface CategorySeed {
  id: number;
  code: string;
  name: string;
  picture: string;
  isHidden?: boolean;
  products: ProductSeed[];
}

export interface AnswerSeed {
  name: string;
  picture: string;
  price?: number;
  ask?: string[];
}

export interface QuestionSeed {
  id: number;
  name: string;
  about: string;
  type: 'RADIO' | 'CHECKBOX' | 'QUANTITY' | 'CUSTOMIZED';
  min: number;
  max: number;
  answers: AnswerSeed[];
}

export const questions: Record<string, QuestionSeed> = {};

export const menu: CategorySeed[] = [
  {
    id: 1,
    code: 'combos',
    name: 'Combos',
    picture: 'combo-crispy',
    products: [
      {
        id: 1,
        name: 'Combo Crispy',
        about: 'Dos presas de pollo extra crocante, papas fritas y bebida.',
        price: 6.5,
        picture: 'combo-crispy',
      },
      {
        id: 2,
        name: 'Balde Familiar',
        about: 'Diez presas de pollo crocante, dos papas grandes y cuatro salsas.',
        price: 21.9,
        picture: 'balde-familiar',
      },
    ],
  },
];
