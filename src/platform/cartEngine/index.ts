import { CartEngineError, createCartEngine } from '@crunvo/cart-engine';
import { isAxiosError } from 'axios';

import { buildHeaders, getApiErrorBody, getSentence, httpClient } from '../backEnd';
import { changeDocument, deleteDocument, followDocument, readDocument } from '../documents';

/** What the back end said, with its status; anything else that went wrong stays as it is. */
function toCartEngineError(failure: unknown): unknown {
  const body = getApiErrorBody(failure);
  if (!body || !isAxiosError(failure)) return failure;
  const reason = typeof body.error === 'object' ? body.error.message : body.error;
  const message = body.message ?? reason ?? failure.message;
  return new CartEngineError(message, failure.response?.status, getSentence(failure));
}

/** The caller's headers may be minutes old, so those that say who asks are asked for anew. */
async function request<Reply>(url: string, body: object, added?: Headers): Promise<Reply> {
  const headers = new Headers(added);
  Object.entries(await buildHeaders()).forEach(([name, value]) => headers.set(name, value));
  try {
    return (await httpClient.post<Reply>(url, body, { headers: Object.fromEntries(headers) })).data;
  } catch (failure) {
    throw toCartEngineError(failure);
  }
}

export const {
  listenShoppingCart,
  listenBenefitsWallet,
  getShoppingCart,
  createShoppingCart,
  updateShoppingCart,
  deleteShoppingCart,
  addProduct,
  subtractProduct,
  removeProduct,
  replaceProduct,
  validateShoppingCart,
  applyBenefit,
  removeBenefit,
  redeemCoupon,
} = createCartEngine({
  documents: { changeDocument, deleteDocument, followDocument, readDocument },
  request,
});

export { CartEngineError, getShoppingCartProducts, getShoppingCartTotal } from '@crunvo/cart-engine';
