/*
 * Asks the back end for menus, searches, single products and recommendations. Menu and search
 * share one endpoint and come back as pages of categories, while both ways to a single product
 * pass through normalizeProductDetails, so that screens can walk the questions of an answer
 * without checking for them. With mocking on in a development build, each fetch function answers
 * from the sample data instead, which is loaded only then.
 */
import {
  type BaseProduct,
  type CategoryWithProducts,
  type NumericText,
  type PageReply,
  type ProductDetails,
} from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData } from '../request';

/** Whose menu: every restaurant and service has its own. */
export interface MenuSelection {
  vendorId?: string;
  catalogueId?: string;
  storeId?: number;
}

export interface ProductsQuestion extends MenuSelection {
  categoryId?: number;
  /** Categories on a page. */
  size?: number;
  /** What was typed into the search. */
  query?: string;
  page?: number;
}

export interface MenuQuestion extends Omit<ProductsQuestion, 'query'> {
  productsByGroup?: number;
}

export type MenuPage = PageReply<CategoryWithProducts>;

/**
 * The back end knows the catalogue as channelId; the rest of the app says catalogueId.
 */
const toParams = ({ vendorId, catalogueId, storeId }: MenuSelection) => ({
  vendorId,
  storeId,
  channelId: catalogueId,
});

/**
 * The fixed grouping and order come after the question, so a caller cannot override them. The
 * catalogue is sent twice, as catalogueId from the question and as channelId from toParams.
 */
const askForCategories = ({ page, ...question }: MenuQuestion & ProductsQuestion): Promise<MenuPage> =>
  request({
    url: '/api/v3/productsBy',
    params: {
      ...question,
      ...toParams(question),
      groupBy: 'category',
      orderBy: 'predefined',
      orderMethod: 'asc',
      page,
    },
    isPublic: true,
  });

/** The menu of a restaurant, some categories at a time. */
export async function fetchCategoriesWithProducts({
  size = 6,
  productsByGroup = 20,
  ...question
}: MenuQuestion): Promise<MenuPage> {
  // The import stands inside the branch so that the samples are loaded only when they are used.
  // __DEV__ is false in release builds, which never get that far.
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPaginatedCategoriesWithProduct);
  // Asked with only { page: 2 }, it sends page 2, size 6 and productsByGroup 20. The defaults
  // replace undefined alone.
  return askForCategories({ ...question, size, productsByGroup });
}

/** The categories with the products that a text finds. */
export async function fetchProducts({ size = 20, ...question }: ProductsQuestion): Promise<MenuPage> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPaginatedCategoriesWithProduct);
  return askForCategories({ ...question, size });
}

/** Answers always have a list of questions of their own, if only an empty one. */
export const normalizeProductDetails = (product: ProductDetails): ProductDetails => ({
  ...product,
  questions: product.questions.map((question) => ({
    ...question,
    answers: question.answers.map((answer) => ({ ...answer, questions: answer.questions ?? [] })),
  })),
});

/**
 * Used for sample pictures only; the real requests send no size.
 */
const pictureSize = { imageHeight: 600, imageWidth: 600 };

export async function fetchProductDetails({
  productId,
  categoryId,
  withCategories = false,
  ...selection
}: MenuSelection & {
  productId: NumericText;
  categoryId?: number;
  withCategories?: boolean;
}): Promise<ProductDetails> {
  // Samples are returned as built, without passing through normalizeProductDetails.
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockProductDetails(productId, pictureSize));
  // This endpoint gets the catalogue under its own name as well as as channelId; the one for
  // point-of-sale codes gets channelId alone.
  const { catalogueId } = selection;
  return normalizeProductDetails(
    await requestData({
      url: path`/v1/products/${productId}`,
      params: { ...toParams(selection), catalogueId, categoryId, withCategories },
      isPublic: true,
    }),
  );
}

/** The product with a point-of-sale code. */
export async function fetchExternalProductDetails(
  code: string,
  selection: MenuSelection,
): Promise<ProductDetails> {
  // The sample lookup treats the code as a product id: '1' gives the first sample product, an
  // unknown code the fallback dish.
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockProductDetails(code, pictureSize));
  return normalizeProductDetails(
    await requestData({
      url: path`/v1/products/externalId/${code}`,
      params: toParams(selection),
      isPublic: true,
    }),
  );
}

/** What goes well with one product of the cart. */
export interface Recommendation {
  productId: NumericText;
  recommendations: BaseProduct[];
}

export async function fetchRecommendedProductsByCart({
  uid,
  cartId,
}: {
  uid: string;
  cartId: NumericText;
}): Promise<Recommendation[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockRecommendedProductsByCart);
  const params = { uid, cartId, accountId: CONSTANTS.TESSAL.ACCOUNT_ID };
  // The reply is itself the list, so it is read with request. Unlike the product requests above,
  // this one is not marked public.
  return request({ url: 'api/recommendations/cart', params });
}
