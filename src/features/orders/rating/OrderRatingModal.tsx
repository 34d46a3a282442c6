/*
 * Shows the dialog in which a customer rates an order. The answers live in useOrderRating, called
 * in OrderRatingDialog above BottomDialog; Content and Actions read that object and call its
 * functions. The first star brings the questions and a taller dialog, sending puts a spinner in
 * place of the rate button, and a sent rating replaces form and actions with thanks. The omit
 * button, the dialog's own onClose and the rate button without stars all end in rating.close,
 * which clears the answers and tells the parent.
 */
import { type Order } from '@crunvo/records';
import { useEffect, useRef } from 'react';
import { Keyboard, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';

import { logSelectHelpRatingModal, logViewRatingModal } from '@/analytics';
import { BottomDialog } from '@/components/global/BottomDialog';
import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { Spinner } from '@/components/global/Spinner';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getOrderProducts, getSubtotalFromOrderDetails } from '@/utils/orders';
import { callSupport } from '@/utils/support';
import { toSentenceCaseUtility } from '@/utils/texts';

import { OrderRatingFormFields } from './OrderRatingFormFields';
import { RatingStars } from './RatingStars';
import { type OrderRating, useOrderRating } from './useOrderRating';

/** What stays free above the dialog: it grows when the first star brings the form. */
const freeTop = { withForm: '4%', withoutForm: Platform.OS === 'ios' ? '44%' : '36%' } as const;

/**
 * Zero means not rated yet and gives the question; 3 gives the text for three or less, 4 the one
 * for four or more. The border is the same as in getActivityId, so title and questions agree;
 * change both together.
 */
function getTitle(stars: number): string {
  if (!stars) return t('orderDetails.orderRating.howWasYourOrder');
  return t(
    stars >= 4
      ? 'orderDetails.orderRating.rateOrderFourStarsOrMore'
      : 'orderDetails.orderRating.rateOrderThreeStarsOrLess',
  );
}

const OmitButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable hitSlop={16} style={styles.omit} aria-label={t('common.omit')} onPress={onPress}>
    <Text style={styles.omitText} {...recordable}>
      {t('common.omit')}
    </Text>
    <Icon name="close" size={20} />
  </Touchable>
);

const Thanks = () => (
  <View style={styles.thanks}>
    <Picture name="thanks" />
    <Text style={styles.title} role="heading" aria-live="polite" {...recordable}>
      {t('orderDetails.orderRating.thankForYourComments').toUpperCase()}
    </Text>
  </View>
);

/**
 * The order may still be undefined, so allocation and number fall back to an empty text, and the
 * two order helpers are handed undefined as it is.
 */
const OrderBlock = ({ order }: { order: Order | undefined }) => (
  <View style={styles.order}>
    <Picture name="order" width={120} />
    <Text style={styles.products} {...recordable}>
      {getOrderProducts(order)}
    </Text>
    <Text style={styles.orderText} {...recordable}>
      {`${toSentenceCaseUtility(order?.allocation ?? '')} • $${getSubtotalFromOrderDetails(order)}`}
    </Text>
    <Text style={styles.orderText} {...recordable}>
      {`${t('orderDetails.orderRating.orderNumber')} ${order?.seq_id ?? ''}`}
    </Text>
  </View>
);

/**
 * Help stays usable while a rating is being sent. The other button isn't drawn then, so it can't
 * be pressed a second time.
 */
function Actions({ order, rating }: { order: Order | undefined; rating: OrderRating }) {
  // Without an order only the analytics event is skipped; callSupport still runs. The phone number
  // is read at the press, so this component needn't subscribe to the store.
  const askForHelp = () => {
    if (order) logSelectHelpRatingModal(order.id);
    callSupport(useAppParametersStore.getState().appParameters?.contactPhone);
  };
  return (
    <View style={styles.actions}>
      <Button viewStyle={[styles.action, styles.help]} textStyle={styles.helpText} onPress={askForHelp}>
        {t('orderDetails.orderRating.help')}
      </Button>
      {rating.isSending ? (
        <View style={[styles.action, styles.sending]}>
          <Spinner size={36} />
        </View>
      ) : (
        <Button viewStyle={[styles.action, styles.rate]} onPress={rating.onRateButtonPress}>
          {t(rating.stars ? 'orderDetails.orderRating.rate' : 'orderDetails.orderRating.rateLater')}
        </Button>
      )}
    </View>
  );
}

/** Begins anew each time the dialog is shown. */
function Content({ order, rating }: { order: Order | undefined; rating: OrderRating }) {
  // The effect below depends on the id alone, so a newly fetched object of the same order isn't
  // logged as another view.
  const orderId = order?.id;
  const body = useRef<ScrollView>(null);
  // Waits for an id, then logs once for it while Content stays mounted; tapping stars logs nothing
  // here.
  useEffect(() => {
    if (orderId) logViewRatingModal(orderId);
  }, [orderId]);
  // The ref is read when the keyboard opens, not when the effect runs, so it finds the list that
  // is mounted at that moment.
  useEffect(() => {
    // The comment, which comes last, stays in view.
    const opening = Keyboard.addListener('keyboardDidShow', () => body.current?.scrollToEnd());
    // Without the removal, each showing of the dialog would leave one more listener behind.
    return () => opening.remove();
  }, []);

  // The thanks take the place of title, order, stars and questions, and the actions go with them;
  // the omit button remains. With "handled", a tap on a star or an option counts at once while the
  // keyboard is open, instead of only closing it.
  return (
    <>
      <View style={styles.header}>
        <OmitButton onPress={rating.close} />
      </View>
      <ScrollView
        ref={body}
        style={styles.body}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {rating.isThanked ? (
          <Thanks />
        ) : (
          <>
            <Text style={styles.title} role="heading" {...recordable}>
              {getTitle(rating.stars).toUpperCase()}
            </Text>
            <OrderBlock order={order} />
            <RatingStars rating={rating.stars} rate={rating.setStars} disabled={rating.isSending} />
            {rating.stars > 0 && (
              <OrderRatingFormFields
                fields={rating.fields}
                selectedOptions={rating.options}
                onOptionPress={rating.onOptionPress}
                isLoading={rating.isLoading}
                commentFormMethods={rating.commentForm}
                isDisabled={rating.isSending}
              />
            )}
          </>
        )}
      </ScrollView>
      {!rating.isThanked && <Actions order={order} rating={rating} />}
    </>
  );
}

export interface OrderRatingModalProps {
  /**
   * When the id arrives or changes, the key on OrderRatingDialog changes too and all answers start
   * afresh.
   */
  orderDetails: Order | undefined;
  /**
   * Owned by the parent: the dialog never hides itself but asks for it through onCloseButton.
   */
  show: boolean;
  /**
   * Called after a rating is put off and also when the thanks have run out, so it has to turn show
   * off in both cases.
   */
  onCloseButton: () => void;
  /** The stars that the customer has given before the dialog opens. */
  defaultStarsNumber?: number;
}

/**
 * Holds the rating state outside Content, so the answers don't depend on whether BottomDialog
 * keeps its children mounted.
 */
function OrderRatingDialog({
  orderDetails: order,
  show,
  onCloseButton,
  defaultStarsNumber = 0,
}: OrderRatingModalProps) {
  const rating = useOrderRating({
    order,
    isShown: show,
    onClose: onCloseButton,
    firstStars: defaultStarsNumber,
  });
  // The dialog keeps the question for zero stars as its name, while the visible title follows the
  // stars. With 0 stars, 44% stays free on iOS and 36% elsewhere; from 1 star on it is 4%.
  return (
    <BottomDialog
      visible={show}
      name={getTitle(0)}
      freeTop={rating.stars ? freeTop.withForm : freeTop.withoutForm}
      onClose={rating.close}
    >
      <Content order={order} rating={rating} />
    </BottomDialog>
  );
}

/** Asks how an order was. Of another order, nothing stays. */
export const OrderRatingModal = (props: OrderRatingModalProps) => (
  <OrderRatingDialog key={props.orderDetails?.id} {...props} />
);

const styles = StyleSheet.create({
  header: { alignItems: 'flex-end', paddingTop: $space.l, paddingHorizontal: $space.edge },
  omit: { flexDirection: 'row', alignItems: 'center', gap: $space.xs },
  omitText: { ...$type.smallLabel, color: $palette.textBlack },
  body: { flex: 1 },
  content: { flexGrow: 1, gap: $space.xl, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  thanks: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: $space.xl },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  order: { alignItems: 'center', gap: $space.xs },
  products: { ...$type.label, fontFamily: 'bold', textAlign: 'center', color: $palette.textBlack },
  orderText: { ...$type.small, textAlign: 'center', color: $palette.gray9 },
  actions: {
    flexDirection: 'row',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
  },
  action: { flex: 1, minHeight: 54, borderRadius: $radius.pill },
  help: { borderWidth: 1, borderColor: $palette.gray2, backgroundColor: $palette.white },
  helpText: { color: $palette.textBlack },
  rate: { backgroundColor: $palette.primaryColor },
  sending: { alignItems: 'center', justifyContent: 'center' },
});
