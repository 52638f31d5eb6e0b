/*
 * Puts together the delivery step of the cart from the login session, the addresses held with it
 * and the delivery chosen in the cart store. useAddressShipping links the parts: its
 * handleSetAddress receives the choice made in an AddressResume, and its proceed runs when the
 * button is pressed. A purchase restriction comes before both, turning the button into a way to
 * open the restriction dialog. Guests get a login link in place of the recipient and addresses.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { AddressResume } from './AddressResume';
import {
  AddressListSkeleton,
  AddressShippingSkeleton,
  AddressUserSkeleton,
} from './AddressShippingSkeleton';
import { checkIfDisabled } from './checkIfDisabled';
import { Recipient } from './Recipient';
import { useAddressShipping } from './useAddressShipping';
import { SensitiveView } from '@/analytics/sessionRecording';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { HrBorder, Text } from '@/components/Shared/Text';
import { WhenLoggedOut } from '@/components/Shop/Login/WhenLoggedOut';
import { CorporateModal } from '@/components/Shop/PurchaseGates/CorporateModal';
import { PurchaseRestrictionDialog } from '@/components/Shop/PurchaseGates/PurchaseRestrictionDialog';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { refetchAllAddresses, useAddressLoadFailed } from '@/contexts/Login/addresses';
import { useLogin } from '@/contexts/Login/loginSession';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The const assertion keeps the literal route names, which would otherwise widen to string.
 */
const BACK = { name: 'Carrinho', screen: 'carrinho' } as const;

/** The recipient, the addresses with their delivery options, and the button to the payment page. */
export function AddressShipping({ handleShowModalLogin }: { handleShowModalLogin(): void }) {
  const userData = useLogin((session) => session.userData);
  const allAdresses = useLogin((session) => session.allAdresses);
  const isLoading = useLogin((session) => session.isLoading);
  const userToken = useLogin((session) => session.userToken);
  const shippingAddress = useCartProducts((cart) => cart.shippingAddress);
  const navigation = useNavigation<AppNavigation>();
  // While a restriction applies, the button only looks disabled: it must stay pressable so that a
  // press can open the dialog. checkIfDisabled is not consulted in that case. The remaining fields
  // go straight to the dialog.
  const { isPurchaseRestricted, showPurchaseRestriction, ...restriction } =
    usePurchaseRestriction(userData);
  // The corporate notice is opened and closed by this hook's state; the component only displays
  // it.
  const { isBusy, handleSetAddress, proceed, isCorporateNoticeOpen, closeCorporateNotice } =
    useAddressShipping(userData, navigation);

  // An empty string stands for a guest. An object without keys counts as logged in but without a
  // record, which shows the recipient skeleton while loading.
  const isLogged = userData !== '';
  const hasRecord = isLogged && Object.keys(userData).length > 0;
  // Addresses already held stay on screen during a reload, because the list skeleton and
  // NoAddresses both require that there are none.
  const hasAddresses = isLogged && allAdresses.length > 0;

  const addAddress = () =>
    navigation.navigate('user', {
      screen: 'user-add-adresses',
      params: { isCart: true, back: BACK },
    });

  // With a token the customer's record is still loading, so don't show the guest's login link.
  if (isLoading && userToken && !hasRecord && !hasAddresses) return <AddressShippingSkeleton />;
  // For a logged-in customer without addresses, isLoading decides between the skeleton and
  // NoAddresses, so the two never appear together. The promise from proceed is discarded with
  // void, so progress reaches the button through isBusy instead.
  return (
    <SensitiveView style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Entrega e Frete
      </Text>
      {isLogged &&
        (isLoading && !hasRecord ? <AddressUserSkeleton /> : <Recipient customer={userData} />)}
      {isLogged && isLoading && !hasAddresses && <AddressListSkeleton />}
      {isLogged && !isLoading && !hasAddresses && <NoAddresses />}
      {hasAddresses &&
        allAdresses.map((address, index) => (
          <AddressResume
            key={address.id ?? index}
            addressStateData={address}
            addressIndex={index}
            setShippingData={handleSetAddress}
            navigation={navigation}
          />
        ))}
      <HrBorder margin={0} />
      {isLogged ? (
        <Text onPress={addAddress} style={styles.link}>
          {hasAddresses ? 'Cadastrar outro endereço' : 'Cadastrar endereço'}
        </Text>
      ) : (
        <WhenLoggedOut>
          <Text onPress={handleShowModalLogin} style={[styles.link, styles.login]}>
            Acesse sua conta para escolher a entrega
          </Text>
        </WhenLoggedOut>
      )}
      <NorvButton
        variant="form"
        margin={0}
        isBusy={isBusy}
        looksDisabled={isPurchaseRestricted}
        disabled={!isPurchaseRestricted && checkIfDisabled(userData, shippingAddress)}
        onPress={isPurchaseRestricted ? showPurchaseRestriction : () => void proceed()}
      >
        Continuar
      </NorvButton>
      <CorporateModal visible={isCorporateNoticeOpen} onContinue={closeCorporateNotice} />
      <PurchaseRestrictionDialog {...restriction} />
    </SensitiveView>
  );
}

/**
 * A component of its own, so that its hook runs only when the list is empty; the parent could not
 * call it conditionally. It tells a failed load, which offers a retry, from a customer who has no
 * addresses.
 */
function NoAddresses() {
  return useAddressLoadFailed() ? (
    <LoadFailure text="Não foi possível carregar seus endereços." onRetry={refetchAllAddresses} />
  ) : (
    <Text style={styles.missing}>Sem endereços cadastrados!</Text>
  );
}

/**
 * The guest link applies login after link, so the vertical padding of 14 replaces 8 while the text
 * colour, font and alignment carry over.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginTop: 15, padding: 16, backgroundColor: colors.white },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.button },
  missing: { color: colors.feedback.errorText },
  link: {
    paddingVertical: 8,
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    textAlign: 'center',
  },
  // Styled as a button, because it is a guest's only way to continue.
  login: {
    paddingHorizontal: 12,
    paddingVertical: 14,
    borderWidth: 1,
    borderRadius: 40,
    borderColor: colors.greenBadgeColor,
  },
});
