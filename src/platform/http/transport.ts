import axios, { type AxiosResponseTransformer, type CreateAxiosDefaults } from 'axios';

/** A comma before "name=" starts a cookie; the comma in an `Expires` date does not. */
const BETWEEN_COOKIES = /,\s*(?=[^\s;,=]+=)/;

/** React Native joins several `Set-Cookie` headers with ", ". Callers get one entry per cookie. */
const splitCookies: AxiosResponseTransformer = (data, headers) => {
  const joined = headers?.['set-cookie'];
  if (joined) {
    headers['set-cookie'] = [joined].flat().flatMap((text) => text.split(BETWEEN_COOKIES));
  }
  return data;
};

export const transport = {
  // Otherwise React Native sends the cookies of its own jar, which replace a `Cookie` header.
  withCredentials: false,
  transformResponse: [axios.defaults.transformResponse ?? [], splitCookies].flat(),
} satisfies CreateAxiosDefaults;
