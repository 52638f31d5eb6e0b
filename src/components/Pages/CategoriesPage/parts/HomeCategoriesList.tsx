import { Pressable, StyleSheet, View } from 'react-native';
import type { Category } from '../listings';
import { EVENT_VIEW_SUBCATEGORY, trackEvent } from '@/analytics/attributionBridge';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { BANNER_TYPES } from '@/utils/constants';

interface Props {
  optionsCategories: Category[];
  /** The name of the chosen chip. */
  selectedCategory?: string;
  /** Called with nothing for "Todos". */
  refreshContent(chip?: Category): void;
}

/** The sub-categories of a listing as chips, of which one narrows it. */
export function HomeCategoriesList({ optionsCategories, selectedCategory, refreshContent }: Props) {
  // Only the first content entry counts. A sub-category without content stays in, because its type
  // is undefined.
  const chips = optionsCategories.filter(
    ({ content }) => content?.[0]?.type !== BANNER_TYPES.CONTENT_PAGE,
  );
  const choose = (chip: Category) => {
    trackEvent(EVENT_VIEW_SUBCATEGORY, { id: chip.id, name: chip.name });
    refreshContent(chip);
  };
  return (
    <View style={styles.bar}>
      <SideScroll label="Subcategorias" gap={8} inset={16}>
        {[
          <Chip
            key="all"
            name="Todos"
            isChosen={!selectedCategory}
            onPress={() => refreshContent()}
          />,
          ...chips.map((chip) => (
            <Chip
              key={chip.id}
              name={chip.name}
              isChosen={chip.name === selectedCategory}
              onPress={() => choose(chip)}
            />
          )),
        ]}
      </SideScroll>
    </View>
  );
}

interface ChipProps {
  name: string;
  isChosen: boolean;
  onPress(): void;
}

/**
 * The outer element takes the touch and the inner one draws the pill. With 8 above and below the
 * minimum of 32, the touch area is at least 48 high, which fits into the bar's 52.
 */
const Chip = ({ name, isChosen, onPress }: ChipProps) => (
  <Pressable
    accessibilityRole="button"
    aria-pressed={isChosen}
    style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
    onPress={onPress}
  >
    <View style={[styles.chip, isChosen && styles.chosen]}>
      <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: colors.lightColor,
    backgroundColor: colors.white,
  },
  // It can be touched above and below what is drawn.
  touch: { paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  chip: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: colors.greenLime,
    borderRadius: 16,
  },
  chosen: { backgroundColor: colors.greenLime },
  name: { color: colors.primaryColorDark, fontFamily: fonts.semibold, fontSize: 16 },
  chosenName: { color: colors.white },
});
