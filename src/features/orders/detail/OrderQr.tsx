/*
 * Shows an order's QR code and, in faint print below, a code that people can read. The text and
 * `isAwaited` decide between three views: a text draws the code, no text while awaited draws a
 * placeholder, and no text otherwise draws an error with a retry button. The QR code holds the
 * text unchanged; only the printed code may be converted first.
 */
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCodeToShowFromSeqId } from '@/utils/orders';

/**
 * Shared by the QR code and its placeholder, so the code arrives in a space that is already its
 * own size.
 */
const side = 224;

/**
 * The picture is faint and positioned absolutely, so it takes no room and the text and button lie
 * over it.
 */
const QrCodeError = ({ onRetry }: { onRetry?: () => void }) => (
  <View style={styles.error}>
    <View style={styles.errorPicture}>
      <Picture name="qrError" width={side} />
    </View>
    <Text style={styles.errorText} {...recordable}>
      {t('orderDetails.qrCodeError').toUpperCase()}
    </Text>
    <Button
      viewStyle={styles.retry}
      iconLeft={<Icon name="refresh" size={20} color={$palette.white} />}
      onPress={onRetry}
    >
      {t('common.tryAgain')}
    </Button>
  </View>
);

export interface OrderQrProps {
  qrCodeText: string | number | undefined;
  /** It is being read: while there is none, nothing has failed yet. */
  isAwaited?: boolean;
  /**
   * Called by the button of the error view, which appears only when there is neither a text nor a
   * pending read.
   */
  onRetryQrCode?: () => void;
}

/** What the restaurant scans before it hands over an order, and what its people can type. */
export function OrderQr({ qrCodeText, isAwaited = false, onRetryQrCode }: OrderQrProps) {
  // Undefined as long as the parameters or their flags are missing, which counts as off: the text
  // is then printed as it stands.
  const isNumberedBySequence = useAppParametersStore(
    ({ appParameters }) => appParameters?.featureFlags?.withVelmorIdForOrderQR,
  );
  // `||` turns undefined, an empty string and the number 0 all into '', so each counts as having
  // no code. A number such as 1234 becomes '1234'.
  const text = String(qrCodeText || '');
  const code = isNumberedBySequence ? getCodeToShowFromSeqId(text) : text;
  return (
    <View style={styles.block}>
      {text || isAwaited ? (
        <>
          <Text style={styles.banner} {...recordable}>
            {t('orderDetails.qrCodeBanner')}
          </Text>
          {text ? (
            <View role="img" aria-label={t('orderDetails.qrCodeBanner')}>
              <QRCode value={text} size={side} />
            </View>
          ) : (
            <Placeholder>
              <PlaceholderBlock width={side} height={side} />
            </Placeholder>
          )}
        </>
      ) : (
        <QrCodeError onRetry={onRetryQrCode} />
      )}
      {code ? (
        <Text style={styles.code} {...recordable}>
          {t('coupons.code', { code })}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The error needs its `minHeight` because the absolute picture behind it adds no height of its
 * own.
 */
const styles = StyleSheet.create({
  block: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: $space.l,
    width: '72%',
    marginVertical: $space.xl,
  },
  banner: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
  code: { ...$type.small, color: $palette.textBlack, opacity: 0.3 },
  error: { alignItems: 'center', justifyContent: 'center', gap: $space.m, minHeight: side },
  errorPicture: { position: 'absolute', opacity: 0.25 },
  errorText: { ...$type.subheading, textAlign: 'center', color: $palette.textBlack },
  retry: { borderRadius: $radius.pill, backgroundColor: $palette.red1 },
});
