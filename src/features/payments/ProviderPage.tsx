/*
 * Shows the web page of a payment provider and keeps two flags beside it: one lays a cover over
 * the page while it loads, the other puts a message and a reload button below it after a failure.
 * The page's own events raise both flags. The button lowers the failure flag and then asks the
 * page, through its ref, to load again.
 */
import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/global/Button';
import { LoadingCover } from '@/components/global/LoadingCover';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { WebPage, type WebPageHandle, type WebPageProps } from '@/platform/webPages';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface ProviderPageProps extends Pick<WebPageProps, 'name' | 'url' | 'html' | 'onNavigate'> {
  /** For a screen that also moves within the page. */
  page?: RefObject<WebPageHandle | null>;
}

/** The page of a bank or card provider. One that hasn't come can be asked for again. */
export function ProviderPage({ page: givenPage, ...webPage }: ProviderPageProps) {
  const ownPage = useRef<WebPageHandle>(null);
  // A ref from the caller replaces our own, so the reload button and the caller steer the same
  // page.
  const page = givenPage ?? ownPage;
  const { bottom } = useSafeAreaInsets();
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const reload = () => {
    // No event of the page lowers this flag. Without this line the message would stay below a page
    // that has come at the second try.
    setHasFailed(false);
    setIsLoading(true);
    page.current?.reload();
  };
  return (
    <View style={[styles.whole, { paddingBottom: bottom }]}>
      <View style={styles.whole}>
        <WebPage
          {...webPage}
          ref={page}
          onLoadStart={() => setIsLoading(true)}
          onLoadEnd={() => setIsLoading(false)}
          onFailure={() => setHasFailed(true)}
        />
        {isLoading && <LoadingCover />}
      </View>
      {hasFailed && (
        <View style={styles.failure}>
          <Text style={styles.message} role="alert" {...recordable}>
            {t('errors.generic')}
          </Text>
          <Button onPress={reload}>{t('common.reload')}</Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1, backgroundColor: $palette.white },
  failure: { gap: $space.m, padding: $space.edge },
  message: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
});
