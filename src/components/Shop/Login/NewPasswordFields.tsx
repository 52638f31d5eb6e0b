import { type Ref, useRef } from 'react';
import { NEW_PASSWORD_INPUT } from './StepPage';
import { NorvInput } from '@/components/Shared/NorvInput';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { hasLower, hasSpecial, hasUpper } from '@/utils/validators';

/** The conditions of `validatePassword`, as the customer reads them. */
export const PASSWORD_REQUIREMENTS: [label: string, isMet: (password: string) => boolean][] = [
  ['8 caracteres', (password) => password.length >= 8],
  ['1 letra maiúscula', hasUpper],
  ['1 letra minúscula', hasLower],
  ['1 caractere especial', hasSpecial],
];

interface Passwords {
  password: string;
  passwordConfirm: string;
}

interface Props {
  passwords: Passwords;
  onChange(update: (passwords: Passwords) => Passwords): void;
  confirmLabel: string;
  passwordRef?: Ref<TextInputHandle>;
}

/** A new password and its confirmation. */
export function NewPasswordFields({ passwords, onChange, confirmLabel, passwordRef }: Props) {
  const confirmation = useRef<TextInputHandle>(null);
  return (
    <>
      <NorvInput
        {...NEW_PASSWORD_INPUT}
        label="Nova senha"
        parentRef={passwordRef}
        inputValue={passwords.password}
        onChange={(password) => onChange((typed) => ({ ...typed, password }))}
        returnKeyType="go"
        submitBehavior="submit"
        onSubmitEditing={() => confirmation.current?.focus()}
      />
      <NorvInput
        {...NEW_PASSWORD_INPUT}
        label={confirmLabel}
        parentRef={confirmation}
        inputValue={passwords.passwordConfirm}
        onChange={(passwordConfirm) => onChange((typed) => ({ ...typed, passwordConfirm }))}
        returnKeyType="send"
      />
    </>
  );
}
