/*
 * Turns the error codes of a question into alert texts, filling in the limits from that question's
 * data.
 */
import { type QuestionGroup } from '@crunvo/products';
import { StyleSheet, Text } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { errorCode } from './groups';

type Limits = Partial<QuestionGroup['data']>;

/**
 * Codes other than `max` and `min` give `undefined` and so draw nothing. A missing limit is worded
 * as 0.
 */
const describeError = (code: number, { max = 0, min = 0 }: Limits): string | undefined => {
  if (code === errorCode.max) return t('errors.max', { max });
  return code === errorCode.min ? t('errors.min', { min }) : undefined;
};

/** What is wrong with the choices in one question. */
export const ProductQuestionErrors = ({
  errors = [],
  ...limits
}: Limits & Partial<Pick<QuestionGroup, 'errors'>>) =>
  errors.map(({ code }, position) => {
    // The position serves as key because the code alone need not be unique within the list.
    const text = describeError(code, limits);
    return (
      text && (
        <Text key={position} style={styles.error} role="alert" {...recordable}>
          {text}
        </Text>
      )
    );
  });

const styles = StyleSheet.create({ error: { ...$type.captionLabel, color: $palette.red1 } });
