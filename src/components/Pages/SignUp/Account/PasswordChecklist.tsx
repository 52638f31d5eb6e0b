import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { hasLower, hasNumber, hasSpecial, hasUpper } from '@/utils/validators';

const ROWS: [label: string, isMet: (password: string) => boolean][] = [
  ['Pelo menos 8 caracteres', (password) => password.length >= 8],
  ['Pelo menos uma letra minúscula', hasLower],
  ['Pelo menos uma letra maiúscula', hasUpper],
  // Only a recommendation: `validatePassword` accepts a password without a digit.
  ['Pelo menos um número', hasNumber],
  ['Pelo menos um símbolo', hasSpecial],
];

export function PasswordChecklist({ password }: { password: string }) {
  return (
    <View style={styles.box}>
      <Text family={fonts.semibold}>Sua senha deve conter:</Text>
      {ROWS.map(([label, test]) => {
        const isMet = test(password);
        const color = isMet ? colors.greenLime : colors.black;
        return (
          <View key={label} style={styles.row}>
            <View accessible role="img" aria-label={isMet ? 'Atendido' : 'Pendente'}>
              <Icon set="feather" name={isMet ? 'check' : 'x'} size={16} color={color} />
            </View>
            <Text color={color} size={fontSizes.smallText}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 4,
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.grayLightBorder,
    borderRadius: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
