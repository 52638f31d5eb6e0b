import { StyleSheet, type TextProps, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** A header's centred, single-line title. */
export function HeaderTextCenter(props: TextProps & { children: string }) {
  return (
    <View style={styles.box}>
      <Text
        accessibilityRole="header"
        aria-level={1}
        numberOfLines={1}
        color={colors.white}
        family={fonts.bold}
        size={fontSizes.headerTitle}
        style={styles.text}
        {...props}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, minWidth: 0, alignItems: 'center', justifyContent: 'center' },
  text: { width: '100%', textAlign: 'center' },
});
