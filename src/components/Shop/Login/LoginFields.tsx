import { useRef } from 'react';
import { InputForm } from '@/components/Shared/InputForm';
import type { NorvInputProps } from '@/components/Shared/NorvInput';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import type { useLoginForm } from '@/contexts/Login/useLoginForm';

interface Props extends Pick<ReturnType<typeof useLoginForm>, 'control' | 'errors' | 'submit'> {
  email: Partial<NorvInputProps>;
  password?: Partial<NorvInputProps>;
}

/** The e-mail and password fields. The return key moves to the password, then submits. */
export function LoginFields({ control, errors, submit, email, password }: Props) {
  const second = useRef<TextInputHandle>(null);
  return (
    <>
      <InputForm
        control={control}
        name="email"
        label="E-mail"
        error={errors.email?.message}
        hasError={Boolean(errors.email)}
        autoComplete="username"
        submitBehavior="submit"
        onSubmitEditing={() => second.current?.focus()}
        {...email}
      />
      <InputForm
        control={control}
        name="password"
        label="Senha"
        error={errors.password?.message}
        hasError={Boolean(errors.password)}
        isPassword
        parentRef={second}
        autoComplete="current-password"
        returnKeyType="send"
        onSubmitEditing={submit}
        {...password}
      />
    </>
  );
}
