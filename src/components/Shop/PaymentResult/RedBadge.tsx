import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

export const RedBadge = ({ icon }: { icon: 'close' | 'credit-card-off-outline' }) => (
  <View style={styles.badge}>
    <Icon set="community" name={icon} size={35} color={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.dangerColor,
  },
});
