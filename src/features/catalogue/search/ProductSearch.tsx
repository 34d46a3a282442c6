/*
 * Draws the search bar: a magnifier, a text field and a way to cancel. The field keeps its text to
 * itself until the magnifier or the keyboard's search key hands it to onPressSearch. Whoever uses
 * the bar keeps the text that was last searched.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface ProductSearchProps {
  /**
   * Gets the text just as it was typed, without trimming, and an empty one too.
   */
  onPressSearch: (text: string) => void;
  onPressCancel: () => void;
}

/** Takes what the customer looks for. Nothing is searched while they type. */
export function ProductSearch({ onPressSearch, onPressCancel }: ProductSearchProps) {
  // Kept here and not in the parent, so a keystroke redraws the bar and leaves the results below
  // alone.
  const [text, setText] = useState('');
  return (
    <SafeAreaView edges={['top']} style={styles.bar}>
      <View style={styles.field}>
        <Touchable drawnSize={20} onPress={() => onPressSearch(text)} aria-label={t('spoken.search')}>
          <Icon name="search" size={20} color={$palette.gray9} />
        </Touchable>
        <TextInput
          style={styles.input}
          value={text}
          onChangeText={setText}
          placeholder={t('common.searchPlaceholder')}
          placeholderTextColor={$palette.gray4}
          aria-label={t('common.searchPlaceholder')}
          autoFocus
          returnKeyType="search"
          onSubmitEditing={() => onPressSearch(text)}
        />
      </View>
      <Touchable drawnSize={$type.label.lineHeight} onPress={onPressCancel}>
        <Text style={styles.cancel}>{t('common.cancel')}</Text>
      </Touchable>
    </SafeAreaView>
  );
}

/**
 * The input fills the height of the field, so a tap anywhere from its top to its bottom edge
 * reaches it.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    padding: $space.l,
    backgroundColor: $palette.white,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    height: $touchSize,
    paddingHorizontal: $space.l,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  input: { ...$type.body, flex: 1, height: '100%', color: $palette.textBlack },
  cancel: { ...$type.label, color: $palette.textBlack },
});
