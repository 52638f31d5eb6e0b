import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  openFilterMenu(): void;
  /** The order chosen, to be read at a glance. */
  sorting?: string;
}

/** The strip above a list that can be narrowed. */
export const FixedFilterBar = ({ openFilterMenu, sorting }: Props) => (
  <View style={styles.bar}>
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      onPress={openFilterMenu}
    >
      <Icon set="material" name="filter-list" size={32} color={colors.greenLime} />
      <Text style={styles.label}>Filtro</Text>
    </Pressable>
    {sorting ? <Text style={styles.sorting}>{sorting}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: 16,
    backgroundColor: colors.white,
  },
  button: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  label: { color: colors.subtitle, fontFamily: fonts.semibold, fontSize: 16 },
  sorting: { color: colors.blackGray, fontSize: 14 },
});
