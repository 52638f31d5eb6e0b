/*
 * Ends the sign-up by giving the shared `AccessCodeStep` the action that creates the account, the
 * titles for its three outcomes, and the route params as the way back after the login.
 */
import { AccessCodeStep } from '@/components/Shop/AccessCode/AccessCodeStep';
import { handleCreateUser } from '@/contexts/SignUp/SignUpProvider';
import type { ScreenProps } from '@/navigation/params';

export function SignUpSetCodePage({ navigation, route }: ScreenProps<'signupsetcode'>) {
  return (
    <AccessCodeStep
      navigation={navigation}
      loginReturn={route.params}
      applyCode={handleCreateUser}
      titles={{
        loggingIn: 'Realizando cadastro',
        succeeded: 'Cadastro realizado com sucesso!',
        failed: 'Erro ao realizar cadastro!',
      }}
    />
  );
}
