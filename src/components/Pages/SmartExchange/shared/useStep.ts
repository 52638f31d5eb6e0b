import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { nextStep, setCurrentStep } from '@/contexts/SmartExchange/flowOperations';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import type { AppNavigation } from '@/navigation/params';

const ROUTES = ['smartExchangePage', 'conditionsPage', 'photosPage', 'personalDataPage'] as const;

/**
 * Makes a step the active one while its screen has the focus. A step that the flow has not reached
 * closes again: the browser's history can reopen it after the answers were changed or discarded.
 */
export function useStep(index: number) {
  const navigation = useNavigation<AppNavigation<'smartExchangePage'>>();
  const isStarted = useSmartExchange((state) => state.isStarted);
  const [wasReached] = useState(() => useSmartExchange.getState().activeStep >= index);

  useFocusEffect(
    useCallback(() => {
      if (!isStarted) navigation.popTo('smartExchangeInstructions');
      else if (!wasReached) navigation.popTo(ROUTES[useSmartExchange.getState().activeStep]!);
      else setCurrentStep(index);
    }, [navigation, isStarted, wasReached, index]),
  );

  function goToNextStep(): void {
    // The button can be pressed again during the transition.
    if (!navigation.isFocused()) return;
    nextStep();
    navigation.navigate(ROUTES[index + 1]!);
  }

  return { isOpen: isStarted && wasReached, goToNextStep };
}
