import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { colors } from '@/theme/colors';
import { type Length, lengths } from '@/theme/sizes';

type Width = `${number}%`;

const Bars = ({ widths, height = 14 }: { widths: Width[]; height?: Length }) => (
  <View style={styles.bars}>
    {widths.map((width, at) => (
      <Shimmer key={at} width={width} height={lengths[height]} />
    ))}
  </View>
);

/** The placeholder of the whole delivery block. */
export const AddressShippingSkeleton = () => (
  <View accessible role="progressbar" aria-label="Carregando a entrega" style={styles.card}>
    <Shimmer width="45%" height={lengths[22]} />
    <AddressUserSkeleton />
    <AddressListSkeleton />
    <Shimmer height={lengths[48]} radius={24} />
  </View>
);

export const AddressUserSkeleton = () => <Bars widths={['30%', '55%', '40%', '65%']} />;

export const AddressListSkeleton = () => (
  <View style={styles.bars}>
    <Bars widths={['35%', '80%', '60%']} />
    <Bars widths={['100%', '100%']} height={40} />
  </View>
);

export const ShippingOptionsSkeleton = () => (
  <View accessible role="progressbar" aria-label="Calculando o frete" style={styles.options}>
    <Bars widths={['70%', '35%']} />
    <Bars widths={['60%', '30%']} />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 20, marginTop: 15, padding: 16, backgroundColor: colors.white },
  bars: { gap: 10 },
  options: { gap: 26, marginTop: 9 },
});
