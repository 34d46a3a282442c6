/*
 * Draws one row for each line of the cart and, under them, the button that deletes the whole cart.
 * Rows and button hand their taps to `useCartLines`, and its `leaving` value comes back to all of
 * them. While it is set, every row is locked and the button is disabled, so the customer sees that
 * a deletion is under way. The list itself changes only through the `cartProducts` that the parent
 * passes in.
 */
import { type CartProduct } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { t } from '@/i18n';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { ShoppingCartProduct } from './ShoppingCartProduct';
import { useCartLines } from './useCartLines';

interface ShoppingCartProductsListProps {
  cartProducts: CartProduct[];
  totalPrice: number;
}

/** What is in the cart, and the way to start anew. */
export function ShoppingCartProductsList({ cartProducts, totalPrice }: ShoppingCartProductsListProps) {
  // `useGoToPay` sets this flag too, so the cart can't be deleted from here while the customer is
  // on the way to checkout.
  const isLoading = useShoppingCartStore((state) => state.isLoading);
  // `leaving` holds the hash of one line, or 'all' for the whole cart. With 'all' the rows are
  // locked, but none is marked as leaving.
  const { leaving, deleteHandler, onDeleteShoppingCart } = useCartLines();
  return (
    <View style={styles.list}>
      {cartProducts.map((line) => (
        <ShoppingCartProduct
          key={line.hash}
          product={line}
          totalPrice={totalPrice}
          isLocked={leaving !== undefined}
          isLeaving={leaving === line.hash}
          onDelete={() => deleteHandler(line)}
        />
      ))}
      <Button
        disabled={isLoading || leaving !== undefined}
        onPress={onDeleteShoppingCart}
        viewStyle={styles.empty}
        textStyle={styles.emptyText}
      >
        {t('shoppingCart.deleteCart')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: $space.edge, paddingBottom: $space.xl },
  empty: {
    alignSelf: 'center',
    width: '50%',
    marginTop: $space.xl,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  emptyText: { color: $palette.textBlack },
});
