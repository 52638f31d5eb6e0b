import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { usePalette } from '../usePalette';
import { ChoiceField } from './ChoiceField';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const SUBJECTS = [
  'Norv Club',
  'Cadastro',
  'Cancelamento',
  'Entrega/Rastreio',
  'Garantia',
  'Nota Fiscal',
  'Pedido',
  'Suporte Técnico',
  'Troca',
];

export function SubjectField({
  value,
  onChange,
}: {
  value: string;
  onChange(value: string): void;
}) {
  const { background, text } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  const closePicker = () => setIsOpen(false);

  function choose(subject: string): void {
    onChange(subject);
    closePicker();
  }

  return (
    <>
      <ChoiceField
        label="Assunto*"
        value={value || 'Selecione um assunto'}
        isChosen={Boolean(value)}
        onPress={() => setIsOpen(true)}
      />
      <Dialog
        isSheet
        visible={isOpen}
        label="Escolha um assunto"
        onBack={closePicker}
        onPressOutside={closePicker}
        backdropColor={background.modalOverlay}
        style={[styles.sheet, { backgroundColor: background.modalContent }]}
      >
        <Text accessibilityRole="header" color={text.title} style={styles.title}>
          Escolha um assunto
        </Text>
        <ScrollView style={styles.list}>
          {SUBJECTS.map((subject) => (
            <Pressable
              key={subject}
              role="button"
              onPress={() => choose(subject)}
              style={styles.row}
            >
              <Text
                color={text.primary}
                size={fontSizes.fixed.subtitle}
                family={subject === value ? fonts.bold : undefined}
              >
                {subject}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </Dialog>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: 650 },
  title: {
    padding: 20,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  list: { maxHeight: 570 },
  row: { paddingHorizontal: 20, paddingVertical: 15, borderTopWidth: 1, borderColor: colors.alto },
});
