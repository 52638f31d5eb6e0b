/*
 * Hands the shared access code step what is specific to password recovery: the function that
 * applies the code and the titles for its progress, success and failure.
 */
import { AccessCodeStep } from '@/components/Shop/AccessCode/AccessCodeStep';
import { handleResetPassword } from '@/contexts/SignUp/SignUpProvider';
import type { ScreenProps } from '@/navigation/params';

export function ConfirmCodeRecoverPassword({
  navigation,
  route,
}: ScreenProps<'confirmcoderecoverpassword'>) {
  return (
    <AccessCodeStep
      navigation={navigation}
      loginReturn={route.params}
      applyCode={handleResetPassword}
      titles={{
        loggingIn: 'Recuperando senha',
        succeeded: 'Senha recuperada com sucesso!',
        failed: 'Erro ao recuperar senha!',
      }}
    />
  );
}
