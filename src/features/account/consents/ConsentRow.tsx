import { useController } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { CheckBox } from '@/components/global/CheckBox';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** A part of what is agreed to. One that can be pressed leads to a document. */
export interface ConsentPiece {
  text: string;
  isBold?: boolean;
  onPress?: () => void;
}

interface ConsentRowProps {
  /** The field of the form around it. */
  name: string;
  pieces: ConsentPiece[];
  onChange?: () => void;
}

/** Something that the customer agrees to with a tick, with links to the documents that it names. */
export function ConsentRow({ name, pieces, onChange }: ConsentRowProps) {
  const { field, fieldState } = useController({ name });
  return (
    <View style={styles.row}>
      <CheckBox
        mode="SECONDARY"
        active={field.value}
        onPress={(isTicked) => {
          field.onChange(isTicked);
          onChange?.();
        }}
        label={pieces.map(({ text }) => text).join('')}
      />
      <View style={styles.content}>
        <Text style={styles.text} {...recordable}>
          {pieces.map(({ text, isBold, onPress }) => (
            <Text
              key={text}
              style={[(isBold || onPress) && styles.bold, onPress && styles.link]}
              role={onPress && 'link'}
              onPress={onPress}
            >
              {text}
            </Text>
          ))}
        </Text>
        {fieldState.error && (
          <Text style={styles.error} role="alert">
            {fieldState.error.message}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: $space.m },
  content: { flex: 1, gap: $space.xs },
  text: { ...$type.small, color: $palette.textBlack },
  bold: { ...$type.smallLabel },
  link: { textDecorationLine: 'underline' },
  error: { ...$type.small, color: $palette.red2 },
});
