import { type Ref, useState } from 'react';
import { type RegisterOptions, useController } from 'react-hook-form';
import { type TextInput, type TextInputProps } from 'react-native';

interface EntryOptions extends Pick<TextInputProps, 'onFocus'> {
  name: string;
  rules?: RegisterOptions;
  defaultValue?: string;
  ref?: Ref<TextInput>;
}

/** The form moves to the first entry that is wrong, and the screen from one entry to the next. */
const joinRefs =
  (...refs: (Ref<TextInput> | undefined)[]) =>
  (entry: TextInput | null) => {
    for (const ref of refs) {
      if (typeof ref === 'function') ref(entry);
      else if (ref) ref.current = entry;
    }
  };

/** Ties an entry to the form around it. `state` is for the `Field`, `focus` for the `TextInput` in it. */
export function useEntry({ name, rules, defaultValue, onFocus, ref }: EntryOptions) {
  const { field, fieldState } = useController({ name, rules, defaultValue });
  const [isFocused, setIsFocused] = useState(false);
  const focus: Pick<TextInputProps, 'onFocus' | 'onBlur'> & { ref: Ref<TextInput> } = {
    ref: joinRefs(field.ref, ref),
    onFocus: (event) => {
      setIsFocused(true);
      onFocus?.(event);
    },
    onBlur: () => {
      setIsFocused(false);
      field.onBlur();
    },
  };
  return { field, state: { error: fieldState.error?.message, isFocused }, focus };
}
