import { NavigationRouteContext } from '@react-navigation/native';
import { memo, useContext, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OfferCountdown } from './OfferCountdown';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { NorvGallery } from '@/components/Shared/NorvGallery';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { FlashOfferBlock } from '@/services/content/flashOffer';
import { loadFlashOffer, useLastFlashOffer } from '@/stores/useLastFlashOffer';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';
import { wait } from '@/utils/time';

/** How long a list waits for the first offer. */
const WAIT_MS = 500;

/**
 * Loads the offer for a list of products. The last known one stands in meanwhile, and stays when the
 * request is slow or fails; before the first one, the list must wait while `isPending`. The offer of a
 * visible list stays the same, because the banner would push the list down or up: a later response is
 * for the next list.
 */
export function useFlashOffer(isListLoaded: boolean) {
  const { isLoading } = useLoad(() => Promise.race([loadFlashOffer(), wait(WAIT_MS)]), []);
  const last = useLastFlashOffer();
  const isPending = isLoading && !('offer' in last);
  const isListVisible = isListLoaded && !isPending;
  const [shown, setShown] = useState<typeof last>();
  if (isListVisible !== Boolean(shown)) setShown(isListVisible ? last : undefined);
  return { offer: (shown ?? last).offer, isPending };
}

/** The flash-offer strip at the top of a product list. */
export const LightningOffer = memo(function LightningOffer({ offer }: { offer?: FlashOfferBlock }) {
  return (
    <ErrorBoundary section="LightningOffer" fallback={null}>
      {offer && <Banner offer={offer} />}
    </ErrorBoundary>
  );
});

function Banner({ offer: { images, products } }: { offer: FlashOfferBlock }) {
  const route = useContext(NavigationRouteContext);
  const { follow } = useContentRedirect();
  const [hasEnded, end] = useReducer(() => true, false);
  const [settings = {}] = images;
  const { text, subtext } = settings;
  const endAt = Date.parse(settings.endDate ?? '');
  if (hasEnded || !(endAt >= clock.now())) return null;
  if (!settings.displayOnAllPage && route?.name !== 'home') return null;

  return (
    <View style={styles.banner}>
      <NorvGallery
        label="Oferta relâmpago"
        images={images.map(({ img, link }) => ({ url: img, link }))}
        bannerHeight={90}
        hasClickOption={false}
        dotStyle={styles.dot}
        onHandleClick={() =>
          follow({ type: settings.typeBanner, value: products?.[0]?.productId }, settings)
        }
      />
      {settings.counterShow && (
        <OfferCountdown endAt={endAt} isByPeriod={settings.counterByPeriod} onEnd={end} />
      )}
      {text && subtext ? (
        <View style={styles.texts}>
          <Text
            numberOfLines={1}
            family={fonts.bold}
            size={fontSizes.fixed.text}
            style={styles.text}
          >
            {text}
          </Text>
          <Text
            numberOfLines={1}
            family={fonts.semibold}
            size={fontSizes.fixed.caption}
            style={styles.subtext}
          >
            {subtext}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.black },
  dot: { width: 20, height: 10, borderRadius: 8 },
  texts: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    maxWidth: '38%',
    alignItems: 'flex-end',
    gap: 4,
    pointerEvents: 'none',
  },
  text: { color: colors.white },
  subtext: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
});
