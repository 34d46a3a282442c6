/*
 * Draws random payment methods, providers, card mappings and card inscriptions. Building a method
 * also builds its providers, and each provider builds its card mappings; the nesting ends there,
 * because mappings and the providers' own `methods` hold empty lists.
 */
import {
  type BasePaymentMethod,
  type CardInscription,
  type CreditCardMapping,
  type PaymentMethod,
  type PaymentProvider,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import {
  chooseRandom,
  genBiasBoolean,
  genDate,
  genDocument,
  genId,
  genNumber,
  genNumericText,
  genRandomImage,
} from './utils';

/**
 * Ids run from 0 to 20, so a list can easily hold the same id twice; don't use them as unique
 * keys.
 */
const buildBasePaymentMethod = (): BasePaymentMethod => ({
  id: genNumber(20),
  created_at: genDate(),
  updated_at: genDate(),
  deleted_at: genDate(),
});

/** What methods and providers are both described by. */
const buildOffer = () => ({
  ...buildBasePaymentMethod(),
  image_url: genRandomImage(),
  default: genBiasBoolean(0.6),
  external_id: genNumericText(50),
  external_code: genNumber(50),
  parent_id: genNumericText(50),
});

/**
 * Entries call `paymentBuilders` while it is still being defined. That works because the calls sit
 * inside functions that run later; running one while the object is being created would throw. The
 * written return types matter too: without them TypeScript would have to infer the type of
 * `paymentBuilders` from itself.
 */
export const paymentBuilders = createBuilders({
  BasePaymentMethod: ['BasePaymentMethods', buildBasePaymentMethod],
  PaymentMethod: [
    'PaymentMethods',
    (): PaymentMethod => ({
      ...buildOffer(),
      name: chooseRandom(['CASH', 'CREDIT_CARD', 'DATAPHONE']),
      methods: paymentBuilders.genPaymentProviders(),
    }),
  ],
  PaymentProvider: [
    'PaymentProviders',
    (): PaymentProvider => ({
      ...buildOffer(),
      name: chooseRandom(['PayPhone', 'Kushki', 'Place to Pay', 'Mercadopago']),
      methods: [],
      cc_brands: paymentBuilders.genCreditCardMappings(),
    }),
  ],
  CreditCardMapping: [
    'CreditCardMappings',
    (): CreditCardMapping => ({
      ...buildBasePaymentMethod(),
      id: genNumber(10),
      name: chooseRandom(['American Express', 'Diners', 'Discover', 'Visa', 'MasterCard']),
      image_url: genRandomImage(),
      cc_brands_mapping: [],
    }),
  ],
  CardInscription: [
    'CardInscriptions',
    (): CardInscription => ({
      id: genNumber(999),
      uid: genId(),
      authCode: genDocument(4),
      bin: genDocument(6),
      number: genDocument(4),
      paymentToken: genDocument(10),
      type: chooseRandom(['Visa', 'MasterCard']),
      createdAt: new Date().toDateString(),
    }),
  ],
});
