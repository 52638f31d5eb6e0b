import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { type AccountDeletionReason, fetchReasons } from '@/services/customers/accountDeletion';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  selectedReason?: AccountDeletionReason;
  setSelectedReason(reason: AccountDeletionReason): void;
  reasons: AccountDeletionReason[];
  setReasons(reasons: AccountDeletionReason[]): void;
}

/** The picker of the deletion reason. It renders nothing until it has reasons to offer. */
export function CustomSelect({ selectedReason, setSelectedReason, reasons, setReasons }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  useLoad(fetchReasons, [], { onSuccess: setReasons });
  const close = () => setIsOpen(false);
  if (!reasons.length) return null;

  return (
    <View style={styles.picker}>
      <Text style={styles.text}>Por favor, informe-nos o motivo da exclusão da sua conta:</Text>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={styles.field}
      >
        <Text numberOfLines={1} style={[styles.text, styles.value]}>
          {selectedReason?.title ?? 'Informe o motivo ...'}
        </Text>
        <Icon set="feather" name="chevron-down" size={20} color={colors.blackGray} />
      </Pressable>
      <Dialog
        visible={isOpen}
        label="Motivo da exclusão"
        onBack={close}
        onPressOutside={close}
        style={styles.list}
      >
        <ScrollView>
          {reasons.map((reason) => (
            <Pressable
              key={reason.id}
              accessibilityRole="button"
              onPress={() => {
                setSelectedReason(reason);
                close();
              }}
              style={[styles.option, reason.id === selectedReason?.id && styles.selected]}
            >
              <Text style={styles.text}>{reason.title}</Text>
            </Pressable>
          ))}
        </ScrollView>
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 8 },
  text: { color: colors.grayTitle, fontSize: fontSizes.fixed.mediumText },
  field: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
  },
  value: { flex: 1 },
  list: { width: '80%', maxWidth: 380, paddingVertical: 8, borderRadius: 8 },
  option: { paddingHorizontal: 16, paddingVertical: 14 },
  selected: { backgroundColor: colors.lightGreen },
});
