/*
 * Lets the customer choose one answer to a specification question, as a grid of brand logos or as
 * a plain list of texts. The question's index and its options arrive as route parameters, so
 * nothing is loaded here. A press leaves the choice in the store as the pending selection and goes
 * back; useSpecQuestions picks it up there when the question list has the focus.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import brandLogos from './brandLogos.json';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { Path, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import {
  answerId,
  answerText,
  setPendingSpecSelection,
} from '@/contexts/SmartExchange/flowOperations';
import type { ScreenProps } from '@/navigation/params';
import type { TradeInAnswerOption } from '@/services/tradeIn/tradeIn';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

// The Samsung, Dell, HP, ASUS and Lenovo paths are from Simple Icons (CC0).
const LOGOS = new Map([...Object.entries(brandLogos), ['sony vaio', brandLogos.vaio]]);

export function SelectionPage({ navigation, route }: ScreenProps<'selectionPage'>) {
  // The index travels back with the answer, because the question list needs it to know which
  // question was answered and which later ones to discard.
  const { questionIndex, options, isBrand } = route.params;

  function choose(answer: TradeInAnswerOption): void {
    // A second press during the transition would also close the question list.
    if (!navigation.isFocused()) return;
    // This is only a handover: the reader clears the pending selection, checks that the question
    // still offers this answer, and only then stores it among the answers.
    setPendingSpecSelection({ questionIndex, answer });
    navigation.goBack();
  }

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={isBrand ? styles.grid : styles.list}
    >
      {options.map((option) => (
        <Pressable
          key={answerId(option)}
          accessibilityRole="button"
          accessibilityLabel={answerText(option)}
          style={({ pressed }) => [isBrand ? styles.tile : styles.row, pressed && styles.pressed]}
          onPress={() => choose(option)}
        >
          {isBrand ? (
            <BrandLogo brand={answerText(option).toLowerCase()} />
          ) : (
            <Text color={colors.grayTitle} size={fontSizes.subtitle}>
              {answerText(option)}
            </Text>
          )}
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * Expects the brand in lower case, as the caller passes it, because both the comparison and the
 * map lookup are exact: "HP" has to arrive as "hp". The logo is hidden from screen readers, as the
 * tile around it already carries the brand's name.
 */
function BrandLogo({ brand }: { brand: string }) {
  // This brand has its own component, so it is handled before the lookup in LOGOS.
  if (brand === 'norv') return <NorvLogo width={64} height={64} color={colors.primaryColor} />;
  // The map holds the vaio logo under "sony vaio" as well, so that answer finds it too. A brand
  // without an entry draws nothing, but its tile can still be pressed and keeps its label.
  const logo = LOGOS.get(brand);
  if (!logo) return null;
  return (
    <Svg aria-hidden width={logo.size} height={logo.size} viewBox="0 0 24 24">
      <Path d={logo.path} fill={logo.color} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  list: { paddingHorizontal: 24, paddingVertical: 8 },
  row: { paddingVertical: 18, borderBottomWidth: 1, borderColor: colors.grayLightBorder },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, padding: 24 },
  tile: {
    width: '47%',
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.alto,
    borderRadius: 12,
  },
  pressed: { backgroundColor: colors.lighterGreen },
});
