import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { removeText } from '@/platform/storage';

const { STORAGE, TESSAL } = CONSTANTS;

/** Under which keys checkout remembers how somebody pays, in each country and for each service. */
export const getPaymentMethodDataTokens = (): string[] =>
  TESSAL.COUNTRIES.flatMap(({ id, code }) => {
    const { channelDelivery, channelPickUpInStore, channelPickUpDrive } = appParametersIdsByCountry[code];
    const channels = [channelDelivery, channelPickUpInStore, channelPickUpDrive];
    return ['paymentMethodId', 'paymentProviderId'].flatMap((choice) =>
      channels.map((channel) => `${id}-${channel}-${choice}`),
    );
  });

const { DUNA_ID, DE_UNA_V2_ID, PLACE_TO_PAY_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID } =
  PaymentProviderId;
const cardProviders = [DUNA_ID, DE_UNA_V2_ID, PLACE_TO_PAY_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID];

/** Under which keys the card of each country and provider is remembered. */
export const getSelectedCardDataTokens = (): string[] =>
  TESSAL.COUNTRIES.flatMap(({ id }) => cardProviders.map((provider) => `${id}-${provider}-selectedCard`));

const getKeysOfCustomer = (uid: string | undefined): string[] => [
  STORAGE.SHIPPING_ADDRESS_TOKEN,
  STORAGE.BILLING_DATA_TOKEN,
  STORAGE.CATEGORY_TOKEN,
  STORAGE.THEME_PREFERENCE_TOKEN,
  STORAGE.SELECTED_COORDINATES_TOKEN,
  STORAGE.SSO_USER_TOKEN,
  ...getPaymentMethodDataTokens(),
  ...getSelectedCardDataTokens(),
  ...(uid ? [`${STORAGE.PENDING_ORDER_TOKEN}${uid}`] : []),
];

/**
 * Forgets what the phone keeps for one customer. What belongs to the phone itself stays, such as its country.
 * Nobody waits for it.
 */
export function cleanLocalStorage(uid: string | undefined): void {
  for (const key of getKeysOfCustomer(uid)) removeText(key).catch(() => {});
}
