/*
 * Slides a panel with one promotion up from below, lets the customer open its product or close it,
 * and reports the view and either choice to analytics. The panel doesn't hide itself: closing sets
 * a flag in the global store, and whoever renders the panel has to act on it. A missing title or
 * description leaves out that text only, so the picture and the call to action remain.
 */
import { type PushInApp } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import {
  logBrazePromotionImpressionsUtility,
  logBrazeSelectPromotionUtility,
  logCloseOfferPopupUtility,
  logViewOfferPopupUtility,
} from '@/analytics';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { Touchable } from '@/components/global/Touchable';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { $motion, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * Both the panel's height and the distance it travels: it starts exactly its own height below its
 * final place.
 */
const height = 200;

/** A promotion without a title has nothing that campaigns could name. */
const nameOf = ({ title = '' }: PushInApp) => ({ title });

/**
 * Stretches with the screen's width, as preserveAspectRatio is off. The arc runs from y 30 at the
 * sides to (30 - 2 * 14 + 30) / 4 = 8 in the middle, so the stroke, 2.5 to each side, stays inside
 * the box. It is a path of its own because the fill's outline would also run down the sides and
 * along the bottom.
 */
const Frame = () => (
  <View style={styles.frame}>
    <Svg width="100%" height="100%" viewBox="0 0 375 172" preserveAspectRatio="none" aria-hidden>
      <Path d="M0 30Q187-14 375 30V172H0Z" fill={$palette.red1} />
      <Path d="M0 30Q187-14 375 30" stroke="hsla(42, 100%, 60%, 1)" strokeWidth={5} fill="none" />
    </Svg>
  </View>
);

/** Puts one product forward, at the foot of the menu. */
export function PromotionPopUp({ promotion }: { promotion: PushInApp }) {
  const navigation = useNavigation();
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);

  // Another promotion object or catalogue name counts as a new view, even while the panel stays
  // up. A caller that builds the promotion anew on each render would report it each time.
  useEffect(() => {
    logViewOfferPopupUtility(workflow);
    logBrazePromotionImpressionsUtility(nameOf(promotion));
  }, [promotion, workflow]);

  // Writes through getState, without subscribing: nothing drawn here depends on the flag.
  const close = () => {
    useGlobalStore.getState().setShowAgainPromoPopUp(false);
    logCloseOfferPopupUtility();
  };
  // Leaves the flag alone, so opening the product doesn't count as closing the panel.
  const open = () => {
    logBrazeSelectPromotionUtility(nameOf(promotion));
    navigation.navigate('ProductDetail', {
      productId: promotion.productId,
      isFromPromotion: true,
      category: CONSTANTS.PRODUCT_PROMOTION_CATEGORY,
    });
  };

  return (
    <Animated.View style={[styles.panel, comeUp]}>
      <Frame />
      <Touchable style={styles.offer} onPress={open}>
        <Picture name="mealBox" width={104} />
        {promotion.title ? (
          <Text style={styles.title} numberOfLines={1} {...recordable}>
            {promotion.title}
          </Text>
        ) : null}
        {promotion.description ? (
          <Text style={styles.description} numberOfLines={2} {...recordable}>
            {promotion.description}
          </Text>
        ) : null}
        <Text style={styles.action} {...recordable}>
          {t('common.seePromotion')}
        </Text>
      </Touchable>
      <Touchable style={styles.close} drawnSize={24} onPress={close} aria-label={t('spoken.close')}>
        <Icon name="close" color={$palette.white} />
      </Touchable>
    </Animated.View>
  );
}

/**
 * Without a closing keyframe the animation ends at the element's own style: fully opaque and not
 * shifted.
 */
const comeUp = {
  animationName: { from: { opacity: 0, transform: [{ translateY: height }] } },
  animationDuration: $motion.enter,
  animationTimingFunction: 'ease-out',
} as const;

/**
 * In the frame, top must follow the spread, or the 0 of absoluteFill would win. The 200 of the
 * panel less 28 gives 172, the height of the drawing's viewBox, so only its width is stretched.
 */
const styles = StyleSheet.create({
  panel: { height },
  frame: { ...StyleSheet.absoluteFill, top: 28 },
  offer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: $space.m,
    paddingHorizontal: $space.xl,
  },
  title: { ...$type.subheading, textAlign: 'center', color: $palette.white },
  description: { ...$type.small, textAlign: 'center', color: $palette.white },
  action: { ...$type.label, marginTop: $space.xs, textDecorationLine: 'underline', color: $palette.white },
  close: { position: 'absolute', top: 56, right: $space.l },
});
