import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { bannerWidth, GAP, SIDE, USUAL_RATIO } from './bannerLayout';
import { usePictureRatio } from './usePictureRatio';
import { Carousel } from '@/components/Shared/Carousel';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { HeroPanel } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const AUTOPLAY_MS = 5000;

interface Props {
  contents?: HeroPanel[];
  theme?: string;
}

/** The hero carousel. Every banner takes the aspect ratio of the first image. */
export function HomeBanner({ contents = [], theme }: Props) {
  const window = useWindowDimensions();
  const ratio = usePictureRatio(contents[0]?.image, USUAL_RATIO);
  const width = bannerWidth(window.width, contents.length);
  if (!contents.length) return null;
  return (
    <Carousel
      items={contents}
      label="Destaques"
      itemWidth={width}
      gap={GAP}
      inset={SIDE}
      autoplayMs={AUTOPLAY_MS}
      style={styles.row}
      renderItem={(panel, isCopy) => (
        <BannerCard
          panel={panel}
          width={width}
          height={Math.ceil(width / ratio)}
          place={contents.indexOf(panel)}
          isCopy={isCopy}
          theme={theme}
        />
      )}
    />
  );
}

interface CardProps {
  panel: HeroPanel;
  width: number;
  height: number;
  place: number;
  isCopy: boolean;
  theme?: string;
}

function BannerCard({ panel, width, height, place, isCopy, theme }: CardProps) {
  const { follow } = useContentRedirect();
  const tabIndex = isCopy ? -1 : 0;
  const [first, second] = panel.buttons ?? [];
  return (
    <View style={[styles.card, theme !== 'dark' && styles.light]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Destaque ${place + 1}`}
        tabIndex={tabIndex}
        style={({ pressed }) => pressed && styles.pressed}
        onPress={() => follow(panel.redirect, panel)}
      >
        <Picture
          uri={panel.image}
          width={width}
          height={height}
          fit="cover"
          isFirst={!place}
          style={styles.picture}
        />
      </Pressable>
      {panel.bannerType === 'double_buttons' && (
        <View style={styles.buttons}>
          {[first, second].map((button, at) => (
            <Pressable
              key={at}
              accessibilityRole="button"
              tabIndex={tabIndex}
              style={({ pressed }) => [
                styles.button,
                !at && styles.lime,
                pressed && styles.pressed,
              ]}
              onPress={() => button?.redirect?.value && follow(button.redirect, button)}
            >
              <Text style={[styles.caption, !at && styles.onLime]}>{button?.text ?? ''}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

const RADIUS = 24;

const styles = StyleSheet.create({
  row: { paddingVertical: 8 },
  card: { borderRadius: RADIUS, boxShadow: '0 2px 6px rgba(0, 0, 0, 0.2)' },
  light: { backgroundColor: colors.white },
  picture: { borderRadius: RADIUS },
  pressed: { opacity: 0.95 },
  buttons: {
    position: 'absolute',
    bottom: 20,
    left: 25,
    right: 25,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    pointerEvents: 'box-none',
  },
  button: { flexShrink: 1, padding: 10, borderRadius: 40, backgroundColor: colors.white },
  lime: { backgroundColor: colors.greenLime },
  caption: {
    color: colors.black,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.reviewStarsText,
  },
  onLime: { color: colors.white },
});
