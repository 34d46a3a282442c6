/*
 * Shows one card as a row with its icon, brand, number and holder. A saved or a typed card first
 * goes through describeCard, which gives both the same shape, and then through getDataCardUtility
 * together with the chosen provider. The same provider decides which list opens when the row is
 * pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { useCustomer } from '@/services/useCustomer';
import { type SelectedCard, usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import {
  getCreditCardIconByTypeUtility,
  getDataCardUtility,
  getMaskedCardNumberUtility,
} from '@/utils/cards';
import { toSentenceCaseUtility } from '@/utils/texts';

import { describeCard } from '../chosenCard';

interface InfoCreditCardProps {
  card: SelectedCard;
  /** Only says which card it is. */
  isSmall?: boolean;
}

/** One card, and the way to the others. Somebody without an account has no others. */
export function InfoCreditCard({ card, isSmall = false }: InfoCreditCardProps) {
  const navigation = useNavigation();
  const { isRegistered } = useCustomer();
  const providerId = usePaymentsStore((state) => state.selectedPaymentProviderId);
  // The empty defaults keep toLowerCase and slice from failing on a card without a type or number.
  // The owner gets no default, since its absence decides the next line.
  const { owner, number = '', type = '' } = getDataCardUtility(describeCard(card), providerId);
  // An owner that is empty text still shows the card. The return stands below the hooks, which
  // must run at every render.
  if (owner === undefined) return null;
  // Governs both the press and the arrow, so a row that leads nowhere doesn't look as if it did.
  const canChange = isRegistered && !isSmall;

  return (
    <Touchable
      onPress={() => navigation.navigate('CardList', { paymentProviderId: providerId })}
      disabled={!canChange}
      style={[styles.card, isSmall ? styles.small : styles.line]}
    >
      {getCreditCardIconByTypeUtility(type.toLowerCase(), 32)}
      <View style={styles.texts}>
        <Text style={styles.number} numberOfLines={1}>
          {toSentenceCaseUtility(type)}{' '}
          {isSmall ? `*${number.slice(-4)}` : getMaskedCardNumberUtility(number)}
        </Text>
        <Text style={styles.owner} numberOfLines={1}>
          {owner}
        </Text>
      </View>
      {canChange && <Icon name="right" />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    minHeight: $touchSize,
    paddingVertical: $space.m,
  },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: $palette.gray2 },
  small: { width: '60%' },
  texts: { flex: 1 },
  number: { ...$type.label, color: $palette.textBlack },
  owner: { ...$type.small, color: $palette.gray4 },
});
