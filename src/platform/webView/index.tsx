import { useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView, type WebViewMessageEvent } from 'react-native-webview';
import { Fallback } from '../Fallback';
import { openAddress } from '../openAddress';
import { isAllowedUrl } from './isAllowedUrl';
import type { WebViewComponent, WebViewProps } from './types';
import { printError } from '@/utils/printError';

// The library hands every URL outside its own list to the system, whatever the scheme. Passing
// everything leaves the decision to `shouldLoad`.
const EVERY_URL = ['*'];

export const WebView = function WebView(props: WebViewProps) {
  const { source, title, allowedOrigins, onMessage, scrollEnabled = true, style } = props;
  const page = useRef<NativeWebView<object>>(null);
  if ('uri' in source && !isAllowedUrl(source.uri, allowedOrigins)) return null;
  const origins =
    'html' in source && source.baseUrl ? [...allowedOrigins, source.baseUrl] : allowedOrigins;

  function shouldLoad({ url, isTopFrame }: { url: string; isTopFrame?: boolean }): boolean {
    if (/^(about:(blank|srcdoc)|data:)/i.test(url) || isAllowedUrl(url, origins)) return true;
    // A page may embed frames of other origins. Their messages are dropped.
    if (isTopFrame === false) return /^(https?|blob):/i.test(url);
    props.onBlockedNavigation?.(url);
    return false;
  }

  // Android hands a new window's URL to the system without asking `shouldLoad`, whatever its scheme.
  // iOS loads it in this view, and asks.
  function openWindow({ nativeEvent: { targetUrl } }: { nativeEvent: { targetUrl: string } }) {
    if (!isAllowedUrl(targetUrl, origins)) return props.onBlockedNavigation?.(targetUrl);
    openAddress(targetUrl).catch((error) => printError('Could not open a link:', error));
  }

  return (
    <View style={style ?? styles.fill}>
      <NativeWebView
        ref={page}
        accessibilityLabel={title}
        source={
          'html' in source
            ? { html: source.html, baseUrl: source.baseUrl }
            : { uri: source.uri, ...(source.referrer && { headers: { Referer: source.referrer } }) }
        }
        originWhitelist={EVERY_URL}
        onShouldStartLoadWithRequest={shouldLoad}
        onOpenWindow={Platform.OS === 'android' ? openWindow : undefined}
        onMessage={
          onMessage &&
          (({ nativeEvent: { url, data } }: WebViewMessageEvent) =>
            isAllowedUrl(url, origins) && onMessage(data))
        }
        // The library's own view shows the technical error in English.
        renderError={() => (
          <Fallback
            text="Não foi possível abrir esta página."
            button="Tentar novamente"
            onPress={() => page.current?.reload()}
          />
        )}
        onLoadEnd={() => props.onLoadEnd?.()}
        injectedJavaScript={props.injectedScript}
        scrollEnabled={scrollEnabled}
        bounces={scrollEnabled}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        style={styles.page}
      />
    </View>
  );
} satisfies WebViewComponent;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // At full opacity Android draws a black box when a parent is rounded or fading.
  page: { backgroundColor: 'transparent', opacity: 0.99 },
});
