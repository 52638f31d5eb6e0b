import { Pressable, StyleSheet, View } from 'react-native';
import { copyText } from '@/components/Shared/copyText';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** A payment code with a copy button. */
export const CodeCopy = ({ code }: { code: string }) => (
  <View style={styles.box}>
    <Text selectable style={styles.code}>
      {code}
    </Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Copiar código"
      onPress={() => copyText(code)}
      style={styles.button}
    >
      <Icon set="community" name="content-copy" size={18} color={colors.greenBadgeColor} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderColor: colors.grayBorder,
    borderRadius: 8,
  },
  code: {
    flex: 1,
    paddingLeft: 12,
    paddingVertical: 12,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.smallText,
    lineHeight: 18,
    overflowWrap: 'anywhere',
  } as object,
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
