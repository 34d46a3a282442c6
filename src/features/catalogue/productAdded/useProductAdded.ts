import { type ConfiguredProduct } from '@crunvo/products';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { navigationRef } from '@/navigation/navigationRef';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

/** The customer first sees the menu to which they return. */
const openAfter = 400;
const closeAfter = 5000;
/** The sheet has gone before the cart comes. */
const leaveTime = 250;

const openCart = () => navigationRef.navigate('ShoppingCartNavigator', { screen: 'ShoppingCart' });

/**
 * Shows for a few seconds what the customer has just added, on the screen to which they return. Every way out ends
 * that for good: the next product has its own time.
 */
export function useProductAdded() {
  const added = useShoppingCartStore((state) => state.productWereAdded);
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  // The sheet still shows it while it goes.
  const [product, setProduct] = useState<ConfiguredProduct>();
  if (added && added !== product) setProduct(added);

  const close = () => useShoppingCartStore.getState().setProductWereAdded(undefined);

  useEffect(() => {
    if (!added || !isFocused) return;
    const timers = [setTimeout(() => setIsOpen(true), openAfter), setTimeout(close, closeAfter)];
    return () => {
      timers.forEach(clearTimeout);
      setIsOpen(false);
      // Another product may have taken its place.
      useShoppingCartStore.getState().setProductWereAdded((now) => (now === added ? undefined : now));
    };
  }, [added, isFocused]);

  return {
    product,
    isOpen,
    close,
    openCartAtOnce: () => {
      openCart();
      close();
    },
    seeCart: () => {
      close();
      setTimeout(openCart, leaveTime);
    },
  };
}
