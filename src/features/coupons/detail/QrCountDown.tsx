import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { useCountdown } from '@/components/global/useCountdown';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** A countdown shows its full time and its end for a second each. */
const secondsAround = 2;

interface QrCountDownProps {
  expiresAt: number;
  onFinish: () => void;
}

/** How long the code is still good. */
export function QrCountDown({ expiresAt, onFinish }: QrCountDownProps) {
  const [durationInput] = useState(() =>
    Math.max(0, Math.round((expiresAt - Date.now()) / 1000) - secondsAround),
  );
  const { timeRemaining } = useCountdown({ durationInput, unit: 'seconds', onFinally: onFinish });
  return (
    <Text style={styles.text} role="timer" {...recordable}>
      {t('coupons.qrCountdown') + timeRemaining}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...$type.small, textAlign: 'center', color: $palette.gray4, fontVariant: ['tabular-nums'] },
});
