/*
 * Collects a name and an e-mail in a dialog and registers them for a product's stock notice. The
 * fields are prefilled from the logged-in customer and validated on change, and the button is
 * disabled until they are valid. A submission first asks for a push token and then calls notifyMe.
 * The resulting outcome selects the view: a success message with a way back, or the form, with a
 * notice above it after a failure or an earlier registration.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { InputForm } from '@/components/Shared/InputForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { useLogin } from '@/contexts/Login/loginSession';
import { notifications } from '@/platform/notifications';
import { notifyMe } from '@/services/catalogue/notifyMe';
import { useForm } from '@/stores/useForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { object, string } from '@/utils/schema';
import { useSubmit } from '@/stores/useSubmit';

interface Props {
  /** The SKU id. */
  productId: string;
  isOpen: boolean;
  setIsOpen(isOpen: boolean): void;
}

/**
 * The upper limits match the maxLength of the inputs below, 20 and 40, and should change together
 * with them. The inputs limit typing, but a prefilled value can be longer, and then these rules
 * report it.
 */
const schema = object({
  name: string()
    .required('O Nome é obrigatório.')
    .min(2, 'O Nome deve ter mais de 2 caracteres')
    .max(20, 'O Nome deve ter menos de 20 caracteres'),
  email: string()
    .required('O E-mail é obrigatório.')
    .min(5, 'O E-mail deve ter mais de 5 caracteres')
    .max(40, 'O E-mail deve ter menos de 40 caracteres')
    .email('O E-mail deve ser válido'),
});

/**
 * Adds 'failed' to the results of notifyMe, for a rejected call or a missing token. While the
 * state is undefined, the form shows without a notice.
 */
type Outcome = Awaited<ReturnType<typeof notifyMe>> | 'failed';

const plain = { autoCorrect: false, autoCapitalize: 'none' } as const;

/** The form that subscribes a name and e-mail to the back-in-stock notice. */
export function ModalProductUnavailable({ productId, isOpen, setIsOpen }: Props) {
  // Turns null or another falsy value into undefined, so that a guest gets empty fields and skips
  // the check below.
  const customer = useLogin(({ userData }) => userData) || undefined;
  const [outcome, setOutcome] = useState<Outcome>();
  // Passing values instead of defaultValues lets the fields follow the customer's data when it
  // arrives after the first draw.
  const { control, formState, handleSubmit, reset, trigger } = useForm({
    resolver: yupResolver(schema),
    mode: 'onChange',
    values: { name: customer?.firstName ?? '', email: customer?.email ?? '' },
  });
  const { errors, isValid } = formState;
  // A long first name or e-mail address would otherwise disable the button without a reason.
  useEffect(() => {
    // Only a prefilled form is checked at once; a guest sees no errors before typing.
    if (customer) void trigger();
  }, [customer, trigger]);

  // handleSubmit runs the callback only with valid values, and useSubmit wraps it to provide the
  // busy state of the button.
  const { submit, isSubmitting } = useSubmit(
    handleSubmit(async (values) => {
      // Removes the notice of the previous attempt, so it doesn't stand there while the new
      // request runs.
      setOutcome(undefined);
      // Where hasPush is false, a missing token is accepted and sent as it is. Otherwise it ends
      // the attempt as failed before the back end is called.
      const fcm = await notifications.token();
      // The back end takes one registration per e-mail, so a missing token can't be added later.
      if (!fcm && notifications.hasPush) return setOutcome('failed');
      // A rejected call becomes an outcome here, so the handler itself doesn't reject and the form
      // stays open with its values for another try. Without 'as const' the type would widen to
      // string and no longer fit Outcome.
      setOutcome(await notifyMe(productId, { ...values, fcm }).catch(() => 'failed' as const));
    }),
  );

  // Leaves the success view: reset restores the prefilled values, and clearing the outcome brings
  // the form back.
  const goBack = () => {
    reset();
    setOutcome(undefined);
  };
  const close = () => setIsOpen(false);
  // With keyboardShouldPersistTaps set to 'handled', the first tap on the button counts even while
  // the keyboard is open, instead of only closing it.
  return (
    <Dialog visible={isOpen} label="Avise-me" onBack={close} style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Fechar"
        onPress={close}
        style={styles.close}
      >
        <Icon set="community" name="close" size={33} color={colors.primaryColor} />
      </Pressable>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {outcome === 'registered' ? (
          <View style={styles.done}>
            <Text size={fontSizes.fixed.sectionTitle} color={GREEN_TEXT} style={styles.message}>
              E-mail cadastrado com sucesso!
            </Text>
            <NorvButton variant="form" looksDisabled onPress={goBack}>
              Voltar
            </NorvButton>
          </View>
        ) : (
          <>
            <Text
              accessibilityRole="header"
              family={fonts.bold}
              size={fontSizes.fixed.sectionTitle}
            >
              OLÁ!
            </Text>
            <Text size={fontSizes.fixed.text} style={styles.invitation}>
              Por favor, deixe as informações a seguir, que avisaremos assim que o produto chegar!
            </Text>
            {outcome === 'failed' && (
              <Text
                size={fontSizes.fixed.text}
                color={colors.feedback.errorText}
                style={styles.message}
              >
                Ocorreu algum erro na requisição, tente novamente.
              </Text>
            )}
            {outcome === 'already registered' && (
              <Text size={fontSizes.fixed.text} color={colors.infoColor} style={styles.message}>
                Cadastro já realizado!
              </Text>
            )}
            <InputForm
              {...plain}
              control={control}
              name="name"
              label="Nome"
              maxLength={20}
              error={errors.name?.message}
            />
            <InputForm
              {...plain}
              control={control}
              name="email"
              label="E-mail"
              keyboardType="email-address"
              maxLength={40}
              error={errors.email?.message}
            />
            <NorvButton
              margin={[8, 0, 0]}
              disabled={!isValid}
              isBusy={isSubmitting}
              onPress={() => submit()}
            >
              AVISE-ME
            </NorvButton>
          </>
        )}
      </ScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%' },
  close: { alignSelf: 'flex-end', padding: 12 },
  content: { paddingHorizontal: 24, paddingBottom: 24 },
  invitation: { marginTop: 8, marginBottom: 16 },
  message: { marginBottom: 12, textAlign: 'center' },
  done: { paddingVertical: 40 },
});
