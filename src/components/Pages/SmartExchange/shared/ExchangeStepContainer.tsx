/*
 * Draws the progress of the exchange above whatever step it wraps. The indicator takes the active
 * step from the store and not from its parent, so it follows the setCurrentStep and nextStep calls
 * made by useStep. Circles, connecting lines and titles are all derived from TITLES and that one
 * index.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { sayInstead } from '@/components/Shared/sayInstead';
import { Text } from '@/components/Shared/Text';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { lengths } from '@/theme/sizes';

/**
 * The position in this list is the step's index, so the order has to match that of ROUTES in
 * useStep. The styles assume four entries, as each step may take up to 25% of the width.
 */
const TITLES = ['Produto', 'Condição', 'Fotos', 'Finalizar'];
/**
 * One constant serves the circle's size, its radius and the top of the lines, so the lines keep
 * running through the centres if the size changes.
 */
const CIRCLE = lengths[32];

/** The frame of the four steps: the step indicator above the step's content. */
export const ExchangeStepContainer = ({ children }: { children: ReactNode }) => (
  <View style={styles.page}>
    <StepsComponent />
    <View style={styles.content}>{children}</View>
  </View>
);

/**
 * Steps before the active one are filled and show a check, the active one has a green ring and a
 * bold number, and later ones stay grey. The lines are drawn first so that the circles, with their
 * own background, cover them. There is one line fewer than steps, and the line leading out of the
 * active step is already filled: with active at 1, the first two of three lines are green.
 */
function StepsComponent() {
  const active = useSmartExchange((state) => state.activeStep);
  // The index starts at 0 and the spoken number at 1: an active step of 2 gives "Passo 3 de 4:
  // Fotos".
  const label = `Passo ${active + 1} de ${TITLES.length}: ${TITLES[active]}`;
  return (
    <View {...sayInstead(label)} style={styles.steps}>
      <View style={styles.lines}>
        {TITLES.slice(1).map((title, at) => (
          <View key={title} style={[styles.line, at <= active && styles.filled]} />
        ))}
      </View>
      {TITLES.map((title, at) => (
        <View key={title} style={styles.step}>
          <View style={[styles.circle, at <= active && styles.ring, at < active && styles.filled]}>
            {at < active ? (
              <Icon set="feather" name="check" color={colors.white} />
            ) : (
              <Text
                family={at === active ? fonts.bold : fonts.regular}
                color={at === active ? colors.darkGreen : colors.inputBorder}
              >
                {at + 1}
              </Text>
            )}
          </View>
          {/* Enlarged, the titles would touch each other in a narrow window. */}
          <Text
            maxFontSizeMultiplier={1}
            color={at <= active ? colors.grayTitle : colors.grayBorder}
          >
            {title}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, paddingTop: 24, paddingHorizontal: 24, backgroundColor: colors.white },
  content: { flex: 1 },
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { width: lengths[70], maxWidth: '25%', alignItems: 'center', gap: 4 },
  // From the centre of the first circle to the centre of the last, behind the circles.
  lines: {
    position: 'absolute',
    top: CIRCLE / 2,
    left: lengths[70] / 2,
    right: lengths[70] / 2,
    flexDirection: 'row',
  },
  line: { flex: 1, height: 1, backgroundColor: colors.grayBorder },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
    borderColor: colors.grayBorder,
    backgroundColor: colors.white,
  },
  ring: { borderColor: colors.greenLime },
  filled: { backgroundColor: colors.greenLime },
});
