import { cleanList, cleanRecord, rejectHtml } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { emailSegment, pathSegment } from '@/utils/pathSegment';

export const percentageRewardType = 0;
export const fixedRewardType = 1;
export const cashbackRewardType = 3;
export const customRewardType = 4;

export interface ClubCustomerPoints {
  CustomerExists: boolean;
  PointsBalance: number;
  /** In reais. */
  CashbackBalance?: number;
}

export interface ClubReward {
  Id: number | string;
  Title?: string;
  /** HTML for the custom type. */
  Description?: string;
  /** A percentage or an amount in reais, depending on the type. */
  Value?: number;
  /** The price. */
  Points: number;
  RewardType: number;
  IsActive?: boolean;
}

export interface ClubHistoryEntry {
  Title?: string;
  Points: number;
  PointType?: number;
  Date?: string;
}

interface ClubHistoryPage {
  Items: ClubHistoryEntry[];
  HasNextPage: boolean;
}

export interface ClubObjective {
  Title: string;
  Description?: string;
}

export interface ClubCustomerInfo {
  BirthdayDate?: string;
  ReferralURL?: string;
}

const { ADMIN_API, OAUTH_URL, OAUTH_TOKEN_SECRET } = environmentConstants;
const CLUB = `${ADMIN_API}/norv-club`;
const timeout = 30_000;

const customerPath = (email: string) => `/customer/${emailSegment(email)}`;

async function getValidToken(): Promise<string> {
  const { data } = await http.post(
    OAUTH_URL,
    'grant_type=client_credentials&scope=app%2Fjson.read',
    {
      headers: {
        Authorization: OAUTH_TOKEN_SECRET,
        'Content-Type': 'application/x-www-form-urlencoded',
      },
      timeout,
    },
  );
  if (!data?.access_token) throw new Error('The response holds no access token');
  return data.access_token;
}

/** Every club request takes a token of its own, and sends it without "Bearer". */
const authorized = async () => ({ headers: { Authorization: await getValidToken() }, timeout });

async function read<Data extends object>(path: string): Promise<Partial<Data>> {
  const { data } = await apiClient.get(`${CLUB}${path}`, await authorized());
  return cleanRecord(data);
}

async function post(path: string, body?: object, client = apiClient): Promise<void> {
  rejectHtml(await client.post(`${CLUB}${path}`, body, await authorized()));
}

export async function getCustomerPoints(email: string): Promise<ClubCustomerPoints> {
  const points = await read<ClubCustomerPoints>(`${customerPath(email)}/points`);
  // Only an explicit `false` leads to an enrolment.
  return { CustomerExists: true, PointsBalance: 0, ...points };
}

export const createCustomer = (email: string) => post('/customer', { email });

export async function getRewards(): Promise<ClubReward[]> {
  const { Items = [] } = await read<{ Items: unknown }>('/rewards');
  // Cashback has no price. Any other reward can't be offered without one.
  return cleanList<ClubReward>(Items, 'Id', 'RewardType')
    .filter(({ Points, RewardType }) => Points !== undefined || RewardType === cashbackRewardType)
    .map((reward) => ({ ...reward, Points: reward.Points ?? 0 }));
}

/** `userId` is the customer's e-mail. */
export const redeemReward = (ids: { rewardId: ClubReward['Id']; userId: string }) =>
  post(`/rewards/${pathSegment(ids.rewardId)}/redeem/${emailSegment(ids.userId)}`);

/** The rules as HTML. */
export const getTerms = async () => (await read<{ Terms: string }>('/terms')).Terms;

export async function getCustomerHistory(email: string, page = 1): Promise<ClubHistoryPage> {
  const path = `${customerPath(email)}/history?page=${page}`;
  const { Items = [], HasNextPage = false } = await read<ClubHistoryPage>(path);
  return { Items: cleanList<ClubHistoryEntry>(Items, 'Points'), HasNextPage };
}

export async function getObjectives(): Promise<ClubObjective[]> {
  const { Items = [] } = await read<{ Items: unknown }>('/objectives/active');
  return cleanList<ClubObjective>(Items, 'Title');
}

export const getCustomerInfo = (email: string) =>
  read<{ Result: ClubCustomerInfo }>(customerPath(email));

/** `date` is "dd/MM/yyyy". */
export const saveCustomerBirthday = ({ email, date }: { email: string; date: string }) =>
  post(customerPath(email), { Birthday: date });

/** Uses the plain client: the club's 400 for a known e-mail is no failure to report. */
export const referCustomerFriend = (emails: { customerEmail: string; friendEmail: string }) =>
  post(
    `${customerPath(emails.customerEmail)}/referfriend/${emailSegment(emails.friendEmail)}`,
    undefined,
    http,
  );
