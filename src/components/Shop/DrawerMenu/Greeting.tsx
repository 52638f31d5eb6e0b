import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { CustomerRecord } from '@/services/customers/masterData';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

const LONGEST_NAME = 15;

interface Props {
  /** Empty while nobody is logged in. */
  customer: CustomerRecord;
  logIn: () => void;
  openPersonalData: () => void;
}

export function Greeting({ customer, logIn, openPersonalData }: Props) {
  const { width } = useWindowDimensions();
  const { email, firstName, lastName } = customer;
  const name = [firstName, lastName].filter(Boolean).join(' ');
  const shown = name.length < LONGEST_NAME ? name : `${name.slice(0, LONGEST_NAME)}...`;

  return (
    <View style={styles.band}>
      <Icon set="community" name="account-outline" size={50} color={colors.white} />
      <View style={{ maxWidth: width > 500 ? '30%' : '49%' }}>
        {email && name ? (
          <Text color={colors.tundora}>
            Olá,{' '}
            <Text style={styles.name} onPress={openPersonalData}>
              {shown}
            </Text>{' '}
            :)
          </Text>
        ) : (
          <Text color={colors.tundora}>Olá :)</Text>
        )}
        {email ? (
          <Text numberOfLines={1} color={colors.linkColor} onPress={openPersonalData}>
            {email}
          </Text>
        ) : (
          <Text color={DARK_LINK} onPress={logIn}>
            Faça seu <Text style={styles.name}>login</Text> aqui!
          </Text>
        )}
      </View>
    </View>
  );
}

const DARK_LINK = '#517a18';

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: colors.lightGreenBackground,
  },
  name: { color: colors.linkColor, fontFamily: fonts.bold },
});
