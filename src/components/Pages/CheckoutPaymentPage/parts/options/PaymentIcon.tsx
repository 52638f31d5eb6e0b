import { StyleSheet, View } from 'react-native';
import { BOLETO, PIX, WALLET } from '../../paymentOptions';
import { Path, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

const INACTIVE = '#767676';

/** A payment group's icon: coloured when selected, otherwise grey. */
export function PaymentIcon({ group, isActive }: { group: string; isActive: boolean }) {
  const paint = (color: string) => (isActive ? color : INACTIVE);
  if (group === WALLET) {
    return (
      <View style={[styles.wallet, { backgroundColor: paint('#D6004F') }]}>
        <Text style={styles.name}>ame</Text>
      </View>
    );
  }
  return (
    <Svg aria-hidden width={36} height={36} viewBox="0 0 36 36">
      {group === PIX && (
        <>
          <Path
            d="M9.6 8.9h2.2c1 0 2 .4 2.7 1.1l2.8 2.8c.4.4 1 .4 1.4 0l2.8-2.8c.7-.7 1.7-1.1 2.7-1.1h2.2l-5.6-5.6a4 4 0 0 0-5.6 0z"
            fill={paint('#1F9E92')}
          />
          <Path
            d="M9.6 27.1h2.2c1 0 2-.4 2.7-1.1l2.8-2.8c.4-.4 1-.4 1.4 0l2.8 2.8c.7.7 1.7 1.1 2.7 1.1h2.2l-5.6 5.6a4 4 0 0 1-5.6 0z"
            fill={paint('#1F9E92')}
          />
          <Path
            d="M7.5 11l-4.2 4.2a4 4 0 0 0 0 5.6L7.5 25h4.3c.5 0 .9-.2 1.2-.5l3.1-3.1a2.7 2.7 0 0 1 3.8 0l3.1 3.1c.3.3.7.5 1.2.5h4.3l4.2-4.2a4 4 0 0 0 0-5.6L28.5 11h-4.3c-.5 0-.9.2-1.2.5l-3.1 3.1a2.7 2.7 0 0 1-3.8 0L13 11.5c-.3-.3-.7-.5-1.2-.5z"
            fill={paint('#1F9E92')}
          />
        </>
      )}
      {group === BOLETO && (
        <Path
          d="M4 7h3v22H4zM9 7h1.5v22H9zM12.5 7h3v22h-3zM18 7h1.5v22H18zM21.5 7h1.5v22h-1.5zM25 7h3v22h-3zM30 7h2v22h-2z"
          fill={paint(colors.black)}
        />
      )}
      {group !== PIX && group !== BOLETO && (
        <>
          <Path
            d="M6 7h24a3 3 0 0 1 3 3v16a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V10a3 3 0 0 1 3-3z"
            fill={paint('#007BBD')}
          />
          <Path d="M3 12h30v5H3z" fill={isActive ? colors.black : '#4A4A4A'} />
          <Path d="M7 21h9v3H7z" fill={colors.white} />
        </>
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({
  wallet: {
    width: 40,
    height: 29,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  name: { color: colors.white, fontFamily: fonts.bold, fontSize: 14, lineHeight: 18 },
});
