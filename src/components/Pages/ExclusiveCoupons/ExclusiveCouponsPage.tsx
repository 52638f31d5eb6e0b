/*
 * Shows the title and coupons that arrive in the route's params, so it loads nothing and needs the
 * caller to pass both.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BlockTitle } from '@/components/Shop/Blocks/BlockTitle';
import { CouponGrid, GRID_PADDING } from '@/components/Shop/Blocks/ExclusiveCoupons/CouponGrid';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** All coupons of the home's block, in light colours whatever the home's theme. */
export const ExclusiveCoupons = ({ route: { params } }: ScreenProps<'ExclusiveCoupons'>) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <BlockTitle title={params.title} />
    <CouponGrid coupons={params.items} />
  </ScrollView>
);

/**
 * The padding is the grid's own constant, so a change there reaches this screen too.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.backgroundHome },
  content: { gap: 16, padding: GRID_PADDING },
});
