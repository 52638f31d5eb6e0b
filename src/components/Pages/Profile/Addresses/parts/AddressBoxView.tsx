import { StyleSheet, View } from 'react-native';
import { TextButton } from '../../shared/ProfileLayout';
import { SensitiveView } from '@/analytics/sessionRecording';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { deleteAddress } from '@/contexts/Login/addresses';
import { SHORT_DURATION, showSnackbar } from '@/platform/snackbar';
import type { AddressRecord } from '@/services/customers/masterData';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

const join = (separator: string, ...parts: unknown[]) => parts.filter(Boolean).join(separator);

export function AddressBoxView({ address, onEdit }: { address: AddressRecord; onEdit(): void }) {
  const { id, addressName, receiverName, street, number, postalCode, city, state } = address;

  const { submit: remove, isSubmitting: isRemoving } = useSubmit(async () => {
    try {
      if (!id) throw new Error('The address has no id');
      await deleteAddress(id);
      showSnackbar({ text: 'Endereço removido com sucesso!', duration: SHORT_DURATION });
    } catch {
      handleRequestError();
    }
  });

  const lines = [
    receiverName && `Destinatário:\n${receiverName}`,
    join(', ', street, number),
    address.complement,
    address.neighborhood,
    `Cep: ${postalCode ?? ''}`,
    join(' / ', city, state),
    address.country,
  ];

  return (
    <SensitiveView role="group" aria-label={addressName || 'Endereço'} style={styles.card}>
      <View style={styles.heading}>
        <Text style={[styles.line, styles.name]}>
          Nome do endereço: <Text family={fonts.bold}>{addressName}</Text>
        </Text>
        <TextButton isDestructive onPress={remove}>
          {isRemoving ? 'Excluindo' : 'Excluir'}
        </TextButton>
      </View>
      <Text style={styles.line}>{join('\n', ...lines)}</Text>
      <View style={styles.footer}>
        <TextButton onPress={onEdit}>Editar endereço</TextButton>
      </View>
    </SensitiveView>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 8,
    marginBottom: 16,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.grayBorder,
    borderRadius: 8,
  },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  name: { flex: 1, color: colors.grayTitle },
  line: { color: colors.blackGray, fontSize: fontSizes.fixed.mediumText, lineHeight: 21 },
  footer: { alignItems: 'flex-start', marginTop: 4 },
});
