import { useEffect } from 'react';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';
import { buildTessalHeaders } from '@/platform/backEnd';
import { listenBenefitsWallet, listenShoppingCart } from '@/platform/cartEngine';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

const { ACCOUNT_ID, SHOPPING_CART_DEFAULT_NAME, SHOPPING_CART_WISHLIST_NAME } = CONSTANTS.TESSAL;

/** What can't be followed stays as it was. */
function follow(start: () => () => void): () => void {
  try {
    return start();
  } catch (error) {
    console.warn((error as Error).message);
    return () => {};
  }
}

/** Mirrors the customer's cart and benefits, whoever changes them: this phone, another one or the back end. */
export function useSetupShoppingCart(): void {
  const customerId = useAuthStore((state) => state.uid);
  const anonymous = useAuthStore((state) => state.isAnonymous);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const hasStore = useStoresStore((state) => !!state.selectedStore);
  const hasCountry = useCountriesStore((state) => !!state.selectedCountry);

  useEffect(() => {
    if (!customerId || anonymous === undefined) return;
    let isOver = false;
    let end = () => {};
    const start = async () => {
      // Without a network there are none yet. The live connection asks for its own as soon as it stands.
      const headers = await buildTessalHeaders().catch(() => undefined);
      if (isOver) return;
      const wallet = {
        apiURL: settings.API_URL,
        customerId,
        vendorId,
        shoppingCartName: SHOPPING_CART_DEFAULT_NAME,
        anonymous,
        accountId: ACCOUNT_ID,
        platform: CONSTANTS.GENERAL.PLATFORM,
      };
      const { setBenefitsWallet } = useShoppingCartStore.getState();
      end = follow(() => listenBenefitsWallet(setBenefitsWallet, wallet, headers));
    };
    void start();
    return () => {
      isOver = true;
      end();
    };
  }, [customerId, anonymous, vendorId]);

  useEffect(() => {
    if (!customerId || anonymous === undefined || !hasStore || !hasCountry) return;
    const { setShoppingCart, setWishlist } = useShoppingCartStore.getState();
    const cartNamed = (shoppingCartName: string) => ({
      shoppingCartName,
      anonymous,
      accountId: ACCOUNT_ID,
      customerId,
    });
    const endings = [
      follow(() => listenShoppingCart(setShoppingCart, cartNamed(SHOPPING_CART_DEFAULT_NAME))),
    ];
    if (CONSTANTS.FEATURE_FLAGS.WITH_WISHLIST && !anonymous)
      endings.push(follow(() => listenShoppingCart(setWishlist, cartNamed(SHOPPING_CART_WISHLIST_NAME))));
    return () => endings.forEach((end) => end());
  }, [customerId, anonymous, hasStore, hasCountry]);
}
