/*
 * Turns a raw content block into one notice bar. The block is normalised first; its layout then
 * selects the component to draw, and the palette, link and spoken text are chosen to match. The
 * layout component reports presses, closing and expiry through callbacks, and closing runs through
 * the dismiss of useHelloBar, which also supplies the visibility.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { copyCoupon } from '../Coupons/copyCoupon';
import { BannerLayout, CountdownLayout, MessageLayout } from './layouts';
import { hasHelloBarContent, normalizeHelloBar } from './normalizeHelloBar';
import { resolvePalette } from './palettes';
import { runHelloBarRedirect } from './runHelloBarRedirect';
import { useHelloBar } from './useHelloBar';
import type { HelloBarProps } from './index';
import type { AppNavigation } from '@/navigation/params';
import { screenReader } from '@/platform/screenReader';

const LAYOUTS = { message: MessageLayout, countdown: CountdownLayout, banner: BannerLayout };

export function HelloBarStrip({ id, item: block, ...events }: HelloBarProps & { id: string }) {
  const navigation = useNavigation<AppNavigation>();
  const item = useMemo(() => normalizeHelloBar(block), [block]);
  const { isVisible, dismiss, containerStyle } = useHelloBar({ id });
  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (!isVisible || !hasHelloBarContent(item)) return null;

  const { layout, action } = item;
  const isBanner = layout === 'banner';
  // A banner takes the dark palette whatever its tone and colour overrides say.
  const palette = isBanner ? resolvePalette('dark') : resolvePalette(item.tone, item.colors);
  // Outside banners the action's redirect comes first and the block's own is the fallback, for
  // instance when the button only copies a coupon.
  const redirect = isBanner ? item.redirect : (action?.redirect ?? block.redirect);
  const spoken = isBanner ? item.imageAlt : item.title;
  const Layout = LAYOUTS[layout];

  // With both a redirect and a coupon, the redirect wins and nothing is copied.
  function runAction() {
    if (action?.redirect) runHelloBarRedirect(action.redirect, navigation);
    else if (action?.coupon) void copyCoupon(action.coupon);
  }

  // A missing `dismissible` counts as closable; only an explicit false turns it off. Without a
  // redirect type, onPress is undefined.
  return (
    <Animated.View
      role="alert"
      onLayout={() => spoken && screenReader.announce(`Aviso: ${spoken}`)}
      style={[
        styles.strip,
        { backgroundColor: palette.background },
        palette.border ? { borderBottomWidth: 1, borderColor: palette.border } : null,
        containerStyle,
      ]}
    >
      <Layout
        item={item}
        palette={palette}
        dismissible={item.dismissible !== false}
        onPress={redirect?.type ? () => runHelloBarRedirect(redirect, navigation) : undefined}
        onAction={runAction}
        onDismiss={() => {
          // Not awaited, so the parent hears of the closing without waiting for the dismissal to
          // finish.
          void dismiss();
          events.onClose?.(id);
        }}
        onExpire={() => {
          // Only 'hide' closes the bar at expiry, but the parent is told in either case.
          if (item.onExpire === 'hide') void dismiss();
          events.onExpire?.(id);
        }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ strip: { overflow: 'hidden' } });
