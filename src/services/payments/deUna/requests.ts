/*
 * Sends the card and order requests of this provider and turns refusals into errors that a screen
 * can show. Reading, adding, deleting and paying each answer from the mocks first when a
 * development build asks for it. Adding a card and paying throw a `DunaError`, whose code tells
 * callers what to do next, while deleting and confirming by OTP throw a plain `RequestError` with
 * a text only. The status check and the card error texts are kept apart from the requests so that
 * others can use them.
 */
import { type Card } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import { getApiErrorBody } from '@/platform/backEnd';
import { type UserFormValues } from '@/stores/useCheckoutStore';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, RequestError, toBackEndMessage, toRequestError } from '../../request';

/** Who pays without an account. */
export type AnonymousPayer = Partial<Omit<UserFormValues, 'lastName'>> & { lastname?: string };

export interface DunaCardBody {
  expiryMonth: string;
  expiryYear: string;
  cardHolder: string;
  cardHolderDni: string;
  cardNumber: string;
  cardCvv: string;
  address1: string;
  zip: string;
  city: string;
  state: string;
  country: string;
  phone: string;
  countryId: number;
  user?: AnonymousPayer & { uid: string };
}

export interface DunaPayment {
  orderId: number;
  paymentMethodId: number;
  cardId: string;
  countryId: number;
  cvv?: string;
}

export interface DunaPaymentReply {
  order?: { payment?: { data?: { status?: string; reason?: string } } };
}

/**
 * `uid` is sent only together with `anonymousUserInfo`; on its own it has no effect on the
 * request.
 */
export interface DunaCardDeletion {
  dunaCardId: number | string;
  countryId: number;
  anonymousUserInfo?: AnonymousPayer;
  uid?: string;
}

/** A refusal with the back end's own code: what the bank wants before it pays, or what is wrong with a card. */
export class DunaError extends RequestError {
  /**
   * `text` wins over both the message and the text found in the failure; without it those two stay
   * as they are. Status and warning come from the failure in either case.
   */
  constructor(
    failure: unknown,
    readonly code: string | undefined,
    text?: string,
  ) {
    const { message, status, warning, text: said } = toRequestError(failure);
    super(text ?? message, status, warning, text ?? said);
  }
}

const cardExists = 'error.credit_card_exist';

/** Whether the customer has registered the card before. */
export const isCardKnown = (failure: unknown): boolean =>
  failure instanceof DunaError && failure.code === cardExists;

/**
 * A missing status becomes an empty string, which isn't in the list, so it counts as not accepted.
 * The comparison is exact: "Processed" gives false.
 */
export const checkDUnaOrderStatus = (status: string | undefined): boolean =>
  ['processing', 'pending', 'processed'].includes(status ?? '');

/** What the customer reads of a card that wasn't registered. */
export function getErrorDunaUtility(code: string | undefined, message: string | undefined): string {
  // The two known codes win over the back end's message. For other codes that message is shown,
  // and an empty one falls back to the general text because of `||`.
  if (code === cardExists) return t('errors.cards.cardExists');
  if (code === 'error.credit_card_validation') return t('errors.cards.cardInvalid');
  return message || t('errors.cards.generalMessage');
}

export async function fetchDunaCards(countryId: number | undefined): Promise<Card[]> {
  // The mocks are imported inside the branch, so they are loaded only when a mock answer is really
  // needed.
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockDunaCards());
  return request({ url: '/api/z-ave/credit-cards', params: { countryId } });
}

export async function postDunaCard(body: DunaCardBody): Promise<Card> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockPostDunaCard(body));
  return request({ method: 'POST', url: '/api/z-ave/credit-cards', data: body }, (failure) => {
    // A failure without a readable body leaves both values undefined, which leads to the general
    // text instead of a crash while destructuring.
    const { code, message } = getApiErrorBody(failure) ?? {};
    return new DunaError(failure, code, getErrorDunaUtility(code, message));
  });
}

/** Some refusals come as a success whose body says otherwise. */
export async function deleteDunaCard({
  dunaCardId,
  countryId,
  anonymousUserInfo,
  uid,
}: DunaCardDeletion): Promise<void> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockDeleteDunaCard(Number(dunaCardId)));
  // With `anonymousUserInfo` the body gains a `user` that also holds the uid; otherwise the spread
  // adds nothing and only the country is sent.
  const reply = await request<{ status?: number; message?: string } | undefined>(
    {
      method: 'DELETE',
      url: path`/api/z-ave/credit-cards/${dunaCardId}`,
      data: { countryId, ...(anonymousUserInfo && { user: { ...anonymousUserInfo, uid } }) },
    },
    toBackEndMessage,
  );
  // No reply, or one without a status, counts as 200. A body with status 400 throws although the
  // request itself succeeded, and `Number` lets "201" pass just like 201.
  const { status = 200, message = t('errors.cards.onDelete') } = reply ?? {};
  if (![200, 201].includes(Number(status)))
    throw new RequestError(message, Number(status), undefined, message);
}

export async function postDunaOrder(body: DunaPayment): Promise<DunaPaymentReply> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockDunaPayment());
  // Only the V2 provider's id leads to the V2 path; any other id takes the plain one. The body is
  // the same for both.
  const isV2 = body.paymentMethodId === PaymentProviderId.DE_UNA_V2_ID;
  const url = isV2 ? '/api/z-ave/v2/order/pay' : '/api/z-ave/order/pay';
  return request({ method: 'POST', url, data: body }, (failure) => {
    const error = getApiErrorBody(failure)?.error;
    // The code is kept as text, so a numeric 51 becomes "51". An error that is a mere string, or
    // has no code, leaves it undefined, and the message is then all that a caller has.
    return new DunaError(failure, typeof error === 'object' && error.code ? String(error.code) : undefined);
  });
}

/** Confirms a payment with the code that the bank has sent. */
export async function postOTPDunaOrder(body: { orderId: number; otp: string }): Promise<DunaPaymentReply> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockDunaPayment());
  return request({ method: 'POST', url: '/api/z-ave/order/confirm-payment-otp', data: body }, (failure) => {
    const error = getApiErrorBody(failure)?.error;
    const said = typeof error === 'object' ? error.message : undefined;
    // The back end's words are shown only if they contain "failure OTP", matched by exact case;
    // everything else, a lost connection included, reads as an incorrect code.
    const text = said?.includes('failure OTP') ? said : t('otpConfirmation.codeIncorrect');
    return new RequestError(text, toRequestError(failure).status, undefined, text);
  });
}
