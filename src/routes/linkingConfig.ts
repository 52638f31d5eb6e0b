import { linkPrefixes } from '@/config/linkPrefixes';

/** The deep links of the app. Any other link opens the home. */
export const linkingConfig = {
  prefixes: linkPrefixes,
  config: {
    screens: {
      homepage: {
        screens: {
          home: {
            initialRouteName: 'initial',
            screens: { ProductDetailsPage: 'super-app/share/product/:productId' },
          },
          Carrinho: {
            screens: { carrinho: 'super-app/share/cart/:orderFormId/:checkout?' },
          },
        },
      },
      // Legacy links still in circulation. The root has none of these routes, so they open the
      // home.
      ProductDetailsPage: 'prod/:productId',
      Notifications: 'notifications',
      Settings: 'settings',
      NotFound: '*',
    },
  },
} as const;
