/*
 * Compares the listed products with AI help for a chosen purpose. The list hook yields the
 * entries, and `useSmartComparison` turns them, the purpose and the visit into product cards, a
 * summary and technical specs. Choosing another purpose changes that hook's input, and the new
 * result flows down through the same sections. The chips above the technical cards scroll to the
 * card with the same spec id.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useComparisonList } from '../useComparisonList';
import { COMPARISON_PURPOSES, type Purpose } from './comparisonViews';
import { Chip, Insight, sections, Title } from './parts/elements';
import { ProductCards } from './parts/ProductCards';
import { ProductComparisonSkeleton } from './parts/ProductComparisonSkeleton';
import { TechnicalCard } from './parts/TechnicalCard';
import { useSmartComparison } from './useSmartComparison';
import { logProductComparisonViewed } from '@/analytics/customAnalyticsEvents';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { AiMark } from '@/components/Shared/AiMark';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleClearProductToCompare } from '@/contexts/Cart/comparison';
import type { ScreenProps } from '@/navigation/params';
import { fontSizes } from '@/theme/sizes';

type ViewHandle = ComponentRef<typeof View>;

export function ProductComparisonNew({ route, navigation }: ScreenProps<'ProductComparisonNew'>) {
  const { entries, visit } = useComparisonList(route.params?.ids);
  const [purpose, setPurpose] = useState<Purpose>('gamer');
  // Held by the page, so the choice outlasts the skeleton that replaces the content during a load.
  const [isSmartExpanded, setIsSmartExpanded] = useState(true);
  const { isLoading, hasFailed, retry, products, smart, specs, productNames } = useSmartComparison(
    entries,
    purpose,
    visit,
  );

  const count = entries.length;
  useSmartlookTracking('ProductComparisonNew');
  // Logs at each focus, and again if the count changes while focused; an empty list logs nothing.
  // `void` drops the result, because a focus effect may return only a cleanup function.
  useFocusEffect(useCallback(() => void (count && logProductComparisonViewed(count)), [count]));
  // The event comes when the screen leaves the stack, not when another one covers it, so the list
  // survives a visit to a product. `addListener` returns its own unsubscribe function, which
  // serves as the cleanup.
  useEffect(
    () => navigation.addListener('beforeRemove', handleClearProductToCompare),
    [navigation],
  );

  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  // Cards are measured against this view, so `y` is their place in the content wherever the page
  // is scrolled. The scroll stops 8 above the card but not below zero: 300 gives 292, and 5 gives
  // 0. `collapsable={false}` keeps the native view in existence on Android, where a plain layout
  // view may be removed.
  const content = useRef<ViewHandle>(null);
  // Keyed by spec id. React passes null when a card unmounts, and the optional call then skips the
  // scroll.
  const cards = useRef(new Map<string, ViewHandle | null>());
  // Measured at the press: a browser reports no layout when a card only moves.
  const scrollToSpec = (id: string) =>
    cards.current
      .get(id)
      ?.measureLayout(content.current!, (_x, y) =>
        scroll.current?.scrollTo({ y: Math.max(0, y - 8), animated: true }),
      );

  // The early returns come after all hooks, so the hook order is the same while loading, after a
  // failure and with content.
  if (isLoading) return <ProductComparisonSkeleton />;
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  // The purpose chips act as one radio group, with exactly the chip of the current purpose
  // checked. The row of spec chips appears only when there are specs to jump to.
  return (
    <ScrollView ref={scroll} style={sections.page}>
      <View ref={content} collapsable={false} style={sections.content}>
        <View style={sections.purpose}>
          <Title>Finalidade da comparação</Title>
          <View role="radiogroup" aria-label="Finalidade da comparação" style={sections.chips}>
            {COMPARISON_PURPOSES.map(({ id, label }) => (
              <Chip
                key={id}
                role="radio"
                aria-checked={id === purpose}
                onPress={() => setPurpose(id)}
              >
                {label}
              </Chip>
            ))}
          </View>
        </View>
        <ProductCards products={products} />
        <View style={sections.card}>
          <View style={sections.titleRow}>
            <AiMark size={28} />
            <Title>Comparação inteligente</Title>
          </View>
          <Insight
            {...smart}
            name="comparação inteligente"
            isExpanded={isSmartExpanded}
            onToggle={() => setIsSmartExpanded(!isSmartExpanded)}
          />
        </View>
        {specs.length > 0 && (
          <View style={sections.card}>
            <Title size={fontSizes.fixed.subtitle}>Veja as diferenças item a item</Title>
            <View style={sections.chips}>
              {specs.map(({ id, title }) => (
                <Chip
                  key={id}
                  isSmall
                  role="button"
                  aria-label={`Ir para ${title}`}
                  onPress={() => scrollToSpec(id)}
                >
                  {title}
                </Chip>
              ))}
            </View>
          </View>
        )}
        <View style={sections.list}>
          <Title isInset>Comparação técnica</Title>
          {specs.map((spec) => (
            <TechnicalCard
              key={spec.id}
              ref={(card) => void cards.current.set(spec.id, card)}
              spec={spec}
              productNames={productNames}
            />
          ))}
        </View>
      </View>
    </ScrollView>
  );
}
