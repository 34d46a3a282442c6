/*
 * Shows the groups of coupons under a title, in sections whose cards wrap two to a row.
 * useCategoryList supplies the sections, the loading flag and the handler that opens a group, and
 * the list only lays them out. While loading, placeholders fill the scroll view; afterwards a
 * section without groups is dropped together with its header.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Icon } from '@/components/global/Icon';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CouponCategoryItem } from './CouponCategoryItem';
import { CouponsCategory } from './CouponsCategory';
import { type CouponSection } from './sections';
import { useCategoryList } from './useCategoryList';

/**
 * Receives what is left of a section once the list has taken `data` out of it.
 */
const SectionHeader = ({ title, icon }: Pick<CouponSection, 'title' | 'icon'>) => (
  <View style={styles.header}>
    <View style={styles.icon}>
      <Icon name={icon} size={20} />
    </View>
    <Text style={styles.sectionTitle} role="heading" {...recordable}>
      {title.toUpperCase()}
    </Text>
  </View>
);

/** Everything that saves money: in the app, and in the restaurants. */
export function CouponsCategoryList() {
  const { code } = useCountriesStore(orDefaultCountry);
  const { sections, isLoading, open } = useCategoryList();
  // AR has a title of its own; the other countries share the common one.
  const title = t(code === 'AR' ? 'AR.selectYourCoupons' : 'coupons.selectYourCoupons');
  // The title stands outside the scroll view and so stays put while the sections move. The filter
  // matters for the restaurants' section, which is empty when no groups were fetched; the app's
  // section has its two built-in groups. The icon can be the key because the sections use
  // different ones, 'cart' and 'store'.
  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <Text style={styles.title} role="heading" {...recordable}>
        {title.toUpperCase()}
      </Text>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {isLoading ? (
          <CouponsCategory />
        ) : (
          sections
            .filter(({ data }) => data.length > 0)
            .map(({ data, ...section }) => (
              <View key={section.icon} style={styles.section}>
                <SectionHeader {...section} />
                <View style={styles.cards}>
                  {data.map((category) => (
                    <CouponCategoryItem
                      key={category.id}
                      couponCategoryItem={category}
                      onPress={() => open(category)}
                    />
                  ))}
                </View>
              </View>
            ))
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * The template's scrolling is off because the list brings its own ScrollView, and one vertical
 * scroller inside another would compete for the same gesture.
 */
export const CouponsCategoryListScreen = () => (
  <ScreenTemplate scrollable={false}>
    <CouponsCategoryList />
  </ScreenTemplate>
);

/**
 * In `cards`, space-between pushes a pair to both edges, while a lone last card, such as the third
 * of three, stays on the left.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  title: { ...$type.heading, paddingVertical: $space.xl, textAlign: 'center', color: $palette.textBlack },
  content: { paddingHorizontal: $space.edge, paddingBottom: $space.xl },
  section: { gap: $space.l, paddingBottom: $space.xxl },
  header: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  sectionTitle: { ...$type.subheading, flex: 1, color: $palette.textBlack },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: $space.l },
});
