/*
 * Draws one group of coupons as a tappable card of fixed height. With a picture, the card stacks
 * the image, a dark gradient and a caption with an optional round icon; without one it shows a
 * white ticket with brand strips, the name, a perforated line and an invitation to see the
 * coupons. The picture's address alone decides between the two, and the parent decides what a
 * press does.
 */
import { type CouponCategory } from '@crunvo/records';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';

import { BrandStrips } from '@/components/global/BrandStrips';
import { CustomImage } from '@/components/global/CustomImage';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCDNImageBodyUtility } from '@/utils/images';

/**
 * Shared with the loading placeholder, so that the rows keep their height when the real cards take
 * over.
 */
export const cardHeight = 136;
/**
 * Both the diameter of a hole and the height of the row that holds it. Half of it, 10, is the
 * radius that turns the square into a circle, and also the negative margin that pushes about half
 * of the circle past the edge, where the card clips it.
 */
const holeSize = 20;

/** Where one would tear the ticket. */
const Perforation = () => (
  <View style={styles.perforation} aria-hidden>
    <View style={[styles.hole, styles.leftHole]} />
    <View style={styles.dashes} />
    <View style={[styles.hole, styles.rightHole]} />
  </View>
);

/**
 * The upper part takes the height that the perforation and the bottom line leave, so the name
 * stays centred there whether it needs one line or two.
 */
const Ticket = ({ name }: { name: string }) => (
  <View style={styles.ticket}>
    <View style={styles.ticketTop}>
      <BrandStrips />
      <Text style={styles.ticketName} numberOfLines={2} {...recordable}>
        {name.toUpperCase()}
      </Text>
    </View>
    <Perforation />
    <Text style={styles.see} {...recordable}>
      {t('coupons.seeCoupons')}
    </Text>
  </View>
);

interface CouponCategoryItemProps {
  couponCategoryItem: CouponCategory;
  onPress: () => void;
}

/** A group of coupons: its name over its picture, or on a ticket when it has none. */
export function CouponCategoryItem({ couponCategoryItem, onPress }: CouponCategoryItemProps) {
  const { id, name } = couponCategoryItem;
  // The group must carry an `image` object, though the addresses in it may be missing. The icon is
  // requested under `image_file_name`, the picture under the group's own name.
  const { image_url: pictureUrl, icon_url: iconUrl, image_file_name: iconName } = couponCategoryItem.image;
  // Later layers are drawn over earlier ones, so the gradient has to stand between the picture and
  // the caption to darken the one without dimming the other. Picture and gradient are positioned
  // absolutely and take no room, which leaves the caption to be pushed to the bottom by the card's
  // flex-end.
  return (
    <Touchable feedback="shrink" style={styles.card} aria-label={name} onPress={onPress}>
      {pictureUrl ? (
        <>
          <CustomImage
            image={getCDNImageBodyUtility(id, name, pictureUrl)}
            resizeMode="cover"
            customStyle={StyleSheet.absoluteFill}
            placeHolderElement={null}
          />
          <LinearGradient
            colors={[$palette.darkOpacity6, $palette.darkOpacity7]}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.caption}>
            {iconUrl ? (
              <View style={styles.icon}>
                <CustomImage
                  image={getCDNImageBodyUtility(id, iconName ?? '', iconUrl)}
                  customStyle={styles.iconPicture}
                  placeHolderElement={null}
                />
              </View>
            ) : null}
            <Text style={styles.name} numberOfLines={2} {...recordable}>
              {name.toUpperCase()}
            </Text>
          </View>
        </>
      ) : (
        <Ticket name={name} />
      )}
    </Touchable>
  );
}

/**
 * Two cards of 48% fill a row and leave 4% as the gap between them. The card's hidden overflow
 * rounds the corners of the picture and cuts the ticket's holes.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'flex-end',
    width: '48%',
    height: cardHeight,
    borderRadius: $radius.large,
    backgroundColor: $palette.gray10,
    overflow: 'hidden',
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: $space.s, padding: $space.m },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  iconPicture: { width: 20, height: 20 },
  name: { ...$type.label, fontFamily: 'bold', flex: 1, color: $palette.white },
  ticket: {
    flex: 1,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.large,
    backgroundColor: $palette.white,
  },
  ticketTop: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: $space.s, padding: $space.s },
  ticketName: { ...$type.label, fontFamily: 'bold', textAlign: 'center', color: $palette.textBlack },
  perforation: { flexDirection: 'row', alignItems: 'center', height: holeSize },
  dashes: { flex: 1, borderTopWidth: 1, borderStyle: 'dashed', borderColor: $palette.gray3 },
  hole: {
    width: holeSize,
    height: holeSize,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: holeSize / 2,
    backgroundColor: $palette.white,
  },
  leftHole: { marginLeft: -holeSize / 2 },
  rightHole: { marginRight: -holeSize / 2 },
  see: { ...$type.smallLabel, paddingVertical: $space.s, textAlign: 'center', color: $palette.red1 },
});
