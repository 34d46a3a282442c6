import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { ServiceChoiceSheet } from './ServiceChoiceSheet';
import { useHomeProduct } from './useHomeProduct';

/** As large as a poster, on small phones too. */
function Title() {
  const { width, height } = useWindowDimensions();
  const title = useAppParametersStore((state) => state.appParameters?.homeTitle);
  const fontSize = Math.round(Math.min(width * 0.19, height * 0.092));
  return (
    <Text
      // Narrow enough that no line is much longer than the others.
      style={[styles.title, { fontSize, lineHeight: fontSize * 0.94, maxWidth: fontSize * 4.5 }]}
      role="heading"
      {...recordable}
    >
      {(title || t('homeProduct.title')).toUpperCase()}
    </Text>
  );
}

/** What the brand has to say, and a short way to the product that it puts forward. */
export function HomeProduct() {
  const { hasOffer, addProduct, order, isChoosingService, closeChoice } = useHomeProduct();
  return (
    <View style={styles.block}>
      <Title />
      {hasOffer && (
        <Button
          viewStyle={styles.shortcut}
          textStyle={styles.shortcutText}
          iconLeft={<Icon name="burger" color={$palette.red1} />}
          onPress={addProduct}
        >
          {t('common.addProduct')}
        </Button>
      )}
      <ServiceChoiceSheet visible={isChoosingService} onClose={closeChoice} onChoose={order} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: $space.l,
    paddingHorizontal: $space.edge,
  },
  title: { fontFamily: 'bold', textAlign: 'center', color: $palette.white },
  shortcut: {
    paddingHorizontal: $space.xl,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  shortcutText: { color: $palette.red1 },
});
