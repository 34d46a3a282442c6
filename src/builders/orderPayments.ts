import {
  allocationOptions,
  type OrderPaymentMethod,
  type OrderRetry,
  type OrderRetryPaymentMethod,
  orderStatusOptions,
  type OrderStep,
  type OrderStepAdditionalInfo,
  type OrderStepGroup,
  type PaymentMethodByOrder,
  type Status,
  type Suborder,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import {
  chooseRandom,
  genBiasBoolean,
  genCompanyName,
  genDate,
  genId,
  genIP,
  genNumber,
  genNumericId,
  genNumericText,
  genURL,
  genWord,
  genWords,
} from './utils';

const genSeqId = (): string => {
  const digits = genNumber({ min: 111_111, max: 999_999 });
  return `0000${digits}-${digits}`;
};

const genReference = (): string => `${genSeqId()}.00${genNumber(10)}`;

/** The record's own id and the two moments that the back end keeps of it. */
const genSnakeOrigin = () => ({ id: genNumericId(), created_at: genDate(), updated_at: genDate() });

/** The steps of an order and the attempts to pay it. */
export const orderPaymentBuilders = {
  genSeqId,
  genReference,
  ...createBuilders({
    OrderStep: [
      'OrderSteps',
      (): OrderStep => ({
        id: genNumber(999),
        code: genWord(),
        category: genWord(),
        name: genWord(),
        description: genWords(4),
        title_frontend: genWords(2),
        subtitle_frontend: genWords(3),
        description_frontend: genWords(5),
        color: chooseRandom(['#FFFFFF', '#000000']),
        additional_info: orderPaymentBuilders.buildOrderStepAdditionalInfo(),
      }),
    ],
    OrderStepAdditionalInfo: [
      'OrderStepAdditionalInfos',
      (): OrderStepAdditionalInfo => ({
        client_frontend: genBiasBoolean(0.5),
        client_frontend_error: genBiasBoolean(0.7),
        operators_frontend: genBiasBoolean(0.5),
        group: orderPaymentBuilders.buildOrderStepAdditionalInfoGroup(),
      }),
    ],
    OrderStepAdditionalInfoGroup: [
      'OrderStepAdditionalInfoGroups',
      (): OrderStepGroup => ({
        code: genWord(),
        description: genWords(4),
        type: genWord(),
        weight: genNumericText(10),
      }),
    ],
    Status: [
      'Statuses',
      (): Status => ({
        status_category: genWord(),
        status_code: genWord(),
        status_name: genWord(),
        status_id: genNumber(1000),
      }),
    ],
    OrderPaymentMethod: [
      'OrderPaymentMethods',
      (): OrderPaymentMethod => ({
        id: genNumericId(),
        payment_method_id: genNumber(50),
        lastRetry: orderPaymentBuilders.buildOrderRetry(),
        status: chooseRandom(orderStatusOptions),
        step: orderPaymentBuilders.buildOrderStep(),
        total: genNumericText(200),
        payment_method_name: chooseRandom(['CC', 'CASH', 'DATAPHONE']),
      }),
    ],
    OrderRetry: [
      'OrderRetries',
      (): OrderRetry => ({
        ...orderPaymentBuilders.buildStatus(),
        ...genSnakeOrigin(),
        amount: genNumericText(100),
        ip_address: genIP(),
        platform: genWord(),
        user_agent: genWord(),
        process_url: genURL(),
        request_id: genId(),
        reference: genReference(),
        status: genWord(),
        payment_method_by_order_id: genNumericId(),
        payment_method_by_order: orderPaymentBuilders.buildPaymentMethodByOrder(),
        payment_method: null,
        step: orderPaymentBuilders.buildOrderStep(),
      }),
    ],
    PaymentMethodByOrder: [
      'PaymentMethodsByOrder',
      (): PaymentMethodByOrder => ({
        ...orderPaymentBuilders.buildStatus(),
        ...genSnakeOrigin(),
        order_id: genNumericId(),
        payment_method_id: genNumber(50),
        sri_payment_method_id: genNumber(5),
        amount: genNumericText(100),
        status: genWord(),
        order: orderPaymentBuilders.buildOrderRetryPaymentMethod(),
      }),
    ],
    OrderRetryPaymentMethod: [
      'OrderRetryPaymentMethods',
      (): OrderRetryPaymentMethod => ({
        ...orderPaymentBuilders.buildStatus(),
        ...genSnakeOrigin(),
        account_id: genNumber(200),
        vendor_id: genNumber(200),
        channel_id: genNumber(200),
        allocation: chooseRandom(allocationOptions),
        uid: genId(),
        billing_data_by_user_id: genId(),
        shopping_cart_id: genId(),
        latitude: genNumericText(80),
        longitude: genNumericText(80),
        sent_fulfillment: genWord(),
        step: genNumber(10),
        payment_status: chooseRandom(orderStatusOptions),
        seq_val: genReference(),
        suborders: orderPaymentBuilders.genSuborders(),
      }),
    ],
    Suborder: [
      'Suborders',
      (): Suborder => ({
        ...orderPaymentBuilders.buildStatus(),
        ...genSnakeOrigin(),
        order_id: genNumericId(),
        store_id: genNumber(999),
        store_name: genCompanyName(),
        vendor: genCompanyName(),
        digital_command_sent: String(genBiasBoolean(0.5)),
        additional_info: genWords(4),
      }),
    ],
  }),
};
