/*
 * Asks for the account's e-mail, requests a recovery for it and moves on to the screen that sets
 * the new password. Both the button and the keyboard's send key go through `send`, which validates
 * the form before `submit` runs. A refusal is shown as an error and leaves the customer here.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { startRecovery } from './startRecovery';
import { Icon } from '@/components/Shared/Icon';
import { InputForm } from '@/components/Shared/InputForm';
import { handleRequestError } from '@/components/Shared/messages';
import { EMAIL_INPUT, StepButton, StepPage } from '@/components/Shop/Login/StepPage';
import type { ScreenProps } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { keyboard } from '@/platform/keyboard';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { useForm } from '@/stores/useForm';
import { colors } from '@/theme/colors';
import { object, string } from '@/utils/schema';
import { useSubmit } from '@/stores/useSubmit';

const rules = object({
  email: string().required('E-mail é obrigatório.').email('E-mail inválido.'),
});

/** The first step of the password recovery: the account's e-mail. */
export function RecoverPassword({ navigation, route }: ScreenProps<'recoverpassword'>) {
  // The route may be opened without params. Both values are only passed on to the next screen.
  const { backTo, back } = route.params ?? {};
  const { control, formState, handleSubmit, reset } = useForm({
    defaultValues: { email: '' },
    mode: 'onChange',
    resolver: yupResolver(rules),
  });
  const { errors, isValid } = formState;
  // Empties the field whenever the screen gains focus. `useCallback` matters: a new function on
  // each render would run the effect again and wipe what is being typed.
  useFocusEffect(useCallback(() => reset(), [reset]));

  const { submit, isSubmitting } = useSubmit(async ({ email }: { email: string }) => {
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    // A truthy result is the reason for refusal; anything falsy means the recovery has started.
    const refusal = await startRecovery(email);
    if (refusal) return handleRequestError(refusal);
    // The customer may have left while the request was running, and a late answer must not pull
    // them to another screen.
    if (navigation.isFocused()) navigation.navigate('setpasswordrecover', { email, backTo, back });
  });

  function send(): void {
    keyboard.dismiss();
    // `handleSubmit` returns a function, hence the second call. An invalid e-mail stops there,
    // even when sent from the keyboard.
    void handleSubmit(submit)();
  }

  return (
    <StepPage
      title="Não lembra a sua senha?"
      subtitle="Insira o e-mail associado com sua conta e enviaremos um código de verificação para você alterar sua senha"
      keyboardDismissMode="on-drag"
    >
      <LockPicture />
      <InputForm
        {...EMAIL_INPUT}
        control={control}
        name="email"
        label="E-mail"
        error={errors.email?.message}
        hasError={Boolean(errors.email)}
        returnKeyType="send"
        onSubmitEditing={send}
      />
      <StepButton disabled={isSubmitting || !isValid} onPress={send}>
        {isSubmitting ? 'Enviando...' : 'Enviar'}
      </StepButton>
    </StepPage>
  );
}

/** Shrinks while the keyboard is open, so that the field and the button stay visible. */
function LockPicture() {
  const [size, marginBottom] = useKeyboardHeight(true) ? [72, 16] : [144, 40];
  return (
    <View style={[styles.picture, { width: size, height: size, marginBottom }]}>
      <Icon set="community" name="lock-outline" size={size / 2} color={colors.primaryColorDark} />
    </View>
  );
}

/**
 * The radius is half of the larger size, 144, so the picture is a circle at 72 as well.
 */
const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    borderRadius: 72,
    backgroundColor: colors.lightGreen,
  },
});
