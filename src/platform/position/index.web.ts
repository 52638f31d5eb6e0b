import type { Coordinates, Position } from './types';

const locate = (timeout: number) =>
  new Promise<Coordinates>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { timeout },
    ),
  );

export const position: Position = {
  // A browser only prompts for the permission when the position is requested. With a timeout of 0
  // the call settles as soon as the customer has decided.
  askPermission: () =>
    locate(0).then(
      () => true,
      (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
    ),

  async current(timeout) {
    try {
      const { state } = await navigator.permissions.query({ name: 'geolocation' });
      return state === 'granted' ? await locate(timeout) : null;
    } catch {
      return null;
    }
  },
};
