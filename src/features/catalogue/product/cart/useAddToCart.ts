import { type ConfiguredProduct, type ModifiersForm } from '@crunvo/products';
import { type Benefit, type Cart, type CartProduct, type Category } from '@crunvo/records';
import { useRef } from 'react';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { saveTap } from '@/services/cart/taps';
import { useShippingCost } from '@/services/shippingCost/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import {
  getBenefitOfShoppingCartUtility,
  getPaidLines,
  locateCart,
  verifyProductAndBenefitRules,
} from '@/utils/cart';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { type CartWish, putGift, putProduct, replaceLine } from './putIntoCart';

interface AddToCart {
  form: ModifiersForm | undefined;
  amount: number;
  comment: string;
  category?: Category;
  /** The line of the cart that is being edited. */
  edited?: CartProduct;
  /** The benefit that gives the product away. */
  gift?: Benefit;
  /** Something about the product has yet to be chosen. */
  onError: () => void;
  onFinish: () => void;
}

const report = (error: unknown) => notify(error, 'Press handler', 'AddToCartButton');

function refuse(text1: string, visibilityTime = 4000): void {
  Toast.show({ type: 'error', text1, visibilityTime });
}

/**
 * Units of a product that are paid for, in all its lines. What is just being changed is left out: the edited line,
 * and what an earlier attempt has brought without an answer.
 */
const countOtherUnits = (cart: Cart | undefined, productId: string, edited?: CartProduct, attempt?: string) =>
  getPaidLines(cart, productId)
    .filter(({ hash }) => hash !== edited?.hash)
    .reduce(
      (units, { amount, addition }) =>
        units + amount - (addition && addition.attempt === attempt ? addition.amount : 0),
      0,
    );

/** Puts the configured product into the cart, one press at a time. */
export function useAddToCart({
  form,
  amount,
  comment,
  category,
  edited,
  gift,
  onError,
  onFinish,
}: AddToCart) {
  const { suggestionSource } = useRouteParams('ProductDetail');
  const shippingCost = useShippingCost();
  const { running, run } = useOneAtATime<'addition'>();
  const attempt = useRef<string>(undefined);

  const add = async (wish: CartWish) => {
    try {
      await saveTap(() => {
        if (edited) return replaceLine(wish);
        return gift ? putGift(wish, gift) : putProduct(wish);
      });
    } catch (error) {
      refuse(getFailureText(error, 'errors.addToCart'));
      return report(error);
    }
    attempt.current = undefined;
    onFinish();
  };

  /** The back end refuses a cart with more units of a product than one customer may have. */
  const isTooMuch = ({ productId, maxAmountForSale: most }: ConfiguredProduct): boolean => {
    if (!most || gift || edited?.benefitId) return false;
    const { shoppingCart } = useShoppingCartStore.getState();
    return countOtherUnits(shoppingCart, productId, edited, attempt.current) + amount > most;
  };

  const onPress = () => {
    const identity = useAuthStore.getState();
    const { uid } = identity;
    const { selectedStore: store } = useStoresStore.getState();
    if (!form) return refuse(t('errors.requiredElements'));
    const { product } = form;

    if (isTooMuch(product)) {
      const text1 = `${t('errors.maxProductsAmount')} ${product.maxAmountForSale}`;
      return Toast.show({ type: 'error', text1 });
    }
    if (!uid) {
      report(t('errors.noUid'));
      return refuse(t('errors.noUid'));
    }
    if (!store) return refuse(t('stores.noStoresAvailable'));
    if (form.validate() !== 'OK') {
      onError();
      return refuse(t('errors.requiredElements'));
    }
    const applied = getBenefitOfShoppingCartUtility(useShoppingCartStore.getState().shoppingCart);
    const { productShouldBeAdded, reason } = verifyProductAndBenefitRules(product, applied);
    if (!productShouldBeAdded) {
      report(reason);
      return refuse(reason, 9000);
    }

    attempt.current ??= `${Date.now()}-${Math.random()}`;
    const wish = {
      owner: locateCart(!hasAccount(identity), uid),
      store,
      product,
      amount,
      comment,
      category,
      suggestionSource,
      shippingCost,
      attempt: attempt.current,
    };
    run('addition', () => add(wish));
  };

  return { isAdding: running !== undefined, onPress };
}
