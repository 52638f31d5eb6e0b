/*
 * Lets each kind of notice be opened from a button: snackbars, dialogs, a sheet, the update modal
 * and a caught render error. Snackbars and simple dialogs are started by a function call and need
 * no state here. The others are components in this tree, each shown through its own flag. The
 * no-connection notice is always on the page, in a box of fixed height.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Action, Actions } from './Actions';
import { NorvButton } from '@/components/Shared';
import { Dialog } from '@/components/Shared/Dialog';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { ModalAppUpdate } from '@/components/Shared/ModalAppUpdate';
import { NoConnection } from '@/components/Shared/NoConnection';
import { Text } from '@/components/Shared/Text';
import { ConfirmSubmitDialog } from '@/contexts/AgeVerification/dialogs/ConfirmSubmitDialog';
import { showDialog } from '@/platform/dialog';

/**
 * Throws while rendering, because a React error boundary catches errors of rendering and not those
 * of event handlers. That is why the button sets `isFailing` and doesn't throw by itself.
 */
function Failing(): never {
  throw new Error('Thrown by the style guide to show the error boundary');
}

export function NoticesPart() {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isSummaryOpen, setIsSummaryOpen] = useState(false);
  // No handler here sets this flag or `isFailing` back to false, so once opened, the update modal
  // and the failed section keep their state until this component unmounts.
  const [isUpdateOpen, setIsUpdateOpen] = useState(false);
  const [isFailing, setIsFailing] = useState(false);
  const closeSheet = () => setIsSheetOpen(false);
  // Serves both answers of the summary dialog: confirming and reviewing just close it, and nothing
  // is sent.
  const closeSummary = () => setIsSummaryOpen(false);

  // Each entry pairs a button's label with its handler. The array is rebuilt on every render,
  // which costs little and keeps the handlers next to the setters they use.
  const actions: Action[] = [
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
    ['Diálogo com resumo', () => setIsSummaryOpen(true)],
    ['Folha', () => setIsSheetOpen(true)],
    ['Atualização obrigatória', () => setIsUpdateOpen(true)],
    ['Erro numa seção', () => setIsFailing(true)],
  ];

  // The sheet holds a button that raises an error snackbar, to show how a message appears while a
  // sheet is open. `closeSheet` answers both the back action and a press outside.
  return (
    <>
      <Actions actions={actions} />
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
      <ConfirmSubmitDialog
        visible={isSummaryOpen}
        document="123.456.789-09"
        birthDate="01/02/1990"
        onConfirm={closeSummary}
        onReview={closeSummary}
      />
      <ModalAppUpdate isOpen={isUpdateOpen} />
      {isFailing && (
        <ErrorBoundary section="StyleGuide">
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
