/*
 * Lists the providers that can charge a card and, under the chosen one, shows the card that will
 * pay or the means to get one. The choice lives in the payments store: a press goes to
 * changeHandler, and the rows and ChosenCard redraw from what the store then holds. ChosenCard
 * weighs that against the query for the provider's saved cards to decide between a placeholder, a
 * card and a form or button. The two forms belong to the caller and are passed through.
 */
import { type PaymentProvider } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { FormProvider } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { RowRadio } from '@/components/global/RadioButton';
import { TextLink } from '@/components/global/TextLink';
import { Touchable } from '@/components/global/Touchable';
import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCreditCardIconByTypeUtility } from '@/utils/cards';
import { getNamePaymentMethodsByIdUtility } from '@/utils/payments';

import { CreditCardForm } from '../cardForm/CreditCardForm';
import { CvvBox } from '../cardForm/CvvBox';
import { InfoCreditCard } from '../cardForm/InfoCreditCard';
import { type CardForm } from '../cardForm/useCardForm';
import { type CvvForm } from '../cardForm/useCvvForm';
import { getShownCard } from '../chosenCard';
import { isCardTyped, isCharging } from '../providers';
import { useSingleInscription } from '../transbank/useSingleInscription';
import { CardItemCheckoutPlaceholder } from './CardPlaceholder';
import { useChooseProvider } from './useChooseProvider';
import { useSavedCards } from './useSavedCards';

const { MERCADO_PAGO_CO_ID, PLACE_TO_PAY_ID, TRANSBANK_ID } = PaymentProviderId;

/**
 * Both forms are created further up, so what was typed doesn't depend on ChosenCard staying
 * mounted when another provider is chosen.
 */
export interface CardForms {
  cardPaymentFormMethods: CardForm;
  cvvFormMethods: CvvForm;
}

/** The way to the other cards, where none of them is chosen. */
function ChangeLink({ providerId }: { providerId: number }) {
  const { navigate } = useNavigation();
  return (
    <TextLink style={styles.change} onPress={() => navigate('CardList', { paymentProviderId: providerId })}>
      {t('common.change')}
    </TextLink>
  );
}

interface ChosenCardProps extends CardForms {
  providerId: number;
  /** Has the provider inscribe a card on a page of its own. */
  onInscribe: () => void;
  isInscribing: boolean;
}

/** The card that pays with the chosen provider, or the way to one. */
function ChosenCard({
  providerId,
  cardPaymentFormMethods,
  cvvFormMethods,
  onInscribe,
  isInscribing,
}: ChosenCardProps) {
  const card = usePaymentsStore(getShownCard);
  const isCardAwaited = usePaymentsStore((state) => state.isCardAwaited);
  const cards = useSavedCards()[providerId];
  // Comes before the other cases, so that no form opens just to be replaced by a saved card. A
  // fetch under way or a list with cards keeps the placeholder, since a card can still be picked.
  // Once the fetch has ended with an empty list or an error without data, the form or button
  // appears even if isCardAwaited is still set.
  if (isCardAwaited && (cards?.isFetching || cards?.data?.length)) return <CardItemCheckoutPlaceholder />;
  // The code is asked for just with a saved card at this one provider. A typed card brings its own
  // `cvv` from the form.
  if (card)
    return (
      <>
        <InfoCreditCard card={card} />
        {card.saved && providerId === MERCADO_PAGO_CO_ID && (
          <FormProvider {...cvvFormMethods}>
            <CvvBox returnKeyType="done" />
          </FormProvider>
        )}
      </>
    );
  // The list may be bringing the card that was inscribed just now.
  const isBusy = isInscribing || cards?.isFetching === true;
  // No card is chosen here. Saved ones may exist all the same, for instance while a new one is
  // being typed, so the link to them stands above the form. The form and the button exclude each
  // other, because Transbank is not among the providers whose cards are typed in the app.
  return (
    <>
      {cards?.data && cards.data.length > 0 && <ChangeLink providerId={providerId} />}
      {isCardTyped(providerId) && <CreditCardForm form={cardPaymentFormMethods} />}
      {providerId === TRANSBANK_ID && (
        <Button onPress={onInscribe} disabled={isBusy} isLoading={isBusy} loaderColor={$palette.white}>
          {t('cards.add')}
        </Button>
      )}
    </>
  );
}

interface CardPaymentProps extends CardForms {
  /** As the back end offers them. */
  paymentProviders: PaymentProvider[];
}

/** Who charges the card, and which card it is. */
export function CardPayment({ paymentProviders, ...forms }: CardPaymentProps) {
  // The country matters because a provider's name is looked up by its id together with the
  // country's code.
  const { code } = useCountriesStore(orDefaultCountry);
  const chosenId = usePaymentsStore((state) => state.selectedPaymentProviderId);
  // One handler serves two presses: the row of a provider, and the button that inscribes a card,
  // which simply chooses the same provider again. isInscribing then keeps that button disabled
  // until the attempt is over.
  const { changeHandler, isInscribing } = useChooseProvider(forms.cardPaymentFormMethods);
  useSingleInscription();
  // Providers that can't be charged are filtered out before drawing. PlaceToPay gets a row but
  // nothing beneath it, since its cards are entered on its own page and there is no card to show
  // here.
  return (
    <View role="radiogroup" aria-label={t('checkout.paymentMethods.creditCard')}>
      {paymentProviders
        .filter(({ id }) => isCharging(id))
        .map(({ id, cc_brands: brands }) => (
          <View key={id}>
            <Touchable
              role="radio"
              aria-checked={id === chosenId}
              onPress={() => changeHandler(id)}
              style={styles.row}
            >
              <RowRadio isSelected={id === chosenId} />
              <Text style={styles.name} {...recordable}>
                {getNamePaymentMethodsByIdUtility(id, code)}
              </Text>
              <View style={styles.brands} aria-hidden>
                {brands.map((brand) => (
                  <View key={brand.id}>{getCreditCardIconByTypeUtility(brand.name.toLowerCase(), 26)}</View>
                ))}
              </View>
            </Touchable>
            {id === chosenId && id !== PLACE_TO_PAY_ID && (
              <View style={styles.chosen}>
                <ChosenCard
                  providerId={id}
                  onInscribe={() => changeHandler(id)}
                  isInscribing={isInscribing}
                  {...forms}
                />
              </View>
            )}
          </View>
        ))}
    </View>
  );
}

/**
 * `name` takes the free width and `brands` may shrink and wrap, so many icons make a row taller
 * instead of pushing it off the screen.
 */
const styles = StyleSheet.create({
  chosen: { gap: $space.s, paddingTop: $space.xs, paddingBottom: $space.l },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.s, minHeight: $touchSize },
  name: { ...$type.body, flex: 1, color: $palette.textBlack },
  brands: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 1,
    justifyContent: 'flex-end',
    gap: $space.xs,
  },
  change: { ...$type.smallLabel, alignSelf: 'flex-end', color: $palette.textBlack },
});
