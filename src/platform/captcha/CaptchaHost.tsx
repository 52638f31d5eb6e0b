import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '../webView';
import { tokenPages } from './tokenPages';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_BASE } = environmentConstants;
const SERVICE_ORIGINS = ['https://www.google.com'];

/** Renders the hidden pages that fetch captcha tokens. Mount it once, at the app's root. */
export function CaptchaHost() {
  const pages = useSyncExternalStore(tokenPages.subscribe, tokenPages.current);
  return pages.map(({ key, html, answer }) => (
    <View key={key} aria-hidden style={styles.hidden}>
      <WebView
        title="captcha"
        // The service checks the page's origin against the site key, so it cannot be sandboxed.
        source={{ html, baseUrl: RECAPTCHA_BASE, shareAppOrigin: true }}
        allowedOrigins={SERVICE_ORIGINS}
        onMessage={answer}
      />
    </View>
  ));
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0 } });
