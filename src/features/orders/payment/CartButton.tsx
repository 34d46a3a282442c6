/*
 * Draws a button that opens the cart and, when the cart is empty, waits for the order to be
 * cancelled first. The press goes through useOneAtATime, whose running value drives the loading
 * state. A failure ends in the global error message.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/global/Button';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { useCancelOrder } from '@/services/orders/useCancelOrder';
import { showError } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { getFailureText } from '@/utils/failures';

/** Leads from an order that no bank pays to the cart. If that is empty, the order comes back into it first. */
export function CartButton() {
  const navigation = useNavigation();
  const { cancelOrder } = useCancelOrder();
  const { running, run } = useOneAtATime<'return'>();

  const open = async () => {
    try {
      // The cart is read from the store at the press, not at render. If cancelOrder rejects, the
      // navigation below is skipped.
      if (!getShoppingCartProducts(useShoppingCartStore.getState().shoppingCart).length) await cancelOrder();
      // Cancelling takes time, and whoever has left this screen meanwhile isn't pulled to the
      // cart.
      if (navigation.isFocused()) navigation.navigate('ShoppingCartNavigator');
    } catch (error) {
      showError({ title: getFailureText(error) });
    }
  };
  return (
    <Button viewStyle={styles.button} isLoading={running !== undefined} onPress={() => run('return', open)}>
      {t('common.seeCart')}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: $space.xl, borderRadius: $radius.pill, backgroundColor: $palette.black2 },
});
