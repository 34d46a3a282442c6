/*
 * Draws one saved card as a radio button with a menu beside it. A press puts the card and its
 * provider into the payments store, from which the selection is also read back, and then closes
 * the screen. Deleting goes through useDeleteSavedCard, and a failure there ends in a toast.
 */
import { type Card } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { RowRadio } from '@/components/global/RadioButton';
import { RowMenu } from '@/components/global/RowMenu';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $radius, $shadow, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import {
  getCreditCardIconByTypeUtility,
  getDataCardUtility,
  getMaskedCardNumberUtility,
} from '@/utils/cards';
import { getFailureText } from '@/utils/failures';
import { toSentenceCaseUtility } from '@/utils/texts';

import { rememberCard } from './rememberedCard';
import { isRegisteredCard } from './useChooseProvider';
import { useDeleteSavedCard } from './useDeleteSavedCard';

interface CardItemProps {
  card: Card;
  paymentProviderId: number;
}

/** A saved card: pays when it is pressed, and can be deleted. */
export function CardItem({ card, paymentProviderId }: CardItemProps) {
  const navigation = useNavigation();
  const selectedCard = usePaymentsStore((state) => state.selectedCard);
  const deleteSavedCard = useDeleteSavedCard(paymentProviderId);
  // The shape of a card depends on its provider, hence the id. The empty defaults matter for
  // `type`, since toLowerCase on undefined would throw while drawing.
  const { owner, number = '', type = '' } = getDataCardUtility(card, paymentProviderId);
  // A typed card has no `saved` part, so while one is selected, a row whose card has an id stays
  // unmarked.
  const isSelected = card.id === selectedCard?.saved?.id;

  const onSelectCard = () => {
    // A phone that can't remember a card can pay with it all the same.
    rememberCard(paymentProviderId, card).catch(() => {});
    // Both values change in one step, so that no reader meets this card together with another
    // provider. The new object replaces selectedCard as a whole, which drops a card that was typed
    // before.
    usePaymentsStore.setState({
      selectedCard: { saved: card },
      selectedPaymentProviderId: paymentProviderId,
    });
    // A second press during the closing animation finds the screen out of focus and closes nothing
    // more.
    if (navigation.isFocused()) navigation.goBack();
  };
  const onPressMenuItem = () => {
    deleteSavedCard(card).catch((error) =>
      Toast.show({ type: 'error', text1: getFailureText(error, 'errors.cards.onDelete') }),
    );
  };
  // The menu stands outside the Touchable, so a card that can't be chosen because it isn't
  // registered can still be deleted.
  return (
    <View style={styles.card}>
      <Touchable
        role="radio"
        aria-checked={isSelected}
        disabled={!isRegisteredCard(card)}
        onPress={onSelectCard}
        style={styles.choice}
      >
        <RowRadio isSelected={isSelected} />
        {getCreditCardIconByTypeUtility(type.toLowerCase(), 32)}
        <View style={styles.texts}>
          <Text style={styles.brand}>{toSentenceCaseUtility(type)}</Text>
          <Text style={styles.number}>{getMaskedCardNumberUtility(number)}</Text>
          <Text style={styles.owner} numberOfLines={1}>
            {owner}
          </Text>
        </View>
      </Touchable>
      <RowMenu entries={[{ text: t('common.delete'), onPress: onPressMenuItem, isDangerous: true }]} />
    </View>
  );
}

/**
 * `choice` and `texts` take the free width, which leaves the menu at the end of the row and cuts a
 * long owner's name to one line.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    ...$shadow.card,
  },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    minHeight: $touchSize,
    paddingVertical: $space.m,
  },
  texts: { flex: 1 },
  brand: { ...$type.label, color: $palette.textBlack },
  number: { ...$type.body, color: $palette.textBlack },
  owner: { ...$type.small, color: $palette.gray4 },
});
