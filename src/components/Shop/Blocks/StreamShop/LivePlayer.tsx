import type { ReactNode } from 'react';
import { Pressable, StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { handlePlayerMessage, leaveForCart, type Live } from './liveMessages';
import { PLAYER_SCRIPT } from './livePages';
import { CART_URL, LIVE_ORIGINS } from './liveUrls';
import { Icon } from '@/components/Shared/Icon';
import { Overlay } from '@/components/Shared/Overlay';
import { WebView } from '@/platform/webView';
import { colors } from '@/theme/colors';

interface Props {
  /** The player is closed without it. */
  url?: string;
  live: Live;
  /** Dialogs that open over the player. */
  children: ReactNode;
}

export const LivePlayer = ({ url, live, children }: Props) => (
  <Overlay
    visible={!!url}
    label="Vídeo"
    animationType="slide"
    onBack={live.closePlayer}
    style={styles.screen}
  >
    <StatusBar barStyle="light-content" />
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Fechar"
      onPress={live.closePlayer}
      style={styles.close}
    >
      <Icon set="feather" name="x" color={colors.white} />
    </Pressable>
    <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
      {!!url && (
        <WebView
          returnFocus
          title="Reprodutor de vídeo"
          source={{ uri: url }}
          allowedOrigins={LIVE_ORIGINS}
          injectedScript={PLAYER_SCRIPT}
          onMessage={(text) => handlePlayerMessage(text, live)}
          onBlockedNavigation={(target) => CART_URL.test(target) && leaveForCart(live)}
        />
      )}
    </SafeAreaView>
    {children}
  </Overlay>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkColor },
  close: {
    position: 'absolute',
    top: 80,
    right: 20,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.modal.backdrop,
  },
});
