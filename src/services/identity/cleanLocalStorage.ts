import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { keysOfCustomer } from '@/config/storageKeys';
import { removeSecret, removeText } from '@/platform/storage';

const { STORAGE, TESSAL } = CONSTANTS;

/** Under which keys checkout remembers how somebody pays, in each country and for each service. */
export const getPaymentMethodDataTokens = (): string[] =>
  TESSAL.COUNTRIES.flatMap(({ id, code }) => {
    const { channelDelivery, channelPickUpInStore, channelPickUpDrive } = appParametersIdsByCountry[code];
    const channels = [channelDelivery, channelPickUpInStore, channelPickUpDrive];
    return [STORAGE.paymentMethod, STORAGE.paymentProvider].flatMap((keyOf) =>
      channels.map((channel) => keyOf(id, channel)),
    );
  });

const { DUNA_ID, DE_UNA_V2_ID, PLACE_TO_PAY_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID } =
  PaymentProviderId;
const cardProviders = [DUNA_ID, DE_UNA_V2_ID, PLACE_TO_PAY_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID];

/** Under which keys the card of each country and provider is remembered. */
export const getSelectedCardDataTokens = (): string[] =>
  TESSAL.COUNTRIES.flatMap(({ id }) => cardProviders.map((provider) => STORAGE.selectedCard(id, provider)));

/** What the phone keeps for one customer. A key of `keysOfCustomer` is among these by itself. */
const getTexts = (uids: string[]): string[] => [
  ...Object.values(keysOfCustomer),
  ...getPaymentMethodDataTokens(),
  ...getSelectedCardDataTokens(),
  ...TESSAL.COUNTRIES.flatMap(({ code }) => [STORAGE.viewedOrders(code), STORAGE.movedOrders(code)]),
  ...uids.map((uid) => `${STORAGE.PENDING_ORDER_TOKEN}${uid}`),
];

/** The same for the protected store, where cards may lie as well. */
const getSecrets = (): string[] => getSelectedCardDataTokens();

/**
 * Forgets what the phone keeps for one customer, who may have had several uids, but for the `kept` keys. What belongs to
 * the phone itself stays, such as its country. Nobody waits for it.
 */
export function cleanLocalStorage(uids: string[], kept: string[] = []): void {
  for (const key of getTexts(uids)) if (!kept.includes(key)) removeText(key).catch(() => {});
  for (const key of getSecrets()) removeSecret(key).catch(() => {});
}
