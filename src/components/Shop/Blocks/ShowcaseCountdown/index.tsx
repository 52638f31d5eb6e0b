import { useMemo, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GREEN_TEXT } from '../../ProductCard/cardColors';
import { BlockPlaceholder } from '../BlockPlaceholder';
import { useShowcaseProducts } from '../useShowcaseProducts';
import { CountdownCard } from './CountdownCard';
import { isInTimeWindow, type TimeWindow } from './isInTimeWindow';
import { ShowcaseTimerComponent } from './ShowcaseTimerComponent';
import { Icon } from '@/components/Shared/Icon';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import { openInHome } from '@/navigation/pushOnce';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props extends TimeWindow {
  theme?: string;
  title?: string;
  hasSeeAll?: boolean;
  /** `id` is the collection that "Ver tudo" opens. */
  redirect?: { id?: string };
  badge?: unknown;
}

const MAX_CARDS = 10;
const CARD_WIDTH = 314;
const SIDE = 16;

/** A row of products, shown only inside its time window, with a countdown to the window's end. */
export function ShowcaseCountdown(props: Props) {
  const { theme, productsId, startTime, endTime, redirect, badge } = props;
  const { title = 'Oferta relâmpago', hasTimer = true, hasSeeAll = true } = props;
  const fullWidth = useWindowDimensions().width - 2 * SIDE;
  const { products: loaded, isLoading } = useShowcaseProducts(productsId);
  const isOpen = useMemo(
    () => isInTimeWindow({ productsId, hasTimer, startTime, endTime }),
    [productsId, hasTimer, startTime, endTime],
  );
  const endAt = Date.parse(endTime ?? '');
  const [expiredAt, setExpiredAt] = useState<number>();

  const products = loaded?.slice(0, MAX_CARDS) ?? [];
  if (!isOpen || (hasTimer && expiredAt === endAt) || !(isLoading || products.length)) return null;

  const isDark = theme === 'dark';
  const width = products.length === 1 ? fullWidth : CARD_WIDTH;
  const openCollection = () =>
    redirect?.id && openInHome('CollectionsProducts', { id: redirect.id, title });

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        {hasTimer && <Icon set="feather" name="clock" size={24} color={colors.greenLime} />}
        <Text accessibilityRole="header" style={[styles.title, isDark && styles.lightText]}>
          {title}
        </Text>
        {hasTimer && (
          <ShowcaseTimerComponent
            endAt={endAt}
            themeMode={theme}
            onExpire={() => setExpiredAt(endAt)}
          />
        )}
      </View>
      {isLoading ? (
        <View style={[styles.row, styles.placeholders]}>
          {[0, 1, 2].map((at) => (
            <BlockPlaceholder key={at} width={CARD_WIDTH} height={420} radius={16} theme={theme} />
          ))}
        </View>
      ) : (
        <SideScroll label={title} gap={SIDE} inset={SIDE} style={styles.row}>
          {products.map((product, at) => (
            <CountdownCard key={at} product={product} badge={badge} width={width} theme={theme} />
          ))}
        </SideScroll>
      )}
      {hasSeeAll && (
        <Pressable
          role="link"
          aria-label={`Ver tudo: ${title}`}
          style={styles.all}
          onPress={openCollection}
        >
          <Text
            family={fonts.bold}
            size={fontSizes.smallText}
            color={isDark ? colors.greenLime : GREEN_TEXT}
          >
            Ver tudo
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 16, paddingTop: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: SIDE },
  title: { flex: 1, fontFamily: fonts.bold, fontSize: fontSizes.fixed.sectionTitle },
  lightText: { color: colors.white },
  row: { paddingTop: 12, paddingBottom: 6 },
  placeholders: { flexDirection: 'row', gap: SIDE, overflow: 'hidden', paddingLeft: SIDE },
  all: { alignSelf: 'center', paddingVertical: 10, paddingHorizontal: 24 },
});
