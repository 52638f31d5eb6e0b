import { linkPrefixes } from '@/config/linkPrefixes';

/** The links that the app takes up, and where they lead. Any other opens the home. */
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
      // Links of old that still go round. The root has none of these routes, so they open the home.
      ProductDetailsPage: 'prod/:productId',
      Notifications: 'notifications',
      Settings: 'settings',
      NotFound: '*',
    },
  },
} as const;
