import { createContext, useContext } from 'react';

/** Whether the native splash screen has been hidden. True outside the provider. */
export const AppStartupContext = createContext({ isSplashFinished: true });

export const useIsSplashFinished = () => useContext(AppStartupContext).isSplashFinished;
