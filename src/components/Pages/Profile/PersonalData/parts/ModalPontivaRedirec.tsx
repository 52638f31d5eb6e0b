import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomSelect } from './CustomSelect';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { customerRecordId } from '@/contexts/Login/customerRecord';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { type AccountDeletionReason, deleteAccount } from '@/services/customers/accountDeletion';
import { biometricSettings } from '@/services/session/biometricSettings';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { userTokenStore } from '@/services/session/userTokenStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isOpen: boolean;
  setModalRedirecOpen(isOpen: boolean): void;
}

const TITLE = 'Exclusão da conta';
const SUCCESS = 'Sua conta foi removida com sucesso!';

/** The account deletion dialog. Closing its success view in any way logs the customer out. */
export function ModalPontivaRedirec({ isOpen, setModalRedirecOpen }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const userData = useLogin((session) => session.userData);
  const [isDeleted, setIsDeleted] = useState(false);
  const [reasons, setReasons] = useState<AccountDeletionReason[]>([]);
  const [selectedReason, setSelectedReason] = useState<AccountDeletionReason>();
  useEffect(() => onCustomerLeft(() => setModalRedirecOpen(false)), [setModalRedirecOpen]);

  const { submit: deleteDocuments, isSubmitting } = useSubmit(async () => {
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    try {
      // The session has no id for a record without a name.
      await deleteAccount({ ...(userData || {}), id: await customerRecordId() }, selectedReason);
    } catch {
      return handleRequestError('Erro ao excluir conta');
    }
    setIsDeleted(true);
    // A restart before the logout must not restore the session of the deleted account.
    await Promise.allSettled([userTokenStore.removeToken(), biometricSettings.turnOffByLogout()]);
  });

  const { submit: handleSuccessOk } = useSubmit(async () => {
    setModalRedirecOpen(false);
    // Leave first: after the logout, the focused screen would open the login.
    navigation.navigate('home', { screen: 'initial' });
    await handleLogout();
  });

  // A browser's back button leaves the screen, and hides the dialog with it.
  const isFocused = useIsFocused();
  const logOut = useEffectEvent(handleSuccessOk);
  useEffect(() => {
    if (isDeleted && !isFocused) void logOut();
  }, [isDeleted, isFocused]);

  function close() {
    if (isDeleted) void handleSuccessOk();
    // The dialog stays open until the outcome is known.
    else if (!isSubmitting) setModalRedirecOpen(false);
  }

  return (
    <Dialog visible={isOpen} label={TITLE} onBack={close} style={styles.card}>
      <View style={styles.header}>
        {!isDeleted && (
          <Text accessibilityRole="header" style={styles.title}>
            {TITLE}
          </Text>
        )}
        <CloseButton onPress={close} style={styles.close} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {isDeleted ? (
          <>
            <ReadAloud text={SUCCESS} style={styles.success}>
              <Icon set="community" name="check-circle" size={100} color={colors.primaryColor} />
              <Text style={[styles.title, styles.centered]}>{SUCCESS}</Text>
            </ReadAloud>
            <NorvButton variant="action" onPress={close}>
              OK
            </NorvButton>
          </>
        ) : (
          <>
            <CustomSelect {...{ selectedReason, setSelectedReason, reasons, setReasons }} />
            <Warning />
            <NorvButton variant="action" isBusy={isSubmitting} onPress={deleteDocuments}>
              Continuar
            </NorvButton>
            <NorvButton
              variant="action"
              isPrimary={false}
              textColor={colors.primaryColorDark}
              onPress={close}
            >
              Cancelar
            </NorvButton>
          </>
        )}
      </ScrollView>
    </Dialog>
  );
}

const Warning = () => (
  <View style={styles.warning}>
    <Text style={[styles.text, styles.centered]}>
      Ao clicar em <Text family={fonts.bold}>CONTINUAR</Text>
      {', não será mais\n possível logar no aplicativo com esses dados.'}
    </Text>
    <Text style={[styles.text, styles.centered]}>
      {'Tem certeza que deseja excluir a sua conta\n do aplicativo?'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 420 },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: 4, paddingLeft: 16 },
  close: { marginLeft: 'auto' },
  title: { color: colors.tundora, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  content: { gap: 16, padding: 16, paddingTop: 8 },
  success: { alignItems: 'center', gap: 16, marginBottom: 16 },
  warning: {
    gap: 12,
    paddingHorizontal: 6,
    paddingVertical: 16,
    borderWidth: 1,
    borderColor: colors.tango,
    borderRadius: 8,
    backgroundColor: colors.feedback.alertIconBackground,
  },
  text: { color: colors.grayTitle, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
  centered: { textAlign: 'center' },
});
