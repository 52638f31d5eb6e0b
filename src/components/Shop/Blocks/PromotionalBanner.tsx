import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getBannerHeight } from './blockHeights';
import { LinkedPicture } from './LinkedPicture';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { BlockOf } from '@/services/content/contentBlocks';

const PAGE_PADDING = 16;

/** A rounded picture with the aspect ratio of its named size. */
export function PromotionalBanner({
  item,
  isHome = true,
}: {
  item?: BlockOf<'promotional_banner'>;
  isHome?: boolean;
}) {
  const width = useWindowDimensions().width - (isHome ? 0 : 2 * PAGE_PADDING);
  const { follow } = useContentRedirect();
  if (!item) return null;
  const height = getBannerHeight(width, item.size);
  return (
    <View style={isHome ? styles.home : styles.page}>
      {height > 0 && (
        <LinkedPicture
          uri={item.image}
          width={width}
          height={height}
          label={item.title || 'Ver promoção'}
          onPress={item.redirect?.type ? () => follow(item.redirect, item) : undefined}
          style={styles.picture}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  home: { marginTop: 28 },
  page: { padding: PAGE_PADDING },
  picture: { borderRadius: 16 },
});
