import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { type ModalLoginProps, useModalLogin } from './useModalLogin';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { InputForm } from '@/components/Shared/InputForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/**
 * The login over a screen that needs to know the customer for one of its actions:
 *
 *   <ModalLogin isOpen={isOpen} setIsOpen={setIsOpen} navigation={navigation} />
 */
export function ModalLogin(props: ModalLoginProps) {
  const { isOpen, title = 'Insira suas credenciais para editar' } = props;
  const isVisible = useAgeVerificationModalGate(isOpen);
  const { control, errors, isBusy, submit, close, leaveFor } = useModalLogin(props);
  const password = useRef<TextInputHandle>(null);
  const lift = Math.max(0, useKeyboardHeight(isVisible) - ROOM_BELOW);

  return (
    <Dialog
      visible={isVisible}
      label={title}
      onBack={close}
      onPressOutside={close}
      style={[styles.card, { marginBottom: lift }]}
    >
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Fechar"
            hitSlop={12}
            onPress={close}
          >
            <Icon set="community" name="close" size={24} color={colors.blackGray} />
          </Pressable>
        </View>
        <View role="form">
          <InputForm
            control={control}
            name="email"
            label="E-mail"
            error={errors.email?.message}
            hasError={Boolean(errors.email)}
            autoComplete="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => password.current?.focus()}
          />
          <InputForm
            control={control}
            name="password"
            label="Senha"
            error={errors.password?.message}
            hasError={Boolean(errors.password)}
            isPassword
            showIcon={eye('eye-outline')}
            hideIcon={eye('eye-off-outline')}
            parentRef={password}
            autoComplete="current-password"
            returnKeyType="send"
            onSubmitEditing={submit}
          />
          <NorvButton
            uppercase={false}
            accessibilityLabel="Fazer login"
            isBusy={isBusy}
            margin="8px 0"
            onPress={submit}
          >
            {isBusy ? null : 'Fazer login'}
          </NorvButton>
        </View>
        <Text onPress={() => leaveFor('recoverpassword')} style={[styles.line, styles.link]}>
          Esqueci minha senha
        </Text>
        <Text style={styles.line}>
          Ainda não tem uma conta?{' '}
          <Text onPress={() => leaveFor('signupcpf')} style={styles.link}>
            Crie uma aqui
          </Text>
        </Text>
      </ScrollView>
    </Dialog>
  );
}

/** The card rises by less than the keyboard's height: below it there is room anyway. */
const ROOM_BELOW = 80;

const eye = (name: 'eye-outline' | 'eye-off-outline') => (
  <Icon set="community" name={name} size={22} color={colors.blackGray} />
);

const styles = StyleSheet.create({
  card: { flexShrink: 1, width: '90%', maxWidth: 390 },
  content: { flexGrow: 1, justifyContent: 'center', minHeight: 375, padding: 24 },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginBottom: 8 },
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: 18, lineHeight: 24 },
  line: { paddingVertical: 10, textAlign: 'center' },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.semibold },
});
