import { memo, useCallback, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BulletProduct } from './BulletProduct';
import { galleryEntries } from './galleryEntries';
import { ImageViewer } from './ImageViewer';
import { LargeEntry } from './LargeEntry';
import { PageDots } from './PageDots';
import { Thumbnails } from './Thumbnails';
import { VideoPlayer } from './VideoPlayer';
import { SideScroll } from '@/components/Shared/SideScroll';
import type { SideScrollHandle } from '@/components/Shared/SideScroll/types';
import type { CollectionHighlight } from '@/services/highlights';
import type { CatalogProduct } from '@/services/products';

interface Props {
  images?: readonly { url: string }[];
  videos?: readonly string[];
  productInfo: CatalogProduct;
  highlightsCollection: readonly CollectionHighlight[];
  /** Whether the button over the picture may show: it would cover a film. */
  setShowRAButton(allowed: boolean): void;
  /** At first only the entry in view is drawn, so that the page opens at once. */
  isWhole: boolean;
}

export const CAROUSEL_HEIGHT = 400;
/** Left free at its foot for the dots. */
const DOTS_HEIGHT = 24;

/** The product's films and pictures, as they were when its page opened. */
export const CarouselProducts = memo(function CarouselProducts(props: Props) {
  return props.images ? <Gallery {...props} images={props.images} /> : null;
});

function Gallery({
  images,
  videos = [],
  productInfo,
  highlightsCollection,
  setShowRAButton,
  isWhole,
}: Props & { images: readonly { url: string }[] }) {
  const { width, height } = useWindowDimensions();
  const [entries] = useState(() => galleryEntries(images, videos));
  // Behind the first film; a gallery of one film alone opens on it.
  const [start] = useState(videos.length && entries.length > 1 ? 1 : 0);
  const [nearest, setNearest] = useState(start);
  const [selected, setSelected] = useState(start);
  const [openImage, setOpenImage] = useState<number>();
  const [isFilmOpen, setIsFilmOpen] = useState(false);
  const [isInlinePlaying, setIsInlinePlaying] = useState(true);
  const row = useRef<SideScrollHandle>(null);

  const settle = useCallback(
    (at: number) => {
      setSelected(at);
      setShowRAButton(entries[at]?.type !== 'video');
    },
    [entries, setShowRAButton],
  );
  const moveTo = (at: number) => {
    row.current?.scrollTo(at, true);
    // Android doesn't tell when a movement that nobody's finger began has ended.
    settle(at);
  };

  return (
    <View>
      <SideScroll
        ref={row}
        label="Imagens do produto"
        step={width}
        start={start}
        onMove={(position) => setNearest(Math.round(position))}
        onSettle={settle}
      >
        {entries.map((entry, at) => (
          <View key={at} style={[styles.page, { width }]}>
            {(isWhole || at === start) && (
              <LargeEntry
                entry={entry}
                label={
                  entry.type === 'video'
                    ? `Ver o vídeo ${at + 1}`
                    : `Ampliar imagem ${at + 1 - videos.length}`
                }
                height={Math.min(height / 2, CAROUSEL_HEIGHT - DOTS_HEIGHT)}
                isFirst={at === start}
                isSelected={at === selected}
                isPlaying={isInlinePlaying}
                onPress={() =>
                  entry.type === 'video' ? moveTo(at) : setOpenImage(at - videos.length)
                }
              />
            )}
          </View>
        ))}
      </SideScroll>
      <PageDots count={entries.length} current={nearest} onPress={moveTo} />
      {isWhole && <Thumbnails entries={entries} selected={selected} onSelect={moveTo} />}
      {isWhole && (
        <BulletProduct
          product={productInfo}
          highlightsCollection={highlightsCollection}
          onClick={() => {
            setIsInlinePlaying(false);
            setIsFilmOpen(true);
          }}
        />
      )}
      {openImage !== undefined && (
        <ImageViewer images={images} start={openImage} onClose={() => setOpenImage(undefined)} />
      )}
      {isFilmOpen && (
        <VideoPlayer videoId={entries[0]?.videoId} onClose={() => setIsFilmOpen(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: CAROUSEL_HEIGHT, justifyContent: 'center' },
});
