import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CorporateModal } from '../PurchaseGates/CorporateModal';
import { HeaderButton } from './HeaderButton';
import { HEADER_CART_ICON_SIZE } from './headerMetrics';
import { CountBadge } from '@/components/Shared/CountBadge';
import { Icon } from '@/components/Shared/Icon';
import { useLogin } from '@/contexts/Login/loginSession';
import { useCart } from '@/stores/useCart';
import { colors } from '@/theme/colors';

/** The cart with the number of things in it. A company's customer is told why he can't buy here. */
export function CartButton({ openCart }: { openCart: () => void }) {
  // Not from the cart's context: much else changes there, and a header stands over every screen.
  const items = useCart((state) => state.shoppingCartObj?.items);
  const userData = useLogin((session) => session.userData);
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);

  const count = (items ?? []).reduce((sum, { quantity }) => sum + quantity, 0);
  const content = count ? `, ${count} ${count === 1 ? 'item' : 'itens'}` : '';
  const isCorporate = Boolean(userData && userData.isCorporate);

  return (
    <>
      <HeaderButton
        label={`Carrinho${content}`}
        onPress={() => (isCorporate ? setIsNoticeOpen(true) : openCart())}
      >
        <CountBadge count={count} style={styles.badge} />
        <Icon
          set="community"
          name="cart-outline"
          size={HEADER_CART_ICON_SIZE}
          color={colors.white}
        />
      </HeaderButton>
      <CorporateModal visible={isNoticeOpen} onContinue={() => setIsNoticeOpen(false)} />
    </>
  );
}

// 6 above the icon and 15 from its left edge; the button begins 12 before the icon.
const styles = StyleSheet.create({ badge: { top: 12 - 6, left: 12 + 15 } });
