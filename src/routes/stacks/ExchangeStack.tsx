/*
 * Builds the stack of exchange screens, whose headers are titled "Troca Inteligente" except where
 * a screen needs its own. The header helper turns a title into options that draw it in a box able
 * to hold a long text. The selection page computes its title from the route, and the success page
 * has no header, so it offers no back button there.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Dimensions, StyleSheet, View } from 'react-native';
import { navigationOptionsStyle } from '../headerPresets';
import { withBack } from '../routeHeaders';
import { screen, Stack } from '../stack';
import { HeaderTextCenter } from '@/components/Shop/Header/HeaderTextCenter';

export function ExchangeStack() {
  const titled = header('Troca Inteligente');
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('smartExchangeInstructions', withBack, titled)}
      {screen('smartExchangePage', withBack, titled)}
      {screen('selectionPage', withBack, ({ route }) =>
        header(route.params?.title || 'Selecionar'),
      )}
      {screen('conditionsPage', withBack, titled)}
      {screen('photosPage', withBack, titled)}
      {screen('personalDataPage', withBack, titled)}
      {screen('successPage', { headerShown: false })}
    </Stack>
  );
}

/**
 * Called while ExchangeStack renders, when the constants below it already have their values.
 */
const header = (title: string): StackNavigationOptions => ({
  headerTitle: () => <HeaderTextCenterExchange>{title}</HeaderTextCenterExchange>,
  headerRight: () => <View style={styles.spacer} />,
});

/** A title that can be a whole question: it shrinks and takes up to two lines. */
const HeaderTextCenterExchange = ({ children }: { children: string }) => (
  <View style={styles.title}>
    <HeaderTextCenter numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.7}>
      {children}
    </HeaderTextCenter>
  </View>
);

/**
 * The window width is read once, when the module loads: 412 gives a title of at most 300.
 */
const styles = StyleSheet.create({
  title: { flex: 1, maxWidth: Dimensions.get('window').width - 112 },
  spacer: { width: 40 },
});
