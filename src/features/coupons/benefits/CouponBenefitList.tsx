/*
 * Shows the ways to save on one service: a field for a coupon code, the benefits of the wallet,
 * and coupons that can be redeemed with a tap. `useBenefitList` holds the selection and runs the
 * requests, and the components here draw its state and pass taps back. Choosing a benefit merely
 * marks it; the button in the footer applies it. Its `running` blocks both that button and the
 * coupon cards, so the two actions do not overlap.
 */
import { type Coupon } from '@crunvo/records';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCDNImageBodyUtility } from '@/utils/images';

import { BenefitItem } from '../cart/BenefitItem';
import { CouponCodeInput } from '../cart/CouponCodeInput';
import { CouponCard, CouponCardPlaceholder } from '../CouponCard';
import { useBenefitList } from './useBenefitList';

/**
 * Taken from the hook itself, so the props of `Wallet` follow when its result changes.
 */
type BenefitList = ReturnType<typeof useBenefitList>;

const Heading = ({ children }: PropsWithChildren) => (
  <Text style={styles.heading} role="heading" {...recordable}>
    {children}
  </Text>
);

/** The newest benefit, and the others on demand. */
function Wallet({ benefits, selected, select }: Pick<BenefitList, 'benefits' | 'selected' | 'select'>) {
  // Decides between the whole list and its first entry. Of three benefits one is drawn at first
  // and three after a tap; with a single benefit there is nothing to unfold, so the toggle is left
  // out. The list has to arrive sorted with the newest first, as `slice(0, 1)` just takes the
  // front. Folding does not touch the selection.
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View style={styles.section}>
      <Heading>{t('coupons.couponsInYourWallet')}</Heading>
      {(isExpanded ? benefits : benefits.slice(0, 1)).map((benefit) => (
        <BenefitItem
          key={benefit.benefitId}
          benefit={benefit}
          isSelected={benefit === selected}
          setSelectedBenefit={select}
        />
      ))}
      {benefits.length > 1 && (
        <Touchable style={styles.more} aria-expanded={isExpanded} onPress={() => setIsExpanded(!isExpanded)}>
          <Text style={styles.moreText} {...recordable}>
            {t(isExpanded ? 'common.seeLess' : 'common.seeMore')}
          </Text>
          <Icon name={isExpanded ? 'up' : 'down'} size={20} />
        </Touchable>
      )}
    </View>
  );
}

interface PreloadedCouponsListProps {
  coupons: Coupon[];
  handlePress: (coupon: Coupon) => void;
  /**
   * True while a benefit is being applied or a coupon redeemed, whichever card or button began it;
   * all the cards are disabled for that time.
   */
  isApplying: boolean;
}

/** Coupons that are there for everybody: a tap puts one into the wallet. */
const PreloadedCouponsList = ({ coupons, handlePress, isApplying }: PreloadedCouponsListProps) => (
  <View style={styles.section}>
    <Heading>{t('coupons.couponsAvailableToRedeem')}</Heading>
    {coupons.map((coupon, position) => (
      <CouponCard
        key={position}
        image={getCDNImageBodyUtility(coupon.id, coupon.name, coupon.image?.imageUrl ?? '')}
        disabled={isApplying}
        onPress={() => handlePress(coupon)}
      />
    ))}
  </View>
);

/**
 * Tells whether the keyboard is up, which the screen uses to take its footer away while a code is
 * being typed.
 */
function useIsKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    // Both listeners have to go with the component, or they would keep setting the state of a
    // screen that is gone.
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return isShown;
}

/** All that saves money on orders of one service in the app. */
export function CouponBenefitList() {
  // Needed here for the code field alone; the hook reads the same parameter for itself to find the
  // catalogue.
  const { couponCatalogue } = useRouteParams('CouponBenefitList');
  const { hasWallet, benefits, selected, select, preloaded, isLoading, running, apply, redeem } =
    useBenefitList();
  const isKeyboardShown = useIsKeyboardShown();
  // The footer takes the larger of this inset and `$space.m`, not their sum. With an inset of 0 it
  // still keeps `$space.m` below the button.
  const { bottom } = useSafeAreaInsets();

  // The footer stands outside the `ScrollView`, so the button stays in place while the list moves.
  // `keyboardShouldPersistTaps="handled"` lets a tap on a button or card count at once while the
  // keyboard is open, instead of being spent on closing it.
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <CouponCodeInput category={couponCatalogue} />
        <View style={styles.divider} />
        {hasWallet && <Wallet benefits={benefits} selected={selected} select={select} />}
        {isLoading && <CouponCardPlaceholder />}
        {preloaded.length > 0 && (
          <PreloadedCouponsList coupons={preloaded} handlePress={redeem} isApplying={running !== undefined} />
        )}
      </ScrollView>
      {!isKeyboardShown && (
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, $space.m) }]}>
          <LongButton
            centerText={t('coupons.applyCoupon')}
            isLoading={running !== undefined}
            loadingText={t('coupons.applying')}
            disabled={!selected || running !== undefined}
            onPress={apply}
          />
        </View>
      )}
    </>
  );
}

/**
 * The template must not scroll here, because the list brings its own `ScrollView` and a footer
 * that has to stay put.
 */
export const CouponBenefitListScreen = () => (
  <ScreenTemplate scrollable={false}>
    <CouponBenefitList />
  </ScreenTemplate>
);

/**
 * `minHeight` keeps the toggle of the wallet large enough for a finger, though its text and icon
 * are smaller.
 */
const styles = StyleSheet.create({
  content: { gap: $space.xl, padding: $space.edge },
  divider: { height: 1, backgroundColor: $palette.gray2 },
  section: { gap: $space.l },
  heading: { ...$type.subheading, color: $palette.textBlack },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    minHeight: $touchSize,
  },
  moreText: { ...$type.smallLabel, color: $palette.textBlack },
  footer: {
    paddingTop: $space.m,
    paddingHorizontal: $space.edge,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
});
