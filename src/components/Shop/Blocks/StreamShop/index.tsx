import { StyleSheet, View } from 'react-native';
import { BlockTitle } from '../BlockTitle';
import { HomeVideoCarouselSkeleton } from '../placeholders';
import { handleCarouselMessage, type LiveListeners } from './liveMessages';
import { carouselHeight, type CarouselOptions, carouselPage } from './livePages';
import { LivePlayer } from './LivePlayer';
import { LIVE_ORIGINS } from './liveUrls';
import { useLiveCommerce } from './useLiveCommerce';
import { useIsInFront } from '@/components/Shared/useIsInFront';
import { PurchaseRestrictionDialog } from '@/components/Shop/PurchaseGates/PurchaseRestrictionDialog';
import { buildSettings } from '@/config/environmentConstants';
import { WebView } from '@/platform/webView';
import { fontSizes } from '@/theme/sizes';

interface Props extends Partial<CarouselOptions>, LiveListeners {
  title?: string;
  onPressSeeAll?(): void;
}

const DEFAULTS: CarouselOptions = {
  theme: 'dark',
  paddingH: 16,
  aspectRatio: '9/16',
  videosWidthPx: 160,
  gapPx: 12,
  borderRadiusPx: 16,
  useActiveVideosFrom: buildSettings.STREAMSHOP_STORE_SLUG,
};

/** The live-commerce service's row of product videos, and its full-screen player. */
export function StreamShop(props: Props) {
  const { title = 'Veja vídeos sobre os produtos', onPressSeeAll, onEvent, onStatus } = props;
  const options = { ...DEFAULTS, ...props };
  const { live, isLoading, playerUrl, underageNotice } = useLiveCommerce({ onEvent, onStatus });
  // Removing the web view stops its videos while another screen is in front.
  const isInFront = useIsInFront();
  const notice = <PurchaseRestrictionDialog {...underageNotice} />;
  const inset = { paddingHorizontal: options.paddingH };

  return (
    <View style={styles.section}>
      <BlockTitle
        title={title}
        theme={options.theme}
        size={fontSizes.fixed.sectionTitle}
        onSeeAll={onPressSeeAll}
        style={inset}
      />
      <View style={[styles.box, { height: carouselHeight(options) }]}>
        {isInFront && (
          <WebView
            title={title || 'Vídeos'}
            source={{ html: carouselPage(options), baseUrl: buildSettings.STREAMSHOP_ADS_BASE_URL }}
            allowedOrigins={LIVE_ORIGINS}
            scrollEnabled={false}
            onMessage={(text) => handleCarouselMessage(text, live)}
            onLoadEnd={live.markLoaded}
          />
        )}
        {isInFront && isLoading && (
          <View style={styles.placeholder}>
            <HomeVideoCarouselSkeleton />
          </View>
        )}
      </View>
      <LivePlayer url={playerUrl} live={live}>
        {!!playerUrl && notice}
      </LivePlayer>
      {!playerUrl && notice}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 16 },
  box: { overflow: 'hidden' },
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', pointerEvents: 'none' },
});
