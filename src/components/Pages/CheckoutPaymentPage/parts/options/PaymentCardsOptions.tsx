import { useEffect, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { CARD, OFFERED } from '../../paymentOptions';
import { CreditCardOptions } from '../card/CreditCardOptions';
import { OptionDetails } from './OptionDetails';
import { OptionPrices } from './OptionPrices';
import { PaymentCard } from './PaymentCard';
import type { PaymentOption } from '@/services/orderForm';
import { getCashbackCap } from '@/services/vouchers';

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
  /** Told of every tap before anything moves. */
  onTap?(event: GestureResponderEvent): void;
}

/** The ways to pay, of which one can be chosen. */
export function PaymentCardsOptions(props: Props) {
  const { paymentOptions, selectedType, setSelectedType, setIsDisabledButton } = props;
  const { giftCard, resetInstallments, setResetInstallments, maxInstallments = 12, onTap } = props;
  const cashbackCap = useCashbackCap();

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

function useCashbackCap(): number | undefined {
  const [cap, setCap] = useState<number>();
  useEffect(() => {
    let isShown = true;
    getCashbackCap().then(
      (answered) => isShown && setCap(answered),
      (error) => console.error(String(error)),
    );
    return () => {
      isShown = false;
    };
  }, []);
  return cap;
}

const styles = StyleSheet.create({ list: { gap: 10 } });
