/*
 * Builds, once on loading, a workflow for each country and each of the two channels, and finds
 * them by that pair. Short seeds hold what differs between steps; buildWorkflow adds ids, wording
 * for the country, transitions and notifications. The order of a seed list is the order of the
 * process, since ids, weights and transitions all follow from a seed's place in it. Other code
 * decides by the code and category of a step, so changing either in a seed changes how orders
 * behave.
 */
import {
  type CountryCode,
  type OrderStep,
  type StepCategory,
  type StepCode,
  type StepNotification,
  type StepWorkflow,
  type Workflow,
} from '@crunvo/records';

import { countryCodes, type Market, markets } from '../countries';
import { sayIn } from '../sayIn';

/**
 * Code and category drive the logic in placedOrder.ts, while the texts are only shown.
 */
interface StepSeed {
  code: StepCode;
  category: StepCategory;
  /** What the back end calls it. */
  name: string;
  /** What the customer reads: the title large, so in a few words. */
  title: string;
  /**
   * Passed through sayIn with the country's code, as the title is; some verbs stand in braces.
   */
  about: string;
  /** Seen by the restaurant only. */
  isInternal?: boolean;
  /**
   * Laid over a default that sends neither mail nor push, so only what is switched on needs
   * naming.
   */
  tells?: Partial<StepNotification>;
}

/**
 * Its category is what isWaitingForPayment looks for, and so what allows another try at paying.
 */
const waitsForPayment: StepSeed = {
  code: 'START',
  category: 'PAYMENT_IN_PROGRESS',
  name: 'Waits for its payment',
  title: 'Falta el pago',
  about: 'Apenas se confirme, encendemos la freidora.',
};

const isQueued: StepSeed = {
  code: 'RECEIVED',
  category: 'TO_DO',
  name: 'Sent to the restaurant',
  title: 'Recibido',
  about: 'El local está por abrir tu pedido.',
  isInternal: true,
};

/**
 * seedsAfter recognises this step by identity, so both lists must hold this very object and not a
 * copy. It shares the category DONE with DISPATCHED, which is why callers tell the two apart by
 * code.
 */
const isCanceled: StepSeed = {
  code: 'CANCELED',
  category: 'DONE',
  name: 'Canceled',
  title: 'Cancelado',
  about: 'Este pedido no sigue adelante. Si ya estaba pagado, devolvemos el dinero.',
  tells: { send_mail: true, send_push: true },
};

/** How an order comes to its customer, step by step; canceled is the way out. */
const deliverySteps: StepSeed[] = [
  waitsForPayment,
  isQueued,
  {
    code: 'ORDERED',
    category: 'IN_PROGRESS',
    name: 'Accepted by the restaurant',
    title: '¡Pedido recibido!',
    about: 'La cocina ya sabe lo que {quieres}.',
    tells: { send_mail: true, send_push: true },
  },
  {
    code: 'TO_ASSIGN',
    category: 'IN_PROGRESS',
    name: 'In the kitchen',
    title: 'En la cocina',
    about: 'Lo estamos friendo ahora mismo, para que llegue crocante.',
  },
  {
    code: 'ON_ROUTE',
    category: 'IN_PROGRESS',
    name: 'On its way',
    title: '¡Va en camino!',
    about: 'Salió recién hecho. {Prepara} la mesa.',
    tells: { send_push: true },
  },
  {
    code: 'DISPATCHED',
    category: 'DONE',
    name: 'Delivered',
    title: '¡Entregado!',
    about: 'Buen provecho. {Cuéntanos} qué tal estuvo.',
    tells: { send_push: true },
  },
  isCanceled,
];

/**
 * Uses the same codes as a delivery, so the rest of the program needs no second set; here ON_ROUTE
 * means that the order is ready at the counter.
 */
const pickupSteps: StepSeed[] = [
  waitsForPayment,
  isQueued,
  {
    code: 'ORDERED',
    category: 'IN_PROGRESS',
    name: 'Accepted by the restaurant',
    title: '¡Pedido recibido!',
    about: 'El local ya lo tiene. Al llegar, {muestra} este código.',
    tells: { send_mail: true, send_push: true },
  },
  {
    code: 'TO_ASSIGN',
    category: 'IN_PROGRESS',
    name: 'In the kitchen',
    title: 'En la cocina',
    about: 'Estará listo a la hora prometida.',
  },
  {
    code: 'ON_ROUTE',
    category: 'IN_PROGRESS',
    name: 'Ready to be collected',
    title: '¡Te esperamos!',
    about: 'Tu pedido está listo y calentito. {Muestra} el código en el mostrador.',
    tells: { send_push: true },
  },
  {
    code: 'DISPATCHED',
    category: 'DONE',
    name: 'Collected',
    title: '¡Entregado!',
    about: 'Buen provecho. {Cuéntanos} qué tal estuvo.',
    tells: { send_push: true },
  },
  isCanceled,
];

/**
 * Keyed by channel id. A channel added here must also join the list that workflows is built from,
 * or it can't be found.
 */
const seedsOf: Record<number, StepSeed[]> = { 1: deliverySteps, 3: pickupSteps };
/**
 * A step leads to the next one and to canceled. In the delivery list, place 1 gives places 2 and
 * 6. Place 5 gives 6 just once, as one filter tests both conditions, and place 6 gives nothing.
 */
const seedsAfter = (seeds: StepSeed[], place: number) =>
  seeds.filter((seed, other) => other === place + 1 || (seed === isCanceled && other > place));

function buildWorkflow({ vendorId, country }: Market, channelId: number): Workflow {
  const seeds = seedsOf[channelId] ?? [];
  const id = Number(vendorId) * 10 + channelId;
  // With vendor 5 and channel 3 the workflow is 53, its third step 533, and the transition from
  // there to the fourth 53304. Each list must stay below ten steps: an eleventh would get 541, the
  // first step of workflow 54. Moving a seed changes the ids of the steps behind it.
  const stepId = (seed: StepSeed) => id * 10 + seeds.indexOf(seed) + 1;
  const say = (text: string) => sayIn(country.code, text);
  return {
    id,
    name: channelId === 1 ? 'Delivery' : 'Pick-up',
    description: `How Crunvo ${country.name} fulfils an order`,
    steps: seeds.map((seed, place): StepWorkflow => ({
      id: stepId(seed),
      code: seed.code,
      category: seed.category,
      name: seed.name,
      description: seed.name,
      title_frontend: say(seed.title),
      subtitle_frontend: '',
      description_frontend: say(seed.about),
      color: '#FFFFFF',
      additional_info: {
        client_frontend: !seed.isInternal,
        operators_frontend: true,
        group: { code: seed.code, description: seed.name, type: 'default', weight: String(place + 1) },
      },
      transitions: seedsAfter(seeds, place).map((next) => ({
        id: stepId(seed) * 100 + seeds.indexOf(next) + 1,
        name: next.name,
        description: `${seed.name}, then ${next.name}`,
        from_step_id: stepId(seed),
        to_step_id: stepId(next),
        channel_id: channelId,
        vendor_id: Number(vendorId),
        conditions: [],
      })),
      notification: { send_mail: false, send_push: false, ...seed.tells },
    })),
    webhooks: [],
  };
}

/**
 * Requests share these objects, so whoever gets a workflow must not change it.
 */
const workflows = countryCodes.flatMap((code) =>
  [1, 3].map((channelId) => ({ code, channelId, workflow: buildWorkflow(markets[code], channelId) })),
);

/**
 * Gives undefined for an unknown pair: getWorkflowOf turns that into an error, the route into a
 * 404.
 */
export const findWorkflow = (code: CountryCode | undefined, channelId: number): Workflow | undefined =>
  workflows.find((entry) => entry.code === code && entry.channelId === channelId)?.workflow;

/** A step as orders carry it. */
export const toOrderStep = (step: StepWorkflow): OrderStep => ({
  id: step.id,
  code: step.code,
  category: step.category,
  name: step.name,
  description: step.description,
  title_frontend: step.title_frontend,
  subtitle_frontend: step.subtitle_frontend,
  description_frontend: step.description_frontend,
  color: step.color,
  additional_info: {
    client_frontend: step.additional_info.client_frontend,
    client_frontend_error: step.code === 'CANCELED',
    operators_frontend: step.additional_info.operators_frontend,
    group: step.additional_info.group ?? { code: step.code, description: '', type: 'default', weight: '0' },
  },
});
