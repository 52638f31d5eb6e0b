import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { ModalAppUpdate } from '@/components/Shared/ModalAppUpdate';
import { NoConnection } from '@/components/Shared/NoConnection';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { showDialog } from '@/platform/dialog';

function Failing(): never {
  throw new Error('Thrown by the kit page to show the error boundary');
}

export function NoticesPart() {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isUpdateOpen, setIsUpdateOpen] = useState(false);
  const [isFailing, setIsFailing] = useState(false);
  const closeSheet = () => setIsSheetOpen(false);

  const actions: [label: string, act: () => void][] = [
    ['Snackbar de erro', () => handleRequestError()],
    ['Snackbar de sucesso', () => handleRequestSuccess()],
    ['Diálogo', () => showDialog({ title: 'Você precisa acessar sua conta!' })],
    [
      'Pergunta',
      () =>
        showDialog({
          title: 'Remover o produto?',
          text: 'O produto sai do carrinho e a garantia dele também.',
          buttons: [
            { label: 'Cancelar' },
            { label: 'Remover', onPress: () => handleRequestSuccess('Produto removido.') },
          ],
        }),
    ],
    ['Folha', () => setIsSheetOpen(true)],
    ['Atualização obrigatória', () => setIsUpdateOpen(true)],
    ['Erro numa seção', () => setIsFailing(true)],
  ];

  return (
    <>
      {actions.map(([label, act]) => (
        <NorvButton key={label} height={40} margin="0" font={14} uppercase={false} onPress={act}>
          {label}
        </NorvButton>
      ))}
      <Dialog
        isSheet
        visible={isSheetOpen}
        label="Folha"
        onBack={closeSheet}
        onPressOutside={closeSheet}
        style={styles.sheet}
      >
        <Text>Uma folha que sobe do pé da tela.</Text>
        <NorvButton onPress={() => handleRequestError('Um erro por cima da folha.')}>
          Snackbar
        </NorvButton>
      </Dialog>
      <ModalAppUpdate isOpen={isUpdateOpen} />
      {isFailing && (
        <ErrorBoundary section="Kit">
          <Failing />
        </ErrorBoundary>
      )}
      <View style={styles.noConnection}>
        <NoConnection checkConnection={() => {}} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 24 },
  noConnection: { height: 240 },
});
