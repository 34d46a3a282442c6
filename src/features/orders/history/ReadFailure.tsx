import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';

interface ReadFailureProps {
  error: unknown;
  onRetry: () => void;
}

/** Stands in a list's place while nobody can say what is in it. */
export const ReadFailure = ({ error, onRetry }: ReadFailureProps) => (
  <View style={styles.box}>
    <Text style={styles.text} role="alert" {...recordable}>
      {getFailureText(error)}
    </Text>
    <Button viewStyle={styles.retry} onPress={onRetry}>
      {t('common.tryAgain')}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: $space.m,
    padding: $space.l,
    borderRadius: $radius.large,
    backgroundColor: $palette.gray1,
  },
  text: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
  retry: { borderRadius: $radius.pill, backgroundColor: $palette.black2 },
});
