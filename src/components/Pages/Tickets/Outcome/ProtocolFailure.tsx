/*
 * Tells the customer that opening a ticket failed, or that its outcome could not be confirmed, and
 * leads back to the previous screen. The two cases need different advice: after a plain failure
 * the customer can simply try again, but after an unknown outcome the ticket may exist, and a
 * blind repetition could create a second one.
 */
import { View } from 'react-native';
import { outcomeStyles as styles } from './outcomeStyles';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function ProtocolFailure({ navigation, route }: ScreenProps<'ProtocolFailure'>) {
  // Missing params count as a plain failure. The button checks the focus, so a second tap during
  // the transition does not go back twice.
  const isUnknown = route.params?.isUnknown;
  return (
    <View style={styles.page}>
      <View role="alert" style={styles.message}>
        <Icon set="community" name="alert-circle-outline" size={64} color={colors.punch} />
        <Text color={colors.grayTitle} style={styles.title}>
          {`Não foi possível ${isUnknown ? 'confirmar' : 'concluir'} a \n abertura do protocolo`}
        </Text>
        <Text
          color={colors.cartPayment.paymentInformation.text}
          family={fonts.bold}
          size={fontSizes.fixed.mediumText}
          style={styles.advice}
        >
          {isUnknown
            ? 'Confira seus protocolos antes de tentar novamente'
            : 'Por favor, tente novamente'}
        </Text>
      </View>
      <NorvButton
        variant="action"
        isPrimary={false}
        height={45}
        margin={[60, 0, 0]}
        textColor={colors.protocols.button.primary}
        onPress={() => navigation.isFocused() && navigation.goBack()}
      >
        Voltar
      </NorvButton>
    </View>
  );
}
