import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { NamedMaterialIcon } from '@/components/Shared/Icon/NamedMaterialIcon';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import type { Category } from '@/services/catalogue/menuCategories';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { BANNER_TYPES } from '@/utils/constants';

export interface ChipRowProps {
  /** The name of the selected chip. */
  selectedCategory?: string;
  /** On a landing page each chip has an icon, and there is no "Todos" chip. */
  isLpPage?: boolean;
}

interface Props extends ChipRowProps {
  categories: Category[];
  /** Called without an argument for "Todos". */
  onChoose(chip?: Category): void;
}

export function ChipRow({ categories, selectedCategory, isLpPage, onChoose }: Props) {
  const chips = categories.filter(
    ({ content }) => content?.[0]?.type !== BANNER_TYPES.CONTENT_PAGE,
  );
  return (
    <View style={styles.bar}>
      <SideScroll label="Subcategorias" gap={8} inset={16}>
        {[
          ...(isLpPage
            ? []
            : [
                <Chip
                  key="all"
                  name="Todos"
                  isChosen={!selectedCategory}
                  onPress={() => onChoose()}
                />,
              ]),
          ...chips.map((chip) => (
            <Chip
              key={chip.id}
              name={chip.name}
              icon={isLpPage ? chip.icon : undefined}
              isChosen={chip.name === selectedCategory}
              onPress={() => onChoose(chip)}
            />
          )),
        ]}
      </SideScroll>
    </View>
  );
}

interface ChipProps {
  name: string;
  icon?: string;
  isChosen: boolean;
  onPress(): void;
}

const Chip = ({ name, icon, isChosen, onPress }: ChipProps) => {
  const look = { size: 16, color: isChosen ? colors.white : colors.greenLime };
  return (
    <Pressable
      accessibilityRole="button"
      aria-pressed={isChosen}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      onPress={onPress}
    >
      <View style={[styles.chip, isChosen && styles.chosen]}>
        {icon && (
          <NamedMaterialIcon
            {...look}
            name={icon.replace('_', '-')}
            fallback={<Icon {...look} set="material" name="category" />}
          />
        )}
        <Text style={[styles.name, icon && styles.besideIcon, isChosen && styles.chosenName]}>
          {name}
        </Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: colors.lightColor,
    backgroundColor: colors.white,
  },
  // Extends the touch area above and below the visible chip.
  touch: { paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: colors.greenLime,
    borderRadius: 16,
  },
  chosen: { backgroundColor: colors.greenLime },
  name: {
    color: colors.primaryColorDark,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.subtitle,
  },
  besideIcon: { color: colors.grayTitle, fontFamily: fonts.regular },
  chosenName: { color: colors.white },
});
