import { useCallback, useState } from 'react';
import { antiFraud } from '@/analytics/vendors/antiFraud';
import { buildSettings } from '@/config/environmentConstants';
import { printError } from '@/utils/printError';

const { ANTI_FRAUD_DEVICE_KEY } = buildSettings;

/** Sends device data to the anti-fraud service, under a session id that is posted with the card. */
export function useClearSaleModule() {
  const [deviceFingerprint, setDeviceFingerprint] = useState('');

  const colectDataClearSale = useCallback(async () => {
    try {
      antiFraud.start(ANTI_FRAUD_DEVICE_KEY);
      const sessionId = await antiFraud.generateSessionId(ANTI_FRAUD_DEVICE_KEY);
      setDeviceFingerprint(sessionId);
      antiFraud
        .collectDeviceInformation(ANTI_FRAUD_DEVICE_KEY, sessionId)
        .catch((error) => printError('Ocorreu um erro:', error));
    } catch {
      // The card is charged without the id.
    } finally {
      antiFraud.stop(ANTI_FRAUD_DEVICE_KEY);
    }
  }, []);

  return { colectDataClearSale, deviceFingerprint };
}
