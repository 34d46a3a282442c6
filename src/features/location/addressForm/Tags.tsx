/*
 * Shows the names an address can have as a group of radio buttons and writes the choice to a field
 * of the surrounding form. The form holds the only copy of the choice: a tap goes through
 * `field.onChange`, and the new value comes back to mark the tag. Choosing `OTHER` also reveals a
 * text box, bound to the separate field `other`.
 */
import { useController } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconProps } from '@/components/global/Icon';
import { TextBox } from '@/components/global/TextBox';
import { Touchable } from '@/components/global/Touchable';
import { CONSTANTS } from '@/config/constants';
import { t, type TextKey } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

const { HOME, WORK, OTHER } = CONSTANTS.SHIPPING_ADDRESS_REFERENCE;

/**
 * `value` is what the form stores and compares, whatever the language; `text` is only a key,
 * translated at each render.
 */
const tags: { value: string; text: TextKey; icon: IconProps['name'] }[] = [
  { value: HOME, text: 'tags.home', icon: 'home' },
  { value: WORK, text: 'tags.work', icon: 'work' },
  { value: OTHER, text: 'tags.other', icon: 'pin' },
];

export interface TagsProps {
  /** The field of the form around it. */
  name: string;
  disabled: boolean;
}

/** What an address is called: one of two usual names, or the customer's own, which they type. */
export function Tags({ name, disabled }: TagsProps) {
  // No `control` is passed, so the hook takes the form from context, and the component has to be
  // rendered inside a `FormProvider`.
  const { field, fieldState } = useController({ name });
  // The box for the customer's own words exists only while `OTHER` is chosen. The two fields are
  // joined in `rules.ts` when a request is built: `OTHER` with "Abuela" is sent as "Abuela", while
  // `HOME` is sent as it is.
  return (
    <View style={styles.question}>
      <View>
        <Text style={styles.title} role="heading" {...recordable}>
          {t('tags.title').toUpperCase()}
        </Text>
        {fieldState.error && (
          <Text style={styles.error} role="alert" {...recordable}>
            {fieldState.error.message}
          </Text>
        )}
      </View>
      <View style={[styles.tags, disabled && styles.disabled]} role="radiogroup" aria-label={t('tags.title')}>
        {tags.map(({ value, text, icon }) => (
          <Touchable
            key={value}
            feedback="shrink"
            role="radio"
            aria-checked={field.value === value}
            aria-label={t(text)}
            disabled={disabled}
            onPress={() => field.onChange(value)}
            style={[styles.tag, field.value === value && styles.chosen]}
          >
            <Icon name={icon} size={20} color={$palette.black2} />
            <Text style={styles.text} {...recordable}>
              {t(text)}
            </Text>
          </Touchable>
        ))}
      </View>
      {field.value === OTHER && (
        <TextBox name="other" placeholder={t('tags.other')} returnKeyType="next" disabled={disabled} />
      )}
    </View>
  );
}

/**
 * A chosen tag changes only the colour of its border. The width stays 1.5, so choosing does not
 * shift the row.
 */
const styles = StyleSheet.create({
  question: { gap: $space.m },
  title: { ...$type.label, fontFamily: 'bold', color: $palette.textBlack },
  error: { ...$type.caption, color: $palette.primaryColor },
  tags: { flexDirection: 'row', justifyContent: 'space-between', gap: $space.s },
  disabled: { opacity: 0.4 },
  tag: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    minHeight: $touchSize,
    paddingHorizontal: $space.s,
    borderWidth: 1.5,
    borderColor: $palette.gray2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  chosen: { borderColor: $palette.black2 },
  text: { ...$type.smallLabel, color: $palette.textBlack },
});
