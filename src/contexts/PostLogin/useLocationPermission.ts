/*
 * Asks for the location permission and starts geofencing once it is granted. The hook hands out
 * one module-level function, so its identity is stable between renders.
 */
import { startInsiderGeofence } from '@/analytics/marketingBridge';
import { position } from '@/platform/position';
import { printError } from '@/utils/printError';

const EXPLANATION = {
  title: 'Permissão de Localização',
  text: 'Utilizamos sua localização para ofertar sugestões personalizadas e melhorar sua experiência no aplicativo.',
  allow: 'Permitir',
  refuse: 'Negar',
};

async function requestLocationPermission(): Promise<boolean> {
  try {
    const granted = await position.askPermission(EXPLANATION);
    // Not awaited, so the answer doesn't wait for geofencing.
    if (granted) void startInsiderGeofence();
    return granted;
  } catch (error) {
    printError('[useLocationPermission] Erro ao solicitar permissão:', error);
    // A failed request counts as a refusal.
    return false;
  }
}

export const useLocationPermission = () => ({ requestLocationPermission });
