/*
 * Shows the page of a bank and, when the screen is gone, tells onLeave whether the customer came
 * back by the end address. The page's navigations pass through follow, which notes in two refs
 * whether the page has a history and whether that address was reached. The header's button and the
 * phone's back button share goBack, which reads the first ref.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useBackButton } from '@/components/global/useBackButton';
import { useWhenGone } from '@/components/global/useWhenGone';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type WebPageHandle, type WebPageProps } from '@/platform/webPages';

import { ProviderPage } from '../ProviderPage';

/** Where banks send their customers when they are done. */
const end = '/notification';

/** The page of a bank. The way back leads through its pages first, then out of it. */
export function PseWebViewScreen() {
  const navigation = useNavigation();
  const { url, onLeave } = useRouteParams('PseWebView');
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  const hasReturned = useRef(false);
  useWhenGone(() => onLeave(hasReturned.current));

  const goBack = useCallback(() => {
    if (canGoBack.current) page.current?.goBack();
    else if (navigation.isFocused()) navigation.goBack();
  }, [navigation]);
  useBackButton(true, goBack);
  useLayoutEffect(() => {
    navigation.setOptions({ header: buildHeader({ onPressLeftButton: goBack }) });
  }, [navigation, goBack]);

  const follow: WebPageProps['onNavigate'] = (place) => {
    canGoBack.current = place.canGoBack;
    if (!place.url.includes(end)) return;
    hasReturned.current = true;
    // The page may report another address while this screen is closing. Without the check of
    // focus, a second goBack would also close the screen below.
    if (navigation.isFocused()) navigation.goBack();
  };
  return (
    <ScreenTemplate scrollable={false}>
      <ProviderPage page={page} name={t('checkout.paymentMethods.pse')} url={url} onNavigate={follow} />
    </ScreenTemplate>
  );
}
