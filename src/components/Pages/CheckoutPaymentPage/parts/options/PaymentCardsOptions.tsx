import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { CARD, OFFERED } from '../../paymentOptions';
import type { PaidProduct } from '../../usePaidProducts';
import type { PaymentPage } from '../../usePaymentPage';
import { CreditCardOptions } from '../card/CreditCardOptions';
import { OptionDetails } from './OptionDetails';
import { OptionPrices } from './OptionPrices';
import { PaymentCard } from './PaymentCard';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { PaymentOption } from '@/services/checkout/orderForm';
import { getCashbackCap } from '@/services/checkout/vouchers';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

interface Props {
  paymentOptions: PaymentOption[];
  page: PaymentPage;
  products: PaidProduct[];
  giftCard: boolean;
  maxInstallments?: number;
  /** Called on every tap, before the layout changes. */
  onTap?(event: GestureResponderEvent): void;
}

export function PaymentCardsOptions(props: Props) {
  const { paymentOptions, page, products, giftCard, maxInstallments = 12, onTap } = props;
  const selectedGroup = useCartProducts((cart) => cart.selectedType.group);
  const { data: cashbackCap } = useLoad(getCashbackCap, [], {
    onError: (error) => printError('Error loading the cashback cap:', error),
  });

  function choose(option: PaymentOption, event: GestureResponderEvent): void {
    onTap?.(event);
    page.choose(option.group === selectedGroup ? {} : option);
  }

  return (
    <View accessibilityRole="radiogroup" aria-label="Formas de Pagamento" style={styles.list}>
      {paymentOptions
        .filter(({ group }) => OFFERED.includes(group!))
        .map((option) => (
          <PaymentCard
            key={option.group}
            group={option.group!}
            isSelected={option.group === selectedGroup}
            onPress={(event) => choose(option, event)}
            details={
              <OptionDetails
                name={option.paymentSystemName}
                card={
                  option.group === CARD && (
                    <CreditCardOptions
                      installmentOptions={option.installmentOptions ?? []}
                      page={page}
                    />
                  )
                }
              />
            }
          >
            <OptionPrices {...{ option, products, giftCard, maxInstallments, cashbackCap }} />
          </PaymentCard>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
