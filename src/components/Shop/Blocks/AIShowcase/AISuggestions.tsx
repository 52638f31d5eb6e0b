/*
 * Shows recommended products in a framed carousel with a title and page dots. The title and the
 * number of items come from the props, then from the matching block of the home content, then from
 * defaults. The product hook decides what the frame holds: a skeleton during the first load, the
 * cards afterwards, or nothing at all when there is no source or no product. The card width is
 * computed once and handed to both the skeleton and the pages, so that the two line up.
 */
import { memo, useEffect, useId, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HomeAISuggestionsCardsSkeleton } from '../placeholders';
import { SuggestionCard } from './cards';
import { AI_TITLE, type AIShowcaseProps, useAIShowcaseProducts } from './useAIShowcaseProducts';
import { AiMark } from '@/components/Shared/AiMark';
import { PaginationDots } from '@/components/Shared/PaginationDots';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Defs, LinearGradient, Path, Stop, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useCouponStore } from '@/stores/useCouponStore';
import { useHome } from '@/stores/useHome';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

const GAP = 12;

/** A framed carousel of recommended products, one wide card per page. */
export const AISuggestions = memo(function AISuggestions(props: AIShowcaseProps) {
  const { theme } = props;
  const aiBlock = useHome(({ homeObj }) =>
    homeObj.components?.find((block) => block.type === BLOCK.AI_SUGGESTIONS),
  );
  // Only a missing title falls through to the next source. An empty one stays empty: the text then
  // loses its header role, and the carousel takes AI_TITLE as its label.
  const title = props.title ?? aiBlock?.title ?? AI_TITLE;
  const { products, isLoading, hasLoadedOnce, hasSourceData } = useAIShowcaseProducts({
    ...props,
    itemsCount: props.itemsCount ?? aiBlock?.itemsCount,
  });
  // The frame's margins and padding take 2 * (16 + 16) = 64, so a card is 24 narrower than the
  // space inside the frame: 302 in a window of 390.
  const cardWidth = useWindowDimensions().width - 88;
  // Runs once on mount, even if nothing is rendered. The void keeps the effect from returning a
  // value, which React would take for a cleanup function.
  useEffect(() => void useCouponStore.getState().fetchCoupons(), []);

  // Later loads don't count, so the old cards stay on screen instead of giving way to the
  // skeleton.
  const isFirstLoad = isLoading && !hasLoadedOnce;
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!hasSourceData || !(isFirstLoad || products.length)) return null;
  const isDark = theme === 'dark';
  return (
    <View style={styles.frame}>
      <FrameBackground />
      <View style={styles.header}>
        <Text
          accessibilityRole={title ? 'header' : undefined}
          numberOfLines={1}
          size={fontSizes.button}
          color={isDark ? colors.white : colors.black}
          style={styles.title}
        >
          {title}
        </Text>
        <View style={styles.icon}>
          <AiMark />
        </View>
      </View>
      {isFirstLoad ? (
        <HomeAISuggestionsCardsSkeleton cardWidth={cardWidth} />
      ) : (
        <Pages
          // Another list starts at its first card.
          key={products.map(({ productId }) => productId).join()}
          label={title || AI_TITLE}
          {...{ products, cardWidth, theme }}
        />
      )}
    </View>
  );
});

/** Translucent, so that it suits both themes. */
function FrameBackground() {
  // Gives each frame its own gradient id, so that the fill can't refer to the gradient of another
  // frame.
  const id = useId();
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={colors.aiSuggestions.gradient.start} stopOpacity={0.35} />
            <Stop offset="1" stopColor={colors.aiSuggestions.gradient.end} stopOpacity={0.3} />
          </LinearGradient>
        </Defs>
        <Path d="M0 0h1v1H0z" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

interface PagesProps {
  label: string;
  products: CatalogProduct[];
  cardWidth: number;
  theme?: string;
}

function Pages({ label, products, cardWidth, theme }: PagesProps) {
  // Starts at 0 again whenever the parent's key, the joined product ids, changes and remounts this
  // component.
  const [page, setPage] = useState(0);
  // The dark palette is nested within the light one, so both branches yield an object with a
  // pagination entry.
  const { pagination } = theme === 'dark' ? colors.aiSuggestions.dark : colors.aiSuggestions;
  return (
    <>
      <SideScroll
        label={label}
        gap={GAP}
        step={cardWidth + GAP}
        onMove={(position) => setPage(Math.round(position))}
      >
        {products.map((product, at) => (
          <SuggestionCard key={at} product={product} width={cardWidth} theme={theme} />
        ))}
      </SideScroll>
      <PaginationDots count={products.length} active={page} color={pagination.inactive} />
    </>
  );
}

/**
 * The frame's hidden overflow clips the absolutely placed background to the rounded corners.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', gap: 12, margin: 16, padding: 16, paddingTop: 20, borderRadius: 24 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: fonts.heading },
  icon: { overflow: 'hidden', borderRadius: 16 },
});
