/*
 * Shows a YouTube video at the window's full width, with an optional title below. The link is
 * reduced to an id by getYoutubeID, and the player mounts only with an id and with the screen in
 * front.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getVideoHeight } from '../blockHeights';
import { Text } from '@/components/Shared/Text';
import { useIsInFront } from '@/components/Shared/useIsInFront';
import { VideoFrame } from '@/components/Shared/Video';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { getYoutubeID } from '@/utils/videos';

/** A video with its title. The player is removed while the screen is covered, which stops it. */
export function LongVideo({ url = '', title }: { url?: string; title?: string }) {
  const { width } = useWindowDimensions();
  const isInFront = useIsInFront();
  const height = getVideoHeight(width);
  const videoId = getYoutubeID(url);
  // The box around the player keeps its height while the player is absent, so the title below
  // doesn't jump when the screen is covered or uncovered. A missing title draws no line, but the
  // player still gets 'Vídeo' as its name.
  return (
    <View>
      <View style={{ height }}>
        {isInFront && !!videoId && (
          <VideoFrame videoId={videoId} title={title || 'Vídeo'} width={width} height={height} />
        )}
      </View>
      {!!title && <Text style={styles.title}>{title}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingVertical: 10,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
    color: colors.primaryColor,
    fontFamily: fonts.heading,
    fontSize: fontSizes.fixed.largeTitle,
  },
});
