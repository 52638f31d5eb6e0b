import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TextButton } from './ProfileLayout';
import { SensitiveView } from '@/analytics/sessionRecording';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { InputForm } from '@/components/Shared/InputForm';
import { handleRequestError } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import { useLogin } from '@/contexts/Login/loginSession';
import { checkPassword, keepCredentials, LoginRefused } from '@/contexts/Login/passwordLogin';
import type { AppNavigation } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { onCustomerLeft, sameCustomer } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { object, string } from '@/utils/schema';
import { useSubmit } from '@/stores/useSubmit';

interface Props {
  isOpen: boolean;
  setIsOpen(isOpen: boolean): void;
  /** Called when the password was right, just before the dialog closes. */
  setModalResponse(isConfirmed: true): void;
  navigation: AppNavigation;
  /** Its parameters are passed on to the password recovery. */
  route?: { params?: object };
}

const TITLE = 'Favor inserir sua senha para editar.';
const resolver = yupResolver(object({ password: string().required('Senha é obrigatória.') }));

/** Asks the logged-in customer for the password. The session itself is not replaced. */
export function ModalPasswordCheck(props: Props) {
  const { isOpen, setIsOpen, navigation, route } = props;
  const { control, error, submit, isSubmitting } = usePasswordCheck(props);
  const close = () => setIsOpen(false);

  function recoverPassword() {
    close();
    const { routes, index } = navigation.getState();
    const back = resolveLoginStackOriginBack(navigation);
    const params = { ...route?.params, backTo: routes[index]?.name, back };
    navigation.navigate('loginStack', { screen: 'recoverpassword', params });
  }

  return (
    <Dialog visible={isOpen} label={TITLE} onBack={close} style={styles.card}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <CloseButton onPress={close} style={styles.close} />
        <SensitiveView style={styles.content}>
          <Text accessibilityRole="header" style={styles.title}>
            {TITLE}
          </Text>
          <InputForm
            control={control}
            name="password"
            label="Senha"
            error={error}
            hasError={Boolean(error)}
            smallMargin
            messageGap={2}
            isPassword
            autoComplete="current-password"
            returnKeyType="send"
            onSubmitEditing={submit}
          />
          <NorvButton
            variant="action"
            margin={[16, 0, 0]}
            accessibilityLabel="Enviar"
            isBusy={isSubmitting}
            onPress={submit}
          >
            {isSubmitting ? null : 'Enviar'}
          </NorvButton>
          <View style={styles.link}>
            <TextButton onPress={recoverPassword}>Não sei a minha senha</TextButton>
          </View>
        </SensitiveView>
      </ScrollView>
    </Dialog>
  );
}

function usePasswordCheck(props: Props) {
  const email = useLogin(({ userData, userLogin }) => (userData && userData.email) || userLogin);
  const form = useForm({ defaultValues: { password: '' }, resolver });
  const { control, formState, handleSubmit, reset } = form;
  const host = useRef(props);
  useEffect(() => {
    host.current = props;
  });

  // The host screen stays mounted after a logout.
  useEffect(() => onCustomerLeft(() => host.current.setIsOpen(false)), []);

  const { submit, isSubmitting } = useSubmit(async ({ password }: { password: string }) => {
    const isSameCustomer = sameCustomer();
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    try {
      const { authStatus } = await checkPassword({ email, password });
      if (authStatus !== 'Success' || !isSameCustomer()) return;
      await keepCredentials({ email, password });
      reset();
      // The customer may have closed the dialog during the request.
      if (host.current.isOpen) host.current.setModalResponse(true);
      host.current.setIsOpen(false);
    } catch (error) {
      const message = error instanceof LoginRefused && error.message;
      handleRequestError(message || 'Erro ao validar conta!');
    }
  });

  const error = formState.errors.password?.message;
  return { control, error, isSubmitting, submit: () => void handleSubmit(submit)() };
}

const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 420 },
  close: { alignSelf: 'flex-end' },
  content: { paddingHorizontal: 24, paddingBottom: 32 },
  title: {
    marginBottom: 16,
    color: colors.tundora,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  link: { alignItems: 'center', marginTop: 24 },
});
