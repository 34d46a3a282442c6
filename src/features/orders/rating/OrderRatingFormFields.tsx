/*
 * Turns the fields of a rating form into controls: reasons become checkboxes, free text becomes a
 * comment box. No answers are kept here: the chosen values and the press handler come in as props,
 * and the comment lives in the caller's react-hook-form object. While a form loads, the fields at
 * hand give way to placeholders.
 */
import { type RatingField } from '@crunvo/records';
import { FormProvider, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { TextBox } from '@/components/global/TextBox';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getOptionImageHelper } from './optionIcon';

const OrderRatingFormFieldsPlaceholder = () => (
  <Placeholder style={styles.optionPlaceholder}>
    <PlaceholderBlock width={48} height={48} />
    <PlaceholderBlock width={48} height={16} />
  </Placeholder>
);

const OrderRatingFormTextboxPlaceholder = () => (
  <Placeholder style={styles.textPlaceholder}>
    <PlaceholderBlock width="40%" height={16} />
    <PlaceholderBlock height={56} />
  </Placeholder>
);

/**
 * Passed on unchanged to each field with options, so two such fields show one shared selection.
 */
interface OptionsProps {
  /**
   * Holds the values, not the displayed texts; an option counts as chosen on exact equality.
   */
  selectedOptions: string[];
  /**
   * Reports the tapped value only; the caller decides whether it is added or taken out.
   */
  onOptionPress: (value: string) => void;
  /**
   * While this is true, the fields may still be those of the form before.
   */
  isLoading: boolean;
  /**
   * Blocks the options and the comment box alike, so the answers can't change while they are being
   * sent.
   */
  isDisabled: boolean;
}

/** The reasons to choose from. */
function OrderRatingFormOptions({
  label,
  options,
  selectedOptions,
  onOptionPress,
  isLoading,
  isDisabled,
}: OptionsProps & { label: string; options: { text: string; value: string }[] }) {
  // How many options will come isn't known yet, so three placeholders stand in for any number.
  if (isLoading)
    return (
      <View style={styles.placeholders}>
        {[0, 1, 2].map((index) => (
          <OrderRatingFormFieldsPlaceholder key={index} />
        ))}
      </View>
    );
  return (
    <View style={styles.field}>
      <Text style={styles.label} {...recordable}>
        {label}
      </Text>
      <View style={styles.options}>
        {options.map(({ text, value }) => {
          // Worked out from the caller's list on each render, so the checkbox can't differ from
          // the answers that will be sent.
          const isSelected = selectedOptions.includes(value);
          return (
            <Touchable
              key={value}
              feedback="none"
              role="checkbox"
              aria-checked={isSelected}
              disabled={isDisabled}
              style={styles.option}
              onPress={() => onOptionPress(value)}
            >
              <View style={[styles.disc, isSelected && styles.selectedDisc]}>
                <Icon
                  name={getOptionImageHelper(value)}
                  size={32}
                  color={isSelected ? $palette.white : $palette.textBlack}
                />
              </View>
              <Text style={styles.optionText} {...recordable}>
                {text}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

interface OrderRatingFormFieldsProps extends OptionsProps {
  fields: RatingField[];
  /**
   * The text box below is bound by the name "comment", which must stay equal to this key for the
   * text to reach the answers.
   */
  commentFormMethods: UseFormReturn<{ comment: string }>;
}

/** What a rating asks for beside its stars. */
export const OrderRatingFormFields = ({
  fields,
  commentFormMethods,
  ...optionsProps
}: OrderRatingFormFieldsProps) =>
  fields.map(({ label, placeholder, type }, position) => {
    // With the position as key, a field of the same kind in the same place stays mounted when
    // another form arrives. A field without options leaves its label above an empty row.
    if (type.tag === 'Option')
      return (
        <OrderRatingFormOptions
          key={position}
          label={label}
          options={type.attributes.options ?? []}
          {...optionsProps}
        />
      );
    // Other kinds of field draw nothing, in step with getFormDataHelper, which gives them no
    // answer.
    if (type.tag !== 'TextArea') return null;
    // Comes after the check of the tag, so that kinds which draw nothing get no placeholder
    // either.
    if (optionsProps.isLoading) return <OrderRatingFormTextboxPlaceholder key={position} />;
    // Each text area is bound to the same name, so several of them would edit one comment.
    return (
      <FormProvider key={position} {...commentFormMethods}>
        <TextBox
          name="comment"
          type="text"
          label={label}
          placeholder={placeholder}
          multiline
          numberOfLines={2}
          returnKeyType="done"
          disabled={optionsProps.isDisabled}
          labelStyle={styles.commentLabel}
          textBoxStyle={styles.commentBox}
        />
      </FormProvider>
    );
  });

const styles = StyleSheet.create({
  field: { gap: $space.l },
  label: { ...$type.label, color: $palette.textBlack },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: $space.l },
  option: { alignItems: 'center', gap: $space.s, width: 88 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray2,
  },
  selectedDisc: { backgroundColor: $palette.red1 },
  optionText: { ...$type.caption, textAlign: 'center', color: $palette.textBlack },
  commentLabel: { ...$type.small, marginTop: $space.xxl },
  commentBox: { minHeight: 64 },
  placeholders: { flexDirection: 'row', justifyContent: 'space-between' },
  optionPlaceholder: { alignItems: 'center', gap: $space.s, maxWidth: 88, margin: $space.l },
  textPlaceholder: { gap: $space.s, marginVertical: $space.l },
});
