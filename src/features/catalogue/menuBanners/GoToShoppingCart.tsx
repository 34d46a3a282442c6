/*
 * Shows a button with the cart's total that opens the cart's navigator, and hides it when there is
 * no positive total.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { t } from '@/i18n';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $shadow } from '@/styles/layout';
import { currencyFormatUtility } from '@/utils/money';

/** The way to the cart, as soon as something in it costs something. */
export function GoToShoppingCart() {
  const navigation = useNavigation();
  // The selector gives a number, or nothing without a cart, so a cart change that leaves the total
  // alone draws nothing again.
  const total = useShoppingCartStore(
    ({ shoppingCart }) => shoppingCart && getShoppingCartTotal(shoppingCart).total,
  );
  // A cart that holds only a gift at 0.00 shows no button.
  if (!total || total < 0) return null;
  return (
    <LongButton
      leftText={t('common.seeCart')}
      rightText={currencyFormatUtility({ number: total })}
      onPress={() => navigation.navigate('ShoppingCartNavigator')}
      customStyle={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center', width: '96%', ...$shadow.floating } });
