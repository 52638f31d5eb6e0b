import { ScrollView, StyleSheet, View } from 'react-native';
import { LoginFields } from '../Login/LoginFields';
import { type ModalLoginProps, useModalLogin } from './useModalLogin';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The login dialog, for a screen with an action that needs a logged-in customer:
 *
 *   <ModalLogin isOpen={isOpen} setIsOpen={setIsOpen} navigation={navigation} />
 */
export function ModalLogin(props: ModalLoginProps) {
  const { isOpen, title = 'Insira suas credenciais para editar' } = props;
  const isVisible = useAgeVerificationModalGate(isOpen);
  const { isBusy, close, leaveFor, ...form } = useModalLogin(props);

  return (
    <Dialog
      visible={isVisible}
      label={title}
      onBack={close}
      onPressOutside={close}
      keyboardOverlap={80}
      style={styles.card}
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
          <CloseButton onPress={close} style={styles.close}>
            <Icon set="community" name="close" size={24} color={colors.blackGray} />
          </CloseButton>
        </View>
        <View role="form">
          <LoginFields
            {...form}
            email={{ returnKeyType: 'next' }}
            password={{ showIcon: eye('eye-outline'), hideIcon: eye('eye-off-outline') }}
          />
          <NorvButton
            variant="form"
            accessibilityLabel="Fazer login"
            isBusy={isBusy}
            margin={[8, 0]}
            onPress={form.submit}
          >
            {isBusy ? null : 'Fazer login'}
          </NorvButton>
        </View>
        <Text
          size={fontSizes.fixed.text}
          onPress={() => leaveFor('recoverpassword')}
          style={[styles.line, styles.link]}
        >
          Esqueci minha senha
        </Text>
        <Text size={fontSizes.fixed.text} style={styles.line}>
          Ainda não tem uma conta?{' '}
          <Text onPress={() => leaveFor('signupcpf')} style={styles.link}>
            Crie uma aqui
          </Text>
        </Text>
      </ScrollView>
    </Dialog>
  );
}

const eye = (name: 'eye-outline' | 'eye-off-outline') => (
  <Icon set="community" name={name} size={22} color={colors.blackGray} />
);

const styles = StyleSheet.create({
  // Offsets the button's padding, so that it takes only the icon's space.
  close: { margin: -12 },
  card: { width: '90%', maxWidth: 390 },
  content: { flexGrow: 1, justifyContent: 'center', minHeight: 375, padding: 24 },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginBottom: 8 },
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.heading, lineHeight: 24 },
  line: { paddingVertical: 10, textAlign: 'center' },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.semibold },
});
