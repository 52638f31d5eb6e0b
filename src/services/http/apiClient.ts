import type { AxiosInstance } from 'axios';
import { authInterceptor } from './authInterceptor';
import { addBearerToken } from './bearerToken';
import { bindToCustomer, dropReadOfFormerCustomer, refuseIfCustomerLeft } from './customerRequest';
import { httpErrorReportingInterceptor } from './httpErrorReportingInterceptor';
import { LIMIT } from './limits';
import {
  beginCheckout,
  filterCart,
  paymentInfo,
  purchased,
  searched,
  shippingInfo,
  viewedContent,
} from '@/analytics/commerceDecorators';
import { environmentConstants } from '@/config/environmentConstants';
import { createHttpClient } from '@/platform/http';
import './requestConfig';

function createShopClient(): AxiosInstance {
  const client = createHttpClient({ baseURL: environmentConstants.PROXY_API, ...LIMIT });
  client.interceptors.request.use(bindToCustomer);
  client.interceptors.request.use(addBearerToken);
  client.interceptors.request.use(refuseIfCustomerLeft);
  client.interceptors.response.use(undefined, httpErrorReportingInterceptor);
  client.interceptors.response.use(undefined, authInterceptor);
  client.interceptors.response.use(dropReadOfFormerCustomer);
  return client;
}

/** `apiClient` without the analytics decorators. */
const DoNotUseThisAPI = createShopClient();

/**
 * The client of nearly every service. Relative URLs go to the proxy. It adds the app token, reports
 * failures and resends a request once after renewing an expired token. A request with the session
 * cookie is bound to its customer (see customerRequest.ts).
 */
export const apiClient: AxiosInstance = Object.assign(createShopClient(), {
  get: viewedContent(searched(DoNotUseThisAPI.get)),
  post: shippingInfo(paymentInfo(beginCheckout(DoNotUseThisAPI.post))),
  put: purchased(filterCart(DoNotUseThisAPI.put)),
  delete: DoNotUseThisAPI.delete,
});
