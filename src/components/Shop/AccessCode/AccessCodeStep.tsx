/*
 * Draws the step in which a shopper types an e-mailed code. `useAccessCodeStep` holds the digits
 * and decides the view, and this component passes typed digits, verify presses and resend presses
 * back to it. The 'form' view shows the code boxes and buttons; the other views replace the whole
 * page with a loader that shows progress or a result.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CodeBoxes } from './CodeBoxes';
import { type AccessCodeOptions, type CodeStepView, useAccessCodeStep } from './useAccessCodeStep';
import { errorAnimation } from '@/components/Shared/DrawnAnimation/errorAnimation';
import { successCheckAnimation } from '@/components/Shared/DrawnAnimation/successCheckAnimation';
import { Icon } from '@/components/Shared/Icon';
import { SuperappGenericLoader } from '@/components/Shared/SuperappGenericLoader';
import { Text } from '@/components/Shared/Text';
import { StepButton, StepPage, stepStyles } from '@/components/Shop/Login/StepPage';
import { useSignUp } from '@/contexts/SignUp/SignUpProvider';
import { useStepEmail } from '@/contexts/SignUp/useStepEmail';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props extends AccessCodeOptions {
  /**
   * The form has its own heading, so a caller gives a title for each of the other views. The type
   * makes a new view without a title a compile error.
   */
  titles: Record<Exclude<CodeStepView, 'form'>, string>;
}

/** The last step of a sign-up or a password recovery: takes the e-mailed code, then logs in. */
export function AccessCodeStep({ titles, ...options }: Props) {
  const email = useStepEmail(options.navigation);
  const hasSendFailed = useSignUp((signUp) => signUp.hasSendFailed);
  const { view, isVerifying, isResending, ...step } = useAccessCodeStep(options);

  // React needs the same hooks in every render, so this early return must stay below all of them.
  if (!email) return null;
  if (view !== 'form') {
    // While logging in, the loader shows its ring and ignores the animation and the color. Of the
    // remaining views, 'succeeded' gets the check mark and any other gets the error animation.
    return (
      <SuperappGenericLoader
        title={titles[view]}
        showLogoNorv={view === 'loggingIn'}
        animatedCard={view === 'succeeded' ? successCheckAnimation : errorAnimation}
        color={colors.black}
      />
    );
  }
  // A failed send changes only the subtitle: the form stays, so that the code can be requested
  // again. Verifying needs a complete code and no check in progress, while resending is blocked
  // only by another resend. Both handlers are wrapped in arrow functions, which keeps the press
  // event out of their arguments.
  return (
    <StepPage
      title={
        <Text family={fonts.regular}>
          Verificar <Text family={fonts.bold}>e-mail</Text>
        </Text>
      }
      subtitle={
        <>
          {hasSendFailed
            ? 'Não foi possível enviar o código para'
            : 'Enviamos um código de 6 dígitos para'}{' '}
          <Text family={fonts.bold}>{email}</Text>
        </>
      }
    >
      <View style={styles.picture}>
        <Icon set="community" name="email-newsletter" size={72} color={colors.primaryColorDark} />
      </View>
      <CodeBoxes digits={step.digits} onChange={step.setDigits} />
      <Text style={[styles.note, styles.hint]}>
        Digite o código de 6 dígitos enviado para seu e-mail
      </Text>
      <StepButton disabled={isVerifying || !step.isComplete} onPress={() => step.verify()}>
        {isVerifying ? 'Verificando...' : 'Verificar e-mail'}
      </StepButton>
      <Text style={styles.note}>Não recebeu o código?</Text>
      <Pressable
        accessibilityRole="button"
        disabled={isResending}
        onPress={() => step.resend()}
        style={styles.resend}
      >
        <Text style={[stepStyles.link, isResending && styles.resending]}>Reenviar código</Text>
      </Pressable>
    </StepPage>
  );
}

/**
 * The picture's radius of 72 is half its side of 144, which makes it a circle. Change them
 * together.
 */
const styles = StyleSheet.create({
  picture: {
    width: 144,
    height: 144,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    marginBottom: 32,
    borderRadius: 72,
    backgroundColor: colors.lightGreen,
  },
  note: { color: colors.blackGray, textAlign: 'center' },
  hint: { marginTop: 16, marginBottom: 8, paddingHorizontal: 40 },
  resend: { alignSelf: 'center', padding: 10 },
  resending: { color: colors.black },
});
