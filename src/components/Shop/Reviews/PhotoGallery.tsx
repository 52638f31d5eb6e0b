import { memo, type ReactNode, useId, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReviewPhoto } from './reviewCardData';
import { Icon } from '@/components/Shared/Icon';
import { ImageViewer } from '@/components/Shared/ImageViewer';
import { Picture } from '@/components/Shared/Picture';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Defs, LinearGradient, Path, Stop, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const TITLE = 'Fotos das avaliações';
const photoMetrics = { width: 135, height: 180, gap: 16 };
const ratingShadowHeight = 48;
const { photoRatingBadge, photoRatingBadgeOpacity } = colors.productEvaluation;

/** The photos of several reviews, each with its review's rating. */
export const PhotoGallery = memo(function PhotoGallery({ photos }: { photos: ReviewPhoto[] }) {
  if (!photos.length) return null;
  return (
    <View style={styles.gallery}>
      <Text accessibilityRole="header" style={styles.title}>
        {TITLE}
      </Text>
      <PhotoStrip
        label={TITLE}
        urls={photos.map(({ uri }) => uri)}
        renderBadge={(at) => <PhotoRatingShadow rating={photos[at]!.rating} />}
        {...photoMetrics}
      />
    </View>
  );
});

function PhotoRatingShadow({ rating }: { rating: number }) {
  const id = useId();
  const { width } = photoMetrics;
  return (
    <View style={styles.shadow}>
      <Svg aria-hidden width={width} height={ratingShadowHeight}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={photoRatingBadge} stopOpacity={0} />
            <Stop offset="1" stopColor={photoRatingBadge} stopOpacity={photoRatingBadgeOpacity} />
          </LinearGradient>
        </Defs>
        <Path d={`M0 0h${width}v${ratingShadowHeight}H0z`} fill={`url(#${id})`} />
      </Svg>
      <View style={styles.badge}>
        <Text style={styles.rating}>{rating}</Text>
        <Icon set="material" name="star" size={14} color={colors.white} />
      </View>
    </View>
  );
}

interface StripProps {
  label: string;
  urls: string[];
  width: number;
  height: number;
  gap: number;
  renderBadge?(position: number): ReactNode;
}

/** A scrolling row of photos. A tap opens the full-screen viewer at that photo. */
export function PhotoStrip({ label, urls, gap, renderBadge, ...size }: StripProps) {
  const [open, setOpen] = useState<number>();
  if (!urls.length) return null;
  return (
    <View>
      <SideScroll label={label} gap={gap} inset={16}>
        {urls.map((uri, at) => (
          <View key={at} style={styles.photo}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`Ampliar foto ${at + 1} de ${urls.length}`}
              onPress={() => setOpen(at)}
            >
              <Picture uri={uri} fit="cover" {...size} />
            </Pressable>
            {renderBadge?.(at)}
          </View>
        ))}
      </SideScroll>
      {open !== undefined && (
        <ImageViewer label={label} urls={urls} start={open} onClose={() => setOpen(undefined)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { gap: 12, paddingBottom: 20 },
  title: { paddingHorizontal: 16, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
  photo: { overflow: 'hidden', borderRadius: 8, backgroundColor: colors.lightGray },
  shadow: { position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none' },
  badge: {
    position: 'absolute',
    left: 8,
    bottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  rating: { color: colors.white, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text },
});
