/*
 * Asks a guest for a name and an e-mail and passes them up through setUserInfo once both are
 * acceptable. The parent then replaces this form with the conversation.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { UserInfo } from './usePortalChat';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { useCustomerState } from '@/stores/useCustomerState';
import { fontSizes } from '@/theme/sizes';
import { validateEmail } from '@/utils/validators';

export function ChatLoggedOut({ setUserInfo }: { setUserInfo(info: UserInfo): void }) {
  // Lets the keyboard's key in the name field move the focus on to the e-mail field.
  const emailField = useRef<TextInputHandle>(null);
  const [name, setName] = useCustomerState('');
  const [email, setEmail] = useCustomerState('');
  // Blanks do not count towards the two characters: "A " has one and fails, "A B" has two and
  // passes. The name itself is handed on as typed.
  const isValid = validateEmail(email) && name.replace(/\s/g, '').length >= 2;
  // With "handled", a tap on the button works at once while the keyboard is open, instead of only
  // closing it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <Text size={fontSizes.fixed.mediumText}>
        {'Informe seus dados para melhor te atender! :) '}
      </Text>
      <NorvInput
        label="Nome"
        inputValue={name}
        onChange={setName}
        maxLength={100}
        returnKeyType="go"
        onSubmitEditing={() => emailField.current?.focus()}
      />
      <NorvInput
        label="E-mail"
        parentRef={emailField}
        inputValue={email}
        onChange={setEmail}
        maxLength={100}
        autoCapitalize="none"
        keyboardType="email-address"
        returnKeyType="done"
      />
      <NorvButton disabled={!isValid} onPress={() => setUserInfo({ name, email })}>
        Falar com atendente
      </NorvButton>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ form: { padding: 24 } });
