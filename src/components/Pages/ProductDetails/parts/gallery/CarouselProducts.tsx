import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BulletProduct } from './BulletProduct';
import { type GalleryEntry, galleryEntries } from './galleryEntries';
import { LargeEntry } from './LargeEntry';
import { PageDots } from './PageDots';
import { Thumbnails } from './Thumbnails';
import { ImageViewer } from '@/components/Shared/ImageViewer';
import { SideScroll } from '@/components/Shared/SideScroll';
import type { SideScrollHandle } from '@/components/Shared/SideScroll/types';
import { FullScreenVideo } from '@/components/Shared/Video';
import type { CollectionHighlight } from '@/services/catalogue/highlights';
import type { CatalogProduct } from '@/services/catalogue/products';

interface Props {
  images?: readonly { url: string }[];
  videos?: readonly string[];
  productInfo: CatalogProduct;
  highlightsCollection: readonly CollectionHighlight[];
  /** Called with false while a video is in view: the augmented-reality button would cover it. */
  setShowRAButton(allowed: boolean): void;
  /** While false only the entry in view is rendered, so that the page opens quickly. */
  isPainted: boolean;
}

export const CAROUSEL_HEIGHT = 400;
/** Reserved at the bottom for the page dots. */
const DOTS_HEIGHT = 24;

/** The product's videos and images, with the promo strip and the full-screen viewers. */
export const CarouselProducts = memo(function CarouselProducts(props: Props) {
  const { images, videos, productInfo, highlightsCollection, setShowRAButton, isPainted } = props;
  const entries = useMemo(() => galleryEntries(images ?? [], videos ?? []), [images, videos]);
  const [openImage, setOpenImage] = useState<number>();
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  const [isInlinePlaying, setIsInlinePlaying] = useState(true);
  if (!images) return null;

  const videoCount = entries.length - images.length;
  return (
    <View>
      <Pager
        // The refreshed record can have other entries than the card's, which shifts the positions.
        key={`${videoCount}-${images.length}`}
        entries={entries}
        videoCount={videoCount}
        isPlaying={isInlinePlaying}
        isPainted={isPainted}
        setShowRAButton={setShowRAButton}
        onOpenImage={setOpenImage}
      />
      {isPainted && (
        <BulletProduct
          product={productInfo}
          highlightsCollection={highlightsCollection}
          onClick={
            videoCount > 0
              ? () => {
                  setIsInlinePlaying(false);
                  setIsVideoOpen(true);
                }
              : undefined
          }
        />
      )}
      {openImage !== undefined && (
        <ImageViewer
          label="Imagens do produto"
          urls={images.map(({ url }) => url)}
          start={openImage}
          onClose={() => setOpenImage(undefined)}
        />
      )}
      {isVideoOpen && (
        <FullScreenVideo
          title="Vídeo do produto"
          videoId={entries[0]?.videoId}
          onClose={() => setIsVideoOpen(false)}
        />
      )}
    </View>
  );
});

interface PagerProps extends Pick<Props, 'setShowRAButton' | 'isPainted'> {
  entries: readonly GalleryEntry[];
  videoCount: number;
  isPlaying: boolean;
  onOpenImage(imageIndex: number): void;
}

function Pager(props: PagerProps) {
  const { entries, videoCount, isPlaying, isPainted, setShowRAButton, onOpenImage } = props;
  const { width, height } = useWindowDimensions();
  // Starts after the first video, unless that is the only entry.
  const start = videoCount && entries.length > 1 ? 1 : 0;
  const [nearest, setNearest] = useState(start);
  const [selected, setSelected] = useState(start);
  const row = useRef<SideScrollHandle>(null);
  useEffect(() => () => setShowRAButton(true), [setShowRAButton]);

  const settle = useCallback(
    (at: number) => {
      setSelected(at);
      setShowRAButton(at >= videoCount);
    },
    [videoCount, setShowRAButton],
  );
  const moveTo = (at: number) => {
    row.current?.scrollTo(at, true);
    // Android emits no scroll-end event for a programmatic scroll.
    settle(at);
  };

  return (
    <>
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
            {(isPainted || at === start) && (
              <LargeEntry
                entry={entry}
                label={
                  entry.type === 'video'
                    ? `Ver o vídeo ${at + 1}`
                    : `Ampliar imagem ${at + 1 - videoCount}`
                }
                height={Math.min(height / 2, CAROUSEL_HEIGHT - DOTS_HEIGHT)}
                isFirst={at === start}
                isSelected={at === selected}
                isPlaying={isPlaying}
                onPress={() => (entry.type === 'video' ? moveTo(at) : onOpenImage(at - videoCount))}
              />
            )}
          </View>
        ))}
      </SideScroll>
      <PageDots count={entries.length} current={nearest} onPress={moveTo} />
      {isPainted && <Thumbnails entries={entries} selected={selected} onSelect={moveTo} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { height: CAROUSEL_HEIGHT, justifyContent: 'center' },
});
