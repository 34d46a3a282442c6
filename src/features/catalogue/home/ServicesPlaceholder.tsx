/*
 * Fills the space with two empty blocks at first, and after 4000 milliseconds swaps them for a
 * spinner with an explanation. A single timer, started on mounting, drives the change.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** When a customer begins to wonder. */
const patience = 4000;

/** Stands where the services are going to be. Whoever waits for long learns why. */
export function ServicesPlaceholder() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    // The empty dependency list starts the timer once per mount. Clearing it on unmount keeps it
    // from setting state when the services arrive earlier; mounting again starts the wait from
    // zero.
    const timer = setTimeout(() => setIsLate(true), patience);
    return () => clearTimeout(timer);
  }, []);

  if (!isLate)
    return (
      <Placeholder style={styles.blocks}>
        <PlaceholderBlock height={120} radius={$radius.large} style={styles.block} />
        <PlaceholderBlock height={120} radius={$radius.large} style={styles.block} />
      </Placeholder>
    );
  return (
    <View style={[styles.note, styles.block]} role="status">
      <ActivityIndicator color={$palette.white} />
      <Text style={styles.text} {...recordable}>
        {t('home.slowStart')}
      </Text>
    </View>
  );
}

/**
 * The style block is shared by the empty blocks and the note, so the background stays the same
 * when one replaces the other.
 */
const styles = StyleSheet.create({
  blocks: { flex: 1, flexDirection: 'row', gap: 8 },
  block: { flex: 1, backgroundColor: $palette.darkOpacity5 },
  note: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.m,
    paddingHorizontal: $space.xl,
    borderRadius: $radius.large,
  },
  text: { ...$type.smallLabel, textAlign: 'center', color: $palette.white },
});
