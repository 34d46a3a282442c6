/*
 * Lays a card over the screen with the opened product first and up to two suggestions below it.
 * The state runs one way, from open through leaving to gone, and nothing here opens the card
 * again. Keeping the product, pressing the backdrop, the cross or the button below all start the
 * leaving, and a timer as long as the animation then hides the modal. Choosing a suggestion only
 * calls the parent and leaves the state as it is.
 */
import { type BaseProduct } from '@crunvo/records';
import { memo, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';

import { logCloseUpSellModal, logOpenUpSellModal, logSkipUpSellModal } from '@/analytics';
import { BrandStrips } from '@/components/global/BrandStrips';
import { Button } from '@/components/global/Button';
import { CustomModal } from '@/components/global/CustomModal';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { type CategoryReference } from '../category';
import { UpSellModalItem } from './UpSellModalItem';

interface UpSellModalProps {
  baseProduct: BaseProduct;
  /**
   * The log of the opening gets the whole list, while the card draws only its start. The ids must
   * differ from each other and from the base product's, since they serve as keys of the rows.
   */
  upSellProducts: BaseProduct[];
  /** Shows a suggestion in the place of the product. */
  onPressItem: (product: BaseProduct) => void;
  category?: CategoryReference;
  /**
   * Each row gets this same price to count its difference from.
   */
  previousPrice: number;
}

/**
 * Milliseconds. The timer in `onClose` and the leaving animation share this value, so that the
 * modal goes when the card has finished moving.
 */
const leaveTime = 200;
const mostSuggestions = 2;

const UpSellModalFooter = ({ onClose }: { onClose: () => void }) => (
  <Button viewStyle={styles.skip} textStyle={styles.skipText} onPress={onClose}>
    {t('common.noThanks')}
  </Button>
);

/** Offers something larger in the place of the product that was just opened. It shows itself, once. */
export const UpSellModal = memo(function UpSellModal({
  baseProduct,
  upSellProducts,
  onPressItem,
  category,
  previousPrice,
}: UpSellModalProps) {
  // While leaving, the modal is still visible, so the animation has something to move, but the
  // layer takes no more touches. Without that stage the card would vanish at once.
  const [stage, setStage] = useState<'open' | 'leaving' | 'gone'>('open');

  // As an effect event it reads the props at the time of the call and need not be a dependency.
  // The catalogue comes from `getState()`, so a change of catalogue does not draw the card again.
  const logOpening = useEffectEvent(() =>
    logOpenUpSellModal(upSellProducts, useCataloguesStore.getState().selectedCatalogue.name, category),
  );
  // The empty list ties the log to the mounting: new suggestions do not count as another opening.
  useEffect(() => logOpening(), []);

  // The row of the base product calls this directly: keeping the product closes the card without
  // counting as a skip.
  const onClose = () => {
    setStage('leaving');
    setTimeout(() => {
      setStage('gone');
      logCloseUpSellModal();
    }, leaveTime);
  };
  // The skip is logged at once and the closing only when the timer ends, so a skip gives two
  // events, in that order.
  const skipUpSellModal = () => {
    onClose();
    logSkipUpSellModal();
  };

  const isLeaving = stage === 'leaving';
  const title = t('upSellModal.title').toUpperCase();
  return (
    <CustomModal visible={stage !== 'gone'} name={title} onClose={skipUpSellModal} animation="fade">
      <View style={styles.layer} pointerEvents={isLeaving ? 'none' : 'auto'}>
        <Pressable style={styles.backdrop} onPress={skipUpSellModal} aria-hidden />
        <Animated.View style={[styles.card, isLeaving ? motion.leaving : motion.coming]}>
          <BrandStrips />
          <View style={styles.header}>
            <Text style={styles.title} role="heading" {...recordable}>
              {title}
            </Text>
            <Touchable drawnSize={18} onPress={skipUpSellModal} aria-label={t('spoken.close')}>
              <Icon name="close" size={18} />
            </Touchable>
          </View>
          {[baseProduct, ...upSellProducts.slice(0, mostSuggestions)].map((product) => (
            <UpSellModalItem
              key={product.productId}
              product={product}
              category={category}
              previousPrice={previousPrice}
              onPress={product === baseProduct ? onClose : onPressItem}
            />
          ))}
          <UpSellModalFooter onClose={skipUpSellModal} />
        </Animated.View>
      </View>
    </CustomModal>
  );
});

/**
 * `coming` names only its start and `leaving` only its end; the other end is the card's place in
 * the layout. `forwards` holds the card below after its way out, as it could otherwise jump back
 * for a moment before the timer hides the modal.
 */
const motion = css.create({
  coming: {
    animationName: { from: { transform: [{ translateY: 800 }] } },
    animationDuration: 450,
    animationTimingFunction: cubicBezier(0.3, 1.3, 0.6, 1),
  },
  leaving: {
    animationName: { to: { transform: [{ translateY: 800 }] } },
    animationDuration: leaveTime,
    animationTimingFunction: 'ease-in',
    animationFillMode: 'forwards',
  },
});

/**
 * The backdrop fills the layer without taking part in its layout, and being drawn first it lies
 * under the card. A press on the card therefore does not reach it and does not skip the offer.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', padding: $space.l },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: $palette.darkOpacity3 },
  card: { gap: $space.l, padding: $space.edge, borderRadius: $radius.large, backgroundColor: $palette.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingBottom: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  title: { ...$type.subheading, flex: 1, textAlign: 'center', color: $palette.textBlack },
  skip: { alignSelf: 'center', width: '60%', borderRadius: $radius.pill, backgroundColor: $palette.gray1 },
  skipText: { color: $palette.textBlack },
});
