/*
 * Draws the cart's coupon bar: the code field, a wallet button with a count of benefits, and the
 * modal that lists them. The benefits and the busy flag come from the shopping cart store, while
 * the open state of the modal is local. The button and the handle given to a parent through `ref`
 * both go through showBenefitsWallet, so either way of opening is logged before the modal shows.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  logBrazeViewBenefitsWalletUtility,
  logBrazeViewDigitalCouponsWalletUtility,
  logViewDigitalCouponsWalletUtility,
} from '@/analytics';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { BenefitsWalletModal } from './BenefitsWalletModal';
import { CouponCodeInput } from './CouponCodeInput';

export interface CouponsBarHandle {
  openWallet: () => void;
}

/** Where the cart takes coupon codes, and shows what has come of them. */
export function ShoppingCartCoupons({ ref }: { ref?: Ref<CouponsBarHandle> }) {
  // The `?? {}` covers a wallet that is null or undefined, and the default covers one without
  // benefits, so the reads of length and index below have an array to work on.
  const { benefits = [] } = useShoppingCartStore((state) => state.benefitsWallet) ?? {};
  const isCartBusy = useShoppingCartStore((state) => state.isLoading);
  const [isWalletOpen, setIsWalletOpen] = useState(false);

  const showBenefitsWallet = () => {
    // Read at the moment of opening, so the bar doesn't render again whenever the catalogue
    // changes.
    const { selectedCatalogue } = useCataloguesStore.getState();
    logViewDigitalCouponsWalletUtility(selectedCatalogue.name);
    logBrazeViewDigitalCouponsWalletUtility(selectedCatalogue.name);
    // With an empty wallet there is no first benefit, and the event goes out with an undefined id.
    logBrazeViewBenefitsWalletUtility(benefits[0]?.benefitId, useAuthStore.getState().uid);
    setIsWalletOpen(true);
  };
  // Having no dependency list, the handle is rebuilt after each render. A handle kept from the
  // first render would log the first benefit of an outdated wallet.
  useImperativeHandle(ref, () => ({ openWallet: showBenefitsWallet }));

  const name = t('walletCoupons.title');
  return (
    <View style={[styles.bar, isCartBusy && styles.waiting]}>
      <CouponCodeInput customStyle={styles.code} />
      <Touchable
        feedback="shrink"
        aria-label={benefits.length ? `${name}, ${benefits.length}` : name}
        disabled={isCartBusy}
        style={styles.wallet}
        onPress={showBenefitsWallet}
      >
        <Icon name="wallet" />
        {benefits.length > 0 && (
          <Text style={styles.badge} {...recordable}>
            {benefits.length}
          </Text>
        )}
      </Touchable>
      <BenefitsWalletModal
        visible={isWalletOpen}
        benefits={benefits}
        onClose={() => setIsWalletOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    // An error below the field leaves the button where it is.
    alignItems: 'flex-start',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
  },
  waiting: { opacity: 0.5 },
  code: { flex: 1 },
  wallet: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  badge: {
    ...$type.captionLabel,
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    paddingVertical: 2,
    paddingHorizontal: 5,
    borderRadius: $radius.pill,
    textAlign: 'center',
    color: $palette.white,
    backgroundColor: $palette.red1,
    overflow: 'hidden',
  },
});
