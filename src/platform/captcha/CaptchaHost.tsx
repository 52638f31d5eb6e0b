import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { tokenPages } from './tokenPages';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_BASE } = environmentConstants;

/** Holds the unseen pages that prove a person. Stands once, at the app's root. */
export function CaptchaHost() {
  const pages = useSyncExternalStore(tokenPages.subscribe, tokenPages.current);
  return pages.map(({ key, html, answer }) => (
    <View key={key} style={styles.unseen}>
      <WebView
        source={{ html, baseUrl: RECAPTCHA_BASE }}
        onMessage={({ nativeEvent }) => answer(nativeEvent.data)}
      />
    </View>
  ));
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 0, height: 0 } });
