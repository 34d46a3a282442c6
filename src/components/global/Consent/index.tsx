import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CheckBox } from '../CheckBox';
import { TextLink } from '../TextLink';

/** A part of what is agreed to. One that can be pressed leads to a document. */
export interface ConsentPiece {
  text: string;
  isBold?: boolean;
  onPress?: () => void;
}

export interface ConsentProps {
  isGiven: boolean;
  onChange: (isGiven: boolean) => void;
  pieces: ConsentPiece[];
  error?: string;
}

/** Something that the customer agrees to with a tick, with links to the documents that it names. */
export const Consent = ({ isGiven, onChange, pieces, error }: ConsentProps) => (
  <View style={styles.row}>
    <CheckBox
      mode="SECONDARY"
      active={isGiven}
      onPress={onChange}
      label={pieces.map(({ text }) => text).join('')}
    />
    <View style={styles.content}>
      {/* The words around the links tick the box, too. */}
      <Text style={styles.text} onPress={() => onChange(!isGiven)} {...recordable}>
        {pieces.map(({ text, isBold, onPress }) =>
          onPress ? (
            <TextLink key={text} style={styles.bold} onPress={onPress}>
              {text}
            </TextLink>
          ) : (
            <Text key={text} style={isBold && styles.bold}>
              {text}
            </Text>
          ),
        )}
      </Text>
      {error && (
        <Text style={styles.error} role="alert">
          {error}
        </Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: $space.m },
  content: { flex: 1, gap: $space.xs },
  text: { ...$type.small, color: $palette.textBlack },
  bold: { ...$type.smallLabel },
  error: { ...$type.small, color: $palette.red2 },
});
