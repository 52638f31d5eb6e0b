import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CountBadge } from '@/components/Shared/CountBadge';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  icon: ReactNode;
  title: string;
  /** Shown in a badge after the title when above 0. */
  unread?: number;
  /** Without it, a tap on the title also expands and collapses the card. */
  onPress?: () => void;
  /** Rows shown while the card is expanded. */
  children?: ReactNode;
}

/** An entry of the drawer's menus, or a group of them. */
export function MenuCard({ icon, title, unread = 0, onPress, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Pressable accessibilityRole="button" style={styles.title} onPress={onPress ?? toggle}>
          {icon}
          <Text color={colors.sushi} family={fonts.heading} style={styles.capitals}>
            {title}
          </Text>
          <CountBadge count={unread} style={styles.badge} />
        </Pressable>
        {children && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${isOpen ? 'Fechar' : 'Abrir'} ${title}`}
            style={styles.toggle}
            onPress={toggle}
          >
            <Icon
              set="feather"
              name={isOpen ? 'chevron-up' : 'chevron-down'}
              size={25}
              color={colors.linkColor}
            />
          </Pressable>
        )}
      </View>
      {isOpen && children}
    </View>
  );
}

export function MenuRow({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" style={styles.row} onPress={onPress}>
      <Text color={colors.sushi}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  head: { flexDirection: 'row' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, padding: 12 },
  badge: { position: 'relative', backgroundColor: colors.dangerColor },
  capitals: { textTransform: 'uppercase' },
  toggle: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', paddingRight: 12 },
  row: { justifyContent: 'center', minHeight: 44, paddingLeft: 49, paddingRight: 12 },
});
