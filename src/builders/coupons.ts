import {
  type Award,
  type Benefit,
  type BenefitData,
  type BenefitsWallet,
  type Coupon,
  type CouponCategory,
  type CouponCode,
  type CouponImage,
  type CouponToken,
  type ProductCoupon,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { imageBuilders } from './images';
import {
  benefitTypes,
  chooseRandom,
  genBiasBoolean,
  genCompanyName,
  genDate,
  genId,
  genNumber,
  genNumericText,
  genParagraph,
  genRandomImage,
  genWord,
  genWords,
  type ImageOptions,
} from './utils';

const genCode = () => genWord().toUpperCase();
const genStatus = () => chooseRandom(['ACTIVE', 'INACTIVE'] as const);
const genLogicOperator = () => chooseRandom(['OR', 'AND'] as const);
const genFlagText = () => String(genBiasBoolean(0.1));

function buildCouponImage(options: ImageOptions): CouponImage {
  const address = genRandomImage({ query: 'coupon', ...options });
  return { imageUrl: address, app_detail: address, app_list: address };
}

/** A coupon as its detail shows it: without its category. */
const buildStoreCouponDetail = (image: ImageOptions = { width: 544, height: 200 }): Coupon => ({
  id: genNumber(999),
  text: genWords(3),
  name: genWords(2),
  image: buildCouponImage(image),
  codes: couponBuilders.genCodes(),
  benefits: couponBuilders.genBenefitData(1),
  start_date: genDate(),
  end_date: genDate(),
  stock: genNumber(999),
  spend: genNumber(99),
  term_and_condition: genParagraph(),
  available: true,
  only_store: genBiasBoolean(0.6),
  status: genStatus(),
  type: 'COUPON',
  vendor_id: genNumericText(99),
});

export const couponBuilders = createBuilders({
  Benefit: [
    'Benefits',
    ({ type = chooseRandom(benefitTypes) }: Partial<Benefit>): Benefit => ({
      benefitId: genNumber(100),
      benefitWalletId: genNumber(100),
      type,
      award: type === 'PRODUCT' ? couponBuilders.genAwards(1) : couponBuilders.buildAward(),
      title: genWords(3),
      description: genWords(6),
      rules: [],
      code: null,
      channelId: genNumber(50),
      accountId: 1,
      vendorId: genNumericText(99),
      quantity: genNumber(5),
      limitBenefit: genNumber(5),
      limitAward: null,
      discountFixed: genNumericText(10),
      discountPercentage: genNumber(100),
      logicOperator: genLogicOperator(),
      combined: genFlagText(),
      hash: genId(),
      externalId: null,
      image: imageBuilders.genCDNImages(undefined, { query: 'discount' }),
      createdAt: genDate(),
      updatedAt: genDate(),
      expirationDate: genDate(),
    }),
  ],
  Award: [
    'Awards',
    (): Award => ({
      id: genNumber(99),
      benefitId: genNumber(99),
      productId: genNumber(99),
      productDescription: genWords(3),
      amount: genNumber(5),
      discountPercentage: genNumber(100),
      discountValue: null,
      vendorId: genNumericText(99),
    }),
  ],
  Wallet: ['Wallets', (): BenefitsWallet => ({ benefits: couponBuilders.genBenefits() })],
  /** A full category with its coupons. */
  StoreCoupon: [
    'StoreCoupons',
    (): CouponCategory => ({
      id: genNumber(999),
      name: genCompanyName(),
      featured: genBiasBoolean(0.5),
      coupons: couponBuilders.genCoupons(),
      image: { icon_url: genRandomImage(), image_file_name: genWord(), image_url: genRandomImage() },
      vendor_id: genNumericText(99),
    }),
  ],
  /** A category as a coupon names it. */
  CouponCategory: [
    'CouponCategories',
    (): Pick<CouponCategory, 'featured' | 'id' | 'name'> => ({
      featured: genBiasBoolean(0.5),
      id: genNumber(999),
      name: genCompanyName(),
    }),
  ],
  Coupon: [
    'Coupons',
    (): Coupon => ({
      ...buildStoreCouponDetail({}),
      category: { ...couponBuilders.buildCouponCategory(), coupons: [], image: {} },
    }),
  ],
  StoreCouponDetail: ['StoreCouponDetails', () => buildStoreCouponDetail()],
  Code: [
    'Codes',
    (): CouponCode => ({
      id: genNumber(999),
      coupon_id: genNumber(999),
      code: genCode(),
      jwt: couponBuilders.buildToken(),
      status: genStatus(),
      used: genBiasBoolean(0.5),
    }),
  ],
  Token: [
    'Tokens',
    (): CouponToken => ({
      token: 'https://example.com/coupon',
      dif: genNumber(1_700_000_000),
      iat: genNumber(1_700_000_000),
      exp: genNumber(30_000),
    }),
  ],
  BenefitData: [
    'BenefitData',
    (): BenefitData => ({
      id: genNumber(999),
      account_id: 1,
      vendor_id: genNumericText(99),
      external_id: genNumericText(999),
      code: genCode(),
      name: genWords(2),
      description: genWords(6),
      type: 'MIX',
      type_alias: genWord(),
      status: genStatus(),
      products: couponBuilders.genProductCoupons(1),
      rules: [],
      amount: genNumber(5),
      quantity: genNumber(5),
      stock: genNumber(999),
      spend: genNumber(99),
      limit_benefit: genNumber(5),
      discount_percentage: genNumber(100),
      automatic_redeemed: genFlagText(),
      combined: genFlagText(),
      logic_operator: genLogicOperator(),
      start_date: genDate(),
      end_date: genDate(),
      expiration_date: genDate(),
      success_message: genWords(4),
      error_validation: genWords(4),
      term_and_condition: genParagraph(),
      days: null,
      image: null,
      instruction: null,
      limit_award: null,
      unit: null,
    }),
  ],
  ProductCoupon: [
    'ProductCoupons',
    (): ProductCoupon => ({
      id: genNumber(999),
      benefitId: genNumber(999),
      productId: genNumber(999),
      productDescription: genWords(3),
      amount: genNumber(5),
      discountPercentage: genNumber(100),
      discountValue: genNumber(100),
      swapProductId: null,
      vendorId: genNumericText(99),
    }),
  ],
});
