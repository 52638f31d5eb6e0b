import { useRef } from 'react';
import { sessionStorage } from '@/analytics/sessionStorage';
import { Text } from '@/components/Shared/Text';
import { clipboard } from '@/platform/clipboard';
import { notifications } from '@/platform/notifications';
import { installedVersion } from '@/platform/appVersion/installedVersion';
import { fonts } from '@/theme/fonts';

const TAPS = 10;

/** Eleven taps copy the tokens that support needs to send this phone a test push message. */
export function VersionLine() {
  const taps = useRef(0);

  const copyTokens = async () => {
    if (taps.current < TAPS) {
      taps.current += 1;
      return;
    }
    const tokenAdjust = sessionStorage.getItem('ADJUST_ID');
    const fcmToken = await notifications.token();
    if (tokenAdjust) await clipboard.copy(JSON.stringify({ tokenAdjust, fcmToken }));
    taps.current = 0;
  };

  return (
    <Text
      accessibilityRole="text"
      family={fonts.bold}
      style={{ padding: 12, paddingLeft: 49 }}
      // Without a token the next tap tries again.
      onPress={() => copyTokens().catch(() => {})}
    >
      Versão {installedVersion}
    </Text>
  );
}
