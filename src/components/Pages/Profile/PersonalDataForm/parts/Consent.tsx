import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { ProfileValues } from '../profileForm';
import { CheckBox } from '@/components/Shared/CheckBox';
import { Text } from '@/components/Shared/Text';
import {
  type PolicyKey,
  usePoliciesAndTerms,
} from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The marketing opt-in and the links to the policies. */
export function Consent({ navigation }: { navigation: AppNavigation }) {
  const { field } = useController<ProfileValues, 'isLGPDOptIn'>({ name: 'isLGPDOptIn' });
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();
  const link = (key: PolicyKey, label: string) => (
    <Text onPress={() => handlePoliciesAndTermsNavigation(key, navigation)} style={styles.link}>
      {label}
    </Text>
  );

  return (
    <>
      <View style={styles.checkBox}>
        <CheckBox
          value={field.value}
          onChange={() => field.onChange(!field.value)}
          alignItems="flex-start"
          labelStyle={styles.label}
          label="Aceito receber informações por e-mail, sms push, Whatsapp e browser push sobre produtos, benefícios, lançamentos e ofertas promocionais especiais da Norv."
        />
      </View>
      <Text style={styles.terms}>
        Ao criar uma conta, você concorda com a {link('privacy-policy', 'Política de privacidade')}{' '}
        e com os {link('use-terms', 'Termos de Uso da Norv')}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  // Cancels the check box's own left margin.
  checkBox: { marginLeft: -15 },
  label: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
  terms: {
    marginVertical: 20,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.smallText,
    textAlign: 'center',
  },
  link: { color: colors.primaryColorDark, fontFamily: fonts.bold },
});
