/*
 * Turns the bytes received so far into a whole percentage and draws it as a bar on a
 * `MessagePage`. The same number sets the width of the bar and what a screen reader is told, so
 * the two agree.
 */
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { MessagePage } from '../../MessagePage';
import { Picture } from '../../Picture';

export interface OtaUpdateProps {
  progress?: { receivedBytes: number; totalBytes: number };
}

/** Shows how much of a new version of the app has arrived. */
export function OtaUpdate({ progress }: OtaUpdateProps) {
  const { receivedBytes = 0, totalBytes = 0 } = progress ?? {};
  // Without a known total the bar stays at 0, as 0 / 0 would give NaN. 512 of 2048 bytes make 25;
  // 999 of 1000 already round up to 100.
  const percentage = totalBytes ? Math.round((receivedBytes / totalBytes) * 100) : 0;
  return (
    <MessagePage
      picture={<Picture name="burgerInTheMaking" />}
      title={t('otaUpdate.waitMoment').toUpperCase()}
      description={t('otaUpdate.description')}
    >
      <View
        style={styles.bar}
        role="progressbar"
        aria-label={t('otaUpdate.waitMoment')}
        aria-valuenow={percentage}
        aria-valuemin={0}
        aria-valuemax={100}
      >
        <View style={[styles.received, { width: `${percentage}%` }]} />
      </View>
    </MessagePage>
  );
}

/**
 * `overflow` cuts the filled part to the round ends of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    width: 192,
    height: 10,
    marginTop: $space.l,
    overflow: 'hidden',
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray2,
  },
  received: { height: '100%', borderRadius: $radius.pill, backgroundColor: $palette.red1 },
});
