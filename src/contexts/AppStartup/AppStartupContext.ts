import { createContext, useContext } from 'react';

/** Whether the native splash picture is gone. Outside the app's root nothing waits for it. */
export const AppStartupContext = createContext({ isSplashFinished: true });

export const useIsSplashFinished = () => useContext(AppStartupContext).isSplashFinished;
