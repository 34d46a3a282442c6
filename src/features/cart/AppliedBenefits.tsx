/*
 * Lists the benefits of the cart, with one shared handler that removes the benefit it is given. A
 * failed removal goes to `notify` and is told in a toast, and the cart's own data decides what is
 * listed.
 */
import { type Benefit, type Cart } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { BenefitItem } from '@/features/coupons/cart/BenefitItem';
import { saveTap } from '@/services/cart/taps';
import { $space } from '@/styles/layout';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { removeBenefit } from './removeBenefit';

/** What the customer saves with this cart, and the way to give it up. */
export function AppliedBenefits({ cart }: { cart: Cart }) {
  const removeBenefitsHandler = async (benefit: Benefit) => {
    try {
      // The removal is passed as a function, so it doesn't begin before `saveTap` calls it.
      await saveTap(() => removeBenefit(benefit));
    } catch (error) {
      notify(error, 'Remove benefit', 'ShoppingCart');
      Toast.show({ type: 'error', text1: getFailureText(error) });
    }
  };
  // Covers a missing list as well as an empty one; an empty `View` would still take up its
  // padding.
  if (!cart.benefits?.length) return null;
  return (
    <View style={styles.list}>
      {cart.benefits.map((benefit) => (
        <BenefitItem
          key={benefit.benefitId}
          benefit={benefit}
          removeBenefitsHandler={removeBenefitsHandler}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: $space.m, paddingHorizontal: $space.edge, paddingBottom: $space.l },
});
