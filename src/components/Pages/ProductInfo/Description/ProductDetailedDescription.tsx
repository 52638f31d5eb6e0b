import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { descriptionSource } from './descriptionSource';
import { Loader } from '@/components/Shared/Loader';
import { environmentConstants } from '@/config/environmentConstants';
import type { ScreenProps } from '@/navigation/params';
import { WebView } from '@/platform/webView';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';

const ANY_ORIGIN = ['https://*', 'http://*'];

/** The description's scripts run, but the web view gives them no access to the app or its storage. */
export function ProductDetailedDescription({ route }: ScreenProps<'ProductDetailedDescription'>) {
  const { hasFrame, source } = descriptionSource(route.params.product);
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => clock.after(hasFrame ? 700 : 500, () => setIsLoading(false)), [hasFrame]);
  if (isLoading) return <Loader />;
  return (
    <View style={styles.page}>
      <WebView
        title="Descrição do produto"
        // Video players refuse requests without a referrer.
        source={source.uri ? { uri: source.uri, referrer: environmentConstants.VTEX_URL } : source}
        allowedOrigins={ANY_ORIGIN}
        style={styles.frame}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  frame: { flex: 1, marginHorizontal: -4, marginTop: -5 },
});
