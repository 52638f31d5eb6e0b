import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { loginAndSetUserInsider } from '@/analytics/marketingBridge';
import { sendAccessKey, setPassword, startAuthentication } from '@/services/accessKey';
import { createdId, masterDataService } from '@/services/masterData';
import { sendLog } from '@/services/sendLog';
import { storeLoginToken } from '@/contexts/Login/storeLoginToken';

/** What a customer has typed so far; a password recovery fills in e-mail and password only. */
export interface SignUpData {
  firstName?: string;
  lastName?: string;
  /** The CPF's digits. */
  document?: string;
  /** "1990-05-14T00:00:00" */
  birthDate?: string;
  email?: string;
  /** "+55" and the number. */
  phone?: string;
  password?: string;
  passwordConfirm?: string;
  isLGPDOptIn?: boolean;
  documentType?: 'cpf';
  origemCadastro?: 'zuvido';
}

/** With what the last step logs in. */
type UserDataLogin = SignUpData & { email: string; password: string };

function useSignUpSteps() {
  const [isLoading, setIsLoading] = useState(false);
  const [userData, setUserData] = useState<SignUpData>({});
  const [userDataLogin, setUserDataLogin] = useState<UserDataLogin>({ email: '', password: '' });
  const authenticationToken = useRef<string>(undefined);

  async function whileLoading<Result>(work: () => Promise<Result>): Promise<Result> {
    setIsLoading(true);
    try {
      return await work();
    } finally {
      setIsLoading(false);
    }
  }

  async function openAccount(accessKey: string): Promise<void> {
    const { email: login, password: newPassword } = userData;
    const key = { accessKey, authenticationToken: authenticationToken.current };
    await storeLoginToken(login ?? '', await setPassword({ login, newPassword, ...key }));
  }

  async function createRecord(): Promise<void> {
    const { email, document, firstName, lastName, birthDate, phone, isLGPDOptIn } = userData;
    const names = { email, document, firstName, lastName, birthDate };
    const record = { ...names, phone, homePhone: phone, isLGPDOptIn };
    const answer = await masterDataService.sendDocumentEntity(record, 'CL');
    await loginAndSetUserInsider({ ...record, userId: createdId(answer) ?? email });
  }

  return {
    isLoading,
    userData,
    setUserData,
    userDataLogin,
    setUserDataLogin,

    /** Mails a code. Whoever doesn't get it asks for another, so only the start can fail. */
    handleSendCodeEmail: (data: SignUpData): Promise<void> =>
      whileLoading(async () => {
        setUserData({ ...data });
        const token = await startAuthentication();
        authenticationToken.current = token;
        await sendAccessKey(data.email ?? '', token).catch(() => undefined);
      }),

    /** Opens the account with the mailed code; false when it didn't work. */
    handleCreateUser: (accessKey: string): Promise<boolean> =>
      whileLoading(async () => {
        try {
          await openAccount(accessKey);
          await createRecord();
          return true;
        } catch (error) {
          sendLog(error, 'Cadastro Usuário APP - Código');
          return false;
        }
      }),

    /** Sets the new password with the mailed code; false when it didn't work. */
    handleResetPassword: (accessKey: string): Promise<boolean> =>
      whileLoading(() =>
        openAccount(accessKey).then(
          () => true,
          () => false,
        ),
      ),

    hasDocumentRegistered: masterDataService.hasDocumentByEmail,
    hasDocumentRegisteredCPF: masterDataService.hasDocumentByCPF,
  };
}

const SignUpContext = createContext({} as ReturnType<typeof useSignUpSteps>);

/** What the steps of a sign-up or a password recovery share. */
export const useSignUp = () => useContext(SignUpContext);

/** Stands around the login stack, whose screens hand the customer's answers on to each other. */
export function SignUpProvider({ children }: { children: ReactNode }) {
  return <SignUpContext value={useSignUpSteps()}>{children}</SignUpContext>;
}
