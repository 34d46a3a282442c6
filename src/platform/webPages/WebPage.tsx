import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { type WebPageProps } from './types';

/** The library would show its own page, in English. */
const showNothing = () => <View style={StyleSheet.absoluteFill} />;

/** A page of the web inside the app. Its links stay in it. */
export function WebPage({
  name,
  url = '',
  html,
  onLoadStart,
  onLoadEnd,
  onFailure,
  onNavigate,
  ref,
}: WebPageProps) {
  const page = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    reload: () => page.current?.reload(),
    goBack: () => page.current?.goBack(),
  }));
  return (
    <WebView
      ref={page}
      aria-label={name}
      source={html === undefined ? { uri: url || 'about:blank' } : { html }}
      setSupportMultipleWindows={false}
      renderError={showNothing}
      onLoadStart={onLoadStart}
      onLoadEnd={onLoadEnd}
      onError={onFailure}
      onHttpError={onFailure}
      onNavigationStateChange={({ url, canGoBack }) => onNavigate?.({ url, canGoBack })}
    />
  );
}
