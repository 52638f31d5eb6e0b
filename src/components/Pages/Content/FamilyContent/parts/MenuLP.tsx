/*
 * Builds a row of chips from two sources: the list of pages and the drawer's categories. Only
 * landing pages that the drawer links to become chips, and the row appears only when the current
 * page is one of them. Pressing a chip scrolls the row back and hands the page's id to the screen,
 * which changes the route and so gives this component a new `id`.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { landingEntries, orderChips } from '../pageRules';
import { Icon } from '@/components/Shared/Icon';
import { markSelected } from '@/components/Shared/markSelected';
import { SideScroll } from '@/components/Shared/SideScroll';
import type { SideScrollHandle } from '@/components/Shared/SideScroll/types';
import { Text } from '@/components/Shared/Text';
import { useDrawerMenu } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import { getPagesContent } from '@/services/content/home';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** The page that is shown or loading. */
  id: string;
  isDark: boolean;
  onSelect(id: string): void;
}

/** The chips of the sibling landing pages. Renders nothing on any other page. */
export function MenuLP({ id, isDark, onSelect }: Props) {
  const row = useRef<SideScrollHandle>(null);
  // Read once when the component mounts, without a subscription, so a later change of the drawer's
  // menu doesn't alter the chips.
  const [menu] = useState(() => useDrawerMenu.getState().categoriesMenu);
  const { data: pages = [] } = useLoad(getPagesContent, []);
  // With entries a, b and c and the id c, the order is c, a, b. Until the pages have loaded there
  // are no entries, and so no row.
  const chips = orderChips(landingEntries(pages, menu), id);
  if (!chips.length) return null;

  // The chosen chip moves to the front as soon as `id` changes, so the row returns to its start to
  // keep it in view.
  function select(pageId: string) {
    row.current?.scrollTo(0, true);
    onSelect(pageId);
  }

  return (
    <View style={styles.bar}>
      <SideScroll ref={row} label="Outras páginas" gap={16} inset={16} style={styles.row}>
        {chips.map((chip) => (
          <Chip
            key={chip.id}
            title={chip.title}
            isSelected={chip.id === id}
            isDark={isDark}
            onPress={() => select(chip.id)}
          />
        ))}
      </SideScroll>
    </View>
  );
}

interface ChipProps {
  title: string;
  isSelected: boolean;
  isDark: boolean;
  onPress(): void;
}

function Chip({ title, isSelected, isDark, onPress }: ChipProps) {
  // A title that matches both patterns gets the first icon. With no match the value is false, and
  // no icon is drawn.
  const icon = /copilot/i.test(title) ? 'auto-awesome' : /windows/i.test(title) && 'window';
  return (
    <Pressable
      accessibilityRole="button"
      {...markSelected(isSelected)}
      onPress={onPress}
      style={[styles.chip, isSelected && styles.selected]}
    >
      {icon && (
        <Icon
          set="material"
          name={icon}
          size={17}
          color={isSelected ? colors.white : colors.greenLime}
        />
      )}
      <Text
        color={isSelected || isDark ? colors.white : colors.grayTitle}
        size={fontSizes.smallText}
      >
        {title}
      </Text>
    </Pressable>
  );
}

/**
 * The chip has a minimum height instead of a fixed one, so it can grow with larger text.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.grayBorder },
  row: { paddingVertical: 17 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 34,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderWidth: 2,
    borderRadius: 28,
    borderColor: colors.greenLime,
  },
  selected: { backgroundColor: colors.greenLime },
});
