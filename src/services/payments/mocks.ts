/*
 * Builds sample payment methods and an approved validation with the shared builders, anew on each
 * call, so a caller that changes its result doesn't affect the next.
 */
import { type PaymentMethod, type PaymentValidation } from '@crunvo/records';

import { paymentBuilders } from '@/builders';
import { PaymentMethodId, PaymentProviderId } from '@/config/payments';

/**
 * No card brands are listed, and the picture is optional: Kushki gets one and PayPhone doesn't.
 */
const buildProvider = (id: number, name: string, image_url?: string) =>
  paymentBuilders.buildPaymentProvider({ id, name, image_url, cc_brands: [] });

export const mockPaymentMethods = (): PaymentMethod[] => [
  paymentBuilders.buildPaymentMethod({ id: PaymentMethodId.CASH_ID, name: 'CASH', methods: [] }),
  paymentBuilders.buildPaymentMethod({
    id: PaymentMethodId.CARD_ID,
    name: 'CREDIT_CARD',
    methods: [
      buildProvider(PaymentProviderId.KUSHKI_ID, 'Kushki', '/kushki.png'),
      buildProvider(PaymentProviderId.PAY_PHONE_ID, 'PayPhone'),
    ],
  }),
];

export const mockPaymentValidation = (): PaymentValidation => ({
  date: new Date().toISOString(),
  message: 'Aprobada',
  reason: '00',
  status: 'APPROVED',
});
