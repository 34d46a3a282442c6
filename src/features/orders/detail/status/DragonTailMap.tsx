/*
 * Embeds a tracking page and covers it while it loads or after it failed. The three callbacks of
 * the web page work together through a shared ref: the start of a load clears the mark of failure,
 * a failure sets it, and the end of the load turns it into the visible state and tells the parent.
 * While the state is failed, a clock keeps reloading; the button does the same by hand.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { LoadingCover } from '@/components/global/LoadingCover';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { WebPage, type WebPageHandle } from '@/platform/webPages';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * Lies over the web page instead of replacing it. The page stays mounted beneath, so there is
 * still a handle to reload.
 */
const Failure = ({ onReload }: { onReload: () => void }) => (
  <View style={[styles.cover, styles.failure]}>
    <View style={styles.picture}>
      <Picture name="emptyMap" width={420} />
    </View>
    <View style={styles.message}>
      <Icon name="pin" size={48} color={$palette.red1} />
      <Text style={styles.text} {...recordable}>
        {t('orderDetails.errorLoadingMap').toUpperCase()}
      </Text>
      <Button viewStyle={styles.reload} onPress={onReload}>
        {t('common.reload')}
      </Button>
    </View>
  </View>
);

/** In milliseconds: an outage of the tracking service ends without a touch. */
const untilNextTry = 10_000;

interface DragonTailMapProps {
  dragonTailUrl: string;
  /** Told after each attempt whether there is a page to see. */
  onAnswer: (isShown: boolean) => void;
}

/** The courier on their way, on the page of the tracking service. */
export function DragonTailMap({ dragonTailUrl, onAnswer }: DragonTailMapProps) {
  const page = useRef<WebPageHandle>(null);
  // A ref and not state: onLoadEnd must read what onFailure has just written, without waiting for
  // another drawing. This relies on a failure being reported before the end of its load.
  const isFailing = useRef(false);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  useEffect(() => {
    // The clock runs only in the failed state. An attempt that fails again sets the same state, so
    // the clock goes on and the failure stays in view without flicker; one that succeeds changes
    // the state, and the cleanup stops the clock.
    if (state !== 'failed') return;
    const clock = setInterval(() => page.current?.reload(), untilNextTry);
    return () => clearInterval(clock);
  }, [state]);

  return (
    <View style={styles.box}>
      <WebPage
        ref={page}
        name={t('orderDetails.weAreDelivering')}
        url={dragonTailUrl}
        onLoadStart={() => {
          isFailing.current = false;
        }}
        onFailure={() => {
          isFailing.current = true;
        }}
        onLoadEnd={() => {
          // For example: start clears the mark, a failure sets it, and the end gives failed and
          // answers false. Ten seconds later the clock reloads; without a failure this time, the
          // end gives shown and answers true.
          setState(isFailing.current ? 'failed' : 'shown');
          onAnswer(!isFailing.current);
        }}
      />
      {state === 'loading' && <LoadingCover />}
      {state === 'failed' && (
        <Failure
          onReload={() => {
            // Set before reloading, so the loading cover replaces the failure at once. Leaving the
            // failed state also stops the clock, and a new failure begins a full wait again.
            setState('loading');
            page.current?.reload();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, backgroundColor: $palette.white },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: $palette.white },
  failure: {
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: $radius.large,
    borderBottomRightRadius: $radius.large,
    overflow: 'hidden',
    backgroundColor: $palette.gray1,
  },
  picture: { position: 'absolute', opacity: 0.3 },
  message: { alignItems: 'center', gap: $space.l, width: '60%' },
  text: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  reload: { paddingHorizontal: $space.xl, borderRadius: $radius.pill, backgroundColor: $palette.red1 },
});
