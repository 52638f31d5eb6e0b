/*
 * Shows one product, with a price bar that slides in over the page. The outer component reads the
 * route and reports the category; the keyed inner one loads the record and chooses between
 * skeleton, failure and page. Scroll positions go to usePriceBar, which decides when the bar is
 * drawn and visible, while the bar's measured height flows back to reserve room below the content.
 * Blocks that fail to render are contained by ProductBlock.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { FloatingPrice } from './parts/FloatingPrice';
import { ProductBlock } from './parts/ProductBlock';
import { ProductContainer } from './parts/ProductContainer';
import { ProductDetailsSkeleton } from './parts/ProductDetailsSkeleton';
import { SmartRecommender } from './parts/related/SmartRecommender';
import { usePriceBar } from './usePriceBar';
import { useProductDetails } from './useProductDetails';
import { EVENT_VIEW_CATEGORY, trackEvent } from '@/analytics/attributionBridge';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { PostLoginBiometricPrompt } from '@/components/Shop/Login/PostLoginBiometricPrompt';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import type { ScreenProps } from '@/navigation/params';

export function ProductDetailsPage({ route, navigation }: ScreenProps<'ProductDetailsPage'>) {
  // The id is turned into a string below for both key and prop, so 101000 and "101000" count as
  // the same product. The login prompt stands outside the keyed part and keeps its state when the
  // product changes.
  const { productId, item, justLoggedIn } = route.params;
  useSmartlookTracking('ProductDetailsPage');

  const { id: categoryId, name: category } = item ?? {};
  // The id is a dependency besides the name, so moving between two categories with the same name
  // is still reported.
  useEffect(() => {
    trackEvent(EVENT_VIEW_CATEGORY, { name: category });
  }, [categoryId, category]);

  // The key resets all state when the product changes, so the former one cannot be bought by mistake.
  return (
    <>
      <PostLoginBiometricPrompt navigation={navigation} justLoggedIn={justLoggedIn} />
      <Product key={String(productId)} productId={String(productId)} />
    </>
  );
}

function Product({ productId }: { productId: string }) {
  const { product, isLoading, wasKnown, retry, ...details } = useProductDetails(productId);
  const bar = usePriceBar();
  const [isScrolled, setIsScrolled] = useState(false);
  // The early exits come after the hooks, whose order has to stay the same in every render.
  if (isLoading) return <ProductDetailsSkeleton />;
  // Two cases end here: no product at all means it was not found, while an object without a
  // productId means the loading failed. Both offer the same retry.
  if (!product?.productId) {
    const text = product ? 'Não foi possível carregar o produto.' : 'Produto não encontrado.';
    return <LoadFailure text={text} onRetry={retry} />;
  }
  // The bottom padding equals the bar's height while it is visible, so the bar does not cover the
  // last content. The bar's presence drives both opacity and position: at 0 it sits 100 lower and
  // transparent, at 0.5 it is 50 lower and half visible, at 1 it is in place. While hidden it lets
  // touches through to the page.
  return (
    <FadeIn isInstant={wasKnown}>
      <KeyboardAwareScrollView
        bottomOffset={50}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          bar.onScroll(nativeEvent.contentOffset.y);
          // Set by the first scroll and never reset, so the related products are mounted only when
          // someone scrolls, and then stay.
          setIsScrolled(true);
        }}
        contentContainerStyle={{ paddingBottom: bar.isVisible ? bar.height : 0 }}
      >
        <ProductContainer
          product={product}
          setSectionY={bar.setSectionY}
          onRetry={retry}
          {...details}
        />
        {isScrolled && (
          <ProductBlock name="Related" product={product}>
            <SmartRecommender productId={productId} />
          </ProductBlock>
        )}
      </KeyboardAwareScrollView>
      {bar.isDrawn && (
        <Animated.View
          style={[
            styles.bar,
            {
              opacity: bar.presence,
              pointerEvents: bar.isVisible ? 'auto' : 'none',
              transform: [
                {
                  translateY: bar.presence.interpolate({
                    inputRange: [0, 1],
                    outputRange: [100, 0],
                  }),
                },
              ],
            },
          ]}
        >
          <ProductBlock name="PriceBar" product={product}>
            <FloatingPrice
              product={product}
              isKitLook={details.isKitLook}
              onLayout={({ nativeEvent }) => bar.setHeight(nativeEvent.layout.height)}
            />
          </ProductBlock>
        </Animated.View>
      )}
    </FadeIn>
  );
}

/** Fades in a product that was not cached. */
function FadeIn({ isInstant, children }: { isInstant: boolean; children: ReactNode }) {
  // The function form creates the animated value once. A known product starts fully opaque, so it
  // appears without a fade.
  const [opacity] = useState(() => new Animated.Value(isInstant ? 1 : 0));
  useEffect(() => {
    // Nothing to animate, as the opacity already started at 1.
    if (isInstant) return;
    Animated.timing(opacity, { toValue: 1, duration: 400, useNativeDriver: NATIVE_DRIVER }).start();
  }, [isInstant, opacity]);
  return <Animated.View style={[styles.page, { opacity }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  // Clips the price bar while it slides in from below.
  page: { flex: 1, overflow: 'hidden' },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1 },
});
