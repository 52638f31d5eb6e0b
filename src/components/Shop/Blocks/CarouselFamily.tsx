/*
 * Loads the family tree and shows the children of its first root as a carousel with dots. Until
 * there are children to show, a placeholder of the slides' height takes their place. The slider
 * keeps the current index, which the carousel reports, and pressing a slide passes its family to
 * the redirection handler.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BlockPlaceholder } from './BlockPlaceholder';
import { FamilyTitle } from './FamilyTitle';
import { usePictureRatio } from './usePictureRatio';
import { Carousel } from '@/components/Shared/Carousel';
import { Picture } from '@/components/Shared/Picture';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import { FAMILIES_ADDRESS, type FamilyNode, familyTree } from '@/services/content/families';
import { useFetch } from '@/services/http/useFetch';
import { colors } from '@/theme/colors';

/** A carousel of the notebook families. The placeholder stays if the request fails. */
export const CarouselFamily = memo(function CarouselFamily({ theme }: { theme?: string }) {
  const { data: families } = useFetch(FAMILIES_ADDRESS, familyTree);
  // A tree that is missing, empty or without children gives an empty list, which keeps the
  // placeholder on screen.
  const nodes = families?.[0]?.children ?? [];

  return (
    <View style={styles.block}>
      <FamilyTitle theme={theme}>Famílias de Notebooks Norv</FamilyTitle>
      {nodes.length ? (
        <FamilySlider nodes={nodes} />
      ) : (
        <View style={styles.placeholder}>
          <BlockPlaceholder width="100%" height={HEIGHT} radius={16} theme={theme} />
        </View>
      )}
    </View>
  );
});

/**
 * Mounted only with at least one node. Slides that the carousel marks as copies are taken out of
 * the tab order, so that the keyboard doesn't stop at the same family twice.
 */
function FamilySlider({ nodes }: { nodes: FamilyNode[] }) {
  const { width } = useWindowDimensions();
  const { handleFamilyRedirection } = useContentRedirect();
  // Only the dots read this index.
  const [current, setCurrent] = useState(0);
  return (
    <>
      <Carousel
        items={nodes}
        label="Famílias de notebooks"
        itemWidth={width}
        onChange={setCurrent}
        renderItem={(node, isCopy) => (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={node.name}
            tabIndex={isCopy ? -1 : 0}
            style={({ pressed }) => [styles.slide, pressed && styles.pressed]}
            onPress={() => handleFamilyRedirection(node)}
          >
            <WholePicture uri={node.image} maxWidth={width - 2 * SIDE} />
          </Pressable>
        )}
      />
      <View aria-hidden style={styles.dots}>
        {nodes.map((_, at) => (
          <View key={at} style={[styles.dot, at === current && styles.currentDot]} />
        ))}
      </View>
    </>
  );
}

/** Renders the image as large as possible without cropping. */
function WholePicture({ uri, maxWidth }: { uri?: string; maxWidth: number }) {
  // The ratio is width divided by height.
  const ratio = usePictureRatio(uri, 1);
  // With a maxWidth of 358, a ratio of 1.5 gives 300 by 200. A ratio of 2 would need 400, so the
  // width stops at 358 and the height falls to 179.
  const width = Math.min(maxWidth, HEIGHT * ratio);
  return <Picture uri={uri} width={width} height={width / ratio} style={styles.picture} />;
}

/**
 * Shared by the placeholder and the slides, so that the picture area keeps its height when the
 * families arrive.
 */
const HEIGHT = 200;
const SIDE = 16;

/**
 * The current dot overrides width and colour and keeps the height and radius, which turns it into
 * a short bar.
 */
const styles = StyleSheet.create({
  block: { gap: 10, paddingVertical: 16 },
  placeholder: { marginHorizontal: SIDE },
  slide: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.85 },
  picture: { borderRadius: 16 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: colors.grayBorder },
  currentDot: { width: 19, backgroundColor: colors.primaryColor },
});
