/*
 * Shows a short selection of the coupons that are valid at the time of rendering, and nothing when
 * there are none. The same filtered list feeds both the tiles and the screen behind the link.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { BlockTitle } from '../BlockTitle';
import { CouponGrid, GRID_PADDING } from './CouponGrid';
import { currentCoupons } from './exclusiveCouponRules';
import type { AppNavigation } from '@/navigation/params';
import type { BlockOf } from '@/services/content/contentBlocks';

const MAX_TILES = 4;

interface Props {
  item: BlockOf<'exclusive_coupons'>;
  theme?: string;
}

/** The first exclusive coupons, with a link to the screen that lists all of them. */
export function ExclusiveCoupons({ item, theme }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const { title } = item;
  const items = currentCoupons(item);
  if (!items.length) return null;
  const handleViewAll = () =>
    navigation.navigate('home', { screen: 'ExclusiveCoupons', params: { title, items, theme } });
  // The link appears from the fifth coupon on, since up to four are already on show.
  return (
    <View style={styles.block}>
      <BlockTitle
        title={title}
        theme={theme}
        onSeeAll={items.length > MAX_TILES ? handleViewAll : undefined}
      />
      <CouponGrid coupons={items.slice(0, MAX_TILES)} theme={theme} />
    </View>
  );
}

/**
 * The padding has to be GRID_PADDING, because the tiles subtract exactly that from the window's
 * width.
 */
const styles = StyleSheet.create({ block: { gap: 16, padding: GRID_PADDING } });
