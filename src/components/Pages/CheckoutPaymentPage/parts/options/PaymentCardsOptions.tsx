import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { CARD, OFFERED } from '../../paymentOptions';
import { CreditCardOptions } from '../card/CreditCardOptions';
import { OptionDetails } from './OptionDetails';
import { OptionPrices } from './OptionPrices';
import { PaymentCard } from './PaymentCard';
import type { PaymentOption } from '@/services/orderForm';
import { getCashbackCap } from '@/services/vouchers';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

interface Props {
  paymentOptions: PaymentOption[];
  /** Empty while nothing is chosen. */
  selectedType: Partial<PaymentOption>;
  setSelectedType(option: Partial<PaymentOption>): void;
  setIsDisabledButton(isDisabled: boolean): void;
  giftCard: boolean;
  resetInstallments: boolean;
  setResetInstallments(isWanted: boolean): void;
  maxInstallments?: number;
  /** Called on every tap, before the layout changes. */
  onTap?(event: GestureResponderEvent): void;
}

export function PaymentCardsOptions(props: Props) {
  const { paymentOptions, selectedType, setSelectedType, setIsDisabledButton } = props;
  const { giftCard, resetInstallments, setResetInstallments, maxInstallments = 12, onTap } = props;
  const { data: cashbackCap } = useLoad(getCashbackCap, [], {
    onError: (error) => printError('Error loading the cashback cap:', error),
  });

  function choose(option: PaymentOption, event: GestureResponderEvent): void {
    onTap?.(event);
    const isChosen = option.group === selectedType.group;
    setSelectedType(isChosen ? {} : option);
    // A card must be typed first.
    setIsDisabledButton(isChosen || option.group === CARD);
  }

  return (
    <View accessibilityRole="radiogroup" aria-label="Formas de Pagamento" style={styles.list}>
      {paymentOptions
        .filter(({ group }) => OFFERED.includes(group!))
        .map((option) => (
          <PaymentCard
            key={option.group}
            group={option.group!}
            isSelected={option.group === selectedType.group}
            onPress={(event) => choose(option, event)}
            details={
              <OptionDetails
                name={option.paymentSystemName}
                card={
                  option.group === CARD && (
                    <CreditCardOptions
                      installmentOptions={option.installmentOptions ?? []}
                      onValidated={(isComplete) => setIsDisabledButton(!isComplete)}
                      resetInstallments={resetInstallments}
                      setResetInstallments={setResetInstallments}
                    />
                  )
                }
              />
            }
          >
            <OptionPrices {...{ option, giftCard, maxInstallments, cashbackCap }} />
          </PaymentCard>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
