import { useState } from 'react';
import { type TextInput } from 'react-native';

/**
 * Lets the keyboard's own key lead from field to field: each field `holds` its name, and `focusNextField` goes to one of
 * them. Where no field has the name, nothing happens.
 */
export function useFocusOrder<Name extends string>() {
  const [order] = useState(() => {
    const inputs: Partial<Record<Name, TextInput | null>> = {};
    return {
      hold: (name: Name) => (input: TextInput | null) => {
        inputs[name] = input;
      },
      focusNextField: (name: Name) => () => inputs[name]?.focus(),
    };
  });
  return order;
}
