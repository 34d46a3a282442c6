/*
 * Reads and writes order ratings: the status by order, the questions by form, and the answers as a
 * new entry (POST) or into one that exists (PUT). All four send the same workspace header. In a
 * development build with mock mode on, each returns a sample before it gets to its request.
 */
import { type ActivityEntry, type RatingActivity } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, toBackEndMessage, toText } from '../../request';

const headers = { workspace: String(CONSTANTS.TESSAL.ACCOUNT_ID) };

/** How an order was rated. Anything but a record means that it wasn't yet. */
export async function fetchOrderRatingStatus(orderId: number | string): Promise<ActivityEntry | ''> {
  // Imported inside the branch, so the samples are loaded only when mock mode asks for them.
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockOrderRatingStatus);
  const url = path`/api/activities/activityEntry/findByRelatedEntity/${orderId}`;
  return request({ url, headers }, toBackEndMessage);
}

/** The form for up to three stars (1), or for more (2). */
export async function fetchOrderRatingQuestions(formId: number): Promise<RatingActivity> {
  // The sample doesn't depend on formId: 1 and 2 give the same form.
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockOrderRatingQuestions);
  return request(
    { url: path`/api/activities/activity/${formId}`, headers },
    toText('errors.failGetOrderRatingQuestions'),
  );
}

export async function postOrderRatingAnswers(entry: ActivityEntry): Promise<void> {
  // Nothing is kept: after a mock answer is sent, the status still has its two stars.
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request(
    { method: 'POST', url: '/api/activities/activityEntry', data: entry, headers },
    toText('errors.failSendOrderRating'),
  );
}

/** Completes a rating that was begun. */
export async function putOrderRatingAnswers({
  orderRatingStatusId,
  orderRatingAnswers,
}: {
  /**
   * A mutation hands its function one argument, hence the object. The id goes into the url, the
   * answers alone are the body.
   */
  orderRatingStatusId: number;
  orderRatingAnswers: ActivityEntry;
}): Promise<unknown> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  const url = path`/api/activities/activityEntry/${orderRatingStatusId}`;
  return request(
    { method: 'PUT', url, data: orderRatingAnswers, headers },
    toText('errors.failSendOrderRating'),
  );
}
