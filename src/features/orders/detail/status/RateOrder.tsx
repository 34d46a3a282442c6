/*
 * Lets a customer rate a delivered order, or shows the rating already given. The status fetched
 * for the order picks between five stars to press and a fixed row of stars. A press leads an
 * anonymous customer to the sign-in sheet and others to the rating modal, which opens with the
 * pressed number of stars.
 */
import { type Order } from '@crunvo/records';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { ARGENTINA } from '@/config/countries';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchOrderRatingStatus } from '@/services/orders/ratings/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useLoginModal } from '../../../account/signInSheet/LoginModalProvider';
import { OrderRatingModal } from '../../rating/OrderRatingModal';
import { RatingStars } from '../../rating/RatingStars';

/** Only an account can rate: whoever has none is asked for it. */
function usePrompt(isAnonymous: boolean | undefined): string {
  const isInArgentina = useCountriesStore((state) => state.selectedCountry?.code === ARGENTINA.code);
  // An unknown sign-in state counts as signed in here, as it does when a star is pressed, so the
  // prompt and the press agree.
  if (!isAnonymous) return t('orderDetails.rateYourOrder');
  return t(isInArgentina ? 'AR.loginWithAccount' : 'profile.loginWithAccount');
}

const Line = ({ text }: { text: string }) => (
  <Text style={styles.text} {...recordable}>
    {text}
  </Text>
);

/** The first star opens the rating; what was given stays in view. */
export function RateOrder({ order }: { order: Order | undefined }) {
  const isAnonymous = useAuthStore((state) => state.isAnonymous);
  const { showModal } = useLoginModal();
  const prompt = usePrompt(isAnonymous);
  // There are three cases: no entry gives the prompt with stars to press, an entry with a rate
  // gives the fixed stars, and an entry without a rate gives the stars to press but no prompt.
  const { data: entry } = useFetchOrderRatingStatus(order?.id);
  // Both the number chosen and whether the modal is open. Pressing the fourth star sets 4, which
  // opens the modal with 4 stars; closing it sets undefined, so the same star can open it again.
  const [stars, setStars] = useState<number>();
  // A rate of 0 counts as not rated below, since the test there is for a truthy value. The rate is
  // also the key of the fixed stars, so a changed one mounts them anew.
  const rate = entry ? entry.additionalInfo?.rate : undefined;

  return (
    <View style={styles.block}>
      {!entry && <Line text={prompt} />}
      {rate ? (
        <>
          <Line text={t('orderDetails.qualifiedOrder')} />
          <RatingStars key={rate} rating={rate} disabled />
        </>
      ) : (
        <View style={styles.stars}>
          {[1, 2, 3, 4, 5].map((star) => (
            <Touchable
              key={star}
              drawnSize={36}
              aria-label={t('spoken.stars', { count: star })}
              onPress={() => (isAnonymous ? showModal() : setStars(star))}
            >
              <Icon name="star" size={36} color={$palette.red1} />
            </Touchable>
          ))}
        </View>
      )}
      <OrderRatingModal
        orderDetails={order}
        show={stars !== undefined}
        defaultStarsNumber={stars}
        onCloseButton={() => setStars(undefined)}
      />
    </View>
  );
}

/**
 * The stars stand two steps of space apart, twice the gap between the lines of the block.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: $space.m, paddingVertical: $space.m },
  text: { ...$type.label, color: $palette.textBlack },
  stars: { flexDirection: 'row', gap: 2 * $space.m },
});
