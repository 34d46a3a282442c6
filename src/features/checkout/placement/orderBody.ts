import {
  type Address,
  type Allocation,
  type BillingData,
  type Cart,
  type InvoiceSettings,
  type OrderPayment,
  type OrderRequest,
  type PaymentTaxes,
  type PendingOrder,
  type RetryOrderRequest,
} from '@crunvo/records';
import dayjs from 'dayjs';

import { appVersion } from '@/config/appIdentity';
import { CONSTANTS } from '@/config/constants';
import { PaymentMethodId } from '@/config/payments';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { readText } from '@/platform/storage';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { roundAmountUtility } from '@/utils/cart';

import { isInvoiceIssued } from '../billing/invoicing';
import { getPaymentId } from './paymentId';

const { DATES_FORMAT, STORAGE } = CONSTANTS;

export const isDelivery = () => useCataloguesStore.getState().selectedCatalogueId === DELIVERY.catalogueId;

function buildPayment(cart: Cart, taxes: PaymentTaxes | undefined): OrderPayment {
  const payments = usePaymentsStore.getState();
  const { tipAmount, customerCashAmount } = useCheckoutStore.getState();
  const { code } = orDefaultCountry(useCountriesStore.getState());
  const methodId = payments.selectedPaymentMethodId;
  const { total } = getShoppingCartTotal(cart);
  return {
    paymentMethodId: getPaymentId(payments),
    paymentAmount: roundAmountUtility(code, methodId, total, taxes?.totalAppliedTaxes, tipAmount),
    customerCashAmount:
      methodId === PaymentMethodId.CARD_ID
        ? 0
        : roundAmountUtility(code, methodId, Number(customerCashAmount) || 0),
  };
}

/** On the clock of the phone, which is where the customer reads the time. */
function buildPickup() {
  const { selectedSchedule, selectedPickupTime } = useCheckoutStore.getState();
  const cookTime = Number(useStoresStore.getState().selectedStore?.cookTime) || 0;
  const { forNow } = selectedSchedule;
  const time = forNow ? dayjs().add(cookTime, 'minute') : dayjs(selectedPickupTime);
  return { forNow, scheduleTime: time.format(DATES_FORMAT.COMPLETE_DATE_TIME) };
}

/** The device knows what the customer has chosen before the screen does. */
const isInvoiceNamed = async (settings: InvoiceSettings | undefined) =>
  isInvoiceIssued(settings ?? {}, (await readText(STORAGE.WANT_BILLING_INFO)) === 'true');

/** Whom an anonymous customer's invoice names. It moves to their account, should they sign up. */
function buildAnonymousBilling(): Partial<BillingData> {
  const { sameBilling, userFormValues, billingFormValues } = useCheckoutStore.getState();
  const { place = '', city, sector, zone } = useGeoStore.getState().selectedLocation ?? {};
  const area = { city, sector, zone };
  const { id, name: countryName } = orDefaultCountry(useCountriesStore.getState());
  const typed = sameBilling ? userFormValues && { ...userFormValues, address: place } : billingFormValues;
  if (!typed) throw new Error(t('checkout.errors.noBillingInfo'));
  const { name, lastName } = typed;
  return {
    ...typed,
    ...area,
    default: true,
    name: `${name} ${lastName}`,
    country: { id, name: countryName },
    additionalInfo: { name, lastName },
  };
}

/** What both kinds of customers say in the same way. */
function buildCommon(cart: Cart, taxes: PaymentTaxes | undefined): OrderRequest {
  const { tipAmount } = useCheckoutStore.getState();
  return {
    comment: useShoppingCartStore.getState().utensils,
    countryId: orDefaultCountry(useCountriesStore.getState()).id,
    paymentMethod: [buildPayment(cart, taxes)],
    shoppingCartId: cart.id,
    additionalInfo: { ...cart.additional_info?.taxes, version: appVersion },
    ...(isDelivery()
      ? { allocation: DELIVERY.name as Allocation, ...(tipAmount !== 0 && { tip: tipAmount }) }
      : {
          allocation: useCataloguesStore.getState().selectedCatalogue.name as Allocation,
          pickup: buildPickup(),
        }),
  };
}

/** Somebody without an account says who they are, where they live and whom the invoice names. */
async function buildAnonymousOrder(common: OrderRequest, settings: InvoiceSettings | undefined) {
  const { userFormValues } = useCheckoutStore.getState();
  const { uid } = useAuthStore.getState();
  const { selectedShippingAddress: address } = useShippingAddressStore.getState();
  if (!userFormValues) throw new Error(t('errors.missingAnonymousValues'));
  if (!uid) throw new Error(t('errors.noUid'));
  if (!useGeoStore.getState().selectedLocation) throw new Error('checkout.errors.noShippingAddress');

  const { document, documentType, email, name, lastName, phone } = userFormValues;
  const order: OrderRequest = {
    ...common,
    user: { document, documentType, email, name, phone, uid, lastname: lastName },
    ...(isDelivery() && address && { shippingAddress: { ...address, validated: true } }),
  };
  if (!(await isInvoiceNamed(settings))) return order;
  const billingData = buildAnonymousBilling();
  useBillingDataStore.getState().setAnonymousBillingData({ ...billingData } as BillingData);
  return { ...order, billingData };
}

export interface OrderCircumstances {
  cart: Cart;
  taxes: PaymentTaxes | undefined;
  invoiceSettings: InvoiceSettings | undefined;
  /** Selected when the placement began; it counts when none is selected any more. */
  billingId: number | undefined;
}

/** The order as checkout has left it in the stores. */
export async function buildOrderPayload(circumstances: OrderCircumstances): Promise<OrderRequest> {
  const { cart, taxes, invoiceSettings, billingId } = circumstances;
  const common = buildCommon(cart, taxes);
  if (!hasAccount(useAuthStore.getState())) return buildAnonymousOrder(common, invoiceSettings);

  const addressId = useShippingAddressStore.getState().selectedShippingAddress?.id;
  const billingDataByUserId = useBillingDataStore.getState().selectedBillingData?.id ?? billingId;
  return {
    ...common,
    ...(isDelivery() && addressId && { shippingAddressByUserId: addressId }),
    ...((await isInvoiceNamed(invoiceSettings)) && { billingDataByUserId }),
  };
}

/** Another payment for an order that waits for one. All else about the order stays as it is. */
export const buildRetryOrderPayload = (
  { id }: Pick<PendingOrder, 'id'>,
  { cart, taxes }: Pick<OrderCircumstances, 'cart' | 'taxes'>,
): RetryOrderRequest => ({
  comment: useShoppingCartStore.getState().utensils,
  orderId: id,
  tip: useCheckoutStore.getState().tipAmount,
  ...buildPayment(cart, taxes),
});

/** What the courier goes by. */
export const describeDoor = ({ lat, lng, livingPlace, ...address }: Partial<Address> = {}) => [
  address.mainStreet,
  address.number,
  address.secondaryStreet,
  address.reference,
  address.numberContactAddress,
  address.instructions || livingPlace?.fields?.find(({ id }) => id === 'instructions')?.value,
  Number(lat),
  Number(lng),
];

const describeInvoice = (billing: Partial<BillingData> = {}) => [
  billing.name,
  billing.documentType,
  billing.document,
  billing.address,
  billing.phone,
  billing.email,
];

/**
 * Of an order that waits for its payment: what another payment can't change. Behind an id, the customer may have
 * corrected something. Ids and dates themselves say nothing: the same choice reads the same, however often it is read.
 */
export function describeChoices(
  cart: Cart,
  { shoppingCartId, allocation, pickup, user, billingDataByUserId, billingData }: OrderRequest,
): string {
  const { selectedShippingAddress } = useShippingAddressStore.getState();
  const { selectedBillingData } = useBillingDataStore.getState();
  const pickupTime = pickup?.forNow ? 'now' : pickup?.scheduleTime;
  const { total } = getShoppingCartTotal(cart);
  const choices = [
    shoppingCartId,
    Object.keys(cart.stores),
    total,
    allocation,
    pickupTime,
    isDelivery() && describeDoor(selectedShippingAddress),
    describeInvoice(billingDataByUserId ? selectedBillingData : billingData),
    user,
  ];
  // What a record leaves out, the next one may call null or empty.
  return JSON.stringify(choices, (_name, value: unknown) => value ?? '');
}
