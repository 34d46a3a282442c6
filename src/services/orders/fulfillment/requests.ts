import { type Issue, type LogInjection, type Workflow } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request } from '../../request';

/** Where an order is on its way through the kitchen and to the door. */
export async function fetchOrderState(
  clientIssueId: number | string,
): Promise<Issue | Record<string, never>> {
  if (__DEV__ && shouldMock) return answerLater(() => ({}));
  return request({ url: '/api/issues', params: { clientIssueId } });
}

/** When an order reached the restaurant's point of sale, if it has. Never a sample answer. */
export async function fetchLogInjection(orderId: number | string): Promise<LogInjection | undefined> {
  const log = await request<LogInjection[]>({
    url: path`api/distribution/log-injection/order/${orderId}`,
  });
  return log[0];
}

/** The steps that the orders of a service run through. They are the same for everybody. */
export async function fetchFulfillmentWorkflow(channelId: string, vendorId: string): Promise<Workflow> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockWorkflow);
  const params = { vendorId, channelId, account: CONSTANTS.TESSAL.ACCOUNT_ID };
  return request({ url: 'api/workflows/find', params, isPublic: true });
}
