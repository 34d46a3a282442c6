import {
  type BaseProduct,
  type CategoryWithProducts,
  type NumericText,
  type ProductDetails,
} from '@crunvo/records';

import { type Section, type Store } from '../../store';
import { countryCodes, markets } from '../countries';
import { buildMenu, type MenuCategory } from './buildMenu';
import { changePrice } from './prices';

const menus = new Map<NumericText, MenuCategory[]>(
  countryCodes.map((code) => [markets[code].vendorId, buildMenu(code)]),
);

/** A product as lists show it: its questions are told only to those who open it. */
export function toRow(product: ProductDetails): BaseProduct {
  const { questions, maxAmountForSale, benefitId, categories, isPriceVip, manufacturer, schedule, ...row } =
    product;
  return row;
}

/** What is sold, over and over, each time under ids of its own. */
function lengthen(menu: MenuCategory[], categories: number, productsOfEach: number): MenuCategory[] {
  const shown = menu.filter(({ displayInMenu }) => displayInMenu);
  const sold = shown.flatMap(({ products }) => products.filter(({ attributes }) => attributes.showInMenu));
  const pick = <T>(list: T[], index: number) => list[index % list.length] as T;
  return Array.from({ length: categories }, (_category, index) => {
    const category = pick(shown, index);
    return {
      ...category,
      categoryId: category.categoryId * 1000 + index,
      additionalInfo: { externalId: `${category.additionalInfo?.externalId}-${index + 1}` },
      products: Array.from({ length: productsOfEach }, (_product, place) => {
        const position = index * productsOfEach + place;
        const product = pick(sold, position);
        return { ...product, productId: `${product.productId}${String(position).padStart(6, '0')}` };
      }),
    };
  });
}

/** What somebody has changed about a product. */
export interface ProductChange {
  available?: boolean;
  price?: number;
}

/** The menu of every country, and what of it has changed. */
export class Menu {
  /** What is no longer as on the first day, by product id. */
  private readonly steered: Section<Record<NumericText, ProductChange>>;

  /** How many categories the menus have instead of their own, and how many products each of them. */
  private readonly length: Section<{ categories?: number; products?: number }>;

  constructor(private readonly store: Store) {
    this.steered = store.section('steeredProducts', () => ({}));
    this.length = store.section('menuLength', () => ({}));
  }

  /** Makes all menus as long as somebody wants to measure them; without numbers they are their own again. */
  setLength(categories?: number, products?: number): void {
    Object.assign(this.length.value, { categories, products });
    this.store.save();
  }

  /** The categories of a vendor in the order of the menu, or undefined for an unknown vendor. */
  categories(vendorId: NumericText): CategoryWithProducts[] | undefined {
    return this.menuOf(vendorId)?.map(({ products, ...category }) => ({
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

  /** Lets a product run out, brings it back, or gives it another price. */
  change(productId: NumericText, change: ProductChange): void {
    this.steered.value[productId] = { ...this.steered.value[productId], ...change };
    this.store.save();
  }

  private menuOf(vendorId: NumericText): MenuCategory[] | undefined {
    const menu = menus.get(vendorId);
    const { categories, products } = this.length.value;
    return menu && categories && products ? lengthen(menu, categories, products) : menu;
  }

  private find(
    vendorId: NumericText,
    isWanted: (product: ProductDetails) => boolean,
  ): ProductDetails | undefined {
    for (const { products, ...category } of this.menuOf(vendorId) ?? []) {
      const product = products.find(isWanted);
      if (product) return { ...this.asItStands(product), categories: [category] };
    }
    return undefined;
  }

  private asItStands(product: ProductDetails): ProductDetails {
    const stand = <Row extends BaseProduct>(row: Row): Row => {
      const { available = row.available, price } = this.steered.value[row.productId] ?? {};
      return { ...row, available, prices: price ? changePrice(row.prices, price) : row.prices };
    };
    return { ...stand(product), upSelling: product.upSelling?.map(stand) };
  }
}
