/*
 * Lists the saved cards of the provider named in the route and offers to add one. The rows come
 * from the query of that provider in useSavedCards, whose state also decides between placeholders,
 * the list and the spinner of a refresh. Adding takes one of two ways: an inscription for
 * Transbank, the NewCard screen for the others. Choosing and deleting are left to the rows.
 */
import { useNavigation } from '@react-navigation/native';
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useInscription } from '../transbank/useInscription';
import { useInscriptionPage } from '../transbank/useInscriptionPage';
import { CardItem } from './CardItem';
import { CardItemPlaceholder } from './CardPlaceholder';
import { useSavedCards } from './useSavedCards';

/** How many cards a customer can save with a provider, where the country says nothing else. */
const usualMaximum = 3;

/** The customer's cards at one provider: to pay with, to delete and to add to. */
export function CardList() {
  const { navigate } = useNavigation();
  const { paymentProviderId = 0 } = useRouteParams('CardList');
  const isTransbank = paymentProviderId === PaymentProviderId.TRANSBANK_ID;
  // Undefined for a provider that has no list here, such as the fallback id 0. The page then shows
  // no rows, and the button to add stays disabled.
  const list = useSavedCards()[paymentProviderId];
  // `??` lets a maximum of 0 stand, which would close the list to new cards. Only null or
  // undefined falls back to 3.
  const maximum = useAppParametersStore((state) => state.appParameters?.maxCreditCardAmount ?? usualMaximum);
  const { isInscribing, inscribe } = useInscription();
  // Hooks must run on every render, so the provider is passed as a flag instead of making the call
  // conditional.
  useInscriptionPage(isTransbank);

  // Cards that haven't loaded count as 0. With the usual maximum, 2 cards leave room for one more,
  // and 3 disable the button.
  const isFull = (list?.data?.length ?? 0) >= maximum;
  // Placeholders belong to the first load alone. Later fetches set isFetching but not isLoading,
  // so the rows stay in place under the spinner.
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <LongButton
          leftText={t('cards.add')}
          rightIcon={<Icon name="plus" color={$palette.white} />}
          disabled={!list || isFull || isInscribing}
          isLoading={isInscribing}
          onPress={() => (isTransbank ? inscribe() : navigate('NewCard'))}
        />
        <Text style={styles.title} role="heading" {...recordable}>
          {t('profile.myCardTitle').toUpperCase()}
        </Text>
      </View>
      {list?.isLoading ? (
        <View style={styles.rows}>
          {[0, 1, 2].map((index) => (
            <CardItemPlaceholder key={index} />
          ))}
        </View>
      ) : (
        <ScrollView
          refreshControl={
            <RefreshControl refreshing={list?.isFetching ?? false} onRefresh={() => void list?.refetch()} />
          }
          contentContainerStyle={styles.rows}
        >
          {list?.data?.map((card, index) => (
            <CardItem key={card.id || index} card={card} paymentProviderId={paymentProviderId} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The list scrolls by itself and needs a page of fixed height for that, so the template must not
 * scroll as well.
 */
export const CardListScreen = () => (
  <ScreenTemplate scrollable={false}>
    <CardList />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { gap: $space.l, paddingTop: $space.edge, paddingHorizontal: $space.edge },
  title: { ...$type.subheading, color: $palette.textBlack },
  rows: { gap: $space.m, padding: $space.edge, paddingTop: $space.l },
});
