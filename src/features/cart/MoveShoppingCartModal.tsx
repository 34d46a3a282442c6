/*
 * Asks whether to keep the cart or begin a new one, and carries out the answer. Both buttons go
 * through `answer`, which calls the caller's extra action, then `keepCart` or `startAnew`, then
 * hides the dialog, and shows an error last if there was one. The two workers report failure by
 * throwing. `running` holds the choice under way and locks both buttons meanwhile.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BottomDialog } from '@/components/global/BottomDialog';
import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { type MoveShoppingCartModalProps } from '@/navigation/routes';
import { buildTessalHeaders } from '@/platform/backEnd';
import { deleteShoppingCart, validateShoppingCart } from '@/platform/cartEngine';
import { recordable } from '@/platform/usageMarks';
import { locateOwnCart } from '@/services/cart/ownCart';
import { useGeoStore } from '@/stores/useGeoStore';
import { showError, useGlobalStore } from '@/stores/useGlobalStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { checkCartBenefitsAlerts } from '@/utils/cart';
import { getFailureText, ReadableError } from '@/utils/failures';

/** A cart that is fine at the selected place moves there. */
async function keepCart(): Promise<void> {
  const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
  // A coordinate of 0 counts as no place, just as a missing one does.
  if (!lat || !lng) throw new ReadableError(t('errors.selectALocation'));
  // Looked up once for both calls, so that the validation and the benefit alerts concern the same
  // owner even if the account changes in between.
  const owner = locateOwnCart();
  const reply = await validateShoppingCart(
    { ...owner, apiURL: settings.API_URL, latitude: lat, longitude: lng },
    await buildTessalHeaders(),
  );
  // One entry in either list is enough to refuse the move: no products but one store still throws.
  // Two empty lists let the cart through.
  if (reply?.products.length || reply?.stores.length)
    throw new ReadableError(t('errors.shoppingCart.moveCart'));
  await checkCartBenefitsAlerts(owner.anonymous, owner.customerId);
}

async function startAnew(): Promise<void> {
  // Whatever made the deletion fail is replaced by a text meant for the customer, and this is the
  // text the dialog passes on.
  await deleteShoppingCart(locateOwnCart()).catch(() => {
    throw new ReadableError(t('errors.shoppingCart.empty'));
  });
}

/** Asks what becomes of a cart that was filled for another place. */
export function MoveShoppingCartModal({
  visible,
  onPressAdditionalActionOnKeepCart,
  onPressAdditionalActionOnNewCart,
}: MoveShoppingCartModalProps) {
  const { running, run } = useOneAtATime<'new' | 'keep'>();
  const title = t('shoppingCart.moveShoppingCart.title');

  // Rendering calls this to get a handler; nothing runs until the button is pressed.
  const answer = (choice: 'new' | 'keep', first: () => void, work: () => Promise<void>) => () =>
    run(choice, async () => {
      first();
      // Success becomes undefined and failure a title, so a rejected `work` doesn't skip the
      // closing below. `first` has already run by then, even if `work` fails.
      const failure = await work().then(
        () => undefined,
        (error: unknown) => ({ title: getFailureText(error) }),
      );
      // Runs after a failure too, so the customer gets the error in place of the question.
      useGlobalStore.getState().setMoveCartConfig({ show: false });
      if (failure) showError(failure);
    });

  // Either choice disables both buttons, so a second answer can't start beside the first; only the
  // button of the running choice shows that it is loading.
  return (
    <BottomDialog visible={visible} name={title}>
      <View style={styles.content}>
        <Icon name="cart" size={44} />
        <Text style={styles.title} role="heading" {...recordable}>
          {title.toUpperCase()}
        </Text>
        <Text style={styles.text} {...recordable}>
          {t('shoppingCart.moveShoppingCart.subtitle')}
        </Text>
        <Button
          viewStyle={styles.button}
          isLoading={running === 'new'}
          disabled={running !== undefined}
          onPress={answer('new', onPressAdditionalActionOnNewCart, startAnew)}
        >
          {t('shoppingCart.moveShoppingCart.create')}
        </Button>
        <Button
          viewStyle={[styles.button, styles.outlined]}
          textStyle={styles.outlinedText}
          isLoading={running === 'keep'}
          disabled={running !== undefined}
          onPress={answer('keep', onPressAdditionalActionOnKeepCart, keepCart)}
        >
          {t('shoppingCart.moveShoppingCart.keep')}
        </Button>
      </View>
    </BottomDialog>
  );
}

/**
 * `outlined` has to follow `button` in the style list, since later styles win: its white
 * background replaces the red one.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: $space.m, padding: $space.xl },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  text: { ...$type.body, marginBottom: $space.s, textAlign: 'center', color: $palette.gray9 },
  button: { alignSelf: 'stretch', borderRadius: $radius.pill, backgroundColor: $palette.red1 },
  outlined: { borderWidth: 1, borderColor: $palette.black2, backgroundColor: $palette.white },
  outlinedText: { color: $palette.textBlack },
});
