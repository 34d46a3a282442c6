/*
 * Drives the sheet through the cart store and the navigation, on a clock that the tests move by
 * hand. A product enters the store while another screen has the focus, so its time begins on the
 * return to the menu. One test lays a second product over a first whose time hasn't run out; the
 * other leaves early and comes back.
 */
import { takeUnits } from '@crunvo/cart-engine';
import { act, screen } from '@testing-library/react-native';

import { productBuilders } from '@/builders/products';
import { type SheetProps } from '@/components/global/Sheet';
import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { ProductAddedModal } from './ProductAddedModal';

jest.mock('lottie-react-native', () => 'Animation');
// The real one waits for a screen that has a height.
jest.mock('@/components/global/Sheet', () => ({
  // Draws nothing while the sheet is closed, so a text found on the screen also proves that it is
  // open.
  Sheet: ({ visible, children }: SheetProps) => visible && children,
}));
jest.useFakeTimers();

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The customer adds something on its own screen, and comes back. */
async function add(name: string) {
  const product = { ...productBuilders.buildProductDetails(), name, amount: 1, questionsAndAnswers: [] };
  go('ProductDetail');
  act(() => useShoppingCartStore.getState().setProductWereAdded(takeUnits(product, 1)));
  go('CategoriesHome');
}
const isWaiting = () => useShoppingCartStore.getState().productWereAdded !== undefined;

test('each product is shown for its own five seconds', async () => {
  openApp({ screens: { CategoriesHome: ProductAddedModal } });
  await add('POLLO CRISPY');
  await pass(1000);
  expect(screen.getByText('Pollo crispy')).toBeOnTheScreen();
  await pass(3000);
  await add('PAPAS');
  // PAPAS came at 4000 ms. The first product's timer would have fired at 5000, so at 6000 this one
  // still waits only if that timer was cancelled.
  await pass(2000);
  expect(screen.getByText('Papas')).toBeOnTheScreen();
  expect(isWaiting()).toBe(true);
  await pass(3000);
  expect(isWaiting()).toBe(false);
});

test('whoever goes on has seen it, and isn’t told again', async () => {
  openApp({ screens: { CategoriesHome: ProductAddedModal } });
  await add('PAPAS');
  await pass(1000);
  go('ProductsSearch');
  // Losing the focus empties the store, long before the five seconds are over.
  expect(isWaiting()).toBe(false);
  go('CategoriesHome');
  await pass(1000);
  expect(screen.queryByText(t('common.haveAddedToCart').toUpperCase())).toBeNull();
});
