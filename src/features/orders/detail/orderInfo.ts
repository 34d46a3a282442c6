/*
 * Turns an order into texts for its detail page: rows of icon, title and content, a word for the
 * state of the payment, and a reference for the payment itself. The functions share no state and
 * accept an undefined order or status, so a page can call them while it has none. The two about
 * payments lean on the same lookup of a payment method's name by id and country.
 */
import { type CountryCode, type Order } from '@crunvo/records';
import dayjs from 'dayjs';

import { type IconName } from '@/components/global/Icon';
import { PaymentMethodId } from '@/config/payments';
import { t, type TextKey } from '@/i18n';
import { getPaymentMethodId, getStoreNamesFromShoppingCart } from '@/utils/orders';
import { getNamePaymentMethodsByIdUtility } from '@/utils/payments';

interface InfoRow {
  icon: IconName;
  title: string;
  content: string;
}

/** What there is to know of an order. A row without content is not shown. */
export function getItemListHelper(
  order: Order | undefined,
  countryCode: CountryCode | undefined,
  injectionTime: string | undefined,
): InfoRow[] {
  const stores = getStoreNamesFromShoppingCart(order?.shoppingCart?.stores);
  // Built in any case, but spread into the rows only for the allocation DELIVERY, so an address on
  // an order of another kind isn't listed.
  const location: InfoRow = {
    icon: 'pin',
    title: t('orderDetails.deliveryLocation'),
    content: order?.shippingAddress?.mainStreet ?? '',
  };
  return [
    {
      icon: 'clock',
      title: t('orderDetails.orderTime'),
      content: injectionTime ? dayjs(injectionTime).format('hh:mm A') : '',
    },
    ...(order?.allocation === 'DELIVERY' ? [location] : []),
    {
      icon: 'store',
      title: t('orderDetails.restaurant'),
      content: `${order?.vendorName ?? ''} - ${stores} `,
    },
    { icon: 'billing', title: t('orderDetails.billing'), content: order?.billingData?.name ?? '' },
    {
      icon: 'wallet',
      title: t('orderDetails.paymentMethod'),
      content: getNamePaymentMethodsByIdUtility(getPaymentMethodId(order), countryCode),
    },
  ];
}

/**
 * PAID and APPROVED share a text, and so do the two spellings of a cancelled payment.
 */
const paymentTexts: Record<string, TextKey> = {
  PENDING: 'paymentStatus.pending',
  PAID: 'paymentStatus.approved',
  APPROVED: 'paymentStatus.approved',
  REJECTED: 'paymentStatus.rejected',
  CANCELLED: 'paymentStatus.cancelled',
  CANCELED: 'paymentStatus.cancelled',
};

/**
 * PAID gives the text of paymentStatus.approved. A status that the table lacks, or none at all,
 * gives an empty text and not the raw code.
 */
export function getPaymentStatusHelper(status: string | undefined): string {
  const text = paymentTexts[status ?? ''];
  return text ? t(text) : '';
}

/** By what the payment can be found again. Whoever pays at the door gets no number. */
export function getPaymentReference(order: Order | undefined, countryCode: CountryCode | undefined): string {
  const { paidPaymentMethods, rejectedPaymentMethods } = order?.shoppingCart ?? {};
  const payment = (paidPaymentMethods ?? rejectedPaymentMethods)?.[0];
  if (payment?.payment_method_id === PaymentMethodId.DATAPHONE_ID)
    return getNamePaymentMethodsByIdUtility(PaymentMethodId.DATAPHONE_ID, countryCode);
  // Without a payment, or without a reference on its last retry, the text for cash stands in.
  return payment?.lastRetry?.reference ?? t('orderDetails.cashPayment');
}
