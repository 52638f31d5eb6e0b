import * as device from 'expo-location';
import { dialogs } from '../dialog';
import { position } from '.';

const why = { title: 'Permissão', text: 'Para ofertas', allow: 'Permitir', refuse: 'Negar' };

test.each([
  ['Negar', false, 0],
  ['Permitir', true, 1],
])(
  'after one denial the rationale is shown, and "%s" is pressed',
  async (label, granted, timesAsked) => {
    const refusedOnce = {
      status: 'denied',
      canAskAgain: true,
    } as device.LocationPermissionResponse;
    jest.spyOn(device, 'getForegroundPermissionsAsync').mockResolvedValue(refusedOnce);
    const request = jest.spyOn(device, 'requestForegroundPermissionsAsync').mockClear();
    request.mockResolvedValue({ granted: true } as device.LocationPermissionResponse);

    const asked = new Promise<void>((resolve) => dialogs.subscribe(resolve));
    const answer = position.askPermission(why);
    await asked;
    dialogs.dismiss(dialogs.current()?.buttons.find((button) => button.label === label));

    expect(await answer).toBe(granted);
    expect(request).toHaveBeenCalledTimes(timesAsked);
  },
);
