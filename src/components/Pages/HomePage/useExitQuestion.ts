import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { backKey } from '@/platform/backKey';
import { showDialog } from '@/platform/dialog';

/** Asks for confirmation before the hardware back key exits the app from the home. */
export function useExitQuestion(): void {
  useFocusEffect(
    useCallback(
      () =>
        backKey.onPress(() => {
          showDialog({
            title: 'Sair do aplicativo',
            text: 'Tem certeza que deseja sair?',
            buttons: [{ label: 'Cancelar' }, { label: 'Sair', onPress: backKey.exitApp }],
          });
          return true;
        }),
      [],
    ),
  );
}
