import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { bannerWidth, USUAL_RATIO } from '@/components/Shop/Blocks/bannerLayout';
import { HomeVideoCarouselSkeleton } from '@/components/Shop/Blocks/placeholders';
import { colors } from '@/theme/colors';
import { type Length, lengths } from '@/theme/sizes';

export function HomeSkeleton() {
  const window = useWindowDimensions();
  const width = bannerWidth(window.width, 2);
  const banner = { width, height: Math.ceil(width / USUAL_RATIO), radius: 24 };
  return (
    <ScrollView
      role="progressbar"
      aria-busy
      aria-label="Carregando a loja"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <View style={styles.banners}>
        <Shimmer {...banner} />
        <Shimmer {...banner} />
      </View>
      <View style={styles.categories}>
        {[0, 1, 2, 3, 4].map((at) => (
          <View key={at} style={styles.category}>
            <Shimmer width={64} height={64} radius={32} />
            <Shimmer width={52} height={10} style={styles.name} />
          </View>
        ))}
      </View>
      <Section titleWidth="72%">
        <Cards picture={96} lines={['78%', '56%', '42%']} lineHeight={11} />
      </Section>
      <Section titleWidth="64%">
        <HomeVideoCarouselSkeleton />
      </Section>
      <Section titleWidth="46%">
        <Cards picture={140} lines={['88%', '64%', '48%']} lineHeight={12} />
      </Section>
      <Section>
        <Shimmer height={lengths[120]} radius={12} />
      </Section>
    </ScrollView>
  );
}

const Section = ({ titleWidth, children }: { titleWidth?: `${number}%`; children: ReactNode }) => (
  <View style={styles.section}>
    {titleWidth && <Shimmer width={titleWidth} height={lengths[20]} />}
    {children}
  </View>
);

interface CardsProps {
  picture: Length;
  lines: `${number}%`[];
  lineHeight: Length;
}

const Cards = ({ picture, lines, lineHeight }: CardsProps) => (
  <View style={styles.row}>
    {[0, 1].map((at) => (
      <View key={at} style={styles.card}>
        <Shimmer height={lengths[picture]} radius={8} />
        {lines.map((width) => (
          <Shimmer key={width} width={width} height={lengths[lineHeight]} />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  banners: {
    flexDirection: 'row',
    gap: 16,
    overflow: 'hidden',
    paddingVertical: 8,
    paddingLeft: 16,
  },
  categories: { flexDirection: 'row', overflow: 'hidden', paddingVertical: 8, paddingLeft: 8 },
  category: { width: 84, alignItems: 'center', gap: 8 },
  name: { marginVertical: 3 },
  section: { gap: 12, marginTop: 16, marginHorizontal: 16 },
  row: { flexDirection: 'row', gap: 12 },
  card: { flex: 1, gap: 8, padding: 8, borderRadius: 12, backgroundColor: colors.white },
});
