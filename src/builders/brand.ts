import { couponBuilders } from './coupons';
import { createBuilders } from './createBuilders';
import { imageBuilders } from './images';
import { genBiasBoolean, genCompanyName, genCountry, genDate, genNumber, genWords } from './utils';

/** Whose restaurants, menus and customers the back end keeps apart from those of others. */
export const accountBuilders = createBuilders({
  Account: [
    'Accounts',
    () => ({
      id: genNumber(99),
      name: genCompanyName(),
      country: genCountry(),
      active: genBiasBoolean(0.9),
      createdAt: genDate(),
      updatedAt: genDate(),
    }),
  ],
});

/** A picture that leads to a coupon and to what it gives. */
export const bannerBuilders = createBuilders({
  Banner: [
    'Banners',
    () => ({
      id: genNumber(999),
      name: genWords(2),
      active: genBiasBoolean(0.9),
      coupon: couponBuilders.buildCoupon(),
      benefits: couponBuilders.genBenefits(),
      images: imageBuilders.genCDNImages(undefined, { query: 'banner', width: 1200, height: 400 }),
    }),
  ],
});
