import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { FilterMenuSkeleton } from './FilterMenuSkeleton';
import { FilterOption } from './FilterOption';
import { filterLayout } from './filterLayout';
import { singleWordFitAttrs } from './singleWordFitAttrs';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export interface SheetGroup {
  name: string;
  options: SheetOption[];
}

export interface SheetOption {
  label: string;
  isMarked: boolean;
  onPress(): void;
}

interface Props {
  visible?: boolean;
  groups: SheetGroup[];
  isLoading?: boolean;
  /** Given when the groups failed to load; requests them again. */
  onRetry?(): void;
  onClose(): void;
  onClear(): void;
  onApply(): void;
}

/**
 * The shared filter and sort sheet: groups at the left, the current group's options at the right.
 * The caller holds the selection and handles the buttons.
 */
export function FilterSheet({
  visible = true,
  groups,
  isLoading,
  onRetry,
  onClose,
  onClear,
  onApply,
}: Props) {
  const [openName, setOpenName] = useState<string>();
  const open = openName ?? groups[0]?.name;
  const options = groups.find(({ name }) => name === open)?.options ?? [];

  return (
    <Dialog isSheet visible={visible} label="Filtros" onBack={onClose} style={styles.sheet}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          Filtros
        </Text>
        <CloseButton onPress={onClose}>
          <Icon set="feather" name="x" size={24} color={colors.primaryColor} />
        </CloseButton>
      </View>

      {isLoading ? (
        <FilterMenuSkeleton />
      ) : onRetry ? (
        <LoadFailure text="Não foi possível carregar os filtros." onRetry={onRetry} />
      ) : (
        <View style={filterLayout.body}>
          <ScrollView accessibilityRole="tablist" style={filterLayout.groups}>
            {groups.map(({ name, options: own }, at) => (
              <Group
                key={at}
                name={name}
                isOpen={name === open}
                marked={own.filter(({ isMarked }) => isMarked).length}
                onPress={() => setOpenName(name)}
              />
            ))}
          </ScrollView>
          <ScrollView key={open} style={filterLayout.options}>
            {options.map((option, at) => (
              <FilterOption key={at} {...option} />
            ))}
          </ScrollView>
        </View>
      )}

      <View style={styles.footer}>
        <NorvButton variant="compact" isPrimary={false} style={styles.clear} onPress={onClear}>
          Limpar filtros
        </NorvButton>
        <NorvButton variant="compact" style={styles.apply} onPress={onApply}>
          Aplicar filtros
        </NorvButton>
      </View>
    </Dialog>
  );
}

interface GroupProps {
  name: string;
  isOpen: boolean;
  marked: number;
  onPress(): void;
}

function Group({ name, isOpen, marked, onPress }: GroupProps) {
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isOpen}
      style={[filterLayout.group, isOpen && filterLayout.openGroup]}
      onPress={onPress}
    >
      <Text
        {...singleWordFitAttrs({ children: name })}
        style={[styles.groupName, isOpen && styles.openName]}
      >
        {name}
      </Text>
      {marked > 0 && <View aria-hidden style={styles.dot} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '90%', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 68,
    paddingLeft: 16,
    paddingRight: 4,
  },
  title: { fontFamily: fonts.heading, fontSize: fontSizes.fixed.sectionTitle },
  groupName: {
    flexShrink: 1,
    minWidth: 0,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.mediumText,
  },
  openName: { color: colors.subtitle, fontFamily: fonts.semibold },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.primaryColor },
  footer: { flexDirection: 'row', gap: 10, padding: 16 },
  clear: { flex: 2 },
  apply: { flex: 3 },
});
