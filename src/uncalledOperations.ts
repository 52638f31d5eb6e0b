// Supported operations that no screen calls yet. Nothing imports this file, so it is in no bundle.
// knip reads it as an entry point and fails on every other export that the app doesn't use.
// Remove a name from this list when it gets a caller.

export { EVENT_CLICK_CHAT } from '@/analytics/attributionBridge';
export { Link } from '@/components/Shared/Text';
export { withSingleHelloBarFirst } from '@/components/Shop/Blocks/HelloBar/helloBarRules';
export { discoverBannerType } from '@/contexts/ContentRedirect/redirectBlock';
export {
  navigateToChatCustomerService,
  openProtocolCta,
} from '@/contexts/CustomerSupport/chatSupportNavigation';
export { handleOpenDrawer } from '@/contexts/DrawerMenu/DrawerMenuProvider';
export { useKitLookContext } from '@/contexts/KitLook/KitLookProvider';
export { getUserCheckout, saveUserDataFromCheckout } from '@/contexts/Login/checkoutProfile';
export {
  hasPaymentInfo,
  setCardPaymentError,
  setLoadingPayment,
  setPaymentError,
  setPaymentInfo,
  setPaymentSuccess,
} from '@/contexts/Payment/paymentState';
export { hasDocumentRegisteredCPF } from '@/contexts/SignUp/SignUpProvider';
export { checkIfIsInList } from '@/contexts/WishList/wishStorage';
export { shouldSuppressCartProductNavigation } from '@/navigation/backTarget';
export {
  navigationOptionsWithLeftButton,
  navigationRedirectSearchBar,
  navigationRedirectSearchBarWithLogo,
  navigationWithRedirectIcons,
  navigationWithRedirectSearchBarWithShare,
  navigationWithSearchBarIcons,
} from '@/routes/headerPresets';
export {
  getCategoryById,
  getProductsCategoryPath,
  getSimilarCategoryByProductId,
} from '@/services/catalogue/categories';
export { postMarketingData } from '@/services/checkout/orderForm';
export { extractFirstParagraph } from '@/utils/html';
export { AME_VALUE } from '@/utils/prices';
