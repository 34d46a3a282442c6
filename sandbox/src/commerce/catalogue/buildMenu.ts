/*
 * Turns the seeds of dishes, categories and questions into the full menu of one country.
 * `buildMenu` has `menuOf` merge the shared categories with the local ones, then builds each
 * product as a row plus the details shown when it is opened. Questions are built by name and may
 * nest, since an answer can ask further ones. Ids are computed from the vendor's number, and names
 * and descriptions pass through `sayIn` with the country's code.
 */
import {
  type BaseProduct,
  type Category,
  type CDNImage,
  type CountryCode,
  type ProductAnswer,
  type ProductDetails,
  type ProductQuestion,
} from '@crunvo/records';

import { type Market, markets } from '../countries';
import { sayIn } from '../sayIn';
import { type DishName } from './pictures/dishes';
import { buildPrices } from './prices';
import { houseMenu } from './seeds/house';
import { localMenus } from './seeds/local';
import { questions, type QuestionSeed } from './seeds/questions';
import { type CategorySeed, type ProductSeed } from './seeds/types';

/**
 * Holds products with all their details; `Menu.categories` strips them down to rows before listing
 * them.
 */
export interface MenuCategory extends Category {
  products: ProductDetails[];
}

const imagesOf = (name: 'product' | 'category', picture?: DishName): CDNImage[] =>
  picture
    ? [
        {
          name,
          bucket: 'menu',
          cloudFrontUrl: 'sandbox:/images',
          key: `${picture}.svg`,
          url: `sandbox:/pictures/menu/${picture}.svg`,
        },
      ]
    : [];

/** What is sold everywhere, with the country's own dishes, drinks and desserts in their places. */
function menuOf(code: CountryCode): CategorySeed[] {
  // Drinks and desserts find their place by category code, not by id: a category with another code
  // gets no additions. The spread makes a new array, so sorting leaves `houseMenu` as it was.
  const { category, drinks, desserts } = localMenus[code];
  const additions: Record<string, ProductSeed[]> = { bebidas: drinks, postres: desserts };
  return [...houseMenu, category]
    .sort((one, other) => one.id - other.id)
    .map((seed) => ({ ...seed, products: [...seed.products, ...(additions[seed.code] ?? [])] }));
}

/** Each country has ids of its own: vendor 4 sells product 4001. */
export const productIdIn = ({ vendorId }: Market, seedId: number): number => Number(vendorId) * 1000 + seedId;

/** The menu of a country. */
export function buildMenu(code: CountryCode): MenuCategory[] {
  const vendorId = Number(markets[code].vendorId);
  const say = (text: string) => sayIn(code, text);

  // Calls itself for the questions of an answer, so questions must not lead back to themselves, or
  // building would never end.
  const buildQuestion = (name: string): ProductQuestion => {
    const question: QuestionSeed | undefined = questions[name as keyof typeof questions];
    if (!question) throw new Error(`The menu asks a question that nobody wrote: ${name}`);
    // Question 12 of vendor 4 becomes 40012, and its second answer 4001202. Question ids must stay
    // below 10,000 and answers below 100 for the parts to keep to their own digits.
    const questionId = vendorId * 10_000 + question.id;
    return {
      questionId: String(questionId),
      name: say(question.name),
      description: say(question.about),
      min: question.min,
      max: question.max,
      type: question.type,
      images: [],
      answers: question.answers.map((answer, index): ProductAnswer => ({
        productId: String(questionId * 100 + index + 1),
        name: say(answer.name),
        images: imagesOf('product', answer.picture),
        prices: buildPrices(code, answer),
        type: 'MODIFIER',
        renderType: question.type,
        questions: (answer.ask ?? []).map(buildQuestion),
      })),
    };
  };

  // Serves both the product itself and its variants under `upSelling`, so the two agree in id and
  // price. Without a code of its own, seed 7 gets CR007. Even an empty `ask` list turns
  // `addDirectlyToCart` off.
  const buildRow = (seed: ProductSeed): BaseProduct => ({
    productId: String(productIdIn(markets[code], seed.id)),
    name: say(seed.name),
    description: say(seed.about),
    images: imagesOf('product', seed.picture),
    prices: buildPrices(code, seed),
    attributes: {
      externalId: seed.code ?? `CR${String(seed.id).padStart(3, '0')}`,
      showInMenu: !seed.isHidden,
      Cantidad: '1',
    },
    available: !seed.isSoldOut,
    status: 'ACTIVE',
    stock: 1000,
    type: 'PRODUCT',
    addDirectlyToCart: !seed.ask,
    measure: 'unit',
    outOfService: false,
    outOfStock: false,
    sponsored: false,
  });

  const menu = menuOf(code);
  // Gathered from all categories first, because a variant may sit in another category than the
  // product it improves on.
  const products = menu.flatMap((category) => category.products);
  // Variants come in menu order, not in the order of `better`. A `maxAmountForSale` of 0 means no
  // limit to `checkCart`.
  const buildProduct = (seed: ProductSeed): ProductDetails => ({
    ...buildRow(seed),
    upSelling: products.filter(({ id }) => seed.better?.includes(id)).map(buildRow),
    questions: (seed.ask ?? []).map(buildQuestion),
    maxAmountForSale: seed.atMost ?? 0,
    benefitId: null,
    categories: null,
    isPriceVip: false,
    manufacturer: [],
    schedule: [],
  });

  // Category 3 of vendor 1 gets id 103. Hidden categories are built as well and only marked by
  // `displayInMenu`.
  return menu.map((category) => ({
    categoryId: vendorId * 100 + category.id,
    name: say(category.name),
    displayInMenu: !category.isHidden,
    images: imagesOf('category', category.picture),
    additionalInfo: { externalId: category.code },
    reload: true,
    subcategories: false,
    featured: false,
    products: category.products.map(buildProduct),
  }));
}
