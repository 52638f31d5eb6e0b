import { Hono } from 'hono';
import { compress } from 'hono/compress';
import type { State } from '../state.ts';
import { abandonedCarts } from './abandonedCarts.ts';
import { accounts } from './accounts.ts';
import { addresses } from './addresses.ts';
import { admin } from './admin.ts';
import { ageVerification } from './ageVerification.ts';
import { ai } from './ai.ts';
import { catalogue } from './catalogue.ts';
import { brasilApi, viaCep } from './cep.ts';
import { cepSearch } from './cepSearch.ts';
import { checkoutProfiles } from './checkoutProfiles.ts';
import { contents } from './contents.ts';
import { corporations } from './corporations.ts';
import { crm } from './crm.ts';
import { insurances } from './insurances.ts';
import { limiter } from './limiter.ts';
import { login } from './login.ts';
import { masterData } from './masterData.ts';
import { orderForm } from './orderForm.ts';
import { notifyMe } from './notifyMe.ts';
import { orders } from './orders.ts';
import { paymentPages, payments } from './payments.ts';
import { pictures } from './pictures.ts';
import { platformCatalogue } from './platformCatalogue.ts';
import { reviews } from './reviews.ts';
import { adminSearch, storeSearch } from './search.ts';
import { shipping } from './shipping.ts';
import { tokenCheck } from './tokenCheck.ts';
import { userPool } from './userPool.ts';
import { videos } from './videos.ts';
import { vouchers } from './vouchers.ts';

/**
 * Which back end answers under which path; settings.sandbox.json names the same paths.
 * Several may share one: the first that knows the route answers.
 */
export const backends: [path: string, backend: (state: State) => Hono][] = [
  ['/', () => new Hono().use(compress())],
  ['/', addresses],
  ['/user-pool', userPool],
  ['/login', login],
  ['/store', login],
  ['/crm', crm],
  ['/crm-notifications', crm],
  // What stands under these two answers only to the app's token.
  ['/proxy', tokenCheck],
  ['/admin', tokenCheck],
  ['/proxy', limiter],
  ['/proxy', masterData],
  ['/proxy', checkoutProfiles],
  ['/admin', accounts],
  ['/admin', ageVerification],
  ['/admin', admin],
  ['/admin', catalogue],
  ['/admin', contents],
  ['/admin', reviews],
  ['/admin', notifyMe],
  ['/admin', adminSearch],
  ['/proxy', platformCatalogue],
  ['/proxy', shipping],
  ['/proxy', orderForm],
  ['/proxy', payments],
  ['/proxy', orders],
  ['/admin', orders],
  ['/admin', vouchers],
  ['/admin', insurances],
  ['/admin', corporations],
  ['/', abandonedCarts],
  ['/', paymentPages],
  ['/store', storeSearch],
  ['/ai', ai],
  ['/arquivos', pictures],
  ['/videos', videos],
  // The app asks for every picture by https, unless its address has that word in it.
  ['/videos/from=https', videos],
  ['/viacep', viaCep],
  ['/brasilapi', brasilApi],
  ['/busca-cep', cepSearch],
];
