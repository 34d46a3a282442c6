import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { Sheet } from '@/components/global/Sheet';
import { SheetTitle } from '@/components/global/Sheet/SheetTitle';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';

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
      <SheetTitle>{t('common.customizeHeader')}</SheetTitle>
      <View style={styles.groups}>{children}</View>
      <LongButton centerText="Confirmar" onPress={onClose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  // The rows of answers reach from one edge of the sheet to the other, as they do on the screen.
  groups: { marginHorizontal: -$space.edge, paddingBottom: $space.xl },
});
