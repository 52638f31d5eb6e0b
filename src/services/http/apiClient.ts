import type { AxiosInstance } from 'axios';
import { authInterceptor } from './authInterceptor';
import { addBearerToken } from './bearerToken';
import { bindToCustomer, dropReadOfFormerCustomer, refuseIfCustomerLeft } from './customerRequest';
import { httpErrorReportingInterceptor } from './httpErrorReportingInterceptor';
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
  const client = createHttpClient({ baseURL: environmentConstants.PROXY_API });
  client.interceptors.request.use(bindToCustomer);
  client.interceptors.request.use(addBearerToken);
  client.interceptors.request.use(refuseIfCustomerLeft);
  client.interceptors.response.use(undefined, httpErrorReportingInterceptor);
  client.interceptors.response.use(undefined, authInterceptor);
  client.interceptors.response.use(dropReadOfFormerCustomer);
  return client;
}

/** `apiClient` without the analytics around its verbs. */
export const DoNotUseThisAPI = createShopClient();

/**
 * The client of nearly every service. A path goes to the proxy, an absolute address where it says.
 * It brings the app's token along, reports failures, and sends a request once more after renewing
 * whichever token had run out.
 */
export const apiClient: AxiosInstance = Object.assign(createShopClient(), {
  get: viewedContent(searched(DoNotUseThisAPI.get)),
  post: shippingInfo(paymentInfo(beginCheckout(DoNotUseThisAPI.post))),
  put: purchased(filterCart(DoNotUseThisAPI.put)),
  delete: DoNotUseThisAPI.delete,
});
