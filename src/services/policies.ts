import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const POLICIES = `${environmentConstants.ADMIN_API}/super-app/policies-and-terms`;

/** Looks up the content page that holds a policy's text. */
export const getSpecificPolicyOrTerm = async (key: string) =>
  cleanRecord<{ pageId?: string }>((await apiClient.get(`${POLICIES}/${pathSegment(key)}`)).data);
