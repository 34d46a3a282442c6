/*
 * Shows one restaurant coupon with its picture, name, validity and the QR code for the till.
 * useCoupon supplies the coupon, its live code and renewCode, which the countdown calls on
 * finishing, so a new code comes back through the same hook. The card has three states: a
 * placeholder, the code with its countdown and instruction, or a notice that the coupon is
 * unavailable. Additional information opens in a modal whose visibility is local state.
 */
import { type Coupon } from '@crunvo/records';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useTitle } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $radius, $shadow, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCDNImageBodyUtility } from '@/utils/images';

import { CouponsAdditionalInfo } from './CouponsAdditionalInfo';
import { QrCountDown } from './QrCountDown';
import { QrCouponDetailsPlaceholder } from './QrCouponDetailsPlaceholder';
import { type LiveCode, useCoupon } from './useCoupon';

/** The kiosks have a group of coupons of this name, and read codes by themselves. */
const kiosks = 'KIOSKOS';

/**
 * Can be drawn before the coupon arrives, since the image is then simply undefined. The fallback
 * shares the picture's style, and with it the height of 200, so the card below doesn't move when
 * one replaces the other.
 */
const CouponPicture = ({ coupon }: { coupon?: Coupon }) => (
  <CustomImage
    image={coupon && getCDNImageBodyUtility(coupon.id, coupon.text, coupon.image?.app_detail ?? '')}
    customStyle={styles.picture}
    placeHolderElement={
      <View style={[styles.picture, styles.pictureFallback]}>
        <Icon name="coupons" size={64} color={$palette.gray3} />
      </View>
    }
  />
);

/** What the till reads, and what its people can type. */
const Code = ({ token, caption }: LiveCode) => (
  <View style={styles.code}>
    <View role="img" aria-label={caption ?? t('coupons.showCodeAtCheckout')}>
      <QRCode value={token} size={224} />
    </View>
    {caption ? (
      <Text style={styles.caption} {...recordable}>
        {t('coupons.code', { code: caption })}
      </Text>
    ) : null}
  </View>
);

/**
 * Only the exact name of the kiosks' group changes the text; a missing category gets the one for
 * the checkout.
 */
const Instruction = ({ category }: { category?: string }) => (
  <View style={styles.tag}>
    <Icon name="qr" />
    <Text style={styles.tagText} {...recordable}>
      {t(category === kiosks ? 'coupons.scanInKiosco' : 'coupons.showCodeAtCheckout')}
    </Text>
  </View>
);

/**
 * Stands in for the code, the countdown and the instruction together when the hook reports that
 * there is no code to show.
 */
const Unavailable = () => (
  <View style={styles.code}>
    <Picture name="qrError" width={180} />
    <Text style={styles.caption} {...recordable}>
      {t('coupons.errors.couponNotAvailable')}
    </Text>
  </View>
);

/** A coupon of the restaurants, with the code that is shown there. */
export function CouponDetails() {
  // A missing `code` alone doesn't settle anything, as it may still be on its way. hasNoCode is
  // what tells the final absence from the wait.
  const { coupon, code, hasNoCode, category, renewCode } = useCoupon();
  const { title = t('coupons.couponDetails') } = useRouteParams('CouponDetails');
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  // The coupon's own text wins once it is there. Until then the header shows the title from the
  // route, or the translated default if the route brought none.
  useTitle(coupon?.text ?? title);

  // The card leaves its placeholder only when the coupon is there and the question of its code is
  // settled, and a code that exists wins over hasNoCode. Keying the countdown by expiresAt makes
  // React mount a new one for a renewed code; without the key, the finished countdown would be
  // kept along with its state. The validity line is left out for a coupon without an end date. The
  // modal stands outside the card and is mounted as soon as there is a coupon, with isInfoOpen
  // only switching its visibility.
  return (
    <View style={styles.page}>
      <CouponPicture coupon={coupon} />
      <View style={styles.card}>
        {coupon && (code || hasNoCode) ? (
          <>
            <Text style={styles.title} role="heading" {...recordable}>
              {coupon.text}
            </Text>
            {code ? (
              <>
                <Code {...code} />
                <QrCountDown key={code.expiresAt} expiresAt={code.expiresAt} onFinish={renewCode} />
                <Instruction category={category} />
              </>
            ) : (
              <Unavailable />
            )}
            {coupon.end_date ? (
              <Text style={styles.validity} {...recordable}>
                {t('coupons.valid') + dayjs(coupon.end_date).format('DD, MMMM, YYYY')}
              </Text>
            ) : null}
            <View style={styles.divider} />
            <Touchable style={styles.more} onPress={() => setIsInfoOpen(true)}>
              <Text style={styles.moreText} {...recordable}>
                {t('coupons.seeAdditionalInfo')}
              </Text>
            </Touchable>
          </>
        ) : (
          <QrCouponDetailsPlaceholder />
        )}
      </View>
      {coupon && (
        <CouponsAdditionalInfo
          couponDetail={coupon}
          visible={isInfoOpen}
          onClose={() => setIsInfoOpen(false)}
        />
      )}
    </View>
  );
}

export const CouponDetailsScreen = () => (
  <ScreenTemplate>
    <CouponDetails />
  </ScreenTemplate>
);

/**
 * The page grows with flexGrow instead of flex, so it fills a tall screen but can also become
 * longer than a short one and scroll. The card centres its children, which is why the instruction
 * and the divider need alignSelf 'stretch' to span its width.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: $space.l, padding: $space.edge, backgroundColor: $palette.gray1 },
  picture: { width: '100%', height: 200, borderRadius: $radius.large },
  pictureFallback: { alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.white },
  card: {
    alignItems: 'center',
    gap: $space.l,
    padding: $space.xl,
    borderRadius: $radius.large,
    backgroundColor: $palette.white,
    ...$shadow.card,
  },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  code: { alignItems: 'center', gap: $space.m },
  caption: { ...$type.label, textAlign: 'center', color: $palette.textBlack },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    gap: $space.m,
    minHeight: 56,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  tagText: { ...$type.smallLabel, flexShrink: 1, color: $palette.textBlack },
  validity: { ...$type.small, textAlign: 'center', color: $palette.gray4 },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: $palette.gray2 },
  more: { justifyContent: 'center', minHeight: $touchSize },
  moreText: { ...$type.smallLabel, textDecorationLine: 'underline', color: $palette.textBlack },
});
