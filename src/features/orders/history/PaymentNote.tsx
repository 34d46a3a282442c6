/*
 * Tells how the last payment stands: being checked, refused with a way to the cart, or unreadable
 * with a retry. A payment query that found nothing renders nothing.
 */
import { StyleSheet, Text } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { type useFetchLastPayment } from '@/services/orders/hooks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CartButton } from '../payment/CartButton';
import { NoteBox } from './NoteBox';
import { ReadFailure } from './ReadFailure';

/**
 * Keyed by what the payment query returns; each pair is the title, then the description.
 */
const texts = {
  OPEN: ['purchaseState.validatingPayment', 'purchaseState.validatingPaymentDescription'],
  REFUSED: ['purchaseState.paymentRefused', 'purchaseState.paymentRefusedDescription'],
} as const;

/** Whoever read only of their older orders while a bank may still pay one would order twice. */
export function PaymentNote({ payment }: { payment: ReturnType<typeof useFetchLastPayment> }) {
  const { data, error, isError, isPaused, isPending, refetch } = payment;
  // A first read that waits for the network is pending and paused without having failed, so
  // isError alone would miss it.
  const isUnknown = isError || (isPending && isPaused);
  // Data goes before failure: if a later read fails, the last known state stays. While a first
  // read is running, nothing is shown.
  if (!data) return isUnknown && <ReadFailure error={error} onRetry={() => void refetch()} />;
  const [title, description] = texts[data];
  return (
    <NoteBox>
      <Text style={styles.title} role="heading" aria-live="polite" {...recordable}>
        {t(title).toUpperCase()}
      </Text>
      <Text style={styles.description} {...recordable}>
        {t(description)}
      </Text>
      {data === 'REFUSED' && <CartButton />}
    </NoteBox>
  );
}

const styles = StyleSheet.create({
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
});
