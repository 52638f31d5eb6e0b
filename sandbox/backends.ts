import { Hono } from 'hono';
import { compress } from 'hono/compress';
import type { State } from './state.ts';
import { abandonedCarts } from './checkout/abandonedCarts.ts';
import { accounts } from './customers/accounts.ts';
import { fillOrigin } from './http/fillOrigin.ts';
import { admin } from './admin/routes.ts';
import { ageVerification } from './customers/ageVerification.ts';
import { ai } from './ai/routes.ts';
import { catalogue } from './catalogue/adminRoutes.ts';
import { brasilApi, viaCep } from './cep/routes.ts';
import { cepSearch } from './cep/searchPage.ts';
import { chat, chatBot } from './chat/routes.ts';
import { checkoutProfiles } from './customers/checkoutProfiles.ts';
import { comparison } from './ai/comparison.ts';
import { club, clubTokens } from './club/routes.ts';
import { contents } from './content/routes.ts';
import { crm } from './crm/routes.ts';
import { formRoutes } from './content/formRoutes.ts';
import { insurances } from './checkout/insurances.ts';
import { limiter } from './identity/limiter.ts';
import { live } from './live/routes.ts';
import { login } from './identity/login.ts';
import { masterData } from './customers/masterData.ts';
import { orderForm } from './checkout/orderFormRoutes.ts';
import { outsideSites } from './content/outsideSites.ts';
import { messages } from './notifications/messages.ts';
import { notifications, pushTokens } from './notifications/routes.ts';
import { notifyMe } from './catalogue/notifyMe.ts';
import { orders, storeOrders } from './orders/routes.ts';
import { paymentPages, payments } from './payments/routes.ts';
import { pictures } from './pictures/routes.ts';
import { platformCatalogue, publicCatalogue } from './catalogue/platformRoutes.ts';
import { photoUpload, reviewPhotos } from './reviews/photos.ts';
import { reviewSummary } from './ai/reviewSummary.ts';
import { reviews } from './reviews/routes.ts';
import { adminSearch, storeSearch } from './search/routes.ts';
import { shipping } from './checkout/shipping.ts';
import { signUp } from './customers/signUp.ts';
import { openTicketRoutes, ticketRegistration } from './tickets/openRoutes.ts';
import { adminTicketRoutes } from './tickets/adminRoutes.ts';
import { ticketRoutes } from './tickets/routes.ts';
import { tokenCheck } from './identity/tokenCheck.ts';
import { tradeInPartner, tradeInQuestions } from './tradeIn/routes.ts';
import { userPool } from './identity/userPool.ts';
import { videos } from './videos/routes.ts';
import { vouchers } from './checkout/vouchers.ts';

/**
 * The base path of each back end; settings.sandbox.json names the same paths. Several may share a
 * path: the first matching route responds.
 */
export const backends: [path: string, backend: (state: State) => Hono][] = [
  ['/', () => new Hono().use(compress())],
  ['/', fillOrigin],
  ['/user-pool', userPool],
  ['/login', login],
  ['/store', login],
  ['/chat', chat],
  ['/portal/prod', chatBot],
  ['/identity', clubTokens],
  ['/admin/norv-club', club],
  ['/crm', crm],
  ['/crm-notifications', crm],
  ['/portal/prod/no-auth', openTicketRoutes],
  ['/portal/prod/auth/ms-ticket-faleconosco', ticketRoutes],
  ['/admin', ticketRegistration],
  // Routes registered below under these two paths require a token.
  ['/proxy', tokenCheck],
  ['/admin', tokenCheck],
  ['/proxy', limiter],
  ['/proxy', masterData],
  ['/proxy', checkoutProfiles],
  ['/admin', accounts],
  ['/admin', ageVerification],
  ['/admin', signUp],
  ['/admin', admin],
  ['/admin', catalogue],
  ['/admin', contents],
  ['/admin', formRoutes],
  ['/admin', reviews],
  ['/admin', photoUpload],
  ['/', reviewPhotos],
  ['/ai', reviewSummary],
  ['/admin', notifyMe],
  ['/admin', adminSearch],
  ['/proxy', publicCatalogue],
  ['/store', publicCatalogue],
  ['/proxy', platformCatalogue],
  ['/proxy', shipping],
  ['/proxy', orderForm],
  ['/proxy', payments],
  ['/proxy', orders],
  ['/admin', orders],
  ['/', storeOrders],
  ['/proxy', pushTokens],
  ['/admin', notifications],
  ['/admin', messages],
  ['/admin', adminTicketRoutes],
  ['/admin', vouchers],
  ['/admin', insurances],
  ['/admin/super-app/smart-change', tradeInQuestions],
  ['/trade-in-partner', tradeInPartner],
  ['/', abandonedCarts],
  ['/', paymentPages],
  ['/store', storeSearch],
  ['/ai', ai],
  ['/ai', comparison],
  ['/arquivos', pictures],
  ['/live', live],
  ['/videos', videos],
  // The app upgrades image URLs to https unless they already contain "https".
  ['/videos/from=https', videos],
  ['/viacep', viaCep],
  ['/brasilapi', brasilApi],
  ['/busca-cep', cepSearch],
  ['/', outsideSites],
];
