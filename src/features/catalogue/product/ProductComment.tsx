/*
 * Draws the comment's text box under its label. It keeps no text itself: the value comes from the
 * caller, and each change goes back through onChange.
 */
import { StyleSheet, TextInput } from 'react-native';

import { entryStyle, Field } from '@/components/global/TextBox/Field';
import { t } from '@/i18n';
import { $palette } from '@/styles/palette';

interface ProductCommentProps {
  /** What goes to the kitchen as it stands. */
  comment: string;
  /**
   * Gets the whole text, not the difference; unless the caller stores it, the box returns to the
   * old value.
   */
  onChange: (comment: string) => void;
  /**
   * Reaches both the field and the input, where it stops the typing.
   */
  disabled: boolean;
}

/** What the customer wants the kitchen to know. */
export const ProductComment = ({ comment, onChange, disabled }: ProductCommentProps) => (
  <Field label={t('common.comment')} isDisabled={disabled}>
    <TextInput
      multiline
      numberOfLines={4}
      value={comment}
      onChangeText={onChange}
      editable={!disabled}
      aria-label={t('common.comment')}
      placeholder={t('common.commentPlaceholder')}
      placeholderTextColor={$palette.gray4}
      style={[entryStyle, styles.entry]}
    />
  </Field>
);

const styles = StyleSheet.create({ entry: { height: 68, textAlignVertical: 'top' } });
