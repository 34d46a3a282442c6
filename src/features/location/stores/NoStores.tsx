/*
 * Shows an empty state with two ways on: another address, or a new request through the callback of
 * the parent. It holds no state of its own and doesn't know why the list is empty, so its text has
 * to fit a failed request as well as an empty answer.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { CustomIcon } from '@/components/global/CustomIcon';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export interface NoStoresProps {
  /**
   * ChooseStore passes the refetch of its query. While that runs with no rows to show, ChooseStore
   * swaps this component for the placeholder, so the button needs no busy state here.
   */
  onRetry: () => void;
}

/** No restaurant serves the customer, or none could be found: they can look elsewhere, or ask again. */
export function NoStores({ onRetry }: NoStoresProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <CustomIcon icon={<Picture name="emptyMap" width={150} />} />
      <Text style={styles.title} role="heading" {...recordable}>
        {t('stores.noStoresAvailable').toUpperCase()}
      </Text>
      <Text style={styles.text} {...recordable}>
        {t('stores.noStoresAvailableDescription')}
      </Text>
      <Button
        viewStyle={[styles.button, styles.dark]}
        // Where that screen is open already, it turns into the choice of an address.
        onPress={() => navigation.navigate('ChangeCatalogueAndAddress', { comingFrom: 'Home' })}
      >
        {t('stores.changeLocation')}
      </Button>
      <Button viewStyle={[styles.button, styles.outlined]} textStyle={styles.outlinedText} onPress={onRetry}>
        {t('common.tryAgain')}
      </Button>
    </View>
  );
}

/**
 * Both buttons share the shape in button and get their look from the style after it in the array,
 * where later entries win. The height is a minimum, so larger text can stretch them.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: $space.m },
  title: { ...$type.title, maxWidth: 264, textAlign: 'center', color: $palette.textBlack },
  text: { ...$type.body, maxWidth: 300, marginBottom: $space.m, textAlign: 'center', color: $palette.gray4 },
  button: { width: '100%', minHeight: 54, borderRadius: $radius.pill },
  dark: { backgroundColor: $palette.black2 },
  outlined: { borderWidth: 1, borderColor: $palette.gray5, backgroundColor: $palette.white },
  outlinedText: { color: $palette.textBlack },
});
