import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { CODE_NOT_SENT_MESSAGE, SIGN_UP_LOG_TAG } from './signUpMessages';
import { loginAndSetUserInsider } from '@/analytics/marketingBridge';
import { handleRequestError } from '@/components/Shared/messages';
import { sendAccessKey, setPassword, startAuthentication } from '@/services/identity/accessKey';
import { createdId, masterDataService } from '@/services/customers/masterData';
import { checkFailedWrite } from '@/services/http/checkFailedWrite';
import { sendLog } from '@/services/admin/sendLog';
import { beginSessionChange, sameCustomer } from '@/services/session/currentCustomer';
import { userTokenStore } from '@/services/session/userTokenStore';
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

/** The credentials with which the last step logs in. */
export type UserDataLogin = SignUpData & { email: string; password: string };

interface SignUp {
  /** The latest code could not be e-mailed. */
  hasSendFailed: boolean;
  userData: SignUpData;
  userDataLogin: UserDataLogin;
}

/** The state shared by the steps of a sign-up or a password recovery. */
export const useSignUp = create<SignUp>(() => ({
  hasSendFailed: false,
  userData: {},
  userDataLogin: { email: '', password: '' },
}));

const { getState, setState, getInitialState } = useSignUp;

let authenticationToken: string | undefined;

export const setUserData = (userData: SignUpData) => setState({ userData });
export const setUserDataLogin = (userDataLogin: UserDataLogin) => setState({ userDataLogin });

export const hasDocumentRegistered = masterDataService.hasDocumentByEmail;
export const hasDocumentRegisteredCPF = masterDataService.hasDocumentByCPF;

/**
 * E-mails a code. Rejects only if the authentication can't start. A failed e-mail shows an error
 * and lets the flow go on, because the code step can resend it.
 */
export async function handleSendCodeEmail(data: SignUpData): Promise<void> {
  setUserData({ ...data });
  authenticationToken = await startAuthentication();
  try {
    await sendAccessKey(data.email ?? '', authenticationToken);
    setState({ hasSendFailed: false });
  } catch {
    setState({ hasSendFailed: true });
    handleRequestError(CODE_NOT_SENT_MESSAGE);
  }
}

/** Creates the account with the e-mailed code. Resolves to false on failure. */
export async function handleCreateUser(accessKey: string): Promise<boolean> {
  const { userData } = getState();
  try {
    const token = await savePassword(userData, accessKey);
    await createRecord(userData, token);
    return true;
  } catch (error) {
    sendLog(error, `${SIGN_UP_LOG_TAG} - Código`);
    return false;
  }
}

/** Sets the new password with the e-mailed code. Resolves to false on failure. */
export const handleResetPassword = (accessKey: string): Promise<boolean> =>
  savePassword(getState().userData, accessKey).then(
    () => true,
    () => false,
  );

/** Logs the customer in, and returns the token. */
async function savePassword(
  { email = '', password }: SignUpData,
  accessKey: string,
): Promise<string> {
  const request = { login: email, newPassword: password, accessKey, authenticationToken };
  const login = beginSessionChange(email);
  const token = await setPassword(request);
  await storeLoginToken(email, token, login);
  return token;
}

async function createRecord(userData: SignUpData, token: string): Promise<void> {
  const { email, document, firstName, lastName, birthDate, phone, isLGPDOptIn } = userData;
  const names = { email, document, firstName, lastName, birthDate };
  const record = { ...names, phone, homePhone: phone, isLGPDOptIn };
  const isSameCustomer = sameCustomer();
  const id = await masterDataService
    .sendDocumentEntity(record, 'CL')
    .then(createdId, (error) => findCreatedId(email, token, error));
  if (isSameCustomer()) await loginAndSetUserInsider({ ...record, userId: id ?? email });
}

/** The record may exist although the response was lost; creating it again would then be refused. */
async function findCreatedId(email = '', token: string, error: unknown): Promise<string> {
  try {
    return await checkFailedWrite(
      error,
      async () => (await masterDataService.getDocuments(email)).id,
    );
  } catch {
    // No screen can use a session without a customer record.
    await userTokenStore.removeTokenIfMatches(token);
    throw error;
  }
}

export function clearSignUp(): void {
  authenticationToken = undefined;
  setState(getInitialState());
}

/** Wraps the login stack and clears the typed data, password included, when the stack unmounts. */
export function SignUpProvider({ children }: { children: ReactNode }) {
  useEffect(() => clearSignUp, []);
  return children;
}
