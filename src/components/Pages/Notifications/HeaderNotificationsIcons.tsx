import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CartButton } from '@/components/Shop/Header/CartButton';
import { notificationsBackNavigation as back } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';

/** The cart icon of the inbox's header. The cart's back button returns to the inbox. */
export function HeaderNotificationsIcons() {
  const navigation = useNavigation<AppNavigation>();
  const openCart = () =>
    navigation.navigate('Carrinho', { screen: 'carrinho', params: { back }, initial: false });
  return (
    <View style={styles.place}>
      <CartButton openCart={openCart} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginRight: 20 } });
