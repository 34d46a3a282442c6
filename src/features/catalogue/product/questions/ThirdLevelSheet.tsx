import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { Sheet } from '@/components/global/Sheet';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface ThirdLevelSheetProps extends PropsWithChildren {
  visible: boolean;
  onClose: () => void;
}

/** Holds the questions about one answer. */
export function ThirdLevelSheet({ visible, onClose, children }: ThirdLevelSheetProps) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!visible) return;
    const subscription = Keyboard.addListener('keyboardDidHide', () => close());
    return () => subscription.remove();
  }, [visible]);

  return (
    <Sheet visible={visible} name={t('common.customizeHeader')} onClose={onClose} snapPoints={['72%']}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('common.customizeHeader').toUpperCase()}
      </Text>
      <View style={styles.groups}>{children}</View>
      <LongButton centerText="Confirmar" onPress={onClose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {
    ...$type.subheading,
    paddingBottom: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
    textAlign: 'center',
    color: $palette.textBlack,
  },
  // The rows of answers reach from one edge of the sheet to the other, as they do on the screen.
  groups: { marginHorizontal: -$space.edge, paddingBottom: $space.xl },
});
