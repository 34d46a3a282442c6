/*
 * Lets a customer type a coupon code and redeem it, either with the keyboard's done key or with
 * the button inside the field. Both ways lead to the same submit, which checks the form against
 * the coupon schema, sends an unregistered customer to the sign-in modal, and otherwise redeems
 * one code at a time. The form is cleared only when redeemAndTell reports success, so a refused
 * code stays in the field to be corrected.
 */
import { FormProvider } from 'react-hook-form';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';

import { getCouponFormSchema, useSchemaForm } from '@/components/global/forms';
import { TextBox } from '@/components/global/TextBox';
import { Touchable } from '@/components/global/Touchable';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { useLoginModal } from '@/features/account/signInSheet/LoginModalProvider';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCustomer } from '@/services/useCustomer';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { redeemAndTell } from '../redeemCoupon';

interface CouponCodeInputProps {
  /** The group of coupons among which the field stands. */
  category?: string;
  customStyle?: StyleProp<ViewStyle>;
}

/** Takes a coupon code. What it gives comes into the wallet, not yet into the cart. */
export function CouponCodeInput({ category, customStyle }: CouponCodeInputProps) {
  const { showModal } = useLoginModal();
  const { isRegistered } = useCustomer();
  const isCartBusy = useShoppingCartStore((state) => state.isLoading);
  // `running` is undefined while nothing is under way. Once set, it disables the field and puts
  // the loader in place of the button.
  const { running, run } = useOneAtATime<'redemption'>();
  const form = useSchemaForm(getCouponFormSchema(), { defaultValues: { couponCode: '' } });

  // Runs only after the schema has accepted the values. The done key gets here without passing the
  // button's own sign-in check, so the check has to be made here too.
  const submit = form.handleSubmit(({ couponCode }) => {
    if (!isRegistered) return showModal();
    run('redemption', async () => {
      if (await redeemAndTell({ code: couponCode, category })) form.reset();
    });
  });

  return (
    <FormProvider {...form}>
      <TextBox
        name="couponCode"
        type="code"
        placeholder={t('common.enterYourCodeHere')}
        returnKeyType="done"
        testID="couponCode"
        disabled={isCartBusy || running !== undefined}
        showLoader={running !== undefined}
        icon={
          !running && (
            <Touchable
              drawnSize={24}
              disabled={isCartBusy}
              // A stranger has to sign in first, whatever the field holds.
              onPress={() => (isRegistered ? void submit() : showModal())}
            >
              <Text style={styles.apply} {...recordable}>
                {t('common.apply')}
              </Text>
            </Touchable>
          )
        }
        style={customStyle}
        onSubmitEditing={() => void submit()}
      />
    </FormProvider>
  );
}

const styles = StyleSheet.create({ apply: { ...$type.smallLabel, color: $palette.red1 } });
