/*
 * Checks the builders of sample records through their public index: that a seed repeats them, that
 * fixed values win, and that lists, nesting and formats keep their rules. The random source is
 * shared, so it is seeded anew before each test.
 */
import * as everything from '.';

const {
  Builders,
  catalogueBuilders,
  categoryBuilders,
  notificationBuilders,
  orderBuilders,
  productBuilders,
  shoppingCartBuilders,
  storeBuilders,
  utils,
} = everything;

// Makes the draws below repeatable, including those that count on a certain spread.
beforeEach(() => Builders.seed(7));

test('the same seed gives the same records', () => {
  const first = storeBuilders.buildStore();
  // The second record differs because the first has moved the random sequence on; seeding again
  // rewinds it.
  expect(storeBuilders.buildStore()).not.toEqual(first);
  Builders.seed(7);
  expect(storeBuilders.buildStore()).toEqual(first);
});

test('every kind of record can be built, and listed', () => {
  // Takes out the two exports that aren't groups of builders; the rest is called without
  // arguments.
  const { utils: _utils, Builders: _seed, ...groups } = everything;
  const builders = Object.values(groups).flatMap((group) => Object.values<unknown>(group));
  for (const build of builders) if (typeof build === 'function') expect(build()).toBeTruthy();
});

test('what the caller fixes stays, whatever its value', () => {
  const cart = shoppingCartBuilders.buildShoppingCart({ name: 'wishlist', shippingCost: null });
  expect(cart).toMatchObject({ name: 'wishlist', shippingCost: null, billTotal: expect.any(Object) });
  const price = productBuilders.buildPriceCategory({ category: 'POINTS' });
  // Without taxes, net and gross price have to agree.
  expect(price).toMatchObject({ taxes: [], netPrice: price.grossPrice });
});

test('a list without a count has one to ten records, and 0 is a count', () => {
  // Fifty draws with this seed are enough to meet both limits, 1 and 10.
  const counts = utils.genItems(() => categoryBuilders.genCategories().length, 50);
  expect([Math.min(...counts), Math.max(...counts)]).toEqual([1, 10]);
  expect(categoryBuilders.genCategories(0)).toEqual([]);
});

test('the answers to a question may ask again, but only once', () => {
  const answers = productBuilders.genProductQuestions(200).flatMap((question) => question.answers);
  const further = answers.flatMap(({ questions }) => questions);
  expect(further.length).toBeGreaterThan(0);
  // Looks one level deeper: answers to the further questions must carry none themselves.
  expect(further.flatMap((question) => question.answers).every(({ questions }) => !questions.length)).toBe(
    true,
  );
  // The second argument outweighs the count: with 3 there are no questions, although 2 were asked
  // for.
  expect(productBuilders.genProductQuestions(2, 3)).toEqual([]);
});

test('sample services carry the names that customers know', () => {
  const names = catalogueBuilders.genCatalogues(5).map(({ name }) => String(name));
  expect(names.filter((name) => ['A domicilio', 'Pick-up'].includes(name)).sort()).toEqual([
    'A domicilio',
    'Pick-up',
  ]);
});

test('an order is picked up on a day or delivered, and keeps its number in both halves', () => {
  // The back reference demands the same six digits twice, as in 0000123456-123456.
  expect(orderBuilders.buildBaseOrder({ allocation: 'DELIVERY' })).toMatchObject({
    pickupDate: null,
    pickupTime: null,
    seq_id: expect.stringMatching(/^0000(\d{6})-\1$/),
  });
  const { pickupDate, pickupTime } = orderBuilders.buildOrderDetails({ allocation: 'PICKUP_TO_GO' });
  expect(pickupDate).toEqual(expect.any(String));
  expect(pickupTime).toMatch(/^(0\d|1[0-2]):[0-5]\d [ap]m$/);
  expect(notificationBuilders.buildNotificationExtraData().seqVal).toMatch(/^0000\d{6}-\d{6}\.00\d+$/);
});

test('values that make no sense are refused', () => {
  expect(() => utils.genBiasBoolean(1.2)).toThrow(
    'Bias must be a number between 0 and 1. Value 1.2 is not valid',
  );
  expect(() => utils.genDocumentType('XX')).toThrow(
    'Builder genDocumentType: The given country ISO code "XX" is not a supported ISO code',
  );
  // Pads to the number of digits in the limit: 100 has three, so 7 becomes 007. Without a limit
  // the text stays as it is.
  expect([utils.fillNumber('7', 100), utils.fillNumber('7')]).toEqual(['007', '7']);
});
