/*
 * Draws random products with prices, questions and answers, along with their cart versions and the
 * categories that hold them. Questions and answers build each other in turn, and a level passed
 * along the calls stops that recursion. Details extend a base product with questions, and a cart
 * product extends the details with the answers given. The functions refer to `productBuilders`
 * before it is defined, which works as long as they are called only after this module has loaded.
 */
import {
  type BaseProduct,
  type CartProduct,
  type CartProductAnswer,
  type CartProductQuestion,
  type Category,
  type CategoryWithProducts,
  type ModifierType,
  type PriceCategory,
  type PriceCategoryTax,
  type ProductAnswer,
  type ProductDetails,
  type ProductQuestion,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { imageBuilders } from './images';
import {
  chooseRandom,
  genAmount,
  genBiasBoolean,
  genCommerceWord,
  genDish,
  genItems,
  genName,
  genNumber,
  genNumericId,
  genNumericText,
  genWord,
  genWords,
} from './utils';

const MODIFIER_TYPES: ModifierType[] = ['RADIO', 'CHECKBOX', 'QUANTITY', 'CUSTOMIZED'];

/**
 * Nine times in ten there is no modifier type.
 */
const genModifierType = () => (genBiasBoolean(0.9) ? null : chooseRandom(MODIFIER_TYPES));
/**
 * One time in five there is a comment.
 */
const genComment = () => (genBiasBoolean(0.2) ? genCommerceWord() : '');

/**
 * The three prices are separate draws, so they don't follow from one another. `NORMAL` needs no
 * argument because it is the default category.
 */
const buildPrices = () => ({
  NORMAL: productBuilders.buildPriceCategory(),
  POINTS: productBuilders.buildPriceCategory({ category: 'POINTS' }),
  SUGGESTED: productBuilders.buildPriceCategory({ category: 'SUGGESTED' }),
});

/** Questions have answers, which may ask again: two levels deep at most. */
const deepestLevel = 2;

/**
 * Passes its own level on unchanged; only an answer raises it. `given` is spread last, but `max`
 * is drawn from the local `min`, so a caller who gives a high `min` should give `max` as well.
 */
function buildProductQuestion(given: Partial<ProductQuestion> = {}, level = 1): ProductQuestion {
  // Four times in five this is 0 or 1, otherwise 0 to 5.
  const min = genNumber(genBiasBoolean(0.8) ? 1 : 5);
  // `Math.max(min, 1)` keeps the upper bound from falling below `min`, which faker would reject.
  // With `min` 4 the narrow case draws from 4 to 4; with `min` 0 it draws 0 or 1.
  return {
    questionId: genNumericText(999),
    name: genWord(),
    description: genWords(3),
    min,
    max: genNumber({ min, max: genBiasBoolean(0.8) ? Math.max(min, 1) : 5 }),
    type: genModifierType(),
    answers: genProductAnswers(undefined, level),
    ...given,
  };
}

/**
 * One answer in ten has no image, the others ask for one.
 */
function buildProductAnswer(given: Partial<ProductAnswer> = {}, level = 1): ProductAnswer {
  // Only a level 1 answer may ask again, and does so one time in ten. Its questions are level 2,
  // their answers are level 2 as well, and those get an empty list, which ends the recursion.
  return {
    productId: genNumericText(999),
    name: genWord(),
    images: imageBuilders.genCDNImages(genBiasBoolean(0.1) ? 0 : 1, { width: 60, height: 60 }),
    prices: buildPrices(),
    type: chooseRandom(['PRODUCT', 'MODIFIER']),
    renderType: genModifierType(),
    questions: level === 1 && genBiasBoolean(0.1) ? genProductQuestions(undefined, level + 1) : [],
    ...given,
  };
}

/**
 * Passing `undefined` as the count keeps the random 1 to 5 while still setting the level. Past the
 * deepest level the list is empty, whatever the count.
 */
function genProductQuestions(count = genNumber({ min: 1, max: 5 }), level = 1): ProductQuestion[] {
  return level > deepestLevel ? [] : genItems(() => buildProductQuestion({}, level), count);
}

function genProductAnswers(count = genNumber({ min: 1, max: 6 }), level = 1): ProductAnswer[] {
  return level > deepestLevel ? [] : genItems(() => buildProductAnswer({}, level), count);
}

/**
 * Takes a full random answer and adds the cart fields. `given` comes last, so it can replace even
 * `questionId`.
 */
const buildCartProductAnswer = (
  questionId = genNumericText(999),
  given: Partial<CartProductAnswer> = {},
): CartProductAnswer => ({
  ...buildProductAnswer(),
  questionId,
  amount: 1,
  priceCategory: 'NORMAL',
  comment: genComment(),
  questionsAndAnswers: [],
  ...given,
});

/**
 * The position becomes the question id: "0", "1" and so on. Without a count there are 1 to 10
 * answers.
 */
const genCartProductAnswers = (count?: number): CartProductAnswer[] =>
  genItems((index) => buildCartProductAnswer(String(index)), count);

export const productBuilders = {
  MODIFIER_TYPES,
  buildProductQuestion,
  genProductQuestions,
  buildProductAnswer,
  genProductAnswers,
  buildCartProductAnswer,
  genCartProductAnswers,
  ...createBuilders({
    PriceCategoryTax: [
      'PriceCategoryTaxes',
      (): PriceCategoryTax => ({ code: 0, name: 'IVA', percentage: 10, vatRate: '', vatRateCode: 0 }),
    ],
    PriceCategory: [
      'PriceCategories',
      ({ category = 'NORMAL' }: Partial<PriceCategory>): PriceCategory => {
        const grossPrice = genAmount({ min: 2, max: 20 });
        // Only the `NORMAL` category can be taxed, nine times in ten; points and suggested prices
        // get no taxes.
        const isTaxed = category === 'NORMAL' && genBiasBoolean(0.9);
        const taxes = isTaxed ? [productBuilders.buildPriceCategoryTax()] : [];
        // `netPrice` is the price with taxes added. Each tax is taken from the gross price, not
        // from the running sum: 10.50 with a tax of 10 percent gives 11.55. Without taxes it
        // equals `grossPrice`. The sum is not rounded.
        return {
          category,
          grossPrice,
          taxes,
          netPrice: taxes.reduce((sum, { percentage }) => sum + (grossPrice * percentage) / 100, grossPrice),
          symbol: '$',
          discount: 0,
          discountGrossPrice: 0,
          discountNetPrice: 0,
          salePercentage: 0,
          priceBeforeSale: 0,
          discounts: [],
        };
      },
    ],
    BaseProduct: [
      'BaseProducts',
      (): BaseProduct => ({
        productId: genNumericText(999),
        name: genDish(),
        description: genWords(6),
        images: imageBuilders.genCDNImages(genNumber({ min: 1, max: 5 })),
        prices: buildPrices(),
        attributes: { Cantidad: '1', externalId: '001', showInMenu: true },
        available: true,
        addDirectlyToCart: genBiasBoolean(0.5),
        status: 'ACTIVE',
        stock: 1000,
        type: 'PRODUCT',
        measure: 'unit',
        coverUrl: '',
        standardTime: '',
        suggestedPrice: '',
        outOfService: false,
        outOfStock: false,
        sponsored: false,
      }),
    ],
    ProductDetails: [
      'ProductDetails',
      (): ProductDetails => {
        // Drawn first because two fields below depend on it.
        const questions = genProductQuestions();
        // The base product has to be spread first: its random `addDirectlyToCart` is then replaced
        // by one that agrees with the questions.
        return {
          ...productBuilders.buildBaseProduct(),
          questions,
          addDirectlyToCart: questions.length === 0,
          isPriceVip: false,
          manufacturer: [],
          schedule: [],
          maxAmountForSale: 0,
          benefitId: null,
          categories: genBiasBoolean(0.5) ? [] : null,
        };
      },
    ],
    CartProductQuestion: [
      'CartProductQuestions',
      (): CartProductQuestion => ({ ...buildProductQuestion(), answers: genCartProductAnswers() }),
    ],
    CartProduct: [
      'CartProducts',
      (): CartProduct => ({
        ...productBuilders.buildProductDetails(),
        amount: 1,
        priceCategory: 'NORMAL',
        category: {},
        alerts: [],
        comment: genComment(),
        questionsAndAnswers: productBuilders.genCartProductQuestions(),
        hash: '',
        createdAt: '',
        updatedAt: '',
      }),
    ],
  }),
};

/**
 * Shared by both category builders, so a field added here reaches the two of them.
 */
const buildCategory = (): Category => ({
  categoryId: genNumericId(),
  name: genName(),
  displayInMenu: genBiasBoolean(0.9),
  images: imageBuilders.genCDNImages(undefined, { width: 1200, height: 400 }),
  additionalInfo: {},
  reload: true,
  subcategories: genBiasBoolean(0.5),
  featured: false,
});

/**
 * The products inside are base products, without questions.
 */
export const categoryBuilders = createBuilders({
  Category: ['Categories', buildCategory],
  CategoryWithProducts: [
    'CategoryWithProducts',
    (): CategoryWithProducts => ({ ...buildCategory(), products: productBuilders.genBaseProducts() }),
  ],
});
