/*
 * Asks for the customer's birthday and saves it to the club. Typed text passes through
 * formatBirthday on each change, and the button and the keyboard's submit key run the same
 * handler. That handler validates, saves, closes the dialog and then has the caller's data fetched
 * again.
 */
import { StyleSheet } from 'react-native';
import { DialogText, DialogTitle, TextButton } from '../shared/ClubDialog';
import { useMemberEmail } from '../shared/useClubLogin';
import { formatBirthday, isValidBirthday } from './birthday';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { saveCustomerBirthday } from '@/services/club/norvClub';
import { useCustomerState } from '@/stores/useCustomerState';
import { colors } from '@/theme/colors';
import { useSubmit } from '@/stores/useSubmit';

interface Props {
  handleCloseModal(): void;
  refetch(): Promise<unknown>;
}

export function BirthdayModal({ handleCloseModal, refetch }: Props) {
  const email = useMemberEmail();
  const [date, setDate] = useCustomerState('');

  // The order matters: the dialog closes only after a successful save, and the success message
  // waits for refetch, so the fresh data is requested before the customer reads it.
  const { submit: handleRegisterBirthDate, isSubmitting } = useSubmit(async () => {
    // An invalid date ends here with a message, before any request is sent. The dialog stays open
    // with the typed text.
    if (!isValidBirthday(date)) return handleRequestError('Insira uma data válida');
    try {
      await saveCustomerBirthday({ email, date });
    } catch {
      // Returning keeps the dialog open after a failed save, so the customer can submit again.
      return handleRequestError('Ocorreu um erro ao salvar a data de aniversário');
    }
    handleCloseModal();
    await refetch();
    handleRequestSuccess('Salvo com sucesso!');
  });

  return (
    <>
      <DialogTitle>Qual o dia do seu aniversário?</DialogTitle>
      <DialogText>Precisamos saber o seu aniversário para te presentear</DialogText>
      <NorvInput
        label="Data de nascimento"
        hint="dd/mm/aaaa"
        smallMargin
        autoFocus
        keyboardType="numeric"
        inputValue={date}
        onChange={(text) => setDate(formatBirthday(text))}
        onSubmitEditing={() => void handleRegisterBirthDate()}
        rightComponent={
          <Icon set="community" name="calendar-blank" color={colors.gray} style={styles.icon} />
        }
      />
      <NorvButton
        variant="action"
        accessibilityLabel="Cadastrar"
        isBusy={isSubmitting}
        onPress={handleRegisterBirthDate}
      >
        {!isSubmitting && 'Cadastrar'}
      </NorvButton>
      <TextButton onPress={handleCloseModal}>Cancelar</TextButton>
    </>
  );
}

/**
 * Without pointerEvents none, the icon laid over the input would catch taps meant for the field.
 */
const styles = StyleSheet.create({
  icon: { position: 'absolute', top: 17, right: 12, pointerEvents: 'none' },
});
