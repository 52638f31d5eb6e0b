import type { CreateAxiosDefaults } from 'axios';

// React Native sends the cookies of its own jar unless told not to, and they would replace
// the session cookie that a call carries by hand.
export const transport = { withCredentials: false } satisfies CreateAxiosDefaults;
