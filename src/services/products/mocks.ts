/*
 * Sample products, categories and pages that the product requests answer with when mocking is on.
 * The lists are built once, when the module is first loaded, and the functions below derive their
 * answers from them, resizing pictures on copies. Pictures must have the upload part in their
 * address to be resized, which is why the builder puts it there by default.
 */
import {
  type BaseProduct,
  type Category,
  type CategoryWithProducts,
  type CDNImage,
  type PageReply,
  type ProductDetails,
} from '@crunvo/records';

import { categoryBuilders, imageBuilders, productBuilders, utils } from '@/builders';
import {
  buildNewPaginatedResponse,
  buildRawPaginatedResponse,
  prepareNewMockPaginated,
} from '@/builders/pages';
import { settings } from '@/config/settings';

import {
  type ImageSize,
  transformCategoriesImagesSize,
  transformProductImagesSize,
  transformProductsImagesSize,
} from './mockImages';
import { type Recommendation } from './requests';

/**
 * The default host gives addresses such as API_URL/image/upload/lemon.svg, which resize can split.
 * Images built with another host must not be sent through the resizing functions unless it has
 * that part too.
 */
const buildImage = (drawing: string, host = `${settings.API_URL}/image/upload`): CDNImage =>
  imageBuilders.buildCDNImage({ name: drawing, url: `${host}/${drawing}.svg` });

const buildPrices = (normal: number, points: number, suggested: number) => ({
  NORMAL: productBuilders.buildPriceCategory({ category: 'NORMAL', netPrice: normal }),
  POINTS: productBuilders.buildPriceCategory({ category: 'POINTS', netPrice: points }),
  SUGGESTED: productBuilders.buildPriceCategory({ category: 'SUGGESTED', netPrice: suggested }),
});

export const mockProducts: BaseProduct[] = [
  productBuilders.buildBaseProduct({
    productId: '1',
    name: 'Combo Crunvo',
    description: 'Dos presas de pollo, papas y bebida',
    images: [buildImage('poultry-leg')],
    prices: buildPrices(17, 24, 18),
  }),
  productBuilders.buildBaseProduct({
    productId: '2',
    name: 'Balde Familiar',
    description: 'Doce presas de pollo y tres papas grandes',
    images: [buildImage('french-fries')],
    prices: buildPrices(48, 78, 49),
  }),
];

/**
 * A function, not a constant, because the addresses depend on the size asked for.
 */
export const mockCategories = (size: ImageSize): Category[] =>
  transformCategoriesImagesSize(
    [
      categoryBuilders.buildCategory({ name: 'Combos', images: [buildImage('hamburger')] }),
      categoryBuilders.buildCategory({ name: 'Bebidas', images: [buildImage('cup-with-straw')] }),
      categoryBuilders.buildCategory({ name: 'Postres', images: [buildImage('soft-ice-cream')] }),
    ],
    size,
  );

/**
 * All four categories are built from the same mockProducts, so the same product ids come back in
 * each of them.
 */
export const mockCategoriesWithProduct: CategoryWithProducts[] = utils.genItems(
  () => categoryBuilders.buildCategoryWithProducts({ products: mockProducts }),
  4,
);
/**
 * Answers both the menu and the search in requests.ts, whatever page was asked for.
 */
export const mockPaginatedCategoriesWithProduct = buildNewPaginatedResponse(mockCategoriesWithProduct);

export function mockProductDetails(productId: string, size: ImageSize): ProductDetails {
  // Ids '1' and '2' are found here. Any other id gets the dish at the end, under the id that was
  // asked for, so a sample product page never comes up empty.
  const known = mockProducts.find((product) => product.productId === productId);
  // Drawn anew on each call, so the category of one product may differ between two readings. Its
  // picture size is fixed and does not follow the size argument.
  const categories = [utils.chooseRandom(mockCategories({ imageHeight: 600, imageWidth: 400 }))];
  if (known)
    return productBuilders.buildProductDetails({ ...transformProductImagesSize(known, size), categories });
  // These seven pictures stand under /pictures, without the upload part, so they are left at their
  // own size: resize would throw on them.
  return productBuilders.buildProductDetails({
    productId,
    name: 'Alitas BBQ',
    description: 'Ocho alitas con salsa barbacoa',
    images: utils.genItems(() => buildImage('poultry-leg', `${settings.API_URL}/pictures`), 7),
    prices: buildPrices(339, 489, 340),
    categories,
  });
}

export const mockRecommendedProductsByCart: Recommendation[] = [
  { productId: '1234', recommendations: mockProducts },
];

export const mockPaginatedProducts = buildRawPaginatedResponse(mockProducts);
export const mockProductsPaginatedEmpty = buildNewPaginatedResponse<BaseProduct>([]);

/** What a search finds: now and then nothing. */
export function mockProductsPaginated(
  wanted: { page: number; pageSize: number },
  { query }: { query?: string },
  size?: ImageSize,
): PageReply<BaseProduct> {
  // The text only decides whether there is a result at all; it does not filter the products.
  // Without a text the answer is the empty page, and no random draw is made.
  if (!query || utils.genBiasBoolean(0.1)) return mockProductsPaginatedEmpty;
  return prepareNewMockPaginated(
    size ? transformProductsImagesSize(mockProducts, size) : mockProducts,
    wanted,
  );
}

/**
 * Ids follow the order of the rows, from '1' for combo to '6' for wrap, so a new row belongs at
 * the end. The cast promises six products, since map alone gives a list of unknown length; names,
 * rows and cast must be changed together.
 */
const [combo, wings, coffee, cola, lemonade, wrap] = (
  [
    ['Combo Clásico', 'hamburger'],
    ['Alitas Picantes', 'poultry-leg'],
    ['Café Americano', 'hot-beverage'],
    ['Gaseosa', 'cup-with-straw'],
    ['Limonada', 'lemon'],
    ['Wrap de Pollo', 'burrito'],
  ] as const
).map(([name, drawing], index) =>
  productBuilders.buildBaseProduct({ productId: String(index + 1), name, images: [buildImage(drawing)] }),
) as [BaseProduct, BaseProduct, BaseProduct, BaseProduct, BaseProduct, BaseProduct];

/** A whole menu. */
export const categories: CategoryWithProducts[] = (
  [
    ['Promociones', [combo, wings, wrap]],
    ['Combos', [combo, wrap]],
    ['Bebidas Calientes', [coffee]],
    ['Bebidas Frías', [cola, lemonade]],
    ['Alitas', [wings]],
    ['Gaseosas', [cola]],
  ] as const
).map(([name, products], index) =>
  categoryBuilders.buildCategoryWithProducts({
    categoryId: index + 1,
    name,
    displayInMenu: true,
    products: [...products],
  }),
);
