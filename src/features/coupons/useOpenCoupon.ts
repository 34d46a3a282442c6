/*
 * Gives a function that takes a coupon through its checks before CouponDetails opens: registration
 * first, then a fresh read of the customer, then the missing details if there are any. A failure
 * on the way ends in a toast, so callers can drop the promise.
 */
import { useNavigation } from '@react-navigation/native';
import Toast from 'react-native-toast-message';

import { useLoginModal } from '@/features/account/signInSheet/LoginModalProvider';
import { navigationRef } from '@/navigation/navigationRef';
import { type Routes } from '@/navigation/routes';
import { useCustomer } from '@/services/useCustomer';
import { useReadUser } from '@/services/users/hooks';
import { isUserCompletelyRegisteredUtility } from '@/utils/customers';
import { getFailureText } from '@/utils/failures';

/** Shows a coupon to whoever may use it. A stranger signs in first, and who lacks a document gives it first. */
export function useOpenCoupon() {
  const navigation = useNavigation();
  const { showModal } = useLoginModal();
  const { isRegistered } = useCustomer();
  const readUser = useReadUser();

  return async (coupon: Routes['CouponDetails']): Promise<void> => {
    if (!isRegistered) return showModal();
    const open = () => navigation.navigate('CouponDetails', coupon);
    try {
      const isComplete = isUserCompletelyRegisteredUtility(await readUser());
      // The read takes time, and a customer who has left the screen meanwhile must not be pulled
      // to the coupon.
      if (!navigation.isFocused()) return;
      if (isComplete) return open();
      navigation.navigate('AdditionalUserInfo', {
        onSucceed: () => {
          // Closes the form first, so that going back from the coupon does not lead to it again.
          navigationRef.goBack();
          open();
        },
      });
    } catch (error) {
      Toast.show({ type: 'error', text1: getFailureText(error) });
    }
  };
}
