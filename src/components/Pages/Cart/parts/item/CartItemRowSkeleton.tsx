import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { colors } from '@/theme/colors';
import { type Length, lengths } from '@/theme/sizes';

interface Props {
  isGift?: boolean;
  withInsurance?: boolean;
}

export const CartItemRowSkeleton = ({ isGift = false, withInsurance = false }: Props) => (
  <View accessible role="progressbar" aria-label="Carregando o produto" style={styles.card}>
    <View style={styles.row}>
      {isGift && <Bar width="30%" />}
      <View style={styles.columns}>
        <View style={styles.left}>
          <Square size={isGift ? 100 : 120} />
          {!isGift && (
            <View style={styles.quantity}>
              {[1, 2, 3].map((each) => (
                <Square key={each} size={28} />
              ))}
            </View>
          )}
        </View>
        <View style={styles.right}>
          {(isGift ? GIFT_BARS : BARS).map((width, at) => (
            <Bar key={at} width={width} />
          ))}
        </View>
      </View>
    </View>
    {withInsurance && <Shimmer width="auto" height={56} radius={8} style={styles.insurance} />}
  </View>
);

/** Placeholder bars for the title, then for the prices. */
const BARS = ['85%', '60%', '45%', '70%', '40%', '55%'] as const;
const GIFT_BARS = ['95%', '80%', '50%', '30%'] as const;

const Bar = ({ width }: { width: `${number}%` }) => <Shimmer width={width} height={lengths[14]} />;
const Square = ({ size }: { size: Length }) => (
  <Shimmer width={lengths[size]} height={lengths[size]} />
);

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  row: { gap: 8, padding: 16 },
  insurance: { marginHorizontal: 16, marginBottom: 16 },
  columns: { flexDirection: 'row', gap: 16 },
  left: { gap: 12 },
  quantity: { flexDirection: 'row', justifyContent: 'space-between' },
  right: { flex: 1, gap: 10 },
});
