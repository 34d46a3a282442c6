import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { useThemeStore } from '@/stores/useThemeStore';
import { $palette } from '@/styles/palette';

import { Button } from '../Button';
import { Picture } from '../Picture';

export interface ServerErrorProps {
  /** Draws again what has failed. */
  resetError?: () => void;
}

/** Stands where a screen could not be drawn, and as a screen of its own. */
export function ServerError({ resetError }: ServerErrorProps) {
  const navigation = useNavigation();
  const { primary } = useThemeStore((state) => state.theme.$palette);
  return (
    <View style={styles.page}>
      <Picture name="pulledPlug" colour={primary} />
      <Button onPress={resetError ?? (() => navigation.navigate('ServerError'))}>{t('retry')}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 60,
    backgroundColor: $palette.white,
  },
});
