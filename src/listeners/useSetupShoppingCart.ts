import { type Cart } from '@crunvo/records';
import { useEffect, useRef } from 'react';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';
import { buildTessalHeaders } from '@/platform/backEnd';
import { getShoppingCartProducts, listenBenefitsWallet, listenShoppingCart } from '@/platform/cartEngine';
import { leadCart } from '@/services/cart/ownCart';
import { followCart, resumeCart } from '@/services/cart/resumeCart';
import { useCustomer } from '@/services/useCustomer';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { isFromOtherCountry, locateCart } from '@/utils/cart';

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
  const { uid: customerId, isRegistered } = useCustomer();
  const anonymous = !isRegistered;
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const hasStore = useStoresStore((state) => !!state.selectedStore);
  const hasCountry = useCountriesStore((state) => !!state.selectedCountry);
  /** The customer's cart has been looked for. What comes into it later is no order from before. */
  const isCartKnown = useRef(false);

  useEffect(() => {
    if (!customerId) return;
    let isOver = false;
    let end = () => {};
    const start = async () => {
      // Without a network there are none yet. The live connection asks for its own as soon as it stands.
      const headers = await buildTessalHeaders().catch(() => undefined);
      if (isOver) return;
      const wallet = {
        ...locateCart(anonymous, customerId),
        apiURL: settings.API_URL,
        vendorId,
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
    isCartKnown.current = false;
  }, [customerId]);

  useEffect(() => {
    if (!customerId || !hasStore || !hasCountry) return;
    const { setShoppingCart, setWishlist } = useShoppingCartStore.getState();
    const receive = (stored: Cart | undefined) => {
      const { selectedStore } = useStoresStore.getState();
      // It stays for whoever goes back there, until something is ordered here.
      const isLeftBehind = stored && selectedStore && isFromOtherCountry(stored, selectedStore);
      const cart = isLeftBehind ? undefined : stored;
      setShoppingCart(cart);
      const isFromBefore = !isCartKnown.current && getShoppingCartProducts(cart).length > 0;
      isCartKnown.current = true;
      if (!cart) return;
      if (isFromBefore) {
        resumeCart(cart);
        leadCart(cart);
      } else followCart(cart);
    };
    const endings = [follow(() => listenShoppingCart(receive, locateCart(anonymous, customerId)))];
    if (CONSTANTS.FEATURE_FLAGS.WITH_WISHLIST && !anonymous) {
      const wishlist = locateCart(anonymous, customerId, CONSTANTS.TESSAL.SHOPPING_CART_WISHLIST_NAME);
      endings.push(follow(() => listenShoppingCart(setWishlist, wishlist)));
    }
    return () => endings.forEach((end) => end());
  }, [customerId, anonymous, hasStore, hasCountry]);
}
