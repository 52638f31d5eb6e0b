/*
 * Introduces the exchange with illustrated steps and the campaign's terms, and starts it from a
 * button. Gaining focus resets the flow, and the button starts a new one before moving to the
 * exchange page. Nothing is carried over from an earlier attempt, since the state is reset before
 * the button can be used.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Terms } from './Terms';
import { Button } from '@/components/Shared/Button';
import { Text } from '@/components/Shared/Text';
import { buildSettings } from '@/config/environmentConstants';
import { startFlow } from '@/contexts/SmartExchange/flowOperations';
import { resetFlow } from '@/contexts/SmartExchange/SmartExchangeProvider';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The blocks appear in this order, and the title serves as the React key, so two blocks can't
 * share one. Each image needs its own `require` with a literal path, because the bundler resolves
 * assets at build time and can't follow a computed name. The partner's name is put into the text
 * once, when the module loads.
 */
const BLOCKS = [
  {
    image: require('@/assets/tradeIn/swap-instruction-1.png'),
    title: 'Preencha o questionário',
    text: 'Escolha o aparelho que deseja trocar por descontos na Norv Store. Preencha o questionário sobre as condições de seu aparelho.',
  },
  {
    image: require('@/assets/tradeIn/swap-instruction-2.png'),
    title: 'Envie seu aparelho',
    text: `Separe o aparelho, embale e envie para ser analisado pelo ${buildSettings.TRADE_IN_PARTNER_NAME} sem nenhum custo.`,
  },
  {
    image: require('@/assets/tradeIn/swap-instruction-3.png'),
    title: 'Receba o seu desconto',
    text: 'Após seu aparelho ser analisado, você pode aceitar o valor oferecido em seu produto e receber o código do cupom de desconto para ser usado na Norv Store.',
  },
  {
    image: require('@/assets/tradeIn/swap-instruction-4.png'),
    title: 'Agora é só economizar!',
    text: 'Escolha o produto desejado aqui na Norv Store e aproveite essa economia.',
  },
];

export function ExchangeInstructions({ navigation }: ScreenProps<'smartExchangeInstructions'>) {
  // Runs on each focus, so returning here from a later page also discards the answers given there.
  // `useFocusEffect` runs again when its callback changes. `resetFlow` is an import with a fixed
  // identity, whereas an inline function would reset the flow on each render while the screen has
  // focus.
  useFocusEffect(resetFlow);

  // The order matters: what `startFlow` sets should be in place before the exchange page mounts
  // and reads the flow state.
  function start(): void {
    startFlow();
    navigation.navigate('smartExchangePage');
  }

  // The bar is a sibling of the scroll view, not its last child, so the button stays in reach
  // however long the opened terms are.
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.block}>
          <Text accessibilityRole="header" size={fontSizes.button} style={styles.title}>
            Seu aparelho antigo ajudando você e o meio ambiente!
          </Text>
          <Text size={fontSizes.subtitle} style={styles.text}>
            Gerando desconto para você e reciclagem para a natureza.
          </Text>
        </View>
        {BLOCKS.map(({ image, title, text }) => (
          <View key={title} style={styles.block}>
            <Image aria-hidden source={image} style={styles.image} />
            <Text accessibilityRole="header" size={fontSizes.subtitle} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
        <Terms />
      </ScrollView>
      <View style={styles.bar}>
        <Button Text="Iniciar Troca Inteligente" onPress={start} />
      </View>
    </View>
  );
}

/**
 * The vertical offset of the shadow is negative, so it falls upward onto the scrolled content. The
 * bar has its own white background to separate it from the content area.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { gap: 24, padding: 24 },
  block: { alignItems: 'center', gap: 8 },
  image: { width: 240, height: 150 },
  title: { color: colors.grayTitle, fontFamily: fonts.bold, textAlign: 'center' },
  text: { color: colors.blackGray, textAlign: 'center' },
  bar: {
    paddingVertical: 16,
    paddingHorizontal: 24,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.15)',
  },
});
