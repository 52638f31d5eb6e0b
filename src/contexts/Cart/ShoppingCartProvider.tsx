import { createContext, useContext, useEffect, useMemo, type ReactNode } from 'react';
import { useLogin } from '../Login/loginSession';
import { handleAddProductsInCart } from './addProducts';
import { addToCartStreamshop } from './addToCartStreamshop';
import { addUserData } from './buyerProfile';
import { noPayment, setters, useCartState, type CartState } from './cartState';
import {
  handleClearProductToCompare,
  handleProductToCompare,
  handleRemoveProductToCompare,
} from './comparison';
import { getTotalCart, startCart, updateCart, updateTotalizerCart } from './currentCart';
import { decreaseItem, excludeItem, increaseItem } from './lines';
import { addQuantityOptionsPayment, removeCoupon, updatePaymentMethod } from './payments';
import { cleanCart, updateCartWithOrderId } from './switchCart';
import { followCart, insuranceTotals, updateInsurance, updateInsuranceCart } from './warranties';
import type { OrderForm } from '@/services/orderForm';
import { useCart } from '@/stores/useCart';

const operations = {
  handleAddProductsInCart,
  addToCartStreamshop,
  increaseItem,
  decreaseItem,
  excludeItem,
  updateCart,
  updateCartWithOrderId,
  cleanCart,
  addUserData,
  updateTotalizerCart,
  getTotalCart,
  removeCoupon,
  addQuantityOptionsPayment,
  updatePaymentMethod,
  updateInsurance,
  updateInsuranceCart,
  insuranceTotals,
  handleProductToCompare,
  handleRemoveProductToCompare,
  handleClearProductToCompare,
  ...setters,
};

export type CartProductsContext = CartState & {
  /** Empty before there is a cart, missing after a purchase has emptied it. */
  cartItems?: OrderForm;
} & typeof operations;

const CartContext = createContext({} as CartProductsContext);

/** The cart, and everything that a screen can do with it. */
export const useCartProducts = () => useContext(CartContext);

/** Keeps the cart of this phone, for guests and customers alike, from one run to the next. */
export function ShoppingCartProvider({ children }: { children: ReactNode }) {
  const state = useCartState();
  const cartItems = useCart(({ shoppingCartObj }) => shoppingCartObj);

  useEffect(() => {
    const unfollow = useCart.subscribe(followCart);
    void startCart();
    return unfollow;
  }, []);

  // The next customer must not pay with the former one's card or voucher.
  const isLogged = useLogin(({ userData }) => userData !== '');
  useEffect(() => {
    if (!isLogged) useCartState.setState({ ...noPayment, giftCard: [] });
  }, [isLogged]);

  const value = useMemo(() => ({ ...state, cartItems, ...operations }), [state, cartItems]);
  return <CartContext value={value}>{children}</CartContext>;
}
