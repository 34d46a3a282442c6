import { type CDNImage, type NumericText } from './reference';

export interface PriceCategoryTax {
  percentage: number;
  code?: number;
  name?: string;
  vatRate?: string;
  vatRateCode?: number;
}

export type PriceCategoryName = 'NORMAL' | 'POINTS' | 'SUGGESTED';

/** One price of a product or an answer. */
export interface PriceCategory {
  category: PriceCategoryName;
  /** The unit price that is shown, added and charged: taxes included. */
  netPrice: number;
  grossPrice: number;
  taxes: PriceCategoryTax[];
  /** Percent shown on the card; 0 or absent: computed from the suggested and the normal price. */
  salePercentage?: number;
  /** The former price of a product on sale; 0 or absent: not on sale. */
  priceBeforeSale?: number;
  symbol?: string;
  discount?: number;
  discountGrossPrice?: number;
  discountNetPrice?: number;
  discounts?: unknown[];
}

/** A "SUGGESTED" price whose net price is 0 counts as absent. */
export interface Prices {
  NORMAL: PriceCategory;
  POINTS?: PriceCategory;
  SUGGESTED?: PriceCategory;
}

export interface ProductAttributes {
  /** The point-of-sale code, by which links name a product. */
  externalId: string;
  showInMenu: boolean;
  Cantidad?: string;
}

/** A product as the menu lists it. */
export interface BaseProduct {
  productId: NumericText;
  name: string;
  description: string;
  images: CDNImage[];
  prices: Prices;
  attributes: ProductAttributes;
  available: boolean;
  upSelling?: BaseProduct[];
  status?: string;
  stock?: number;
  type?: string;
  addDirectlyToCart?: boolean;
  coverUrl?: string;
  standardTime?: string;
  suggestedPrice?: string;
  measure?: string;
  outOfService?: boolean;
  outOfStock?: boolean;
  sponsored?: boolean;
}

export type ModifierType = 'RADIO' | 'CHECKBOX' | 'QUANTITY' | 'CUSTOMIZED';

/** A group of choices of a product or of an answer. */
export interface ProductQuestion {
  questionId: NumericText;
  name: string;
  description: string;
  /** Fewest and most answers that must be chosen; a minimum of 0 makes the group optional. */
  min: number;
  max: number;
  type: ModifierType | null;
  answers: ProductAnswer[];
  images?: CDNImage[];
}

/** One choice within a question. The answers of a sub-question carry no further questions. */
export interface ProductAnswer {
  productId: NumericText;
  name: string;
  images: CDNImage[];
  prices: Prices;
  type: 'PRODUCT' | 'MODIFIER';
  renderType: ModifierType | null;
  questions: ProductQuestion[];
  attributes?: ProductAttributes;
}

export interface Category {
  categoryId: number;
  name: string;
  displayInMenu: boolean;
  images: CDNImage[];
  /** `externalId` is the code by which links name a category. */
  additionalInfo?: { externalId?: string | number };
  reload?: boolean;
  subcategories?: boolean;
  featured?: boolean;
}

export interface CategoryWithProducts extends Category {
  products: BaseProduct[];
}

/** A product as its detail request returns it. */
export interface ProductDetails extends BaseProduct {
  questions: ProductQuestion[];
  /** Most units of this product in one cart; 0: no limit of its own. */
  maxAmountForSale: number;
  /** Set when the product is the gift of a "PRODUCT" benefit: its amount stays 1. */
  benefitId?: number | null;
  categories?: Category[] | null;
  isPriceVip?: boolean;
  manufacturer?: unknown[];
  schedule?: unknown[];
}
