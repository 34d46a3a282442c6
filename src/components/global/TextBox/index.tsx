import { type ReactNode, type Ref, useState } from 'react';
import { type RegisterOptions } from 'react-hook-form';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';

import { t } from '@/i18n';
import { $palette } from '@/styles/palette';

import { CustomIcon } from '../CustomIcon';
import { Icon } from '../Icon';
import { Spinner } from '../Spinner';
import { Touchable } from '../Touchable';
import { entryStyle, Field, fillLines } from './Field';
import { useEntry } from './useEntry';

type EntryProps = Pick<
  TextInputProps,
  | 'autoComplete'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'maxLength'
  | 'multiline'
  | 'numberOfLines'
  | 'returnKeyType'
  | 'blurOnSubmit'
  | 'onSubmitEditing'
  | 'onFocus'
  | 'testID'
>;

export interface TextBoxProps extends EntryProps {
  /** The field of the form around it. */
  name?: string;
  rules?: RegisterOptions;
  defaultValue?: string;
  /** "password", "email", "code" and "number" have a keyboard and manners of their own. */
  type?: string;
  label?: string;
  optionalLabel?: boolean;
  keyBoardType?: TextInputProps['keyboardType'];
  /** What the field holds after a change: `(previousValue, newText) => value`. */
  formatter?: (previousValue: string, newText: string) => string;
  icon?: ReactNode;
  showLoader?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  textBoxStyle?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
  /** The entry itself, so that a form can move on to its next field. */
  ref?: Ref<TextInput>;
}

const keyboards: Record<string, TextInputProps['keyboardType']> = {
  email: 'email-address',
  number: 'numeric',
};

const exactTypes = ['email', 'password', 'code'];

/** What a phone would make of an address, a password or a code is wrong, and it would remember the words. */
const exactEntry: TextInputProps = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false };
const writtenEntry: TextInputProps = { autoCapitalize: 'sentences', autoCorrect: true };

const Eye = ({ isHidden, onPress }: { isHidden: boolean; onPress: () => void }) => (
  <Touchable
    drawnSize={24}
    onPress={onPress}
    aria-label={t(isHidden ? 'spoken.showPassword' : 'spoken.hidePassword')}
  >
    <Icon name={isHidden ? 'eyeClosed' : 'eye'} color={isHidden ? $palette.black1 : $palette.primaryColor} />
  </Touchable>
);

function BoundTextBox({
  name,
  rules,
  defaultValue,
  type = 'text',
  label,
  optionalLabel = false,
  keyBoardType = keyboards[type] ?? 'default',
  formatter,
  icon,
  showLoader = false,
  disabled = false,
  numberOfLines = 1,
  placeholderTextColor = $palette.gray4,
  onFocus,
  style,
  labelStyle,
  textBoxStyle,
  errorTextStyle,
  ref,
  ...entry
}: TextBoxProps & { name: string }) {
  const { field, state, focus } = useEntry({ name, rules, defaultValue, onFocus, ref });
  const [isHidden, setIsHidden] = useState(type === 'password');

  return (
    <Field
      label={label}
      isOptional={optionalLabel}
      {...state}
      isDisabled={disabled}
      style={style}
      labelStyle={labelStyle}
      boxStyle={textBoxStyle}
      errorStyle={errorTextStyle}
      after={
        <>
          {icon && <CustomIcon icon={icon} />}
          {type === 'password' && <Eye isHidden={isHidden} onPress={() => setIsHidden(!isHidden)} />}
          {showLoader && <Spinner />}
        </>
      }
    >
      <TextInput
        {...entry}
        {...focus}
        aria-label={label ?? entry.placeholder}
        value={String(field.value ?? '')}
        onChangeText={(text) => field.onChange(formatter ? formatter(field.value ?? '', text) : text)}
        editable={!disabled}
        keyboardType={keyBoardType}
        {...(exactTypes.includes(type) ? exactEntry : writtenEntry)}
        secureTextEntry={isHidden}
        // An iPhone would else offer to keep what is hidden as a password.
        textContentType={entry.autoComplete ? undefined : isHidden ? 'oneTimeCode' : 'none'}
        numberOfLines={numberOfLines}
        placeholderTextColor={placeholderTextColor}
        style={[entryStyle, entry.multiline && fillLines(numberOfLines)]}
      />
    </Field>
  );
}

/** A text entry of the form around it. Without a field to belong to, there is nothing to draw. */
export const TextBox = ({ name, ...props }: TextBoxProps) =>
  name ? <BoundTextBox {...props} name={name} /> : null;
