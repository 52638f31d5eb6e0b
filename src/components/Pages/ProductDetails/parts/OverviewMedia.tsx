/*
 * Shows the product's "Visão Geral" field under a heading, as a video, a picture or HTML,
 * whichever overviewKind reports for its first value. Videos go on to OverviewVideo, which chooses
 * between the embedded player and a plain web view. A product without the field, or with an empty
 * list, renders nothing, not even the heading.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { overviewKind } from '../overviewKind';
import { Html } from '@/components/Shared/Html';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { VideoFrame } from '@/components/Shared/Video';
import { WebView } from '@/platform/webView';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { getYoutubeID } from '@/utils/videos';

const PADDING = 14;
const VIDEO_HEIGHT = 322;
const VIDEO_TITLE = 'Vídeo do produto';
/**
 * Kept outside the component so that Html gets the same object on each render.
 */
const HTML_STYLE = { color: colors.black };
const ANY_SECURE_ORIGIN = ['https://*'];

/** The product's "Visão Geral" field: a video, an image or HTML. */
export const OverviewMedia = memo(function OverviewMedia({ product }: { product: CatalogProduct }) {
  // The box has PADDING on both sides, so a window 360 wide leaves 360 - 2 * 14 = 332 for the
  // video or picture. The hook renders again when the window is resized or rotated, in spite of
  // memo.
  const width = useWindowDimensions().width - 2 * PADDING;
  const values = product['Visão Geral'] ?? [];
  const [first] = values;
  if (first === undefined) return null;
  // Only the first value decides the kind, and a video or picture uses that value alone. HTML
  // takes the whole list joined with commas: ['<p>a', 'b</p>'] becomes '<p>a,b</p>'.
  const kind = overviewKind(first);
  return (
    <View>
      <Text
        accessibilityRole="header"
        size={fontSizes.subtitle}
        family={fonts.bold}
        style={styles.heading}
      >
        Saiba mais sobre esse produto:
      </Text>
      <View style={styles.box}>
        {kind === 'video' && <OverviewVideo url={first} width={width} />}
        {kind === 'image' && (
          <Picture
            uri={first}
            label={product.productName}
            width={width}
            height={400}
            style={styles.image}
          />
        )}
        {kind === 'html' && <Html html={values.join(',')} baseStyle={HTML_STYLE} />}
      </View>
    </View>
  );
});

/**
 * A result equal to the url itself counts as "no video id", and the address is then opened
 * unchanged in a WebView. Other results go to VideoFrame as the id.
 */
function OverviewVideo({ url, width }: { url: string; width: number }) {
  // Watch pages and short links refuse to be framed, so a link with a video id opens the player.
  const videoId = getYoutubeID(url);
  const size = { width, height: VIDEO_HEIGHT };
  return (
    <View style={styles.video}>
      <Text family={fonts.semibold}>Video</Text>
      {videoId === url ? (
        <WebView
          title={VIDEO_TITLE}
          source={{ uri: url }}
          allowedOrigins={ANY_SECURE_ORIGIN}
          style={size}
        />
      ) : (
        <VideoFrame title={VIDEO_TITLE} videoId={videoId} {...size} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: PADDING, paddingTop: 24 },
  box: { padding: PADDING },
  image: { borderRadius: 20 },
  video: { gap: 20 },
});
