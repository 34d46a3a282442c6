/*
 * Lists what was ordered, the first lines at once and the rest behind a button that opens and
 * closes the list. `OrderSummary` holds the one piece of state, whether the list is open, and
 * hands each visible line to `OrderProduct`. That component keeps nothing itself: it derives
 * picture, modifiers and price from its line through shared helpers.
 */
import { type OrderLine } from '@crunvo/records';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCDNImageBodyUtility } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';
import { getUnitPriceWithModifiers, showModifiersUtility } from '@/utils/orders';
import { toSentenceCaseUtility } from '@/utils/texts';

/**
 * Handed to `CustomImage` as its placeholder. It reuses the picture's own 72 by 72 style, so the
 * texts beside it start at the same place either way.
 */
const NoPicture = () => (
  <View style={[styles.picture, styles.noPicture]}>
    <Icon name="burger" size={36} color={$palette.gray3} />
  </View>
);

/** One line: what was ordered, how, and what one of it cost. */
function OrderProduct({ product }: { product: OrderLine }) {
  const { id, productName, questionsAndAnswers, billProduct, additionalInfo } = product;
  // Only the first image is used. Missing info, a missing list and an empty list all end in
  // undefined, and no address is then built.
  const [image] = additionalInfo?.images ?? [];
  // The text is put in lower case before the sentence-case step, so capitals in the source do not
  // carry through on their own. An empty result leaves the line out.
  const modifiers = toSentenceCaseUtility(showModifiersUtility(questionsAndAnswers).toLocaleLowerCase());
  // The price is for one piece and is not multiplied: two pieces at 5 show the formatted 5
  // followed by `x 2`, not 10.
  const price = currencyFormatUtility({ number: getUnitPriceWithModifiers(product) });
  return (
    <View style={styles.row}>
      <CustomImage
        image={image && getCDNImageBodyUtility(id, image.name, image.url)}
        customStyle={styles.picture}
        placeHolderElement={<NoPicture />}
      />
      <View style={styles.details}>
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2} {...recordable}>
            {productName}
          </Text>
          {modifiers ? (
            <Text style={styles.modifiers} {...recordable}>
              {modifiers}
            </Text>
          ) : null}
        </View>
        <Text style={styles.name} {...recordable}>
          {`${price} x ${billProduct?.amount ?? 0}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * Sets both the length of the closed list and the point from which the button appears.
 */
const shownAtFirst = 2;

/** What was ordered. A long list opens on demand. */
export function OrderSummary({ products }: { products: OrderLine[] }) {
  // The list starts closed on each mount. Opening it only adds lines at the end, so the position
  // works as a key and the lines already shown keep theirs.
  const [isExpanded, setIsExpanded] = useState(false);
  // Five products give 3, shown as `(+3)`; two or fewer give zero or less and no button. It is
  // counted from the full list, not from what is visible, so the button stays in place to close
  // the list again.
  const hidden = products.length - shownAtFirst;
  return (
    <View style={styles.block}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('orderDetails.summary')}
      </Text>
      {(isExpanded ? products : products.slice(0, shownAtFirst)).map((product, place) => (
        <OrderProduct key={place} product={product} />
      ))}
      {hidden > 0 && (
        <Button
          viewStyle={styles.more}
          textStyle={styles.moreText}
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          {isExpanded ? t('common.seeLess') : `${t('orderDetails.seeAll')} (+${hidden})`}
        </Button>
      )}
    </View>
  );
}

/**
 * `details` fills the width beside the picture and carries the dividing line, which therefore does
 * not run below the picture. Within it `texts` grows, which pushes the price to the right.
 */
const styles = StyleSheet.create({
  block: { gap: $space.l, paddingHorizontal: $space.edge, paddingBottom: $space.xl },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  row: { flexDirection: 'row', gap: $space.m },
  picture: { width: 72, height: 72 },
  noPicture: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: $radius.medium,
    backgroundColor: $palette.gray1,
  },
  details: {
    flex: 1,
    flexDirection: 'row',
    gap: $space.m,
    paddingBottom: $space.l,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  texts: { flex: 1, gap: $space.xs },
  name: { ...$type.label, color: $palette.textBlack },
  modifiers: { ...$type.small, color: $palette.gray9 },
  more: {
    alignSelf: 'center',
    paddingHorizontal: $space.xl,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  moreText: { color: $palette.textBlack },
});
