/*
 * Draws a page with a picture, a heading, a text and a button that navigates to `CategoriesHome`.
 * The country's code picks the text, and the component keeps no state of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** Leads whoever has nothing in their cart to the menu. */
export function EmptyShoppingCart() {
  const navigation = useNavigation();
  // Only the code 'AR' has a description of its own; with 'EC', for example, the common one is
  // shown.
  const { code } = useCountriesStore(orDefaultCountry);
  return (
    <View style={styles.page}>
      <Picture name="emptyCart" width={220} />
      <Text style={styles.title} role="heading" {...recordable}>
        {t('shoppingCart.emptyCart').toUpperCase()}
      </Text>
      <Text style={styles.description} {...recordable}>
        {t(code === 'AR' ? 'AR.emptyCartDescription' : 'shoppingCart.emptyCartDescription')}
      </Text>
      <Button onPress={() => navigation.navigate('CategoriesHome')} viewStyle={styles.button}>
        {t('shoppingCart.emptyCartButton')}
      </Button>
    </View>
  );
}

/**
 * `flexGrow` makes the page take the free height of its parent; without it `justifyContent` would
 * have no spare room in which to centre the content.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: $space.m, padding: $space.xl },
  title: { ...$type.title, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, textAlign: 'center', color: $palette.gray9 },
  button: {
    marginTop: $space.m,
    paddingHorizontal: $space.xxl,
    borderRadius: $radius.pill,
    backgroundColor: $palette.black2,
  },
});
