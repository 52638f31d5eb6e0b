import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageFrame } from './PageFrame';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';

/** A page of the web inside the app. Only safe connections are shown. */
export function WebViePage({ route }: ScreenProps<'webview'>) {
  const { bottom } = useSafeAreaInsets();
  const { url = '' } = route.params ?? {};
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      {/^https:\/\//i.test(url) ? (
        <PageFrame url={url} />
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
