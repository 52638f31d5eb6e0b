import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title?: string;
  /** The number of products; undefined while it is unknown. */
  count?: number;
  noun: 'resultado' | 'produto';
  /** Rendered between the title and the count. */
  children?: ReactNode;
}

/** A listing's header: its title and the number of products. */
export function FilterList({ title, count, noun, children }: Props) {
  const nouns = count !== undefined && count > 1 ? `${noun}s` : noun;
  return (
    <View style={styles.head}>
      <Text accessibilityRole="header" aria-level={1} style={styles.title}>
        {title}
      </Text>
      {children}
      <ReadAloud text={count === undefined ? undefined : `${count} ${nouns}`} style={styles.place}>
        {count !== undefined && (
          <Text style={styles.count}>
            <Text family={fonts.bold}>{count}</Text> {nouns}
          </Text>
        )}
      </ReadAloud>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 4, paddingHorizontal: 16, paddingVertical: 12, backgroundColor: colors.white },
  title: {
    color: colors.secondaryColor,
    fontFamily: fonts.heading,
    fontSize: fontSizes.fixed.sectionTitle,
  },
  // Reserves the line's height, so that nothing shifts when the count appears.
  place: { minHeight: 19 },
  count: { color: colors.blackGray, fontSize: fontSizes.fixed.subtitle },
});
