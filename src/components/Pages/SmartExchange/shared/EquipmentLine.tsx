/*
 * Shows the chosen equipment in one line, built from the stored answers.
 */
import { Text } from '@/components/Shared/Text';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export function EquipmentLine() {
  // The equipment type is left out because the text below already starts with "Notebook"; the
  // answers "Dell" and "i5" give "Notebook - Dell - i5".
  const details = useSmartExchange((state) => state.specAnswers)
    .filter(({ parametro }) => parametro !== 'Tipo de Equipo')
    .map(({ valor }) => valor);
  return (
    <Text color={colors.grayTitle}>
      <Text family={fonts.bold}>Seu equipamento: </Text>
      Notebook - {details.join(' - ')}
    </Text>
  );
}
