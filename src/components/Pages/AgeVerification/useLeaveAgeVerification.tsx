import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { BackIcon } from '@/components/Shop/Header/BackIcon';
import { navigateToBackTarget } from '@/navigation/backTarget';
import type { ScreenProps } from '@/navigation/params';
import { backKey } from '@/platform/backKey';

/** Returns the function that leaves the page, and binds the back arrow and the back key to it. */
export function useLeaveAgeVerification(
  { navigation, route }: ScreenProps<'ageVerification'>,
  isDisabled: boolean,
): () => void {
  const back = route.params?.back;

  const leave = useCallback(() => {
    const place = typeof back === 'string' ? back : back?.name;
    if (place && place !== 'user') {
      // The dialog that leads here can open over the last screen of a finished login.
      navigateToBackTarget(navigation, place === 'loginStack' ? 'home' : place);
    } else if (navigation.getState().index > 0) {
      return navigation.goBack();
    }
    navigation.reset({ index: 0, routes: [{ name: 'personalData' }] });
  }, [navigation, back]);

  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <BackIcon disabled={isDisabled} onPress={leave} /> });
  }, [navigation, isDisabled, leave]);

  useFocusEffect(
    useCallback(
      () =>
        backKey.onPress(() => {
          if (!isDisabled) leave();
          return true;
        }),
      [isDisabled, leave],
    ),
  );

  return leave;
}
