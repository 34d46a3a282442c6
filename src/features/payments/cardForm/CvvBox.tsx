import { TextBox, type TextBoxProps } from '@/components/global/TextBox';
import { t } from '@/i18n';

/** The code that stands on a card. */
export const CvvBox = (props: Omit<TextBoxProps, 'name' | 'type' | 'label'>) => (
  <TextBox
    {...props}
    name="cvv"
    type="password"
    keyBoardType="numeric"
    autoComplete="cc-csc"
    label={t('cardForm.labelCode')}
  />
);
