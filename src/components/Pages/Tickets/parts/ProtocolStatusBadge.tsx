import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { getStatusColors } from '@/services/tickets/protocolStatus';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function ProtocolStatusBadge({ status }: { status?: string }) {
  const { bg, text, title } = getStatusColors(status);
  return (
    <View style={[styles.badge, { backgroundColor: bg, borderColor: text }]}>
      <Text color={text} style={styles.label}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 3,
  },
  label: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.text },
});
