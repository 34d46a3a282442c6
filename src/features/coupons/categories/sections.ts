import { type AppParameters, type CouponCategory } from '@crunvo/records';

import { t } from '@/i18n';

type Pictures = AppParameters['couponsCategoryImage'];

export interface CouponSection {
  title: string;
  icon: 'cart' | 'store';
  data: CouponCategory[];
}

/** The groups for orders in the app. They hold no coupons of their own: they lead to the wallet. */
export function defaultCouponsCategoryHelper(pictures: Pictures): CouponCategory[] {
  const build = (
    id: number,
    name: string,
    type: string,
    { iconUrl = '', imageUrl = '' }: { iconUrl?: string; imageUrl?: string } = {},
  ): CouponCategory => ({
    id,
    name,
    type,
    coupons: [],
    featured: false,
    image: { icon_url: iconUrl, image_url: imageUrl, image_file_name: ' ', type: '' },
  });
  return [
    build(-1, t('coupons.delivery'), 'delivery', pictures?.delivery),
    build(0, t('coupons.express'), 'express', pictures?.crunvoExpress),
  ];
}

/** What can be used in the app, then what can be shown in a restaurant. */
export const buildSectionsHelper = (
  categories: CouponCategory[] = [],
  pictures?: Pictures,
): CouponSection[] => [
  { title: t('coupons.toUseInTheApp'), icon: 'cart', data: defaultCouponsCategoryHelper(pictures) },
  { title: t('coupons.toUseInTheStore'), icon: 'store', data: categories },
];
