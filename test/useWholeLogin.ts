import { useShallow } from 'zustand/react/shallow';
import { useLogin } from '@/contexts/Login/loginSession';

/** Every field of the login session, for `renderHook`. */
export const useWholeLogin = () => useLogin(useShallow((session) => session));
