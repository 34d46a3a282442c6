import {
  type BaseProduct,
  type Category,
  type CDNImage,
  type CountryCode,
  type ProductAnswer,
  type ProductDetails,
  type ProductQuestion,
} from '@crunvo/records';

import { markets } from '../countries';
import { buildPrices } from './prices';
import { menu, type ProductSeed, questions } from './seeds';

export interface MenuCategory extends Category {
  products: ProductDetails[];
}

const imageOf = (name: 'product' | 'category', picture: string): CDNImage[] => [
  {
    name,
    bucket: 'menu',
    cloudFrontUrl: 'sandbox:/images',
    key: `${picture}.svg`,
    url: `sandbox:/menu/${picture}.svg`,
  },
];

/** The menu of a country, with ids of its own: vendor 4 sells product 4001. */
export function buildMenu(code: CountryCode): MenuCategory[] {
  const vendorId = Number(markets[code].vendorId);
  const productId = (id: number) => String(vendorId * 1000 + id);

  const buildQuestion = (name: string): ProductQuestion => {
    const question = questions[name];
    if (!question) throw new Error(`The menu asks a question that nobody wrote: ${name}`);
    const questionId = vendorId * 10_000 + question.id;
    return {
      questionId: String(questionId),
      name: question.name,
      description: question.about,
      min: question.min,
      max: question.max,
      type: question.type,
      images: [],
      answers: question.answers.map(({ name: answer, picture, price, ask = [] }, index): ProductAnswer => ({
        productId: String(questionId * 100 + index + 1),
        name: answer,
        images: imageOf('product', picture),
        prices: buildPrices(code, { price }),
        type: 'MODIFIER',
        renderType: question.type,
        questions: ask.map(buildQuestion),
      })),
    };
  };

  const buildRow = (seed: ProductSeed): BaseProduct => ({
    productId: productId(seed.id),
    name: seed.name,
    description: seed.about,
    images: imageOf('product', seed.picture),
    prices: buildPrices(code, seed),
    attributes: {
      externalId: seed.code ?? `CR${String(seed.id).padStart(3, '0')}`,
      showInMenu: !seed.isHidden,
      Cantidad: '1',
    },
    available: !seed.isSoldOut,
    status: 'ACTIVE',
    stock: seed.isSoldOut ? 0 : 1000,
    type: 'PRODUCT',
    addDirectlyToCart: !seed.ask?.length,
    measure: 'unit',
    outOfService: false,
    outOfStock: seed.isSoldOut === true,
    sponsored: false,
  });

  const seeds = menu.flatMap(({ products }) => products);
  const variantsOf = ({ better = [] }: ProductSeed) =>
    seeds.filter(({ id }) => better.includes(id)).map(buildRow);

  return menu.map((category) => ({
    categoryId: vendorId * 100 + category.id,
    name: category.name,
    displayInMenu: !category.isHidden,
    images: imageOf('category', category.picture),
    additionalInfo: { externalId: category.code },
    reload: true,
    subcategories: false,
    featured: false,
    products: category.products.map((seed) => ({
      ...buildRow(seed),
      upSelling: variantsOf(seed),
      questions: (seed.ask ?? []).map(buildQuestion),
      maxAmountForSale: seed.atMost ?? 0,
      benefitId: null,
      categories: null,
      isPriceVip: false,
      manufacturer: [],
      schedule: [],
    })),
  }));
}
