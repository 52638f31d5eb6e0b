/*
 * Confirms that the order was sent and shows its operation number, or an empty text when the route
 * has no parameters. Leaving the page discards the exchange's state, whether through the button or
 * by going back.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Shared/Button';
import { Text } from '@/components/Shared/Text';
import { resetFlow } from '@/contexts/SmartExchange/SmartExchangeProvider';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The effect returns resetFlow without calling it, so React runs it as the cleanup when the page
 * unmounts and not when it opens.
 */
export function SuccessPage({ navigation, route }: ScreenProps<'successPage'>) {
  // The back key returns to the completed form, which could send the same order again.
  useEffect(() => resetFlow, []);

  function handleGoHome(): void {
    // The unmount can call resetFlow once more after this, so it has to tolerate repeated calls.
    resetFlow();
    // Replaces the route history with the instructions page alone, so going back from the home
    // page can't lead to the sent form or to this confirmation. It has to come before navigate,
    // which would otherwise add to the old history.
    navigation.reset({ index: 0, routes: [{ name: 'smartExchangeInstructions' }] });
    navigation.navigate('homepage', { screen: 'home' });
  }

  return (
    <View style={styles.page}>
      <Text
        accessibilityRole="header"
        aria-level={1}
        family={fonts.bold}
        size={fontSizes.title}
        style={styles.text}
      >
        Seu pedido foi enviado com sucesso!
      </Text>
      <View>
        <Text size={fontSizes.subtitle} style={styles.text}>
          O número da operação é
        </Text>
        <Text selectable style={styles.number}>
          {route.params?.operationNumber ?? ''}
        </Text>
      </View>
      <Text size={fontSizes.subtitle} style={styles.text}>
        Em breve entraremos em contato por email
      </Text>
      <Button Text="Voltar para a ziva" onPress={handleGoHome} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 28, padding: 24, backgroundColor: colors.white },
  text: { color: colors.grayTitle, textAlign: 'center' },
  number: {
    color: colors.greenLime,
    fontFamily: fonts.bold,
    fontSize: fontSizes.display,
    textAlign: 'center',
  },
});
