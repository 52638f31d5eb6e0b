import { StyleSheet, View } from 'react-native';
import { DialogText, DialogTitle, TextButton } from '../shared/ClubDialog';
import { clubStyles } from '../shared/clubStyles';
import { canAfford, couponValue } from './rewardRules';
import { Html } from '@/components/Shared/Html';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import {
  type ClubCustomerPoints,
  type ClubReward,
  customRewardType,
} from '@/services/club/norvClub';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  selectedItem: ClubReward;
  customerData?: ClubCustomerPoints;
  modalLoading: boolean;
  handleConfirm(): unknown;
  onClose(): void;
}

export function RewardDescription(props: Props) {
  const { selectedItem, customerData, modalLoading, handleConfirm, onClose } = props;
  const { RewardType, Description, Points } = selectedItem;
  const value = couponValue(selectedItem);
  if (!value && RewardType !== customRewardType) return <CashbackDescription onClose={onClose} />;

  return (
    <>
      {value ? (
        <View>
          <DialogTitle>Cupom de:</DialogTitle>
          <Text style={styles.value}>{value}</Text>
          {Description ? <DialogText>{Description}</DialogText> : null}
        </View>
      ) : (
        <Html html={Description} />
      )}
      {customerData && customerData.PointsBalance < Points && (
        <Text style={styles.notice}>Você ainda não possui pontos suficientes.</Text>
      )}
      <NorvButton
        variant="action"
        accessibilityLabel="Confirmar"
        disabled={customerData && !canAfford(customerData, selectedItem)}
        isBusy={modalLoading}
        onPress={handleConfirm}
      >
        {!modalLoading && 'Confirmar'}
      </NorvButton>
      <TextButton onPress={onClose}>Cancelar</TextButton>
    </>
  );
}

const CashbackDescription = ({ onClose }: { onClose(): void }) => (
  <>
    <DialogTitle>Resgatar Cashback</DialogTitle>
    <DialogText>Ganhe Cashback em suas compras em nossa ziva virtual</DialogText>
    <View style={clubStyles.tintedBox}>
      <DialogText>
        A compra mínima para usar o cashback no programa de pontos é de R$ 100,00
      </DialogText>
    </View>
    <TextButton onPress={onClose}>Fechar</TextButton>
  </>
);

export const RewardSuccess = ({ onAcknowledge }: { onAcknowledge(): void }) => (
  <>
    <Icon
      set="community"
      name="check-circle-outline"
      size={64}
      color={colors.primaryColor}
      style={styles.check}
    />
    <DialogTitle>Troca confirmada</DialogTitle>
    <DialogText>Tudo Certo! Em breve você irá receber um e-mail com mais instruções</DialogText>
    <NorvButton variant="action" onPress={onAcknowledge}>
      ENTENDI
    </NorvButton>
  </>
);

const styles = StyleSheet.create({
  value: {
    marginVertical: 8,
    color: colors.primaryColorDark,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.display,
    textAlign: 'center',
  },
  notice: {
    color: colors.dangerColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.text,
    textAlign: 'center',
  },
  check: { alignSelf: 'center' },
});
