/*
 * Draws the placeholder for the comparison screen while it loads. It takes its styles from
 * `sections` and its widths from the layout helpers, so that the blocks stand about where the
 * loaded content will. Small helpers repeat the shimmers, and the tree follows the page from the
 * purpose chips through the product cards and the summary to the specification cards.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getProductCardWidth,
  getSpecBoxWidth,
  SPEC_BOX_HEIGHT,
  SPEC_SEPARATOR_WIDTH,
} from '../layout';
import { sections } from './elements';
import { Shimmer } from '@/components/Shared/Shimmer';
import { MAX_COMPARE_PRODUCTS } from '@/contexts/Cart/comparison';

/**
 * Passes the index to `render`, which must put it on the element as its key.
 */
const times = (count: number, render: (key: number) => ReactNode) =>
  Array.from({ length: count }, (_, key) => render(key));

/**
 * The percentage is also the key, so the numbers in one call must differ.
 */
const lines = (...percents: number[]) =>
  percents.map((percent) => <Shimmer key={percent} width={`${percent}%`} height={12} />);

/**
 * Half the height as radius gives round ends: 36 high gives 18, the radius of a real chip.
 */
const chips = (count: number, width: number, height: number) => (
  <View style={sections.chips}>
    {times(count, (key) => (
      <Shimmer key={key} width={width} height={height} radius={height / 2} />
    ))}
  </View>
);

/**
 * The number of products isn't known here, so the cards take the width for three. In a 360 window
 * they need 16 + 3 * 136 + 2 * 12 + 16 = 464, and `clipped` cuts off what passes the edge.
 */
export const ProductComparisonSkeleton = () => (
  <View
    role="progressbar"
    aria-label="Carregando"
    style={[sections.page, sections.content, styles.clipped]}
  >
    <View style={sections.purpose}>
      <Shimmer width="58%" height={20} />
      {chips(3, 88, 36)}
    </View>
    <View style={sections.list}>
      <Shimmer width="28%" height={20} style={sections.inset} />
      <View style={sections.productRow}>
        {times(3, (key) => (
          <View key={key} style={[sections.smallCard, { width: getProductCardWidth(3) }]}>
            <Shimmer width="100%" height={80} />
            {lines(90, 75, 55, 40)}
          </View>
        ))}
      </View>
    </View>
    <View style={sections.card}>
      <View style={sections.titleRow}>
        <Shimmer width={28} height={28} radius={14} />
        <Shimmer width="48%" height={20} />
      </View>
      {lines(96, 88, 72)}
    </View>
    <View style={sections.card}>
      <Shimmer width="72%" height={16} />
      {chips(5, 110, 32)}
    </View>
    <View style={sections.list}>
      <Shimmer width="28%" height={20} style={sections.inset} />
      {times(3, (card) => (
        <View key={card} style={sections.card}>
          <Shimmer width="36%" height={16} />
          <View style={styles.values}>
            {times(MAX_COMPARE_PRODUCTS, (key) => (
              <Shimmer
                key={key}
                width={getSpecBoxWidth(MAX_COMPARE_PRODUCTS)}
                height={SPEC_BOX_HEIGHT}
              />
            ))}
          </View>
          {lines(92, 70)}
        </View>
      ))}
    </View>
  </View>
);

/**
 * The gap stands in for the separators between the real value boxes and has their width, so the
 * boxes keep their positions when the content arrives.
 */
const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  values: { flexDirection: 'row', gap: SPEC_SEPARATOR_WIDTH },
});
