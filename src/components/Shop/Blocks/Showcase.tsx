import { lazy, Suspense, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeBadge } from '../ProductCard/normalizeBadge';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { ContentBlock } from '@/services/home';
import { type CatalogProduct, productsAddress } from '@/services/products';
import { useFetch } from '@/services/useFetch';
import { scaled } from '@/theme/fontSizes';

// Cards are heavy, and come into view below the first blocks of the home.
const load = () => import('../ShoppWindow');
const ShoppWindow = lazy(async () => ({ default: (await load()).ShoppWindow }));

interface Props {
  block: ContentBlock;
  theme: string;
}

/** Products that an editor chose. Their place is kept while they load; without any the title stays. */
export function Showcase({ block, theme }: Props) {
  const { productsId = '', showcaseType, title, badgeInfo, import: all } = block;
  const ids = typeof productsId === 'string' ? productsId.split(',').filter(Boolean) : productsId;
  // The showcase asks the same, and is given the same answer.
  const { data, error } = useFetch<CatalogProduct[]>(ids.length ? productsAddress(ids) : null);
  // On its way while the products are.
  useEffect(() => void load().catch(() => {}), []);

  const waiting = <Waiting count={ids.length} isGrid={showcaseType === 'vertical'} />;
  if (ids.length && !data && !error) return waiting;
  return (
    <Suspense fallback={waiting}>
      <ShoppWindow
        productsId={ids}
        showcaseType={showcaseType}
        title={title}
        badge={normalizeBadge(badgeInfo)}
        redirect={all?.id && all.type ? { id: all.id, type: all.type } : null}
        theme={theme}
        border
      />
    </Suspense>
  );
}

/** About as high as the cards that come. */
const Waiting = ({ count, isGrid }: { count: number; isGrid: boolean }) => (
  <View style={styles.block}>
    <Shimmer width="46%" height={scaled(20)} />
    <View style={styles.cards}>
      {Array.from({ length: count }, (_, at) => (
        <Shimmer
          key={at}
          width={isGrid ? '48%' : '100%'}
          height={scaled(isGrid ? GRID_CARD : WIDE_CARD)}
          radius={12}
        />
      ))}
    </View>
  </View>
);

const GRID_CARD = 540;
const WIDE_CARD = 300;

const styles = StyleSheet.create({
  block: { gap: 12, marginVertical: 8, marginHorizontal: 8 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
