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

/** In the title's letters, each takes less than half of its height. */
const getLongestWord = (title: string) => Math.max(...title.split(/\s+/).map(({ length }) => length)) / 2;

/** As large as a poster, on small phones too, and never so large that a word breaks. */
function getTitleStyle(title: string, { width, height }: { width: number; height: number }) {
  const longestWord = getLongestWord(title);
  const room = width - 2 * $space.edge;
  const fontSize = Math.floor(Math.min(width * 0.19, height * 0.092, room / longestWord));
  // Narrow enough that no line is much longer than the others.
  return { fontSize, lineHeight: fontSize * 0.94, maxWidth: fontSize * Math.max(4.5, longestWord) };
}

function Title() {
  const screen = useWindowDimensions();
  const remoteTitle = useAppParametersStore((state) => state.appParameters?.homeTitle);
  const title = (remoteTitle || t('homeProduct.title')).toUpperCase();
  return (
    <Text
      style={[styles.title, getTitleStyle(title, screen)]}
      role="heading"
      // It fills the width already: a phone's large text would break its words.
      maxFontSizeMultiplier={1}
      {...recordable}
    >
      {title}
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
