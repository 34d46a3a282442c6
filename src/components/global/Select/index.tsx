import { useEffect, useState } from 'react';
import { type FieldValues, type RegisterOptions, useController, type UseFormTrigger } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { type SelectOption } from '@/utils/documents';

import { Icon } from '../Icon';
import { RadioButton } from '../RadioButton';
import { Sheet } from '../Sheet';
import { Field } from '../TextBox/Field';
import { Touchable } from '../Touchable';

export interface SelectProps<Values extends FieldValues = FieldValues> {
  /** At least one. */
  items: SelectOption[];
  name: string;
  rules?: RegisterOptions;
  defaultValue?: string;
  label?: string;
  disabled?: boolean;
  /** With both, another field is checked again after a choice: a document's number after its type. */
  trigger?: UseFormTrigger<Values>;
  triggerNameField?: Parameters<UseFormTrigger<Values>>[0];
  testID?: string;
}

/** The height of the sheet for so many rows, in percent of the screen. */
export const getSnapPointHelper = (items: SelectOption[]) => `${items.length * 10 + 5}%`;

/** A field whose value is chosen from a list, which opens from below. It starts on the first item. */
export function Select<Values extends FieldValues = FieldValues>({
  items,
  name,
  rules,
  defaultValue = items[0]?.value,
  label,
  disabled = false,
  trigger,
  triggerNameField,
  testID,
}: SelectProps<Values>) {
  const { field } = useController({ name, rules, defaultValue });
  const [isOpen, setIsOpen] = useState(false);
  const { onChange, value } = field;
  const chosen = items.find((item) => item.value === value);

  useEffect(() => {
    // Written also when it is there already: only then does the form check it.
    onChange(value || defaultValue);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- later values are the customer's or the form's own
  }, []);

  const choose = (item: SelectOption) => {
    onChange(item.value);
    setIsOpen(false);
    if (trigger && triggerNameField) void trigger(triggerNameField);
  };

  return (
    <>
      <Touchable
        role="combobox"
        aria-label={[label, chosen?.label].filter(Boolean).join(': ')}
        aria-expanded={isOpen}
        disabled={disabled}
        testID={testID}
        onPress={() => setIsOpen(true)}
      >
        <Field label={label} isDisabled={disabled} after={<Icon name="down" size={20} />}>
          <Text style={styles.value} numberOfLines={1}>
            {chosen?.label}
          </Text>
        </Field>
      </Touchable>
      <Sheet
        visible={isOpen}
        name={label ?? ''}
        onClose={() => setIsOpen(false)}
        snapPoints={[getSnapPointHelper(items)]}
      >
        <Text style={styles.title} role="heading">
          {label}
        </Text>
        <View role="radiogroup" aria-label={label}>
          {items.map((item) => (
            <Touchable
              key={item.value}
              role="radio"
              aria-checked={item === chosen}
              onPress={() => choose(item)}
              style={styles.row}
            >
              <RadioButton
                isSelected={item === chosen}
                customStyle={styles.radio}
                customInnerStyle={styles.radio}
              />
              <Text style={styles.item}>{item.label}</Text>
            </Touchable>
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  value: { ...$type.body, flex: 1, color: $palette.textBlack },
  title: { ...$type.heading, marginBottom: $space.s, color: $palette.textBlack },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  radio: { width: 20, height: 20, borderRadius: 10 },
  item: { ...$type.body, flexShrink: 1, color: $palette.textBlack },
});
