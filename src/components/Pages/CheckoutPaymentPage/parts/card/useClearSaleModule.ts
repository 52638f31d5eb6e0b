import { useCallback, useState } from 'react';
import { antiFraud } from '@/analytics/vendors/antiFraud';
import { buildSettings } from '@/config/environmentConstants';

const { ANTI_FRAUD_DEVICE_KEY } = buildSettings;

/** Shows the device to the anti-fraud service, under an id that goes along with the card. */
export function useClearSaleModule() {
  const [deviceFingerprint, setDeviceFingerprint] = useState('');

  const colectDataClearSale = useCallback(async () => {
    try {
      antiFraud.start(ANTI_FRAUD_DEVICE_KEY);
      const sessionId = await antiFraud.generateSessionId(ANTI_FRAUD_DEVICE_KEY);
      setDeviceFingerprint(sessionId);
      antiFraud
        .collectDeviceInformation(ANTI_FRAUD_DEVICE_KEY, sessionId)
        .catch((error) => console.error(`Ocorreu um erro: ${JSON.stringify(error)}`));
    } catch {
      // The card is charged without the id.
    } finally {
      antiFraud.stop(ANTI_FRAUD_DEVICE_KEY);
    }
  }, []);

  return { colectDataClearSale, deviceFingerprint };
}
