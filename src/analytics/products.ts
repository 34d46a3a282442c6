/*
 * Reports how customers meet products: in categories and lists, on their own page and as
 * suggestions. Helpers bring menu products, cart lines and lines of placed orders into one shape,
 * telling them apart by the fields they have. Most loggers send one event through customEvent or
 * namedEvent, but selecting and viewing a product send several, which share fields computed
 * beforehand. Store and visitor come either from the caller or, through selectedStore() and
 * visitor(), from the app's stores at the time of the call.
 */
import { addAmounts } from '@crunvo/products';
import {
  type BaseProduct,
  type CartProduct,
  type CartProductAnswer,
  type CartProductQuestion,
  type OrderLine,
  type OrderLineAnswer,
  type OrderLineQuestion,
  type SuggestionSource,
} from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { type VisitorType } from '@/stores/useGlobalStore';
import { getPricesByCategoryUtility } from '@/utils/products';

import {
  type CategoryName,
  describeContent,
  getCurrency,
  linkOrigin,
  nameCategory,
  priceChange,
  selectedStore,
  userType,
  visitor,
} from './circumstances';
import { customEvent, events, namedEvent } from './events';
import { logFacebookEvent } from './providers';
import { safely } from './safely';

// Categories

export interface CategoryChoice {
  category: CategoryName;
  workflow?: string;
  visitorType?: VisitorType;
  storeName?: string;
  /**
   * Supplied by the caller together with storeName; the selected store is not consulted for this
   * event.
   */
  storeId?: number;
  deepLinkCollectionParams?: DeepLinkParams;
}

/**
 * Sends the account status as authenticationType, where the neighbouring events call it user_type.
 */
export const logCategoryImpressionUtility = namedEvent(
  events.category.logCategoryImpression,
  (category: CategoryName) => ({ category, authenticationType: userType().user_type }),
);
export const logSelectCategoryUtility = namedEvent(
  events.category.logSelectCategory,
  ({ category, workflow, visitorType, storeName, storeId, deepLinkCollectionParams }: CategoryChoice) => ({
    category,
    workflow,
    user_type2: visitorType,
    storeName,
    ...linkOrigin(deepLinkCollectionParams),
    ...userType(),
    storeId,
  }),
);
export const logViewCategoryUtility = namedEvent(
  events.category.logViewCategory,
  (category: CategoryName, products: BaseProduct[]) => ({ category, products, ...userType() }),
);

// Products in a list

type AnyQuestion = CartProductQuestion | OrderLineQuestion;

/**
 * billAnswer exists on answers of placed orders and tells the two kinds apart. The price is a
 * billed total for those and the price of one unit for cart answers, which is enough here, as
 * getVariantsHelper just asks whether it is above 0.
 */
const describeAnswer = (answer: CartProductAnswer | OrderLineAnswer) =>
  'billAnswer' in answer
    ? { name: answer.productName, amount: answer.billAnswer.amount, price: answer.billAnswer.total }
    : { name: answer.name, amount: answer.amount, price: getPricesByCategoryUtility(answer.prices) ?? 0 };

/** The paid choices about a product, each with what was chosen about itself: "x2 Queso (x1 Extra), x1 Salsa". */
export function getVariantsHelper(questions: AnyQuestion[] = []): string | undefined {
  // For Queso with a paid Extra, followed by Salsa, the text grows from "x2 Queso" to "x2 Queso
  // (x1 Extra)" and then to "x2 Queso (x1 Extra), x1 Salsa".
  let text = '';
  for (const answer of questions.flatMap<CartProductAnswer | OrderLineAnswer>(({ answers }) => answers)) {
    const { name, amount, price } = describeAnswer(answer);
    // An empty text yields no comma, so the first entry has none before it. Free answers are left
    // out.
    if (price > 0) text += `${text && ', '}x${amount} ${name}`;
    // Runs for free answers, too, so paid choices below them are still found. An answer without
    // questions falls back to the empty default, which ends the recursion.
    const ownChoices = getVariantsHelper(answer.questionsAndAnswers);
    if (ownChoices) text += `${text && ' '}(${ownChoices})`;
  }
  // Turns an empty text into undefined, which lets callers leave the variant out.
  return text || undefined;
}

/** A product of the menu, a line of the cart or one of a placed order. */
type ListedProduct = (BaseProduct | OrderLine) &
  Partial<Pick<CartProduct, 'category'>> & { questionsAndAnswers?: AnyQuestion[] };

/**
 * The key productName marks the line of a placed order. Its value is the billed total including
 * the answers, while a menu product or cart line gives its listed price: a cart line of two units
 * at 5 has the value 5.
 */
const describeProduct = (product: ListedProduct) =>
  'productName' in product
    ? {
        item_id: product.additionalInfo.attributes?.external_id,
        item_name: product.productName,
        value: product.billProductAndAnswers.total,
      }
    : {
        item_id: product.attributes.externalId,
        item_name: product.name,
        value: getPricesByCategoryUtility(product.prices) ?? 0,
      };

export const getFormatProductsHelper = (products: ListedProduct[], currency: string) =>
  products.map((product) => {
    // Products of the menu or of a placed order may have no category; the empty object lets both
    // names come out undefined.
    const { categoryId, name } = product.category ?? {};
    const variant = getVariantsHelper(product.questionsAndAnswers);
    // The category is added when it has both an id and a name, and the variant when there is one.
    // Otherwise the keys are missing altogether, not present with undefined.
    return {
      ...describeProduct(product),
      currency,
      ...(categoryId && name && { category_id: categoryId, item_category: name }),
      ...(variant && { variant }),
    };
  });

export const logProductImpressionsUtility = customEvent(
  'product_impressions',
  (products: BaseProduct[], workflow: string | undefined, currency: string) => {
    // The formatted items serve to work out the count and the summed value; they are not sent
    // themselves.
    const items = getFormatProductsHelper(products, currency);
    return {
      currency,
      num_items: items.length,
      value: addAmounts(...items.map(({ value }) => value)),
      workflow,
      ...userType(),
    };
  },
);

// One product

type MenuProduct = Pick<BaseProduct, 'productId' | 'name' | 'prices' | 'attributes'>;

export const logSelectProductUtility = safely(
  (product: MenuProduct, workflow: string | undefined, category?: CategoryName) => {
    // Shared by both events below. Without a category its two keys are present but undefined.
    const common = { workflow, ...visitor(), ...selectedStore(), ...nameCategory(category) };
    events.product.logSelectProduct({ product, ...common });
    // Built on the category name: "product Postres", or plain "product" if there is none.
    events.logCustomEvent('select_product', {
      product_id: product.productId,
      contentType: describeContent(category?.name),
      ...common,
    });
  },
);

export interface ProductView {
  product: MenuProduct;
  source: 'deep_link' | 'organic';
  workflow?: string;
  category?: CategoryName;
  visitorType?: VisitorType;
  deepLinkCollectionParams?: DeepLinkParams;
  /**
   * Store name and id come from the caller here, unlike in logSelectProductUtility, which reads
   * the selected store.
   */
  storeName?: string;
  storeId?: number;
  suggestionSource?: SuggestionSource;
}

/**
 * One view leads to three reports: the package's product event, view_item_2 and a Facebook event.
 * The link's origin is part of view_item_2 alone.
 */
export const logProductViewUtility = safely(
  ({
    product,
    source,
    workflow,
    category,
    visitorType,
    deepLinkCollectionParams,
    storeName,
    storeId,
    suggestionSource,
  }: ProductView) => {
    const { externalId } = product.attributes;
    const common = { workflow, ...userType(), user_type2: visitorType, storeId, storeName };

    // content_ids is a JSON array with one external id, such as '["A1"]'; the Facebook event below
    // gets the bare id.
    events.product.logViewProductDetails({
      product,
      content_type: 'product',
      content_ids: JSON.stringify([externalId]),
      ...nameCategory(category),
      source,
      fb_content_id: externalId,
      ...common,
    });
    events.logCustomEvent('view_item_2', {
      ...common,
      ...linkOrigin(deepLinkCollectionParams),
      suggestionSource,
    });
    // Delivery is reported as 'Schedule', any other service as 'AddToWishlist'. The check on
    // category keeps a missing one from becoming the text "undefined", and a product without a
    // price is not given 0 here.
    logFacebookEvent(workflow === DELIVERY.name ? 'Schedule' : 'AddToWishlist', {
      productId: product.productId,
      contentType: 'product',
      content_ids: externalId,
      categoryId: category && String(category.categoryId),
      content_category: category?.name,
      content_name: product.name,
      source,
      fb_content_id: externalId,
      workflow,
      currency: getCurrency(),
      value: getPricesByCategoryUtility(product.prices),
      ...userType(),
    });
  },
);

export const logViewItemDelivery = customEvent('view_item_delivery', userType);
export const logViewItemExpress = customEvent('view_item_express', userType);
/**
 * Does not check for a discount itself: without a price before the sale, previousPrice is
 * undefined, so callers decide which products belong here.
 */
export const logViewDiscountedProduct = customEvent('view_discounted_product', (product: MenuProduct) => ({
  productId: product.productId,
  productName: product.name,
  ...priceChange(product),
}));

// Suggested products

export const logSelectAddProduct = customEvent('select_add_prod', userType);
export const logViewAddProdModal = customEvent('view_add_prod_modal', userType);

export const logSelectCrossSellProduct = customEvent(
  'select_cross_sell_product',
  ({ productId, name }: Pick<MenuProduct, 'productId' | 'name'>, workflow?: string) => ({
    productId,
    productName: name,
    workflow,
    ...visitor(),
    ...selectedStore(),
  }),
);

/**
 * Product differs by event: a view needs the external id and so a full MenuProduct, while a
 * selection manages with id and name.
 */
interface Suggestion<Product> {
  product: Product;
  workflow?: string;
  category?: Partial<CategoryName>;
  /** A complement is a paid answer to a question about the product. */
  suggestionSource?: SuggestionSource | 'cross_sell_complement';
}

export const logViewItemSuggestion = customEvent(
  'view_item_suggestion',
  ({ product, workflow, category, suggestionSource }: Suggestion<MenuProduct>) => ({
    ...nameCategory(category),
    productId: product.productId,
    productName: product.name,
    fb_content_id: product.attributes.externalId,
    suggestion_source: suggestionSource,
    workflow,
    ...visitor(),
    ...selectedStore(),
  }),
);

/** Some places know only the product's id and name. */
type SuggestedProduct = Pick<MenuProduct, 'productId' | 'name'> & Partial<Pick<MenuProduct, 'prices'>>;

export const logSelectSuggestion = customEvent(
  'select_suggestion',
  ({ product, workflow, category, suggestionSource }: Suggestion<SuggestedProduct>) => {
    // Covers a missing category as well as an empty name; contentType is then "product
    // HomeProduct", while categoryId stays undefined or as given.
    const categoryName = category?.name || 'HomeProduct';
    return {
      productId: product.productId,
      contentType: describeContent(categoryName),
      categoryName,
      categoryId: category?.categoryId,
      suggestion_source: suggestionSource,
      workflow,
      ...visitor(),
      ...selectedStore(),
      productName: product.name,
      price: getPricesByCategoryUtility(product.prices),
    };
  },
);

/**
 * Ids and names are written in the same order, so equal positions in the two JSON strings belong
 * together. The category has no substitute name here: without one, contentType is just "product".
 */
export const logOpenUpSellModal = customEvent(
  'open_up_sell_modal',
  (
    products: Pick<MenuProduct, 'productId' | 'name'>[],
    workflow?: string,
    category?: Partial<CategoryName>,
  ) => ({
    productIds: JSON.stringify(products.map(({ productId }) => productId)),
    productNames: JSON.stringify(products.map(({ name }) => name)),
    contentType: describeContent(category?.name),
    ...nameCategory(category),
    workflow,
    ...visitor(),
    ...selectedStore(),
  }),
);
/**
 * Skipping and closing are separate events with the same fields, so it is up to the caller to pick
 * the right one.
 */
export const logSkipUpSellModal = customEvent('skip_up_sell_modal', userType);
export const logCloseUpSellModal = customEvent('close_up_sell_modal', userType);
