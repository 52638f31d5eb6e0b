import { Pressable, StyleSheet, View } from 'react-native';
import { clubStyles } from '../shared/clubStyles';
import { RoundIcon } from '../shared/RoundIcon';
import { canAfford, couponValue } from './rewardRules';
import type { GlyphName } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import {
  cashbackRewardType,
  type ClubCustomerPoints,
  type ClubReward,
  customRewardType,
} from '@/services/club/norvClub';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';

interface Props {
  rewardData: ClubReward;
  customerData?: ClubCustomerPoints;
  handlePress(): void;
}

/** The types that have an icon of their own and never show "RESGATAR". */
const SPECIAL_ICONS: Partial<Record<number, GlyphName<'community'>>> = {
  [cashbackRewardType]: 'wallet-outline',
  [customRewardType]: 'tag-outline',
};

export function RewardItem({ rewardData, customerData, handlePress }: Props) {
  const specialIcon = SPECIAL_ICONS[rewardData.RewardType];
  return (
    <Pressable accessibilityRole="button" onPress={handlePress} style={clubStyles.card}>
      <RoundIcon glyph={{ set: 'community', name: specialIcon ?? 'ticket' }} />
      <View style={styles.texts}>
        <RewardTexts rewardData={rewardData} customerData={customerData} />
      </View>
      {!specialIcon && customerData && canAfford(customerData, rewardData) && (
        <Text style={clubStyles.tag}>RESGATAR</Text>
      )}
    </Pressable>
  );
}

function RewardTexts({ rewardData, customerData }: Omit<Props, 'handlePress'>) {
  const cost = <Text style={clubStyles.cardText}>{`Por ${rewardData.Points} pontos`}</Text>;

  if (rewardData.RewardType === cashbackRewardType) {
    return (
      <>
        <Text style={clubStyles.cardText}>Resgatar</Text>
        <Text style={styles.value}>Cashback</Text>
        {customerData ? (
          <Text style={clubStyles.cardText}>
            Saldo atual{' '}
            <Text family={fonts.bold}>{convertPriceForReal(customerData.CashbackBalance)}</Text>
          </Text>
        ) : (
          <Text style={clubStyles.cardText}>Faça login para verificar seu saldo</Text>
        )}
      </>
    );
  }
  if (rewardData.RewardType === customRewardType) {
    return (
      <>
        <Text style={[styles.value, styles.title]}>{rewardData.Title}</Text>
        {cost}
        <Text style={[clubStyles.tag, styles.more]}>Saiba mais</Text>
      </>
    );
  }
  const value = couponValue(rewardData);
  if (!value) return null;
  return (
    <>
      <Text style={clubStyles.cardText}>Cupom de:</Text>
      <Text style={styles.value}>{value}</Text>
      {cost}
    </>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, alignItems: 'flex-start' },
  value: { color: colors.grayTitle, fontFamily: fonts.bold, fontSize: fontSizes.fixed.title },
  title: { fontSize: fontSizes.fixed.subtitle },
  more: { marginTop: 8 },
});
