import { apiClient } from '../http/apiClient';
import { read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const POLICIES = `${environmentConstants.ADMIN_API}/super-app/policies-and-terms`;

const policy = record({ pageId: text });

/** Looks up the content page that holds a policy's text. */
export const getSpecificPolicyOrTerm = async (key: string) =>
  read(policy, (await apiClient.get(`${POLICIES}/${pathSegment(key)}`)).data);
