import {
  type BaseOrder,
  type LiveOrders,
  type LiveOrderStep,
  type OrderStep,
  type StepWorkflow,
} from '@crunvo/records';

/** The stages that a customer sees as bars. */
export const WHITELISTED_STEPS = ['TO_DO', 'IN_PROGRESS', 'DONE'] as const;

/** How many bars are full when an order has come so far. */
export function getStepNumberHelper(code: string | undefined): number {
  if (code === 'ON_ROUTE') return 2;
  return code === 'DISPATCHED' ? 3 : 1;
}

export const getTotalStepsHelper = (steps: Pick<StepWorkflow, 'category'>[] = []): number =>
  WHITELISTED_STEPS.filter((stage) => steps.some(({ category }) => category === stage)).length;

export const getLiveOrderStepHelper = (
  orderId: number | undefined,
  workflowId: number | undefined,
  liveOrders: LiveOrders | undefined,
): LiveOrderStep | undefined => liveOrders?.[orderId ?? '']?.[workflowId ?? ''];

/** The way of an order, from the till to the door. Steps that customers don't see come before it begins. */
const way = ['START', 'ORDERED', 'TO_ASSIGN', 'ON_ROUTE', 'DISPATCHED'];
const getProgress = (code: string | undefined) => Math.max(way.indexOf(code ?? ''), 0);

type Step = Pick<OrderStep, 'code' | 'category' | 'title_frontend' | 'description_frontend'>;

/**
 * Where an order is. The live step is first to know, but can be left over from days ago, or stand still while nobody
 * reaches us: what the record knows of a later one counts.
 */
export function getCurrentStep(
  order: Pick<BaseOrder, 'step' | 'stepCategory'> | undefined,
  liveStep: LiveOrderStep | undefined,
): Step | undefined {
  if (!order || !liveStep || order.stepCategory === 'DONE') return order?.step;
  const isRecordAhead =
    liveStep.category !== 'DONE' && getProgress(order.step?.code) > getProgress(liveStep.code);
  return isRecordAhead ? order.step : liveStep;
}
