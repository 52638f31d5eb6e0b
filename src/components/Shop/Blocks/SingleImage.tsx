import { memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { getSingleImageHeight } from './blockHeights';
import { LinkedPicture } from './LinkedPicture';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { LinkValue } from '@/services/content/contentRedirect';

interface Props {
  size: 'P' | 'M';
  image?: string;
  link?: LinkValue;
  linkType?: string;
}

/** One full-width picture, small or medium. */
export const SingleImage = memo(function SingleImage({ size, image, link, linkType }: Props) {
  const { width } = useWindowDimensions();
  const { follow } = useContentRedirect();
  return (
    <LinkedPicture
      uri={image}
      width={width}
      height={getSingleImageHeight(width, size) || 184}
      label="Ver promoção"
      onPress={linkType ? () => follow({ type: linkType, value: link ?? '' }) : undefined}
      style={styles.block}
    />
  );
});

const styles = StyleSheet.create({ block: { marginTop: 16 } });
