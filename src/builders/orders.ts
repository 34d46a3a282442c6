import {
  allocationOptions,
  type BaseField,
  type BaseOrder,
  type InjectionDetail,
  type IntegrationMessage,
  type MetadataShipping,
  type OperatorInformation,
  type Order,
  type OrderBillTotal,
  type OrderCart,
  type OrderShippingCost,
  orderStatusOptions,
  type OrderStore,
  type OrderStoreAdditionalInfo,
  type OrderStoreDelivery,
  type OrderUser,
  paymentStatus,
  stepCategory,
  stepCode,
  type ZipCodeField,
} from '@crunvo/records';
import dayjs from 'dayjs';

import { shoppingCartBuilders } from './carts';
import { createBuilders } from './createBuilders';
import { billingDataBuilders, settingsBuilders, shippingAddressBuilders, userBuilders } from './customers';
import { orderLineBuilders } from './orderLines';
import { orderPaymentBuilders } from './orderPayments';
import { storeBuilders } from './stores';
import {
  chooseRandom,
  genAddress,
  genAmount,
  genBiasBoolean,
  genCompanyName,
  genDate,
  genDocument,
  genEmail,
  genId,
  genMobilPhone,
  genName,
  genNumber,
  genNumericId,
  genNumericText,
  genStreetNumber,
  genSymbol,
  genWord,
  genWords,
  getBoolean,
} from './utils';

const genStatusOfCart = () => ({
  statusId: genNumber(1000),
  statusName: genWord(),
  statusCode: chooseRandom(stepCode),
});

export const orderBuilders = {
  allocationOptions,
  paymentStatus,
  orderStatusOptions,
  ...orderLineBuilders,
  ...orderPaymentBuilders,
  ...createBuilders({
    BaseField: ['BaseFields', (): BaseField => ({ id: genNumber(99), name: genWord() })],
    ZipCodeField: [
      'ZipCodeFields',
      (): ZipCodeField => ({ ...orderBuilders.buildBaseField(), zipCode: genStreetNumber() }),
    ],
    MetadataShipping: [
      'MetadataShippings',
      (): MetadataShipping => ({
        area: orderBuilders.buildBaseField(),
        city: orderBuilders.buildBaseField(),
        store: orderBuilders.buildBaseField(),
        country: orderBuilders.buildBaseField(),
        zone: orderBuilders.buildZipCodeField(),
      }),
    ],

    BaseOrder: [
      'BaseOrders',
      ({ allocation = chooseRandom(allocationOptions) }: Partial<BaseOrder>): BaseOrder => {
        const step = { category: chooseRandom(stepCategory), code: chooseRandom(stepCode) };
        const [stepId, stepName] = [genNumber(10), genWord()];
        const pickupDate = allocation === 'DELIVERY' ? null : genDate();
        return {
          id: genNumericId(),
          seq_id: orderBuilders.genSeqId(),
          allocation,
          channelId: genNumber(200),
          orderDate: dayjs(genDate()).locale('en').format('DD MMM YYYY'),
          orderTime: dayjs(genDate()).format('HH:mm'),
          pickupDate,
          pickupTime: pickupDate && dayjs(pickupDate).locale('en').format('hh:mm a'),
          pickupCooktime: null,
          step: orderBuilders.buildOrderStep({ ...step, id: stepId, name: stepName }),
          stepCategory: step.category,
          stepCode: step.code,
          stepId,
          stepName,
          shoppingCart: orderBuilders.buildOrderShoppingCart(),
          vendorName: genCompanyName(),
          vendorId: genNumber(200),
          accountId: genNumber(200),
          uid: genId(),
          transactionId: genNumericId(),
          issueId: genId(),
          hash: genId(),
          channelName: genWord(),
          billingDataByUserId: genId(),
          shippingAddressByUserId: genId(),
          comment: genWords(4),
          additionalMessage: genWords(4),
          user: orderBuilders.buildOrderUser(),
          createdByOperator: orderBuilders.buildOperatorInformation(),
        };
      },
    ],
    OrderDetails: [
      'OrderDetails',
      (given: Partial<Order>): Order => ({
        ...orderBuilders.buildBaseOrder(given.allocation && { allocation: given.allocation }),
        billingData: billingDataBuilders.buildBillingData(),
        shippingAddress: shippingAddressBuilders.buildShippingAddress(),
        shippingCost: orderBuilders.buildOrderDetailShippingCost(),
      }),
    ],
    OrderDetailShippingCost: [
      'OrderDetailShippingCosts',
      (): OrderShippingCost => ({ net_price: genAmount(200) }),
    ],
    OrderUser: [
      'OrderUsers',
      (): OrderUser => ({ ...userBuilders.buildUser(), settings: settingsBuilders.buildSettings() }),
    ],
    OperatorInformation: [
      'OperatorInformations',
      (): OperatorInformation => ({
        id: genId(),
        name: genName(),
        email: genEmail(),
        skill: genWord(),
        document: genDocument(10),
      }),
    ],

    OrderShoppingCart: [
      'OrderShoppingCarts',
      (): OrderCart => ({
        ...shoppingCartBuilders.buildShoppingCart(),
        ...genStatusOfCart(),
        stores: orderBuilders.genOrderStores(),
        billTotal: orderBuilders.buildOrderBillTotal(),
        paidPaymentMethods: orderBuilders.genOrderPaymentMethods(),
        rejectedPaymentMethods: orderBuilders.genOrderPaymentMethods(),
        allRetries: orderBuilders.genOrderRetries(),
        paymentStatus: chooseRandom(paymentStatus),
        issueId: genId(),
        invoiceNumber: genDocument(10),
        comment: genWords(4),
        instructions: genWords(4),
      }),
    ],
    OrderBillTotal: [
      'OrderBillTotals',
      (): OrderBillTotal => ({
        ...shoppingCartBuilders.buildBillTotalNormalCategory(),
        taxes: [],
        discountTotal: genAmount(10),
        subtotalTaxedWithoutTaxes: genAmount(10),
        subtotalZero: genAmount(10),
        tip: genAmount(10),
      }),
    ],
    OrderStore: [
      'OrderStores',
      (): OrderStore => ({
        id: genNumericId(),
        orderId: genNumericId(),
        storeId: genNumber(999),
        storeName: genCompanyName(),
        products: orderBuilders.genOrderProducts(),
        billStoreTotal: orderBuilders.buildOrderProductBillTotal(),
        additionalInfo: orderBuilders.buildOrderStoreAdditionalInfo(),
        ...genStatusOfCart(),
        digitalCommandSent: String(getBoolean()),
      }),
    ],
    OrderStoreAdditionalInfo: [
      'OrderStoreAdditionalInfos',
      (): OrderStoreAdditionalInfo => ({
        address: genAddress(),
        coverage: genBiasBoolean(0.99),
        latitude: genAmount(80),
        longitude: genAmount(80),
        schedules: storeBuilders.genSchedules(8),
        phone: genMobilPhone('593'),
        sponsored: genBiasBoolean(0.1),
        timezone: '',
        channel_name: genWord(),
        order_symbol: genSymbol(),
        external_id: genId(),
        is_drinks_store: genBiasBoolean(0.3),
        show_drinks_store: genBiasBoolean(0.4),
        max_order_amount: genNumber(100),
        min_order_amount: genNumber(5),
        store_external_code: genWord(),
        delivery: orderBuilders.buildOrderStoreDelivery(),
      }),
    ],
    OrderStoreDelivery: [
      'OrderStoreDeliveries',
      (): OrderStoreDelivery => ({
        delivery_time_unit: 'min',
        delivery_time_value: genNumericText(60),
        express: genBiasBoolean(0.1),
        free_delivery: genBiasBoolean(0.1),
      }),
    ],

    IntegrationMessage: [
      'IntegrationMessages',
      (): IntegrationMessage => ({
        crunvoInjection: { [genNumber(999_999)]: orderBuilders.buildInjectionDetail() },
      }),
    ],
    InjectionDetail: [
      'InjectionDetails',
      (): InjectionDetail => ({ causa: genWords(3), codigo: genNumber(999), mensaje: genWords(5) }),
    ],
  }),
};
