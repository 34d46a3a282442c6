/*
 * Shows the product that was just added, with its options and price, above a button that carries
 * the cart's total. useProductAdded decides when the sheet is open and which product it holds; the
 * component formats them. Two ways lead to the cart: the button closes the sheet and goes on after
 * a short wait, while expanding the sheet goes there at once. Both, like a plain close, empty the
 * same field of the store.
 */
import { getProductTotals } from '@crunvo/products';
import { StyleSheet, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { Sheet } from '@/components/global/Sheet';
import { SheetTitle } from '@/components/global/Sheet/SheetTitle';
import { t } from '@/i18n';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $space } from '@/styles/layout';
import { getMainImage } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';
import { showCartProductModifiersUtility } from '@/utils/orders';
import { toSentenceCaseUtility } from '@/utils/texts';

import { ProductAddedItem } from './ProductAddedItem';
import { useProductAdded } from './useProductAdded';

/**
 * The lower of the sheet's two snap points.
 */
const height = 330;

/** Rises over the menu when a customer comes back to it with something new in the cart. */
export function ProductAddedModal() {
  // The product stays set after isOpen turns false, so the sheet doesn't lose its content while it
  // leaves.
  const { product, isOpen, close, openCartAtOnce, seeCart } = useProductAdded();
  const cart = useShoppingCartStore((state) => state.shoppingCart);
  return (
    <Sheet
      visible={isOpen}
      name={t('common.haveAddedToCart')}
      onClose={close}
      snapPoints={[height, '100%']}
      onExpand={openCartAtOnce}
    >
      <SheetTitle>{t('common.haveAddedToCart')}</SheetTitle>
      <View style={styles.content}>
        {product && (
          <ProductAddedItem
            image={getMainImage(product.images, 'product')}
            title={toSentenceCaseUtility(product.name)}
            description={toSentenceCaseUtility(showCartProductModifiersUtility(product.questionsAndAnswers))}
            price={currencyFormatUtility({
              number: getProductTotals(product, product.amount || 1).netPrice || 0,
            })}
          />
        )}
        <LongButton
          leftText={t('common.seeCart')}
          rightText={currencyFormatUtility({ number: cart && getShoppingCartTotal(cart).total })}
          onPress={seeCart}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: $space.xl, paddingTop: $space.xl },
});
