import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { isIncomplete } from './checkIfDisabled';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation } from '@/navigation/params';
import type { CustomerRecord } from '@/services/customers/masterData';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { lengths } from '@/theme/sizes';
import { clock } from '@/utils/clock';

/** The customer's contact data, with a warning when it is incomplete. */
export function Recipient({ customer }: { customer: CustomerRecord }) {
  const navigation = useNavigation<AppNavigation>();
  const { firstName, lastName, phone, email } = customer;

  const edit = () =>
    navigation.navigate('user', {
      screen: 'personalData',
      params: {
        isEditing: true,
        timestamp: clock.now(),
        isCart: true,
        back: { name: 'Carrinho', screen: 'carrinho' },
      },
    });

  return (
    <View style={styles.recipient}>
      <View style={styles.heading}>
        <Text family={fonts.bold}>Enviando para</Text>
        <Text onPress={edit} style={styles.link}>
          Editar Dados
        </Text>
      </View>
      <Text style={styles.line}>
        {firstName} {lastName}
      </Text>
      <Text style={styles.line}>{phone}</Text>
      <Text style={styles.line}>{email}</Text>
      {isIncomplete(customer) && (
        <Text style={styles.missing}>
          Dados incompletos ou inválidos: por favor, edite seus dados para continuar.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  recipient: { gap: 4 },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.semibold },
  line: { color: colors.blackGray, lineHeight: lengths[20] },
  missing: { color: colors.feedback.errorText, lineHeight: lengths[20] },
});
