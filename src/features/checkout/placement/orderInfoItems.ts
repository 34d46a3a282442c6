/*
 * Turns the choices of a checkout into the rows that its customer reads: payment, place, time and
 * restaurant, then the billing document and the email if there are any. The exported function
 * picks what the rows say by whether the cart is for delivery, and leaves the payment row and the
 * delivery time to two helpers. The choices come in as one argument, and no store is read here
 * directly.
 */
import { type Address, type Cart, type CountryCode, type Store } from '@crunvo/records';
import dayjs from 'dayjs';

import { PaymentMethodId } from '@/config/payments';
import { type ScheduleOption } from '@/config/services';
import { describeCard } from '@/features/payments/chosenCard';
import { t } from '@/i18n';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { type OrderInfoRow } from '@/stores/useCheckoutStore';
import { type PaymentsState } from '@/stores/usePaymentsStore';
import { getDataCardUtility } from '@/utils/cards';
import { getNamePaymentMethodsByIdUtility } from '@/utils/payments';

export interface OrderInfo {
  shoppingCart?: Cart;
  shippingAddress?: Pick<Address, 'mainStreet'>;
  store?: Pick<Store, 'storeName' | 'delivery'>;
  selectedSchedule?: ScheduleOption;
  selectedPickupTime?: string;
  payments: Pick<PaymentsState, 'selectedPaymentMethodId' | 'selectedPaymentProviderId' | 'selectedCard'>;
  countryCode?: CountryCode;
  email?: string;
  /** The document that the invoice names. */
  billing?: string;
}

/** May be recorded in the clear. */
const fsClass = 'fs-unmask';

/**
 * Without a store, or without times, the defaults leave only the space in the middle, which the
 * trim takes away. The unit is cut to its first three letters, so 30 and 'minutos' read '30 min'.
 */
function getDeliveryTime({ delivery }: Partial<Pick<Store, 'delivery'>> = {}): string {
  const { deliveryTimeValue = '', deliveryTimeUnit = '' } = delivery ?? {};
  return `${deliveryTimeValue} ${deliveryTimeUnit.slice(0, 3)}`.trim();
}

function describePayment({ payments, countryCode }: OrderInfo): OrderInfoRow {
  const { selectedPaymentMethodId: methodId, selectedPaymentProviderId: providerId, selectedCard } = payments;
  const title = t('orderDetails.paymentMethod');
  const isCard = methodId === PaymentMethodId.CARD_ID;
  const { number, type = '' } = selectedCard
    ? getDataCardUtility(describeCard(selectedCard), providerId)
    : {};
  // Only the last four digits are shown, and this row goes without the class that the other
  // payments carry. A card without a known number goes on to the name of its provider.
  if (isCard && number) {
    const content = `${t('checkout.paymentMethods.creditCard')} *${number.slice(-4)}`;
    return { icon: type.toLowerCase(), title, content, fsClass: '' };
  }
  const paymentId = isCard ? providerId : methodId;
  return { icon: 'coins', title, content: getNamePaymentMethodsByIdUtility(paymentId, countryCode), fsClass };
}

/** What the customer reads about their order while it is sent. */
export function getOrderInfoItems(order: OrderInfo): OrderInfoRow[] {
  const { shoppingCart, shippingAddress, store, selectedSchedule, selectedPickupTime, email, billing } =
    order;
  if (!shoppingCart) return [];
  // The cart decides, not the catalogue that is selected at the moment, so place, title and time
  // of one list agree.
  const isDelivery = shoppingCart.channelId === 1;
  const storeName = store?.storeName ?? '';
  const pickupTime = selectedSchedule?.forNow
    ? t('common.immediately')
    : dayjs(selectedPickupTime).format('HH:mm');
  const amount = getShoppingCartProducts(shoppingCart).length;
  return [
    describePayment(order),
    isDelivery
      ? {
          icon: 'location',
          title: t('orderDetails.deliveryLocation'),
          content: shippingAddress?.mainStreet ?? '',
          fsClass: '',
        }
      : { icon: 'location', title: t('common.pickUpOrder'), content: storeName, fsClass },
    {
      icon: 'clock',
      title: t(isDelivery ? 'common.delivery' : 'common.pickup'),
      content: isDelivery ? getDeliveryTime(store) : pickupTime,
      fsClass,
    },
    { icon: 'store', title: storeName, content: `${amount} ${t('common.products')}`, fsClass },
    ...(billing ? [{ icon: 'billing', title: t('checkout.billingData'), content: billing }] : []),
    ...(email ? [{ icon: 'email', title: t('common.email2'), content: email }] : []),
  ];
}
