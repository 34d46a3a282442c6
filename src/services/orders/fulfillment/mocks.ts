/*
 * The eight-step sample workflow that fetchFulfillmentWorkflow gives in mock mode.
 */
import { fulfillmentBuilders } from '@/builders';

export const mockWorkflow = fulfillmentBuilders.buildWorkflow({
  steps: fulfillmentBuilders.genStepWorkflows(8),
});
