import {
  type BaseProduct,
  type CategoryWithProducts,
  type NumericText,
  type ProductDetails,
} from '@crunvo/records';

import { type Section, type Store } from '../../store';
import { countryCodes, markets } from '../countries';
import { buildMenu, type MenuCategory } from './buildMenu';

const menus = new Map<NumericText, MenuCategory[]>(
  countryCodes.map((code) => [markets[code].vendorId, buildMenu(code)]),
);

/** A product as lists show it: its questions are told only to those who open it. */
export function toRow(product: ProductDetails): BaseProduct {
  const { questions, maxAmountForSale, benefitId, categories, isPriceVip, manufacturer, schedule, ...row } =
    product;
  return row;
}

/** The menu of every country, and what of it has run out. */
export class Menu {
  /** Whether a product can be ordered, where it is not as on the first day; by product id. */
  private readonly steered: Section<Record<NumericText, boolean>>;

  constructor(private readonly store: Store) {
    this.steered = store.section('steeredProducts', () => ({}));
  }

  /** The categories of a vendor in the order of the menu, or undefined for an unknown vendor. */
  categories(vendorId: NumericText): CategoryWithProducts[] | undefined {
    return menus.get(vendorId)?.map(({ products, ...category }) => ({
      ...category,
      products: products.map((product) => toRow(this.asItStands(product))),
    }));
  }

  /** A product with its questions, by its id. */
  product(vendorId: NumericText, productId: NumericText | number): ProductDetails | undefined {
    return this.find(vendorId, (product) => product.productId === String(productId));
  }

  /** A product with its questions, by its point-of-sale code. */
  productByCode(vendorId: NumericText, code: string): ProductDetails | undefined {
    return this.find(vendorId, (product) => product.attributes.externalId === code);
  }

  /** Lets a product run out, or brings it back. */
  setAvailable(productId: NumericText, isAvailable: boolean): void {
    this.steered.value[productId] = isAvailable;
    this.store.save();
  }

  private find(
    vendorId: NumericText,
    isWanted: (product: ProductDetails) => boolean,
  ): ProductDetails | undefined {
    for (const { products, ...category } of menus.get(vendorId) ?? []) {
      const product = products.find(isWanted);
      if (product) return { ...this.asItStands(product), categories: [category] };
    }
    return undefined;
  }

  private asItStands(product: ProductDetails): ProductDetails {
    const available = this.steered.value[product.productId] ?? product.available;
    return {
      ...product,
      available,
      upSelling: product.upSelling?.map((variant) => ({
        ...variant,
        available: this.steered.value[variant.productId] ?? variant.available,
      })),
    };
  }
}
