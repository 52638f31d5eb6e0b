/*
 * Renders a specification as a card with a title, a row of value boxes and an expandable insight.
 * The values and product names are parallel arrays: the box at one index shows the value and the
 * name found there. The box width comes from the number of values, so that boxes and separators
 * together fill the card.
 */
import { type ComponentRef, Fragment, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TechnicalSpecView } from '../comparisonViews';
import {
  getSpecBoxWidth,
  SPEC_BOX_HEIGHT,
  SPEC_SEPARATOR_ICON_SIZE,
  SPEC_SEPARATOR_WIDTH,
} from '../layout';
import { Insight, sections, Title } from './elements';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /**
   * Goes to the card's outer view, so the parent can reach that native view.
   */
  ref: Ref<ComponentRef<typeof View>>;
  spec: TechnicalSpecView;
  productNames: string[];
}

/** One specification: each product's value and the AI's verdict. */
export function TechnicalCard({ ref, spec: { title, values, insight }, productNames }: Props) {
  // Held in each card, so opening one insight leaves the others as they are.
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View ref={ref} style={sections.card}>
      <Title size={fontSizes.fixed.subtitle}>{title}</Title>
      <SpecValuesEqualHeight values={values} productNames={productNames} />
      <Insight
        {...insight}
        name={`insight de ${title}`}
        isExpanded={isExpanded}
        onToggle={() => setIsExpanded(!isExpanded)}
      />
    </View>
  );
}

/** The row stretches every card to the tallest one. */
function SpecValuesEqualHeight({
  values,
  productNames,
}: {
  values: string[];
  /**
   * Must follow the order of `values`, since nothing but the index ties a name to its value.
   */
  productNames: string[];
}) {
  // Two values in a 360 window leave 360 - 32 - 24 = 304 inside the card, less one separator of
  // 16, so each box is 144 wide. A separator precedes each box but the first, which matches the
  // columns - 1 that the helper subtracts.
  const width = getSpecBoxWidth(values.length);
  return (
    <View style={styles.row}>
      {values.map((value, at) => (
        <Fragment key={at}>
          {at > 0 && (
            <Text aria-hidden style={styles.separator}>
              ×
            </Text>
          )}
          <View style={[sections.smallCard, styles.box, { width }]}>
            <Text family={fonts.semibold} size={fontSizes.fixed.smallText}>
              {value}
            </Text>
            <Text numberOfLines={3} size={fontSizes.fixed.note} color={colors.gray}>
              {productNames[at]}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * The box has a minimum height, not a fixed one, so long text can grow it. The separator centres
 * itself and so escapes the row's stretching.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  box: { minHeight: SPEC_BOX_HEIGHT, justifyContent: 'space-between', paddingHorizontal: 6 },
  separator: {
    width: SPEC_SEPARATOR_WIDTH,
    alignSelf: 'center',
    color: colors.gray,
    fontSize: SPEC_SEPARATOR_ICON_SIZE,
    lineHeight: SPEC_SEPARATOR_ICON_SIZE,
    textAlign: 'center',
  },
});
