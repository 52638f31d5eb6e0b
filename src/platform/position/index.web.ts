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
  // A page can only ask for leave by asking where it is. With no time to find out, the answer
  // comes as soon as the shopper has decided.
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
