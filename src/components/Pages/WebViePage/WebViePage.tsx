import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { openLink } from '@/components/Shared/openLink';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { WebView } from '@/platform/webView';

const ANY_HTTPS = ['https://*'];

/** Shows an HTTPS page inside the app. */
export function WebViePage({ route }: ScreenProps<'webview'>) {
  const { bottom } = useSafeAreaInsets();
  const { url = '' } = route.params ?? {};
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      {/^https:\/\//i.test(url) ? (
        <WebView
          title="Página"
          source={{ uri: url }}
          allowedOrigins={ANY_HTTPS}
          onBlockedNavigation={openLink}
        />
      ) : (
        <Text style={styles.message}>Esta página não está disponível.</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  message: { margin: 24, textAlign: 'center' },
});
