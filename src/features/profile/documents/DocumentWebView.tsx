/*
 * Shows a web address inside the app, in a PDF viewer or a web page depending on the address. The
 * viewer reports back through two callbacks, and these drive a state that goes from loading to
 * either shown or failed. Failure replaces the viewer with a message, so trying again mounts a new
 * one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingCover } from '@/components/global/LoadingCover';
import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useWhenGone } from '@/components/global/useWhenGone';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { PdfDocument, WebPage } from '@/platform/webPages';
import { $palette } from '@/styles/palette';

/** Some documents are served without their ending, as "/pdf/4711". */
const isPdf = (url: string) => /.pdf/i.test(url);

/** A page of the web, or a document, inside the app. */
export function DocumentWebView() {
  const { url = '', headerTitle = '', onUnmount } = useRouteParams('DocumentWebView');
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  useWhenGone(() => onUnmount?.());

  if (state === 'failed')
    return (
      <MessagePage
        picture={<Picture name="pulledPlug" />}
        title={t('errors.generic').toUpperCase()}
        actions={[{ look: 'main', text: t('common.tryAgain'), onPress: () => setState('loading') }]}
      />
    );
  const progress = {
    // A page that has failed has also ended to load.
    onLoadEnd: () => setState((current) => (current === 'loading' ? 'shown' : current)),
    // Only a failure during loading counts; one reported after the page is shown leaves it on the
    // screen. The updater reads the current state, as both callbacks can come before the next
    // render.
    onFailure: () => setState((current) => (current === 'loading' ? 'failed' : current)),
  };
  // The cover is added beside the viewer instead of replacing it, because the viewer must be
  // mounted in order to load.
  return (
    <View style={styles.page}>
      {isPdf(url) ? (
        <PdfDocument url={url} {...progress} />
      ) : (
        <WebPage name={headerTitle} url={url} {...progress} />
      )}
      {state === 'loading' && <LoadingCover />}
    </View>
  );
}

export const DocumentWebViewScreen = () => (
  <ScreenTemplate scrollable={false}>
    <DocumentWebView />
  </ScreenTemplate>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: $palette.white } });
