/*
 * Shows the text for a failed read, announced as an alert, with a button to try again. It doesn't
 * read anything itself: the caller's onRetry does.
 */
import { StyleSheet, Text } from 'react-native';

import { Button } from '@/components/global/Button';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';

import { NoteBox } from './NoteBox';

interface ReadFailureProps {
  /**
   * Unknown on purpose of type: PaymentNote also comes here while a read is merely paused, when
   * there need not be an error.
   */
  error: unknown;
  onRetry: () => void;
}

/** Stands in a list's place while nobody can say what is in it. */
export const ReadFailure = ({ error, onRetry }: ReadFailureProps) => (
  <NoteBox>
    <Text style={styles.text} role="alert" {...recordable}>
      {getFailureText(error)}
    </Text>
    <Button viewStyle={styles.retry} onPress={onRetry}>
      {t('common.tryAgain')}
    </Button>
  </NoteBox>
);

const styles = StyleSheet.create({
  text: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
  retry: { borderRadius: $radius.pill, backgroundColor: $palette.black2 },
});
