import { type Benefit, type BenefitType } from './benefit';
import {
  type Category,
  type PriceCategoryName,
  type ProductAnswer,
  type ProductDetails,
  type ProductQuestion,
} from './catalogue';
import { type CatalogueName, type IsoDate, type NumericText } from './reference';
import { type Store } from './store';

/** A chosen answer inside a cart line. */
export interface CartProductAnswer extends ProductAnswer {
  /** How often it was chosen for the whole line: divide by the line's amount for one unit. */
  amount: number;
  priceCategory: PriceCategoryName;
  comment: string;
  questionsAndAnswers: CartProductQuestion[];
  questionId?: string;
}

/** The answers chosen in one group. */
export interface CartProductQuestion extends Omit<ProductQuestion, 'answers'> {
  answers: CartProductAnswer[];
}

export type SuggestionSource =
  'delivery_add_prod' | 'express_add_prod' | 'up_sell_modal' | 'cross_sell_recommendation';

export interface CartAlert {
  type: string;
  message?: string;
}

/** One line of the cart. */
export interface CartProduct extends ProductDetails {
  amount: number;
  questionsAndAnswers: CartProductQuestion[];
  comment: string;
  priceCategory: PriceCategoryName;
  /** Where the product was chosen; an empty record when no category was known. */
  category: Category | Record<string, never>;
  suggestionSource?: SuggestionSource;
  /** The key of the line: the same product with other answers has another one. */
  hash: string;
  /** What was added last, so that an addition whose answer was lost can be repeated. */
  addition?: { attempt: string; amount: number };
  alerts: CartAlert[];
  createdAt: IsoDate;
  updatedAt: IsoDate;
}

/** The entry of one restaurant in a cart. */
export interface CartStore extends Store {
  products: Record<string, CartProduct>;
  alerts: CartAlert[];
}

export interface Discount {
  benefitId?: number;
  benefitWalletId?: number;
  discountBase?: number;
  hasTaxes?: boolean;
  isInitialized?: boolean;
  name?: string;
  percentage?: number;
  taxValue?: number;
  type?: BenefitType;
  value?: number;
}

/** A bill in one price category. */
export interface BillTotalNormalCategory {
  subtotalBeforeTaxes: number;
  taxTotal: number;
  total: number;
  discounts: Discount[];
  taxes: unknown[];
}

export interface BillTotal {
  NORMAL: BillTotalNormalCategory;
  POINTS: BillTotalNormalCategory;
}

export interface ShippingCostTax {
  percentage?: number;
  name?: string;
  vatRateCode?: number;
  code?: number;
  vatRate?: string;
  taxBase?: number;
  value?: string;
}

/** The delivery cost of a cart. */
export interface ShippingCost {
  total: number;
  /** The delivery discount that `total` no longer contains. */
  discountNetPrice?: number | NumericText;
  discounts?: unknown[];
  discountTotal?: number;
  amount?: number;
  grossPrice?: number;
  netPrice?: number;
  subtotalBeforeTaxes?: number;
  taxTotal?: number;
  name?: string;
  productId?: number;
  symbol?: string;
  taxes?: ShippingCostTax[];
}

/** The customer's shopping cart. */
export interface Cart {
  id: NumericText;
  name: string;
  channelId: number;
  /** The service by its name: whoever eats in the restaurant and whoever takes the food away share a channel. */
  allocation?: CatalogueName;
  latitude: number;
  longitude: number;
  /** By store id. The app keeps exactly one: the selected restaurant. */
  stores: Record<string, CartStore>;
  billTotal: BillTotal;
  /** Null for pick-up. */
  shippingCost: ShippingCost | null;
  /** Only the first one counts. */
  benefits?: Benefit[];
  createdAt: IsoDate;
  updatedAt: IsoDate;
  pickUpTime?: unknown;
  /** Orders take it along. */
  additional_info?: { taxes?: Record<string, unknown> };
}
