/*
 * Draws one card without prices for each offered payment group in the order form. With no press
 * handler or children, the cards are disabled and show shimmers.
 */
import { StyleSheet, View } from 'react-native';
import { OFFERED } from '../../paymentOptions';
import { PaymentCard } from './PaymentCard';
import type { OrderForm } from '@/services/checkout/orderForm';

/** Reserves the options' space while their prices load. */
export function OptionsPlaceholder({ form }: { form: OrderForm }) {
  // Payment systems can share a group, so duplicates are dropped below to keep the React keys
  // unique.
  const groups = form.paymentData?.paymentSystems?.map(({ groupName }) => groupName) ?? [];
  return (
    <View accessible role="progressbar" aria-label="Carregando" aria-busy style={styles.list}>
      {[...new Set(groups)]
        .filter((group) => OFFERED.includes(group))
        .map((group) => (
          <PaymentCard key={group} group={group} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
